/*
 * Shows the player's rank and rivals and opens the windows around them. InitMainPage resets the
 * page and asks for the defending team; onGetArenaInfo stores the server's answer in mArenaInfo
 * and pauseEnd, from which Points and Pause are derived, and builds one cell for each rival. A
 * click on a cell passes MayFight, leaves the rival's index in Global.arenaIndex and opens the
 * formation window with an ArenaErrand. ClearData forgets the info and empties the page.
 */
using ClientCore;
using Engine;
using static ClientCore.Arena;
using static ClientCore.SysError;

namespace Game;

/// <summary>The player's place in the arena, rivals to attack, and the team that defends the place.</summary>
public sealed partial class UGUI_Arena_MainPage : FadingPage
{
    private const int AttemptsOfADay = 10;
    private const int MostSweeps = 5;
    /// <summary>
    /// Counted from 0, so the third rival's buttons are the ones marked for the guide.
    /// </summary>
    private const int CellOfTheTutorial = 2;

    private static readonly Refusals<ClearColddownResult> resetRefusals = new()
    {
        [ClearColddownResult.CCR_Failed] = "Failed to reset!",
        [ClearColddownResult.CCR_NotColddown] = "Reset error! Please quit the Arena interface and try again! ",
    };

    public Label mRankLabel = null!;
    public Label mTimeCountLabel = null!;

    /// <summary>Says how many attempts a sweep spends.</summary>
    public Label mSweepLabel = null!;
    public Label mColddownLabel = null!;
    public SceneObject mAfterTheFailureTimeObj = null!;
    public SceneObject mConsumeInfoObj = null!;
    public Label mOperationInfoConsumeDismondValueLabel = null!;

    /// <summary>Its words are what the button does: "Buy", "Reset" or "Match Refresh".</summary>
    public Label mOperationInfoConsumeDismondButtonLabel = null!;
    public Image mOperationButton = null!;
    public GridLayout mChallangeInfoGroup = null!;
    public UGUI_ArenaElement mChallangeCandidateInfoElement = null!;
    public UGUI_Arena_RuleDescriptionPage mRuleDescriptionPageObj = null!;
    public UGUI_Arena_DefensiveTeamDetailInfoPage mDefensiveTeamDetailInfoPageObj = null!;
    public UGUI_Arena_BattleLogPage mBattleLogPageObj = null!;
    public UGUI_Arena_ExchangeShopPage mExchangeShopPageObj = null!;
    public SceneObject rankingBtn = null!;

    /// <summary>
    /// Null before the first answer and again after InitMainPage or ClearData; users must allow for
    /// that.
    /// </summary>
    private Info? mArenaInfo;
    /// <summary>
    /// A moment on Clock.RealTime rather than a number of seconds left, so nothing has to count it
    /// down.
    /// </summary>
    private double pauseEnd;

    /// <summary>When the records of <see cref="mArenaInfo"/> were as long ago as they say.</summary>
    private double toldAt;

    /// <summary>
    /// Without info there are 0 points, so MayFight refuses until the server has answered.
    /// </summary>
    private int Points => mArenaInfo?.ArenaPoint ?? 0;

    /// <summary>The seconds until the next fight.</summary>
    private int Pause => Clock.SecondsUntil(pauseEnd);

    public void InitMainPage()
    {
        mArenaInfo = null;
        Client?.getArenaTeam();
        setFirstTeam(true);
        mAfterTheFailureTimeObj.SetActive(false);
        mConsumeInfoObj.SetActive(false);
        rankingBtn.SetActive(Global.features.Contains(GameFeature.GF_Ranking));
    }

