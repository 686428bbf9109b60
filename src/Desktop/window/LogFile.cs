using Engine;

namespace Desktop;

/// <summary>Writes down what a player need not read, anew with every start.</summary>
internal static class LogFile
{
    private static TextWriter? writer;

    /// <summary>Where the game keeps everything, unless it is told another place.</summary>
    public static string Folder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vesmar");

    public static void Open(string folder, string name)
    {
        try
        {
            Directory.CreateDirectory(folder);
            writer = TextWriter.Synchronized(new StreamWriter(Path.Combine(folder, name)) { AutoFlush = true });
            Log.Sink = Write;

            // Where no terminal is, nothing else tells why the game is gone.
            AppDomain.CurrentDomain.UnhandledException += static (_, end) => Log.Error($"{end.ExceptionObject}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There will be no log: {e.Message}");
        }
    }

    /// <summary>Adds a line, if the log is open.</summary>
    public static void Write(string text)
    {
        try
        {
            writer?.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {text}");
        }
        catch (IOException)
        {
            // A full disk takes lines of the log, never the game.
        }
    }
}
