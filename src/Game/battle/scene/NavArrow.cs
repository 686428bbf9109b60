using System.Numerics;
using Engine;

namespace Game;

/// <summary>The arrow before the hero, which points to the next fight.</summary>
public sealed class NavArrow
{
    /// <summary>Whoever is nearer needs no arrow.</summary>
    public const float InSight = 8;

    /// <summary>Nearer or lower, a hero who looks away from the camera hides it.</summary>
    private const float Ahead = 3;
    private const float Height = 1.5f;

    /// <summary>How steeply it rises or falls so that the camera, which looks along the ground, doesn't see it from its edge.</summary>
    private const float Lean = 0.6f;

    private static readonly Color gold = new(1, 0.78f, 0.19f);

    private SceneObject? arrow;

    /// <summary>Where it points; none while it is hidden.</summary>
    public Vector3? Way => arrow.OrNone() is { IsActive: true } shown ? (shown.Forward with { Y = 0 }).Unit() : null;

    /// <param name="goal">None hides the arrow, and so does a fight that is seen: it would lie over it.</param>
    public void Point(Vector3 from, Vector3? goal)
    {
        if (goal is not { } there || CameraManager.ShowsFight)
        {
            arrow.OrNone()?.SetActive(false);
            return;
        }

        arrow = arrow.OrNone() ?? Make();
        if (arrow is null)
            return;
        arrow.SetActive(true);
        var way = ((there - from) with { Y = 0 }).Unit();
        arrow.Position = from + way * Ahead + Vector3.UnitY * Height;
        var lean = Camera.Main is { } camera ? Vector3.Dot(way, (camera.Object.Forward with { Y = 0 }).Unit()) * Lean : 0;
        arrow.LookAt(arrow.Position + way + Vector3.UnitY * lean);
    }

    private static SceneObject? Make()
    {
        var made = GameManager.Instance.getEffect("NavArrow")?.Clone(Battle.Root);
        foreach (var model in made?.GetInChildren<ModelRenderer>() ?? [])
        {
            // What a hero still hides of it shows through him, and at night it shines by itself.
            model.Look.Colors[Look.WhenHidden] = gold;
            model.Look.Colors["flash"] = gold with { A = 0.7f };
        }

        return made;
    }
}
