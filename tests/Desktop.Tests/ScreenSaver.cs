using System.Runtime.InteropServices;

namespace Desktop.Tests;

/// <summary>Lets a screen go dark after a while in which nobody touches anything.</summary>
internal sealed partial class ScreenSaver : IDisposable
{
    private const string X = "libX11.so.6";
    private const string Saver = "libXss.so.1";

    private readonly nint display;

    public ScreenSaver(string screen, int seconds)
    {
        display = XOpenDisplay(screen);
        Assert.NotEqual(0, display);
        _ = XSetScreenSaver(display, seconds, 0, 1, 1);
    }

    /// <summary>Wakes the screen when it is dark.</summary>
    /// <returns>How long nobody has touched anything, while it is bright; none while it was dark.</returns>
    public TimeSpan? BrightFor()
    {
        _ = XScreenSaverQueryInfo(display, XDefaultRootWindow(display), out var info);
        if (info.IsDark == 0)
            return TimeSpan.FromMilliseconds(info.Idle);
        _ = XResetScreenSaver(display);
        return null;
    }

    public void Dispose() => _ = XCloseDisplay(display);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(X)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(X)]
    private static partial int XSetScreenSaver(nint display, int timeout, int interval, int preferBlanking, int allowExposures);

    [LibraryImport(X)]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Saver)]
    private static partial int XScreenSaverQueryInfo(nint display, nuint window, out Info info);

    private struct Info
    {
        public nuint Window;
        public int IsDark;
        public int Kind;
        public nuint UntilChange;
        public nuint Idle;
        public nuint Wanted;
    }
}
