/*
 * Opens a connection of its own to the X server, goes through the windows directly below the root
 * and sends a WM_DELETE_WINDOW message to those with a title. A program that takes part in this
 * protocol then ends by itself, which killing it would not test. As the window may not be there
 * yet, the caller repeats Close until it returns true.
 */
using System.Runtime.InteropServices;

namespace Desktop.Tests;

/// <summary>Does what the cross in a window's corner does, on screens without such crosses.</summary>
internal static partial class WindowCloser
{
    private const string Library = "libX11.so.6";
    private const int ClientMessage = 33;

    /// <summary>Asks the game's window once to close.</summary>
    /// <returns>False as long as there is none.</returns>
    public static unsafe bool Close(string screen)
    {
        var isAsked = false;
        var display = XOpenDisplay(screen);
        Assert.NotEqual(0, display);
        // Xlib allocates the list of windows, which is freed after the loop.
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, out var windows, out var count);
        for (var i = 0; i < count; i++)
        {
            // Those without a title only help the program to begin.
            if (XFetchName(display, windows[i], out var title) == 0)
                continue;
            _ = XFree(title);
            isAsked = true;
            var message = new Message
            {
                Type = ClientMessage,
                Window = windows[i],
                Kind = XInternAtom(display, "WM_PROTOCOLS", 0),
                Format = 32,
                Content = XInternAtom(display, "WM_DELETE_WINDOW", 0),
            };
            // Without an event mask the message goes to the client that made the window.
            _ = XSendEvent(display, windows[i], 0, 0, ref message);
        }

        _ = XFree((nint)windows);
        // Closing also sends off what still waits in the connection's buffer, the messages among
        // it.
        _ = XCloseDisplay(display);
        return isAsked;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(Library)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    private static unsafe partial int XQueryTree(nint display, nuint window, out nuint root, out nuint parent, out nuint* children, out uint count);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nuint window, int propagate, nint mask, ref Message message);

    [LibraryImport(Library)]
    private static partial int XFetchName(nint display, nuint window, out nint name);

    [LibraryImport(Library)]
    private static partial int XFree(nint data);

    [LibraryImport(Library)]
    private static partial int XCloseDisplay(nint display);

    /// <summary>
    /// Xlib expects a whole XEvent, which has room for 24 longs, 192 bytes on 64-bit Linux. The
    /// fields below take only the first 64, and their order and types must match
    /// XClientMessageEvent.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Kind;
        public int Format;
        public nuint Content;
    }
}
