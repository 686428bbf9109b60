using ClientCore;
using Engine;

namespace Game;

/// <summary>Follows a trail faster and faster. Armour hardly matters to him, and his wounds jump on.</summary>
public sealed class BloodSeeker : HeroKit
{
    /// <summary>Shown on who bears the wound of his ultimate.</summary>
    public SceneObject mRuptureEffect = null!;

    public BloodSeeker()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onBloodRage)
            {
                Range = 2, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber effectDamage effectTime castTime (damage)",
            },
            new(3, onBloodRite) { Range = 8, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, onRupture) { Range = 3, Mark = AimMark.Circle, Reads = "param damage effectTime castTime (percent effectRange)" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    /// <summary>What his passive skill takes off the defence of whom he strikes.</summary>
    private int Piercing => Passive is { } skill ? ShareOf(Info.Damage, skill) : 0;

    public override void commonAttack() => Blow(0.6f, falls: true, shakes: false);

    /// <summary>Strikes all around, then strikes harder and runs faster; higher levels also attack faster.</summary>
    public void onBloodRage()
    {
        Strike(One, 360, shake: Brief, then: [ShowHit]);
        var skill = One;
        ChangeAttack(this, skill, skill.CastTime, skill.EffectTime);
        ChangePace(this, skill.EffectNumber, skill.EffectTime);
        if (skill.Damage >= 1)
            ChangeAttackSpeed(this, skill.EffectDamage, skill.EffectTime);
    }

    public void onBloodRite() => Strike(Two, 120, shake: Light, then: [ShowHit, Silence]);

    /// <summary>Strikes all around, perhaps slows, and opens a wound on the one whom he aimed at.</summary>
    public void onRupture()
    {
        var skill = Ultimate;
        Strike(skill, 360, withTowers: true, shake: Light, then: [ShowHit, Upgraded(static (enemy, skill) =>
            ChangePace(enemy, -skill.Damage, skill.CastTime))]);
        if (!Battle.IsDecidedHere || TargetOf(skill)?.Object is not { } prey)
            return;
        if (prey.Get<Rupture>() is { } wound)
        {
            wound.resetSkill(this, mType, skill, skillCount);
            return;
        }

        var path = $"{Object.Name}_10";
        prey.GetOrAdd<Rupture>().setSkill(
            this, mType, skill, GameManager.Instance.getActorEffect(path, mRuptureEffect, true), path, skillCount);
    }

    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID != 10 || !target.Exists())
            return;
        SkillTarget = target;
        onRupture();
    }

    protected override int CommonDamage(ActorBase target) => SkillManager.Instance.getDamage(this, Piercing, target.Info);

    protected override int DamageOf(Skill skill, ActorBase target) =>
        SkillManager.Instance.getSkillDamage(this, Piercing, skill, target.Info);
}
