using System.Diagnostics;
using System.Globalization;

namespace Engine;

/// <summary>Where the house writes what a player need not read.</summary>
public static class Log
{
    /// <summary>Receives every line. The desktop writes them to a file, tests may collect them.</summary>
    public static Action<string> Sink { get; set; } = static text => Console.Error.WriteLine(text);

    /// <summary>Rooms that don't know this one write to <see cref="System.Diagnostics.Trace"/>, which leads here.</summary>
    static Log() => System.Diagnostics.Trace.Listeners.Add(new TraceLines());

    public static void Info(string text) => Sink(text);

    public static void Warning(string text) => Sink("warning: " + text);

    public static void Error(string text) => Sink("error: " + text);

    private sealed class TraceLines : TraceListener
    {
        public override void TraceEvent(TraceEventCache? eventCache, string source, TraceEventType eventType, int id, string? message) =>
            Sink($"{eventType.ToString().ToLowerInvariant()}: {message}");

        public override void TraceEvent(TraceEventCache? eventCache, string source, TraceEventType eventType, int id, string? format, params object?[]? args) =>
            TraceEvent(eventCache, source, eventType, id, args is null ? format : string.Format(CultureInfo.InvariantCulture, format ?? "", args));

        public override void Write(string? message) => WriteLine(message);

        public override void WriteLine(string? message) => Sink(message ?? "");
    }
}
