/*
 * Reads the nodes of the files under animators/, adds them one by one to a single library, and
 * only then looks up each timeline by name, so that a timeline may stand on something from a later
 * file.
 */
using Engine;

namespace Content;

/// <summary>Every graph and timeline reads, and what a timeline stands on is there.</summary>
public sealed class AnimatorFiles : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        var library = new AnimatorLibrary();
        var nodes = new List<Node>();
        foreach (var file in source.Files.Where(static f => f.StartsWith("animators/", StringComparison.Ordinal)))
        {
            var path = source.FullPath(file);
            mistakes.Try(() => nodes.AddRange(NodeReader.Read(File.ReadAllText(path), path)));
        }

        foreach (var node in nodes)
            mistakes.Try(() => library.Add([node]));
        foreach (var timeline in nodes.Where(static n => n.Kind == "timeline"))
            mistakes.Try(() => library.FindTimeline(timeline.Name));
    }
}
