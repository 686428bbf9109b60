using ClientCore;
using Engine;

namespace Game;

// How the battle ends. Whatever decides it first stands; the server is told of that, again and again until it answers.
public sealed partial class DungeonManager
{
    private Ending ending = new();

    /// <summary>True for a victory.</summary>
    public bool mCurDungeonResult => ending.IsWon == true;

    /// <inheritdoc cref="Ending.Reason"/>
    public string? Defeat => ending.Reason;

    /// <summary>The server has answered the result.</summary>
    public bool mIsReceiveFinishProtocol => ending.Report.IsAnswered;

    private bool IsDecided => ending.IsWon is not null;

    /// <summary>The numbers of the things that were broken.</summary>
    public List<int> mDestroyedSceneObject { get; } = [];

    public int mDestroyWreckObjectCount => mDestroyedSceneObject.Count;

    /// <summary>What was found so far of <see cref="mGatherInfoCount"/>.</summary>
    public int mCurGetGatherInfo { get; private set; }

    /// <summary>How much else was found in the things that were broken.</summary>
    public int mCurGetGaterItemNum { get; private set; }

    /// <summary>The battle is still fought, or its result is shown.</summary>
    private bool IsRunning => CurDungeon is not null && Battle.Current?.Dungeon == this;

    /// <summary>Nothing follows the group that is fought now but what the city tells.</summary>
    private bool IsScriptOver
    {
        get
        {
            var isGroupFought = mCurAction is Dungeon.DAMonster or Dungeon.DAQMonster;
            return mDungeonActionList.Skip(mCurActionStep + (isGroupFought ? 1 : 0)).All(static action => action is Dungeon.DAEndAnimation);
        }
    }

    public void checkDungeonLastHit(ActorBase? caster, ActorBase targetScript)
    {
        if (!targetScript.IsPlayerSide && !IsDecided && Rules.IsWonBy(targetScript))
            Decide(isWon: true, caster);
    }

    /// <summary>Nobody is left, and the script has nothing more to send. A boss takes the others along.</summary>
    internal bool IsScriptWonBy(ActorBase fallen)
    {
        if (fallen.mIsBoss && Errand.EndsWithItsBoss)
            EndOtherFights();
        else if (IsAnybodyLeft)
            return false;
        return IsScriptOver && !IsMoreToCome && mGatherInfoCount == mCurGetGatherInfo;
    }

    internal bool IsAnybodyLeft => IsAnybodyLeftBut(null);

    private bool IsAnybodyLeftBut(ActorBase? one) =>
        mMonstersDict.Values.Concat(mTriggerMonsterDict.Values).Any(monster => monster != one && monster.Info.Life > 0);

    /// <summary>Something was broken. Whoever has found all that is hidden has won.</summary>
    public void onDestroyWreckObj(ActorBase caster, ActorBase target, int nIdx, SceneObjReward? reward, bool bContainGatherInfo)
    {
        mDestroyedSceneObject.Add(nIdx);
        if (reward is { RewardType: not SceneObjReward.Type.SORT_Buff })
            mCurGetGaterItemNum++;
        GameManager.Instance.mFightUI?.checkGatherInfo();
        if (!bContainGatherInfo || ++mCurGetGatherInfo != mGatherInfoCount)
            return;
        EndOtherFights();
        Decide(isWon: true, caster);
    }

    /// <summary>Celebrates the victory, once its last blow has been seen; then the server is told.</summary>
    public void onPlayDungeonWinAnim()
    {
        if (!IsRunning || ending.IsWon == false || ending.IsCelebrated)
            return;
        ending.IsCelebrated = true;
        ending.Decide(isWon: true);
        Global.OpenAI = false;
        dungeonState = DungeonState.DS_End;
        UIManager.Instance.CloseUI("StoryDialogUI");
        if (mDungeonActionList.OfType<Dungeon.DAEndAnimation>().LastOrDefault() is { } story)
            Global.EndDungeonAnimationID = story.AnimationID;
        if (UIManager.Instance.getUI("FightUI") is null)
            ShowFight();
        foreach (var part in GameManager.Instance.mFightUI?.mFightCommonObjs ?? [])
            part.SetActive(false);
        Battle.Current?.Run(GameUpdate.Instance.playDungeonOverAnim());
    }

    /// <summary>Tells the server of the victory that was celebrated.</summary>
    public void checkDungeonFinishCondition()
    {
        if (mCurDungeonResult)
            Report();
    }

    /// <summary>Wins without the usual celebration, or cuts it short: the server is told at once.</summary>
    public void dungeonFinishOnAnimationOver()
    {
        ending.IsCelebrated = true;
        Decide(isWon: true);
        checkDungeonFinishCondition();
    }

    /// <summary>Takes the server's answer to the result.</summary>
    /// <returns>False when it was there before, or when none is waited for.</returns>
    internal bool TakeAnswer() => IsRunning && ending.Report.TakeAnswer();

    /// <param name="reason">What the player reads.</param>
    internal void Lose(string reason) => Decide(isWon: false, reason: reason);

    /// <summary>The first decision stands, whatever else would decide the battle later.</summary>
    /// <param name="caster">Whose blow ended it; none without one.</param>
    internal void Decide(bool isWon, ActorBase? caster = null, string? reason = null)
    {
        if (!IsRunning || !ending.Decide(isWon, reason))
            return;
        HideArrow();
        if (!isWon || ending.IsCelebrated)
        {
            Report();
            return;
        }

        if (caster is null)
            onPlayDungeonWinAnim();
        else
            CameraManager.Instance.onLastHit(caster.Object.Position);
    }

    /// <summary>Whoever was to be brought somewhere is there. With nobody more to come, those who are left give up.</summary>
    internal void Arrive()
    {
        if (!IsScriptOver || IsMoreToCome)
            return;
        EndOtherFights();
        Decide(isWon: true);
    }

    internal void EndOtherFights()
    {
        var left = mMonstersDict.Values.Concat(mTriggerMonsterDict.Values).ToArray();
        mTimeActions.Clear();
        mTimeActionList.Clear();
        mTriggerDict.Clear();

        // Their death releases nothing any more.
        mTriggerMonsterDict.Clear();
        foughtTriggers.Clear();
        foreach (var monster in left)
            monster.KillSmallMonsterWhenFinish();
    }

    private void Report()
    {
        if (ending.IsReported)
            return;
        ending.IsReported = true;
        Global.OpenAI = false;
        dungeonState = DungeonState.DS_End;
        Global.endBattleRecord();
        Errand.Finish(this);
    }

    internal void SendResult()
    {
        GameManager.Instance.sendSingleRecordtoServer();
        var (star, flags) = (0, 0u);
        if (mCurDungeonResult)
            calStar(out star, out flags);
        var result = new BattleResult(
            CurDungeon!.ID, Global.battleData?.UUID ?? "", mCurDungeonResult, star, flags, mDestroyedSceneObject, Global.battleRecord?.toBytes() ?? []);
        Battle.Current?.Run(ending.Report.Ask(client => Errand.Report(client, result), onLeaveDungeon));
    }
}
