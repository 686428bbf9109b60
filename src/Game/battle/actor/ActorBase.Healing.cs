using ClientCore;
using Engine;

namespace Game;

// Whether attacks land, how hard, and what heals do.
public partial class ActorBase
{
    /// <summary>Asked of the attacker. A target that escapes is told.</summary>
    public bool getMiss(ActorBase target)
    {
        if (Global.isPvPBattle || target.mType == ActorType.AT_Wreck || Get<mustHitState>() is not null || AlwaysHits())
            return false;
        var roll = Runtime.Random.Next(10000);
        var rate = Info.HitRate;
        if (Get<hitRateState>() is { } aim)
            rate = (int)((1 + aim.Effect / 10000f) * rate);
        rate -= (Get<missState>()?.Effect ?? 0) + (target.Get<dodgeState>()?.Effect ?? 0) + target.Info.DodgeRate / 2;
        if (roll < rate)
            return false;
        target.onDodgedHit(this);
        return true;

        bool AlwaysHits()
        {
            foreach (var skill in mExtraSkills)
            {
                if (skill.SkillType == Skill.Type.T_PassiveMustHit)
                    return true;
            }

            return false;
        }
    }

    /// <summary>What a critical hit of the unit multiplies.</summary>
    protected float CriticalFactor => Math.Max(1, 1 + Info.CriticalMulti / 10000f);

    /// <summary>What the target wears makes it harder to hit critically.</summary>
    protected int CriticalRateAgainst(SceneObject? target) => Info.CriticalRate - (target?.Get<ActorBase>()?.Info.AntiCritical ?? 0);

    /// <summary>Asked of the attacker; sets the factor of a critical hit.</summary>
    public virtual bool getCritical(ref float critical, SceneObject? target)
    {
        if (Global.isPvPBattle)
            return false;
        if (!mIsCriticalState)
        {
            critical = 1;
            if (Runtime.Random.Next(10000) >= CriticalRateAgainst(target) - (target?.Get<antiCriticalRate>()?.mAntiNumber ?? 0))
                return false;
        }

        critical = CriticalFactor;
        OnCritical(target);
        return true;
    }

    /// <summary>Shows that an attack of this unit missed.</summary>
    public void onMiss(SceneObject target)
    {
        Battle.Tell(this, DeedKind.Misses, target.Get<ActorBase>());
        GameManager.Instance.mFightFontUI?.setMiss(target);
    }

    /// <param name="actor">The healer, or none.</param>
    /// <param name="castFromHit">A hit steals the life.</param>
    /// <param name="checkHealCondition">Counts for the dungeon's condition about heals.</param>
    public void onHeal(ActorBase? actor, int nHeal, bool bCritical, bool castFromHit, bool checkHealCondition)
    {
        if (Global.isPvPBattle || Global.isDungeonOver || mIsSpirite || !mIsAlive || mPreventHeal || mIsMobaMode && !mIsHero ||
            IsPoisoned(nHeal, castFromHit) || Get<forbiddenHealState>() is not null)
            return;

        // The server keeps the life of a guild's boss, and hears only of wounds.
        if (mIsBoss && Battle.Current?.GuildDungeon is not null)
            return;
        if (Get<reduceHeal>() is { } reduction)
            nHeal = (int)((1 - reduction.StateEffect) * nHeal);
        if (nHeal < 1)
            return;
        actor = actor.OrNone();
        if (actor is { IsPlayerSide: true })
            GameManager.Instance.mFightFontUI?.setHeal(nHeal, Object, bCritical);
        onReceiveHeal(nHeal);
        if (Info.Life >= Info.MaxLife)
            return;

        Info.Life = Math.Min(Info.Life + nHeal, Info.MaxLife);
        Battle.Tell(actor, DeedKind.Heals, this, nHeal);
        if (actor is not null)
            Count(actor, healed: nHeal);
        SendHpToEndlessTowerData();
        ShowLife();
        if (checkHealCondition && IsPlayerSide && Battle.Current?.Dungeon is { } dungeon)
            dungeon.mIsHealed = true;
        onHealCallBack(nHeal);
    }

    /// <summary>Whether an effect takes hold of a target of that level.</summary>
    public static bool isAttenuation(int nTargetLevel, int nSelfLevel, float fParm) =>
        1 + fParm / -10000 * ((nTargetLevel - nSelfLevel) / 100f) > Runtime.Current.Random.NextSingle();

    /// <summary>A poisoned unit gains nothing: its poison grows stronger, or the heal hurts.</summary>
    private bool IsPoisoned(int heal, bool castFromHit)
    {
        if (Get<BloodPoison>() is { } poison)
        {
            if (!castFromHit)
            {
                poison.setState(
                    this, poison.mCaster, poison.mSkillID, poison.mEffectTime, poison.mEffectNum, poison.mRefreshDamage);
            }

            return true;
        }

        if (Get<BloodPoisonHigh>() is not { } strong)
            return false;
        if (!castFromHit)
            onDotHitEx(this, true, -1, (int)(strong.mEffectNum * heal / 10000), false, false, false, 1, true);
        return true;
    }
}
