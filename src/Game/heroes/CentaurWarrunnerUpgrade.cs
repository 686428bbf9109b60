using Engine;

namespace Game;

/// <summary>Pays for his hardest blow with his own life, and wins it back from everyone who misses him.</summary>
public sealed class CentaurWarrunnerUpgrade : ChargerKit
{
    /// <summary>The second of his two swings.</summary>
    public SceneObject mDoubleEdgeObjectEx = null!;

    public CentaurWarrunnerUpgrade()
    {
        HitPool = "CentaurWarrunnerUpgrade";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half, Reads = "param" },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime (effectRange)" },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Circle, Reads = "param damage effectTime castTime (percent)" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    public override void commonRangeAttack() => Blow(1, falls: true);

    /// <summary>Hurts himself too, once and never to death, when there is anybody to strike.</summary>
    public void onDoubleEdge()
    {
        var skill = One;
        var enemies = Enemies(skill.Range, 120, withTowers: true);
        Strike(skill, enemies, shake: Heavy, then: [ShowHit]);
        var price = Math.Min(DamageOf(skill, this), Info.Life - 1);
        if (enemies.Count > 0 && price > 0)
            onHit(this, skill.ID, true, price, false, false, 0, false);
    }

    public void onStampede() => Charge(6, Two.EffectRange, Trample);

    /// <summary>Stuns everyone around, and may make him hard to hit.</summary>
    public void onHoofStomp()
    {
        var skill = Ultimate;
        playSkillThreeEffect(2);
        StompAround();
        if (skill.IsUpgraded)
            ChangeDodging(this, skill, skill.Damage, skill.CastTime);
    }

    /// <summary>The other hoof, which stuns nobody.</summary>
    public void onHoofStompEx() => Strike(Ultimate, 360, withTowers: true, shake: Heavy, then: [ShowHit]);

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        if (Passive is { } skill)
            Heal(this, skill);
    }

    public override void disableEffect()
    {
        mDoubleEdgeObjectEx.SetActive(false);
        base.disableEffect();
    }

    // Clips call these.
    public override void playCommonEffect(int nID) => Show(mCommonBlade[nID], 0.5f);

    public override void playSkillOneEffect() => Show(mRushObjectEx, 1);

    public override void playSkillTwoEffect() => Show(mDoubleEdgeSelfEffect, 3);

    public override void playSkillThreeEffect(int nCount) => Show(mReturenEffects[nCount], 3);

    public void playDoubleEdgeEffect(int nCount) => Show(nCount != 0 ? mDoubleEdgeObjectEx : mDoubleEdgeObject, 3);
}
