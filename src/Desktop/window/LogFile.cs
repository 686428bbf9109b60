using Engine;

namespace Desktop;

/// <summary>Writes down what a player need not read, anew with every start.</summary>
internal static class LogFile
{
    /// <summary>Where the game keeps everything, unless it is told another place.</summary>
    public static string Folder { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Vesmar");

    public static void Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var writer = TextWriter.Synchronized(new StreamWriter(Path.Combine(folder, "log.txt")) { AutoFlush = true });
            Log.Sink = text => writer.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {text}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There will be no log: {e.Message}");
        }
    }
}
