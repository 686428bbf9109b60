using ClientCore;
using Engine;

namespace Game;

/// <summary>Fights through her friends: they strike harder, heal and stand behind shields.</summary>
public sealed class ElsobeEaster : HeroKit
{
    /// <summary>The looks of the shields that she gives.</summary>
    public SceneObject mShieldEffect = null!;

    public ElsobeEaster()
    {
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Mark = AimMark.Half, Reads = "effectNumber effectTime" },
            new(3, onSkill3) { Mark = AimMark.Half, Reads = "damage effectNumber effectDamage (percent)" },
            new(10, onSkill10) { Mark = AimMark.Circle, Reads = "effectNumber (percent)" },
            new(4) { Reads = "effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Each(Friends(30), One, Strengthen, Cleanse);

    public void onSkill3() => Each(Friends(30), Two, Mend, Cleanse);

    /// <summary>Shields everyone until the shields break; some also keep all ills away.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        var keepsIllsAway = skill.IsUpgraded && Battle.IsDecidedHere;
        foreach (var friend in Friends(40))
        {
            var points = ShareOf(friend.Info.MaxLife, skill);
            if (points < 1)
                continue;
            Shield(
                friend, "HeroShield_ElsobeEaster", mShieldEffect, points,
                kind: keepsIllsAway ? eDamageNegativeType.ImmState : eDamageNegativeType.Unkown);
            Cleanse(friend, skill);
        }
    }

    protected override void heroPassiveSkill(Skill skill) => AddLife(skill.EffectNumber);

    /// <summary>Heals by a share of the friend's life, and those who need it most by a larger one.</summary>
    private void Mend(ActorBase friend, Skill skill)
    {
        var share = skill.EffectNumber;
        if (skill.IsUpgraded && IsBelow(friend, skill.Damage))
            share += skill.EffectDamage;
        Heal(friend, ShareOf(friend.Info.MaxLife, share));
    }

    private void Cleanse(ActorBase friend, Skill skill)
    {
        if (Passive is { IsUpgraded: true })
            friend.removeAllDebuffState();
    }
}
