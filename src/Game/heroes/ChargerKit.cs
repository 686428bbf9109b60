using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero with horns or hooves, who charges through everybody.</summary>
public abstract class ChargerKit : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonBlade = [];

    /// <summary>Shown on him while he charges.</summary>
    public SceneObject mRushObject = null!;
    public SceneObject mRushObjectEx = null!;
    public SceneObject mDoubleEdgeSelfEffect = null!;
    public SceneObject mDoubleEdgeObject = null!;

    /// <summary>Effects of stomps, by the number that clips pass.</summary>
    public SceneObject[] mReturenEffects = [];

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitObject = null!;

    protected ChargerKit() => mActorHeight = 1.75f;

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack()
    {
        Shake(0.2f, 0.3f, 2);
        Blow(1, falls: true, shakes: false);
    }

    public override void disableEffect()
    {
        onRushEnd();
        mRushObject.SetActive(false);
        mDoubleEdgeObject.SetActive(false);
        base.disableEffect();
    }

    // Clips call these.
    public override void playCommonEffect(int nID) => Show(mCommonBlade[nID], 1.5f);

    public virtual void playSkillOneEffect() => Leave(mRushObjectEx, 1);

    public virtual void playSkillTwoEffect() => Leave(mDoubleEdgeSelfEffect, 3);

    public virtual void playSkillThreeEffect(int nID) => Leave(mReturenEffects[nID], 3);

    /// <summary>The second edge: he hardens, and throws back whoever stands before him.</summary>
    /// <param name="then">What those suffer.</param>
    protected void StrikeWithSecondEdge(params ReadOnlySpan<Action<ActorBase, Skill>> then)
    {
        var skill = mSkillDict[2];
        Shake(0.2f, 0.4f, 3);
        Harden(this, skill);
        Strengthen(this, skill);
        foreach (var enemy in Enemies(skill.Range, 180, withTowers: true))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
            foreach (var step in then)
                step(enemy, skill);
        }
    }

    /// <summary>The horns strike the nearest enemy ahead.</summary>
    /// <inheritdoc cref="StrikeWithSecondEdge"/>
    protected void StrikeNearest(params ReadOnlySpan<Action<ActorBase, Skill>> then)
    {
        var skill = mSkillDict[3];
        if (FindEnemy(skill.Range, 120, withInvisible: true, withTowers: false) is { } nearest)
            Strike(skill, [nearest], [ShowHit, .. then]);
    }

    /// <summary>Runs ahead.</summary>
    /// <param name="reach">How close to his way enemies are met.</param>
    protected void Charge(float distance, float reach, Action<ActorBase> meets)
    {
        Show(mRushObject, 2);
        Begin(new Rush { Reach = reach, Meets = meets }, getForwardPositionByRange(distance));
    }
}
