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
        mActorHeight = 1.75f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Mark = AimMark.Half },
            new(3, onSkill3) { Mark = AimMark.Half },
            new(10, onSkill10) { Mark = AimMark.Circle },
        ];
    }

    public void onSkill2()
    {
        foreach (var friend in Friends(30))
        {
            Strengthen(friend, One);
            Cleanse(friend);
        }
    }

    /// <summary>Heals everyone by a share of their life, and those who need it most by a larger one.</summary>
    public void onSkill3()
    {
        var skill = Two;
        foreach (var friend in Friends(30))
        {
            var life = friend.Info;
            var heal = ShareOf(life.MaxLife, skill);
            if (skill.Percent > 0 && (float)life.Life / life.MaxLife < skill.Damage / 10000f)
                heal += ShareOf(life.MaxLife, skill.EffectDamage);
            Heal(friend, heal);
            Cleanse(friend);
        }
    }

    /// <summary>Shields everyone until the shields break; some also keep all ills away.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        foreach (var friend in Friends(40))
        {
            var points = ShareOf(friend.Info.MaxLife, skill);
            if (points < 1)
                continue;
            friend.mIsStateImmune |= skill.Percent > 0;
            Shield(
                friend, "HeroShield_ElsobeEaster", mShieldEffect, points,
                kind: skill.Percent > 0 ? eDamageNegativeType.ImmState : eDamageNegativeType.Unkown);
            Cleanse(friend);
        }
    }

    protected override void heroPassiveSkill(Skill skill) => Info.Life = Info.MaxLife += ShareOf(Info.MaxLife, skill);

    private void Cleanse(ActorBase friend)
    {
        if (Passive is { Percent: > 0 } passive)
            friend.removeAllDebuffState();
    }
}
