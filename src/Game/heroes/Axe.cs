/*
 * Holds the skills of a hero who leaps into his enemies, with the numbered skills bound to their
 * handlers in the constructor. The handlers strike through the helpers of HeroKit, while
 * onBerserkersCall also raises his defence for a time. RaiseDefence, OnStep and RestoreSheet share
 * addedDefence, so that just what was added is taken back. In PvP battles PVPSaveRotation must run
 * before onBerserkersCall, which turns him to the saved direction.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Leaps among his enemies, makes them fight him, and grows faster with each one that falls.</summary>
public sealed partial class Axe : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public List<SceneObject> mCommonHitList = [];

    public SceneObject mBerserkersCall = null!;
    [Shown("playBattleHungerEffect", 2)]
    public SceneObject mBattleHungerEffect = null!;
    public SceneObject mCullingBlade1 = null!;

    private Vector3 mJumpPosition;
    /// <summary>
    /// The moment after which OnStep takes the added defence back.
    /// </summary>
    private float mAddDefenseNumTime;
    /// <summary>
    /// Points that the four defence values now hold on top of their own; zero while no bonus runs.
    /// </summary>
    private int addedDefence;
    private Vector3 preRotation;

    public Axe()
    {
        mActorHeight = 1.7f;
        HitPool = "Axe";
        Skills =
        [
            new(2, onBerserkersCall) { Range = 2, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(3, onBattleHunger) { Range = 3, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, onCullingBlade) { Range = 3, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    public override void playCommonEffect(int nIdx) => Show(mCommonHitList[nIdx], 0.4f);

    public void playCullingBlade()
    {
        Shake(new(0.1f, 0.5f, 6));
        Show(mCullingBlade1, 2);
    }

    /// <summary>Remembers where he looks when the leap begins: the battle server decides on it.</summary>
    public void PVPSaveRotation()
    {
        if (Global.isPvPBattle)
            preRotation = Object.Degrees;
    }

    /// <summary>Leaps beside one of the enemies, or ahead, and taunts everyone there.</summary>
    public void onBerserkersCall()
    {
        if (Global.isPvPBattle)
            Object.Degrees = preRotation;
        var skill = One;
        // The point ahead is only the fallback: if visible enemies are near, a random one of them
        // becomes the goal and he turns to it.
        mJumpPosition = getForwardPositionByRange(skill.Range);
        if (Enemies(3, withInvisible: false) is { Count: > 0 } near)
        {
            mJumpPosition = near[Runtime.Random.Next(near.Count)].Object.Position;
            LookAtTarget(mJumpPosition);
        }

        Leap(mJumpPosition);
        Shake(Light);
        Show(mBerserkersCall, 1);
        RaiseDefence(skill);
        // Immune enemies are spared both the taunt and the hit.
        foreach (var enemy in Enemies(3).Where(static enemy => !IsImmune(enemy)))
        {
            Taunt(enemy, skill);
            Hit(enemy, skill);
        }
    }

    /// <summary>The landing knocks everyone back.</summary>
    public void onBerserkersCallFirst()
    {
        var enemies = Enemies(3);
        // With nobody near, nothing happens, not even the shake.
        if (enemies.Count > 0)
            Strike(One, enemies, push: 1, shake: Light, then: [ShowHit]);
    }

    public void onBattleHunger()
    {
        var enemies = Enemies(3, 120);
        if (enemies.Count > 0)
            Strike(Two, enemies, shake: Light, then: [ShowHit, Burn]);
    }

    public void onCullingBlade() => Strike(Ultimate, 120, withInvisible: false);

    public override void uKillActor(ActorBase deadman)
    {
        if (Passive is not { } skill)
            return;
        // Only the death of an enemy closer than the passive's range counts; the same number then
        // changes attack speed and pace.
        if (isEnemy(mType, deadman.mType) && Vector3.Distance(Object.Position, deadman.Object.Position) < skill.Range)
        {
            ChangeAttackSpeed(this, skill.EffectNumber, skill.EffectTime);
            ChangePace(this, skill.EffectNumber, skill.EffectTime);
            addBuffToList(skill.ID, skill.EffectTime, false, true);
        }

        base.uKillActor(deadman);
    }

    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID != 4)
            return;
        Show(mPassiveSkillEffect, 0.3f);
        // Plays only while he stands or runs, so it does not break off another animation.
        if (mAnimator?.Tag is "stand" or "run")
            mAnimator.Play("Counter");
    }

    /// <summary>
    /// Takes back whatever is still added; with no bonus running this adds zero and changes
    /// nothing.
    /// </summary>
    protected override void RestoreSheet() => AddDefence(-addedDefence);

    protected override void OnStep()
    {
        // Keeps running after the end without harm: a bonus of 30 is removed once, addedDefence is
        // then 0, and later steps add nothing.
        if (Now > mAddDefenseNumTime)
            AddDefence(-addedDefence);
        base.OnStep();
    }

    /// <summary>Once at a time: another call lets it last longer.</summary>
    private void RaiseDefence(Skill skill)
    {
        if (!Battle.IsDecidedHere)
            return;
        // The fraction is cut off, so 30.9 adds 30. While a bonus runs no points are added, even
        // if the new skill's number is higher; only the end moves.
        if (addedDefence == 0)
            AddDefence((int)skill.EffectNumber);
        mAddDefenseNumTime = Now + skill.EffectTime;
        addBuffToList(skill.ID, skill.EffectTime, true, true);
    }

    /// <summary>Changes the unit's own values too, from which states work out theirs.</summary>
    private void AddDefence(int points)
    {
        // Must change together with the four values below, or taking the bonus back would leave
        // some of them wrong.
        addedDefence += points;
        Info.PhysicsDefend += points;
        Info.MagicDefend += points;
        Info.RealPhysicsDefend += points;
        Info.RealMagicDefend += points;
    }
}
