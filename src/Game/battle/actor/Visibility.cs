using System.Numerics;
using Engine;

namespace Game;

/// <summary>What the player sees of a unit behind others or behind walls, and of his hero behind the unit.</summary>
internal sealed class Visibility(ActorBase unit)
{
    private const int WallMask = 1 << 15;

    /// <summary>How much is left of whoever covers the player's hero.</summary>
    private const float Faint = 0.5f;

    /// <summary>The share of him that others may hide.</summary>
    private const float Little = 1 / 3f;

    /// <summary>In seconds: who covers him for less doesn't fade, and how long fading takes.</summary>
    private const float Passing = 0.3f;
    private const float Fading = 0.35f;

    /// <summary>More seconds don't count. What is beyond the fading lets those stay faint who step aside for a moment.</summary>
    private const float Longest = 1;

    private static readonly Color threat = new(1, 0.4f, 0.25f);

    private readonly List<ModelRenderer> figures = [];
    private Renderer? hidingWall;

    /// <summary>For how many seconds the unit has covered the player's hero; they run back while it doesn't.</summary>
    private float coveringTime;

    /// <summary>The player must see whom the heroes fight, also behind them. Nobody hides a giant, and the dead don't matter.</summary>
    public void ShowWhenHidden()
    {
        var isThreat = unit is { mIsAlive: true, mType: ActorType.AT_Enemy, IsGiant: false };
        foreach (var model in unit.Object.GetInChildren<ModelRenderer>())
        {
            if (isThreat)
                model.Look.Colors[Look.WhenHidden] = threat;
            else if (model.DrawnLook.Colors.ContainsKey(Look.WhenHidden))
                model.Look.Colors.Remove(Look.WhenHidden);
        }
    }

    /// <summary>Called in every frame.</summary>
    /// <param name="eye">From where the player looks, if he does.</param>
    /// <param name="hero">Whom his view follows, if anybody.</param>
    public void Refresh(Vector3? eye, ActorBase? hero)
    {
        ShowThrough(eye is { } from ? WallBefore(from) : null);
        Fade(eye is { } view && hero is not null && hero != unit && Covers(hero, view) ? unit.Clock.Delta : -unit.Clock.Delta);
    }

    /// <summary>The unit is out of sight, and hides nobody.</summary>
    public void End()
    {
        ShowThrough(null);
        Fade(-Longest);
    }

    private Renderer? WallBefore(Vector3 eye)
    {
        var way = unit.Object.Position - eye;
        return unit.Runtime.Single<Physics>().Cast(eye, way, way.Length(), WallMask, out var hit)
            && hit.Object.GetInParents<Renderer>() is { } wall && wall.Object != unit.Object
            ? wall
            : null;
    }

    private void ShowThrough(Renderer? wall)
    {
        if (wall == hidingWall)
            return;
        var occlusion = unit.Runtime.Single<Occlusion>();
        if (hidingWall is not null)
            occlusion.End(hidingWall);
        if (wall is not null)
            occlusion.Begin(wall);
        hidingWall = wall;
    }

    /// <summary>Whether the unit hides more than a little of the hero.</summary>
    private bool Covers(ActorBase hero, Vector3 eye)
    {
        var look = hero.Object.Position - eye;
        if (!unit.mIsAlive || unit.IsBuilding || Vector3.DistanceSquared(unit.Object.Position, eye) >= look.LengthSquared())
            return false;
        var ahead = Vector2.Normalize(new Vector2(look.X, look.Z));
        var (low, high) = Outline(unit, eye, ahead);
        var (heroLow, heroHigh) = Outline(hero, eye, ahead);
        var (hidden, whole) = (Vector2.Min(high, heroHigh) - Vector2.Max(low, heroLow), heroHigh - heroLow);
        return hidden is { X: > 0, Y: > 0 } && hidden.X * hidden.Y > whole.X * whole.Y * Little;
    }

    /// <summary>Two corners of what a unit fills in a view from above: how far aside and up they are for each metre ahead.</summary>
    private static (Vector2 Low, Vector2 High) Outline(ActorBase unit, Vector3 eye, Vector2 ahead)
    {
        var way = unit.Object.Position - eye;
        var distance = way.X * ahead.X + way.Z * ahead.Y;
        var aside = way.X * ahead.Y - way.Z * ahead.X;
        var girth = (unit.mAnimator.OrNone()?.Model?.Girth ?? 0) * unit.Object.WorldPose.Scale.X;
        return (new((aside - girth) / distance, way.Y / (distance - girth)), new((aside + girth) / distance, (way.Y + unit.Stature) / (distance + girth)));
    }

    /// <param name="passed">For how many seconds more the unit has covered the hero; less than none where it doesn't.</param>
    private void Fade(float passed)
    {
        var before = coveringTime;
        coveringTime = Math.Clamp(before + passed, 0, Longest);
        if (coveringTime == before)
            return;
        figures.Clear();
        unit.Object.GetInChildren(figures, withInactive: true);
        foreach (var figure in figures)
        {
            if (figure.Model is { StandsStill: false })
                figure.Opacity = 1 - (1 - Faint) * Math.Clamp((coveringTime - Passing) / Fading, 0, 1);
        }
    }
}
