/*
 * Splits the server's actions into steps that run one after another and actions that wait for a
 * trigger, a moment or a monster. loadDungeonAction sorts them once, then repairs triggers that
 * could block the battle, sets the traps and fills the wrecks. After that, StepScript takes the
 * action at mCurActionStep, stores it in mCurAction and hands it to Begin. Begin either finishes
 * the step at once or leaves mCurAction set, which holds the script until a callback or StepScript
 * calls DoNextAction.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

// The script that the server sent: steps that follow each other, and all that waits for something else to happen.
public sealed partial class DungeonManager
{
    /// <summary>
    /// Goes only to the camera as its move time; how long the step lasts comes from the action's
    /// DelayTime.
    /// </summary>
    private const float CameraMove = 1.2f;

    /// <summary>The steps that follow each other.</summary>
    public List<Dungeon.Action> mDungeonActionList { get; } = [];

    /// <summary>
    /// Index into mDungeonActionList. Once it reaches the list's Count, StepScript takes the script
    /// as over.
    /// </summary>
    public int mCurActionStep { get; private set; }

    /// <summary>None between two steps.</summary>
    public Dungeon.Action? mCurAction { get; private set; }

    /// <summary>What can be broken and what is in it.</summary>
    public DASceneObj? mDungeonSceneObject { get; private set; }

    /// <summary>How many of these things hide something to find.</summary>
    public int mGatherInfoCount { get; private set; }

    /// <summary>
    /// Needs Global.battleData and the places, blocks, traps and wrecks of the map to be there
    /// already, because sorting looks them up by number.
    /// </summary>
    public void loadDungeonAction()
    {
        var hasBegun = false;
        foreach (var action in Global.battleData!.Actions)
        {
            // Obstacles listed before the first real action are cleared while loading and never
            // become steps. With start point, obstacle 3, monsters, obstacle 4, block 3 is hidden
            // here, while obstacle 4 waits for its turn in the list.
            hasBegun |= action is not (DAStartPoint or DAAnimation or DADestroyObstacle);
            if (action is DADestroyObstacle obstacle && !hasBegun)
                mDungeonBlocks.GetValueOrDefault(obstacle.ObstacleID)?.SetActive(false);
            else
                Sort(action);
        }

        // Has to follow the whole loop, since an action may stand in the script before the trigger
        // that releases it.
        CheckTriggers();
        // A trap of the map stays active only if the script gave it a damage percentage.
        foreach (var (id, trap) in mDungeonTraps)
            trap.SetActive(mDungeonTrapDict.ContainsKey(id));
        PlaceWrecks();
    }

    /// <summary>
    /// Only closes the current step. The next one begins when StepScript finds mCurAction empty, so
    /// steps never start inside each other.
    /// </summary>
    public void DoNextAction()
    {
        mCurAction = null;
        mCurActionStep++;
    }

    /// <summary>
    /// Order matters here: the cases with a known place come first, so the plain case after them
    /// drops just those triggers and stories whose place is missing.
    /// </summary>
    private void Sort(Dungeon.Action action)
    {
        switch (action)
        {
            case DAEndPoint:
                break;
            case DAMonsterAtTime group:
                mTimeActions.Add(group);
                break;
            case DATrigger trigger when Knows(trigger.TriggerID):
                mTriggerDict[trigger.TriggerID] = trigger;
                break;
            case DAAnimationByTrigger story when Knows(story.TriggerID):
                // The null marks a trigger that exists without a DATrigger of its own. It still
                // counts as something to come, and CheckTriggers passes over it.
                mTriggerDict[story.TriggerID] = null;
                mGuardWayPoints.Add(mTriggerPoints[story.TriggerID]);
                ReleaseBy(story.TriggerID, story);
                break;
            case DATrigger or DAAnimationByTrigger:
                break;
            case DAMonsterByTrigger group:
                ReleaseBy(group.TriggerID, group);
                break;
            case DATrappedPoint point when mMonsterPoints.ContainsKey(point.GroupID):
                mTrapPlayerPoints[point.GroupID] = null;
                ReleaseBy(point.TriggerID, point);
                break;
            case DATrap trap:
                mDungeonTrapDict[trap.TrapID] = trap.DamagePercent;
                break;
            case DAAnimationByMonsterHp story:
                mTriggerMonsterHpActions.Add(story);
                break;
            case DAAnimationByMonsterCreate story:
                mTriggerMonsterCreateActions.Add(story);
                break;
            case DASceneObj objects:
                mDungeonSceneObject = objects;
                break;
            case DAGatherInfo infos:
                mGatherInfoCount = infos.Num;
                break;
            // Whatever waits for nothing else becomes a step, in the order of the script.
            default:
                mDungeonActionList.Add(action);
                break;
        }
    }

    /// <summary>A trigger without a place would never be triggered, and the battle never won.</summary>
    private bool Knows(int trigger)
    {
        if (mTriggerPoints.ContainsKey(trigger))
            return true;
        Log.Error($"The map has no trigger {trigger}");
        return false;
    }

    /// <summary>Nothing may wait for what never comes.</summary>
    private void CheckTriggers()
    {
        foreach (var trigger in mTriggerDict.Values)
        {
            // -1 stands for a trigger that depends on no other. One that names an unknown trigger
            // is changed to that, or it would stay inactive and hold back the victory.
            if (trigger is { ActiveByTriggerID: not -1 } && !Knows(trigger.ActiveByTriggerID))
                trigger.ActiveByTriggerID = -1;
        }

        foreach (var (trigger, actions) in mTriggerPointActions)
        {
            if (mTriggerDict.ContainsKey(trigger))
                continue;
            Log.Error($"Nothing releases what waits for trigger {trigger}");
            // The trapped places go from mTrapPlayerPoints, as no trigger will ever release them;
            // the waiting actions themselves stay listed.
            foreach (var point in actions.OfType<DATrappedPoint>())
                mTrapPlayerPoints.Remove(point.GroupID);
        }
    }

    /// <summary>
    /// Several actions can wait for the same trigger; they are kept in the order of the script.
    /// </summary>
    private void ReleaseBy(int trigger, Dungeon.Action action)
    {
        if (!mTriggerPointActions.TryGetValue(trigger, out var actions))
            mTriggerPointActions[trigger] = actions = [];
        actions.Add(action);
    }

    /// <summary>Shows what can be broken, and hides in some of it what there is to find.</summary>
    private void PlaceWrecks()
    {
        var placed = new List<WreckObject>();
        // Without scene objects the loop is empty, and so is the list of placed wrecks. Points
        // whose number the map doesn't have are skipped and can't hide anything.
        foreach (var (number, reward) in mDungeonSceneObject?.Points ?? [])
        {
            if (!mDungeonWreckObject.TryGetValue(number, out var obj) || obj.Get<WreckObject>() is not { } wreck)
                continue;
            obj.SetActive(true);
            wreck.HitCount = mDungeonSceneObject!.HitCount;
            wreck.mReward = reward;
            placed.Add(wreck);
        }

        if (placed.Count < mGatherInfoCount)
        {
            // Otherwise nobody could win.
            Log.Error("Dungeon Config Error!GatherInfo > SceneObjectCount!");
            // StepScript declares victory when the number found equals this one, so zero is
            // reached without finding anything.
            mGatherInfoCount = 0;
            return;
        }

        // Taking the first ones after a shuffle picks different wrecks without repeats: with five
        // placed and two to find, exactly two are marked.
        var hiding = placed.ToArray();
        runtime.Random.Shuffle(hiding);
        foreach (var wreck in hiding.AsSpan(0, mGatherInfoCount))
            wreck.ContainGatherInfo = true;
    }

    /// <summary>
    /// Stops the fight for a scene. OpenAI and isScenePlayed keep these values until a DAStoryEnd
    /// step sets them back.
    /// </summary>
    private void MoveCamera(DAMoveCamera move)
    {
        isScenePlayed = true;
        HideArrow();
        Global.OpenAI = false;
        UIManager.Instance.CloseUI("FightUI");
        CameraManager.Instance.setCameraMoveTo(new Vector3(move.X, move.Y, move.Z), new Vector3(move.RotX, move.RotY, move.RotZ), null, CameraMove);
        // StepScript ends the step once Now is past this time: begun at 10 with a delay of 3, it
        // ends in the first step after 13.
        mCameraMoveTime = Now + move.DelayTime;
    }

    /// <summary>
    /// A case that returns keeps the step open until something calls DoNextAction; a case that
    /// breaks ends it at once. mCurAction must already be this action, because the callbacks check
    /// its type before they move on.
    /// </summary>
    private void Begin(Dungeon.Action action)
    {
        switch (action)
        {
            case DAAnimation story:
                OnDealAnimation(story.AnimationID, onDialogFinished);
                return;
            case DAMonster group:
                createArmy(ActorType.AT_Enemy, group.GroupID, group.Monsters);
                // Waits only while there are enemies. If the group brought nobody and none were
                // left, the script goes on at once.
                if (mMonstersDict.Count > 0)
                    return;
                break;
            case DAQMonster group:
                createArmy(ActorType.AT_Enemy, group.GroupID, group.Monsters);
                // StepScript ends this one by counting: mCreateArmyCount starts at 1 and must
                // exceed 30, which takes 30 more calls.
                return;
            case DAFriendMonster friends when Rules.BringFriends(friends):
                return;
            case DADestroyObstacle obstacle:
                mDungeonBlocks.GetValueOrDefault(obstacle.ObstacleID)?.SetActive(false);
                break;
            case DAStartPoint or DAEndAnimation:
                break;
            case DAMonsterByHP group:
                mMonsterHpActions.Add(group);
                break;
            case DAMoveCamera move:
                MoveCamera(move);
                return;
            case DAStoryNpc npc:
                UIManager.Instance.CloseUI("FightUI");
                createStoryNpc(npc);
                return;
            // Without a figure of that number the guard fails and the default case ends the step,
            // so nothing waits for a move that can't finish.
            case DAStoryNpcMove move when mNpcDict.GetValueOrDefault(move.Index).OrNone() is { } npc:
                npc.StoryAnimMoveTo(new Vector3(move.X, move.Y, move.Z), move.Speed);
                return;
            case DAStoryNpcTalk:
                UIManager.Instance.CloseUI("FightUI");
                break;
            case DARemoveStoryNpc removal when mNpcDict.GetValueOrDefault(removal.Index).OrNone() is { } npc:
                // Forgotten before it has faded, so that later steps can't address it any more.
                // The slow way stays open until onCurAnimOver.
                mNpcDict.Remove(removal.Index);
                if (removal.DisappearMethod == DisappearsSlowly)
                {
                    SpawnEffect("EnemyDisappear", npc.Object.Position).GetOrAdd<EnemyDisappear>().destroyNpc(npc.Object);
                    return;
                }

                npc.Object.Destroy();
                break;
            case DAStoryEnd:
                Global.OpenAI = true;
                isScenePlayed = false;
                CameraManager.Instance.mCameraFollow = true;
                ShowFight();
                break;
            case DAPatrolMonster patrol:
                createPatrolMonster(patrol);
                break;
            // A negative type puts no rune down; the plain case below then just ends the step.
            case DACreateRune { RuneType: >= 0 } rune:
                InitDungeonRunePoint(rune.Position, (RuneType)rune.RuneType, rune.EffectTime, rune.EffectNumber);
                break;
            case DACreateRune:
                break;
            case DAMovie movie:
                // The movie's coroutine calls DoNextAction itself when the movie is over.
                Battle.Current?.Run(playVideoAnimation(movie));
                return;
            default:
                Log.Warning($"Action not supported: {action.Type}");
                break;
        }

        DoNextAction();
    }
}
