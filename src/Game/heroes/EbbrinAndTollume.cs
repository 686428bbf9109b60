/*
 * Fights as a couple whose active partner, told by mIsHeroA, decides what the shared aura gives
 * friends. The A and B skills differ in shape and in the follow-up that an upgraded passive adds:
 * A's slows, B's lowers attack. A's ultimate is a ball that flies on its own as a chainFrost.
 * Outside PvP the skill itself lets it go; in PvP it is made and led by orders that arrive in
 * onPvPApplySkillEffect, which keeps it in mChainFrost between them.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Ebbrin slows enemies and makes friends stronger, Tollume weakens enemies and guards friends.</summary>
public sealed class EbbrinAndTollume : CoupleKit
{

    /// <summary>The ball of the ultimate while a battle server leads it.</summary>
    private chainFrost? mChainFrost;

    public Animator mEbbrinAnimator = null!;
    public SceneObject mEbbrinHitPos = null!;
    public SceneObject[] mEbbrinCommonEffect = [];
    public SceneObject mEbbrinCommonHitEffect = null!;
    public SceneObject[] mEbbrinSkillEffects = [];
    public Animator mTollumeAnimator = null!;
    public SceneObject mTollumehitPos = null!;
    public SceneObject[] mTollumeCommonEffect = [];
    public SceneObject mTollumeCommonHitEffect = null!;
    public SceneObject[] mTollumeSkillEffects = [];

    /// <summary>The ball that leaps between friend and foe.</summary>
    public SceneObject mSkill10Effect = null!;

    public EbbrinAndTollume() => Skills =
    [
        new(2) { Mark = AimMark.Half, Reads = "param (effectRange)" },
        new(3) { Mark = AimMark.Half, Reads = "param effectTime (effectRange)" },
        new(10) { Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime targets (percent effectRange)" },
        new(4) { Range = 30, Aura = Encourage, Reads = "damage effectNumber effectDamage effectTime castTime targets (percent)" },
    ];

    protected override Partner PartnerA =>
        new(mEbbrinAnimator, mEbbrinHitPos, mEbbrinCommonEffect, mEbbrinCommonHitEffect, mEbbrinSkillEffects);

    protected override Partner PartnerB => new(
        mTollumeAnimator, mTollumehitPos, mTollumeCommonEffect, mTollumeCommonHitEffect, mTollumeSkillEffects, KeepsFirstEffect: true);

    protected override float SwitchThreshold => 2;

    public override void onSkill2A() => Strike(One, 120, shake: Light, then: [checkAPassive]);

    /// <summary>
    /// Reaches by EffectRange and has no angle, where A's version uses Range and an arc of 120
    /// degrees.
    /// </summary>
    public override void onSkill2B() => Strike(One, Enemies(One.EffectRange), shake: Light, then: [checkBPassive]);

    public override void onSkill3A() => Strike(Two, 360, shake: Light, then: [Stun, checkAPassive]);

    /// <summary>Takes away what helps the enemies.</summary>
    public override void onSkill3B() =>
        Strike(Two, Enemies(Two.EffectRange), shake: Light, then: [static (enemy, _) => enemy.removeAllBuffState(), checkBPassive]);

    public override void onSkill10A()
    {
        // In PvP the first order makes the ball, so making one here as well would give two.
        if (!Global.isPvPBattle)
            createSkill10AEffect();
    }

    public override void onSkill10B() =>
        Strike(Ultimate, Enemies(Ultimate.EffectRange, 120), shake: Brief, then: [checkBPassive]);

    /// <summary>Lets the ball go.</summary>
    public chainFrost? createSkill10AEffect()
    {
        // The same name serves to fetch the ball and is handed to its flight. It contains the
        // current skill's number.
        var path = $"{Object.Name}_{mCurSkillID}";
        // Gives null if the couple lacks the ultimate or no effect can be had, so callers must
        // allow for that.
        if (!mSkillDict.TryGetValue(KitSkill.Ultimate, out var skill) ||
            GameManager.Instance.getActorEffect(path, mSkill10Effect, true) is not { } ball)
            return null;
        // Hung under the battle's root before it is placed, so that it doesn't move along with the
        // couple.
        ball.SetParent(Battle.Root);
        // Starts at half the body's height: 0.9 above the ground for a height of 1.8.
        ball.Position = Object.Position + Vector3.UnitY * ActorHeight / 2;
        var flight = ball.GetOrAdd<chainFrost>();
        flight.setEffect(this, skill, 2, mEbbrinCommonHitEffect, path);
        return flight;
    }

    /// <summary>Times up to 0 are orders for the ball: -2 gives it a target, -4 ends it.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        // A positive time is an ordinary duration and goes to the base.
        if (duration > 0)
        {
            base.onPvPApplySkillEffect(skillID, duration, target);
            return;
        }

        // Any order makes the ball if there is none yet. If that fails the field stays null, and
        // the next order tries again.
        mChainFrost ??= createSkill10AEffect();
        // Floor rounds downwards, so -1.5 counts as -2 and -3.2 as -4, where a plain cast would
        // give -1 and -3. Other values, such as 0, do no more than make the ball.
        switch ((int)MathF.Floor(duration))
        {
            case -2:
                mChainFrost?.setTarget(target);
                break;
            case -4:
                mChainFrost?.end();
                // Forgotten once ended, so that the next ultimate's first order makes a new ball.
                mChainFrost = null;
                break;
        }
    }

    /// <summary>Whoever of them fights gives all friends something of his own.</summary>
    private void Encourage(ActorBase friend, Skill skill)
    {
        // A raises attack by EffectDamage, B sets a defence state from Damage; both last for
        // AuraTime.
        if (mIsHeroA)
            ChangeAttack(friend, skill, skill.EffectDamage, AuraTime, isAura: true);
        else
            friend.GetOrAdd<defenseState>().setState(this, skill.ID, skill.Damage, AuraTime, true, false, true);
    }

    private void checkAPassive(ActorBase target, Skill skill)
    {
        // The skill that struck is ignored: the slowing takes its numbers from the passive.
        if (Passive is { IsUpgraded: true } passive)
            Slow(target, passive);
    }

    private void checkBPassive(ActorBase target, Skill skill)
    {
        // The minus turns TargetNumber into a loss of attack, which lasts for the passive's
        // CastTime.
        if (Passive is { IsUpgraded: true } passive)
            ChangeAttack(target, passive, -passive.TargetNumber, passive.CastTime);
    }
}
