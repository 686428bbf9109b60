/*
 * Builds landscape outlines from random numbers that start from the node's seed. Forms.Make calls
 * these methods, and each creates its own Random, so pictures drawn in parallel don't disturb one
 * another. The order and number of NextSingle calls decide the look: one more call shifts all
 * numbers after it and changes existing pictures.
 */
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Forms for landscapes and skies. Each follows from its seed, so that a picture never changes by itself.</summary>
public static class Scenery
{
    /// <summary>A range of hills or mountains; nowhere lower than "floor", a share of the frame.</summary>
    public static SKPath Ridge(Node node, SKRect frame)
    {
        var random = new Random(node.Int("seed", 1));
        var rough = node.Float("rough", 0.5f);
        var heights = new List<float> { random.NextSingle(), random.NextSingle() };
        var reach = 0.5f;
        // Each step puts a new height between all neighbours, so 2 heights become 3, 5, 9 and,
        // after six steps, 65. A new one is the mean of its neighbours, moved by at most "reach"
        // up or down: 0.5 at first, then 0.25 and 0.125 with rough 0.5.
        for (var step = 0; step < node.Int("steps", 6); step++)
        {
            // Runs backwards, since an insertion moves only the heights behind it, which are
            // already done.
            for (var i = heights.Count - 1; i > 0; i--)
                heights.Insert(i, (heights[i - 1] + heights[i]) / 2 + (random.NextSingle() - 0.5f) * 2 * reach);
            reach *= rough;
        }

        var (least, most) = (heights.Min(), heights.Max());
        var floor = node.Float("floor", 0.25f);
        return Forms.Build(b =>
        {
            b.MoveTo(frame.Left, frame.Bottom);
            for (var i = 0; i < heights.Count; i++)
            {
                var x = frame.Left + frame.Width * i / (heights.Count - 1);
                // Stretches the heights so that the lowest lies at "floor" and the highest at the
                // top of the frame. With floor 0.25 and a frame 100 high they lie 25 and 100 above
                // the lower edge.
                b.LineTo(x, frame.Bottom - frame.Height * (floor + (1 - floor) * (heights[i] - least) / (most - least)));
            }

            b.LineTo(frame.Right, frame.Bottom);
            b.Close();
        });
    }

    /// <summary>Small discs strewn over the frame: stars, sparks, snow.</summary>
    public static SKPath Dots(Node node, SKRect frame)
    {
        var random = new Random(node.Int("seed", 1));
        var size = node.Float("size", 2);
        return Forms.Build(b =>
        {
            for (var i = 0; i < node.Int("count", 40); i++)
            {
                var (x, y) = (frame.Left + random.NextSingle() * frame.Width, frame.Top + random.NextSingle() * frame.Height);
                // The radius lies between 0.35 and 1 times the size, so 0.7 to 2 by default. Only
                // centres are kept within the frame; a disc may reach over its edge.
                b.AddCircle(x, y, size * (0.35f + 0.65f * random.NextSingle()), SKPathDirection.Clockwise);
            }
        });
    }

    /// <summary>Banks of cloud: flat below, heaped above.</summary>
    public static SKPath Clouds(Node node, SKRect frame)
    {
        var random = new Random(node.Int("seed", 1));
        var path = new SKPath();
        for (var i = 0; i < node.Int("count", 4); i++)
        {
            var width = frame.Width * (0.12f + 0.14f * random.NextSingle());
            var left = frame.Left + random.NextSingle() * (frame.Width - width);
            var bottom = frame.Top + frame.Height * (0.3f + 0.7f * random.NextSingle());
            for (var puff = 0; puff < 6; puff++)
            {
                var share = puff / 5f;
                // The sine makes the middle puffs the largest. Those at the ends get about 0.09 to
                // 0.11 of the bank's width, the middle ones 0.15 to 0.2. All share one bottom,
                // which gives the flat base.
                var radius = width * (0.07f + 0.13f * MathF.Sin(MathF.PI * (0.1f + 0.8f * share)) * (0.6f + 0.4f * random.NextSingle()));
                using var heap = Forms.Build(b => b.AddRoundRect(
                    new SKRoundRect(new SKRect(left + share * width - radius, bottom - radius * 1.7f, left + share * width + radius, bottom), radius * 0.85f)));
                // Uniting the puffs leaves one outline without edges inside the cloud.
                path = path.Op(heap, SKPathOp.Union);
            }
        }

        return path;
    }

    /// <summary>A row of firs standing on the frame's lower edge.</summary>
    public static SKPath Trees(Node node, SKRect frame)
    {
        var random = new Random(node.Int("seed", 1));
        var size = node.Float("size", frame.Height);
        var count = node.Int("count", 20);
        return Forms.Build(b =>
        {
            for (var i = 0; i < count; i++)
            {
                // Each fir has a strip of its own and stands at random within it: with 20 firs on
                // a width of 200, the third stands 20 to 30 from the left.
                var x = frame.Left + frame.Width * (i + random.NextSingle()) / count;
                var height = size * (0.55f + 0.45f * random.NextSingle());
                for (var tier = 0; tier < 3; tier++)
                {
                    // Tiers get narrower upwards and overlap. A fir with height 100 has half
                    // widths 24, 18.5 and 13 at 0, 24 and 48 above the edge; each tier is 50 high,
                    // so the tip is at 98.
                    var (half, foot) = (height * (0.24f - 0.055f * tier), frame.Bottom - height * 0.24f * tier);
                    b.AddPoly([new(x - half, foot), new(x, foot - height * 0.5f), new(x + half, foot)], true);
                }
            }
        });
    }
}
