using ClientCore;
using Engine;

namespace Game;

/// <summary>Walks through her enemies, makes them look at her, and gains life from what should hurt.</summary>
public sealed class ElsobeValentine : HeroKit
{
    /// <summary>Where her heart bursts.</summary>
    public SceneObject mSkill3ExplorePosition = null!;

    /// <summary>Works while the effect that carries it shows.</summary>
    public ElsobeValentineSkill10 mSkill10Script = null!;
    public SceneObject mSkill10Shield = null!;

    public ElsobeValentine()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 4;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(10, onSkill10) { Range = 8, Mark = AimMark.Circle, Reads = "param effectTime castTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Begin(new Rush { Speed = 6, Meets = PushAside, EndsWithCast = true }, ahead: 6);

    public void onSkill3() => Run(processSkill3());

    public void onSkill10()
    {
        var skill = Ultimate;
        mSkill10Script.mSkill = skill;
        mSkill10Script.mTargetList.Clear();
        if (!skill.IsUpgraded)
            return;
        Show(mSkill10Shield, skill.CastTime);
        this.GetOrAdd<AllImmuneState>().setState(skill.CastTime);
    }

    /// <summary>Critical hits heal her once in a while.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        base.OnStruck(hit);
        if (hit.IsCritical && mIsAlive && UsePassive() is { } skill)
            onHeal(this, ShareOf(Info.MaxLife, skill.Damage), false, true, true);
    }

    /// <summary>The passive skill's effect number is a factor on both defences, per 10,000.</summary>
    protected override void heroPassiveSkill(Skill skill) => AddDefence(skill.EffectNumber - 10000);

    private void PushAside(ActorBase enemy)
    {
        var skill = One;
        Shake(Heavy);
        Hurt(enemy, skill, push: 2);
    }

    private IEnumerator<Wait?> processSkill3()
    {
        var skill = Two;
        yield return Wait.Seconds(0.9);
        var enemies = EnemiesAround(mSkill3ExplorePosition, 4);
        Strike(skill, enemies);
        Heal(this, skill.EffectNumber * enemies.Count);
    }
}
