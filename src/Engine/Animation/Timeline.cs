using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>
/// The calls that clips make while they play. A kit's own timeline stands on the one of all units:
/// <code>
/// timeline unit
///   clip skill2
///     at strike onCastSkill
///     at end onCastEnd
///   clip run
///     each step playStep
/// timeline Axe like=unit
///   clip skill2
///     at 0.25 playCommonEffect 1
///     at 60% onCastSkill
///     without onCastEnd
/// </code>
/// A moment is a number of seconds, a share of the clip, its end or one of its marks; "each" calls at every mark of
/// that name, "at" at the first. A kit's rows take the place of the common rows that call the same operation; the
/// others stay.
/// </summary>
public sealed class Timeline
{
    private readonly Dictionary<string, List<Row>> clips = [];
    private readonly HashSet<string> ownOperations = [];
    private readonly ConcurrentDictionary<(string State, Clip? Clip), ClipEvent[]> known = new();

    private Timeline(Node node, Timeline? common)
    {
        foreach (var (clip, rows) in common?.clips ?? [])
            clips[clip] = [.. rows];
        foreach (var clip in node.Children)
        {
            if (clip.Kind != "clip")
                throw clip.Error($"a timeline has clips, not \"{clip.Kind}\"");
            var rows = clips[clip.Name] = clips.GetValueOrDefault(clip.Name, []);
            var own = new List<Row>();
            foreach (var row in clip.Children)
            {
                if (row.Kind == "without")
                    rows.RemoveAll(r => r.Operation == row.Name);
                else
                    own.Add(Row.Read(row));
            }

            rows.RemoveAll(r => own.Exists(o => o.Operation == r.Operation));
            rows.AddRange(own);
            if (common is not null)
                ownOperations.UnionWith(own.Select(static r => r.Operation));
        }
    }

    /// <summary>
    /// What a kit's own rows call. The rows of a timeline that others stand on are not among them: no kit has to answer
    /// all of those.
    /// </summary>
    public IReadOnlySet<string> OwnOperations => ownOperations;

    /// <param name="common">The timeline that this one stands on.</param>
    public static Timeline Read(Node node, Timeline? common = null) => new(node, common);

    /// <summary>The calls during a state, in the order of their moments.</summary>
    /// <param name="clip">What the model plays in that state; a model without it takes one second.</param>
    public IReadOnlyList<ClipEvent> EventsOf(string state, Clip? clip) =>
        known.GetOrAdd((state, clip), static (key, clips) =>
            clips.TryGetValue(key.State, out var rows)
                ? [.. rows.SelectMany(r => r.Events(key.Clip)).OrderBy(static e => e.Time)]
                : [], clips);

    private sealed record Row(bool IsEach, string Moment, string Operation, object? Argument)
    {
        public static Row Read(Node node)
        {
            if (node.Kind is not ("at" or "each") || node.Values is not [var moment, var operation, .. var rest] || rest.Count > 1)
                throw node.Error("a row is \"at\" or \"each\", a moment, an operation and at most one argument");
            return new Row(node.Kind == "each", moment, operation, rest.Count == 0 ? null : ReadArgument(node, rest[0]));
        }

        public IEnumerable<ClipEvent> Events(Clip? clip)
        {
            var length = clip is { Length: > 0 } ? clip.Length : 1;
            if (IsEach)
                return (clip?.Marks ?? []).Where(m => m.Name == Moment).Select(m => new ClipEvent(m.Time, Operation, Argument));

            // A strike whose clip marks no moment still has to land.
            var time = Moment == "end" ? length
                : Number(Moment) is { } seconds ? MathF.Min(seconds, length)
                : Moment.EndsWith('%') && Number(Moment[..^1]) is { } share ? length * share / 100
                : clip?.TimeOf(Moment) ?? length / 2;
            return [new ClipEvent(time, Operation, Argument)];
        }

        private static object ReadArgument(Node node, string text) =>
            int.TryParse(text, CultureInfo.InvariantCulture, out var number)
                ? (object)number
                : Number(text) ?? throw node.Error($"\"{text}\" is no number");

        private static float? Number(string text) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}
