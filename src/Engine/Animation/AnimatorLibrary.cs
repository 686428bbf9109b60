namespace Engine;

/// <summary>The graphs and timelines of the game by name: those of the package "animators" and what is added.</summary>
public sealed class AnimatorLibrary
{
    private readonly Dictionary<string, AnimatorGraph> graphs = [];
    private readonly Dictionary<string, Timeline> timelines = [];
    private bool hasPackage;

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

    public AnimatorGraph? FindGraph(string name)
    {
        AddPackage();
        return graphs.GetValueOrDefault(name);
    }

    public Timeline? FindTimeline(string name)
    {
        AddPackage();
        return timelines.GetValueOrDefault(name);
    }

    private void AddPackage()
    {
        if (hasPackage)
            return;
        hasPackage = true;

        // What stands on nothing comes first.
        Add(Runtime.Current.Single<Packages>().ReadAll("animators").OrderBy(static n => n.Has("like")));
    }

    private Timeline? Common(Node node) => node["like"] is { } name
        ? FindTimeline(name) ?? throw node.Error($"there is no timeline \"{name}\" yet")
        : null;
}
