/*
 * Turns the layer nodes of a picture rule into a bitmap. Each layer is placed in the area of its
 * parent, repeated if asked, and drawn by DrawOnce, which paints a form, a figure or a file and
 * then goes back to Draw for the children. Turns, clips and scales pile up on the canvas on the
 * way down and are undone when each DrawOnce ends. The artist itself keeps nothing between
 * drawings but the book, which supplies palette and figures.
 */
using System.Globalization;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>
/// Draws the layers of a rule. Measures are canvas units from the upper left.
/// Light falls from above: fills run from top to bottom, "rim" lights the upper inner edge, "base" darkens the lower.
/// </summary>
public sealed class Artist(PictureBook book)
{
    /// <summary>
    /// The caller owns the bitmap and must dispose it.
    /// </summary>
    public SKBitmap Draw(PictureRule rule, IReadOnlyList<Node> layers)
    {
        // Detail is the number of pixels to a canvas unit: a size of 100 by 50 at a detail of 2
        // gives 200 by 100 pixels. The canvas is scaled alike, so layers keep measuring in units.
        var (width, height) = ((int)(rule.Size.Width * rule.Detail), (int)(rule.Size.Height * rule.Detail));
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(rule.Detail);
        foreach (var layer in layers)
            Draw(canvas, layer, SKRect.Create(rule.Size));
        return bitmap;
    }

    private void Draw(SKCanvas canvas, Node layer, SKRect area)
    {
        var frame = Place(layer, area);
        var count = layer.Int("repeat", 1);
        var step = layer.Vector2("step");
        for (var i = 0; i < count; i++)
        {
            // The copies are centred on the frame: three with a step of 10 are shifted by -10, 0
            // and 10, two by -5 and 5. A single one stays in place, and a count of 0 draws
            // nothing.
            var shift = (i - (count - 1) / 2f) * step;
            DrawOnce(canvas, layer, SKRect.Create(frame.Left + shift.X, frame.Top + shift.Y, frame.Width, frame.Height));
        }
    }

    private void DrawOnce(SKCanvas canvas, Node layer, SKRect frame)
    {
        // On leaving, this undoes the turn, flip, clip and child scale below, and also closes the
        // layer opened for opacity, which is when that layer reaches the picture.
        using var restore = new SKAutoCanvasRestore(canvas);
        if (layer.Float("turn") is var turn and not 0)
            canvas.RotateDegrees(turn, frame.MidX, frame.MidY);
        // Coming after the turn, this mirrors the layer in its own frame first and turns the
        // mirrored result.
        if (layer.Bool("flip"))
            canvas.Scale(-1, 1, frame.MidX, frame.MidY);
        if (layer.Has("opacity") || layer.Has("blend"))
        {
            // The layer and its children are drawn apart and then laid down as one, so parts that
            // overlap don't show through each other at half opacity.
            using var whole = new SKPaint { BlendMode = Blend(layer) };
            whole.Color = SKColors.White.WithAlpha((byte)(layer.Float("opacity", 1) * 255));
            canvas.SaveLayer(whole);
        }

        if (layer.Kind == "figure")
        {
            var scale = canvas.TotalMatrix.ScaleX;
            // Painted for the pixels that it will cover: a frame 100 units wide at a scale of 2
            // asks for 200. The image stays in the cache of Figures and must not be disposed here.
            var figure = book.Figures.Paint(layer, (int)(frame.Width * scale), (int)(frame.Height * scale));
            canvas.DrawImage(figure, frame, new SKSamplingOptions(SKFilterMode.Linear));
        }
        else if (layer.Kind == "file")
        {
            using var picture = SKImage.FromEncodedData(layer.Name);
            canvas.DrawImage(picture, frame, new SKSamplingOptions(SKFilterMode.Linear));
        }
        else if (layer.Kind is not ("group" or "use"))
        {
            using var path = Outline(layer, frame);
            Paint(canvas, layer, path);
            // Children are cut to the form unless "clip" says no. A group has no form and so never
            // cuts.
            if (layer.Children.Count > 0 && layer.Bool("clip", true))
                canvas.ClipPath(path, SKClipOperation.Intersect, true);
        }

        if (layer.Children.Count == 0)
            return;
        // From here on, children measure from the upper left of this frame.
        canvas.Translate(frame.Left, frame.Top);
        var inner = frame.Size;
        if (layer.Has("of"))
        {
            // "of" gives children units of their own: in a frame 50 wide, "of" 100 wide scales
            // them by a half, so that 100 of their units fill it.
            var of = layer.Vector2("of");
            canvas.Scale(inner.Width / of.X, inner.Height / of.Y);
            inner = new SKSize(of.X, of.Y);
        }

        foreach (var child in layer.Children)
            Draw(canvas, child, SKRect.Create(inner));
    }

