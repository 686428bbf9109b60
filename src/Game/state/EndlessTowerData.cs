using ClientCore;
using Engine;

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

    /// <summary>The floor that was begun last; none outside.</summary>
    private Floor? floor;

    /// <summary>What the run can't go on without; answered while it is the player's turn.</summary>
    private LastingQuestion? waiting;

    /// <summary>A floor was asked for. What comes later, or twice, must not lead anybody into a battle.</summary>
    private bool isFloorAwaited;

    /// <summary>Somebody has fallen on a floor of this run.</summary>
    private bool isDeadMemberOnAnyFloor;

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
    public string BattleUUID => floor is { IsPassed: false } ? floor.UUID : "";

    /// <summary>The battle that runs is a floor of the tower.</summary>
    public bool IsEndlessTowerDungeon => BattleUUID != "" && Global.battleData?.UUID == BattleUUID;

    /// <summary>In seconds.</summary>
    public int DungeonTimeLimition => floor?.Time ?? 0;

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

    /// <summary>Asks anew for what is known of the run.</summary>
    internal void AskAnew()
    {
        // The server tells the wounds of the climb that was asked about last, and elsewhere those of the crusade are meant.
        if (floor is null && UIManager.Instance.getUI("EndlessTowerUI") is null)
            return;
        if (EndlessTowerInfo is not null)
            Client?.getEndlessTowerInfo();
        if (IsGotCardsInfo)
            GetEndlessTowerCards();
    }

    public void GetEndlessTowerCards() => Client?.getEndlessTowerCards();

    public void SetTeam(IEnumerable<Card?> cards) => mTeam = [.. cards.OfType<Card>()];

    public List<Card> GetTeam() => mTeam;

    public Card? GetCardInfo(int cardID) => mAllCards.GetValueOrDefault(cardID);

    public bool AllDead() => mAllCards.Values.All(static hero => hero.CurLife < 1);

    public int GetJumpHighestFloor() => floor?.Highest ?? 0;

    public int GetJumpCostGem() => floor?.SkipPrice ?? 0;

    /// <summary>Such a floor can't go on with others; it begins anew.</summary>
    public bool NeedRestartDungeon() => floor?.BeginsAnew == true;

    /// <summary>For the gallery.</summary>
    internal void Know(EndlessTower.Info info, List<Card> team) => (EndlessTowerInfo, mTeam) = (info, team);

    /// <summary>Begins the next floor with the team that was set.</summary>
    public void StartDungeon()
    {
        isFloorAwaited = true;
        Client?.startEndlessTowerDungeon(TeamIDs);
        Client?.getEndlessTowerInfo();
    }

    public void StartNextDungeon()
    {
        if (EndlessTowerInfo is { } info && info.CurrentStage < info.MaxStage)
            ReGetCurrentDungeon();
        else
            GiveUp();
    }

    public void ReGetCurrentDungeon() => WaitFor("the next stage", _ => StartDungeon());

    /// <summary>Goes on with the team that was set.</summary>
    public void ChangeMember() => Client?.endlessTowerChangeMember(BattleUUID, TeamIDs);

    public void ChangeTeamHp(int cardID, int life)
    {
        if (floor is not { IsWon: null })
            return;
        if (!IsGotCardsInfo)
            GetEndlessTowerCards();
        else if (mTeam.Exists(hero => hero.ID == cardID))
            GetCardInfo(cardID)?.CurLife = life;
    }

    public void FinishFight(bool biswin) => Finish(biswin, isJump: false);

    public void JumpToHighestFloor() => Finish(isWon: true, isJump: true);

    /// <summary>Leads from the floor back to the tower's window. The run stays where it is, with the wounds of a floor that was left.</summary>
    public void EndEndlessTower()
    {
        if (floor is { IsWon: null } && mTeam.Count > 0)
            Client?.sendEndlessTowerHeroLife(BattleUUID, mTeam);
        ClearBattleData();
        Global.OpenAI = false;
        SceneManager.Instance.GoHome(DungeonManager.Instance.Errand);
        Client?.getEndlessTowerInfo();
    }

    /// <summary>Ends the run where it stands, unless it is over, and leads home.</summary>
    internal void GiveUp()
    {
        if (floor is not null)
            LeaveEndlessTower();
        DungeonManager.Instance.onLeaveDungeon();
    }

    /// <summary>Ends the run; what it has brought is shown once the server has told it.</summary>
    public void LeaveEndlessTower()
    {
        Client?.leaveEndlessTower();
        floor = null;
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
            Message.Instance.SendMessageBoxNotice("VIP4 and VIP9 can have more purchase attempts. You cannot continue the Endless Tower challenge today.");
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
            szContent = $"Not enough Challenge Attempts! Do you want to spend <color=#af0c00>{price:N0}</color> Diamonds to buy Challenge attempts? (Used <color=#af0c00>{most - left}/{most}</color>)",
            callback = OK_BuyChallengeNum,
        });
    }

    /// <summary>Tells the server of a victory. After a defeat others may go on; without any, the run is over.</summary>
    private void Finish(bool isWon, bool isJump)
    {
        if (floor is not { IsWon: null })
            return;
        floor.IsWon = isWon;
        isDeadMemberOnAnyFloor |= mTeam.Exists(static hero => hero.CurLife < 1);
        UIManager.Instance.CloseUI("FightUI");
        if (isWon)
        {
            var (uuid, time) = (floor.UUID, isDeadMemberOnAnyFloor ? NoTime : floor.Time - DungeonManager.Instance.mCurDungeonTime);
            WaitFor("the result", client => client.finishEndlessTowerDungeon(true, isJump, uuid, time, mTeam));
            return;
        }

        mTeam.ForEach(static hero => hero.CurLife = 0);
        Client?.sendEndlessTowerHeroLife(floor.UUID, mTeam);
        DungeonManager.Instance.KillTeams();
        if (AllDead())
        {
            DungeonManager.Instance.releaseFightResource();
            LeaveEndlessTower();
        }

        OpenEndlessTowerFightFaildUI();
    }

    private void ClearBattleData()
    {
        waiting?.TakeAnswer();
        mTeam = [];
        floor = null;
        isFloorAwaited = isDeadMemberOnAnyFloor = false;
    }

    /// <summary>What another attempt costs, and how often it can be bought today.</summary>
    public sealed class SBuyChanllengeNumInfo
    {
        public int price;
        public int lastnum;
        public int maxnum;
    }
}
