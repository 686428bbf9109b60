/*
 * Casts of skills 2, 3 and 10 each strike an arc ahead; the first and last also stun, the middle
 * one hastens. Skill 4 has no handler: its Aura, Drum, changes the aim and attack of one friend
 * per call.
 */
using ClientCore;

namespace Game;

/// <summary>Drums his friends into battle: they aim better, strike harder and run faster.</summary>
public sealed class Oltho_Verrit_red_mask : HeroKit
{
    private const int Earshot = 30;

    public Oltho_Verrit_red_mask()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 7, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Range = Earshot, Aura = Drum, Reads = "damage effectNumber" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Stun]);

    /// <summary>Hastens himself, and perhaps all his friends.</summary>
    public void onSkill3()
    {
        // The result of the strike is not looked at, so the haste comes even when nobody is hit.
        Strike(Two, 120, shake: Light);
        var skill = Two;
        Hasten(this, skill);
        // He is left out here because he has just been hastened above.
        if (skill.IsUpgraded)
            Each(Friends(Earshot, withSelf: false), skill, Hasten);
    }

    public void onSkill10() => Strike(Ultimate, 120, shake: Light, then: [Stun]);

    private static void Drum(ActorBase friend, Skill skill)
    {
        // The table supplies both amounts, but the 5 is fixed here.
        ChangeAim(friend, skill, skill.EffectNumber, 5);
        ChangeAttack(friend, null, skill.Damage, 5, isAura: true);
    }
}
