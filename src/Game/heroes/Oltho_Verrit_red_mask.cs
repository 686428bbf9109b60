namespace Game;

/// <summary>Drums his friends into battle: they aim better, strike harder and run faster.</summary>
public sealed class Oltho_Verrit_red_mask : HeroKit
{
    private const int Earshot = 30;

    public Oltho_Verrit_red_mask()
    {
        mActorHeight = 1.75f;
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 7, Mark = AimMark.Half },
            new(4) { Range = Earshot },
        ];
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, Stun);
    }

    /// <summary>Hastens himself, and perhaps all his friends.</summary>
    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120);
        var skill = mSkillDict[3];
        Hasten(this, skill);
        if (skill.Percent <= 0)
            return;
        foreach (var friend in Friends(Earshot, withSelf: false))
            Hasten(friend, skill);
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(10, 120, Stun);
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        foreach (var friend in Friends(skill.Range))
        {
            friend.GetOrAdd<hitRateState>().setState(skill.ID, (int)skill.EffectNumber, 5);
            friend.GetOrAdd<damageIncreaseState>().setState(-1, 5, skill.Damage, true, false, false);
        }
    }
}
