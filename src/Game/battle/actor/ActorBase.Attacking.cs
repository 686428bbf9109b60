using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Common attacks: whom they reach, how the unit gets there, and what a blow does.
public partial class ActorBase
{
    /// <summary>Whoever stands no farther from a thing than this stands at it, however far he shoots.</summary>
    private const float ArmsLength = 2;

    /// <summary>How far he leaves his way for a thing that a star asks for.</summary>
    private const float Detour = 5;

    /// <summary>What lies in this angle before the hero, in degrees from one side to the other, is looked at.</summary>
    private const float Gaze = 60;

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

    /// <summary>
    /// How much lies between the bodies, as the battle server has them where it decides. Towers are measured from their own edge to the
    /// attacker's middle.
    /// </summary>
    private float GapTo(SceneObject target)
    {
        var distance = Vector3.Distance(Object.Position, target.Position);
        return target.Get<ActorBase>() is not { } unit ? distance - BodyRadius
            : unit.IsBuilding ? distance - unit.BodyRadius
            : Global.isPvPBattle ? distance - 2 * BattleGame.BodyRadius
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

    private void AttackAnyone(bool wasChasing)
    {
        if (FindOpponent() is not { } opponent)
        {
            SwingAtNothing(wasChasing);
            return;
        }

        var isNear = Global.isPvPBattle ? GapTo(opponent.Object) <= Info.AttackRange : Enemies(Info.AttackRange, 360).Finds(opponent);
        // Who doesn't run still goes ahead, but turns round for nobody.
        if (isNear || Global.AutoRun || Enemies(float.PositiveInfinity, 180).Finds(opponent))
            Attack(opponent.Object, runs: Global.AutoRun && !isNear);
        else
            AttackTarget = opponent.Object;
    }

    /// <summary>Whom the attack button means.</summary>
    private ActorBase? FindOpponent()
    {
        var all = Enemies(float.PositiveInfinity, 360);
        var fighters = all with { WithWrecks = false };
        return Battle.Current?.Dungeon switch
        {
            // The last enemy waits for what is left to break: his death ends the battle.
            DungeonManager { IsEndPutOff: true } => (all with { OnlyWrecks = true }).Nearest() ?? FirstOf(all),
            DungeonManager { Errand.IsAboutWrecks: true } => FirstOf(all),
            // Nobody means to lose a star.
            DungeonManager { IsBreakingWrong: true } => FirstOf(fighters),
            // Who fights comes before things, unless the player means one.
            _ => ThingAtHand() ?? FirstOf(fighters) ?? FirstOf(all),
        };
    }

    /// <summary>Ahead before behind, and near before far.</summary>
    private ActorBase? FirstOf(TargetSearch all)
    {
        return Find(Info.AttackRange, 180) ?? Find(Info.ViewRange, 180) ?? Find(Info.AttackRange, 360) ?? Find(Info.ViewRange, 360) ?? InPicture(all);

        ActorBase? Find(float radius, float angle) => (all with { Radius = radius, Angle = angle }).Nearest(prefersHeroes: true);
    }

    /// <summary>A player who sees enemies doesn't mean the air, however far away they are; but nobody leaves a cart alone for them.</summary>
    private ActorBase? InPicture(TargetSearch all)
    {
        if (mType != ActorType.AT_Self)
            return null;
        var seen = all with { OnlySeen = true };
        return Battle.Current?.Dungeon is DungeonManager { Rules: var rules } && rules.ChargeOf(Object) is { } charge
            ? (seen with { Center = charge.Object, Radius = Info.ViewRange }).Nearest()
            : seen.Nearest();
    }

    /// <summary>
    /// The thing to which the player has turned the hero, unless he was turned there by an enemy whom he has just struck down. Where a star
    /// asks for it, one beside him will do while he reaches no enemy, and one beside his way while none is near.
    /// </summary>
    private ActorBase? ThingAtHand()
    {
        var isWanted = Battle.Current?.Dungeon is DungeonManager { IsBreakingWanted: true };
        if (isWanted && IsLeftAlone(MathF.Max(Info.AttackRange, Detour)) && Find(Detour, 360) is { } thing &&
            !DungeonManager.IsBarrierBetween(Object.Position, thing.Object.Position))
            return thing;
        return now.IsTurnedByFight ? null : Find(ArmsLength, isWanted && IsLeftAlone(Info.AttackRange) ? 360 : Gaze);

        bool IsLeftAlone(float radius) => (Enemies(radius, 360) with { WithWrecks = false }).Nearest() is null;

        ActorBase? Find(float radius, float angle) => Enemies(radius, angle).Nearest() is { mType: ActorType.AT_Wreck } found ? found : null;
    }

    private TargetSearch Enemies(float radius, float angle) => EnemiesOf(Object, mType, radius, angle, withInvisible: false, withTowers: true);

    private void Attack(SceneObject target, bool runs = false)
    {
        AttackTarget = target;
        now.IsTurnedByFight = target.Get<ActorBase>()?.mType != ActorType.AT_Wreck;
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
        var here = Object.Position;
        // Far away, a river or a barrel may lie between.
        var way = (Global.AutoRun ? Runtime.Single<Navigation>().NextCorner(here, target.Position, beyond: 0.1f) : target.Position) - here;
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
