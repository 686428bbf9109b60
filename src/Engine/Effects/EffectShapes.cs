namespace Engine;

/// <summary>Draws the outlines of effects, for whoever turns them into pictures.</summary>
public static class EffectShapes
{
    public static int Count { get; } = Enum.GetValues<EffectShape>().Length;

    /// <summary>How much a shape covers at a point of its square, from 0 to 1.</summary>
    /// <param name="u">From 0 to 1 to the right or, for ribbons, along them.</param>
    /// <param name="v">From 0 to 1 upwards or, for ribbons, from the inner to the outer edge.</param>
    public static float Cover(EffectShape shape, float u, float v)
    {
        var (x, y) = (u * 2 - 1, v * 2 - 1);
        var radius = MathF.Sqrt(x * x + y * y);
        return shape switch
        {
            EffectShape.Soft => Square(Fade(1, 0, radius)),
            EffectShape.Disc => Fade(0.96f, 0.86f, radius),
            EffectShape.Spark => Fade(1, 0.35f, MathF.Abs(y) / MathF.Max(0.02f, 1 - x * x)) * Fade(1, 0.6f, MathF.Abs(x)),
            EffectShape.Star => Star(x, y, radius),
            EffectShape.Ring => Fade(0.98f, 0.93f, radius) * Square(Fade(0.45f, 0.93f, radius)),
            EffectShape.Puff => Puff(x, y),
            EffectShape.Flame => Flame(x, v),
            EffectShape.Shard => Fade(0.1f, 0, MathF.Max(MathF.Abs(x) * 1.6f + y * 0.45f - 0.33f, -0.9f - y)),
            EffectShape.Blade => (0.35f * v + 0.65f * Fade(0.25f, 0.8f, v)) * Fade(1, 0.94f, v),
            EffectShape.Ray => Square(Fade(1, 0.1f, MathF.Abs(y))),
            EffectShape.Half => Plate(MathF.Max(radius, 1 - y)),
            EffectShape.Arrow => Plate(1 - 0.35f * ArrowDepth(MathF.Abs(x), y)),
            EffectShape.ArrowRim => Line(ArrowDepth(1.15f * MathF.Abs(x), 1.15f * y)),
            EffectShape.Square => Plate(MathF.Max(MathF.Abs(x), MathF.Abs(y))),
            EffectShape.Heart => Heart(1.25f * x, 1.25f * y + 0.12f),
            EffectShape.Bat => Bat(MathF.Abs(x), y),
            EffectShape.Leaf => Fade(0, 0.1f, 0.5f * MathF.Sin(MathF.PI * v) - MathF.Abs(x)) * (0.6f + 0.4f * Fade(0, 0.09f, MathF.Abs(x))),
            EffectShape.Sheet => Fade(0.98f, 0.9f, MathF.Max(MathF.Abs(x), MathF.Abs(y))),
            _ => 0,
        };
    }

    private static float Star(float x, float y, float radius)
    {
        var rays = MathF.Max(Ray(x, y), Ray(y, x));
        return MathF.Min(1, rays + Square(Fade(0.45f, 0, radius)));

        static float Ray(float along, float across) =>
            Square(Fade(1, 0, MathF.Abs(along))) * Fade(0.16f, 0, MathF.Abs(across) / MathF.Max(0.05f, 1 - MathF.Abs(along)));
    }

    private static float Puff(float x, float y)
    {
        // Five overlapping balls around a large one.
        var cover = Fade(0.66f, 0.5f, MathF.Sqrt(x * x + y * y));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.2566f + 0.4f);
            var size = 0.36f + 0.06f * (i % 3);
            var distance = MathF.Sqrt(Square(x - cos * 0.5f) + Square(y - sin * 0.5f));
            cover = MathF.Max(cover, Fade(size, size - 0.14f, distance));
        }

        return cover;
    }

    /// <summary>Something flat with a bright edge.</summary>
    /// <param name="border">Grows towards the edge, where it reaches 1.</param>
    private static float Plate(float border) => Fade(0.98f, 0.94f, border) * (0.3f + 0.7f * Fade(0.86f, 0.94f, border));

    /// <summary>A thin line around something.</summary>
    /// <param name="depth">How deep a point lies inside it.</param>
    private static float Line(float depth) => Fade(-0.44f, -0.34f, depth) * Fade(0.08f, 0, depth);

    /// <summary>How deep a point lies inside the arrow, in shares of half its shaft.</summary>
    private static float ArrowDepth(float x, float y)
    {
        const float Shaft = 0.12f;
        var head = MathF.Min((1 - y) * 0.42f - x, y - 0.5f);
        var shaft = MathF.Min(Shaft - x, MathF.Min(y + 1, 0.6f - y));
        return MathF.Max(head, shaft) / Shaft;
    }

    /// <summary>A long tongue between two short ones.</summary>
    private static float Flame(float x, float v)
    {
        return MathF.Max(Tongue(x, v, 0.56f, 0.25f), MathF.Max(Tongue(x + 0.34f, v / 0.62f, 0.4f, -0.22f), Tongue(x - 0.36f, v / 0.74f, 0.4f, 0.2f)));

        // Round below, with a tip that leans to one side.
        static float Tongue(float x, float v, float width, float lean)
        {
            var half = v < 1 ? width * MathF.Sin(MathF.PI * MathF.Sqrt(v)) : 0;
            return half < 0.01f ? 0 : Fade(1, 0.75f, MathF.Abs(x - lean * v * v + 0.08f * MathF.Sin(v * 6)) / half);
        }
    }

    private static float Heart(float x, float y)
    {
        // The usual formula is the third power of this, which is almost zero along the sides: they would fade.
        return Fade(0, -0.15f, x * x + y * y - 1 - MathF.Cbrt(x * x) * y);
    }

    private static float Bat(float away, float y)
    {
        var top = away < 0.16f ? 0.22f + 1.4f * away : 0.12f + 0.5f * MathF.Sin(MathF.PI * MathF.Sqrt((away - 0.16f) / 0.84f));
        var bottom = away < 0.12f ? -0.5f + 2 * away : 0.2f * away - 0.42f * MathF.Abs(MathF.Sin(MathF.PI * (away - 0.12f) / 0.3f));
        return Fade(0, 0.08f, MathF.Min(top - y, y - bottom)) * Fade(0.98f, 0.92f, away);
    }

    /// <summary>Runs smoothly from 0 at one value to 1 at the other.</summary>
    private static float Fade(float none, float full, float value)
    {
        var share = Math.Clamp((value - none) / (full - none), 0, 1);
        return share * share * (3 - 2 * share);
    }

    private static float Square(float value) => value * value;
}
