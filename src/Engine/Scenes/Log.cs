namespace Engine;

/// <summary>Where the house writes what a player need not read.</summary>
public static class Log
{
    /// <summary>Receives every line. The desktop writes them to a file, tests may collect them.</summary>
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;

    public static void Info(string text) => Sink(text);

    public static void Warning(string text) => Sink("warning: " + text);

    public static void Error(string text) => Sink("error: " + text);
}
