using System.Numerics;
using Engine;

namespace Game;

// What the player sees of those who are behind others, or behind walls.
public partial class ActorBase
{
    private const int WallMask = 1 << 15;
    private const float GiantHeight = 4;

    /// <summary>How much is left of whoever covers the player's hero.</summary>
    private const float Faint = 0.5f;

    /// <summary>The share of him that others may hide.</summary>
    private const float Little = 1 / 3f;

    /// <summary>In seconds: who covers him for less doesn't fade, and how long fading takes.</summary>
    private const float Passing = 0.3f;
    private const float Fading = 0.35f;

    /// <summary>More seconds don't count. What is beyond the fading lets those stay faint who step aside for a moment.</summary>
    private const float Longest = 1;

    private static readonly Color threat = new(1, 0.3f, 0.2f);

    private readonly List<ModelRenderer> figures = [];
    private Renderer? hidingWall;

    /// <summary>For how many seconds the unit has covered the player's hero; they run back while it doesn't.</summary>
    private float coveringTime;

    internal bool IsGiant => mActorHeight >= GiantHeight;

    /// <summary>The player must see whom the heroes fight, also behind them. Nobody hides a giant, and the dead don't matter.</summary>
    private void ShowWhenHidden()
    {
        var isThreat = mIsAlive && mType == ActorType.AT_Enemy && !IsGiant;
        foreach (var model in Object.GetInChildren<ModelRenderer>())
        {
            if (isThreat)
                model.Look.Colors[Look.WhenHidden] = threat;
            else if (model.DrawnLook.Colors.ContainsKey(Look.WhenHidden))
                model.Look.Colors.Remove(Look.WhenHidden);
        }
    }

    private void LookThroughWalls()
    {
        if (SceneManager.Instance.mGameCamera is not { IsDestroyed: false } camera)
        {
            ShowBehind(null);
            return;
        }

        var from = camera.Object.Position;
        var way = Object.Position - from;
        ShowBehind(Runtime.Single<Physics>().Cast(from, way, way.Length(), WallMask, out var hit)
            && hit.Object.GetInParents<Renderer>() is { } wall && wall.Object != Object
            ? wall
            : null);
    }

    private void ShowBehind(Renderer? wall)
    {
        if (wall == hidingWall)
            return;
        var occlusion = Runtime.Single<Occlusion>();
        if (hidingWall is not null)
            occlusion.End(hidingWall);
        if (wall is not null)
            occlusion.Begin(wall);
        hidingWall = wall;
    }

    /// <summary>Whether the unit hides more than a little of another one.</summary>
    /// <param name="eye">From where somebody looks at them.</param>
    internal bool Covers(ActorBase other, Vector3 eye)
    {
        var look = other.Object.Position - eye;
        if (!mIsAlive || IsBuilding || Vector3.DistanceSquared(Object.Position, eye) >= look.LengthSquared())
            return false;
        var ahead = Vector2.Normalize(new Vector2(look.X, look.Z));
        var (low, high) = OutlineFrom(eye, ahead);
        var (otherLow, otherHigh) = other.OutlineFrom(eye, ahead);
        var (hidden, whole) = (Vector2.Min(high, otherHigh) - Vector2.Max(low, otherLow), otherHigh - otherLow);
        return hidden is { X: > 0, Y: > 0 } && hidden.X * hidden.Y > whole.X * whole.Y * Little;
    }

    /// <summary>Two corners of what the unit fills in a view from above: how far aside and up they are for each metre ahead.</summary>
    private (Vector2 Low, Vector2 High) OutlineFrom(Vector3 eye, Vector2 ahead)
    {
        var way = Object.Position - eye;
        var distance = way.X * ahead.X + way.Z * ahead.Y;
        var aside = way.X * ahead.Y - way.Z * ahead.X;
        var girth = (mAnimator.OrNone()?.Model?.Girth ?? 0) * Object.WorldPose.Scale.X;
        return (new((aside - girth) / distance, way.Y / (distance - girth)), new((aside + girth) / distance, (way.Y + Stature) / (distance + girth)));
    }

    /// <param name="passed">For how many seconds more the unit has covered the player's hero; less than none where it doesn't.</param>
    internal void ShowHeroBehind(float passed)
    {
        var before = coveringTime;
        coveringTime = Math.Clamp(before + passed, 0, Longest);
        if (coveringTime == before)
            return;
        figures.Clear();
        Object.GetInChildren(figures, withInactive: true);
        foreach (var figure in figures)
        {
            if (figure.Model is { StandsStill: false })
                figure.Opacity = 1 - (1 - Faint) * Math.Clamp((coveringTime - Passing) / Fading, 0, 1);
        }
    }
}
