using System.Numerics;
using Engine;
using static Game.AIDefine;
using static Game.AIDefine.AIActionElement;

namespace Game;

// What rules let the unit do. An action that cannot be done now leaves the decision to the next rule.
public partial class AIOnCharacter
{
    private const float AfterAttack = 0.1f;
    private const float AfterCast = 0.3f;
    private const float AfterApproach = 0.3f;
    private const float CallDistance = 8;

    /// <summary>Who must come nearer than that goes all the way.</summary>
    private const float ShortReach = 2.5f;

    /// <summary>A skill that reaches less far may never get from the shore to a boss in the water.</summary>
    private const float ShoreGap = 4;

    private const float FollowDistance = 2.2f;

    /// <summary>The same of the player's hero and what it looks after, which may be as large as a cart.</summary>
    private const float GuardDistance = 4;

    /// <summary>Seconds between two steps back.</summary>
    private const float RetreatGap = 2;

    /// <summary>Who is nearer to a safe place than that is safe.</summary>
    private const float Safety = 4;

    private const float RoadPointNearness = 2;

    private double PreTryKeepAwayTime = double.NegativeInfinity;
    private IReadOnlyList<Vector3>? mRoadPoint;
    private int prevArrivedIndex = -1;

    /// <summary>Goes on along the road of the dungeon.</summary>
    /// <returns>False at its end, and where there is none.</returns>
    public virtual bool MoveAlongTheRoadLogic()
    {
        if (mRoadPoint is not { Count: > 0 })
            mRoadPoint = Battle.Current?.Dungeon?.GetRoadPoint();
        if (mRoadPoint is not { Count: > 0 } road)
            return false;
        var place = Object.Position;
        if (prevArrivedIndex + 1 < road.Count && Vector3.Distance(road[prevArrivedIndex + 1] with { Y = place.Y }, place) < RoadPointNearness)
            prevArrivedIndex++;
        return prevArrivedIndex + 1 < road.Count && SetOff(road[prevArrivedIndex + 1] with { Y = place.Y }, 0, Pause);
    }

    /// <summary>How much lies between a point and those units that are near it, all added up.</summary>
    public float GetPointToActorDistanceSum(Vector3 point, List<ActorBase> actorList, float radius)
    {
        var sum = 0f;
        foreach (var actor in actorList)
        {
            var distance = Vector3.Distance(point, actor.Object.Position);
            sum += distance <= radius ? distance : 0;
        }

        return sum;
    }

    /// <summary>The place of the nearest rune, or zero without one.</summary>
    public Vector3 GetNearestRunePoint() => (Battle.Current?.Towers?.GetActiveRunes() ?? [])
        .MinBy(rune => Vector3.Distance(rune.Position, Object.Position))?.Position ?? Vector3.Zero;

    private bool Act(AIConditionRecord rule, ActorBase actor, AISurroundings surroundings)
    {
        var targets = surroundings.Targets;
        return rule.mActionElement switch
        {
            AISE_TOWARD => Approach(actor, targets[0]),
            AISE_FOLLOW_TARGET => Follow(actor, targets[0]),
            // It suits every rule, but nobody was sent for a cart to keep away from it.
            AISE_KEEP_AWAY_MOVE or AISE_KEEP_AWAY_MOVE_FROM_TOWER when targets[0].Object == actor.mForceAttackGuard => false,
            AISE_KEEP_AWAY_MOVE => StepBack(actor, targets[0], surroundings.AllEnemies),
            AISE_CAST_SKILL => Cast(actor, targets[0], rule.mSkillID),
            AISE_GO_TO_ENEMY_HOME => March(actor, targets),
            AISE_BACK_TO_SAFEPOINT => Flee(actor),
            AISE_ALONG_THE_ROAD => actor.IsNoAttackAction() && MoveAlongTheRoadLogic(),
            AISE_KEEP_AWAY_MOVE_FROM_TOWER => LeaveTower(actor, targets[0], surroundings.AllEnemies),
            AISE_STAY_ATTACK => AttackFromHere(actor, targets),
            AISE_BACK_START_POSITION => GoBack(actor),
            AISE_ESCAPE_AND_CAST_SKILL => CastInFlight(actor, targets[0], rule.mSkillID),
            AISE_STAND => Stand(),
            _ => false,
        };
    }

