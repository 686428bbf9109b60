/*
 * Takes a landed hit through its steps on the unit that it strikes. Absorb cuts the damage down by
 * states and shields, LoseLife takes the rest from Info.Life and counts it, and ResistDeath may
 * lift a life below 1 again. These steps share Info.Life, so ResistDeath and the methods that tell
 * or show life only make sense once the loss is booked. ShareWithLinked passes damage on to linked
 * units, and Recoil moves or animates the one that was struck.
 */
using Engine;

namespace Game;

// What a hit that lands does: shields, loss of life, and who is told and shown.
public partial class ActorBase
{
    /// <summary>Called on the attacker with itself as the actor.</summary>
    public virtual void checkHitStealLife(ActorBase actor, ActorBase target, int nDamage)
    {
        // The sheet and the state add up in ten-thousandths: 1500 and 500 give 2000, so 300 damage
        // heals 60. An attacker whose own life is gone heals nothing.
        var share = Info.StealLife + (Get<stealLife>()?.StateEffect ?? 0);
        if (share > 0 && Info.Life > 0)
            actor.onHeal(actor, (int)(share / 10000f * nDamage), false, true, true);
    }

    public virtual void SendHpToEndlessTowerData()
    {
        // A vision is left out, or its life would be written to the team under the sheet's ID.
        if (IsPlayerSide && !mIsVision)
            Battle.Current?.EndlessTower?.ChangeTeamHp(Info.ID, Info.CardLife());
    }

    /// <summary>Adds to the statistics of the result page. In an arena both sides have theirs.</summary>
    private static void Count(ActorBase actor, int dealt = 0, int taken = 0, int healed = 0, int absorbed = 0)
    {
        var game = GameManager.Instance;
        var isArena = Battle.Current?.Errand.CountsBothSides == true;
        // Outside an arena enemies match neither branch and are not counted. In an arena whoever
        // is not AT_Enemy counts for the player's side.
        if (isArena && actor.mType == ActorType.AT_Enemy)
            game.setEnemyFightRecord(2, actor.mCardID, dealt, taken, healed, absorbed);
        else if (isArena || actor.IsPlayerSide)
            game.setSelfFightRecord(isArena ? 2 : 1, actor.mCardID, dealt, taken, healed, absorbed);
    }

    /// <returns>What is left of the damage; 0 when shields took it all.</returns>
    private int Absorb(int damage)
    {
        checkSpecialHeroShield(ref damage);
        if (damage < 1)
            return 0;
        // The two states count in opposite ways: this number is the share taken away, the next one
        // is the share that stays. A share of zero or less leaves no damage, which the check below
        // turns into an early end.
        if (Get<absorbDamageState>() is { } absorbs)
            damage = ShareOf(damage, 1 - absorbs.EffectNumber / 10000);
        if (Get<reduceDamageState>() is { } reduces)
            damage = ShareOf(damage, reduces.EffectNumber / 10000);
        if (damage < 1)
            return 0;
        // Without a shield manager the whole damage passes. Only what the manager takes is counted
        // as absorbed, not what the states took off before.
        var left = mDamageNegativeMgr.OrNone()?.DoHit(damage) ?? damage;
        Count(this, absorbed: damage - left);
        return left;

        // A hit that is only weakened still costs a life.
        static int ShareOf(int damage, float share) => share > 0 ? Math.Max(1, (int)(share * damage)) : 0;
    }

    private void ShareWithLinked(int damage)
    {
        if (!mIsLinkState || Get<LinkState>() is not { LinkObjDic.Count: > 0 } link)
            return;
        // A linked unit that is already the sponsor means that damage is on its way through this
        // link. Passing it on again would send it round in circles.
        foreach (var linked in link.LinkObjDic.Values)
        {
            if (linked.OrNone()?.Get<LinkState>() is { mIsLinkSponsor: true })
                return;
        }

        // Has to be set before the damage goes out, because linked units look for this mark to
        // know that they must not share in their turn.
        link.mIsLinkSponsor = true;
        link.DoLinkDamage(link.mCasterTpye, this, damage);
    }

    /// <returns>The damage to show.</returns>
    private int LoseLife(ActorBase? attacker, int damage)
    {
        preLoseLifeTime = Now;
        // In this mode a hit costs exactly one life whatever its damage, and nothing goes into the
        // statistics. The number shown is still the full damage.
        if (mIsMobaMode)
        {
            Info.Life--;
            return damage;
        }

        // Such an attacker's Damage is a share of the victim's full life and replaces the damage
        // passed in: 500 against 20000 life costs 1000, and never less than 1.
        if (attacker is { mIsMobaMode: true })
            damage = Math.Max(1, (int)(attacker.Info.Damage / 10000f * Info.MaxLife));
        // Life may fall below zero here, and the statistics take the whole damage: 100 against a
        // life of 30 leaves -70 and counts 100.
        Info.Life -= damage;
        Count(this, taken: damage);
        if (attacker is not null)
            Count(attacker, dealt: damage);
        return damage;
    }

    private void TellWounds(IDungeonManager? dungeon, int damage)
    {
        // Comes before the check for a dungeon, since the guild's boss needs no dungeon manager to
        // be told.
        if (mIsBoss)
            Battle.Current?.GuildDungeon?.SyncBossLife(damage);
        if (dungeon is null)
            return;
        if (mType == ActorType.AT_Enemy && dungeon.CurDungeon is not null)
            dungeon.onTriggerMonsterHp(this);
        if (mNeedMonitorLife)
            TellPassedMarks(dungeon);
    }

