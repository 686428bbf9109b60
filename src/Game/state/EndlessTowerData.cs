using ClientCore;
using Engine;
using static Game.EndlessTowerData.EndlessTowerDungeonState;

namespace Game;

/// <summary>
/// A run through the endless tower: floor after floor, with heroes who keep their wounds. The server owns the run; this
/// tells it what happened, and leads on to the next floor.
/// </summary>
public sealed partial class EndlessTowerData : IEndlessTower, IDisposable
{
    /// <summary>What a floor is said to have taken after somebody has fallen.</summary>
    private const int NoTime = 9999;

    private readonly Scope connection = new();
    private readonly OrderedDictionary<int, Card> mAllCards = [];
    private List<Card> mTeam = [];
    private EndlessTowerDungeonState mState;

    /// <summary>The floor that is fought; none between floors.</summary>
    private BattleData? mCurrentBattleData;
    private Dungeon? mCurrentDungeon;
    private int mtimeLimitation;
    private int mCanJumpFloor;
    private int mJumpCostGem;

    /// <summary>Nobody's life changes any more.</summary>
    private bool lockHp = true;

    /// <summary>What the client knows of wounds is newer than what the server tells.</summary>
    private bool isRefuseServerCardsInfo;

    /// <summary>Somebody has fallen on a floor of this run.</summary>
    private bool isDeadMemberOnAnyFloor;
    private SEndlessFightResult mFightResult;

    /// <summary>Where the run stands.</summary>
    public enum EndlessTowerDungeonState
    {
        ETDS_NoStart = 0,
        ETDS_Fighting = 1,
        ETDS_WatchUI_Wait_PlayerOperation = 2,
        ETDS_SendFightWinResult_WaitServerAnswer = 3,
        ETDS_SendChangeMember_WaitServerAnswer = 4,
        ETDS_SendStartNewDungeonMsg_WaitServerAnswer = 5,
    }

    public static EndlessTowerData Instance => Visit.Single<EndlessTowerData>();

    public bool IsNetwork { get; private set; }

    /// <summary>None before the server has told it.</summary>
    public EndlessTower.Info? EndlessTowerInfo { get; private set; }

    /// <summary>How many floors were won since it was told before.</summary>
    public int JumpFloor { get; private set; }

    /// <summary>All who can take part, in a list that the receiver may change.</summary>
    public List<Card> AllCards => [.. mAllCards.Values];

    public bool IsGotCardsInfo => mAllCards.Count > 0;

    /// <summary>The server's name of the floor that is fought; empty between floors.</summary>
    public string BattleUUID => mCurrentBattleData?.UUID ?? "";

    /// <summary>The battle that runs is a floor of the tower.</summary>
    public bool IsEndlessTowerDungeon => mCurrentBattleData is { } floor && Global.battleData?.UUID == floor.UUID;

    /// <summary>In seconds.</summary>
    public int DungeonTimeLimition => mtimeLimitation;

    public SBuyChanllengeNumInfo BuyChanllengeNumInfo { get; } = new();

    public int? CurrentStage => EndlessTowerInfo?.CurrentStage;

    private static Client? Client => GameUpdate.Instance.Client;

    private List<int> TeamIDs => [.. mTeam.Select(static hero => hero.ID)];

    public void StartNetwork()
    {
        connection.Dispose();
        Listen(connection);
        IsNetwork = true;
    }

    public void StopNetwork()
    {
        connection.Dispose();
        IsNetwork = false;
        ClearBattleData();
    }

    public void Dispose() => StopNetwork();

    public void GetEndlessTowerCards() => Client?.getEndlessTowerCards();

    public void SetTeam(IEnumerable<Card?> cards) => mTeam = [.. cards.OfType<Card>()];

    public List<Card> GetTeam() => mTeam;

    public Card? GetCardInfo(int cardID) => mAllCards.GetValueOrDefault(cardID);

    public bool AllDead() => mAllCards.Values.All(static hero => hero.CurLife < 1);

    public int GetJumpHighestFloor() => mCanJumpFloor;

    public int GetJumpCostGem() => mJumpCostGem;

    /// <summary>Such a floor can't go on with others; it begins anew.</summary>
    public bool NeedRestartDungeon() => mCurrentDungeon?.DungeonGameType == Dungeon.GameType.GT_Attack;

    /// <summary>For the gallery.</summary>
    internal void Know(EndlessTower.Info info, List<Card> team) => (EndlessTowerInfo, mTeam) = (info, team);

    /// <summary>Begins the next floor with the team that was set.</summary>
    public void StartDungeon()
    {
        Client?.startEndlessTowerDungeon(TeamIDs);
        Client?.getEndlessTowerInfo();
    }

    public void StartNextDungeon()
    {
        if (EndlessTowerInfo is { } info && info.CurrentStage < info.MaxStage)
        {
            ReGetCurrentDungeon();
            return;
        }

        LeaveEndlessTower();
        DungeonManager.Instance.onLeaveDungeon();
    }

    public void ReGetCurrentDungeon()
    {
        WaitFor(ETDS_SendStartNewDungeonMsg_WaitServerAnswer);
        StartDungeon();
    }

    /// <summary>Goes on with the team that was set.</summary>
    public void ChangeMember() => Client?.endlessTowerChangeMember(BattleUUID, TeamIDs);