    private static SKRect Place(Node layer, SKRect area)
    {
        // Without "at" a layer fills the area of its parent. The inset then shrinks whichever
        // frame results: "at" 10, 10, 100, 40 with an inset of 5 leaves 90 by 30 at 15, 15.
        var frame = layer.Floats("at") switch
        {
            [] => area,
            [var x, var y, var width, var height] => SKRect.Create(area.Left + x, area.Top + y, width, height),
            _ => throw layer.Error("at takes four numbers: x, y, width, height"),
        };
        return layer.Floats("inset") switch
        {
            [] => frame,
            [var all] => new SKRect(frame.Left + all, frame.Top + all, frame.Right - all, frame.Bottom - all),
            [var sides, var ends] => new SKRect(frame.Left + sides, frame.Top + ends, frame.Right - sides, frame.Bottom - ends),
            [var left, var top, var right, var bottom] => new SKRect(frame.Left + left, frame.Top + top, frame.Right - right, frame.Bottom - bottom),
            _ => throw layer.Error("inset takes one, two or four numbers"),
        };
    }

    private SKPath Outline(Node layer, SKRect frame)
    {
        var path = Forms.Make(layer, frame, book);
        // A band replaces the form by a strip along its outline, half of the width to each side,
        // so that fill, rim and the rest treat the strip as the form. The caller disposes
        // whichever path comes back.
        if (layer.Float("band") is not (var band and > 0))
            return path;
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = band, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        using var builder = new SKPathBuilder();
        pen.GetFillPath(path, builder);
        path.Dispose();
        return builder.Detach();
    }

    /// <summary>
    /// The order is that of the paint, from the back to the front: shadow, glow and edge lie under
    /// the fill; base, rim, gloss and line lie on it.
    /// </summary>
    private void Paint(SKCanvas canvas, Node layer, SKPath path)
    {
        var bounds = path.TightBounds;
        if (layer.Has("shadow"))
        {
            var (color, blur, drop) = Effect(layer, "shadow", 4, 3);
            using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = Soft(blur) };
            using var outside = new SKAutoCanvasRestore(canvas);
            // The shadow is kept out of the form, so it doesn't darken a fill that lets light
            // through. The clip must be set before the shift, or it would move along with the
            // shadow.
            canvas.ClipPath(path, SKClipOperation.Difference, true);
            canvas.Translate(0, drop);
            canvas.DrawPath(path, paint);
        }

