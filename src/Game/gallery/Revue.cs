using Engine;

namespace Game;

/// <summary>Plays all clips of a figure in turn; the up and down keys choose one to stay with.</summary>
internal sealed class Revue : Component
{
    private List<string> clips = [];
    private int current;
    private double since;
    private bool stays;

    protected override void OnStart()
    {
        clips = [.. Get<Animator>()!.Model!.Clips.Keys.DefaultIfEmpty("stand")];
        current = Math.Max(0, clips.IndexOf("stand"));
    }

    protected override void OnFrame()
    {
        var input = Runtime.Single<Input>();
        var step = input.WasPressedOrRepeated(Key.Down) ? 1 : input.WasPressedOrRepeated(Key.Up) ? -1 : 0;
        stays |= step != 0;
        if (step == 0 && !stays && Clock.Time - since > 2)
            step = 1;
        if (step == 0)
            return;
        current = (current + step + clips.Count) % clips.Count;
        since = Clock.Time;
        Get<Animator>()!.Play(clips[current]);
    }
}
