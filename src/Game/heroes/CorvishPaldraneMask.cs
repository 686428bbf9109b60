using ClientCore;
using Engine;

namespace Game;

/// <summary>Reaps whoever stands before him, behind a guard that his own strength makes.</summary>
public sealed class CorvishPaldraneMask : HeroKit
{
    /// <summary>The looks of his guard.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public CorvishPaldraneMask()
    {
        HitPool = "paldraneMask";
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime (effectDamage percent)" },
            new(4) { Reads = "param" },
        ];
    }

    public override void commonAttack()
    {
        if (!onPassiveRangeCommon())
            base.commonAttack();
    }

    public override void commonRangeAttack()
    {
        if (!onPassiveRangeCommon())
            base.commonRangeAttack();
    }

    /// <summary>Strikes, and stands behind a shield that grows with his attack.</summary>
    public void onSkill2()
    {
        Strike(One, 120, shake: Light);
        var skill = One;
        Shield(this, "skillImmState", mPassiveShieldEffect, ShareOf(Info.Damage, skill), skill.EffectTime);
    }

    public void onSkill3() => Strike(Two, 120, then: [Cripple]);

    /// <summary>Throws everyone far back, and may live on what that did to them.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        var total = 0d;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            total += Hit(enemy, skill, push: 3);
            Cripple(enemy, skill);
        }

        if (skill.IsUpgraded)
            Heal(this, total * (int)(Info.StealLife * (skill.EffectDamage / 10000d) + skill.Damage) / 10000);
    }

    /// <summary>With his passive skill a blow strikes everyone close in front of him.</summary>
    private bool onPassiveRangeCommon()
    {
        if (Passive is not { } skill)
            return false;
        foreach (var enemy in Enemies(3, 120, withTowers: true))
            BlowBeside(enemy, skill.Param);
        return true;
    }

    private void Cripple(ActorBase enemy, Skill skill)
    {
        Slow(enemy, skill);
        enemy.Get<OffsetMoveSpeedPerState>()?.setBuff(false, skill.EffectTime, skill.ID, true);
    }
}
