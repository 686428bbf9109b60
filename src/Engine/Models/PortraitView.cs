using System.Numerics;

namespace Engine;

/// <summary>From where a portrait looks at a model.</summary>
/// <param name="Turn">Degrees around the model; 0 sees its face, 90 its left side.</param>
/// <param name="Pitch">Degrees downwards.</param>
/// <param name="Center">The height that lies in the middle of the picture, in world units.</param>
/// <param name="Span">How much of the world the picture's height shows, in world units.</param>
public readonly record struct PortraitView(float Turn, float Pitch, float Center, float Span)
{
    private const float HeadTurn = 20;

    /// <summary>Moves the picture's middle to the viewer's right, in world units.</summary>
    public float Aside { get; init; }

    /// <summary>The whole figure with room for its weapon.</summary>
    public static PortraitView Whole(Model model) => new(-25, 8, model.Height * 0.55f, model.Height * 1.6f);

    /// <summary>The same view, moved up as far as the model's hat needs in a moment of a clip.</summary>
    public PortraitView WithHat(Model model, Clip? clip, float time)
    {
        const float Margin = 0.04f;
        var top = HeadOf(model, PortraitPainter.Bend(model, clip, time).Positions).Select(static c => c.Y).DefaultIfEmpty().Max() + model.Height * Margin;
        return this with { Center = MathF.Max(Center, top - Span / 2) };
    }

    /// <summary>
    /// The same view, moved aside for a weapon that it would cut off, as far as there is room on the other side. Whoever is
    /// still too wide is seen from a little farther away.
    /// </summary>
    /// <param name="aspect">The picture's width in heights.</param>
    public PortraitView WithWeapon(Model model, Clip? clip, float time, float aspect)
    {
        const float Margin = 0.05f;
        const float Farthest = 1.35f;
        const float MostAside = 0.13f;
        var back = Quaternion.Conjugate(Engine.Turn.FromDegrees(Pitch, Turn + 180, 0));
        var (center, reach) = (Center, Span / 2);
        var across = PortraitPainter.Bend(model, clip, time).Positions.Where(p => MathF.Abs(p.Y - center) < reach)
            .Select(p => Vector3.Transform(p, back).X).DefaultIfEmpty().ToArray();
        var span = Math.Clamp((across.Max() - across.Min()) / (aspect - 2 * Margin), Span, Span * Farthest);
        var half = span * (aspect / 2 - Margin);
        var (left, right) = (across.Min() + half, across.Max() - half);
        var aside = left < 0 ? MathF.Min(0, MathF.Max(left, right)) : MathF.Max(0, MathF.Min(left, right));

        // Cards show only the middle of a picture, talks all of it: a long spear takes the view back rather than its hero off his card.
        var whole = span + MathF.Max(0, MathF.Abs(aside) - span * MostAside) / (aspect / 2 - Margin + MostAside);
        return this with { Span = whole, Center = Center - (span - Span) / 2, Aside = Math.Clamp(aside, -whole * MostAside, whole * MostAside) };
    }

    /// <summary>The head with whatever it wears, and a little of the shoulders.</summary>
    public static PortraitView Head(Model model)
    {
        var corners = HeadOf(model, model.Mesh.Positions);
        if (corners.Count == 0)
            return Whole(model);
        var (low, high) = (corners.Min(static c => c.Y), corners.Max(static c => c.Y));
        var span = MathF.Max((high - low) * 1.22f, (corners.Max(static c => c.X) - corners.Min(static c => c.X)) * 0.92f);

        // A tall hat is cut off before the face grows small.
        span = MathF.Min(span, model.Height * 0.58f);

        // Beasts carry their heads far ahead, which lies aside in a view from beside the front, and have long snouts.
        var (back, front) = (corners.Min(static c => c.Z), corners.Max(static c => c.Z));
        var ahead = (back + front) / 2;
        if (ahead > model.Height * 0.25f)
            span = MathF.Max(high - low, front - back) * 1.15f;
        return new PortraitView(-HeadTurn, 2, MathF.Min((low + high) / 2 - span * 0.05f, low + span * 0.4f), span)
        {
            Aside = -ahead * MathF.Sin(HeadTurn * MathF.PI / 180),
        };
    }

    private static List<Vector3> HeadOf(Model model, IEnumerable<Vector3> positions)
    {
        var bone = model.Bones.ToList().FindLastIndex(static b => b.Name == "head");
        return [.. positions.Where((_, i) => model.Mesh.Bones[i] == bone)];
    }
}
