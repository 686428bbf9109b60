namespace Engine;

/// <summary>The graphs and timelines of the game by name.</summary>
public sealed class AnimatorLibrary
{
    private readonly Dictionary<string, AnimatorGraph> graphs = [];
    private readonly Dictionary<string, Node> timelineNodes = [];
    private readonly Dictionary<string, Timeline?> timelines = [];

    /// <summary>Adds the graphs and timelines of a file; the order of files does not matter.</summary>
    public void Add(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            var isNew = node.Kind switch
            {
                "graph" => graphs.TryAdd(node.Name, AnimatorGraph.Read(node)),
                "timeline" => timelineNodes.TryAdd(node.Name, node),
                _ => throw node.Error($"a file of animators has graphs and timelines, not \"{node.Kind}\""),
            };
            if (!isNew)
                throw node.Error($"there are two of the name \"{node.Name}\"");
        }
    }

    public AnimatorGraph? FindGraph(string name) => graphs.GetValueOrDefault(name);

    /// <summary>A timeline that is "like" another one stands on it.</summary>
    /// <exception cref="ContentException">The timeline or the one that it stands on holds a mistake.</exception>
    public Timeline? FindTimeline(string name)
    {
        if (timelines.TryGetValue(name, out var known) || !timelineNodes.TryGetValue(name, out var node))
            return known;
        // While it is being read, it is none for a timeline that would stand on itself.
        timelines[name] = null;
        try
        {
            var common = node["like"] is { } like
                ? FindTimeline(like) ?? throw node.Error($"there is no timeline \"{like}\" for this one to stand on")
                : null;
            return timelines[name] = Timeline.Read(node, common);
        }
        catch (ContentException)
        {
            timelines.Remove(name);
            throw;
        }
    }
}
