using ClientCore;
using Engine;

namespace Game;

/// <summary>Holds court: her blades summon, her voice sentences, and nobody heals afterwards.</summary>
public sealed partial class QueenOfPain : HeroKit
{
    /// <summary>How far her voice strikes.</summary>
    private const float Earshot = 4;

    [Shown("playSkillOneEffect", 2)]
    public SceneObject mSkillOneEffect = null!;

    /// <summary>Shown on whom her first skill wounds.</summary>
    public SceneObject mSkillOneDebuff = null!;
    [Shown("playSkillTwoEffect", 1)]
    public SceneObject mSkillTwoEffect = null!;
    public SceneObject mSkillTwoEffectBurst = null!;

    /// <summary>The waves of her ultimate.</summary>
    [Shown("playSkillThreeEffect", 1)]
    public SceneObject[] mSnoicWave = [];

    public QueenOfPain()
    {
        mActorHeight = 1.7f;
        HitPool = "QueenOfPain";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onShadowStrike) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onScreamOfPain) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime" },
            new(10) { Range = Earshot, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Reads = "param effectTime percent" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    /// <summary>The last blow strikes everyone in front.</summary>
    public override void commonRangeAttack() => Sweep(1, falls: true);

    /// <summary>Leaves pain, heavy feet and thin armour.</summary>
    public void onShadowStrike()
    {
        Shake(Light);
        Each(Enemies(One.Range, 90, withInvisible: false), One, Hurt, Burn, Numb, OpenArmour, ShowWound);
    }

    /// <summary>Called by the clip of her second skill: glides ahead.</summary>
    public void startRush() => Leap(getForwardPositionByRange(Two.Range));

    /// <summary>Strikes all around. Whoever hears it brings her ultimate closer.</summary>
    public void onScreamOfPain()
    {
        Shake(Light);
        Show(mSkillTwoEffectBurst, 1);
        if (Strike(Two, Enemies(Earshot, withInvisible: false)).Count > 0 && mSkillDict.ContainsKey(KitSkill.Ultimate))
            ShortenRest(this, KitSkill.Ultimate, Two.EffectTime);
    }

    /// <summary>Called by the clip of her ultimate for every wave.</summary>
    /// <param name="nDegree">How wide the wave opens.</param>
    public void oneSnoicAttack(int nDegree)
    {
        Shake(Light);
        Each(Enemies(Earshot, nDegree), Ultimate, Hurt, Condemn);
    }

    /// <summary>Now and then a blow leaves pain.</summary>
    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (UsePassive(byChance: true) is { } skill && !target.IsBuilding)
            Burn(target, skill);
    }

    /// <summary>Without an icon: the skill shows one already.</summary>
    private void OpenArmour(ActorBase enemy, Skill skill) => enemy.GetOrAdd<defenseState>()
        .setState(this, -1, -skill.EffectNumber, skill.EffectTime, false, true, false);

    private void ShowWound(ActorBase enemy, Skill skill) =>
        PooledEffect.ShowFor(skill.EffectTime, $"{Object.Name}_{KitSkill.One}", mSkillOneDebuff, enemy.Object);

    private static void Condemn(ActorBase enemy, Skill skill)
    {
        if (skill.EffectTime > 0)
            ForbidHeals(enemy, skill);
    }
}
