using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Puts out one light after the other. Every few blows fill a jar, and the next blow empties it.</summary>
public sealed partial class ShadowFiend : HeroKit
{
    /// <summary>Blows since the last jar was full.</summary>
    private int nPassiveCount;

    /// <summary>The next blow is the heavy one.</summary>
    private bool bSpecialHit;

    /// <summary>Shown on whom he strikes.</summary>
    public SceneObject mHitEffect = null!;

    /// <summary>His first skill strikes around it, some way ahead of him.</summary>
    public SceneObject mShadowRaze = null!;
    [Shown("playSkillTwoEffect", 2)]
    public SceneObject[] mNecromasterys = [];

    /// <summary>Shown on whose defence he lowers.</summary>
    public SceneObject mNecromasteryHit = null!;

    /// <summary>Warns of his ultimate.</summary>
    [Shown("playSkillTenPrepare", 3)]
    public SceneObject mRequiemOfSoulsPrepare = null!;
    public SceneObject mRequiemOfSouls = null!;

    public ShadowFiend()
    {
        HitPool = "shadowFiends";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onShadowRaze) { Range = 6, Mark = AimMark.Line, Reads = "param" },
            new(3, onNecromastery) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime castTime (attenuation)" },
            new(10, onRequiemOfSouls) { Range = 4, Mark = AimMark.Circle, Reads = "param" },
            new(4) { Reads = "effectNumber targets" },
        ];
    }

    protected override SceneObject HitEffect => mHitEffect;

    public void onShadowRaze()
    {
        Leave(mShadowRaze, 2);
        Strike(One, EnemiesAround(mShadowRaze, 3));
        Shake(Light);
    }

    /// <summary>Strikes all around and lowers the defence. Those who are not far above him are stunned as well.</summary>
    public void onNecromastery() => Strike(Two, 360, shake: Light, then: [Daze, ShowDread, Weaken]);

    /// <summary>Strikes all around; whatever had changed his strength is gone with it.</summary>
    public void onRequiemOfSouls()
    {
        Leave(mRequiemOfSouls, 3);
        Strike(Ultimate, 360, shake: Light, then: [ShowHit]);
        onReleaseExtraDamage();
    }

    public void onReleaseExtraDamage() => Info.Damage = Info.RealDamage;

    /// <summary>Counts a blow that lands.</summary>
    public void checkPassiveSkill()
    {
        if (Passive is not { } skill || ++nPassiveCount < skill.TargetNumber)
            return;
        bSpecialHit = true;
        nPassiveCount = 0;
    }

    protected override int CommonDamage(ActorBase target)
    {
        var damage = base.CommonDamage(target);
        if (bSpecialHit && Passive is { } skill)
        {
            bSpecialHit = false;
            return damage + ShareOf(damage, skill);
        }

        checkPassiveSkill();
        return damage;
    }

    private static void Daze(ActorBase enemy, Skill skill)
    {
        if (isAttenuation(enemy.Info.Level, skill.Level, skill.Attenuation))
            Stun(enemy, skill, skill.CastTime);
    }

    private void ShowDread(ActorBase enemy, Skill skill) => PooledEffect.ShowFor(
        skill.EffectTime, $"{HitPool}_{skill.ID}b", mNecromasteryHit, enemy.Object, Vector3.UnitY * enemy.ActorHeight / 2);
}
