using Engine;

namespace Desktop;

/// <summary>The views of cameras that take pictures for the canvas. Only those are drawn that an image shows.</summary>
internal sealed class RenderTargets(SceneDrawer scene) : IDisposable
{
    /// <summary>Pixels a pixel of the screen each way: that makes edges smooth, but a software renderer must save.</summary>
    private static readonly float usualFineness = GameWindow.HasGraphicsCard ? 2 : 1.5f;

    private readonly ExpiringCache<Camera, RenderTarget> targets = new(static c => new RenderTarget(c.Aspect));
    private readonly Dictionary<Camera, RenderTarget> shown = [];
    private float fineness = usualFineness;

    /// <param name="share">Less than 1 spares pixels.</param>
    public void BeginPicture(float share)
    {
        fineness = usualFineness * share;
        foreach (var film in shown.Values)
            film.Fit();
        shown.Clear();
        targets.BeginPicture();
    }

    /// <summary>Finds what a camera sees, which will then be drawn.</summary>
    /// <param name="height">How many pixels high it is shown.</param>
    /// <returns>An invalid spot for a camera that is switched off.</returns>
    public AtlasSpot Find(Camera camera, float height) =>
        camera.IsRunning ? (shown[camera] = targets[camera]).Show(height * fineness) : default;

    /// <summary>Nothing of what was found so far is seen.</summary>
    public void Clear() => shown.Clear();

    /// <summary>Draws all that was found since the picture began. The window's viewport must be set anew.</summary>
    /// <param name="drawWindows">Draws what a playing film has in front of its scene, for a height in pixels.</param>
    /// <param name="meanwhile">Is called every few milliseconds while nothing can be done but wait.</param>
    public void Draw(Runtime runtime, double time, Action<Runtime, int> drawWindows, Action meanwhile)
    {
        // The hero of a page that stays in sight for the next one has left it already.
        var isHeld = runtime.Single<CanvasRoot>().AwaitsPage;

        // The windows of a film may show cameras, too: those come with the next picture.
        foreach (var (camera, film) in shown.ToArray())
        {
            // A playing film has a runtime, a time and a sky of its own.
            var isOwn = camera.Runtime == runtime;
            if (isOwn && isHeld && !film.IsNew)
                continue;
            var height = film.Begin();
            scene.Draw(camera.Runtime, camera, isOwn ? time : camera.Runtime.Clock.Time, (int)(height / fineness), withSky: !isOwn);
            if (!isOwn)
                drawWindows(camera.Runtime, height);
            RenderTarget.End();

            // A software renderer keeps all triangles of each picture that is on its way at the same time, and for good.
            Fence.Await(meanwhile);
        }
    }

    public void Dispose() => targets.Dispose();
}