    private void TellPassedMarks(IDungeonManager dungeon)
    {
        var share = (float)Info.Life / Info.MaxLife;
        // Marks are ten-thousandths of the full life, and removing them makes each report once.
        // With marks 7500, 5000 and 2000, a fall to 4000 of 10000 removes two, so the dungeon is
        // told twice and 2000 stays.
        var passed = mMonitorLife.RemoveAll(mark => share <= mark / 10000f);
        mNeedMonitorLife = mMonitorLife.Count > 0;
        for (; passed > 0; passed--)
            dungeon.onMonitorEnemyLoseLife(this);
    }

    private void ShowNumber(ActorBase? attacker, int damage, in HitInfo hit)
    {
        if (GameManager.Instance.mFightFontUI is not { } numbers)
            return;
        // Stands before the check for self-inflicted damage, so the player's hero shows that too.
        if (mType == ActorType.AT_Self)
            numbers.setSelfHitDamage(damage, Object, hit.IsCritical);
        // What he does to himself is nothing that he deals.
        if (attacker == this)
            return;
        // If only the current hero's damage is to show, a friend's still does when it is a vision
        // with mVisionHitFont that strikes an AT_Enemy. A hit without an attacker shows nothing
        // here.
        var isShown = attacker?.mType switch
        {
            ActorType.AT_Self => true,
            ActorType.AT_Friend => !Global.isDamageShowOnlyCurrent ||
                attacker.mVisionHitFont && attacker.mIsVision && mType == ActorType.AT_Enemy,
            _ => false,
        };
        if (isShown && hit.IsSkillHit)
            numbers.setDamage(damage, Object, hit.IsCritical);
        else if (isShown)
            numbers.setSmallDamage(damage, Object, hit.IsCritical);
    }

    private void ResistDeath(ActorBase? attacker)
    {
        // Comes first and ends the method by the next check, so a unit saved this way does not use
        // up its resistance.
        if (Info.Life < 1 && (Global.isInGuideDungeon && IsHero || IsSparedBy(attacker)))
            Info.Life = 1;
        if (Info.Life >= 1)
            return;
        // Works once per state; after that the unit falls through to checkDeathDamageState. The
        // effect number is multiplied with the full life as it is, not divided by 10000, and gives
        // at least 1.
        if (Get<resistDeathState>() is { mTriggered: false } resistance)
        {
            resistance.mTriggered = true;
            Info.Life = Math.Max(1, (int)(resistance.mEffectNumber * Info.MaxLife));
        }
        else if (checkDeathDamageState())
        {
            Info.Life = 1;
        }
    }

    /// <summary>Heroes by themselves strike many at once, and yet leave whom they keep for the end, unless the player sends them at him.</summary>
    private bool IsSparedBy(ActorBase? attacker) => attacker is { IsPlayerSide: true } && (attacker.Get<AIOnCharacter>() is { } ai ? ai.LockedAttackTarget != this : attacker.mType != ActorType.AT_Self) &&
        Battle.Current?.Dungeon is DungeonManager run && run.IsKeptForTheEnd(this);

    /// <summary>Shows the unit's life wherever it is shown.</summary>
    private void ShowLife()
    {
        mAnimator.OrNone()?.SetInt(_paramHashLife, Info.Life);
        GameManager.Instance.mFightUI?.UpdateLifeBar(this);
        // A boss on the player's side does not take over the boss bar.
        if (mIsBoss && mType is ActorType.AT_Enemy or ActorType.AT_EnemyTower && IsBossLifeShown())
            updateBossLifeBar();
        mLifeBar?.setLifeBar(Info.Life, Info.MaxLife);

        static bool IsBossLifeShown() => Global.isPvPBattle || Battle.Current is { Dungeon.CurDungeon: not null } or { GuideFight: not null };
    }

    private void ShowTowerLife(ActorBase? attacker)
    {
        if (mType != ActorType.AT_EnemyTower || GameManager.Instance.mFightUI is not { } screen)
            return;
        if (attacker is { mType: ActorType.AT_Self } && this is DungeonTower tower)
            screen.setTowerLifeBar(Info, tower.mIsBase);
        screen.updateTowerLifeBar();
    }

    /// <summary>What a hit does to a unit that survives it.</summary>
    private void Recoil(in HitInfo hit, ActorBase? attacker)
    {
        // The player's hero is knocked only by a boss's skill. Other heroes are knocked by any
        // skill hit, and units that are no heroes by common hits as well.
        var isKnocked = mType != ActorType.AT_Self && (hit.IsSkillHit || !mIsHero) ||
            attacker is { mIsBoss: true } && hit.IsSkillHit;
        if (hit.HitsBack && isKnocked && !IsBuilding)
            hitBack(attacker, hit.HitBackDistance, hit.Falls);
        // A unit already in "hurt" is left alone, so quick hits do not start the movement over and
        // over.
        if (mIsPlayHitAnim && !hit.Falls && !IsHero && !mIsBoss && mIsAlive &&
            mAnimator.OrNone() is { Tag: not "hurt" } animator && !animator.GetBool(_paramisFall))
        {
            // The blow that it interrupts is over, or the unit would stand there idly for seconds.
            ActingKey = -1;
            animator.Play("hurt");
        }
    }
}
