using Engine;
using SkiaSharp;

namespace Content;

/// <summary>How the pictures of a family of paths are drawn.</summary>
/// <param name="Node">"picture" draws every path that its pattern names, "family" only those that something uses.</param>
public sealed record PictureRule(Node Node, PathPattern Pattern)
{
    /// <summary>The package that holds the pictures.</summary>
    public string Package => Node.Text("package", "pictures");

    public SKSize Size
    {
        get
        {
            var size = Node.Vector2("size");
            return size.X > 0 && size.Y > 0 ? new SKSize(size.X, size.Y) : throw Node.Error("a picture needs a size");
        }
    }

    /// <summary>Left, bottom, right and top in canvas units; one number stands for all four.</summary>
    public (float Left, float Bottom, float Right, float Top) Border => Node.Floats("border") switch
    {
        [] => default,
        [var all] => (all, all, all, all),
        [var sides, var ends] => (sides, ends, sides, ends),
        [var left, var bottom, var right, var top] => (left, bottom, right, top),
        _ => throw Node.Error("border takes one, two or four numbers"),
    };
}
