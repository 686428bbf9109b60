namespace Engine;

/// <summary>The graphs and timelines of the game by name.</summary>
public sealed class AnimatorLibrary
{
    private readonly Dictionary<string, AnimatorGraph> graphs = [];
    private readonly Dictionary<string, Timeline> timelines = [];

    /// <summary>
    /// Adds the graphs and timelines of a file. A timeline that is "like" another one stands on it, so that one has to
    /// be added first.
    /// </summary>
    public void Add(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            var isNew = node.Kind switch
            {
                "graph" => graphs.TryAdd(node.Name, AnimatorGraph.Read(node)),
                "timeline" => timelines.TryAdd(node.Name, Timeline.Read(node, Common(node))),
                _ => throw node.Error($"a file of animators has graphs and timelines, not \"{node.Kind}\""),
            };
            if (!isNew)
                throw node.Error($"there are two of the name \"{node.Name}\"");
        }
    }

    public AnimatorGraph? FindGraph(string name) => graphs.GetValueOrDefault(name);

    public Timeline? FindTimeline(string name) => timelines.GetValueOrDefault(name);

    private Timeline? Common(Node node) => node["like"] is { } name
        ? FindTimeline(name) ?? throw node.Error($"there is no timeline \"{name}\" yet")
        : null;
}
