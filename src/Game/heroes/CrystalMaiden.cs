using Engine;

namespace Game;

/// <summary>Freezes whoever comes near, and thinks more clearly after every spell.</summary>
public sealed partial class CrystalMaiden : HeroKit
{
    /// <summary>The ice around whom she locks in.</summary>
    public SceneObject mIceCoffin = null!;
    [Shown("playSkill2Effect", 1)]
    public SceneObject[] mSkill2Effects = [];
    [Shown("playSkill10Effect", 2)]
    public SceneObject mSkill10Effect = null!;

    public CrystalMaiden()
    {
        mActorHeight = 1.7f;
        HitPool = "CrystalMaiden";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, frostNova) { Range = 4, Mark = AimMark.Line, Reads = "param" },
            new(3, icecoffin) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime" },
            new(10, onBlizzard) { Range = 5, Mark = AimMark.Circle, Reads = "param" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    public override void onCastSkill()
    {
        if (mCurSkillID != 1)
            checkPassiveSkill();
        base.onCastSkill();
    }

    public override void commonRangeAttack() => Swing();

    /// <summary>Glides ahead, after those whom the cold has thrown back.</summary>
    public void startRush() => Leap(getForwardPositionByRange(One.Range));

    public void frostNova() => Strike(One, 120, push: 1, shake: Light, then: [ShowHit]);

    /// <summary>Locks everyone ahead into ice that hurts; without anybody there, the ice stands alone.</summary>
    public void icecoffin()
    {
        const string Pool = "CrystalMaiden_3";
        var skill = Two;
        var enemies = Enemies(skill.Range, 120, withInvisible: false);
        if (enemies.Count == 0)
        {
            PooledEffect.ShowFor(2, Pool, mIceCoffin, Battle.Root!, getForwardPositionByRange(3));
            return;
        }

        Shake(Light);
        foreach (var enemy in enemies)
        {
            if (IsImmune(enemy))
            {
                enemy.TrySetTarget(this);
                continue;
            }

            PooledEffect.ShowFor(skill.EffectTime, Pool, mIceCoffin, enemy.Object);
            Burn(enemy, skill);
        }
    }

    public void onBlizzard() => Strike(Ultimate, 360, withInvisible: false, shake: Light, then: [ShowHit]);

    /// <summary>More of her hits are critical for a while.</summary>
    private void checkPassiveSkill()
    {
        if (Passive is { } skill)
            SharpenEye(this, skill);
    }
}
