using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Decides how fast the fight goes: his friends have their skills back sooner, his enemies later.</summary>
public sealed partial class EarthShaker : HeroKit
{
    private const int Earshot = 30;

    /// <summary>The crack in the ground.</summary>
    public SceneObject mFissureObj = null!;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Left("playCommonEffect", 1)]
    public SceneObject[] mCommonBlade = [];
    [Left("playSkill10SelfEffect", 2)]
    public SceneObject mEchoSlamSelf = null!;

    /// <summary>The ground where he stood when his ultimate began.</summary>
    public SceneObject mEchoSlam = null!;

    public EarthShaker()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onFissure) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectNumber effectTime (effectRange)" },
            new(3, onEnchantTotem) { Range = 5.5f, Mark = AimMark.Circle, Reads = "param effectNumber" },
            new(10, onEchoSlam) { Range = 6, Mark = AimMark.Half, IsCastInPlace = true, Reads = "param effectNumber effectTime targets" },
            new(4) { Range = Earshot, Aura = LendStrength, Reads = "damage effectNumber (percent)" },
        ];
    }

    public override void commonAttack()
    {
        if (Blow(0.6f, falls: false, shakes: false))
            Shake(new(0.1f, 0.2f, 2));
    }

    public override void commonRangeAttack()
    {
        if (Blow(1, falls: true, shakes: false))
            Shake(new(0.4f, 0.3f, 2));
    }

    /// <summary>A crack runs ahead, hurts and slows.</summary>
    public void onFissure()
    {
        var skill = One;
        Leave(mFissureObj, 2);
        Shake(Heavy);
        var crack = new SceneObject("crack", new SceneObject("fissure", Object)).Add<MoveForwardSkill>();
        crack.setEffect(Object, Vector3.UnitZ * skill.Range, mCommonHitEffect, 50, skill, false, 1, true);
        crack.setState(Object.Id, StateEffetType.SET_Slow, 0, skill.EffectNumber, skill.EffectTime, skill.ID, null, null, null);
    }

    /// <summary>Strikes all around, and all friends have their skills back sooner.</summary>
    public void onEnchantTotem()
    {
        var skill = Two;
        Shake(Heavy);
        foreach (var enemy in Enemies(skill.Range, withTowers: true))
        {
            var factor = 1f;
            var isCritical = getCritical(ref factor, enemy.Object);
            ShowHit(enemy);
            Hit(enemy, skill, push: 0.6f, factor: factor, isCritical: isCritical);
        }

        HastenRests(Earshot, resting => resting.ColdDown * skill.EffectNumber / 10000);
    }

    /// <summary>The ground ahead shakes again and again.</summary>
    public void onEchoSlam()
    {
        var skill = Ultimate;
        skill.EffectRange = 3;
        var path = $"{Object.Name}_10";
        PooledEffect.ShowFor(1, path, mEchoSlam, Battle.Root!, Object.Position);
        Object.Add<echoSlam>().setSkill(Object, skill, mCommonHitEffect, path + "b", skillCount);
    }

    public override bool onHeroPassiveSkill()
    {
        if (Passive is { IsUpgraded: true } skill)
            Pulse(() => Delay(skill), period: 1);
        return base.onHeroPassiveSkill();
    }

    private void Delay(Skill skill)
    {
        foreach (var enemy in Enemies(Earshot, withTowers: true))
            ChangeAttack(enemy, skill, -skill.Damage, 1, isAura: true);
    }
}
