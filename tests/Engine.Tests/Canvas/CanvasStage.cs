using System.Numerics;

namespace Engine.Tests;

/// <summary>An interface without a window: one window to put things on, a mouse to move, and a painter to look with.</summary>
internal sealed class CanvasStage : IDisposable
{
    /// <summary>When a game begins: on a Monday at noon, Pacific time.</summary>
    public static readonly DateTimeOffset Start = new(2027, 3, 1, 20, 0, 0, TimeSpan.Zero);

    public CanvasStage(bool hasWindow = true)
    {
        Runtime.Single<Pictures>().Source = new AnyPicture();
        Root = Runtime.Single<CanvasRoot>();
        Window = hasWindow ? Add<Rect>(Root.Object, 0, 0, 1280, 720, "window") : Root.Object;
        if (hasWindow)
            Window.Add(new Canvas { SortingOrder = 100 });
    }

    public Runtime Runtime { get; } = new(new RuntimeOptions { FailFast = true, Seed = 1, StartTime = Start });

    public CanvasRoot Root { get; }

    public SceneObject Window { get; }

    public Input Input => Runtime.Single<Input>();

    /// <summary>Makes an object with a component and a rectangle around a point of its parent.</summary>
    public static SceneObject Add<T>(SceneObject parent, float x, float y, float width, float height, string name = "")
        where T : Component, new()
    {
        var obj = new SceneObject(name, parent);
        obj.Add<T>();
        var rect = obj.Get<Rect>() ?? obj.Add<Rect>();
        rect.Size = new Vector2(width, height);
        rect.Position = new Vector2(x, y);
        return obj;
    }

    public SceneObject Add<T>(float x, float y, float width, float height, string name = "") where T : Component, new() =>
        Add<T>(Window, x, y, width, height, name);

    /// <summary>Makes a window of template lines.</summary>
    public SceneObject Open(string text)
    {
        var reader = new TemplateReader(Runtime, path => path == "window" ? NodeReader.Read(text, path) : null);
        var window = reader.Read("window")!.Clone(Root.Object);
        Runtime.Advance();
        return window;
    }

    public RecordingPainter Paint()
    {
        var painter = new RecordingPainter();
        Root.Paint(painter);
        return painter;
    }

    public void Down(float x, float y) => Do(() => Input.Press(MouseButton.Left, Pixel(x, y)));

    public void Move(float x, float y) => Do(() => Input.MoveMouse(Pixel(x, y)));

    public void Up(float x, float y) => Do(() => Input.Release(MouseButton.Left, Pixel(x, y)));

    public void Click(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    public void Click(SceneObject obj)
    {
        Runtime.Advance();
        var point = obj.Get<Rect>()!.PointToCanvas(obj.Get<Rect>()!.Area.Center);
        Click(point.X, point.Y);
    }

    public void Dispose() => Runtime.Dispose();

    private Vector2 Pixel(float x, float y) => Runtime.Single<Display>().ToPixel(new Vector2(x, y));

    private void Do(Action action)
    {
        // The pointer hits what was drawn, so something must have been.
        if (Runtime.Clock.FrameCount == 0)
            Runtime.Advance();
        action();
        Runtime.Advance();
    }

    public sealed class AnyPicture : IPictureSource
    {
        public Picture? FindPicture(string path) =>
            path.StartsWith("none") ? null : new Picture(path, 60, 40, path.StartsWith("framed") ? (10, 10, 10, 10) : default);
    }
}
