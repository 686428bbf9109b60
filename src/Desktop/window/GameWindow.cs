using System.Numerics;
using Raylib_cs;

namespace Desktop;

/// <summary>The window with the 16:9 drawing area inside it.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    public const string NoScreen = "Vesmar can't open its window: it needs a screen and a graphics driver with OpenGL 3.3.";

    public const int SmallestWidth = 480;
    public const int SmallestHeight = 270;
    public const int Largest = 8192;

    /// <summary>What Windows needs above or below a window, for its title or its own bar. It draws both larger on fine screens.</summary>
    private const int HeightOfBar = 60;

    private readonly MouseWitness witness = new();
    private WindowPlace inside;

    /// <param name="place">Where it stood the last time, if that is known.</param>
    /// <param name="adapts">Where that isn't seen any more, or not known, a large screen makes it larger, and a small one smaller.</param>
    public GameWindow(string title, int width, int height, WindowPlace? place = null, bool adapts = false)
    {
        if (OperatingSystem.IsLinux() && !HasVariable("DISPLAY") && !HasVariable("WAYLAND_DISPLAY"))
            throw new StartException(NoScreen);
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow;
        if (HasGraphicsCard)
            flags |= ConfigFlags.Msaa4xHint;
        if (place is not null)
            (width, height) = (place.Value.Width, place.Value.Height);
        Raylib.SetConfigFlags(flags);
        LibraryLog.Guard(() => Raylib.InitWindow(width, height, title));
        if (!Raylib.IsWindowReady())
            throw new StartException(NoScreen);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Raylib.SetExitKey(KeyboardKey.Null);
        WindowIcon.Show();
        if (place is { } known && known.IsSeen(FindScreens()))
            Raylib.SetWindowPosition(known.X, known.Y);
        else if (adapts)
            Adapt();

        // A window that stands before it is shown keeps its title on the screen, however small that is.
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (place is { FillsScreen: true })
            SwitchFilling();
        AwakeScreen.Keep();
        RefreshTime = 1.0 / Math.Clamp(Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()), 30, 360);
    }

    /// <summary>The drawing area in pixels, from the window's lower left corner.</summary>
    public (int X, int Y, int Width, int Height) Area { get; private set; }

    public string Title
    {
        set => Raylib.SetWindowTitle(value);
    }

    /// <summary>True once the player has closed the window.</summary>
    public bool WantsToClose { get; private set; }

    /// <summary>False while another program has the keyboard.</summary>
    public bool HasFocus => Raylib.IsWindowFocused();

    /// <summary>True while it is only a name in the system's bar, and no picture of it is seen.</summary>
    public bool IsHidden => Raylib.IsWindowMinimized();

    /// <summary>How often the display shows a new picture, in seconds.</summary>
    public double RefreshTime { get; }

    /// <summary>False where the processor draws. Smooth edges all over the window then cost more than they are worth.</summary>
    public static bool HasGraphicsCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri");

    /// <summary>Where it stands, or where it will when it no longer fills the screen.</summary>
    public WindowPlace Place => Raylib.IsWindowFullscreen() ? inside with { FillsScreen = true }
        : new WindowPlace((int)Raylib.GetWindowPosition().X, (int)Raylib.GetWindowPosition().Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), false);

    /// <summary>Fills the screen, or goes back to where it stood before.</summary>
    public void SwitchFilling()
    {
        if (Raylib.IsWindowFullscreen())
        {
            Raylib.ToggleFullscreen();
            Raylib.SetWindowSize(inside.Width, inside.Height);
            Raylib.SetWindowPosition(inside.X, inside.Y);
            AwakeScreen.Keep();
            return;
        }

        // The library would switch the screen to the window's size.
        inside = Place;
        var screen = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        Raylib.SetWindowSize(width, height);
        Raylib.ToggleFullscreen();

        // Windows leaves no window with a title as tall as the screen. The library would go on with that height, and find the mouse elsewhere.
        Raylib.SetWindowSize(width, height);
    }

    /// <summary>Clears the window.</summary>
    public void BeginPicture()
    {
        Raylib.BeginDrawing();
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Area = Fit(width, height);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Fence.ClearWindow();
    }

    /// <summary>Shows what was drawn and takes in what the player did meanwhile.</summary>
    public void EndPicture()
    {
        Raylib.EndDrawing();
        NoteClosing();
    }

    /// <summary>Takes in what the player did since the last time.</summary>
    public void Look()
    {
        Raylib.PollInputEvents();
        NoteClosing();
    }

    /// <inheritdoc cref="MouseWitness.CountPresses"/>
    public int CountPresses() => witness.CountPresses();

    /// <summary>From a point of the window, counted from its upper left, to the area's pixels from the lower left.</summary>
    public Vector2 ToArea(Vector2 point)
    {
        var scale = (float)Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight());
        return new Vector2(point.X * scale - Area.X, Raylib.GetRenderHeight() - point.Y * scale - Area.Y);
    }

    /// <summary>Takes the drawing area as it is before <see cref="EndPicture"/>.</summary>
    /// <returns>A PNG file.</returns>
    public byte[] Capture()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var image = new Image
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.ImageCrop(ref image, new Rectangle(Area.X, height - Area.Y - Area.Height, Area.Width, Area.Height));
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        var size = 0;
        using var extension = ".png".ToAnsiBuffer();
        var bytes = Raylib.ExportImageToMemory(image, extension.AsPointer(), &size);
        Raylib.UnloadImage(image);
        if (bytes is null)
            throw new IOException("The picture could not be packed.");
        var file = new ReadOnlySpan<byte>(bytes, size).ToArray();
        Raylib.MemFree(bytes);
        return file;
    }

    public void Dispose()
    {
        witness.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>The largest 16:9 area in the middle of a window.</summary>
    internal static (int X, int Y, int Width, int Height) Fit(int width, int height)
    {
        var (wide, tall) = width * 9 > height * 16 ? (height * 16 / 9, height) : (width, width * 9 / 16);
        return ((width - wide) / 2, (height - tall) / 2, wide, tall);
    }

    /// <summary>
    /// Where a window goes when it comes first. It takes two thirds of a screen on which little could be read otherwise. On a
    /// small one, Windows would put its title above the screen and its end behind the bar; elsewhere somebody sees to that.
    /// </summary>
    /// <returns>The place on the screen; none if the window is right as it is, in the middle.</returns>
    internal static (int X, int Y, int Width, int Height)? FindFirstPlace(int height, int screenWidth, int screenHeight, bool isWindows)
    {
        var (left, top, wide, tall) = Fit(screenWidth, screenHeight);
        var isLarge = tall * 2 / 3 > height;
        var isSmall = isWindows && screenHeight < height + 2 * HeightOfBar;
        if (!isLarge && !isSmall)
            return null;
        var sixths = isLarge ? 4 : 5;
        return (left + wide * (6 - sixths) / 12, top + tall * (6 - sixths) / 12, wide * sixths / 6, tall * sixths / 6);
    }

    private static void Adapt()
    {
        var screen = Raylib.GetCurrentMonitor();
        if (FindFirstPlace(Raylib.GetScreenHeight(), Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen), OperatingSystem.IsWindows()) is not var (x, y, width, height))
            return;
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(screen);
        Raylib.SetWindowPosition((int)corner.X + x, (int)corner.Y + y);
    }

    private static (Vector2 Corner, int Width, int Height)[] FindScreens() =>
        [.. Enumerable.Range(0, Raylib.GetMonitorCount()).Select(static s => (Raylib.GetMonitorPosition(s), Raylib.GetMonitorWidth(s), Raylib.GetMonitorHeight(s)))];

    /// <summary>The library forgets it as soon as it looks again.</summary>
    private void NoteClosing() => WantsToClose |= Raylib.WindowShouldClose();

    private static bool HasVariable(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));
}
