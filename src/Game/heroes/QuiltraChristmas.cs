/*
 * Strikes enemies ahead or all around and leaves lasting effects on them. The constructor ties
 * skills 2, 3 and 10 to handlers that read One, Two and Ultimate, while skill 4 has none and acts
 * through the overrides. The skills build on one another, since a slow left by onSkill3 multiplies
 * the damage of a later onSkill10. DamageOf and OnBlow both go through Raised, which adds the
 * bonus against one camp.
 */
using ClientCore;

namespace Game;

/// <summary>Slows them first and strikes the slow hardest. One camp stands on her list.</summary>
public sealed class QuiltraChristmas : HeroKit
{
    public QuiltraChristmas()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 10, Mark = AimMark.Circle, Reads = "param effectNumber effectTime targets (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2()
    {
        Shake(Light);
        Each(Enemies(One.Range, 120), One, Hurt, ForbidHeals);
    }

    /// <summary>Slows, and later its critical hits go on hurting.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            // Either Hurt or TryCritical runs for an enemy, not both. Burning needs a critical
            // hit, but the slow follows in either case.
            if (!skill.IsUpgraded)
                Hurt(enemy, skill);
            else if (TryCritical(enemy, skill))
                Burn(enemy, skill);
            Slow(enemy, skill);
        }
    }

    /// <summary>Strikes the slow much harder. Whoever falls spurs her on.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        var hasKilled = false;
        foreach (var enemy in Enemies(skill.Range))
        {
            // DamageOf already holds the camp bonus, so the factor multiplies that too: 100 raised
            // to 120 becomes 360 when TargetNumber is 3.
            Hurt(enemy, skill, DamageOf(skill, enemy) * (IsSlowed(enemy) ? skill.TargetNumber : 1));
            hasKilled |= !enemy.mIsAlive;
        }

        // Waits for the end of the loop, so several kills still grant the bonus once.
        if (hasKilled && skill.IsUpgraded)
            ChangeCriticals(this, skill, skill.EffectNumber, skill.EffectTime);
    }

    /// <summary>
    /// Here the skill's Damage value is the critical bonus.
    /// </summary>
    protected override void heroPassiveSkill(Skill skill) => AddCriticals(skill.Damage);

    protected override int DamageOf(Skill skill, ActorBase target) => Raised(base.DamageOf(skill, target), target);

    protected override void OnBlow(ActorBase target, ref HitInfo blow) => blow = blow with { Damage = Raised(blow.Damage, target) };

    private int Raised(int damage, ActorBase target) =>
        Passive is { IsUpgraded: true } skill && target.mCardCampType == Card.CampType.CT_3
            ? damage + ShareOf(damage, skill)
            : damage;
}
