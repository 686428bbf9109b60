/*
 * Lets the player pick a ranking by tab, asks for it and fills one recycled list with the answer.
 * OpenWindow and onSelectTips lead to Show, which sets the tab and the titles, empties the list
 * and calls Ask. Guilds are requested through the client and arrive in OnGetGuildRankInfo; the
 * other lists are loaded by Rankings.Load, which hands them to UpdateCurPage. Titles, keys and the
 * kind of row all follow from Shown, so mCurrentTip has to change before anything else.
 */
using ClientCore;
using Engine;
using static ClientCore.RankSystem;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>Who is ahead of all others, in whatever the chosen tab counts.</summary>
public sealed partial class UGUI_rankingUI : UGUI_UIBase
{
    /// <summary>By the names of the tabs.</summary>
    private static readonly Dictionary<string, RankList> lists = new()
    {
        ["Level"] = new(RankType.RT_Level, "l", "Level"),
        ["battlePoint"] = new(RankType.RT_BattlePoint, "v", "Vemt"),
        ["ArenaRank"] = new(RankType.RT_ArenaRank, "bp", "Vemt") { Gate = UGUI_Utility.GateOf("ArenaUI") },
        ["ChallengeDungeon"] = new(RankType.RT_OstrevandCrusadeStar, "s", "Highest"),
        ["PvPSeasonPoint"] = new(RankType.RT_PvPSeasonPoint, "v", "Season Points"),
        ["HeroesCraft"] = new(RankType.RT_HeroesCraft_PVAI, "v", "Highest"),
        ["Fame"] = new(RankType.RT_HallOfFame, "s", "Fame"),
        ["Guild"] = new(RankType.RT_GuildLevel, "l", "Level") { Gate = new(SOFT_Guild, "Organization unlocks at Lv.{0}.") },
    };

    public Toggle[] mTipsToggle = null!;
    public Label mBattleNameTitle = null!;
    public Label mBattleArrayTitle = null!;
    public Label mSelfRankText = null!;
    public RecycledList mInfoScrollRect = null!;

    /// <summary>The page that tells more of a row.</summary>
    public RankingDetailsPage mTipsDetailPage = null!;
    public rankingElementGrid mShowDetailInfoPage = null!;
    public Label mDetailRank = null!;
    public Label mDetailValue = null!;

    private Routine? loading;

    /// <summary>The tab whose list is shown.</summary>
    private Toggle? mCurrentTip;

    /// <summary>
    /// Falls back to the first tab until one is shown. The object name of a tab must be a key of
    /// lists, or the lookup throws.
    /// </summary>
    private RankList Shown => lists[(mCurrentTip ?? mTipsToggle[0]).Object.Name];

