using System.Numerics;
using Engine;

namespace Game;

// What the player sees of those who are behind others, or behind walls.
public partial class ActorBase
{
    private const int WallMask = 1 << 15;
    private const float Giant = 4;

    /// <summary>How much is left of whoever covers the player's hero.</summary>
    private const float Faint = 0.5f;

    /// <summary>In seconds: who covers him for less doesn't fade, and how long fading takes.</summary>
    private const float Passing = 0.15f;
    private const float Fading = 0.35f;

    /// <summary>More seconds don't count. What is beyond the fading lets those stay faint who step aside for a moment.</summary>
    private const float Longest = 0.9f;

    private static readonly Color threat = new(1, 0.3f, 0.2f);

    private readonly List<ModelRenderer> figures = [];
    private Renderer? hidingWall;

    /// <summary>For how many seconds the unit has covered the player's hero; they run back while it doesn't.</summary>
    private float coveringTime;

    /// <summary>The player must see whom the heroes fight, also behind them. Nobody hides a giant, and the dead don't matter.</summary>
    private void ShowWhenHidden()
    {
        var isThreat = mIsAlive && mType == ActorType.AT_Enemy && mActorHeight < Giant;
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

    /// <summary>Whether somebody would see that point but for the unit.</summary>
    /// <param name="look">The way there from his eye.</param>
    internal bool Covers(Vector3 eye, Vector3 look)
    {
        if (!mIsAlive || IsBuilding)
            return false;
        var way = Object.Position - eye;
        var length = new Vector2(look.X, look.Z).Length();
        var ahead = (way.X * look.X + way.Z * look.Z) / length;
        var height = look.Y * ahead / length - way.Y;
        return ahead > 0 && ahead < length && height > 0 && height < Stature
            && MathF.Abs(way.X * look.Z - way.Z * look.X) / length < (mAnimator.OrNone()?.Model?.Girth ?? 0) * Object.WorldPose.Scale.X;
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
