using ClientCore;
using Engine;

namespace Game;

/// <summary>Opens wounds, keeps them open, and lets them bleed out at once.</summary>
public sealed class TerrorBlade : HeroKit
{
    /// <summary>Shown on whom he has wounded.</summary>
    public SceneObject? mWoundEffect;

    public TerrorBlade()
    {
        CommonEffectTime = 2;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(4) { Reads = "damage effectNumber effectTime (percent)" },
        ];
    }

    public void onSkill2()
    {
        Shake(Light);
        Each(Enemies(One.Range, 120), One, Cut, Wound);
    }

    /// <summary>Where anybody bleeds already, the wounds open again, everyone else bleeds too, and he sees more clearly.</summary>
    public void onSkill3()
    {
        var skill = Two;
        var enemies = Enemies(skill.Range, 120);
        var smellsBlood = false;
        Shake(Light);
        foreach (var enemy in enemies)
        {
            Cut(enemy, skill);
            if (enemy.Get<dotState>() is not { } wounds)
                continue;
            wounds.refreshDotState();
            smellsBlood = true;
        }

        if (!smellsBlood)
            return;
        if (mSkillDict.TryGetValue(KitSkill.One, out var cut))
            Each(enemies.FindAll(static enemy => enemy.Get<dotState>() is null), cut, Wound);
        ChangeCriticals(this, skill, skill.EffectNumber, skill.EffectTime);
    }

    public void onSkill10()
    {
        Shake(Brief);
        Each(Enemies(Ultimate.Range, 120), Ultimate, Cut, BleedOut);
    }

    protected override void heroPassiveSkill(Skill skill) => AddCriticals(skill.Damage);

    /// <summary>His critical blows leave wounds.</summary>
    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (blow.IsCritical && Passive is { } skill)
            Wound(target, skill);
    }

    /// <summary>The hit of a skill. With the upgraded passive one it may turn critical, and then it leaves a wound too.</summary>
    private void Cut(ActorBase enemy, Skill skill)
    {
        if (Passive is not { IsUpgraded: true } passive)
            Hit(enemy, skill);
        else if (TryCritical(enemy, skill) && (mCurSkillID != KitSkill.Ultimate || enemy.Get<dotState>() is null))
            Wound(enemy, passive);
    }

    /// <summary>Bleeds once a second, by a share of his common attack.</summary>
    private void Wound(ActorBase enemy, Skill skill)
    {
        enemy.GetOrAdd<dotState>().setStateByCommonDamage(this, skill);
        if (enemy.Get<dotState>() is not null)
            PooledEffect.ShowFor(skill.EffectTime, "TerrorBlade_wound", mWoundEffect, enemy.Object);
    }

    /// <summary>All that the wounds would still have cost comes at once.</summary>
    private void BleedOut(ActorBase enemy, Skill skill)
    {
        if (enemy.Get<dotState>() is not { } wounds)
            return;
        var rest = 0;
        foreach (var (id, end) in wounds.mSkillIDByTime)
            rest += ShareOf(wounds.mSkillIDByDamage[id] * (int)(end - Now + 1), skill);
        wounds.onStateEnd();
        Hurt(enemy, skill, rest);
        ShowHit(enemy);
    }
}
