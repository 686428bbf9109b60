using Engine;

namespace Game;

// How a hit reaches the unit and what becomes of it.
public partial class ActorBase
{
    public void onHit(
        ActorBase? actor, int nSkillID, bool bSkillHit, int nDamage, bool bCritical, bool bHitBack, float fHitBack,
        bool bFall) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, Entry = HitEntry.Direct,
        });

    public void onHitIgnoreImmune(
        ActorBase? actor, int nSkillID, bool bSkillHit, int nDamage, bool bCritical, bool bHitBack, float fHitBack,
        bool bFall) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, IgnoresImmunity = true,
            Entry = HitEntry.IgnoreImmune,
        });

    public void onHit(
        ActorBase? actor, int nSkillID, bool bSkillHit, int nDamage, bool bCritical, bool bHitBack, float fHitBack,
        bool bFall, bool bDamageTower) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, DamagesTowers = bDamageTower,
            Entry = HitEntry.DirectWithTowers,
        });

    public void onHit(
        ActorBase? actor, int nSkillID, bool bSkillHit, int nDamage, bool bCritical, bool bHitBack, float fHitBack,
        bool bFall, bool bDamageTower, bool bSpecial, bool bDotHit) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, DamagesTowers = bDamageTower,
            IsReflected = bSpecial, IsOverTime = bDotHit, Entry = HitEntry.Full,
        });

    public void onDotHitEx(
        ActorBase? actor, bool bSkillHit, int nSkillID, int nDamage, bool bDamageTower, bool bCritical, bool bHitBack,
        float fHitBack, bool bFall) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, DamagesTowers = bDamageTower,
            IsOverTime = true, Entry = HitEntry.OverTime,
        });

    /// <param name="nAttackCount">The casts that the attacker had made when it put the damage on.</param>
    public void onDotHit(ActorBase? actor, int nSkillID, int nAttackCount, int nDamage, bool bCritical, bool bFall) =>
        onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = true, Damage = nDamage, IsCritical = bCritical,
            Falls = bFall, IsOverTime = true, AttackCount = nAttackCount, Entry = HitEntry.CountedOverTime,
        });

    /// <summary>
    /// Takes a hit. All forms end here; a kit that answers only some of them looks at <see cref="HitInfo.Entry"/>.
    /// </summary>
    public virtual void onHit(in HitInfo hit)
    {
        if (!mIsAlive)
            return;
        var damage = Math.Max(1, hit.Damage);
        Info.Life -= damage;
        Battle.Tell(hit.Attacker, DeedKind.Hits, this, damage);
        mAnimator?.SetInt(_paramHashLife, Info.Life);
        mLifeBar?.setLifeBar(Info.Life, Info.MaxLife);
        if (Info.Life < 1)
            Die(hit.Attacker);
    }

    /// <summary>Called on the attacker with itself as the actor.</summary>
    public virtual void checkHitStealLife(ActorBase actor, ActorBase target, int nDamage)
    {
    }

    public virtual void SendHpToEndlessTowerData()
    {
    }

    /// <summary>The attack value with all that raises it. Asking changes nothing.</summary>
    public int getCurDamage() => Info.Damage;

    public void playOtherHitEffect(string szPath, SceneObject? effect)
    {
    }

    /// <summary>Calls the nearest tower of the map for help.</summary>
    protected void NoticeTowerOnSelfBeHit(ActorBase? AttackTarget, float distance)
    {
    }

    /// <summary>The first attack or hit of the placement lights the fuse of units that explode.</summary>
    protected void onFisrtAttackOrHit()
    {
    }
}
