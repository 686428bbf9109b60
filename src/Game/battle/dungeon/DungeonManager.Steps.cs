using ClientCore;
using Engine;

namespace Game;

// What happens in every physics step.
public sealed partial class DungeonManager
{
    /// <summary>Where the player learns to let the heroes fight by themselves.</summary>
    private const int StageWithAutoFight = 1002001;

    /// <summary>How many steps pass after the first quick group of a battle, so that not all come at once.</summary>
    private const int QuickPace = 30;

    private double mDungeonPrepareTime;
    private double mCameraMoveTime;
    private int mCreateArmyCount = 1;

    public void update()
    {
        if (CurDungeon is null || Battle.Current?.Dungeon != this)
            return;
        switch (dungeonState)
        {
            case DungeonState.DS_Prepare when Now > mDungeonPrepareTime:
                mLastTimeCount = Now;
                dungeonState = DungeonState.DS_Start;

                // Whoever lets them fight already would be told to end it.
                if (CurDungeon.ID == StageWithAutoFight && !Global.GuideAutoFight && !Global.isAutoFight)
                    GuideStepBase.BeginOnce("GuideAutoFight.TryCompleteStep");
                break;
            case DungeonState.DS_Start:
                Fight();
                break;
            case DungeonState.DS_Enter or DungeonState.DS_End:
                HideArrow();
                break;
        }

        if (dungeonState != DungeonState.DS_End)
            BringDueGroups();
    }

    private void Fight()
    {
        Global.updateBattleActorInfo(mTeamRoles);
        PointTheWay();
        if (IsDecided)
            return;
        CountTime();
        if (mCurDungeonTime <= 0 && Rules.TimeLimit != TimeLimit.None)
        {
            if (IsWonByTime)
                Decide(isWon: true);
            else
                Lose("Time ran out.");
            return;
        }

        // Whatever is shown now would be lost behind the next thing.
        if (IsHeldUp)
            return;
        TakeReleasedAction();
        if (!IsStoryTold)
            Rules.update();
    }

    internal void StepScript()
    {
        var isOver = mCurActionStep >= mDungeonActionList.Count;
        if (mCurAction is not null)
        {
            if (mCurAction is Dungeon.DAMoveCamera && Now > mCameraMoveTime || mCurAction is Dungeon.DAQMonster && ++mCreateArmyCount > QuickPace)
                DoNextAction();
        }
        else if ((isOver || IsLastStory) && AreEnemiesLeft)
        {
            ForgetUncalledGroups();
        }
        else if (!isOver)
        {
            Begin(mCurAction = mDungeonActionList[mCurActionStep]);
        }
        else if (mCurGetGatherInfo == mGatherInfoCount)
        {
            Decide(isWon: true);
        }
    }

    /// <summary>Groups wait for others to fight. Where nobody is left who could, they would hold up the battle.</summary>
    private void ForgetUncalledGroups()
    {
        var others = mMonstersDict.Count + mTriggerMonsterDict.Count + mTimeActionList.Count + mTriggerDict.Count + mTriggerActionList.Count;
        if (others > 0 || mTimeActions.Count == 0 || CreateMonsterAfterAnimation is not null || IsWonByTime)
            return;
        Log.Error($"Nobody is left to call group {mTimeActions[0].DstGroupID}");
        mTimeActions.Clear();
    }

    /// <summary>The story that ends the battle, maybe before one that the city tells.</summary>
    private bool IsLastStory => mDungeonActionList[mCurActionStep] is Dungeon.DAAnimation &&
        (mCurActionStep == mDungeonActionList.Count - 1 || mCurActionStep == mDungeonActionList.Count - 2 && mDungeonActionList[^1] is Dungeon.DAEndAnimation);

    private bool AreEnemiesLeft => mMonstersDict.Count + mTriggerMonsterDict.Count > 0 || IsMoreToCome;

    /// <summary>Something waits for its moment or place, for its turn, or for the end of a story.</summary>
    private bool IsMoreToCome =>
        mTimeActions.Count + mTimeActionList.Count + mTriggerDict.Count + mTriggerActionList.Count > 0 || CreateMonsterAfterAnimation is not null;
}
