using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Hears every press of the mouse from the screen itself, where that is X, or from Windows. The drawing library only tells
/// what is held when it looks, and touchpads, remote screens and helping programs press and let go within an instant.
/// </summary>
internal sealed unsafe partial class MouseWitness : IDisposable
{
    private const int AllMice = 1;
    private const int Press = 15;
    private const int ExtensionEvent = 35;

    private const int LeftButton = 1;
    private const int RightButton = 2;
    private const int AreExchanged = 23;

    private readonly nint display;

    public MouseWitness()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            display = XOpenDisplay(null);
            var (major, minor, kinds) = (2, 2, 1 << Press);
            if (display == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
                return;
            var wanted = new Wanted { Device = AllMice, Length = sizeof(int), Kinds = &kinds };
            _ = XISelectEvents(display, XDefaultRootWindow(display), ref wanted, 1);
            _ = XFlush(display);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Presses are then seen if they last longer than a look.
        }
    }

    /// <summary>How often the left button was pressed since the last time, wherever the mouse was.</summary>
    public int CountPresses()
    {
        // Its lowest bit says whether there was a press since the last time.
        if (OperatingSystem.IsWindows())
            return GetAsyncKeyState(GetSystemMetrics(AreExchanged) == 0 ? LeftButton : RightButton) & 1;
        var count = 0;
        while (display != 0 && XPending(display) > 0)
        {
            _ = XNextEvent(display, out var happened);
            if (happened.Type != ExtensionEvent || XGetEventData(display, ref happened) == 0)
                continue;
            count += IsLeft(happened.Data->Button) ? 1 : 0;
            XFreeEventData(display, ref happened);
        }

        return count;
    }

    /// <summary>Left-handed players may have their buttons exchanged, which the screen only does for windows.</summary>
    private bool IsLeft(int button)
    {
        var meanings = stackalloc byte[byte.MaxValue];
        return button <= XGetPointerMapping(display, meanings, byte.MaxValue) && meanings[button - 1] == 1;
    }

    public void Dispose()
    {
        if (display != 0)
            _ = XCloseDisplay(display);
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int button);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int what);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, out Happened happened);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, ref Happened happened);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, ref Happened happened);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetPointerMapping(nint display, byte* meanings, int count);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, ref Wanted wanted, int count);

    private struct Wanted
    {
        public int Device;
        public int Length;
        public int* Kinds;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Happened
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(48)]
        public RawPress* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawPress
    {
        [FieldOffset(56)]
        public int Button;
    }
}
