using System.Numerics;
using ClientCore;
using Engine;
using Engine.Tests;

namespace Game.Tests;

/// <summary>The game's interface without a window: its real templates, a mouse to click with and a look at the screen.</summary>
internal class GameStage : IDisposable
{
    private readonly CanvasStage canvas = new(hasWindow: false);
    private readonly Dictionary<string, string?> templates = [];
    private Vector2 clicked;

    public GameStage() : this(static runtime => LiveWindow.Prepare(runtime, ContentFiles.Built))
    {
    }

    /// <param name="prepare">Makes the content known.</param>
    protected GameStage(Action<Runtime> prepare)
    {
        Runtime.FrameBegan += OnFrame;
        ContentFiles.Share(Runtime);
        prepare(Runtime);
        Tables.Current = TestTables.All;
        Runtime.Single<Kinds>().AddClass(typeof(TestWindow));
        var packages = Runtime.Single<Packages>();
        packages.AddAsset((package, name) => new TemplateReader(Runtime, Read).Read($"{package.Name}/{name}"));

        IReadOnlyList<Node>? Read(string path) =>
            templates.TryGetValue(path, out var text) ? text is null ? null : NodeReader.Read(text, path) : packages.ReadNodes(path);
    }

    public Runtime Runtime => canvas.Runtime;

    /// <summary>The lines of text on the screen.</summary>
    public IReadOnlyList<string> Texts => [.. Look().Texts.Select(static t => t.Trim())];

    /// <summary>Everything on the screen.</summary>
    public RecordingPainter Look()
    {
        Runtime.Advance();
        return canvas.Paint();
    }

    /// <summary>Adds a window for this test alone, or another template for one that exists.</summary>
    public void Add(string name, string template) => templates["ui/" + name] = template;

    /// <summary>Leaves a window out, as if nobody had built it yet.</summary>
    public void Remove(string name) => templates["ui/" + name] = null;

    /// <summary>Gives windows a template that only notes what happens to them.</summary>
    public void AddTestWindows(params string[] names)
    {
        foreach (var name in names)
            Add(name, $"window {name}\n  TestWindow\n  button {name}Btn size=200,50 on=CloseSelf");
    }

    /// <summary>Opens a window as the game does.</summary>
    /// <param name="arguments">None for what it had last.</param>
    public T Open<T>(string name, WindowArguments? arguments = null) where T : UIBase
    {
        if (arguments is null)
            UIManager.Instance.OpenUIAsync(name);
        else
            UIManager.Instance.Open(arguments);
        Runtime.Advance();
        return UIManager.Instance.getUI<T>(name) ?? throw new InvalidOperationException($"{name} did not open as a {typeof(T).Name}.");
    }

    /// <summary>Lets features open at levels of the player, and all others be open.</summary>
    public static void OpenAt(params (SystemOnOffManager.ESystemOnOffType Feature, int Level)[] features) => SystemsOnOff.Instance.OnGetInfos(
        [.. features.Select(static f => new SystemOnOffManager.SOnOffInfo { TypeID = f.Feature, OpenLevel = f.Level })], [], []);

    /// <summary>Clicks the middle of the object of that name where the player would, so nothing may cover it.</summary>
    public virtual void Click(string name)
    {
        Runtime.Advance(0.4);

        // News rests until it can have been seen.
        if (UIManager.Instance.getUI("MessageBoxUI") is { TakesClicks: false })
            Runtime.Advance(1);
        if (Hindrance(name, out var middle) is { } hindrance)
            throw new InvalidOperationException(hindrance);
        canvas.Click(middle.X, middle.Y);
        clicked = middle;
    }

    /// <summary>Clicks twice, as fast as a hand does or after a while.</summary>
    public void DoubleClick(string name, double pause = 0.1)
    {
        Click(name);
        Runtime.Advance(pause);
        canvas.Click(clicked.X, clicked.Y);
    }

    /// <summary>Why a click on the object of that name would not reach it; null where it would.</summary>
    protected string? Hindrance(string name, out Vector2 middle)
    {
        middle = default;
        if (canvas.Root.Object.GetInChildren<Rect>().FirstOrDefault(r => r.Object.Name == name) is not { } target)
            return $"There is no {name} on the screen.";
        middle = target.PointToCanvas(target.Area.Center);
        var hit = canvas.Root.HitAt(middle);
        for (var above = hit; above != target.Object; above = above.Parent)
        {
            if (above is null)
                return $"{name} is covered by {hit?.ToString() ?? "nothing, but takes no clicks"}.";
        }

        return canvas.Root.Pointers.IsHeld?.Invoke(target.Object) == true ? $"{name} waits for an answer."
            : target.Object.GetInParents<UIBase>() is { TakesClicks: false } window ? $"{window.Object.Name} isn't ready."
            : null;
    }

    public void Click(float x, float y) => canvas.Click(x, y);

    /// <summary>Holds the mouse down at a point of the canvas until <see cref="Release"/>.</summary>
    public void Press(float x, float y) => canvas.Down(x, y);

    public void Move(float x, float y) => canvas.Move(x, y);

    public void Release(float x, float y) => canvas.Up(x, y);

    public virtual void Dispose() => canvas.Dispose();

    /// <summary>Called first in every frame.</summary>
    protected virtual void OnFrame()
    {
    }
}
