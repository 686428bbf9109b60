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
            new(2, onBloodRage) { Range = 2, Mark = AimMark.Circle, IsCastInPlace = true },
            new(3, onBloodRite) { Range = 8, Mark = AimMark.Half },
            new(10, onRupture) { Range = 3, Mark = AimMark.Circle },
        ];
    }

    /// <summary>What his passive skill takes off the defence of whom he strikes.</summary>
    private int Piercing => mSkillDict.TryGetValue(4, out var skill) ? ShareOf(Info.Damage, skill) : 0;

    public override void commonAttack() => Blow(0.6f, falls: true, shakes: false);

    /// <summary>Strikes all around, then strikes harder and runs faster; higher levels also attack faster.</summary>
    public void onBloodRage()
    {
        Shake(0.2f, 0.1f, 2);
        Strike(2, 360, ShowHit);
        var skill = mSkillDict[2];
        this.GetOrAdd<damageIncreaseState>().setState(skill.ID, skill.EffectTime, skill.CastTime, false, true, false);
        this.GetOrAdd<OffsetMoveSpeedPerState>().setState(-skill.EffectNumber, skill.EffectTime, true, false, null, 0, "");
        if (skill.Damage >= 1)
            this.GetOrAdd<OffsetAttackSpeedPerState>().setState(-skill.EffectDamage, skill.EffectTime, false, true, null, 0, "");
    }

    public void onBloodRite()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, ShowHit, static (enemy, skill) => enemy.GetOrAdd<forbiddenState>().setState(skill.ID, skill.EffectTime, true));
    }

    /// <summary>Strikes all around, perhaps slows, and opens a wound on the one whom he aimed at.</summary>
    public void onRupture()
    {
        Shake(0.2f, 0.3f, 2);
        var skill = mSkillDict[10];
        Strike(skill, Enemies(skill.Range, withTowers: true), ShowHit, Upgraded(static (enemy, skill) =>
            enemy.GetOrAdd<OffsetMoveSpeedPerState>().setState(skill.Damage, skill.CastTime, true, false, null, 0, "")));
        if (SkillTarget is not { } prey)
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
