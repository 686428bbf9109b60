using ClientCore;
using Engine;

namespace Game;

/// <summary>Collects debts, with interest. What he can't use any more he puts aside for worse times.</summary>
public sealed class Warlock : HeroKit
{
    /// <summary>Life that he has put aside. It takes hits for him.</summary>
    private int curShieldNumber;
    private float curShieldTime;

    /// <summary>What he gains each second from those who fell to his ultimate.</summary>
    private int healNumber;
    private float healTime;
    private float nextHeal;

    /// <summary>How often his ultimate has struck in this cast.</summary>
    private int nSkill10RangeAdd;

    /// <summary>Shown while he has life put aside.</summary>
    public SceneObject? mPassiveEffect;

    public Warlock()
    {
        CommonEffectTime = 0.5f;
        EffectsOnUnit = [4];
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime targets (percent)" },
            new(4) { Reads = "damage effectNumber effectTime (percent)" },
        ];
    }

    private int Savings => Now < curShieldTime ? curShieldNumber : 0;

    public void onSkill2() => Strike(One, 120, shake: Light);

    /// <summary>Called by the clip of his second skill, before he strikes: he runs ahead, and strikes harder for a while.</summary>
    public void startRush()
    {
        Begin(new Rush(), ahead: Two.Range);
        Strengthen(this, Two);
    }

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Upgraded((enemy, skill) =>
        ChangeDefence(enemy, skill, -skill.Damage, skill.EffectTime))]);

    /// <summary>Called several times by one clip. Each time he reaches further.</summary>
    public void onSkill10() =>
        Strike(Ultimate, Enemies(Ultimate.Range + 2 * nSkill10RangeAdd++, 120), shake: Brief, then: [Upgraded(Inherit)]);

    public override void onCastEnd()
    {
        nSkill10RangeAdd = 0;
        base.onCastEnd();
    }

    /// <summary>From heroes he may take twice as much.</summary>
    public override void checkHitStealLife(ActorBase actor, ActorBase target, int nDamage) =>
        base.checkHitStealLife(actor, target, target.IsHero && Passive is { IsUpgraded: true } ? 2 * nDamage : nDamage);

    /// <summary>What a heal gives beyond his full life he puts aside, up to a share of that life.</summary>
    public override void onReceiveHeal(int nHeal)
    {
        if (Passive is { } skill && nHeal - (Info.MaxLife - Info.Life) is > 0 and var surplus)
            PutAside(Math.Min(Savings + surplus, ShareOf(Info.MaxLife, skill)), skill);
    }

    public override void checkSpecialHeroShield(ref int nDamage)
    {
        var paid = Math.Min(Savings, nDamage);
        curShieldNumber -= paid;
        nDamage -= paid;
    }

    /// <summary>A replayed battle tells how much he has put aside.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == KitSkill.Passive && Passive is { } skill)
            PutAside((int)duration, skill);
    }

    protected override void heroPassiveSkill(Skill skill) => Info.StealLife += skill.Damage;

    protected override void OnStep()
    {
        mPassiveEffect?.SetActive(Savings > 0);
        if (Now < healTime && Now > nextHeal)
        {
            nextHeal = Now + 1;
            Heal(this, healNumber);
        }

        base.OnStep();
    }

    private void PutAside(int life, Skill skill) => (curShieldNumber, curShieldTime) = (life, Now + skill.EffectTime);

    /// <summary>Whoever falls leaves him life for a while, a hero more of it. Of several he takes the richest.</summary>
    private void Inherit(ActorBase enemy, Skill skill)
    {
        var life = ShareOf(Info.MaxLife, skill) * (enemy.IsHero ? skill.TargetNumber : 1);
        if (enemy.mIsAlive || Now < healTime && life < healNumber)
            return;
        (healNumber, healTime) = (life, Now + skill.EffectTime);
        addBuffToList(skill.ID, skill.EffectTime, false, true);
    }
}
