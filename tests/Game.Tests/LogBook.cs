using System.Collections.Concurrent;
using Engine;

namespace Game.Tests;

/// <summary>All that was logged since a test first asked, by whatever game: tests that run side by side share one log.</summary>
internal static class LogBook
{
    private static readonly ConcurrentQueue<(int Thread, string Line)> lines = [];

    static LogBook()
    {
        var sink = Log.Sink;
        Log.Sink = line =>
        {
            lines.Enqueue((Environment.CurrentManagedThreadId, line));
            sink(line);
        };
    }

    /// <summary>Call it before what is to be logged.</summary>
    public static int Mark() => lines.Count;

    public static IEnumerable<string> Since(int mark) => lines.Skip(mark).Select(static entry => entry.Line);

    /// <summary>What the game logged that this thread runs.</summary>
    public static IEnumerable<string> OwnSince(int mark) =>
        lines.Skip(mark).Where(static entry => entry.Thread == Environment.CurrentManagedThreadId).Select(static entry => entry.Line);
}
