using Engine;

namespace Game;

/// <summary>Sets fire to whatever stands before her, and to those beside it.</summary>
public sealed partial class LinaInverse : HeroKit
{
    private HashSet<SceneObject> mDragonSlaveList = [];

    /// <summary>The cast that the flames on their way belong to.</summary>
    private int mCurSkill1Count;

    /// <summary>Of skill 2. The third and the fourth are the flames, which tell whom they touch.</summary>
    [Left("playSkill1Effects", 2)]
    public SceneObject[] mDragonSlaves = [];
    public SceneObject mDragonSlaveHit = null!;
    [Left("playSkill3Effects", 1.5f)]
    public SceneObject[] mSkill3Effects = [];

    /// <summary>Of her ultimate; the third is the beam.</summary>
    [Left("playSkill10Effects", 2)]
    public SceneObject[] mSkill10Effects = [];

    public LinaInverse()
    {
        mActorHeight = 1.65f;
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onDragonSlave) { Range = 10, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime" },
            new(3, onLightStrikeArray) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onBlizzard) { Range = 10, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    public override void commonAttack()
    {
        base.commonAttack();
        onHeroPassiveSkill();
    }

    public override void commonRangeAttack()
    {
        base.commonRangeAttack();
        onHeroPassiveSkill();
    }

    /// <summary>Her common attacks burn everyone beside the target too.</summary>
    public override bool onHeroPassiveSkill()
    {
        if (mCurSkillID != 1 || Passive is not { } skill)
            return false;
        foreach (var enemy in Enemies(Info.AttackRange, 180, withInvisible: false))
        {
            if (enemy.Object != AttackTarget)
                BlowBeside(enemy, skill.EffectNumber / 10000, push: 1.6f);
        }

        return false;
    }

    /// <summary>Two flames run ahead.</summary>
    public void onDragonSlave()
    {
        mCurSkill1Count = skillCount;
        mDragonSlaveList.Clear();
        playSkill1Effects(2);
        playSkill1Effects(3);
        Shake(Heavy);
    }

    /// <summary>The flames stun and hurt each enemy once.</summary>
    public override void OnGameCollisionEnter(SceneObject obj)
    {
        if (!mSkillDict.TryGetValue(KitSkill.One, out var skill) || NewlyTouched(obj, mDragonSlaveList) is not { } enemy)
            return;
        Stun(enemy, skill);
        enemy.playOtherHitEffect($"{Object.Name}_2b", mDragonSlaveHit);
        enemy.onDotHit(this, skill.ID, mCurSkill1Count, DamageOf(skill, enemy), false, true);
    }

    /// <summary>A wall of fire throws back whoever is in front and protects her.</summary>
    public void onLightStrikeArray()
    {
        Strike(Two, 120, push: 1, shake: Heavy, then: [ShowHit]);
        Harden(this, Two);
    }

    /// <summary>A narrow beam; afterwards her critical hits are heavier for a while.</summary>
    public void onBlizzard()
    {
        var skill = Ultimate;
        playSkill10Effects(2);
        Strike(skill, 30, push: 1, shake: Heavy, then: [ShowHit]);
        if (skill.EffectTime > 0)
            ChangeCriticalDamage(this, skill, skill.EffectNumber, skill.EffectTime);
    }
}
