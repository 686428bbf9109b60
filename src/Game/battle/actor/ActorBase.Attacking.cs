using System.Numerics;
using Engine;

namespace Game;

// Common attacks: whom they reach, how the unit gets there, and what a blow does.
public partial class ActorBase
{
    /// <summary>Up the screen, the player sees enemies as far as this; whoever attacks them there wants the hero to go.</summary>
    private const float PlayersSight = 18;

    /// <summary>Whoever stands so far ahead, in degrees from one side to the other, is looked at.</summary>
    private const float Straight = 60;

    private static readonly string[] attackStates = ["attack1", "attack2", "attack3"];

    /// <summary>Attacks whoever is nearest; the battle server hears of each blow where it decides.</summary>
    public virtual void onCommonAttack()
    {
        if (Battle.Current?.Online is { MayAttack: false })
            return;
        var blows = mSkillCount;
        onCommonAttack(null, 0);
        if (mSkillCount != blows)
            GameManager.Instance.mFightUI?.OnPvPAttackEvent(this);
    }

    /// <summary>Attacks a target, or with none the best one in view, and runs there when it is too far away.</summary>
    /// <param name="disLength">Without effect.</param>
    public virtual void onCommonAttack(SceneObject? target, float disLength)
    {
        if (!mIsAlive || !mCanAttack)
            return;
        onFisrtAttackOrHit();
        var wasChasing = AttackTarget is not null;
        mAttackTarget = null;
        if (Get<disarmState>() is not null)
        {
            if (!Global.isAutoFight)
                TellPlayer("Cannot release normal attack when disarmed.");
            return;
        }

        if (ActingKey > 1)
            return;
        if ((ForcedTarget() ?? target.OrNone()) is { } chosen)
            Attack(chosen);
        else
            AttackAnyone(wasChasing);
    }

    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, bool bHitBack, float fHitBack, bool bFall) =>
        handleCommonAttack(target, quat, null, "", 1, bHitBack, fHitBack, bFall);

    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, bool bHitBack, float fHitBack,
        bool bFall) => handleCommonAttack(target, quat, hitEffect, szPath, 1, bHitBack, fHitBack, bFall);

    /// <summary>
    /// Deals the blow of a common attack. A kit whose passive changes it overrides <see cref="CommonDamage"/>,
    /// <see cref="OnBlow"/> or <see cref="OnBlowLanded"/> rather than this.
    /// </summary>
    /// <returns>False when the attack misses.</returns>
    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, float fDamageReduce, bool bHitBack,
        float fHitBack, bool bFall)
    {
        if (target.Get<ActorBase>() is not { } struck)
            return false;
        if (getMiss(struck))
        {
            onMiss(target);
            return false;
        }

        // Before the blow uses up one of a counted bonus.
        var attack = getCurDamage();
        var factor = 1f;
        var isCritical = getCritical(ref factor, target);
        var damage = (int)(factor * CommonDamage(struck) * fDamageReduce);
        if (hitEffect is not null)
            struck.playOtherHitEffect(szPath + "b", hitEffect);
        checkAttackState(ref damage, target);
        var blow = new HitInfo
        {
            Attacker = this, Damage = damage, IsCritical = isCritical, HitsBack = bHitBack, HitBackDistance = fHitBack,
            Falls = bFall, DamagesTowers = true, BaseDamage = attack,
        };
        OnBlow(struck, ref blow);
        struck.onHit(blow);
        OnBlowLanded(struck, blow);
        return true;
    }

    /// <summary>Called by the clips at the end of an attack.</summary>
    public virtual void CommonAttackEnd()
    {
        if (!mIsAlive || ActingKey >= 2)
            return;
        if (mType == ActorType.AT_Self)
            Global.AutoRun = false;
        Stand();
    }

    /// <summary>What a common attack deals before it turns critical.</summary>
    protected virtual int CommonDamage(ActorBase target) => SkillManager.Instance.getDamage(this, target.Info);

    /// <summary>A common attack is about to hit; the kit may still change the blow.</summary>
    protected virtual void OnBlow(ActorBase target, ref HitInfo blow)
    {
    }

    /// <summary>A common attack has hit.</summary>
    protected virtual void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
    }

    /// <summary>How much lies between the bodies. Towers are measured from their own edge to the attacker's middle.</summary>
    private float GapTo(SceneObject target)
    {
        var distance = Vector3.Distance(Object.Position, target.Position);
        return target.Get<ActorBase>() is not { } unit ? distance - BodyRadius
            : unit.IsBuilding ? distance - unit.BodyRadius
            : distance - unit.BodyRadius - BodyRadius;
    }

    /// <summary>The guard that the unit must attack, or else who taunts it, as long as they live.</summary>
    private SceneObject? ForcedTarget()
    {
        if (!Lives(mForceAttackTarget))
            mForceAttackTarget = null;
        if (!Lives(mForceAttackGuard))
            mForceAttackGuard = null;
        return mForceAttackGuard ?? mForceAttackTarget;

        static bool Lives(SceneObject? target) => target.Exists() && target.Get<ActorBase>() is { mIsAlive: true };
    }

    /// <summary>
    /// Goes on with whom it reaches. Otherwise it looks ahead before behind, and within reach before as far as it sees; but who has just won
    /// takes whoever is within reach. Things come after all who fight, unless it stands at one and looks at it.
    /// </summary>
    private void AttackAnyone(bool wasChasing)
    {
        var (reach, view) = (Info.AttackRange, Info.ViewRange);
        var sight = mType == ActorType.AT_Self ? MathF.Max(view, PlayersSight) : view;
        var last = now.Opponent.Actor;
        var run = Battle.Current?.Dungeon as DungeonManager;
        var breaks = run is not { IsBreakingWrong: true };
        if (run is { IsEndPutOff: true, Errand.IsAboutWrecks: true } && Find(sight, 360, true) is { } wreck)
            Attack(wreck.Object);
        else if (last is not null && Enemies(reach, 360, null).Finds(last))
            Attack(last.Object);
        else if ((Find(reach, Straight, breaks ? null : false) ?? Find(reach, last is { mIsAlive: false } ? 360 : 180)) is { } near)
            Attack(near.Object);
        else if (Find(view, 180) is { } ahead)
            Attack(ahead.Object, runs: Global.AutoRun);
        else if (Find(reach, 360) is { } close)
            Attack(close.Object);
        else if ((Find(sight, 180) ?? Find(sight, 360) ?? (breaks ? Find(sight, 180, true) ?? Find(sight, 360, true) : null) ?? FindInPicture()) is not { } far)
            SwingAtNothing(wasChasing);
        else if (Global.AutoRun)
            Attack(far.Object, runs: true);
        else
            AttackTarget = far.Object;
        now.Opponent = new PlacedActor(AttackTarget?.Get<ActorBase>());

        ActorBase? Find(float radius, float angle, bool? wrecks = false) => Enemies(radius, angle, wrecks).Nearest(prefersHeroes: true);

        TargetSearch Enemies(float radius, float angle, bool? wrecks) =>
            EnemiesOf(Object, mType, radius, angle, withInvisible: false, withTowers: true) with { Wrecks = wrecks };
    }

    /// <summary>Whoever holds the button while he sees enemies doesn't mean the air, however far up the screen they are.</summary>
    private ActorBase? FindInPicture() => mType != ActorType.AT_Self ? null
        : (EnemiesOf(Object, mType, float.PositiveInfinity, 360, withInvisible: false, withTowers: false) with { Wrecks = false, OnlySeen = true }).Nearest();

    private void Attack(SceneObject target, bool runs = false)
    {
        AttackTarget = target;
        if (runs || GapTo(target) > Info.AttackRange)
        {
            RunTowards(target);
            return;
        }

        if (ActingKey is not (1 or -1))
            return;
        mAnimator?.SetInt(_paramHashrandomAtk, mCurRandomAttack);
        LookAtTarget(target.Position);
        cast(1);
        if (mType == ActorType.AT_Self)
            Global.AutoRun = false;
    }

    private void SwingAtNothing(bool wasChasing)
    {
        if (wasChasing)
            RunStop();
        if (mType != ActorType.AT_Self || !Global.AutoCommonAttack || ActingKey is not (1 or -1))
            return;
        mAnimator?.SetInt(_paramHashrandomAtk, mCurRandomAttack);
        cast(1);
        Global.AutoCommonAttack = false;
    }

    private void RunTowards(SceneObject target)
    {
        var goal = Global.AutoRun && Battle.Current?.Dungeon is DungeonManager run ? run.PastBarriers(Object.Position, target.Position) : null;
        var way = (goal ?? target.Position) - Object.Position;
        if (Global.isPvPBattle)
            RunTo(way.Unit() / 2);
        else
            Run(way);
    }

    private void PlayAttack()
    {
        Battle.Tell(this, DeedKind.Attacks, AttackTarget?.Get<ActorBase>());
        ActingKey = 1;
        mAnimator?.Play(attackStates[mIsCommonCombo ? mCurRandomAttack - 1 : 0]);
        mAnimator?.SetBool(_paramisFall, false);
        if (mIsCommonCombo)
            mCurRandomAttack = mCurRandomAttack % attackStates.Length + 1;
    }
}
