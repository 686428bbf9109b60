/*
 * Shows the match log and the reward page from data already at hand; none of these handlers asks
 * the server. The log is taken from mInfo, so it opens once the arena's answer has come.
 * onClickShowLog keeps the records in listed and gives rows their index, and onClickLogReport uses
 * that index to find the match again. The log's list and its report are two pages inside mLogPage
 * that take turns. Rewards come from the display tables, chosen by tab.
 */
using ClientCore;
using Engine;

namespace Game;

// The matches of late with their rounds, and what places bring.
public sealed partial class UGUI_FeedingGroundBattleUI
{
    /// <summary>
    /// Indexed by tab, so the order has to match mTipsImgs and the switch in
    /// onClickRewardPage(int).
    /// </summary>
    private static readonly string[] descriptions =
    [
        "You will get rewards according to your ranking at 00:00 every day.",
        "When your highest ranking improves, you can get bonus according to the number of places you went up.",
        "You will be rewarded for the first 5 successful defenses.",
    ];

    /// <summary>The matches in the list. Later ones may have become known since it was opened.</summary>
    private List<SummitArena.BattleRecord> listed = [];

    public SceneObject mLogPage = null!;
    public SceneObject mLogMainPage = null!;
    public RecycledList mLogScrollRect = null!;

    /// <summary>Tells that nobody has fought yet.</summary>
    public SceneObject mNothing = null!;
    public SceneObject mLogInfoPage = null!;
    public UGUI_FeedingGroundBattleElement[] mLogInfoElements = null!;
    public Label mLogInfoSelfName = null!;
    public Label mLogInfoSelfLevel = null!;
    public Label mLogInfoEnemyName = null!;
    public Label mLogInfoEnemyLevel = null!;
    public SceneObject mRewardPage = null!;
    public RecycledList mRewardScrollRect = null!;
    public Label mRewardDesc = null!;
    public Image[] mTipsImgs = null!;
    public Picture mTipSelect = null!;

    public void onClickShowLog()
    {
        if (mInfo is not { } info)
            return;
        mLogPage.SetActive(true);
        // Closing the log hides the outer page alone, so a report left open would greet the player
        // here without this reset.
        onClickBackToLogMainPage();
        // The rows' indices refer to this list. A later answer replaces mInfo but not listed, so a
        // press still finds the match that its row shows.
        listed = info.Records;
        mNothing.SetActive(listed.Count == 0);
        UIManager.Instance.Fill(mLogScrollRect, [.. listed.Index()], static (UGUI_FeedingGroundBattleElement row, (int Index, SummitArena.BattleRecord Match) entry) =>
        {
            row.Index = entry.Index;
            row.AttachRecord(entry.Match);
        });
    }

    public void onClickLogReport(UGUI_FeedingGroundBattleElement row)
    {
        // An index outside the list ends the press before any page is switched.
        if (listed.ElementAtOrDefault(row.Index) is not { } match)
            return;
        mLogMainPage.SetActive(false);
        mLogInfoPage.SetActive(true);
        mLogInfoSelfName.Text = Label.Plain(Global.player?.Name ?? "");
        mLogInfoSelfLevel.Text = $"Lv.{Global.player?.Level}";
        mLogInfoEnemyName.Text = UGUI_FeedingGroundBattleElement.NameOf(match.Name, match.ServerID);
        mLogInfoEnemyLevel.Text = $"Lv.{match.Level}";
        UIManager.Instance.Fill(mLogInfoElements, [.. match.Matches.Index()], (cell, round) => cell.AttachRound(round.Item, round.Index, match.Attack));
    }

    public void onClickBackToLogMainPage()
    {
        mLogMainPage.SetActive(true);
        mLogInfoPage.SetActive(false);
    }

    public void onClickCloseLog() => mLogPage.SetActive(false);

    public void onClickRewardPage()
    {
        mRewardPage.SetActive(true);
        onClickRewardPage(0);
    }

    /// <param name="tab">Each day's, those for climbing, or those for a place that was held.</param>
    public void onClickRewardPage(int tab)
    {
        // A null override takes the highlight off the tabs that aren't chosen.
        foreach (var (i, image) in mTipsImgs.Index())
            image.OverridePicture = i == tab ? mTipSelect : null;
        mRewardDesc.Text = descriptions[tab];
        var tables = SummitArenaDisplaySet.Instance;
        // The lookup in descriptions has already thrown for a tab outside 0 to 2, so the last arm
        // stands for tab 2. It has one row, built here, because defence rewards don't depend on a
        // rank band.
        List<(string Title, IReadOnlyList<Reward> Rewards)> rows = tab switch
        {
            0 => [.. tables.GetSummitArenaDailyRankDisplay().Select(static band => (band.RankDesc, band.Rewards))],
            1 => [.. tables.GetSummitArenaHighestRankDisplay().Select(static band => (band.RankDesc, band.Rewards))],
            _ => [("When defended successfully", tables.mSummitArenaDefenseRewards)],
        };
        UIManager.Instance.Fill(mRewardScrollRect, rows, static (UGUI_FeedingGroundBattleElement row, (string Title, IReadOnlyList<Reward> Rewards) band) =>
            row.AttachRewards(band.Title, band.Rewards), from: 0);
    }

    public void onClickCloseRewardPage() => mRewardPage.SetActive(false);
}
