using ClientCore;
using Engine;

namespace Game;

// What units suffer or gain from a skill. Shares count ten thousandths.
public abstract partial class HeroKit
{
    /// <summary>A step that only upgraded skills take.</summary>
    protected static Action<ActorBase, Skill> Upgraded(Action<ActorBase, Skill> step) => (target, skill) =>
    {
        if (skill.IsUpgraded)
            step(target, skill);
    };

    // Steps of a skill: they last for its effect time and are as strong as its effect number. Without a time, nothing happens.
    protected static void Stun(ActorBase target, Skill skill) => Stun(target, skill, skill.EffectTime);

    protected static void Slow(ActorBase target, Skill skill) => ChangePace(target, -skill.EffectNumber, skill.EffectTime);

    /// <summary>Slows steps and movements.</summary>
    protected static void Numb(ActorBase target, Skill skill) => target.GetOrAdd<slowdownState>()
        .setState(target.Object.Id, skill.ID, skill.EffectNumber, skill.EffectTime, false, null, 0, "", false);

    /// <summary>Forbids skills.</summary>
    protected static void Silence(ActorBase target, Skill skill) =>
        target.GetOrAdd<forbiddenState>().setState(skill.ID, skill.EffectTime, true);

    protected static void ForbidHeals(ActorBase target, Skill skill) => target.GetOrAdd<forbiddenHealState>().setState(skill.EffectTime);

    /// <summary>Draws the target nearer to this unit.</summary>
    protected void PullCloser(ActorBase target, Skill skill) => target.hitBack(Object.Position, 2, false);

    /// <summary>Makes the target fight this unit.</summary>
    protected void Taunt(ActorBase target, Skill skill) => Taunt(target, skill.EffectTime);

    protected static void SlowBlows(ActorBase target, Skill skill) => ChangeAttackSpeed(target, -skill.EffectNumber, skill.EffectTime);

    /// <summary>Slows steps and blows.</summary>
    protected static void Hamper(ActorBase target, Skill skill)
    {
        Slow(target, skill);
        SlowBlows(target, skill);
    }

    /// <summary>For passive skills that answer hits: hampers whoever struck the unit.</summary>
    protected void HamperAttacker(in HitInfo hit)
    {
        if (hit.Attacker.OrNone() is { } attacker && Passive is { } skill)
            Hamper(attacker, skill);
    }

    /// <summary>For auras: a friend gains life from his hits.</summary>
    protected void LendThirst(ActorBase friend, Skill skill) =>
        friend.GetOrAdd<stealLife>().setState(skill.ID, ShareOf(Info.StealLife, skill) + skill.Damage, AuraTime, true, false);

    /// <summary>Deals the skill's damage at once and then every second.</summary>
    protected void Burn(ActorBase target, Skill skill) => target.GetOrAdd<dotState>().setEffect(this, skill, false);

    /// <summary>For auras: a friend gains life from his hits and, once the skill has grown, lands more critical ones.</summary>
    protected void LendThirstAndLuck(ActorBase friend, Skill skill)
    {
        LendThirst(friend, skill);
        if (skill.IsUpgraded)
            friend.GetOrAdd<criticalRateState>().resetState(friend, skill.Damage, AuraTime, -1, true);
    }

    /// <summary>Lowers the defence.</summary>
    protected void Weaken(ActorBase target, Skill skill) => ChangeDefence(target, skill, -skill.EffectNumber, skill.EffectTime);

    /// <summary>Raises the defence.</summary>
    protected void Harden(ActorBase friend, Skill skill) => ChangeDefence(friend, skill, skill.EffectNumber, skill.EffectTime);

    /// <summary>Lowers the attack.</summary>
    protected static void Enfeeble(ActorBase target, Skill skill) => ChangeAttack(target, skill, -skill.EffectNumber, skill.EffectTime);

    /// <summary>Lets hits of the target miss.</summary>
    protected static void Blind(ActorBase target, Skill skill) => Blind(target, skill, skill.EffectTime);

    /// <summary>Raises the attack.</summary>
    protected static void Strengthen(ActorBase friend, Skill skill) => ChangeAttack(friend, skill, skill.EffectNumber, skill.EffectTime);

    /// <summary>Hastens steps, and shows it.</summary>
    protected static void Hasten(ActorBase friend, Skill skill) => ChangePace(friend, skill.EffectNumber, skill.EffectTime, skill);

    /// <summary>Hastens blows, and shows it.</summary>
    protected static void HastenBlows(ActorBase friend, Skill skill) =>
        ChangeAttackSpeed(friend, skill.EffectNumber, skill.EffectTime, shown: skill);

    /// <summary>More of the unit's hits are critical.</summary>
    protected static void SharpenEye(ActorBase friend, Skill skill) => friend.GetOrAdd<criticalRateState>()
        .resetState(friend, (int)skill.EffectNumber, skill.EffectTime, skill.ID, false);

    /// <summary>For auras: a friend strikes harder, and adds a share of this unit's own attack to his.</summary>
    protected void LendStrength(ActorBase friend, Skill skill)
    {
        ChangeAttack(friend, null, skill.EffectNumber, AuraTime);
        friend.GetOrAdd<damageIncreaseNumState>().SetRefreshDebuffState(-1, AuraTime, ShareOf(Info.Damage, skill.Damage), true);
    }

    /// <summary>For common attacks: a critical blow stuns, once the passive skill has a chance above 0.</summary>
    protected void StunByPassive(ActorBase target, in HitInfo blow)
    {
        if (blow.IsCritical && Passive is { IsUpgraded: true } skill)
            Stun(target, skill);
    }

