using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// What lies on the ground for a unit's skills. An enemy has marks of his own, which threaten; where the player aims is shown
/// by those of the battle, whichever hero he steers.
/// </summary>
internal sealed class GroundMarks(ActorBase unit)
{
    private const string RedArrow = "YuJingRed_01";
    private const string RedHalf = "YuJingRed_02";
    private const string RedCircle = "YuJingRed_03";

    /// <summary>Where marks stand. They are drawn lower: see <see cref="LayDown"/>.</summary>
    private static readonly Vector3 aboveGround = Vector3.UnitY * 0.2f;

    public SceneObject? ThreatArrow;
    public SceneObject? ThreatHalf;
    public SceneObject? ThreatCircle;

    /// <summary>The marks of the hero that the player steers; none for others, and while a video is recorded.</summary>
    private SkillMarks? Aim => unit.mType == ActorType.AT_Self && !Global.recordVideoState ? Battle.Current?.Marks : null;

    public void ShowArrow()
    {
        if (unit.mType == ActorType.AT_Enemy)
            ThreatArrow = ShowThreat(ThreatArrow, RedArrow, Vector3.UnitZ + aboveGround);
        else if (Aim is { } marks)
            marks.mDirectionEffect = ShowAim(marks.mDirectionEffect, "YuJing_01");
    }

    public void ShowHalf(float range)
    {
        if (unit.mType == ActorType.AT_Enemy)
            ThreatHalf = ShowThreat(ThreatHalf, RedHalf, aboveGround, range);
        else if (Aim is { } marks)
            marks.mHalfRangeEffect = ShowAim(marks.mHalfRangeEffect, "YuJing_02", range);
    }

    public void ShowCircle(float range)
    {
        if (unit.mType == ActorType.AT_Enemy)
            ThreatCircle = ShowThreat(ThreatCircle, RedCircle, aboveGround, range);
        else if (Aim is { } marks)
            marks.mRangeEffect = ShowAim(marks.mRangeEffect, "YuJing_03", range);
    }

    public void HideThreats()
    {
        Return(ref ThreatArrow, RedArrow);
        Return(ref ThreatHalf, RedHalf);
        Return(ref ThreatCircle, RedCircle);

        static void Return(ref SceneObject? mark, string key)
        {
            GameManager.Instance.recycleActorEffect(key, mark);
            mark = null;
        }
    }

    /// <summary>Called in every step of the player's hero: his aim goes with him.</summary>
    public void CarryAim()
    {
        if (Battle.Current?.Marks is not { } marks)
            return;
        foreach (var mark in (ReadOnlySpan<SceneObject?>)[marks.mDirectionEffect, marks.mHalfRangeEffect, marks.mRangeEffect])
        {
            if (mark.Exists())
                mark.Position = unit.Object.Position + aboveGround;
        }
    }

    public static void TurnAim(Quaternion rotation)
    {
        if (Battle.Current?.Marks is not { } marks)
            return;
        foreach (var mark in (ReadOnlySpan<SceneObject?>)[marks.mDirectionEffect, marks.mHalfRangeEffect, marks.mRangeEffect])
        {
            if (mark.Exists())
                mark.Rotation = rotation;
        }
    }

    /// <summary>Shows how far a boss reaches. There is one ring in a battle, and the last boss has it.</summary>
    public void ShowBossRing(float range)
    {
        if (Battle.Current?.Marks is not { } marks)
            return;
        marks.mRangeBossEffect = marks.mRangeBossEffect.OrNone() ?? unit.NewEffect("YuJing_04");
        if (marks.mRangeBossEffect is not { } ring)
            return;
        ring.SetActive(true);
        ring.HangBelow(unit.Object, new Vector3(0, 0.3f, 0));
        LayDown(ring, unit.Object.Position.Y);
        ring.LocalScale = new Vector3(range * 2);
    }

    /// <summary>Takes the ring away, unless another unit has it by now.</summary>
    public void HideBossRing()
    {
        if (Battle.Current is not { } battle || battle.Marks.mRangeBossEffect is not { IsDestroyed: false } ring || ring.Parent != unit.Object)
            return;
        ring.SetActive(false);
        ring.SetParent(battle.Object);
    }

    /// <param name="place">Where the mark stays; without one it goes with the unit.</param>
    /// <param name="growth">For how many seconds it grows.</param>
    /// <param name="life">After how many seconds it goes.</param>
    public void ShowGrowing(bool isRound, Vector3? place, Vector3 size, float growth, float life)
    {
        if ((isRound ? unit.NewEffect("RangeCircle") : unit.NewEffect("RangeSquare")) is not { } mark)
            return;
        if (place is { } there)
            mark.Position = there;
        else
            mark.HangBelow(unit.Object);
        mark.LocalRotation = Quaternion.Identity;
        LayDown(mark, mark.Position.Y);
        var tween = mark.GetOrAdd<TweenScale>();
        (tween.from, tween.to, tween.Duration) = (Vector3.One, size, growth);
        tween.ResetToBeginning();
        tween.PlayForward();
        mark.DestroyAfter(life);
    }

    /// <summary>Draws a mark over carpets and planks, but below the shoes of whoever stands there.</summary>
    /// <param name="ground">How high the ground is there.</param>
    public static void LayDown(SceneObject mark, float ground) => mark.Get<ParticleEffect>()?.Lift = ground + 0.06f - mark.Position.Y;

    /// <summary>A mark that goes with the unit.</summary>
    private SceneObject? ShowThreat(SceneObject? shown, EffectName key, Vector3 at, float? range = null)
    {
        var game = GameManager.Instance;
        if ((shown.OrNone() ?? game.getActorEffect(key.Text, game.getEffect(key.Text), true)) is not { } mark)
            return null;
        mark.SetActive(true);
        mark.HangBelow(unit.Object, at);
        LayDown(mark, unit.Object.Position.Y);
        if (range is { } radius)
            mark.LocalScale = new Vector3(radius * 2) / unit.Object.LocalScale;
        return mark;
    }

    /// <summary>A mark that the player turns; <see cref="CarryAim"/> takes it along.</summary>
    private SceneObject? ShowAim(SceneObject? shown, EffectName name, float? range = null)
    {
        if ((shown.OrNone() ?? unit.NewEffect(name)) is not { } mark)
            return null;
        mark.SetActive(true);
        mark.Position = unit.Object.Position + aboveGround;
        mark.Rotation = unit.Object.Rotation;
        LayDown(mark, unit.Object.Position.Y);
        if (range is { } radius)
            mark.LocalScale = new Vector3(radius * 2);
        return mark;
    }
}
