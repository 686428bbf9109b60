/*
 * Strikes enemies ahead or all around and passes the lasting effects to Strike as follow-ups. The
 * ultimate lands in two parts, onSkill10 and then onSkill10Ex, and only the second burns. Skill 4
 * has no handler but names Hurry as its aura, which works on friends.
 */
using ClientCore;

namespace Game;

/// <summary>Beats time for her friends and takes it from her enemies.</summary>
public sealed class QuiltraPaldrane_RabbitMask : HeroKit
{
    public QuiltraPaldrane_RabbitMask()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(4) { Range = 30, Aura = Hurry, Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [SlowDown]);

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Stun, Weaken]);

    public void onSkill10() => Strike(Ultimate, 360, shake: Brief);

    /// <summary>Called by the clip of her ultimate: the second blow, from below.</summary>
    public void onSkill10Ex() => Strike(Ultimate, 360, shake: Brief, then: [Burn]);

    /// <summary>Steps and blows.</summary>
    private static void SlowDown(ActorBase enemy, Skill skill)
    {
        // ChangePace takes a signed change, so an EffectNumber of 30 goes in as -30 to slow.
        ChangePace(enemy, -skill.EffectNumber, skill.EffectTime, skill);
        SlowBlows(enemy, skill);
    }

    private void Hurry(ActorBase friend, Skill skill)
    {
        ChangeAttackSpeed(friend, skill.EffectNumber, 5, isAura: true);
        // Damage is no wound here but the change of the rests, given only when Percent is above 0.
        if (skill.IsUpgraded)
            ChangeRests(friend, skill, skill.Damage, 5);
    }
}
