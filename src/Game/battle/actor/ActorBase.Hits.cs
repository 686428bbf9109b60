/*
 * Every form of hit is packed into a HitInfo and goes through the virtual onHit, which tests for a
 * blind miss, and then OnStruck, which does the rest. OnStruck works in a fixed order: resistance
 * and a protector first, then the record, marks and retaliation, then immunity and absorption, and
 * only then the loss of life and death or recoil. A step may start further hits, on this unit too,
 * so the flags in HitInfo keep redirected and reflected hits from going round in circles. The
 * unit's fields and attached states are shared by these steps, and several are used up as they are
 * asked.
 */
using System.Numerics;
using ClientCore;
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

    /// <summary>
    /// Skips IsImmuneTo altogether, so no counted immunity is spent either. Buildings and passive
    /// skills can still stop the hit.
    /// </summary>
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

    /// <summary>
    /// bSpecial marks the hit as reflected, which keeps StrikeBack from answering it. bDotHit keeps
    /// OnStruck from recording it.
    /// </summary>
    public void onHit(
        ActorBase? actor, int nSkillID, bool bSkillHit, int nDamage, bool bCritical, bool bHitBack, float fHitBack,
        bool bFall, bool bDamageTower, bool bSpecial, bool bDotHit) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, DamagesTowers = bDamageTower,
            IsReflected = bSpecial, IsOverTime = bDotHit, Entry = HitEntry.Full,
        });

    /// <summary>
    /// The order of the parameters differs from onHit: bSkillHit comes before nSkillID, and
    /// bDamageTower before bCritical. No record is made on this path.
    /// </summary>
    public void onDotHitEx(
        ActorBase? actor, bool bSkillHit, int nSkillID, int nDamage, bool bDamageTower, bool bCritical, bool bHitBack,
        float fHitBack, bool bFall) => onHit(new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, IsCritical = bCritical,
            HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall, DamagesTowers = bDamageTower,
            IsOverTime = true, Entry = HitEntry.OverTime,
        });

    /// <param name="nAttackCount">The casts that the attacker had made when it put the damage on.</param>
    public void onDotHit(ActorBase? actor, int nSkillID, int nAttackCount, int nDamage, bool bCritical, bool bFall)
    {
        var hit = new HitInfo
        {
            Attacker = actor, SkillID = nSkillID, IsSkillHit = true, Damage = nDamage, IsCritical = bCritical,
            Falls = bFall, IsOverTime = true, Entry = HitEntry.CountedOverTime,
        };
        // OnStruck leaves hits over time unrecorded, so the record is made here, with the cast
        // count of the moment the damage was put on. It is made even if the hit then misses, and
        // holds the damage before camp resistance.
        Record(hit, nAttackCount, nDamage);
        onHit(hit);
    }

    /// <summary>Takes a hit, unless it misses. All forms end here.</summary>
    public virtual void onHit(in HitInfo hit)
    {
        var attacker = hit.Attacker.OrNone();
        // Comes first, so that a blind miss leaves hitFromActor and everything in OnStruck
        // untouched.
        if (MissesBlindly(attacker))
            return;
        // The first attacker is kept for as long as it lives; later ones replace it only once it
        // is gone or dead.
        if (hitFromActor is not { mIsAlive: true })
            hitFromActor = attacker;
        // Without a current battle the hit still counts; only a paused one holds it off.
        if (mIsAlive && Battle.Current is not { IsPaused: true })
            OnStruck(hit);
    }

    /// <summary>The attack value with all that raises it. Asking changes nothing.</summary>
    public int getCurDamage() => AttackWith(Get<damageIncreaseNumCountState>()?.Number ?? 0);

    /// <summary>Shows the effect of a hit on the unit.</summary>
    public void playOtherHitEffect(string szPath, SceneObject? effect) => playOtherHitEffect(szPath, effect, 1);

    /// <inheritdoc cref="playOtherHitEffect(string, SceneObject?)"/>
    public void playOtherHitEffect(string szPath, SceneObject? effect, float seconds) =>
        PooledEffect.ShowFor(seconds, szPath, effect, Battle.Root!, PlaceOfHits());

    /// <summary>The attack value with all that raises it and a bonus that lasts for some blows.</summary>
    internal int AttackWith(int countedBonus)
    {
        // The order matters: the first factor raises only the base, the partner's factor also the
        // flat bonuses. With 1000 damage, a factor of 1.25, bonuses of 50 and 30 and a partner's
        // factor of 1.5, it is 1250, then 1330, then 1995.
        var attack = Info.Damage;
        if (Get<damageIncreaseState>() is { } increase)
            attack = (int)(increase.increasePer * attack);
        attack += (Get<damageIncreaseNumState>()?.number ?? 0) + countedBonus;
        return Get<vaeloDorvelIncreaseState>() is { } partner ? (int)(partner.increasePer * attack) : attack;
    }

    /// <summary>
    /// A hit has reached the unit. A kit may answer, change or take it before the base does the rest; one that does so only with
    /// some forms looks at <see cref="HitInfo.Entry"/>.
    /// </summary>
    protected virtual void OnStruck(in HitInfo hit)
    {
        var attacker = hit.Attacker.OrNone();
        var damage = ResistByCamp(hit.Damage);
        var dungeon = Battle.Current?.Dungeon;
        mForceAttackGuard = null;
        onFisrtAttackOrHit();
        // The protector gets the damage already lowered by this unit's camp resistance. It must
        // stay ahead of the record and the life loss, which a handed-on hit skips here.
        if (HandOn(hit, damage))
            return;
        if (!hit.IsOverTime && mType != ActorType.AT_EnemyTower)
            Record(hit, attacker?.skillCount ?? 0, damage);
        // Comes after the record, which therefore keeps the full damage.
        if (ironDefenseState)
            damage = 1;
        if (isPuppetTarget || mIsSpirite || Global.isPvPBattle || Global.isDungeonOver)
            return;

        // Resistance may have rounded the damage down to 0; a hit counts for at least 1 here. The
        // poison's factor is applied later and may bring it below 1 again, which ends the hit
        // further down.
        damage = Math.Max(1, damage);
        ExplodeMark();
        if (Get<BloodPoison>() is { } bloodPoison)
            damage = (int)(damage * bloodPoison.mEffectNum);
        TrySetTarget(attacker);
        OnFirstJoinFight();
        NoticeTowerOnSelfBeHit(attacker, 20);
        // Targeting, calls for help and striking back come before the immunity test, so a unit
        // that takes no damage still reacts to its attacker.
        StrikeBack(hit, attacker, damage);
        if (attacker is { IsPlayerSide: true })
            Get<AIOnCharacter>()?.NoticeAroundBeAttacked(attacker, 12);
        // The tests run from left to right and stop at the first that holds. A hit stopped by
        // immunity or by a building therefore neither rolls for passive skills nor starts their
        // cooldowns.
        if (!hit.IgnoresImmunity && IsImmuneTo(hit.IsSkillHit) || IsBuilding && !hit.DamagesTowers ||
            IsStoppedByPassive(hit.IsSkillHit))
            return;
        Get<relifeSkillState>()?.onStateEnd();
        damage = Absorb(damage);
        // What the hit has set off so far may have killed the unit already.
        if (damage < 1 || !mIsAlive)
            return;

        ShareWithLinked(damage);
        // LoseLife returns the damage that the life steal, the reports and the number on screen go
        // by, so it must run before them.
        damage = LoseLife(attacker, damage);
        Battle.Tell(attacker, DeedKind.Hits, this, damage);
        attacker?.checkHitStealLife(attacker, this, damage);
        TellWounds(dungeon, damage);
        ShowNumber(attacker, damage, hit);
        // Stands before the life is sent, shown and tested, so that all of these see its outcome.
        ResistDeath(attacker);
        SendHpToEndlessTowerData();
        ShowLife();
        ShowTowerLife(attacker);
        if (Info.Life < 1)
            Die(attacker);
        else
            Recoil(hit, attacker);
        this.GetOrAdd<hitAnim>().Flash();
    }

    /// <summary>Calls the nearest tower of the map for help.</summary>
    protected void NoticeTowerOnSelfBeHit(ActorBase? AttackTarget, float distance)
    {
        if (Global.isPvPBattle || AttackTarget is not { IsHero: true } || Battle.Current?.Dungeon is not { } dungeon)
            return;
        SceneObject? nearest = null;
        Look(dungeon.mLeftTower);
        Look(dungeon.mRightTower);
        nearest?.Get<DungeonTower>()?.onOurHeroBeAttack(AttackTarget);

        // Each nearer tower shrinks the distance that the next must beat. From 20, a tower at 15
        // is taken and then one at 12 replaces it. A tower that is gone counts as exactly at the
        // limit and loses the strict comparison.
        void Look(IReadOnlyList<SceneObject> towers)
        {
            for (var i = 0; i < towers.Count; i++)
            {
                var away = towers[i].Exists() ? Vector3.Distance(towers[i].Position, Object.Position) : distance;
                if (away < distance)
                    (nearest, distance) = (towers[i], away);
            }
        }
    }

    /// <summary>The first attack or hit of the placement lights the fuse of units that explode.</summary>
    protected void onFisrtAttackOrHit()
    {
        if (!bFirstAttackOrHit)
            return;
        // Cleared before the test for a PvP battle, so the first blow is used up there too.
        bFirstAttackOrHit = false;
        // The battle server lights it by itself.
        if (Global.isPvPBattle)
            return;
        foreach (var skill in mSkillDict.Values)
        {
            if (skill.SkillType != Skill.Type.T_SelfExplode)
                continue;
            // Only one fuse is kept: with several such skills, each stops the one before and the
            // last burns on.
            Stop(selfExplodeCoroutine);
            selfExplodeCoroutine = Run(selfExplode(skill));
        }
    }

    /// <summary>
    /// The state sits on the attacker and its number is in ten-thousandths: 3000 misses on rolls 0
    /// to 2999, which is 30%. A must-hit state on the attacker overrules it. Both sides are told of
    /// a miss.
    /// </summary>
    private bool MissesBlindly(ActorBase? attacker)
    {
        if (attacker?.Get<BlingdingState>() is not { } blind || attacker.Get<mustHitState>() is not null ||
            Runtime.Random.Next(10000) >= blind.mBlingdingNumber)
            return false;
        attacker.onMiss(Object);
        onDodgedHit(attacker);
        return true;
    }

    /// <summary>
    /// The technology is found by adding the camp's number to the first resist entry, so both enums
    /// must keep the same order. Resistance is in ten-thousandths: 2500 turns 200 damage into 150.
    /// Without an entry the damage stays as it is.
    /// </summary>
    private int ResistByCamp(int damage) =>
        IsPlayerSide && mCardCampType is > Card.CampType.CT_Unknown and < Card.CampType.CT_Count &&
        Global.technologies.TryGetValue(
            VesmarSearch.TechnologyType.TT_CampType_0_Resist + (int)mCardCampType, out var resistance)
            ? (int)((10000 - resistance) / 10000f * damage)
            : damage;

    /// <summary>Lets the unit's protector take the hit.</summary>
    private bool HandOn(in HitInfo hit, int damage)
    {
        // A hit is handed on once only; otherwise two units that protect each other would pass it
        // back and forth without end.
        if (hit.IsRedirected)
            return false;
        if (mOnHitChangeActor is { mIsAlive: true } protector && protector != this && protector.mOnHitChangeTime > Now)
        {
            // Marked as over time, the hit is not recorded by the protector. The protector's own
            // immunity applies, and it may strike back, since the reflected flag is cleared.
            protector.onHit(hit with
            {
                Damage = damage,
                IsReflected = false,
                IsOverTime = true,
                IsRedirected = true,
                IgnoresImmunity = false,
                Entry = HitEntry.OverTime,
            });
            return true;
        }

        // Reached when the protector is missing, dead, the unit itself or out of time, so the
        // stale link is dropped.
        mOnHitChangeActor = null;
        return false;
    }

    /// <summary>Keeps what a hit of the player's side was made of, for the server to verify.</summary>
    private void Record(in HitInfo hit, int casts, int damage)
    {
        if (hit.Attacker.OrNone() is not { IsPlayerSide: true } attacker)
            return;
        var record = GameManager.Instance.TakeRecord();
        record.mTime = Now;
        record.mAttackId = casts;
        record.mAttackerId = attacker.mCardID;
        record.mDefenderId = mCardID;
        record.mSkillId = hit.SkillID;
        // A base damage carried by the hit wins over the attacker's present attack value, which
        // may have changed since the cast.
        record.mBaseDamage = hit.BaseDamage ?? attacker.getCurDamage();
        record.mDefense = Info.DefenceAgainst(attacker.Info.Job);
        record.mDamageAmplify = attacker.Info.DamageAmplify;
        record.mDamageResist = Info.DamageResist;
        record.mDamageAmplifyEx = attacker.Info.DamageAmplifyEx;
        record.mDamageResistEx = Info.DamageResistEx;
        record.mCritical = hit.IsCritical ? attacker.CriticalFactor : 1;
        record.mFinalDamage = damage;
        GameManager.Instance.setSingleRecord(record);
    }

    /// <summary>A marked unit explodes when it is hit, and so does everybody around it.</summary>
    private void ExplodeMark()
    {
        var mark = Get<hitAndExplodeState>();
        if (mark?.mCaster.OrNone() is not { } caster || mark.mSkill is not { } skill)
            return;
        if (!mark.mIsHited)
        {
            // Must be set before the explosions: they hit through onHit, and a hit on this unit
            // comes back into this method, where the flag keeps it from exploding again.
            mark.mIsHited = true;
            if (skill.Percent > 0)
            {
                foreach (var near in onSelectTargetByType(
                    Object, caster.mType, skill.Percent, -1, true, 360, true, false, true))
                    Explode(near.Get<ActorBase>());
            }
            else
            {
                Explode(this);
            }
        }

        mark.onStateEnd();

        void Explode(ActorBase? unit)
        {
            var share = skill.EffectNumber / 10000;
            unit?.onHit(
                caster, skill.ID, true, (int)(share * SkillManager.Instance.getSkillDamage(caster, skill, unit.Info)),
                false, false, 1, true);
        }
    }

    /// <summary>
    /// Blows of 10 or less are not answered, 11 is. The answer is a share of the attacker's maximum
    /// life, whatever the size of the blow, and is marked as reflected so that two such units don't
    /// answer each other forever.
    /// </summary>
    private void StrikeBack(in HitInfo hit, ActorBase? attacker, int damage)
    {
        if (mIsLinkState || hit.IsReflected || damage <= 10 || attacker is null || attacker.Object == Object ||
            Get<reboundDamageState>() is not { } rebound)
            return;
        attacker.onHit(new HitInfo
        {
            Attacker = this, SkillID = rebound.mSkillID, IsSkillHit = true,
            Damage = (int)(rebound.EffectNumber / 10000 * attacker.Info.MaxLife), HitBackDistance = 0,
            DamagesTowers = true, IsReflected = true,
        });
    }

    private bool IsImmuneTo(bool isSkillHit)
    {
        // The counted immunity covers both kinds of hit and is spent first, even while a lasting
        // immunity would have stopped the hit anyway.
        if (mHitImmuneCount > 0)
        {
            mHitImmuneCount--;
            return true;
        }

        if (mIsAllStateImmune || (isSkillHit ? mIsSkillImmune : mIsPhysicalImmune || mIsBlockAttackState))
            return true;
        // This second count is for skill hits only and is touched only when no lasting immunity
        // applies.
        if (!isSkillHit || Get<skiImmuneCountState>() is not { mImmCount: > 0 } counted)
            return false;
        counted.mImmCount--;
        return true;
    }

    private bool IsStoppedByPassive(bool isSkillHit)
    {
        foreach (var skill in mExtraSkills)
        {
            switch (skill.SkillType)
            {
                // The first skill that stops the hit ends the loop, so those after it neither roll
                // nor start their cooldowns.
                case Skill.Type.T_PassiveTriggerBlock when !isSkillHit && IsSetOffByHit(skill, rolls: true):
                case Skill.Type.T_PassiveTriggerSkiImm when isSkillHit && IsSetOffByHit(skill, rolls: false):
                    return true;
                // Grants immunities for the time to come; the present hit has passed IsImmuneTo
                // already and goes on.
                case Skill.Type.T_PassiveTriggerImm when IsSetOffByHit(skill, rolls: true):
                    this.GetOrAdd<phyImmuneState>().setState(skill.EffectTime);
                    this.GetOrAdd<skiImmuneState>().setState(skill.EffectTime);
                    this.GetOrAdd<stateImmuneState>().setState(skill.EffectTime);
                    break;
                case Skill.Type.T_PassiveHiddenWeaknesses when IsSetOffByHit(skill, rolls: true):
                    Info.Life += (int)(skill.EffectNumber * Info.RealMaxLife / 10000);
                    break;
            }
        }

        return false;
    }

    private bool IsSetOffByHit(Skill skill, bool rolls)
    {
        // CurColdDown is the time at which the cooldown ends. The roll is 1 to 9999 and must be
        // below Percent, so 5000 succeeds on 1 to 4999. A failed roll starts no cooldown, and the
        // next hit may try again.
        if (Now <= skill.CurColdDown || rolls && Runtime.Random.Next(1, 10000) >= skill.Percent)
            return false;
        skill.CurColdDown = Now + skill.ColdDown;
        return true;
    }

    /// <summary>Where hits show: a little in front of the unit, seen from the camera.</summary>
    private Vector3 PlaceOfHits()
    {
        // Without a point for hits, half the unit's height above its position serves.
        if (mHitPos.OrNone() is not { } point)
            return Object.Position + Vector3.UnitY * Stature / 2;
        return SceneManager.Instance.mGameCamera.OrNone() is { } camera
            ? point.Position + (camera.Object.Position - point.Position).Unit()
            : point.Position;
    }
}
