using Engine;

namespace Game;

/// <summary>Strikes and steps back. Whatever he does well gives his friends their skills back sooner.</summary>
public sealed class Silencer : HeroKit
{
    private const float Earshot = 30;

    private static readonly Rush backstep = new() { Speed = 10, Seconds = 1, IsBackwards = true, EndsWithCast = true };

    /// <summary>The current cast has helped his friends already.</summary>
    private bool bSkillCriticaled;

    public Silencer()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 3;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 3, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber (percent)" },
            new(10, onSkill10) { Range = 8, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(4) { Range = Earshot, Aura = (friend, skill) => ChangeRests(friend, skill, skill.Damage, AuraTime), Reads = "damage effectNumber" },
        ];
    }

    /// <summary>His blade flies further than he steps back.</summary>
    public void onSkill2() => Strike(One, Enemies(5, 120));

    /// <summary>Called by the clip of skill 2.</summary>
    public void startRush() => Begin(backstep, ahead: -One.Range);

    /// <summary>A common blow for everyone ahead, and the last one for those who are badly hurt.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            var factor = 1f;
            if (skill.IsUpgraded && IsBelow(enemy, skill.EffectNumber))
                Hurt(enemy, skill, (int)(CriticalFactor * DamageOf(skill, enemy)), isCritical: true);
            else if (getCritical(ref factor, enemy.Object))
                Hurt(enemy, skill, (int)(factor * CommonDamage(enemy)), isCritical: true);
            else
                Hurt(enemy, skill, CommonDamage(enemy));
            HelpOnce();
        }
    }

    /// <summary>Each hit makes him stronger, a critical one twice as much. Whoever hears him as a boss has no skills for a while.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        var count = 0;
        foreach (var enemy in Enemies(skill.Range))
        {
            var factor = 1f;
            if (getCritical(ref factor, enemy.Object) && skill.IsUpgraded)
            {
                HelpOnce();
                Hurt(enemy, skill, (int)(factor * DamageOf(skill, enemy)), isCritical: true);
                count += 2;
            }
            else
            {
                Hit(enemy, skill);
                count++;
            }

            if (mIsBoss)
                Silence(enemy, skill);
        }

        if (count > 0)
            ChangeAttack(this, skill, skill.EffectNumber * count, skill.EffectTime);
    }

    public override void onCastEnd()
    {
        bSkillCriticaled = false;
        base.onCastEnd();
    }

    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        if (blow.IsCritical)
            reduceTeamColddown();
    }

    private void HelpOnce()
    {
        if (!bSkillCriticaled)
            reduceTeamColddown();
        bSkillCriticaled = true;
    }

    /// <summary>Takes seconds off all that rests with his friends, once in a while.</summary>
    private void reduceTeamColddown()
    {
        if (Passive is not { } skill || skill.CurColdDown >= Now)
            return;
        skill.CurColdDown = Now + skill.ColdDown;
        HastenRests(Earshot, _ => skill.EffectNumber);
    }
}