    private bool Stand()
    {
        MoveStop();
        return true;
    }

    private bool Approach(ActorBase actor, ActorBase nearest)
    {
        Target = nearest.Object;
        var reach = ReachTo(actor, nearest);
        var gap = GapTo(Target!, reach);
        if (gap < actor.Info.AttackRange)
        {
            if (MakesRoom(actor, reach) || Attack(actor, nearest, reach))
                return true;
        }
        else
        {
            if (!IsFighting() && gap > actor.Info.ViewRange && actor.mType != ActorType.AT_Self)
                return false;
            if (actor.CanMove && !IsUpright(actor))
                return false;
            if (Chase(actor, nearest, reach, AfterApproach))
                return true;
        }

        TurnToFight(actor);
        return false;
    }

    /// <summary>Attacks the tower of the unit's own road, whoever else is near.</summary>
    private bool March(ActorBase actor, List<ActorBase> targets)
    {
        if (actor.IsHero)
            Target = targets[0].Object;
        else if (Battle.Current?.Dungeon is { } dungeon && dungeon.IsOpenTwoRoad())
            Target = TowerAmong(targets, dungeon, actor.isOnLeftRoad) ?? Target;
        if (Target.OrNone()?.Get<ActorBase>() is not { mIsAlive: true, mCanAttach: true })
            Target = targets[0].Object;
        TurnToFight(actor);
        var reach = ReachTo(actor, targets[0]);
        return GapTo(Target!, reach) < actor.Info.AttackRange
            ? Attack(actor, targets[0], reach)
            : Chase(actor, targets[0], reach, Pause);
    }

    private static SceneObject? TowerAmong(List<ActorBase> targets, IDungeonManager dungeon, bool isLeft)
    {
        foreach (var unit in targets)
        {
            if (dungeon.IsOnTowerRoad(unit.Object, isLeft))
                return unit.Object;
        }

        return null;
    }

    /// <summary>Attacks who is near, of several the farthest defender.</summary>
    private bool AttackFromHere(ActorBase actor, List<ActorBase> targets)
    {
        var target = targets[0];
        foreach (var unit in targets)
        {
            if (unit.mCardSubType == ClientCore.Card.SubType.ST_Defense && GapTo(unit.Object, 0) < actor.Info.AttackRange)
                target = unit;
        }

        Target = target.Object;
        var reach = ReachTo(actor, targets[0]);
        return GapTo(Target!, reach) < actor.Info.AttackRange && Attack(actor, targets[0], reach);
    }

    private bool Cast(ActorBase actor, ActorBase nearest, int key)
    {
        Target = nearest.Object;
        if (nearest.IsBuilding || !actor.SkillDict.TryGetValue(key, out var skill) || actor.isColddown(key) || !actor.IsNoAttackAction())
            return false;
        if (!IsInReach(actor, skill, Target!))
            return StepIntoReach(actor, skill);
        actor.LookAtTarget(Target!.Position);
        if (!actor.onSkillAttack(key, Target))
            return false;
        MoveStop();
        SetAIActionCD(AfterCast);
        NoticeAroundJoinFight(nearest, CallDistance);
        TurnToFight(actor);
        return true;
    }

    /// <summary>A boss who stands still never comes near enough for what reaches less far than the unit's shots.</summary>
    private bool StepIntoReach(ActorBase actor, ClientCore.Skill skill) =>
        skill.Range >= ShoreGap && skill.Range <= actor.Info.AttackRange && IsUpright(actor) &&
        Target!.Get<ActorBase>() is { mIsBoss: true, Info.MoveSpeed: 0 } && SetOff(Target.Position, 0, Pause);

