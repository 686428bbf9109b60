/*
 * Turns one node of the drawing rules into an outline placed in a frame. Make chooses by the
 * node's kind: box, disc, star, polygon and rays are computed from the frame itself, landscape
 * kinds go to Scenery, and path, shape and letters are built in coordinates of their own and then
 * moved and scaled by Fit. Nearly all outlines come out of Build, which owns the builder.
 * LayerCheck reads the Attributes table to find unknown attributes, so a new kind needs both an
 * entry there and an arm in Make.
 */
using System.Globalization;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>The outlines that drawing rules are made of, each fitted into a frame.</summary>
public static class Forms
{
    /// <summary>The attributes that a form has besides those of placing and painting.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> Attributes = new Dictionary<string, string[]>
    {
        ["box"] = ["round", "cut"],
        ["disc"] = [],
        ["star"] = ["points", "depth", "soft"],
        ["polygon"] = [],
        ["path"] = ["stretch"],
        ["shape"] = [],
        ["letters"] = [],
        ["figure"] = ["head", "around", "down", "height", "span", "clip", "time", "soft", "hat", "weapon"],
        ["rays"] = ["count", "share"],
        ["ridge"] = ["seed", "steps", "rough", "floor"],
        ["dots"] = ["seed", "count", "size"],
        ["clouds"] = ["seed", "count"],
        ["trees"] = ["seed", "count", "size"],
    };

