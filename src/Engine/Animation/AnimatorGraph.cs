using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The states of an animator with the ways between them, read from a description that many animators share:
/// <code>
/// graph unit start=stand fade=0.1
///   int commonAttack -1
///   bool isFall no
///   state stand tag=stand
///     to run isRun=yes
///   state fall tag=fall
///     to standup end=yes nLife=>0
///       set isFall=no
/// </code>
/// The first way whose conditions all hold is taken. "end=yes" asks that the clip has run once; every other word
/// is a parameter with the value that it must have, or with "&lt;", "&gt;" or "!" before the value.
/// </summary>
public sealed class AnimatorGraph
{
    private static readonly ConcurrentDictionary<string, int> ids = new();

    private readonly List<Parameter> parameters = [];
    private readonly Dictionary<int, int> slots = [];
    private readonly List<State> states = [];
    private readonly Dictionary<string, int> stateIndexes = [];

    private AnimatorGraph(Node node)
    {
        Name = node.Name;
        Fade = node.Float("fade", 0.1f);
        foreach (var child in node.Children)
        {
            if (child.Kind == "state")
                AddState(child);
            else
                AddParameter(child);
        }

        foreach (var child in node.All("state"))
        {
            foreach (var way in child.Children)
                states[stateIndexes[child.Name]].Ways.Add(ReadWay(way));
        }

        Start = node["start"] is { } start ? StateNamed(node, start) : 0;
        if (states.Count == 0)
            throw node.Error("a graph needs a state");
    }

    public string Name { get; }

    /// <summary>Seconds in which the pose glides from one state to the next.</summary>
    public float Fade { get; }

    internal int Start { get; }

    internal IReadOnlyList<State> States => states;

    internal IReadOnlyList<Parameter> Parameters => parameters;

    public static AnimatorGraph Read(Node node) => new(node);

    /// <summary>A state for each clip of a model and no ways between them, for a figure that only does what it is told.</summary>
    public static AnimatorGraph Of(Model model, string start) =>
        Read(NodeReader.Read($"graph {model.Name} start={start} fade=0.2{string.Concat(model.Clips.Keys.Select(static c => $"\n  state {c}"))}", model.Name)[0]);

    /// <summary>A number that stands for a parameter's name in every graph, for calls that are made often.</summary>
    public static int ParameterId(string name) => ids.GetOrAdd(name, static _ => ids.Count + 1);

    internal int FindState(string name) => stateIndexes.GetValueOrDefault(name, -1);

    internal int SlotOf(int parameterId) => slots.GetValueOrDefault(parameterId, -1);

    private void AddState(Node node)
    {
        if (!stateIndexes.TryAdd(node.Name, states.Count))
            throw node.Error($"there are two states \"{node.Name}\"");
        states.Add(new State(node.Name, node.Text("clip", node.Name), node.Text("tag")));
    }

    private void AddParameter(Node node)
    {
        var kind = node.Kind switch
        {
            "int" => ParameterKind.Int,
            "bool" => ParameterKind.Bool,
            "trigger" => ParameterKind.Trigger,
            _ => throw node.Error($"a graph has states and parameters, not \"{node.Kind}\""),
        };
        if (node.Name == "end" || !slots.TryAdd(ParameterId(node.Name), parameters.Count))
            throw node.Error($"\"{node.Name}\" is already taken");
        parameters.Add(new Parameter(node.Name, kind, node.Values.Count > 1 ? ReadValue(node, node.Values[1]) : 0));
    }

    private Way ReadWay(Node node)
    {
        if (node.Kind != "to")
            throw node.Error($"a state has ways \"to\" others, not \"{node.Kind}\"");
        var atEnd = false;
        var conditions = new List<Condition>();
        foreach (var (key, value) in node.Attributes)
        {
            if (key == "end")
                atEnd = node.Bool(key);
            else
                conditions.Add(ReadCondition(node, key, value));
        }

        var settings = new List<(int Slot, int Value)>();
        foreach (var (key, value) in node.All("set").SelectMany(static s => s.Attributes))
            settings.Add((SlotNamed(node, key), ReadValue(node, value)));
        return new Way(StateNamed(node, node.Name), atEnd, [.. conditions], [.. settings]);
    }

    private Condition ReadCondition(Node node, string key, string value)
    {
        var comparison = value.Length > 0 && value[0] is '<' or '>' or '!' ? value[0] : '=';
        return new Condition(SlotNamed(node, key), comparison, ReadValue(node, value.TrimStart('<', '>', '!')));
    }

    private int StateNamed(Node node, string name) =>
        stateIndexes.TryGetValue(name, out var index) ? index : throw node.Error($"there is no state \"{name}\"");

    private int SlotNamed(Node node, string name) =>
        slots.TryGetValue(ParameterId(name), out var slot) ? slot : throw node.Error($"there is no parameter \"{name}\"");

    private static int ReadValue(Node node, string text) => text switch
    {
        "yes" => 1,
        "no" => 0,
        _ when int.TryParse(text, out var number) => number,
        _ => throw node.Error($"\"{text}\" is no value of a parameter"),
    };

    internal sealed record Parameter(string Name, ParameterKind Kind, int Value);

    internal sealed record State(string Name, string Clip, string Tag)
    {
        public List<Way> Ways { get; } = [];
    }

    internal sealed record Way(int To, bool AtEnd, Condition[] Conditions, (int Slot, int Value)[] Settings);

    internal readonly record struct Condition(int Slot, char Comparison, int Value)
    {
        public bool Holds(int[] values) => Comparison switch
        {
            '<' => values[Slot] < Value,
            '>' => values[Slot] > Value,
            '!' => values[Slot] != Value,
            _ => values[Slot] == Value,
        };
    }
}
