using Engine;

namespace Desktop;

/// <summary>Writes down what a player need not read, anew with every start.</summary>
internal static class LogFile
{
    /// <summary>Where the game keeps everything, unless it is told another place.</summary>
    public static string Folder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vesmar");

    public static void Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var writer = TextWriter.Synchronized(new StreamWriter(Path.Combine(folder, "log.txt")) { AutoFlush = true });
            Log.Sink = text => Write(writer, text);

            // Where no terminal is, nothing else tells why the game is gone.
            AppDomain.CurrentDomain.UnhandledException += static (_, end) => Log.Error($"{end.ExceptionObject}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There will be no log: {e.Message}");
        }
    }

    private static void Write(TextWriter writer, string text)
    {
        try
        {
            writer.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {text}");
        }
        catch (IOException)
        {
            // A full disk takes lines of the log, never the game.
        }
    }
}