    /// <summary>Forgets what was the player's.</summary>
    public void ClearData()
    {
        mArenaInfo = null;
        mRankLabel.Text = mTimeCountLabel.Text = "";
        mConsumeInfoObj.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mChallangeInfoGroup);
        ClearDefence();
    }

    [Hears]
    public void onGetArenaInfo(Info info)
    {
        (mArenaInfo, toldAt) = (info, Clock.RealTime);
        // The server tells the seconds left: 90 heard at 1000 gives 1090, and at 1030 Pause is 60.
        pauseEnd = Clock.RealTime + info.Colddown;
        // Ranks count from 0, so rank 0 is shown as 1.
        mRankLabel.Text = $"{info.Rank + 1}";
        mChallangeCandidateInfoElement.SetActive(false);
        // The former rivals go first, or each new answer would add its own to them.
        UIManager.Instance.ClearNoActiveChildElment(mChallangeInfoGroup);
        foreach (var (index, team) in info.Teams.Index())
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mChallangeCandidateInfoElement.Object, $"{team.Rank}");
            // The index kept in the cell is what onClickFight later puts into Global.arenaIndex.
            cell.Get<UGUI_ArenaElement>()!.Attach(team, index);
            if (index != CellOfTheTutorial)
                continue;
            foreach (var button in cell.GetInChildren<Button>(withInactive: true))
                button.Object.GetOrAdd<GuidePriorObject>();
        }

        // Must follow the loop, because SetOperationInfo greys the fight buttons of the cells that
        // exist by then.
        ShowPoints();
        if (mBattleLogPageObj.Object.IsSwitchedOn)
            mBattleLogPageObj.Draw(info);
        GuideStepBase.TryComplete("GuideStepArena.TryCompleteStep3");
    }

    public void onClickFight(UGUI_ArenaElement cell)
    {
        // Stands before MayFight, so the guide's step is reported even when the fight is refused.
        GuideStepBase.TryComplete("GuideStepArena.TryCompleteStep4");
        if (!MayFight())
            return;
        Global.arenaIndex = cell.Index;
        UIManager.Instance.Open(new UGUI_FormationFightUI.Arguments(new ArenaErrand()));
    }

    public void onClickTeamInfo(UGUI_ArenaElement cell) => mDefensiveTeamDetailInfoPageObj.ShowEnemyTeamPage(cell.Team!);

    public void onRuleDescriptionOfArenaButtonClick()
    {
        if (mArenaInfo is not null)
            mRuleDescriptionPageObj.InitArenaInfo(mArenaInfo);
    }

    public void onBattleLogInfoButtonClick()
    {
        if (mArenaInfo is null)
            return;
        // Only whole seconds are added to the records, and toldAt moves by the same amount to keep
        // the fraction. Told at 100.0 and opened at 107.6, they age by 7 and toldAt becomes 107;
        // at 112.3 they age by 5 more, 12 in all. If toldAt stayed, the first 7 would be added
        // twice.
        var passed = (int)(Clock.RealTime - toldAt);
        toldAt += passed;
        mArenaInfo.Records.ForEach(record => record.BattleTime += passed);
        mBattleLogPageObj.ShowBattleLogPage(mArenaInfo);
    }

    public void onArenaRankingBoardButtonClick()
    {
        if (UGUI_Utility.GateOf("rankingUI")!.LetPass())
            Object.GetInParents<UIBase>()?.LeadTo(new UGUI_rankingUI.Arguments { sOpenRankType = RankSystem.RankType.RT_ArenaRank });
    }

    public void onExchangeShopButtonClick() => mExchangeShopPageObj.Open();

    /// <summary>Leaving the shop leaves the arena.</summary>
    public void OnlyOpenExchangeShopPage() => mExchangeShopPageObj.Open(() => UIManager.Instance.getUI<UGUI_ArenaUI>("ArenaUI")?.onClickExitArena());

    private bool MayFight()
    {
        // Missing points are dealt with before the wait, so the player gets one message and not
        // two.
        if (Points < 1)
        {
            OfferAttempts("Not enough Challenge Attempts! Do you want to spend <color=#ffd65a>{0}</color> Diamonds to buy <color=#ffd65a>{1}</color> points? (Used <color=#ffd65a>{2}/{3}</color>)");
            return false;
        }

        if (Pause > 0)
            Message.Instance.sendNotice("Cooling down…");
        return Pause == 0;
    }
}
