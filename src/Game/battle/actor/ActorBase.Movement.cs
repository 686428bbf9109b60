using System.Numerics;
using Engine;

namespace Game;

// Where the unit goes, by itself or by force. The ways themselves run in the physics steps, knock-backs in the frames.
public partial class ActorBase
{
    /// <summary>Fingers that go from one key to the next still steer.</summary>
    private const float ChangeOfKeys = 0.3f;

    private const int GroundMask = 1;
    private const int UnitMask = 1 << EnemyLayer | 1 << PlayerLayer | 1 << DeadLayer;

    /// <summary>The unit's speed with all that slows or hastens it.</summary>
    public float CurrentMoveSpeed =>
        Info.MoveSpeed * (Get<slowdownState>()?.ShowdownPercent ?? 1) * (Get<OffsetMoveSpeedPerState>()?.offsetPercent ?? 1);

    /// <summary>Readies the figure for a way that something else moves it along.</summary>
    public virtual bool RunState()
    {
        if (!mAnimator.Exists() || !mCanMove || mAnimator.GetInt(_paramHashLife) < 1)
            return false;
        var isFree = ActingKey == -1 || ActingKey == 1 && mAnimator.GetInt(_paramHashrandomAtk) != 1;
        if (isFree)
            ActingKey = -1;
        if (isFree || mAnimator.Loops)
            mAnimator.SetBool(_paramisRun, true);
        return true;
    }

    /// <summary>One step in a direction.</summary>
    /// <returns>False when the unit cannot move at all; true also while a movement of its figure keeps it in place.</returns>
    public virtual bool Run(Vector3 moveDirection)
    {
        if (!IsFreeToRun)
            return false;
        onFisrtAttackOrHit();
        if (IsHeldByCast)
            return true;
        mAnimator?.SetBool(_paramisRun, true);
        var start = Object.Position;
        Walk(moveDirection);
        if (Vector3.Distance(start, Object.Position) < CurrentMoveSpeed * Clock.Delta / 4 && WayAround(moveDirection) is { } aside)
            Walk(aside);
        LookAtTarget(Object.Position + moveDirection);
        return true;
    }

    /// <summary>Follows the player's stick, and tells the battle server of it where that decides.</summary>
    public virtual void RunTo(Vector3 moveDirection)
    {
        if (Global.isPvPBattle)
        {
            mIsMoving = false;
            // The server strikes on until it hears of the stick.
            if (Run(moveDirection) && (!IsHeldByCast || ActingKey == 1))
                TellServerOfMove(moveDirection);
            return;
        }

        var taunter = Get<forceAttackState>() is null ? null : ForceAttackTarget;
        if (taunter is { IsActive: true } && taunter.Get<ActorBase>() is { mIsAlive: true })
            return;
        // Whoever presses a skill while he steers wants both; one who steers anew has changed his mind.
        if (Now >= now.SteeredUntil)
            mNextSkillID = -1;
        now.SteeredUntil = Now + ChangeOfKeys;
        now.IsTurnedByFight = false;
        Run(moveDirection);
    }

    /// <summary>One step towards a point, whatever the figure does.</summary>
    public void RunTOWithoutAct(Vector3 targetPos)
    {
        if (!IsFreeToRun)
            return;
        LookAtTarget(targetPos);
        Walk(targetPos - Object.Position);
    }

    /// <summary>One step that something else forces on the unit.</summary>
    internal void BeWalked(Vector3 direction)
    {
        ActingKey = -1;
        mAnimator?.SetBool(_paramisRun, true);
        Walk(direction);
    }

    public virtual void RunToPoint(Vector3 point)
    {
        if (!mIsAlive)
        {
            StopRunToPoint();
            return;
        }

        GoTo(point);
    }

    public virtual void StopRunToPoint()
    {
        mIsMoving = false;
        mTargetPos = Object.Position;
        mAnimator?.SetBool(_paramisRun, false);
    }

    public virtual void RunStop() => mAnimator?.SetBool(_paramisRun, false);

    public void OnAiMoveStop() => mAnimator?.SetBool(_paramisRun, false);

    /// <param name="angle">Degrees from where the unit looks now.</param>
    public virtual void RotateTo(Vector3 angle)
    {
        if (mCanMove && ActingKey == -1 && !IsSpent)
            Object.LocalRotation *= Turn.FromDegrees(angle);
    }

    public void StopAIMove() => Get<AIOnCharacter>()?.MoveStop();

    /// <param name="fSpeed">Stays the unit's speed.</param>
    public void StoryMoveTo(Vector3 targetPos, float fSpeed)
    {
        Info.MoveSpeed = fSpeed;
        LookAtTarget(targetPos);
        mIsStoryMovingState = true;
        GoTo(targetPos);
    }

    /// <inheritdoc cref="StoryMoveTo"/>
    public void StoryAnimMoveTo(Vector3 targetPos, float fSpeed)
    {
        Info.MoveSpeed = fSpeed;
        mIsStoryAnimMovingState = true;
        GoTo(targetPos);
    }