    /// <summary>
    /// Loaded when the first letters are drawn and then shared; Lazy lets pictures that are drawn
    /// in parallel load it once.
    /// </summary>
    private static readonly Lazy<SKTypeface> Bold = new(() =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "typefaces", "Inter-SemiBold.ttf")));

    public static SKPath Make(Node node, SKRect frame, PictureBook book) => node.Kind switch
    {
        "box" => Box(node, frame),
        "disc" => Build(b => b.AddOval(frame)),
        "star" => Star(node, frame),
        "polygon" => Polygon(node, frame),
        "path" => Fit(Parse(node.Name, node), frame, node.Bool("stretch")),
        "shape" => Fit(Parse(book.Silhouette(node.Name, node).Values[1], node), frame, false),
        "letters" => Fit(Letters(node.Name), frame, false),
        "rays" => Rays(node, frame),
        "ridge" => Scenery.Ridge(node, frame),
        "dots" => Scenery.Dots(node, frame),
        "clouds" => Scenery.Clouds(node, frame),
        "trees" => Scenery.Trees(node, frame),
        _ => throw Unknown(node),
    };

    public static ContentException Unknown(Node node) => node.Error($"\"{node.Kind}\" is no layer of a picture");

    /// <summary>
    /// Detach hands the finished path to the caller, so it outlives the builder that is disposed
    /// here.
    /// </summary>
    public static SKPath Build(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return builder.Detach();
    }

    private static SKPath Box(Node node, SKRect frame)
    {
        // A cut wins over "round", which is then not read. The eight points go clockwise: a frame
        // of 100 by 40 with cut 10 runs (10,0), (90,0), (100,10), (100,30) and so on. The points
        // keep this order while the cut is at most half the shorter side.
        var cut = node.Float("cut");
        if (cut > 0)
        {
            return Build(b => b.AddPoly(
            [
                new(frame.Left + cut, frame.Top), new(frame.Right - cut, frame.Top), new(frame.Right, frame.Top + cut),
                new(frame.Right, frame.Bottom - cut), new(frame.Right - cut, frame.Bottom), new(frame.Left + cut, frame.Bottom),
                new(frame.Left, frame.Bottom - cut), new(frame.Left, frame.Top + cut),
            ], true));
        }

        // The radii go clockwise from the upper left, the order SetRectRadii expects. Two numbers
        // mean top and bottom: "8,0" becomes 8, 8, 0, 0 and rounds the upper corners alone.
        var corners = node.Floats("round") switch
        {
            [] => [0, 0, 0, 0],
            [var all] => [all, all, all, all],
            [var upper, var lower] => [upper, upper, lower, lower],
            [_, _, _, _] four => four,
            _ => throw node.Error("round takes one, two or four numbers"),
        };
        using var box = new SKRoundRect();
        box.SetRectRadii(frame, [.. corners.Select(c => new SKPoint(c, c))]);
        return Build(b => b.AddRoundRect(box));
    }

    private static SKPath Star(Node node, SKRect frame)
    {
        var points = node.Int("points", 5);
        var depth = node.Float("depth", 0.45f);
        // Tips and notches alternate, so five points need ten corners, 36 degrees apart. Corner 0
        // is a tip at the top, because the cosine is subtracted where y grows downwards. Tips
        // reach 0.5 of the frame, its edge; notches with depth 0.45 reach 0.225.
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var reach = i % 2 == 0 ? 0.5f : 0.5f * depth;
            corners[i] = new SKPoint(frame.MidX + sin * reach * frame.Width, frame.MidY - cos * reach * frame.Height);
        }

        return Rounded(Build(b => b.AddPoly(corners, true)), node.Float("soft"));
    }

    /// <summary>Corners as shares of the frame, two numbers each.</summary>
    private static SKPath Polygon(Node node, SKRect frame)
    {
        // The invariant culture keeps the point as decimal sign on any machine, which matters as
        // the comma parts x from y. In a frame 200 wide, "0.5,0" lies 100 from the left on the
        // upper edge. Shares outside 0 to 1 are accepted and lie outside the frame.
        var corners = node.Values.Select(text =>
        {
            var parts = text.Split(',');
            if (parts.Length != 2
                || !float.TryParse(parts[0], NumberStyles.Float, CultureInfo.InvariantCulture, out var x)
                || !float.TryParse(parts[1], NumberStyles.Float, CultureInfo.InvariantCulture, out var y))
                throw node.Error($"\"{text}\" is no corner");
            return new SKPoint(frame.Left + x * frame.Width, frame.Top + y * frame.Height);
        }).ToArray();
        return corners.Length < 3 ? throw node.Error("a polygon needs three corners") : Build(b => b.AddPoly(corners, true));
    }

    private static SKPath Rays(Node node, SKRect frame)
    {
        var count = node.Int("count", 12);
        // Half the angle of a ray. Twelve rays have 30 degrees each; with share 0.5 this is 7.5,
        // so a ray is 15 degrees wide and a gap of 15 follows.
        var half = MathF.PI / count * node.Float("share", 0.5f);
        return Build(b =>
        {
            for (var i = 0; i < count; i++)
            {
                var angle = i * MathF.Tau / count;
                b.AddPoly([new(frame.MidX, frame.MidY), Rim(angle - half), Rim(angle + half)], true);
            }
        });

        SKPoint Rim(float angle) => new(
            frame.MidX + MathF.Sin(angle) * frame.Width / 2, frame.MidY - MathF.Cos(angle) * frame.Height / 2);
    }

    private static SKPath Letters(string text)
    {
        // The size of 100 does not show in the result, since Fit scales the text by its bounds.
        // Letters therefore fill the frame by their ink, not by a common baseline.
        using var font = new SKFont(Bold.Value, 100);
        return font.GetTextPath(text);
    }

    private static SKPath Parse(string data, Node node) =>
        SKPath.ParseSvgPathData(data) ?? throw node.Error("this is no path");

    private static SKPath Fit(SKPath path, SKRect frame, bool stretch)
    {
        // Tight bounds leave out the control points of curves, so the visible outline meets the
        // frame. A path of 20 by 10 in a frame of 100 by 100 gets scales 5 and 10; without stretch
        // both become 5, and it ends up 100 by 50 in the middle. The path needs some width and
        // height, as both are divisors.
        var bounds = path.TightBounds;
        var (x, y) = (frame.Width / bounds.Width, frame.Height / bounds.Height);
        if (!stretch)
            x = y = MathF.Min(x, y);
        // The order matters: the centre must lie at the origin before scaling, or the scale would
        // shift the path too.
        var place = SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY)
            .PostConcat(SKMatrix.CreateScale(x, y))
            .PostConcat(SKMatrix.CreateTranslation(frame.MidX, frame.MidY));
        return Build(b => b.AddPath(path, in place));
    }

    private static SKPath Rounded(SKPath path, float radius)
    {
        if (radius <= 0)
            return path;
        // A corner effect belongs to a paint, so GetFillPath is used to turn its result into a
        // path of its own. The stroke widens the outline by just 0.005 on either side.
        using var paint = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 0.01f, PathEffect = SKPathEffect.CreateCorner(radius) };
        using var builder = new SKPathBuilder();
        paint.GetFillPath(path, builder);
        return builder.Detach();
    }
}
