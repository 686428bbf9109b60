using System.Numerics;
using Engine;

namespace Game;

/// <summary>Walks its round until an enemy comes into its view, which it shows on the ground. From then on it fights.</summary>
public sealed class AIMonsterPatrol : AIOnCharacter
{
    private const float ViewAngle = 120;

    private float patrolSlowRate = 0.5f;
    private float searchDistance = 5;
    private IReadOnlyList<Vector3> mPatrolPoints = [];
    private Vector3? mCurrentTargetPoint;

    protected override float Pace => patrolSlowRate;

    private SceneObject? mEffect { get => field.OrNone(); set; }

    /// <param name="patrolPoints">In the order of the round.</param>
    public void SetPatrolPoints(IReadOnlyList<Vector3> patrolPoints)
    {
        mPatrolPoints = patrolPoints;
        if (patrolPoints.Count > 0)
            mCurrentTargetPoint ??= patrolPoints[0];
    }

    /// <param name="rate">The share of its speed at which the unit walks its round.</param>
    public void SetPatrolSpeedRate(float rate) => patrolSlowRate = rate;

    /// <summary>Without effect.</summary>
    public void SetPatrolTalk(string talk)
    {
    }

    /// <summary>Shows how far the unit looks, and lets it look as far as that.</summary>
    public void CreateViewEffect()
    {
        if (mActor is not { } actor)
            return;
        searchDistance = actor.Info.ViewRange;
        if (mEffect is null && GameManager.Instance.getEffect("YuJing_02") is { } template)
            mEffect = actor.createEffects(template);
        if (mEffect is not { } effect)
            return;
        effect.SetActive(true);
        effect.HangBelow(Object);
        GroundMarks.LayDown(effect, Object.Position.Y);
        effect.LocalScale = new Vector3(2 * searchDistance);
    }

    public void Patrol()
    {
        if (mCurrentTargetPoint is { } point && mActor!.CanMove && mAIMoveModule.IsStop())
            AIMove(point);
        var view = new TargetSearch(Object, searchDistance)
        {
            Side = mActor!.mType, Wanted = TargetKind.Enemies, Angle = ViewAngle, OnlyTargets = true, WithTowers = false, IsLevel = true,
        };
        if (view.Nearest() is { } enemy)
            OnFindEnemy(enemy);
    }

    public void OnFindEnemy(ActorBase enemyActor)
    {
        mActor?.TrySetTarget(enemyActor);
        Wake();
        SetAIActionCD(0.5f);
    }

    public override void AILogic()
    {
        if (mActor is not { } actor)
            return;
        actor.mAttackTarget = Living(actor.mAttackTarget);
        actor.mSkillTarget = Living(actor.mSkillTarget);
        if (actor.IsJoinFight())
        {
            Wake();
            base.AILogic();
            return;
        }

        SetAIActionCD(0.1f);
        if (IsReady(actor))
            Patrol();
    }

    /// <summary>Every stop sends the unit on to the next point of its round.</summary>
    public override void OnMoveStopByMoveModule()
    {
        base.OnMoveStopByMoveModule();
        if (mCurrentTargetPoint is not { } point || mPatrolPoints.Count == 0)
            return;
        var next = 0;
        while (next < mPatrolPoints.Count && mPatrolPoints[next] != point)
            next++;
        mCurrentTargetPoint = mPatrolPoints[next < mPatrolPoints.Count - 1 ? next + 1 : 0];
    }

    protected override void OnStart()
    {
        base.OnStart();
        CreateViewEffect();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        mEffect?.Destroy();
    }

    /// <summary>The watch is over, whether the unit has seen somebody or was hit.</summary>
    private void Wake()
    {
        mEffect?.Destroy();
        patrolSlowRate = 1;
    }
}
