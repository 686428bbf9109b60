using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Where the program says what doesn't fit into its window. Windows opens a terminal beside every program that isn't marked
/// as one with a window, and gives none to those that are.
/// </summary>
internal static partial class Terminal
{
    private const uint OfParent = uint.MaxValue;
    private const uint Stop = 0x10;

    // Whoever has started the game twice would find the box behind the first one's window.
    private const uint OnTop = 0x4_0000;

    private static bool isOwn;

    private static bool IsMissing => OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null;

    /// <summary>Whoever starts the program in a terminal reads there, too. It must be told before anything is said.</summary>
    /// <param name="isNeeded">For what has no window: without a terminal, nobody could read it or end it.</param>
    public static void Join(bool isNeeded)
    {
        if (IsMissing && !AttachConsole(OfParent) && isNeeded)
            isOwn = AllocConsole();
    }

    /// <summary>Says why the program ends, in a box where nobody could read it otherwise: its own terminal goes with it.</summary>
    public static void Complain(string reason)
    {
        Console.Error.WriteLine(reason);
        LogFile.Write($"error: {reason}");
        if (isOwn || IsMissing)
            _ = MessageBox(0, reason, "Vesmar", Stop | OnTop);
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllocConsole();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);
}
