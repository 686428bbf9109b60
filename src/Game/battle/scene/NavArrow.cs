using System.Numerics;
using Engine;

namespace Game;

/// <summary>The arrow at the hero's feet, which points to the next fight.</summary>
public sealed class NavArrow
{
    /// <summary>Whoever is nearer needs no arrow.</summary>
    public const float InSight = 8;

    private static readonly Color gold = new(1, 0.78f, 0.19f);

    private SceneObject? arrow;

    /// <summary>Where it points; none while it is hidden.</summary>
    public Vector3? Way => arrow.OrNone() is { IsActive: true } shown ? shown.Forward : null;

    /// <summary>A new arrow. Its tip shows through the heroes: where they go away from the eye, they walk before it.</summary>
    public static SceneObject? Make()
    {
        var made = GameManager.Instance.getEffect("NavArrow")?.Clone(Battle.Root);
        foreach (var model in made?.GetInChildren<ModelRenderer>() ?? [])
            model.Look.Colors[Look.WhenHidden] = gold;
        return made;
    }

    /// <param name="goal">None hides the arrow.</param>
    public void Point(Vector3 from, Vector3? goal)
    {
        if (goal is not { } there)
        {
            arrow.OrNone()?.SetActive(false);
            return;
        }

        arrow = arrow.OrNone() ?? Make();
        if (arrow is null)
            return;
        arrow.SetActive(true);
        arrow.Position = from + Vector3.UnitY * 0.2f;
        arrow.LookAt(arrow.Position + (there - from) with { Y = 0 });
    }
}
