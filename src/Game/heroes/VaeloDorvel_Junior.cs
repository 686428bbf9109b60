/*
 * Hands out cheers, states that sit on each friend and hold a list of increases. The first skill
 * and critical blows add them through Cheer; the second skill ends them and gives shields instead.
 * Agrees guards that second skill by looking at the caster's own cheers only. The button's effect
 * follows the same condition, set by OnStep or, in battles between players, by
 * onPvPApplySkillEffect.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Cheers his friends on. Three cheers let him turn them all into shields.</summary>
public sealed class VaeloDorvel_Junior : HeroKit
{
    private const float Earshot = 50;
    private const int EnoughCheers = 3;

    /// <summary>The looks of the shields that he gives.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public VaeloDorvel_Junior()
    {
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime castTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    /// <summary>
    /// Without a state the count is null, and comparing null yields false, so he is not cheered.
    /// </summary>
    private bool IsCheered => Get<vaeloDorvelIncreaseState>()?.mIncreasePerList.Count >= EnoughCheers;

    /// <summary>Slows whom he hits well, and cheers.</summary>
    public void onSkill2()
    {
        Shake(Light);
        var skill = One;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            // Only enemies for whom TryCritical returns true are slowed. The slowing lasts
            // CastTime, since EffectTime is the length of the cheer.
            if (TryCritical(enemy, skill))
                ChangePace(enemy, -skill.EffectNumber, skill.CastTime);
        }

        // Stands outside the loop: he cheers once per cast, even when nobody was in reach.
        Cheer();
    }

    /// <summary>Turns all cheers into shields.</summary>
    public void onSkill3()
    {
        Strike(Two, 120, shake: Light);
        var skill = Two;
        foreach (var friend in Friends(Earshot))
        {
            // A friend without cheers has nothing to end but still gets a shield, measured by that
            // friend's own life.
            friend.Get<vaeloDorvelIncreaseState>()?.onStateEnd();
            Shield(friend, "HeroPassiveShield_VaeloDorvel_Junior", mPassiveShieldEffect, ShareOf(friend.Info.MaxLife, skill), skill.EffectTime);
        }
    }

    /// <summary>Forbids heals or, once the skill has grown, turns them into wounds.</summary>
    public void onSkill10() => Strike(Ultimate, 120, then: [static (enemy, skill) =>
    {
        if (skill.IsUpgraded)
        {
            enemy.GetOrAdd<BloodPoisonHigh>().setState(enemy, skill.ID, skill.EffectTime, skill.EffectNumber);
            return;
        }

        ForbidHeals(enemy, skill);
        enemy.addBuffToList(skill.ID, skill.EffectTime, false, true);
    }]);

    /// <summary>
    /// Runs for critical common blows; the cheer depends on onHeroPassiveSkill returning true.
    /// </summary>
    public void onPassiveActive()
    {
        if (onHeroPassiveSkill())
            Cheer();
    }

    /// <summary>
    /// Here duration works as a switch: above zero lights the effect, anything else puts it out.
    /// </summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == 3 && mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.SetSkillBtn3QTEEffect(duration > 0);
    }

    /// <summary>
    /// Scales the current rate instead of adding to it: an EffectNumber of 5000 turns 2000 into
    /// 3000, and zero stays zero.
    /// </summary>
    protected override void heroPassiveSkill(Skill skill) =>
        Info.CriticalRate = (int)((1 + skill.EffectNumber / 10000) * Info.CriticalRate);

    /// <summary>
    /// Refuses skill 3 alone, while he has fewer than three cheers. The message is left out when
    /// the fight runs by itself.
    /// </summary>
    protected override bool Agrees(int nSkillID)
    {
        if (nSkillID != 3 || IsCheered)
            return true;
        SetSkillIsTouchOff(true, 3);
        SetSkillNotOpenCDToAI(1);
        if (!Global.isAutoFight)
            TellPlayer("This skill can be used only when the caster's Cheer buff reaches the 3rd stack.");
        return false;
    }

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (blow.IsCritical)
            onPassiveActive();
    }

    protected override void OnStep()
    {
        base.OnStep();
        // Battles between players are left out because onPvPApplySkillEffect sets the effect
        // there, and a step would overwrite it.
        if (mType == ActorType.AT_Self && !Global.isPvPBattle)
            GameManager.Instance.mFightUI?.SetSkillBtn3QTEEffect(IsCheered);
    }

    private void Cheer()
    {
        // Strength and length come from the first skill, even when a critical blow set off the
        // cheer.
        var skill = One;
        foreach (var friend in Friends(Earshot))
            friend.GetOrAdd<vaeloDorvelIncreaseState>().setState(skill.ID, skill.EffectTime, skill.Damage, false, true, false);
    }
}