    /// <summary>Puts the unit somewhere and ends its way.</summary>
    public void StorySetPosition(Vector3 pos)
    {
        mIsMoving = mIsStoryMovingState = false;
        mAnimator?.SetBool(_paramisRun, false);
        Object.Position = pos;
    }

    /// <summary>Pulls the unit towards a point.</summary>
    /// <param name="bFall">Without effect.</param>
    public virtual void hitBack(Vector3 tarPos, float fHitBack, bool bFall)
    {
        if (!Global.isPvPBattle)
            BeginHitBack(tarPos - Object.Position, fHitBack);
    }

    /// <summary>Knocks the unit away from an attacker.</summary>
    public virtual void hitBack(ActorBase? actor, float fHitBack, bool bFall)
    {
        if (!mIsAlive || actor is null || Object.FirstInChildren<icecoffin>() is not null ||
            Object.FirstInChildren<stunsState>() is not null)
            return;
        BeginHitBack(Object.Position - actor.Object.Position, fHitBack);
        if (bFall && !mIsHero && !mIsSummon)
            Fall();
    }

    public void hitBackUpdate()
    {
        var way = mHitBackPos - Object.Position;
        if (!mController.Exists() || way.Length() < 1 || mHitBackCount > mHitBackTotalCount)
        {
            mbHitBackState = false;
            return;
        }

        mHitBackCount++;
        mController.MoveBy(way.Unit() * mHitBackSpeed);
    }

    public Vector3 getForwardPositionByRange(float fRange) => Object.Position + Object.Forward * fRange;

    public Vector3 getBackPositionByRange(float fRange) => Object.Position - Object.Forward * fRange;

    private bool IsSpent => mAnimator?.GetInt(_paramHashLife) < 1;

    private bool IsHeldByCast => ActingKey != -1 && !isSkillStateCanMove && (isSkillStateCannotMove || !CanMoveOnCurrentCast());

    private bool IsFreeToRun => !Global.stopAllMove && mCanMove && mController.Exists() && !IsSpent;

    private void Walk(Vector3 direction) => mController?.MoveAt((direction with { Y = 0 }).Unit() * CurrentMoveSpeed);

    /// <summary>
    /// Whoever runs squarely into a post or a rock would stay there for as long as the key is held: the way to the nearer end
    /// of what is ahead; none where it is wide.
    /// </summary>
    private Vector3? WayAround(Vector3 direction)
    {
        const float width = 2, stride = 0.2f;
        var physics = Runtime.Single<Physics>();
        var ahead = (direction with { Y = 0 }).Unit();
        var side = new Vector3(ahead.Z, 0, -ahead.X);
        var body = mActorRadiusWidth / 2;
        var middle = Object.Position + Vector3.UnitY * (body + 0.1f);
        for (var way = stride; way <= width; way += stride)
        {
            if (IsOpen(side, way))
                return side;
            if (IsOpen(-side, way))
                return -side;
        }

        return null;

        bool IsOpen(Vector3 aside, float way) =>
            IsFree(middle, aside, way + body) && IsFree(middle + aside * (way - body), ahead, 3 * body) &&
            IsFree(middle + aside * (way + body), ahead, 3 * body);

        bool IsFree(Vector3 from, Vector3 towards, float length) =>
            !physics.Cast(from, towards, length, physics.ObstacleMask & ~UnitMask, out _);
    }

    private void GoTo(Vector3 point)
    {
        mIsMoving = true;
        mTargetPos = point;
        now.NearestToGoal = float.PositiveInfinity;
        mAnimator?.SetBool(_paramisRun, true);
    }

    /// <summary>Whoever waits for the end of a way must not wait at a wall: it is over when it leads no nearer for a second.</summary>
    private bool IsHeldUp(float distance)
    {
        if (distance < now.NearestToGoal - 0.01f)
            (now.NearestToGoal, now.NearestTime) = (distance, Now);
        return Now > now.NearestTime + 1;
    }

    private void TellServerOfMove(Vector3 direction)
    {
        var from = Object.Position;
        var way = direction with { Y = 0 } * Info.MoveSpeed * 5;
        var goal = Runtime.Single<Physics>().Cast(from, way, way.Length(), GroundMask, out var hit)
            ? hit.Point with { Y = from.Y }
            : from + way;
        Battle.Current?.Online?.Walk(goal);
    }

    private void BeginHitBack(Vector3 direction, float distance)
    {
        mbHitBackState = true;
        mHitBackCount = 0;
        mHitBackSpeed = 1.5f;
        mHitBackTotalCount = (int)(2 * distance);
        mHitBackPos = Object.Position + (direction with { Y = 0 }).Unit() * distance;
    }

    private void Fall()
    {
        ActingKey = -1;
        if (!mAnimator.Exists() || mAnimator.Tag is "fall" or "stand")
            return;
        mAnimator.SetBool(_paramisFall, true);
        mAnimator.Play("fall");
        StopAIMove();
    }
}
