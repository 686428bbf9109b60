using Engine;

namespace Game;

/// <summary>One half of him strikes, the other half lives on it: as a shield, for his friends, and in the end on his enemies' blows.</summary>
public sealed class GrellanBredlowHalf : HeroKit
{
    /// <summary>Until when blows heal him.</summary>
    private float immStateTime;

    /// <summary>The looks of his shield.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public GrellanBredlowHalf()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onSkillOne) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkillTwo) { Range = 5, Mark = AimMark.Line, Reads = "param effectNumber effectTime (effectRange)" },
            new(10, onSkillThree) { Range = 5, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Range = 30, Aura = LendThirstAndLuck, Reads = "damage effectNumber (percent)" },
        ];
    }

    /// <summary>A part of what he deals becomes a shield.</summary>
    public void onSkillOne()
    {
        var skill = One;
        var total = 0;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            total += Hit(enemy, skill);
            ShowHit(enemy);
        }

        if (total > 0)
            Shield(this, "HeroPassiveShield_GrellanBredlowHalf", mPassiveShieldEffect, ShareOf(total, skill), skill.EffectTime);
    }

    /// <summary>Called by the clip of his second skill, before the blow.</summary>
    public void startRush() => Begin(new Rush { Reach = Two.EffectRange, Meets = Ram }, ahead: 6);

    /// <summary>The blow that ends his run, after which he strikes faster.</summary>
    public void onSkillTwo()
    {
        onRushEnd();
        Strike(Two, 120, shake: Light, then: [ShowHit]);
        HastenBlows(this, Two);
    }

    /// <summary>For a while blows heal him.</summary>
    public void onSkillThree()
    {
        Strike(Ultimate, 120, shake: Light, then: [ShowHit]);
        var skill = Ultimate;
        immStateTime = Now + skill.EffectTime;
        addBuffToList(skill.ID, skill.EffectTime, false, true);
        Show(mSkillEffects[3], skill.EffectTime);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        if (Now <= immStateTime)
            onHeal(this, hit.Damage, false, true, true);
        else
            base.OnStruck(hit);
    }

    private void Ram(ActorBase enemy)
    {
        Shake(Heavy);
        Hit(enemy, Two, push: 3);
    }
}
