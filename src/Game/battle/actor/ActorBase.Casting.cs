using ClientCore;
using Engine;

namespace Game;

// Skills and the movements that show them, from the request to the end.
public partial class ActorBase
{
    /// <summary>-1 at rest, 1 during a common attack, else the key of the skill that plays.</summary>
    protected internal int ActingKey
    {
        get => mAnimator?.GetInt(_paramHashCommonAtk) ?? -1;
        set => mAnimator?.SetInt(_paramHashCommonAtk, value);
    }

    private bool IsDown => mAnimator?.Tag is "hurt" or "fall" or "standup";

    /// <summary>Asks for a skill. A kit asks the base first and, when it agrees, aims and casts.</summary>
    public virtual bool onSkillAttack(int nSkillID, SceneObject? target)
    {
        if (!mIsAlive)
            return false;
        mNextSkillID = -1;
        if (!mCanAttack || !mSkillDict.ContainsKey(nSkillID))
            return false;
        if (Get<forbiddenState>() is not null)
        {
            TellPlayer("Cannot release skills while silenced.");
            return false;
        }

        if (ActingKey is not (-1 or 1) || IsDown)
        {
            mNextSkillID = nSkillID;
            return false;
        }

        Get<curseOfTheSilent>()?.onStateEnd();
        setAnimatorSpeed(1);
        return true;
    }

    /// <summary>The player asks for a skill. One for which something holds his hero just now follows as soon as it lets him go.</summary>
    public void PressSkill(int key)
    {
        var isHeld = mIsAlive && !mCanAttack;
        onSkillAttack(key, null);
        if (isHeld && !mCanAttack)
            mNextSkillID = key;
    }

    /// <summary>Finds the skill's target and casts. Without one the skill goes straight ahead.</summary>
    /// <param name="needTarget">Without effect.</param>
    public virtual void onRealSkillAttack(int nSkillID, SceneObject? target, bool needTarget)
    {
        if (!mCanAttack)
            return;
        SkillTarget = target.OrNone();
        var isAimed = SkillTarget is null && bDirectState;
        bDirectState = false;
        if (isAimed)
        {
            cast(nSkillID);
            return;
        }

        if (SkillTarget is null && RunsToSkillTarget(mSkillDict.GetValueOrDefault(nSkillID)?.Range ?? 0))
        {
            mNextSkillID = nSkillID;
            return;
        }

        if (SkillTarget is { } aim)
            LookAtTarget(aim.Position);
        cast(nSkillID);
    }

    /// <summary>Plays an attack or a skill, or begins its charge.</summary>
    public virtual void cast(int nSkillID)
    {
        if (!mIsAlive || nSkillID > 1 && TurnsAgainstCaster(nSkillID) || IsDown)
            return;
        mCurSkillID = nSkillID;
        RunStop();
        mSkillCount++;
        if (nSkillID == 1)
            PlayAttack();
        if (nSkillID <= 1 || !mSkillDict.TryGetValue(nSkillID, out var skill))
            return;
        playSkillVoice(nSkillID);
        if (!Global.isPvPBattle)
            HealFriendsOnCast();
        if (MustCharge(skill))
            BeginCharge(skill);
        else
            PlaySkill(nSkillID);
    }

    public void Cast(int nSkillID) => cast(nSkillID);

    /// <summary>Called by the clips at the end of a skill, and by whatever interrupts the unit.</summary>
    public virtual void onCastEnd()
    {
        if (mIsBoss && mIsCharge)
        {
            EndCharge();
            setColddownTime(mCurSkillID);
        }

        setAnimatorSpeed(Get<OffsetMoveSpeedPerState>()?.offsetPercent ?? 1);
        disableEffect();
        ActingKey = -1;
    }

    public virtual bool IsNoAttackAction() =>
        ActingKey == -1 && !mIsCharge && mAnimator?.Tag is not ("attack" or "comboOne" or "comboTwo");

    /// <summary>Every frame: lets the player's hero go on by itself, and ends movements that no clip has ended.</summary>
    public virtual void skillUpdate()
    {
        if (!mIsAlive || mAnimator is not { IsDestroyed: false } animator || animator.Tag == "hurt")
            return;
        var key = ActingKey;
        if (key != mLastAttackID)
            mCurAttackTime = Now;
        mLastAttackID = key;
        if (key == -1)
        {
            disableEffect();
            if (mType == ActorType.AT_Self)
                ActForPlayer();
        }
        else if (animator.NormalizedTime > 1.1f && Now > mCurAttackTime + 0.3f)
        {
            if (animator.Tag == "stand")
                ActingKey = -1;
            else if (!animator.Loops && animator.Tag is "attack" or "comboOne" or "comboTwo")
                Stand();
        }
    }

    public virtual bool onHeroPassiveSkill() => mSkillDict.ContainsKey(4);

    public virtual void setCharge(bool isCharge) => mIsCharge = isCharge;

    public virtual void OnChargeEnd(int nSkillID, bool isBreak)
    {
        if (!isBreak)
            cast(nSkillID);
        mIsCharge = false;
    }

    public bool CanMoveOnCurrentCast() => mAnimator?.Loops ?? false;

