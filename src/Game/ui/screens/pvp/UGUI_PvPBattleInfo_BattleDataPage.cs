/*
 * Splits the records of a battle into two sides by camp, fills a row of cells for each and sums up
 * the columns. In a death match, deaths and withdrawals come from the camp's lists instead of the
 * records, and the column for withdrawals is shown only then. The result is remembered so that
 * leaving leads back to the matching win or lose page.
 */
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>What everybody has done in a battle between players.</summary>
public sealed class UGUI_PvPBattleInfo_BattleDataPage : BattleInfoPage
{
    public UGUI_PvPBattleInfo_BattleDataPagetTipsGrid[] mBlueBattleDataPagetTipsGrids = null!;
    public UGUI_PvPBattleInfo_BattleDataPagetTipsGrid[] mRedBattleDataPagetTipsGrids = null!;
    public Label mBlueKillEnermyCountValueLabel = null!;
    public Label mBlueGetKilledCountValueLabel = null!;
    public Label mBlueLeaveCountValueLabel = null!;
    public Label mRedKillEnermyCountValueLabel = null!;
    public Label mRedGetKilledCountValueLabel = null!;
    public Label mRedLeaveCountValueLabel = null!;

    /// <summary>The heads of the columns that only a death match fills.</summary>
    public SceneObject[] mRestedWords = null!;
    public SceneObject mWinObj = null!;
    public SceneObject mLoseObj = null!;

    private bool mIsWin;

    /// <param name="records">The side of the first one stands on the left.</param>
    public void ShowPage(GameInfo theGameInfo, List<FightGame.PlayerRecord> records, bool isWin, CampInfo_DeathMatch? deathMatchInfo)
    {
        // Without a first record there is no camp to split by, so the page does not appear at all.
        if (records is not [var first, ..])
            return;
        Appear();
        mIsWin = isWin;
        mWinObj.SetActive(isWin);
        mLoseObj.SetActive(!isWin);
        var (kills, deaths, left) = Show(mBlueBattleDataPagetTipsGrids, records.FindAll(record => record.CampID == first.CampID));
        var (otherKills, otherDeaths, othersLeft) = Show(mRedBattleDataPagetTipsGrids, records.FindAll(record => record.CampID != first.CampID));
        (mBlueKillEnermyCountValueLabel.Text, mRedKillEnermyCountValueLabel.Text) = ($"{kills}", $"{otherKills}");

        // Not the other side's kills: some fall without anybody having that to his name.
        (mBlueGetKilledCountValueLabel.Text, mRedGetKilledCountValueLabel.Text) = ($"{deaths}", $"{otherDeaths}");
        (mBlueLeaveCountValueLabel.Text, mRedLeaveCountValueLabel.Text) = ($"{left}", $"{othersLeft}");
        // The third column is made of a label in each cell and the two totals; together with its
        // heads it is switched on or off as a whole.
        var rested = mBlueBattleDataPagetTipsGrids.Concat(mRedBattleDataPagetTipsGrids).Select(static cell => cell.mLeaveNumValueLable)
            .Append(mBlueLeaveCountValueLabel).Append(mRedLeaveCountValueLabel).Select(static label => label.Object);
        foreach (var part in rested.Concat(mRestedWords))
            part.SetActive(deathMatchInfo is not null);

        (int Kills, int Deaths, int Left) Show(UGUI_PvPBattleInfo_BattleDataPagetTipsGrid[] cells, List<FightGame.PlayerRecord> side)
        {
            // In a death match the fallen and the resting are told by the sides.
            var camp = deathMatchInfo?.Players.Find(player => player.CampID == side.FirstOrDefault()?.CampID);
            // Stays 0 outside a death match, where the column is hidden anyway.
            var withdrawn = camp?.WinningStreakOutActors.Count ?? 0;
            foreach (var (i, cell) in cells.Index())
            {
                var record = side.ElementAtOrDefault(i);
                // An empty UUID matches nobody. A record without a fighter gives null, which hides
                // its cell, though its kills still count in the total.
                var fighter = record is null ? null : theGameInfo.FighterInfos.Find(fighter => fighter.UUID.Length > 0 && fighter.UUID == record.UUID);
                // In a death match each cell of a side gets the camp's number of fallen heroes,
                // not a share of it.
                cell.Attach(fighter, record?.Kills ?? 0, camp?.DeadActors.Count ?? record?.Death ?? 0, withdrawn);
            }

            // Sums only the records that have a cell. Outside a death match, kills of 3 and 2 with
            // deaths of 1 and 4 give (5, 5, 0).
            var shown = side.Take(cells.Length).ToList();
            return (shown.Sum(static record => record.Kills), camp?.DeadActors.Count ?? shown.Sum(static record => record.Death), withdrawn);
        }
    }

    public void OnClickExit() => Window.Turn(mIsWin ? Window.mUGUI_PvPBattleInfo_BattleFinishWinPage : Window.mUGUI_PvPBattleInfo_BattleFinishLosePage);
}
