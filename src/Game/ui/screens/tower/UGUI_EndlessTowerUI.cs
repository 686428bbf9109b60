/*
 * Shows the player's state in the endless tower and leads into the next fight. InitUI builds the
 * floors once; each OpenWindow forgets the old state, sends the requests in Ask and draws what is
 * known locally. The answers arrive through the methods marked Hears: the tower info sets mInfo,
 * which the buttons and ShowAttempts depend on, and the main team sets mTeam, from which Draw sums
 * the battle points. CloseWindow takes the flags away and scrolls the tower back to its foot.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The endless tower: how high the player has come, and the way on.</summary>
public sealed partial class UGUI_EndlessTowerUI : UGUI_UIBase
{
    public Image mHeadIcon = null!;
    public Label textPlayerName = null!;
    public Label textPlayerLevel = null!;
    public Label textTotalBattlePoint = null!;

    /// <summary>What was earned today, of what can be earned.</summary>
    public Label textGoldLimit = null!;
    public Label textCoinLimit = null!;
    public Label textSelfRanking = null!;

    /// <summary>Where the climb goes on, which may be far below the highest floor.</summary>
    public Label mNextStage = null!;
    public Label mLastChallengeNum = null!;
    public Label mChallengeBuyCost = null!;
    public Image mChallengeBuyCostImg = null!;
    public Label mFightBtnText = null!;

    /// <summary>Ends a run that goes on, for what it has brought.</summary>
    public SceneObject mLeaveBtn = null!;
    public SceneObject mRulePage = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>None before the server has told it.</summary>
    private EndlessTower.Info? mInfo;
    private List<Player.MainTeamSlotInfo> mTeam = [];

    private static EndlessTowerData Tower => EndlessTowerData.Instance;

    private static string ChallengesLeft(int count) => $"{Texts.Count(count, "Challenge")} remaining";

    public override void InitUI()
    {
        base.InitUI();
        mFriendHighestFlag.SetActive(false);
        // The floors must exist before an answer comes, since flags are placed by looking up a
        // floor by its number.
        SetFlags();
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        if (!Tower.IsNetwork)
            Tower.StartNetwork();
        // Until a new answer comes, a press on the fight button does nothing and ShowAttempts
        // leaves its labels alone.
        mInfo = null;
        mRulePage.SetActive(false);
        mLeaveBtn.SetActive(false);
        Ask();
        displayPlayerInfo();
        Tower.ShowTotal();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        ClearFlags();
        ResetFlags();
    }

    public void onFightClick()
    {
        if (mInfo is not { } info)
            return;
        // A run under way may go on with no challenges left, because it has already used its own.
        // This condition is the exact opposite of canFight in ShowAttempts, so change both
        // together.
        if (info is { DayLastChallengeNum: < 1, IsStart: false })
        {
            Tower.onClickFightWhenNoChanllengeNum();
            return;
        }

        // Everybody who can still stand is chosen from, in place of the main team.
        UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments { Errand = new EndlessTowerErrand(Tower) });
    }

    public void onClickLeaveTower()
    {
        // Three endings are possible: nothing is added while a challenge is left, the price is
        // named while more can be bought, and otherwise the player learns that today's are used
        // up.
        var next = mInfo is { DayLastChallengeNum: > 0 } ? ""
            : Tower.BuyChanllengeNumInfo is { lastnum: > 0, price: var price } ? $" Today, it costs {price:N0} Diamonds."
            : " There is none left today.";
        Message.Instance.Ask($"End this climb? The next one begins at the first stage, with rested heroes.{next}", Tower.LeaveEndlessTower);
    }

    public void onQuitEndlessTower() => LeadBack();

    public void onClickOpenRulePage() => mRulePage.SetActive(true);

    public void onClickCloseRulePage() => mRulePage.SetActive(false);

    private static void Ask()
    {
        ClientData.CardsData.getCards(false);
        Client?.getMainTeam();
        Client?.getEndlessTowerInfo();
        Client?.getEndlessTowerCards();
    }

    [Hears(nameof(Tower.OnGetEndlessTowerInfo))]
    public void OnGetEndlessTowerInfo(EndlessTower.Info info)
    {
        mInfo = info;
        textGoldLimit.Text = $"{info.DayGetGold:N0}/{info.MaxDayGetGold:N0}";
        textCoinLimit.Text = $"{info.DayGetCoin:N0}/{info.MaxDayGetCoin:N0}";
        // The order matters: a friend gets no flag on a floor that already has one. Old flags must
        // go first, and the player's own must be set before those of friends.
        ClearFlags();
        CreateFloorFlag(info.HighestStage, GameUpdate.Instance.getCurRoleInLocal());
        info.FriendsFloor.ForEach(CreateFriendFloorFlag);
        // Only friends who stand strictly higher count, so equals share a place: with friends at
        // 12, 9 and 9 and the player at 9, the rank is No.2.
        textSelfRanking.Text = $" No.{1 + info.FriendsFloor.Count(friend => friend.Floor > info.HighestStage)}";
        // A won stage leads to the one above it: stage 8 shows 9 when complete, and 8 when it is
        // still to be won.
        mNextStage.Text = info.IsStart ? $"Your climb goes on at Stage {info.CurrentStage + (info.IsCompleteCurStage ? 1 : 0)}." : "";
        mLeaveBtn.SetActive(info.IsStart);
        ShowAttempts();
    }

    [Hears(nameof(Tower.OnBuyEndlessTowerChallengeNum))]
    public void onBuyEndlessTowerChallengeNum(int price, int num, int maxnum)
    {
        mChallengeBuyCost.Text = $"{price:N0}";
        // If the price comes before the tower info, this returns early, and OnGetEndlessTowerInfo
        // calls it again later.
        ShowAttempts();
    }

    [Hears]
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        // Kept so that Draw can sum again when the card data changes without a new team message.
        mTeam = infos;
        Draw();
    }

    /// <summary>Heroes who have grown in a battle may be told of after the team.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        // Places with index -1 are skipped, and a card that isn't known yet adds 0 until a later
        // change draws the sum again.
        var power = mTeam.Where(static place => place.CardIndex != -1).Sum(static place => ClientData.CardsData.GetCardByIndex(place.CardIndex)?.BattlePoint ?? 0);
        textTotalBattlePoint.Text = $"Team Vemt: {power:N0}";
    }

    private void ShowAttempts()
    {
        if (mInfo is not { } info)
            return;
        var canFight = info.DayLastChallengeNum > 0 || info.IsStart;
        mChallengeBuyCost.SetActive(!canFight);
        mChallengeBuyCostImg.SetActive(!canFight);
        mLastChallengeNum.SetActive(canFight);
        // The run under way counts as one more challenge: with 0 left and a run started, the label
        // tells of 1.
        mLastChallengeNum.Text = ChallengesLeft(info.DayLastChallengeNum + (info.IsStart ? 1 : 0));
        mFightBtnText.Text = canFight ? "Challenge" : "Reset";
    }

    private void displayPlayerInfo()
    {
        if (Global.player is not { } player)
            return;
        textPlayerName.Text = Label.Plain(player.Name);
        textPlayerLevel.Text = $"Lv.{player.Level}";
        mHeadIcon.ShowHead(GameUpdate.Instance.getCurRoleInLocal());
    }
}