    public void showCastProcess(int nID, float fCastTime)
    {
        if (mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.showCastProcess(nID, fCastTime);
    }

    public void hideCastProcess()
    {
        if (mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.onShowCastProcessEnd();
    }

    public void playBossVoice() => mNpcVoiceList.ElementAtOrDefault(2).PlaySound();

    /// <summary>Roots a boss until its skill is ready; whatever ends a cast breaks the charge.</summary>
    protected IEnumerator<Wait?> prepareCast(Skill skill)
    {
        GameManager.Instance.mFightUI?.SetChargeSliderActive(skill.CanBreakCharge, skill.ChargeTime);
        ShowSkillEffect(mCurSkillID);
        isSkillStateCannotMove = true;
        Interrupt();
        // Only now: an interruption ends whatever charges.
        mIsCharge = true;
        using (HoldFor(skill))
            yield return Wait.Seconds(skill.ChargeTime);
        EndCharge();
        PlaySkill(mCurSkillID);
    }

    /// <summary>Whoever gathers for a skill does nothing else, and some can't be stopped.</summary>
    private IDisposable HoldFor(Skill skill) => Hold(skill.CanBreakCharge ? Held.Helpless : Held.Helpless | Held.StateImmune);

    /// <summary>Back to the standing figure.</summary>
    private protected void Stand()
    {
        ActingKey = -1;
        mAnimator?.Play("stand");
        mAnimator?.SetBool(_paramisFall, false);
    }

    /// <summary>Begins a skill that nothing prevents any more.</summary>
    protected virtual void PlaySkill(int key)
    {
        setColddownTime(key);
        PlaySkillClip(key);
    }

    protected void PlaySkillClip(int key)
    {
        var state = StateOf(key);
        Battle.Tell(this, DeedKind.Casts, SkillTarget?.Get<ActorBase>(), 0, state);
        ActingKey = key;
        mAnimator?.Play(state);
        mAnimator?.SetBool(_paramisFall, false);

        static string StateOf(int key) => key switch
        {
            2 => "skill2",
            3 => "skill3",
            10 => "skill10",
            _ => $"skill{key}",
        };
    }

    /// <summary>Heroes go first, then who is near and ahead, then who is near.</summary>
    /// <returns>True when the target is too far away and the unit runs there.</returns>
    private bool RunsToSkillTarget(float range)
    {
        var ahead = Find(range, 180);
        if (ahead is { IsHero: true })
            return Takes(ahead);
        if (Global.AutoRun && Find(Info.ViewRange, 180) is { IsHero: true } hero)
            return Takes(hero, runs: true);
        if ((ahead ?? Find(range, 360)) is { } near)
            return Takes(near);
        return Global.AutoRun && Find(Info.ViewRange, 360) is { } far && Takes(far, runs: true);

        ActorBase? Find(float radius, float angle) => FindEnemy(radius, angle, mFindInvisible, false);

        bool Takes(ActorBase target, bool runs = false)
        {
            SkillTarget = target.Object;
            if (runs)
                RunTowards(target.Object);
            return runs;
        }
    }

    private bool TurnsAgainstCaster(int key)
    {
        if (Get<skillReverseBiteState>() is not { } bite)
            return false;
        if (bite.mDamage > 0)
            onDotHitEx(bite.mCaster, true, bite.mSkillID, bite.mDamage, false, false, false, 1, true);
        if (bite.mStunTime > 0)
            this.GetOrAdd<stunsState>().setState(bite.mSkillID, bite.mStunTime, true);
        setColddownTime(key);
        bite.onStateEnd();
        return true;
    }

    /// <summary>Only bosses of the enemy charge. A kit that has charged the skill itself casts it at once.</summary>
    private bool MustCharge(Skill skill) =>
        skill.ChargeTime > 0 && mIsBoss && mType == ActorType.AT_Enemy && (!mIsCharge || IsCharging) &&
        Battle.Current?.Dungeon?.CurDungeon?.DungeonType != Dungeon.Type.T_Activity;

    private bool IsCharging => skillPrepareCoroutine is { IsEnded: false };

    private void BeginCharge(Skill skill)
    {
        skillPrepareCoroutine?.Stop();
        mIsCharge = false;
        skillPrepareCoroutine = Run(prepareCast(skill));
    }

    private void EndCharge()
    {
        skillPrepareCoroutine?.Stop();
        hideSkillEffect();
        GameManager.Instance.mFightUI?.SetChargeSliderActive(false, 0);
        mIsCharge = isSkillStateCannotMove = false;
    }

    /// <summary>Whoever holds the attack button still wants the skill that he has pressed meanwhile, and wants it now.</summary>
    private void ActForPlayer()
    {
        if (mNextSkillID != -1 && !Global.isPvPBattle)
            CastWaitingSkill();
        else if (Global.AutoCommonAttack || Global.AutoRun)
            onCommonAttack();
    }

    private void CastWaitingSkill()
    {
        // Whoever was gathering for it has cast it by now.
        if (isColddown(mNextSkillID))
            mNextSkillID = -1;
        else if (mCanAttack && !IsDown)
            onSkillAttack(mNextSkillID, null);
    }

    /// <summary>Tells whoever steers the unit why it does not obey; a held button does not say it over and over.</summary>
    protected void TellPlayer(string text)
    {
        if (mType != ActorType.AT_Self || Global.isAutoFight || Now < now.NextNoticeTime)
            return;
        now.NextNoticeTime = Now + 1.5f;
        Message.Instance.sendNotice(text, true);
    }
}
