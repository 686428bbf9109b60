/*
 * Requests queue up until Update captures the window once for all of them, then get that picture
 * when the runtime's next frame begins.
 */
using Engine;

namespace Desktop;

/// <summary>Takes pictures of the window.</summary>
internal sealed class WindowCapture(GameWindow window) : ScreenCapture
{
    private readonly List<Action<byte[]?>> waiting = [];

    public override void Take(Action<byte[]?> taken) => waiting.Add(taken);

    /// <summary>Called with every picture before it is shown.</summary>
    public void Update()
    {
        if (waiting.Count == 0)
            return;
        // Copied because new requests may queue up before Deliver runs.
        var wanted = waiting.ToArray();
        waiting.Clear();
        var picture = window.Capture();
        var runtime = Runtime.Current;
        runtime.FrameBegan += Deliver;

        void Deliver()
        {
            // Unhooked first, so each request is answered once.
            runtime.FrameBegan -= Deliver;
            foreach (var taken in wanted)
                taken(picture);
        }
    }
}