        if (layer.Has("glow"))
        {
            var (color, blur, _) = Effect(layer, "glow", 6, 0);
            // The stroke widens the form by half the blur on each side before it is softened,
            // which keeps the glow strong near the outline.
            using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = Soft(blur), Style = SKPaintStyle.StrokeAndFill, StrokeWidth = blur };
            canvas.DrawPath(path, paint);
        }

        if (layer.Has("edge"))
        {
            var (color, width, _) = Effect(layer, "edge", 2, 0);
            // A stroke runs along the middle of the outline, so it is drawn twice as wide: for an
            // edge of 2 it is 4 wide, and an opaque fill then covers the inner 2.
            using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width * 2, StrokeJoin = SKStrokeJoin.Round };
            canvas.DrawPath(path, paint);
        }

        using (var paint = new SKPaint { IsAntialias = true, MaskFilter = layer.Has("blur") ? Soft(layer.Float("blur")) : null })
        {
            // A layer without any fill paints nothing here, but its other effects still show.
            if (Shade(layer, bounds) is { } shader)
            {
                paint.Shader = shader;
                canvas.DrawPath(path, paint);
            }
        }

        // On a form 100 high, the base is strongest at the bottom and gone 35 below the top; the
        // rim is strongest at the top and gone at 65.
        if (layer.Has("base"))
            Inner(canvas, path, Effect(layer, "base", 2, 0), new SKPoint(0, bounds.Bottom), new SKPoint(0, bounds.Top + bounds.Height * 0.35f));
        if (layer.Has("rim"))
            Inner(canvas, path, Effect(layer, "rim", 1.5f, 0), new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Top + bounds.Height * 0.65f));
        if (layer.Has("gloss"))
            Gloss(canvas, path, bounds, layer.Float("gloss"), layer.Kind == "box");
        if (layer.Has("line"))
        {
            var (color, width, _) = Effect(layer, "line", 1, 0);
            using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>A line along the inner edge that fades away from one end of the form.</summary>
    private static void Inner(SKCanvas canvas, SKPath path, (SKColor Color, float Width, float) effect, SKPoint from, SKPoint to)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        // Only the inner half of the stroke passes the clip, hence the doubled width below.
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = effect.Width * 2,
            Shader = SKShader.CreateLinearGradient(from, to, [effect.Color, effect.Color.WithAlpha(0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(path, paint);
    }

    /// <param name="isFlat">The sheen ends in a straight line, which can be stretched.</param>
    private static void Gloss(SKCanvas canvas, SKPath path, SKRect bounds, float strength, bool isFlat)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        // For a form of 100 by 100 at 0, 0 this spans -15, -60 to 115, 48. Only the lower bow of
        // the oval falls inside the form, and it reaches down to 48 in the middle.
        var sheen = new SKRect(bounds.Left - bounds.Width * 0.15f, bounds.Top - bounds.Height * 0.6f, bounds.Right + bounds.Width * 0.15f, bounds.Top + bounds.Height * 0.48f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, bounds.Top), new SKPoint(0, sheen.Bottom),
                [SKColors.White.WithAlpha((byte)(strength * 255)), SKColors.White.WithAlpha((byte)(strength * 70))], SKShaderTileMode.Clamp),
        };
        if (isFlat)
            canvas.DrawRect(bounds.Left, bounds.Top, bounds.Width, bounds.Height * 0.46f, paint);
        else
            canvas.DrawOval(sheen, paint);
    }

    private SKShader? Shade(Node layer, SKRect bounds)
    {
        // The first of "fill", "across" and "radial" that is present wins; the others are ignored.
        if (layer["fill"] is { } down)
            return SKShader.CreateLinearGradient(new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom), Colors(down, layer), SKShaderTileMode.Clamp);
        if (layer["across"] is { } across)
            return SKShader.CreateLinearGradient(new SKPoint(bounds.Left, 0), new SKPoint(bounds.Right, 0), Colors(across, layer), SKShaderTileMode.Clamp);
        if (layer["radial"] is not { } radial)
            return null;
        var light = layer.Vector2("light", new System.Numerics.Vector2(0.5f, 0.5f));
        var center = new SKPoint(bounds.Left + bounds.Width * light.X, bounds.Top + bounds.Height * light.Y);
        // The reach grows as the light moves off the centre. For 200 by 100 it is 100 with the
        // light in the middle and 200 with it at the top edge. The stretch then halves it
        // vertically, so the last colour falls on the edges in the first case and on the bottom in
        // the second.
        var reach = MathF.Max(bounds.Width, bounds.Height) * (0.5f + MathF.Max(MathF.Abs(light.X - 0.5f), MathF.Abs(light.Y - 0.5f)));
        var stretch = SKMatrix.CreateScale(
            bounds.Width / MathF.Max(bounds.Width, bounds.Height), bounds.Height / MathF.Max(bounds.Width, bounds.Height), center.X, center.Y);
        return SKShader.CreateRadialGradient(center, reach, Colors(radial, layer), null, SKShaderTileMode.Clamp, stretch);
    }

    /// <summary>One colour gives an even fill.</summary>
    private SKColor[] Colors(string text, Node at)
    {
        SKColor[] colors = [.. text.Split(',').Select(c => book.Palette.Read(c, at))];
        // A gradient needs two colours, so a single one is doubled.
        return colors.Length == 1 ? [colors[0], colors[0]] : colors;
    }

    /// <summary>Reads "colour,size,distance", the numbers being optional.</summary>
    private (SKColor Color, float Size, float Distance) Effect(Node layer, string key, float size, float distance)
    {
        var parts = layer.Text(key).Split(',');
        return (book.Palette.Read(parts[0], layer), Number(1, size), Number(2, distance));

        // Only numbers left off at the end fall back to the default: a shadow of "colour,6" has
        // size 6 and distance 3, while "colour,,5" is a mistake because its empty part is no
        // number.
        float Number(int index, float otherwise) =>
            parts.Length <= index ? otherwise
            : float.TryParse(parts[index], NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw layer.Error($"{key} takes a colour and numbers");
    }

    /// <summary>
    /// Skia takes no blur of 0, so the least is one too small to see.
    /// </summary>
    private static SKMaskFilter Soft(float radius) => SKMaskFilter.CreateBlur(SKBlurStyle.Normal, MathF.Max(0.01f, radius / 2));

    private static SKBlendMode Blend(Node layer) => layer.Text("blend", "over") switch
    {
        "over" => SKBlendMode.SrcOver,
        "add" => SKBlendMode.Plus,
        "screen" => SKBlendMode.Screen,
        "multiply" => SKBlendMode.Multiply,
        "erase" => SKBlendMode.DstOut,
        var other => throw layer.Error($"there is no blend \"{other}\""),
    };
}
