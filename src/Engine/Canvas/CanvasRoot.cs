using System.Numerics;

namespace Engine;

/// <summary>
/// The root of the interface: all windows lie below its object. It settles layouts at the end of every frame, hands
/// the pointer to what it hits, and draws.
/// </summary>
public sealed class CanvasRoot
{
    private const int MostLayoutPasses = 4;

    private readonly Runtime runtime = Runtime.Current;
    private readonly DisplayList shown = new();
    private readonly List<PointFollower> followers = [];

    public CanvasRoot()
    {
        Object = new SceneObject("UIRoot") { Layer = Canvas.InterfaceLayer, SurvivesScenes = true };
        Rect = Object.Add(new Rect());
        Rect.Size = new Vector2(Screen.CanvasWidth, Screen.CanvasHeight);
        Display = runtime.Single<Display>();
        Pointers = new PointerDispatcher(this, runtime.Single<Input>());
        runtime.FrameBegan += Pointers.Run;
        runtime.FrameSettled += Settle;
    }

    /// <summary>The interface of this thread's runtime.</summary>
    public static CanvasRoot Current => Runtime.Current.Single<CanvasRoot>();

    /// <summary>The object that windows are put under. Its origin is the centre of the screen.</summary>
    public SceneObject Object { get; }

    /// <summary>The rectangle of the whole canvas.</summary>
    public Rect Rect { get; }

    /// <summary>Where pointers are handed to objects.</summary>
    public PointerDispatcher Pointers { get; }

    /// <summary>Lets what ends by <see cref="LetFade"/> fade. Only where people look: tests see what is there.</summary>
    public bool FadesOut { get; set; }

    /// <summary>True while a page <see cref="Canvas.IsAwaited"/>: nothing fades then, as what comes in its place isn't there yet.</summary>
    public bool AwaitsPage
    {
        get
        {
            foreach (var window in Object.Children)
            {
                if (window is { IsActive: true, Rect.Canvas.IsAwaited: true })
                    return true;
            }

            return false;
        }
    }

    /// <summary>Tags in texts may ask for any colour; it is drawn at least so bright, to be read on the game's grounds.</summary>
    public float LeastBrightness { get; set; }

    internal Display Display { get; }

    /// <summary>Draws all canvases, back to front, as they were at the end of the last frame.</summary>
    /// <param name="time">The moment of game time whose poses the scene is drawn with.</param>
    public void Paint(IPainter painter, double time) => shown.Paint(painter, followers.Count > 0 ? Camera.Main : null, time);

    /// <inheritdoc cref="Paint(IPainter, double)"/>
    public void Paint(IPainter painter) => Paint(painter, runtime.Clock.Time);

    /// <summary>The object that a pointer at this point of the canvas hits, if any.</summary>
    public SceneObject? HitAt(Vector2 point) => HitAt(point, out _);

    /// <summary>True when a pointer at this pixel is over the interface and not over the scene.</summary>
    public bool IsOver(Vector2 pixel) => HitAt(Display.ToCanvas(pixel)) is not null;

    /// <summary>Lets an object that is about to go, such as a closing window, fade from the screen instead of vanishing.</summary>
    public void LetFade(SceneObject obj, float seconds)
    {
        if (!FadesOut || !obj.IsActive)
            return;
        var ghost = new SceneObject("afterimage", Object);
        var image = new Afterimage { Seconds = seconds };
        shown.Paint(image, Camera.Main, runtime.Clock.Time, obj);
        ghost.Add(image);
        ghost.Get<Rect>()!.Size = Rect.Size;
        ghost.Add(new Canvas { SortingOrder = obj.Get<Canvas>()?.SortingOrder });
    }

    /// <inheritdoc cref="DisplayList.SeenBelow"/>
    public IEnumerable<(Graphic Graphic, Area Place)> SeenBelow(SceneObject above) => shown.SeenBelow(above);

    /// <summary>Settles all layouts now, for whoever reads places in the call that changed them.</summary>
    public void Arrange()
    {
        for (var pass = 0; pass < MostLayoutPasses && ArrangeBelow(Object); pass++)
        {
        }
    }

    /// <inheritdoc cref="DisplayList.HitAt"/>
    internal SceneObject? HitAt(Vector2 point, out (int Run, int Item) height) => shown.HitAt(point, out height)?.Object;

    internal void Add(PointFollower follower) => followers.Add(follower);

    internal void Remove(PointFollower follower) => followers.Remove(follower);

    private void Settle()
    {
        Arrange();
        if (followers.Count > 0)
        {
            var camera = Camera.Main;
            foreach (var follower in followers)
                follower.Settle(camera);
        }

        shown.Build(Object);
    }

    /// <summary>Arranges the inner ones first, since the outer ones may take their size.</summary>
    /// <returns>True when a size changed that others may hang on.</returns>
    private static bool ArrangeBelow(SceneObject obj)
    {
        if (!obj.IsActive || obj.IsDestroyed)
            return false;
        var changed = false;
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++)
            changed |= ArrangeBelow(children[i]);
        if (obj.Rect is not { } rect)
            return changed;
        if (rect.Graphic is Label { Fit: not TextFit.None, IsRunning: true } label)
        {
            var before = rect.Size;
            label.FitToText();
            changed |= rect.Size != before;
        }

        if (rect.Layout is { IsRunning: true } layout)
            changed |= layout.Arrange();
        return changed;
    }
}