    private bool CastInFlight(ActorBase actor, ActorBase nearest, int key)
    {
        Target = nearest.Object;
        if (actor.isColddown(key) || !actor.IsNoAttackAction() || !actor.onSkillAttack(key, Target))
            return false;
        MoveStop();
        SetAIActionCD(AfterAttack);
        return true;
    }

    /// <summary>
    /// Comes back to the player's hero. That one stays with what it must look after, and so does whoever looks after something else.
    /// </summary>
    private bool Follow(ActorBase actor, ActorBase nearest)
    {
        var hero = Battle.Current?.mainCharacter.OrNone();
        var charge = ChargeOf(Object);
        var (leader, distance) = hero == Object || charge != ChargeOf(hero) ? (charge, GuardDistance) : (hero, FollowDistance);
        Target = leader;
        if (leader is null || !IsUpright(actor) || !actor.IsNoAttackAction() ||
            !(IsSteered(leader) ? ComeBeside(leader, distance) : GapTo(leader, 0) > distance && ComeNear(leader, distance)))
            return false;
        NoticeAroundJoinFight(nearest, CallDistance);
        return true;

        static SceneObject? ChargeOf(SceneObject? hero) => hero is null ? null : Battle.Current?.Dungeon?.Rules?.ChargeOf(hero)?.Object;
    }

    /// <summary>Goes to a place on this side of the leader.</summary>
    private bool ComeNear(SceneObject leader, float distance) => SetOff(
        leader.Position + Turned(leader.Position - Object.Position, Runtime.Random.Next(130, 220)).Unit() * (distance - Spare), 1, Pause);

    private bool StepBack(ActorBase actor, ActorBase nearest, List<ActorBase> enemies)
    {
        if (Clock.Time <= PreTryKeepAwayTime + RetreatGap || !actor.IsNoAttackAction())
            return false;
        Target = nearest.Object;
        var refuge = SafePoint(actor);
        if (refuge is { } safe && Vector3.Distance(safe, Object.Position) < Safety ||
            !SetOff(refuge ?? RetreatFrom(Target!, enemies), 0, Pause))
            return false;
        PreTryKeepAwayTime = Clock.Time;
        return true;
    }

    private bool LeaveTower(ActorBase actor, ActorBase nearest, List<ActorBase> enemies)
    {
        Target = nearest.Object;
        if (!actor.IsNoAttackAction() || !SetOff(SafePoint(actor) ?? RetreatFrom(Target!, enemies), 0, 0.6f))
            return false;
        PreTryKeepAwayTime = Clock.Time;
        mAIState = EAIState.AS_BACK_FROM_TOWER;
        return true;
    }

    private bool Flee(ActorBase actor)
    {
        var isActing = !actor.IsNoAttackAction();
        if (SafePoint(actor) is not { } place || isActing && !actor.CanMoveOnCurrentCast() || !SetOff(place, 0, 0.5f, !isActing))
            return false;
        actor.IsEscaping = true;
        mAIState = EAIState.AS_ESCAPE;
        return true;
    }

    private bool GoBack(ActorBase actor)
    {
        if (!actor.IsNoAttackAction() || !SetOff(mStartPosition, 0, Pause))
            return false;
        mAIState = EAIState.AS_ESCAPE;
        return true;
    }

    /// <summary>Where all is about breaking things, whoever leads the heroes breaks what is on his way, and goes for more once only one enemy is left.</summary>
    private bool BreaksSomething(ActorBase actor)
    {
        if (actor.mType != ActorType.AT_Self || Battle.Current is not { Errand.IsAboutWrecks: true, Dungeon: DungeonManager { IsBreakingWanted: true } run } ||
            new TargetSearch(Object, run.IsEndPutOff ? float.PositiveInfinity : NavArrow.InSight) { Wanted = TargetKind.Wrecks }.Nearest() is not { mIsAlive: true } wreck)
            return false;
        Target = wreck.Object;
        return GoAndStrike(actor, wreck);
    }