    public void ChangeTeamHp(int cardID, int life)
    {
        if (mCurrentBattleData is null || lockHp)
            return;
        if (!IsGotCardsInfo)
            GetEndlessTowerCards();
        else if (mTeam.Exists(hero => hero.ID == cardID))
            GetCardInfo(cardID)?.CurLife = life;
    }

    public void FinishFight(bool biswin)
    {
        if (mCurrentBattleData is null || mState == ETDS_SendFightWinResult_WaitServerAnswer)
            return;
        isRefuseServerCardsInfo = lockHp = true;
        isDeadMemberOnAnyFloor |= mTeam.Exists(static hero => hero.CurLife < 1);
        var useTime = isDeadMemberOnAnyFloor ? NoTime : mtimeLimitation - DungeonManager.Instance.mCurDungeonTime;
        mFightResult = mFightResult with { nWinFlag = biswin ? 1 : -1, useTime = useTime };
        UIManager.Instance.CloseUI("FightUI");
        DealFightResult();
    }

    public void JumpToHighestFloor()
    {
        mFightResult = mFightResult with { isJump = true };
        FinishFight(true);
    }

    /// <summary>Leads from the floor back to the tower's window. The run stays where it is, with the wounds of a floor that was left.</summary>
    public void EndEndlessTower()
    {
        if (mState == ETDS_Fighting && mTeam.Count > 0)
            Client?.sendEndlessTowerHeroLife(BattleUUID, mTeam);
        ClearBattleData();
        Global.OpenAI = false;
        SceneManager.Instance.GoHome(DungeonManager.Instance.Errand);
        Client?.getEndlessTowerInfo();
    }

    /// <summary>After a lost floor the player wants no others to go on.</summary>
    internal void GiveUp()
    {
        if (mState == ETDS_WatchUI_Wait_PlayerOperation)
            LeaveEndlessTower();
        DungeonManager.Instance.onLeaveDungeon();
    }

    /// <summary>Ends the run; what it has brought is shown once the server has told it.</summary>
    public void LeaveEndlessTower()
    {
        isRefuseServerCardsInfo = false;
        Client?.leaveEndlessTower();
        mState = ETDS_NoStart;
    }

    public void CloseAllUI()
    {
        foreach (var window in (ReadOnlySpan<string>)["EndlessTowerUI", "EndlessTowerFightWinUI", "EndlessTowerFightFaildUI", "DungeonArrayUI"])
            UIManager.Instance.CloseUI(window);
    }

    public void OpenEndlessTowerFightFaildUI()
    {
        if (UIManager.Instance.getUI("EndlessTowerFightFaildUI") is null)
            UIManager.Instance.OpenUIAsync("EndlessTowerFightFaildUI");
    }

    /// <summary>Offers another attempt to a player who has none left.</summary>
    public void onClickFightWhenNoChanllengeNum()
    {
        if (BuyChanllengeNumInfo.lastnum > 0)
            OfferAttempt();
        else
            Message.Instance.SendMessageBoxNotice("VIP4 and VIP9 can have more purchase attempts. You cannot continue the Ostrevand Crusade challenge today.");
    }

    public void OK_BuyChallengeNum(bool IsClickOk, bool isSelect)
    {
        if (IsClickOk)
            Client?.buyEndlessTowerChallengeNum();
    }

    private void OfferAttempt()
    {
        var (price, left, most) = (BuyChanllengeNumInfo.price, BuyChanllengeNumInfo.lastnum, BuyChanllengeNumInfo.maxnum);
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Not enough Challenge Attempts! Do you want to spend <color=#af0c00>{price}</color> Diamonds to buy Challenge attempts? (Used <color=#af0c00>{most - left}/{most}</color>)",
            callback = OK_BuyChallengeNum,
        });
    }

    /// <summary>Tells the server of a victory, once more if need be. After a defeat others may go on; without any, the run is over.</summary>
    private void DealFightResult()
    {
        if (mFightResult.nWinFlag > 0)
        {
            WaitFor(ETDS_SendFightWinResult_WaitServerAnswer);
            Client?.finishEndlessTowerDungeon(true, mFightResult.isJump, BattleUUID, mFightResult.useTime, mTeam);
        }
        else if (mFightResult.nWinFlag < 0)
        {
            mTeam.ForEach(static hero => hero.CurLife = 0);
            Client?.sendEndlessTowerHeroLife(BattleUUID, mTeam);
            mState = ETDS_WatchUI_Wait_PlayerOperation;
            DungeonManager.Instance.KillTeams();
            if (AllDead())
            {
                DungeonManager.Instance.releaseFightResource();
                LeaveEndlessTower();
            }

            OpenEndlessTowerFightFaildUI();
        }
    }

    private void ClearBattleData()
    {
        mTeam = [];
        mCurrentBattleData = null;
        mCurrentDungeon = null;
        lockHp = true;
        isDeadMemberOnAnyFloor = isRefuseServerCardsInfo = false;
        mFightResult = default;
        mState = ETDS_NoStart;
    }

    /// <summary>What another attempt costs, and how often it can be bought today.</summary>
    public sealed class SBuyChanllengeNumInfo
    {
        public int price;
        public int lastnum;
        public int maxnum;
    }

    /// <param name="nWinFlag">1 for a victory, -1 for a defeat, 0 while neither is decided.</param>
    /// <param name="isJump">The player skips ahead to the highest floor.</param>
    private readonly record struct SEndlessFightResult(int nWinFlag, int useTime, bool isJump);
}
