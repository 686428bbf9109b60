using ClientCore;
using Engine;

namespace Game;

/// <summary>Strikes and is a step back before anyone answers. Inside his snow globe it is cold for enemies and warm for friends.</summary>
public sealed class VinskPelgrandChristmas : HeroKit
{
    private static readonly Rush backwards = new() { IsBackwards = true };

    /// <summary>The looks of the coats that he hands out.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public VinskPelgrandChristmas()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Circle, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Range = 30, Aura = Refresh, Reads = "damage effectNumber (percent)" },
        ];
    }

    /// <summary>The third of his skills' effects, which stays where it began.</summary>
    private SceneObject Globe => mSkillEffects[2];

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Stun]);

    /// <summary>Called by the clip of his first skill.</summary>
    public void startRush() => Begin(backwards, ahead: -4);

    /// <summary>Slows everyone inside the globe and may heal the friends there.</summary>
    public void onSkill3()
    {
        var skill = Two;
        Strike(skill, EnemiesAround(Globe, skill.Range, withTowers: true), shake: Light, then: [Slow]);
        if (!skill.IsUpgraded)
            return;
        foreach (var friend in FriendsAround(Globe, skill.Range))
            Heal(friend, HealOf(skill));
    }

    /// <summary>Shields everyone and goes on healing himself.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var friend in Friends(skill.Range))
            Shield(friend, "HeroPassiveShield_VPC", mPassiveShieldEffect, ShareOf(friend.Info.MaxLife, skill), skill.EffectTime);
        this.GetOrAdd<healByTime>().SetHealTime(skill.EffectTime, 1, HealOf(skill));
    }

    /// <summary>Friends need less time for their skills and, later, for their blows.</summary>
    private void Refresh(ActorBase friend, Skill skill)
    {
        ChangeRests(friend, skill, skill.EffectNumber, AuraTime);
        if (skill.IsUpgraded)
            ChangeAttackSpeed(friend, skill.Damage, AuraTime, isAura: true);
    }
}
