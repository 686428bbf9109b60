using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Takes in what the drawing library has to say.</summary>
internal static unsafe class LibraryLog
{
    // "Not to be had": the kind of OpenGL, its version, its pixel format, the display.
    private static readonly string[] fatalSigns = ["Failed to initialize", "65542", "65543", "65545", "65550"];

    private static bool isOpening;

    [ThreadStatic]
    private static bool isHushed;

    /// <summary>
    /// Runs what opens the window. Where there is no screen to open it on, the library reports that and then crashes,
    /// so the program has to end inside the report.
    /// </summary>
    public static void Guard(Action open)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Take);
        isOpening = true;
        open();
        isOpening = false;
    }

    /// <summary>Runs what is tried again and again, and was reported the first time.</summary>
    public static void Hush(Action retry)
    {
        isHushed = true;
        retry();
        isHushed = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Take(int level, sbyte* format, sbyte* args)
    {
        if (isHushed)
            return;
        var text = Logging.GetLogMessage((nint)format, (nint)args);
        if (isOpening && fatalSigns.Any(text.Contains))
        {
            Terminal.Complain(GameWindow.NoScreen);
            Environment.Exit(1);
        }

        Log.Warning(text);
    }
}
