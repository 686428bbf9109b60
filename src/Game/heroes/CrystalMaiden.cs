using Engine;

namespace Game;

/// <summary>Freezes whoever comes near, and thinks more clearly after every spell.</summary>
public sealed class CrystalMaiden : HeroKit
{
    /// <summary>The ice around whom she locks in.</summary>
    public SceneObject mIceCoffin = null!;
    public SceneObject[] mSkill2Effects = [];
    public SceneObject mSkill10Effect = null!;

    public CrystalMaiden()
    {
        mActorHeight = 1.7f;
        HitPool = "CrystalMaiden";
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, frostNova) { Range = 4, Mark = AimMark.Line },
            new(3, icecoffin) { Range = 6, Mark = AimMark.Half },
            new(10, onBlizzard) { Range = 5, Mark = AimMark.Circle },
        ];
    }

    public override void onCastSkill()
    {
        if (mCurSkillID != 1)
            checkPassiveSkill();
        base.onCastSkill();
    }

    public override void commonRangeAttack()
    {
        Shake(0.2f, 0.3f, 2);
        Blow(1, falls: true, shakes: false);
    }

    /// <summary>Glides ahead before the cold breaks out.</summary>
    public void startRush()
    {
        if (!Global.isPvPBattle)
            Leap(getForwardPositionByRange(mSkillDict[2].Range));
    }

    public void frostNova()
    {
        var skill = mSkillDict[2];
        Shake(0.2f, 0.3f, 2);
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
        }
    }

    /// <summary>Locks everyone ahead into ice that hurts; without anybody there, the ice stands alone.</summary>
    public void icecoffin()
    {
        const string Pool = "CrystalMaiden_3";
        var skill = mSkillDict[3];
        var enemies = Enemies(skill.Range, 120, withInvisible: false);
        if (enemies.Count == 0)
        {
            PooledEffect.ShowFor(2, Pool, mIceCoffin, Battle.Root!, getForwardPositionByRange(3));
            return;
        }

        Shake(0.2f, 0.3f, 2);
        foreach (var enemy in enemies)
        {
            if (enemy.mIsSkillImmune || enemy.mIsStateImmune || enemy.mIsAllStateImmune)
            {
                enemy.TrySetTarget(this);
                continue;
            }

            PooledEffect.ShowFor(skill.EffectTime, Pool, mIceCoffin, enemy.Object);
            if (!Global.isPvPBattle)
                Burn(enemy, skill);
        }
    }

    public void onBlizzard()
    {
        var skill = mSkillDict[10];
        Shake(0.2f, 0.3f, 2);
        Strike(skill, Enemies(skill.Range, withInvisible: false), ShowHit);
    }

    // Clips call these.
    public void playSkill2Effect(int nIdx) => Show(mSkill2Effects[nIdx], 1);

    public void playSkill10Effect() => Show(mSkill10Effect, 2);

    /// <summary>More of her hits are critical for a while.</summary>
    private void checkPassiveSkill()
    {
        if (mSkillDict.TryGetValue(4, out var skill))
            this.GetOrAdd<criticalRateState>().resetState(this, (int)skill.EffectNumber, skill.EffectTime, skill.ID, false);
    }
}
