using Engine;
using SkiaSharp;

namespace Content;

/// <summary>How the pictures of a family of paths are drawn.</summary>
public sealed class PictureRule
{
    /// <param name="node">"picture" draws every path that its pattern names, "family" only those that something uses.</param>
    public PictureRule(Node node, PathPattern pattern)
    {
        Node = node;
        Pattern = pattern;
        var size = node.Vector2("size");
        Size = size.X > 0 && size.Y > 0 ? new SKSize(size.X, size.Y) : throw node.Error("a picture needs a size");
        Border = node.Floats("border") switch
        {
            [] => default,
            [var all] => (all, all, all, all),
            [var sides, var ends] => (sides, ends, sides, ends),
            [var left, var bottom, var right, var top] => (left, bottom, right, top),
            _ => throw node.Error("border takes one, two or four numbers"),
        };
    }

    public Node Node { get; }

    public PathPattern Pattern { get; }

    /// <summary>The package that holds the pictures.</summary>
    public string Package => Node.Text("package", "pictures");

    /// <summary>In canvas units.</summary>
    public SKSize Size { get; }

    /// <summary>What keeps its size when the picture is stretched, in canvas units.</summary>
    public (float Left, float Bottom, float Right, float Top) Border { get; }
}