    private bool AreGuildsShown => Shown.Type == RankType.RT_GuildLevel;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mTipsDetailPage.SetActive(false);
        Array.Find(mTipsToggle, static t => t.Object.Name == "HeroesCraft").SetActive(Global.features.Contains(GameFeature.GF_HeroesCraft));
        var tab = Array.Find(mTipsToggle, static t => lists[t.Object.Name].Type == sOpenRankType) ?? mTipsToggle[0];
        tab.SetSilently(true);
        Show(tab);
    }

    /// <summary>The players' lists come from the web interface, which nobody else asks anew.</summary>
    public override void OnNewDay() => Ask();

    /// <summary>
    /// A switch of tabs can report the one that goes off as well; only the one that goes on
    /// matters.
    /// </summary>
    public void onSelectTips(bool isOn)
    {
        if (!isOn)
            return;
        var tab = mTipsToggle.First(static t => t.IsOn);
        if (tab == mCurrentTip)
            return;
        // A tab without a gate gives null, which isn't false, and so passes. After a refusal
        // mCurrentTip is unchanged, and its toggle is put back to match the list still on show.
        if (lists[tab.Object.Name].Gate?.LetPass() != false)
            Show(tab);
        else
            mCurrentTip?.SetSilently(true);
    }

    public void onClickBack() => LeadBack();

    /// <summary>Tells more of whoever stands in a row.</summary>
    public void clickRankElement(rankingElementGrid row)
    {
        if (AreGuildsShown)
            return;
        // The key is that of the shown tab, so the row must belong to the same list: "v" for
        // battlePoint, "s" for Fame.
        var value = row.mData[Shown.Key].Int;
        mTipsDetailPage.Open();
        mShowDetailInfoPage.attach(row.mData, row.mRankValue, value);
        mDetailRank.Text = $"Ranking: {row.mRankValue}";
        mDetailValue.Text = $"{Shown.Title}: {value:N0}";
    }

    public void clickCloseTipsPage() => mTipsDetailPage.OnClosePanelButtonClick();

    public void lookPlayerViewInfo(rankingElementGrid row)
    {
        if (!UGUI_Utility.GateOf("rankingUI")!.LetPass())
            return;
        // An id such as "Robot_12" marks a robot, whose row is passed along as its data; for
        // others RobotData stays null.
        var uuid = row.mData["u"].Text;
        LeadTo(new UGUI_ViewFormationMainUI.Arguments
        {
            uuid = uuid,
            playerName = row.mData["n"].Text,
            RobotData = uuid.Split('_')[0] == "Robot" ? row.mData : null,
        });
    }

    /// <summary>
    /// Ranks are given before rows without "l" are dropped: if the second of three lacks it, ranks
    /// 1 and 3 remain. An own rank below 1 means not listed.
    /// </summary>
    internal void UpdateCurPage(Json ranks)
    {
        var own = ranks["selfRank"]["rank"].Int;
        mSelfRankText.Text = own < 1 ? "My ranking: Not on the list" : $"My ranking: {own}";
        // Their ranks count those who are left out.
        List<(Json Data, int Rank)> rows = [.. ranks["ranks"].Select(static (data, i) => (data, i + 1)).Where(static r => r.data.Has("l"))];
        UIManager.Instance.Fill(mInfoScrollRect, rows, (rankingElementGrid cell, (Json Data, int Rank) row) =>
        {
            // ShowServer must come after attach, which writes the organization into the same label
            // and shows the button again.
            cell.attach(row.Data, row.Rank, row.Data[Shown.Key].Int);
            if (Shown.Type == RankType.RT_PvPSeasonPoint)
                cell.ShowServer();
        });
    }

    /// <summary>
    /// The answer may come when the player has already moved to another tab; it is then ignored, as
    /// guild rows don't belong there.
    /// </summary>
    [Hears]
    internal void OnGetGuildRankInfo(int pageNo, List<GuildSystem.GuildRankInfo> guilds)
    {
        if (AreGuildsShown)
            UIManager.Instance.Fill(mInfoScrollRect, guilds, static (rankingElementGrid cell, GuildSystem.GuildRankInfo guild) => cell.guildAttach(guild));
    }

    private void Show(Toggle tab)
    {
        // Shown reads mCurrentTip, and Ask reads sOpenRankType, so both are set before the lines
        // that depend on them.
        mCurrentTip = tab;
        sOpenRankType = Shown.Type;
        mBattleNameTitle.Text = AreGuildsShown ? "Organization" : "Name";
        mBattleArrayTitle.Text = Shown.Title;
        // Own rank and rows are emptied at once, so that nothing of the former list stands under
        // the new titles until the answer comes.
        mSelfRankText.Text = "";
        mInfoScrollRect.Clear();
        Ask();
    }

    private void Ask()
    {
        // A late answer for the former tab would otherwise reach UpdateCurPage and be read with
        // the new tab's key. Guild requests aren't stopped here; OnGetGuildRankInfo checks the tab
        // instead.
        loading?.Stop();
        if (AreGuildsShown)
            Client?.getGuildRankInfo(1);
        else
            loading = Run(Rankings.Load(sOpenRankType, WhileOpen, UpdateCurPage));
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The list that is shown first, and later the one that was shown last.</summary>
        public RankType sOpenRankType = RankType.RT_Level;
    }

    /// <param name="Key">Where the server's rows have what is counted.</param>
    /// <param name="Title">Stands above it.</param>
    private sealed record RankList(RankType Type, string Key, string Title)
    {
        /// <summary>Opens the tab; none for everybody.</summary>
        public FeatureGate? Gate { get; init; }
    }
}