    /// <summary>Strikes the target, or runs there.</summary>
    private bool GoAndStrike(ActorBase actor, ActorBase target)
    {
        var reach = ReachTo(actor, target);
        return GapTo(Target!, reach) < actor.Info.AttackRange
            ? MakesRoom(actor, reach) || Strike(actor, reach)
            : IsUpright(actor) && actor.IsNoAttackAction() && RunInto(actor, reach, Pause);
    }

    /// <param name="reach">How much of the distance the bodies take.</param>
    private bool Attack(ActorBase actor, ActorBase nearest, float reach)
    {
        if (!Strike(actor, reach))
            return false;
        NoticeAroundJoinFight(nearest, CallDistance);
        return true;
    }

    private bool Strike(ActorBase actor, float reach)
    {
        if (!actor.CanAttack || !actor.IsNoAttackAction())
            return false;
        actor.onCommonAttack(Target, reach);
        MoveStop();
        SetAIActionCD(AfterAttack);
        return true;
    }

    private bool Chase(ActorBase actor, ActorBase nearest, float reach, float pause)
    {
        if (!IsUpright(actor) || !actor.IsNoAttackAction() || !RunInto(actor, reach, pause))
            return false;
        NoticeAroundJoinFight(nearest, CallDistance);
        return true;
    }

    private bool RunInto(ActorBase actor, float reach, float pause)
    {
        var distance = reach + actor.Info.AttackRange;
        return SetOff(FreePlace(actor, reach) ?? Target!.Position, distance < ShortReach ? 0 : distance, pause);
    }

    /// <returns>False for a unit that cannot move.</returns>
    private bool SetOff(Vector3 place, float stoppingDistance, float pause, bool runs = true)
    {
        if (mActor is not { CanMove: true })
            return false;
        mAIMoveModule.StoppingDistance = stoppingDistance;
        if (runs)
            AIMove(place);
        else
            AIMoveWithoutAct(place);
        SetAIActionCD(pause);
        return true;
    }

    private void TurnToFight(ActorBase actor)
    {
        actor.IsEscaping = false;
        mAIState = EAIState.AS_FIGHT;
    }

    /// <summary>From middle to middle, but a giant is nearer by what he is wider: nobody ever stands in the middle of him.</summary>
    private bool IsInReach(ActorBase actor, ClientCore.Skill skill, SceneObject target) =>
        skill.Range <= 0 || GapTo(target, Math.Max(0, (target.Get<ActorBase>()?.BodyRadius ?? 0) - actor.BodyRadius)) < skill.Range;

    private float GapTo(SceneObject target, float reach) => Vector3.Distance(Object.Position, target.Position) - reach;

    private static float ReachTo(ActorBase actor, ActorBase target) =>
        target.IsBuilding ? target.BodyRadius : actor.BodyRadius + target.BodyRadius;

    private static bool IsUpright(ActorBase actor) => actor.mAnimator.OrNone()?.Tag is null or "stand" or "run";

    private Vector3? SafePoint(ActorBase actor) =>
        Battle.Current?.Dungeon?.GetSafePoint(actor.mType, Object.Position) is { } place && place != Vector3.Zero ? place : null;

    /// <summary>A step away from somebody, or to the side where the enemies are farther away.</summary>
    private Vector3 RetreatFrom(SceneObject danger, List<ActorBase> enemies)
    {
        var place = Object.Position;
        var step = (place - danger.Position).Unit() * mAIMoveModule.Speed;
        var best = place + step;
        var bestScore = GetPointToActorDistanceSum(best, enemies, 10);
        for (var angle = 60; angle < 360; angle += 60)
        {
            var point = place + Turned(step, angle);
            var score = GetPointToActorDistanceSum(point, enemies, 20);
            if (score > bestScore)
                (best, bestScore) = (point, score);
        }

        return best;
    }

    private static Vector3 Turned(Vector3 direction, float degrees) => Vector3.Transform(direction, Turn.FromDegrees(0, degrees, 0));
}
