/*
 * Runs the summit arena window, where the server's answers drive what is seen. OpenWindow clears
 * the view and sends the requests; the methods marked Hears take the answers. onGetSummitArenaInfo
 * stores mInfo, on which fights, purchases and the log depend, and fills the labels, the rivals
 * and the countdown. The pause between matches is held as an end time in pauseEnd, from which the
 * seconds left are worked out when needed. Rivals and ranking share the window, and ShowPage
 * switches between them.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>The summit arena: the player's place, three rivals, and what there is to see besides.</summary>
public sealed partial class UGUI_FeedingGroundBattleUI : UGUI_UIBase
{
    /// <summary>The purses lie over the ground and below all that opens over the pages.</summary>
    private const int PursesPlace = 3;
    private const string NoMorePoints = "Today's purchase attempts have been used up.";

    /// <summary>
    /// The two places of mHeadInfoTrans, set by ShowPage. They differ in y alone: 79 beside the
    /// rivals, -46 beside the ranking.
    /// </summary>
    private static readonly Vector2 besideRivals = new(-376, 79);
    private static readonly Vector2 besideRanking = new(-376, -46);

    /// <summary>
    /// Codes that get words of their own. When Tell returns true the handler stops, so the steps
    /// for success have to stand after it.
    /// </summary>
    private static readonly Refusals<SysError> clearRefusals = new() { [E_Cannot] = "Already cleared." };

    /// <summary>
    /// Shares its text with onGetBuySummitArenaPointPrice, so the player reads the same whether the
    /// limit shows at the price or at the purchase.
    /// </summary>
    private static readonly Refusals<SysError> purchaseRefusals = new() { [E_NoEnoughNum] = NoMorePoints };

    private static readonly Refusals<SysError> rewardRefusals = new() { [E_Cannot] = "Nothing has been earned yet." };

    public Rect mHeadInfoTrans = null!;
    public Label mNameText = null!;
    public Label mLevelText = null!;
    public Image mHeroIcon = null!;
    public Label mRankText = null!;

    /// <summary>What each of the player's teams is worth.</summary>
    public Label[] mTeamVemt = null!;

    /// <summary>The coins that the player's place brings every hour, and those that wait.</summary>
    public Label mTimeBonusLabel = null!;
    public Label mRewardLabel = null!;
    public Label mChallengeTimeLabel = null!;
    public Label mCooldownLabel = null!;
    public SceneObject mEnemyPage = null!;
    public UGUI_FeedingGroundBattleElement[] mEnemies = null!;
    public SceneObject mInfoBtns = null!;
    public SceneObject mPreviewBtn = null!;
    public SceneObject mRankPage = null!;
    public Label mRankInfoText = null!;
    public Label mRankHighestOutsideText = null!;
    public Label mRankHighestText = null!;
    public RecycledList mRankScrollRect = null!;
    public UGUI_Arena_ExchangeShopPage mShopPage = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>
    /// Null from the opening of the window until a successful answer; handlers that need it return
    /// early until then.
    /// </summary>
    private SummitArena.Info? mInfo;
    /// <summary>
    /// A moment on the scale of Clock.RealTime, not a duration; 0 once the pause has been bought
    /// off.
    /// </summary>
    private double pauseEnd;

    /// <summary>The seconds until the next match.</summary>
    private int curCooldownTime => Clock.SecondsUntil(pauseEnd);

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mUpPartResaurce?.SiblingIndex = PursesPlace;
        mShopPage.Listen(WhileOpen);
        // Forgets the answer of an earlier opening, so that a press on fight or log does nothing
        // until fresh data is there.
        mInfo = null;
        foreach (var rival in mEnemies)
            rival.SetActive(false);
        mCooldownLabel.Text = "";
        mShopPage.SetActive(false);
        mLogPage.SetActive(false);
        mRewardPage.SetActive(false);
        showInfoPage();
        // Sent after the reset, so that nothing an answer fills in is wiped again. Without a
        // client no request goes out and the page stays empty.
        Client?.getSummitArenaInfo();
        Client?.getSummitArenaTeam();
    }

    /// <summary>With new rivals the team that is being chosen would meet somebody else.</summary>
    internal override bool AsksAnew => Attack is null;

    /// <summary>Where the teams for an attack are chosen just now.</summary>
    private static UIBase? Attack => UGUI_FeedingGroundSetTeamUI.defenseTeam ? null : UIManager.Instance.getUI("FeedingGroundSetTeamUI");

    /// <summary>Whoever comes back from choosing sees today's rivals and attempts, too.</summary>
    public override void OnNewDay() => Attack?.WhileOpen.Add(() => Client?.getSummitArenaInfo());

    public void showInfoPage() => ShowPage(isRanking: false);

    /// <summary>
    /// The page appears at once; its rows follow when onGetSummitArenaRankingInfo gets the answer.
    /// </summary>
    public void onClickRank()
    {
        ShowPage(isRanking: true);
        Client?.getSummitArenaRankingInfo();
    }

    public void onClickRefresh() => Client?.getSummitArenaInfo();

    public void onClickObtainReward() => Client?.obtainSummitArenaHourlyRewards();

    public void onClickSetDefTeam() => UIManager.Instance.Open(new UGUI_FeedingGroundSetTeamUI.Arguments());

    public void onClickShop() => mShopPage.Open();

    /// <summary>
    /// The pause is checked before the attempts. With 40 seconds left and 3 attempts the player is
    /// asked to pay for the pause; with no pause and 3 attempts the team window opens; with no
    /// pause and 0 attempts the price of more is requested, and its answer brings up the question.
    /// </summary>
    public void onClickFight(UGUI_FeedingGroundBattleElement cell)
    {
        if (mInfo is not { } info)
            return;
        if (curCooldownTime > 0)
            Ask($"Do you want to use {info.ClearColddownPrice:N0} diamonds to clear CD?", confirmClearCD);
        else if (info.Point > 0)
            UIManager.Instance.Open(new UGUI_FeedingGroundSetTeamUI.Arguments { defenseTeam = false, enemyInfo = cell.mEnemy, enemyIndex = cell.Index });
        else
            Client?.getBuySummitArenaPointPrice();
    }

    public void onClickExit() => LeadBack();

    /// <summary>
    /// A refusal changes nothing. After consent the countdown runs on until
    /// onSummitArenaClearColddown hears of success.
    /// </summary>
    public void confirmClearCD(bool isOk, bool isSelect)
    {
        if (isOk)
            Client?.summitArenaClearColddown();
    }

    /// <summary>
    /// Sends the purchase after consent; the count on the page changes in onBuySummitArenaPoint,
    /// not here.
    /// </summary>
    public void confirmBuyPoint(bool isOk, bool isSelect)
    {
        if (isOk)
            Client?.buySummitArenaPoint();
    }

    [Hears]
    internal void onGetSummitArenaInfo(SysError result, SummitArena.Info info)
    {
        // A failed answer leaves mInfo and the page as they were.
        if (result != E_Ok)
        {
            Log.Error($"The summit arena answers {result}");
            return;
        }

        mInfo = info;
        if (!info.Opened)
            Message.Instance.sendNotice("Not Opened");
        // Ranks count from 0 and a negative one means no place: 0 is shown as "Rank 1", -1 as
        // "Unranked".
        mRankText.Text = mRankInfoText.Text = info.Rank < 0 ? "Unranked" : $"Rank {info.Rank + 1}";
        mRankHighestOutsideText.Text = info.MaxRank < 0 ? "Highest rank: Unranked" : $"Highest rank: {info.MaxRank + 1}";
        // Takes over the text set one step before, so the order of these two assignments matters.
        mRankHighestText.Text = info.MaxRank < 0 ? "Unranked" : mRankHighestOutsideText.Text;
        mNameText.Text = Label.Plain(Global.player?.Name ?? "");
        mLevelText.Text = $"Lv.{Global.player?.Level}";
        mHeroIcon.ShowPicture(UIManager.Instance.GetHeadOrDefault(Global.player?.HeadIconID ?? 0));
        ShowPoints(info);
        // Colddown is the time still to wait. At clock 1000 with 90 to go the end is 1090, and 30
        // seconds later 60 are left, with no counter to keep up.
        pauseEnd = Clock.RealTime + info.Colddown;
        // A refresh may arrive while a countdown runs; without the stop two routines would write
        // the same label.
        StopRoutine(nameof(IECoolDown));
        Run(IECoolDown());
        mTimeBonusLabel.Text = $"{Reward.AmountOf(AttributeType.AT_SummitArenaCoin, info.HourlyRewards):N0}/h";
        mRewardLabel.Text = $"{Reward.AmountOf(AttributeType.AT_SummitArenaCoin, info.HourlyRewardsToObtain):N0}";
        UIManager.Instance.Fill(mEnemies, [.. info.Challengers.Index()], static (cell, rival) =>
        {
            // onClickFight hands this index on as enemyIndex, and the attack is sent with it, so
            // it has to be the rival's position in Challengers.
            cell.Index = rival.Index;
            cell.AttachEnemyTeam(rival.Item);
        });
    }

    /// <summary>
    /// Keeps the teams in curDefTeam, where the team window finds them, and shows their strength.
    /// The player's own card is preferred for the battle points, and the hero in the answer serves
    /// where no card is found. A label without a team shows 0.
    /// </summary>
    [Hears]
    internal void onGetSummitArenaTeam(List<Team> teams)
    {
        curDefTeam = teams;
        foreach (var (i, label) in mTeamVemt.Index())
            label.Text = $"{teams.ElementAtOrDefault(i)?.Cards.Sum(static hero => (ClientData.CardsData.GetCardByID(hero.ID) ?? hero).BattlePoint) ?? 0:N0}";
    }

    [Hears]
    internal void onGetSummitArenaRankingInfo(List<SummitArena.RankingInfo> places) =>
        UIManager.Instance.Fill(mRankScrollRect, places, static (UGUI_FeedingGroundBattleElement row, SummitArena.RankingInfo place) => row.AttachRank(place));

    [Hears]
    private void onSummitArenaClearColddown(SysError result)
    {
        if (clearRefusals.Tell(result))
            return;
        // Changes the seconds left, so the wait in IECoolDown ends and its loop finishes. The
        // label is emptied here as well, without waiting for the routine.
        pauseEnd = 0;
        mCooldownLabel.Text = "";
        Message.Instance.sendNotice("Cleared.");
    }

    [Hears]
    private void onGetBuySummitArenaPointPrice(int curNum, int maxNum, int price)
    {
        UIManager.Instance.TellOnce();
        // The numbers are purchases made and allowed: 2 of 3 leads to the question, 3 of 3 to the
        // notice.
        if (curNum < maxNum)
            Ask($"Do you want to use {price:N0} diamonds to buy points?", confirmBuyPoint);
        else
            Message.Instance.sendNotice(NoMorePoints);
    }

    [Hears]
    private void onBuySummitArenaPoint(SysError result, int curPoint)
    {
        if (purchaseRefusals.Tell(result) || mInfo is not { } info)
            return;
        // Updates the info in hand, so the next press on fight sees the new attempts without
        // another request.
        info.Point = curPoint;
        ShowPoints(info);
    }

    [Hears]
    private void onObtainSummitArenaHourlyRewards(SysError result, List<Reward> rewards)
    {
        if (rewardRefusals.Tell(result))
            return;
        Message.Instance.SendGetRewardPrompt(rewards);
        // The coins that wait have changed with the payout, so the info is fetched again to redraw
        // mRewardLabel.
        Client?.getSummitArenaInfo();
    }

    /// <summary>
    /// Rewrites the label when the number of seconds changes, not in each frame: at 65 it writes
    /// once and sleeps until the value is no longer 65. It ends at 0 or below and empties the
    /// label, which also covers a pause that was already over at the start.
    /// </summary>
    private IEnumerator<Wait?> IECoolDown()
    {
        while (curCooldownTime is > 0 and var left)
        {
            mCooldownLabel.Text = $"Cooldown: <color=#8CD4FCFF>{UIManager.Instance.GetCountDownWithoutHour(left)}</color>";
            yield return Wait.Until(() => curCooldownTime != left);
        }

        mCooldownLabel.Text = "";
    }

    /// <summary>
    /// One flag sets both sides, so the rivals and the ranking can't be visible together.
    /// </summary>
    private void ShowPage(bool isRanking)
    {
        mEnemyPage.SetActive(!isRanking);
        mInfoBtns.SetActive(!isRanking);
        mRankPage.SetActive(isRanking);
        mPreviewBtn.SetActive(isRanking);
        mHeadInfoTrans.Position = isRanking ? besideRanking : besideRivals;
    }

    private void ShowPoints(SummitArena.Info info) => mChallengeTimeLabel.Text = $"Challenge attempts: {info.Point}/{info.MaxPoint}";

    private static void Ask(string question, MessageBoxCallBack callback) =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = callback });

    /// <summary>
    /// Its field is reached as UGUI_FeedingGroundBattleUI.curDefTeam. The team window starts a
    /// defence from it, and checks it before an attack to see whether the player has a defence.
    /// </summary>
    [Forwarded]
    public sealed class Memory
    {
        /// <summary>Who defends the player's place; none before the server has told it.</summary>
        public List<Team>? curDefTeam;
    }
}
