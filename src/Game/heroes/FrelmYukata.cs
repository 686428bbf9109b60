using ClientCore;
using Engine;

namespace Game;

/// <summary>Stands in front: behind paper walls that burst, on ground where nobody strikes hard, and once more when he should fall.</summary>
public sealed class FrelmYukata : HeroKit
{
    private const int Burst = 3;
    private const int Ground = 5;

    private int mShieldReceiveNumber;
    private float mShieldTime;

    /// <summary>Shown while the wall stands.</summary>
    public SceneObject mShield = null!;

    /// <summary>The looks of the shield that saves him.</summary>
    public SceneObject mPassiveEffect = null!;

    public FrelmYukata()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param damage effectNumber effectTime castTime" },
            new(4) { Reads = "damage effectNumber effectTime (percent)" },
        ];
    }

    /// <summary>Called by the clip of his first skill: it carries him into the crowd that he then strikes.</summary>
    public void startRush() => Begin(new Rush(), ahead: 6);

    public void onSkill2() => Strike(One, 360, shake: Light);

    public void onSkill3()
    {
        mShieldReceiveNumber = ShareOf(Info.MaxLife, Two.Damage);
        mShieldTime = Now + Two.EffectTime;
    }

    /// <summary>Everybody must fight him, on ground that weakens them.</summary>
    public void onSkill10()
    {
        Leave(mSkillEffects[Ground], Ultimate.EffectNumber);
        Strike(Ultimate, 360, then: [Taunt]);
    }

    public override bool checkDeathDamageState()
    {
        if (UsePassive() is not { } skill)
            return false;
        setDeathSheild(skill);
        return true;
    }

    /// <summary>A replayed battle tells when he was saved.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == KitSkill.Passive && Passive is { } skill)
            setDeathSheild(skill);
    }

    /// <summary>The wall takes what it can; what breaks it hurts him with the rest.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        var left = Now > mShieldTime ? 0 : mShieldReceiveNumber;
        if (hit.Damage < left)
        {
            mShieldReceiveNumber -= hit.Damage;
            return;
        }

        if (left > 0)
            onSkill3Exlopre();
        base.OnStruck(hit with { Damage = hit.Damage - left });
    }

    protected override void heroPassiveSkill(Skill skill) => AddLife(skill.EffectNumber);

    protected override void OnStep()
    {
        if (mShieldReceiveNumber > 0 && Now > mShieldTime)
            onSkill3Exlopre();
        mShield.SetActive(mShieldReceiveNumber > 0);
        base.OnStep();
        if (mSkillEffects[Ground] is { IsActive: true } ground)
            Each(EnemiesAround(ground, Ultimate.Range), Ultimate, WeakenBlows);
    }

    private static void WeakenBlows(ActorBase enemy, Skill skill) => ChangeAttack(enemy, skill, -skill.Damage, skill.CastTime);

    private void setDeathSheild(Skill skill) => Shield(
        this, "FrelmYukataPassiveSkillShield", mPassiveEffect, ShareOf(Info.MaxLife, skill.Damage), skill.EffectTime);

    /// <summary>However the wall ends, it bursts.</summary>
    private void onSkill3Exlopre()
    {
        mShieldReceiveNumber = 0;
        playSkillEffects(Burst);
        Each(Enemies(Two.Range), Two, Hurt, Upgraded(static (enemy, skill) => Stun(enemy, skill, skill.EffectNumber)));
    }
}
