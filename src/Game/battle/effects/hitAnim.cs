using Engine;

namespace Game;

/// <summary>Outlines a unit in red for a moment when it is hit.</summary>
public sealed class hitAnim : Component, IPassing
{
    private const float Seconds = 0.1f;

    private static readonly Color Red = new(1, 0, 0);

    private readonly Outline outline = new();
    private float mTime;

    /// <summary>Begins anew when the outline still shows.</summary>
    public void Flash()
    {
        mTime = (float)Clock.Time;
        IsEnabled = true;
    }

    protected override void OnFrame()
    {
        if (Clock.Time - mTime > Seconds)
            IsEnabled = false;
        else if (!outline.HasBegun && Clock.Time > mTime)
            Redden();
    }

    protected override void OnDisable() => outline.End();

    /// <summary>Comes a frame after the hit: poses are drawn that much later, and the blade must have arrived.</summary>
    private void Redden()
    {
        outline.Begin(Object);
        outline.Show(Red, 2);
    }
}
