using ClientCore;

namespace Game;

/// <summary>Flies through a crowd and is at her best in the middle of it. Her critical blows stun.</summary>
public sealed class QuiltraPaldraneValentine : HeroKit
{
    public QuiltraPaldraneValentine()
    {
        CommonEffectTime = 1.25f;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "effectNumber effectTime (percent)" },
        ];
    }

    public override void commonRangeAttack() => commonAttack();

    public void onSkill2() => Begin(new Rush { Meets = enemy => Hit(enemy, One, push: 4) }, ahead: 6);

    /// <summary>Afterwards she strikes harder, whether or not it struck anybody.</summary>
    public void onSkill3()
    {
        Strike(Two, 120, shake: Light);
        Strengthen(this, Two);
    }

    /// <summary>The more enemies it strikes, the more of her next hits are critical.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        if (Strike(skill, 360, shake: Brief).Count is > 0 and var struck)
            ChangeCriticals(this, skill, skill.EffectNumber * struck, skill.EffectTime);
    }

    protected override void heroPassiveSkill(Skill skill) => AddCriticals(skill.EffectNumber);

    protected override void OnBlow(ActorBase target, ref HitInfo blow) => StunByPassive(target, blow);
}
