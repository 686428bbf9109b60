using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Keeps the screen from going dark while the player only watches. The drawing library sees to that where the window fills
/// the screen, and nowhere else.
/// </summary>
internal static partial class AwakeScreen
{
    private const uint UntilToldOtherwise = 0x8000_0000;
    private const uint Display = 2;

    private static bool isKept;

    /// <summary>
    /// From now on, until the program ends. Every system forgets the wish with it; on Windows, the library also takes it back
    /// whenever the window no longer fills the screen.
    /// </summary>
    public static void Keep()
    {
        if (isKept && !OperatingSystem.IsWindows())
            return;
        isKept = true;
        try
        {
            if (OperatingSystem.IsWindows())
                _ = SetThreadExecutionState(UntilToldOtherwise | Display);
            else if (OperatingSystem.IsMacOS())
                Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]).Dispose();
            else if (OperatingSystem.IsLinux())
                SuspendSaver();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException or Win32Exception)
        {
            // The screen then rests when the machine's settings say so.
        }
    }

    private static void SuspendSaver()
    {
        // Asking an older screen would end the program.
        var display = XOpenDisplay(null);
        if (display == 0 || XScreenSaverQueryVersion(display, out var major, out var minor) == 0 || (major, minor).CompareTo((1, 1)) < 0)
            return;
        XScreenSaverSuspend(display, 1);
        _ = XFlush(display);
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libXss.so.1")]
    private static partial int XScreenSaverQueryVersion(nint display, out int major, out int minor);

    [LibraryImport("libXss.so.1")]
    private static partial void XScreenSaverSuspend(nint display, int isSuspended);
}
