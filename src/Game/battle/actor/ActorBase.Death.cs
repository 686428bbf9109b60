/*
 * Takes a unit out of the fight and, unless it is reborn, out of the scene. Die is the way for a
 * unit that lost its last life: it stops the fighting first, then ends an illusion, revives the
 * unit or lets DieForGood report the death. Two other entries serve the end of a dungeon or wave
 * and never ask for a rebirth. They all return at once when mIsAlive is false, and StopFighting
 * clears it, so one death is handled once. Coroutines later hand the body to the pool, whereas
 * towers are destroyed. A unit that explodes by itself also ends through KillSelfWhenDungeonOver.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Death, rebirth and the way back to the pool.
public partial class ActorBase
{
    private const int DeadLayer = 9;

    /// <summary>Stands for a held revival among the icons of a hero's states.</summary>
    internal const int RebirthRuneSkill = 10060401;

    /// <summary>The unit's own end; the body sinks and the figure plays its death.</summary>
    public virtual void onActorDeath()
    {
        LieDead();
        // The first effect appears where the unit was hit, or at the unit when that object is
        // missing or gone.
        ShowDeath("xiaobing_dead", (mHitPos.OrNone() ?? Object).Position, Quaternion.Identity);
        ShowDeath("xiaobing_dead01", Object.Position, Object.Rotation);
        if (Battle.Current?.Errand.HasRounds != true)
            onFallDown();
        // Taking the rune out of the dictionary and destroying it belong together, so that no
        // entry is left for a rune that is gone.
        if (IsHero && Battle.Current?.Towers is { } towers && towers.mRuneEffectDic.Remove(Object.Id, out var rune))
            rune.DestroyAfter(0.6);
    }

    /// <summary>Cheers about a hero or a boss that this unit killed, but not all the time.</summary>
    public virtual void uKillActor(ActorBase deadman)
    {
        if (mWinVoice is null || !(deadman.mIsHero || deadman.mIsBoss) ||
            deadman.mType == ActorType.AT_EnemyTower || Now <= mPlayWinVoiceTime)
            return;
        // After a cheer at 100 the next can sound only once Now has passed 110.
        mPlayWinVoiceTime = Now + 10;
        mWinVoice.PlaySound();
    }

    /// <summary>Whether the unit rises again instead of dying.</summary>
    public virtual bool checkReincarnation() => Battle.Current is { } battle &&
        (battle.Towers?.mRuneRebrithEffectDic.ContainsKey(Object.Id) == true || battle.Dungeon?.CheckHaveRebrith(this) == true);

    /// <summary>
    /// Uses up the rebirth that checkReincarnation only looked for: the tower entry is removed by
    /// object id, the dungeon one by the unit's name. The towers go first, and only one of the two
    /// is spent per death.
    /// </summary>
    public virtual void onReincarnation()
    {
        if (Battle.Current is not { } battle)
            return;
        if (battle.Towers is { } towers && towers.mRuneRebrithEffectDic.Remove(Object.Id, out var effect))
        {
            ReincarnationResetData();
            towers.SetRuneEffect(effect, this, 3.5f);
            SetRebrithEffect(effect);
            SendHpToEndlessTowerData();
        }
        else if (battle.Dungeon is { } dungeon && dungeon.CheckHaveRebrith(this))
        {
            ReincarnationResetData();
            SetRebrithEffect(dungeon.SetRuneEffect(null, this, 3.5f, RuneType.RT_Rebirth));
            Global.mRuneRebrithList.Remove(Info.Name);
            SendHpToEndlessTowerData();
        }

        if (mType != ActorType.AT_Self)
            return;
        removeBuffNoTime(RebirthRuneSkill);
        GameManager.Instance.mFightUI?.ShowRebirthIcon(false);
    }

    /// <summary>Clears up before the unit goes back to its pool.</summary>
    public virtual void OnRecycle() => EndPlacement();

    public virtual void removeAllState()
    {
        // Inactive children count too, so that a hidden state still gets its onStateEnd and does
        // not stay on a unit that goes back to the pool.
        foreach (var state in Object.GetInChildren<StateBase>(withInactive: true))
            state.onStateEnd();
        foreach (var mark in Object.GetInChildren<deathDestroy>(withInactive: true))
            mark.Object.Destroy();
        setAnimatorSpeed(1);
    }

    public void onFallDown()
    {
        // Only notes when and where the body ends up: three seconds from now, and deeper for wide
        // units. A radius of 0.5 gives a point 2.5 below the present one.
        mFallDown = true;
        mfDeathTime = Now + 3;
        mDeathPos = Object.Position - Vector3.UnitY * (mActorRadiusWidth + 2);
    }

    /// <summary>For the monsters that are left when a dungeon or a wave ends: nobody gets the credit.</summary>
    public void KillSmallMonsterWhenFinish()
    {
        if (!mIsAlive)
            return;
        Battle.Tell(this, DeedKind.Dies);
        StopFighting();
        RemoveLifeBar();
        // Lighter than KillSelfWhenDungeonOver: LieDead and onFallDown are called directly, so the
        // death effects of onActorDeath don't show, and a building is neither recycled nor
        // destroyed here.
        if (!IsBuilding)
            Run(RecycleAfterTime(4));
        Info.Life = 0;
        LieDead();
        onFallDown();
        ActorManager.Instance.OnActorDeath(Object.Id);
    }

    /// <summary>Kills the unit for good, whatever could save it.</summary>
    public void KillSelfWhenDungeonOver()
    {
        if (!mIsAlive)
            return;
        Battle.Tell(this, DeedKind.Dies);
        StopFighting();
        // An illusion leaves before TellFall and OnActorDeath, so its end is not reported to the
        // ActorManager as a death.
        if (mIsVision)
        {
            EndVision();
            return;
        }

        TellFall();
        RemoveLifeBar();
        LeaveScene(4, Battle.Current?.Errand.HasRounds == true ? 1 : 4);
        // The unit may still have life left here, unlike one that comes through Die, so it is set
        // to zero by hand.
        Info.Life = 0;
        onActorDeath();
        ActorManager.Instance.OnActorDeath(Object.Id);
    }

    /// <summary>Unfolds the wings of a rebirth, piece by piece.</summary>
    public void SetRebrithEffect(SceneObject? effectObj)
    {
        if (effectObj.Exists())
            Run(ShowRebrithEffectByTime(effectObj));
    }

    /// <summary>What follows when the last life is gone: a rebirth, the end of an illusion, or death.</summary>
    protected void Die(ActorBase? attacker)
    {
        if (!mIsAlive)
            return;
        Battle.Tell(this, DeedKind.Dies);
        if (mIsBoss)
            GameManager.Instance.mFightUI?.mBossLifeBar?.SetActive(false);
        // Both calls come before StopFighting, which ends the states on this unit. The attacker's
        // battleHunger ends even if the victim is an illusion or rises again.
        Get<Rupture>()?.onActorDeath();
        attacker?.Get<battleHunger>()?.onStateEnd();
        StopFighting();
        // Asked before the rebirth, so an illusion never uses one up.
        if (mIsVision)
        {
            EndVision();
        }
        else if (checkReincarnation())
        {
            Battle.Tell(this, DeedKind.Rises);
            onReincarnation();
        }
        else
        {
            DieForGood(attacker);
        }
    }

    protected IEnumerator<Wait?> RecycleAfterTime(float sec)
    {
        yield return Wait.Seconds(sec);
        // If the unit was switched off during the wait, it is left alone and not given to the pool
        // from here.
        if (!Object.IsActive)
            yield break;
        Battle.Tell(this, DeedKind.Leaves);
        OnRecycle();
        ActorManager.Instance.RecycleActor(this);
        GameObjectPoolMgr.Instance.Recycle(Object);
    }

    protected IEnumerator<Wait?> destroyLifeBar()
    {
        // The bar lasts until the end of the frame, so the rest of the death can still run with it
        // in place.
        yield return Wait.EndOfFrame;
        mLifeBar?.Object.Destroy();
        mEffectRangeObject?.Destroy();
    }

    /// <summary>Burns the fuse, swells, and takes everybody around along.</summary>
    protected IEnumerator<Wait?> selfExplode(Skill skill)
    {
        // ColdDown serves as the length of the fuse here and ChargeTime as the time of swelling.
        // The unit can die during either wait, hence the check after each.
        yield return Wait.Seconds(skill.ColdDown);
        if (!mIsAlive)
            yield break;
        Swell(skill.ChargeTime);
        using var held = HoldFor(skill);
        yield return Wait.Seconds(skill.ChargeTime);
        if (!mIsAlive)
            yield break;
        ShowBlast();
        foreach (var near in onSelectTarget(Object, 4, -1, true, 360, true, false))
        {
            // The damage is measured by the struck unit's own MaxLife, and the reach is fixed at 4
            // instead of coming from the skill.
            if (near.Get<ActorBase>() is { } unit)
                unit.onHit(this, skill.ID, true, (int)(skill.EffectNumber / 10000 * unit.Info.MaxLife), false, false, 1, true);
        }

        EndSwelling();
    }

    private void DieForGood(ActorBase? attacker)
    {
        mIsLinkState = false;
        TellFall();
        if (mIsHero)
        {
            foreach (var near in onSelectTarget(Object, 50, -1, true, 360, true, false))
                near.Get<ActorBase>()?.uKillMe(this);
        }

        attacker?.uKillActor(this);
        RemoveLifeBar();
        TellDungeon(attacker);
        // Reads whether the object is still active, and starts the recycling before onActorDeath
        // lays the body down.
        LeaveScene(4, 4);
        if (IsHero)
            Battle.Current?.Dungeon?.onChangeOneEndlessMember(Object.Position, mType, Object.Name);
        onActorDeath();
        ActorManager.Instance.OnActorDeath(Object.Id);
        if (mType == ActorType.AT_Self)
            mDeadVoice.PlaySound();
    }

    private void StopFighting()
    {
        // The flags fall first, so that whatever the calls below set off already meets a dead
        // unit; cast and Die, for instance, return at once.
        mCanAttach = mCanMove = mCanAttack = mIsAlive = false;
        Visibility.ShowWhenHidden();
        onCastEnd();
        disableEffect();
        // Comes after onCastEnd, which may set the animator to the speed of a state; this ends the
        // states and puts it back to 1.
        removeAllState();
    }

    private void TellFall()
    {
        ActorManager.Instance.TellFall(Object.Id);
        if (mType == ActorType.AT_Self && Battle.Current is { } battle)
            battle.mainCharacter = null;
    }

    private void TellDungeon(ActorBase? attacker)
    {
        if (Battle.Current is not { Dungeon: { CurDungeon: not null } dungeon } battle)
            return;
        // The last hit is not checked in a guild dungeon. Where there are towers, they get the
        // kill and the head icon is not turned grey here.
        if (battle.GuildDungeon is null)
            dungeon.checkDungeonLastHit(attacker, this);
        if (IsHero)
            dungeon.checkHeroDead(Object.Id, attacker);
        if (battle.Towers is { } towers)
            towers.onKillActor(attacker, this);
        else
            GameManager.Instance.mFightUI?.setActorHeadIconGray(this, true);
    }

    private void LieDead()
    {
        // Without this a unit killed while its fuse burns would keep its explosion running.
        Stop(selfExplodeCoroutine);
        mAnimator.OrNone()?.Play("dead");
        foreach (var text in Object.GetInChildren<ActorName>(withInactive: true))
            text.Object.Destroy();
        Get<AIOnCharacter>()?.Destroy();
        Object.Layer = DeadLayer;
    }

    /// <summary>Sends the unit back to its pool after some seconds. Towers come from none and break down.</summary>
    private void LeaveScene(float seconds, float towerSeconds)
    {
        // An inactive unit goes the way of the towers as well, because RecycleAfterTime would give
        // up on it after the wait.
        if (!IsBuilding && Object.IsActive)
        {
            Run(RecycleAfterTime(seconds));
            return;
        }

        mController?.Destroy();
        onTowerDestroy();
        Object.DestroyAfter(towerSeconds);
        mHideTowerMiniMapIcon();
    }

    private void EndVision()
    {
        mHalidomEffect?.Destroy();
        onActorDeath();
        StopFighting();
        mVisionLifeTime = 0;
        // Cleared only after onActorDeath has run, but before the object goes back to the pool, so
        // that its next user doesn't start as an illusion.
        mIsVision = false;
        RemoveLifeBar();
        Run(RecycleAfterTime(0.5f));
    }

    private void RemoveLifeBar()
    {
        if (mLifeBar is { Object.IsDestroyed: false })
            Run(destroyLifeBar());
    }

    /// <summary>Shows a death beside the unit rather than on it, which may go back to its pool first.</summary>
    private static void ShowDeath(EffectName name, Vector3 at, Quaternion rotation)
    {
        var game = GameManager.Instance;
        if (game.getActorEffect(name.Text, game.getEffect(name.Text), true) is not { } effect)
            return;
        effect.SetParent(Battle.Root);
        (effect.Position, effect.Rotation) = (at, rotation);
        effect.Snap();
        game.recycleActorEffectDelay(name.Text, effect, 2);
    }

    /// <summary>
    /// Has to undo only StopFighting, since Die chooses the rebirth before LieDead changes the
    /// layer and destroys the AI. Life is filled first and shown last, so the display gets the full
    /// value.
    /// </summary>
    private void ReincarnationResetData()
    {
        Global.AutoRun = false;
        Info.Life = Info.MaxLife;
        if (mAnimator.Exists())
        {
            mAnimator.SetInt(_paramHashCommonAtk, -1);
            mAnimator.SetInt(_paramHashrandomAtk, 0);
            mAnimator.SetBool(_paramisRun, false);
            mAnimator.Play("stand");
            mAnimator.SetBool(_paramisFall, false);
        }

        mFallDown = false;
        mIsAlive = mCanAttack = mCanAttach = mCanMove = true;
        Visibility.ShowWhenHidden();
        if (mType == ActorType.AT_Self && Battle.Current is { } battle)
            battle.mainCharacter = Object;
        ShowLife();
    }

    private static IEnumerator<Wait?> ShowRebrithEffectByTime(SceneObject effectObj)
    {
        // Looks among the direct children only, takes the last one of a name and skips a missing
        // one. The light shows at once, the body after 0.8 seconds and the wings after 2.8.
        var light = effectObj.Children.LastOrDefault(static o => o.Name == "guang_jinse");
        var body = effectObj.Children.LastOrDefault(static o => o.Name == "rou3dun_fuhuo");
        var wings = effectObj.Children.LastOrDefault(static o => o.Name == "chibang_guanghuan");
        light?.SetActive(true);
        yield return Wait.Seconds(0.8);
        body?.SetActive(true);
        yield return Wait.Seconds(2);
        wings?.SetActive(true);
    }

    /// <summary>A unit that is about to explode stands still.</summary>
    private void Swell(float seconds)
    {
        isSkillStateCannotMove = true;
        RunStop();
        StopAIMove();
        mAnimator.OrNone()?.SetInt(_paramHashCommonAtk, -1);
        mIsCharge = true;
        if (NewEffect("Moba_zhadan") is not { } effect)
            return;
        effect.HangBelow(Object, Vector3.UnitY * 0.1f);
        // The mark lets removeAllState destroy the effect when the unit dies before the swelling
        // is over.
        effect.GetOrAdd<deathDestroy>();
        effect.DestroyAfter(seconds);
    }

    private void ShowBlast()
    {
        if (NewEffect("Moba_zibao") is not { } blast)
            return;
        (blast.Position, blast.Rotation) = (Object.Position + Vector3.UnitY * 0.1f, Quaternion.Identity);
        blast.DestroyAfter(2);
    }

    /// <summary>Ends the charge, and the unit with it.</summary>
    private void EndSwelling()
    {
        onCastEnd();
        // onCastEnd lifts the charge only for a boss, so both flags are cleared here for the
        // others.
        mIsCharge = isSkillStateCannotMove = false;
        // Skips any rebirth and credits nobody. If the unit is already dead by now, the call does
        // nothing.
        KillSelfWhenDungeonOver();
    }
}
