using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>
/// The calls that clips make while they play. A kit's own timeline stands on the one of all units:
/// <code>
/// timeline unit
///   clip skill2
///     at 40% onCastSkill
///     at end onCastEnd
/// timeline Axe
///   clip skill2
///     at 0.25 playCommonEffect 1
///     at 0.5 onCastSkill
///     without onCastEnd
/// </code>
/// Moments are seconds, a share of the clip or its end. A kit's rows take the place of the common rows that call
/// the same operation; the others stay.
/// </summary>
public sealed class Timeline
{
    private readonly Dictionary<string, List<Row>> clips = [];
    private readonly ConcurrentDictionary<(string Clip, float Length), ClipEvent[]> known = new();

    private Timeline(Node node, Timeline? common)
    {
        foreach (var (clip, rows) in common?.clips ?? [])
            clips[clip] = [.. rows];
        foreach (var clip in node.Children)
        {
            if (clip.Kind != "clip")
                throw clip.Error($"a timeline has clips, not \"{clip.Kind}\"");
            var own = clip.All("at").Select(ReadRow).ToList();
            var rows = clips.GetValueOrDefault(clip.Name, []);
            rows.RemoveAll(r => own.Exists(o => o.Operation == r.Operation));
            foreach (var removal in clip.All("without"))
                rows.RemoveAll(r => r.Operation == removal.Name);
            rows.AddRange(own);
            clips[clip.Name] = rows;
        }
    }

    /// <summary>The names of all operations that the clips call, for checks against the classes that receive them.</summary>
    public IEnumerable<string> Operations => clips.Values.SelectMany(static r => r).Select(static r => r.Operation).Distinct();

    /// <param name="common">The timeline that this one stands on.</param>
    public static Timeline Read(Node node, Timeline? common = null) => new(node, common);

    /// <summary>The calls of a clip of that length, in the order of their moments.</summary>
    public IReadOnlyList<ClipEvent> EventsOf(string clip, float length) =>
        known.GetOrAdd((clip, length), static (key, clips) =>
            clips.TryGetValue(key.Clip, out var rows)
                ? [.. rows.Select(r => r.At(key.Length)).OrderBy(static e => e.Time)]
                : [], clips);

    private static Row ReadRow(Node node)
    {
        if (node.Values is not [var moment, var operation, .. var rest] || rest.Count > 1)
            throw node.Error("a row has a moment, an operation and at most one argument");
        var isShare = moment.EndsWith('%');
        var time = moment == "end" ? 100 : ReadFloat(node, moment.TrimEnd('%'));
        return new Row(isShare || moment == "end", isShare || moment == "end" ? time / 100 : time, operation,
            rest.Count == 0 ? null : ReadArgument(node, rest[0]));
    }

    private static object ReadArgument(Node node, string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? (object)number : ReadFloat(node, text);

    private static float ReadFloat(Node node, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw node.Error($"\"{text}\" is no number");

    private sealed record Row(bool IsShare, float Moment, string Operation, object? Argument)
    {
        public ClipEvent At(float length) =>
            new(IsShare ? Moment * length : MathF.Min(Moment, length), Operation, Argument);
    }
}
