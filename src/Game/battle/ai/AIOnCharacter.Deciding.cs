using System.Numerics;
using Engine;
using static Game.AIDefine;

namespace Game;

// The decision: what the player orders, then the rules one after the other.
public partial class AIOnCharacter
{
    private const float Pause = 0.2f;

    /// <summary>No rule for this skill is ever followed.</summary>
    private const int NoSkill = 11;

    /// <summary>Decides once what the unit does.</summary>
    public virtual void AILogic()
    {
        mDoActionOnThisTime = false;
        if (!Global.OpenAI)
        {
            MoveStop();
            mPublitCD = Mode.Idleness;
            return;
        }

        if (mActor is not { } actor || CanBePlayerControl() && FollowsOrder() || LockedAttackTarget is not null && FocusFireModeLogic())
            return;
        if (!IsReady(actor))
        {
            MoveStop();
            return;
        }

        if (!actor.IsNoAttackAction() && !actor.CanMoveOnCurrentCast())
            return;
        SetAIActionCD(Pause);
        if (BreaksSomething(actor))
        {
            mDoActionOnThisTime = true;
            return;
        }

        var surroundings = Runtime.Single<AISurroundings>();
        surroundings.Look(actor);
        foreach (var rule in mAIRecordList)
        {
            Target = null;
            surroundings.Choose(rule, actor);
            DropUnsuited(rule, surroundings);
            AddForced(actor, surroundings.Targets);
            if (surroundings.Targets.Count == 0 || rule.mSkillID == NoSkill || !Act(rule, actor, surroundings))
                continue;
            mDoActionOnThisTime = true;
            return;
        }
    }

    /// <summary>Tests one condition on one unit that a rule looks at.</summary>
    /// <param name="targetList">Without effect.</param>
    public bool CheckCondition(
        ActorBase self, ActorBase target, AIConditionElement ConditionElement, List<ActorBase> targetList,
        List<ActorBase> filteredEnemyList, List<ActorBase> filteredFriendList) => AIConditions.Holds(
            ConditionElement.mType,
            new AISituation(this, self, target, ConditionElement.mParam1, filteredEnemyList, filteredFriendList));

    /// <summary>Orders units by their distance from this one.</summary>
    public int SordByDistance(ActorBase left, ActorBase right) =>
        Vector3.Distance(left.Object.Position, Object.Position).CompareTo(Vector3.Distance(right.Object.Position, Object.Position));

    /// <summary>False during the unit's entrance, when it is dead, and while its movements are frozen.</summary>
    protected static bool IsReady(ActorBase actor) =>
        actor.Info.Life >= 1 && actor.mAnimator.OrNone() is not ({ Tag: "Start" } or { Speed: 0 });

    private void DropUnsuited(AIConditionRecord rule, AISurroundings surroundings)
    {
        var targets = surroundings.Targets;
        foreach (var condition in rule.mAIConditionElement)
        {
            if (condition.mType == AIConditionElementType.AICE_ANYONE)
                continue;
            var kept = 0;
            for (var i = 0; i < targets.Count; i++)
            {
                if (CheckCondition(mActor!, targets[i], condition, targets, surroundings.Enemies, surroundings.Friends))
                    targets[kept++] = targets[i];
            }

            targets.RemoveRange(kept, targets.Count - kept);
        }
    }

    /// <summary>Whom the unit must attack, and who attacked a guard, suit every rule.</summary>
    private void AddForced(ActorBase actor, List<ActorBase> targets)
    {
        Add(Living(actor.mForceAttackGuard)?.Get<ActorBase>());
        if (actor.mIsGuardNpc)
            Add(actor.hitFromActor);

        void Add(ActorBase? unit)
        {
            if (unit is not { mIsAlive: true } || targets.Contains(unit))
                return;
            var index = targets.Count;
            while (index > 0 && SordByDistance(targets[index - 1], unit) > 0)
                index--;
            targets.Insert(index, unit);
        }
    }
}