    /// <summary>Neither skills nor states reach the friend.</summary>
    protected static void Protect(ActorBase friend, Skill skill) => Protect(friend, skill.EffectTime);

    /// <summary>For auras: a friend is better protected.</summary>
    protected void LendArmour(ActorBase friend, Skill skill) =>
        friend.GetOrAdd<defenseState>().setState(this, -1, skill.EffectNumber, AuraTime, true, true, refreshTime: true);

    /// <summary>Shows over the unit that skills can't reach it, or for as long again.</summary>
    protected void ShowImmunity(Skill skill, float seconds)
    {
        if (Get<BKBState>() is { } shown)
            shown.refreshTime();
        else
            this.GetOrAdd<BKBState>().SetState(this, skill.ID, seconds, mBuffBKBEffect);
    }

    // The same with numbers of their own: above 0 they raise, below they lower.
    protected static void Stun(ActorBase target, Skill skill, float seconds)
    {
        if (seconds > 0)
            target.GetOrAdd<stunsState>().setState(skill.ID, seconds, true);
    }

    protected void Taunt(ActorBase target, float seconds) =>
        target.GetOrAdd<forceAttackState>().setState(target, seconds, Object);

    protected static void Blind(ActorBase target, Skill skill, float seconds) =>
        target.GetOrAdd<BlingdingState>().setState(skill.ID, (int)skill.EffectNumber, seconds);

    protected static void Protect(ActorBase friend, float seconds)
    {
        friend.GetOrAdd<skiImmuneState>().setState(seconds);
        friend.GetOrAdd<stateImmuneState>().setState(seconds);
    }

    /// <summary>How fast the unit walks.</summary>
    /// <param name="shown">The unit shows the icon of that skill.</param>
    protected static void ChangePace(ActorBase unit, float share, float seconds, Skill? shown = null)
    {
        if (seconds <= 0)
            return;
        unit.GetOrAdd<OffsetMoveSpeedPerState>().setState(-share, seconds, share < 0, false, null, 0, "");
        if (shown is not null)
            unit.Get<OffsetMoveSpeedPerState>()?.setBuff(share > 0, seconds, shown.ID, false);
    }

    /// <summary>How fast the blows of the unit follow each other.</summary>
    /// <inheritdoc cref="ChangePace"/>
    protected static void ChangeAttackSpeed(ActorBase unit, float share, float seconds, bool isAura = false, Skill? shown = null)
    {
        if (seconds <= 0)
            return;
        unit.GetOrAdd<OffsetAttackSpeedPerState>().setState(-share, seconds, isAura, share < 0, null, 0, "");
        if (shown is not null)
            unit.Get<OffsetAttackSpeedPerState>()?.setBuff(share > 0, seconds, shown.ID, false);
    }

    /// <param name="skill">The unit shows its icon; none for auras, which show theirs by themselves.</param>
    protected static void ChangeAttack(ActorBase unit, Skill? skill, float share, float seconds, bool isAura = false) =>
        unit.GetOrAdd<damageIncreaseState>().setState(skill?.ID ?? -1, seconds, share, isAura, !isAura, false);

    /// <summary>How many hits of the unit are critical, besides what still runs.</summary>
    protected static void ChangeCriticals(ActorBase unit, Skill skill, float rate, float seconds) =>
        unit.GetOrAdd<criticalRateState>().setState(unit, (int)rate, seconds, skill.ID, false);

    protected void ChangeDefence(ActorBase unit, Skill skill, float share, float seconds) =>
        unit.GetOrAdd<defenseState>().setState(this, skill.ID, share, seconds, false, true, false);

    /// <summary>How heavy the critical hits of the unit are.</summary>
    /// <inheritdoc cref="ChangeAttack"/>
    protected static void ChangeCriticalDamage(ActorBase unit, Skill? skill, float share, float seconds) =>
        unit.GetOrAdd<criticalState>().resetState(unit, (int)share, seconds, skill?.ID ?? -1, skill is null);

    /// <summary>How often the blows of the unit land.</summary>
    /// <inheritdoc cref="ChangeAttack"/>
    protected static void ChangeAim(ActorBase unit, Skill? skill, float share, float seconds) =>
        unit.GetOrAdd<hitRateState>().setState(skill?.ID ?? -1, (int)share, seconds);

    /// <summary>How many blows pass the unit by.</summary>
    protected static void ChangeDodging(ActorBase unit, Skill skill, float rate, float seconds) =>
        unit.GetOrAdd<dodgeState>().setState(skill.ID, (int)rate, seconds, true);

    /// <summary>How much heals do for the unit.</summary>
    protected static void ChangeHeals(ActorBase unit, float share, float seconds) =>
        unit.GetOrAdd<reduceHeal>().setState(-share, seconds);

    /// <summary>How much of every hit the unit shrugs off.</summary>
    protected static void ChangeResistance(ActorBase unit, float share, float seconds) =>
        unit.GetOrAdd<offSetDamageResistState>().setState(share, seconds, null, 0, "");

    /// <summary>How much shorter skills rest that begin to rest meanwhile.</summary>
    protected void ChangeRests(ActorBase unit, Skill skill, float share, float seconds) =>
        unit.GetOrAdd<ArcaneAura>().setState(this, skill.ID, seconds, share, true);

    /// <summary>Skills or states can't reach the unit.</summary>
    protected static bool IsImmune(ActorBase unit) => unit.mIsSkillImmune || unit.mIsStateImmune || unit.mIsAllStateImmune;

    protected static bool IsSlowed(ActorBase target) => target.Get<OffsetMoveSpeedPerState>() is { offsetPercent: < 1 };
}
