using System.Numerics;

namespace Game;

// The end of a battle in the summit arena.
public partial class UGUI_FightUI
{
    private const int RankOfNewcomers = 15000;

    private static readonly string[] rounds = ["1st", "2nd", "FINAL"];

    private UGUI_FeedingGroundBattleResult mSummitResultPage = null!;

    /// <param name="newRank">Counted from 0.</param>
    /// <param name="oldRank">−1 for none.</param>
    public void showSummitArenaResultPage(bool isWin, IReadOnlyList<bool> resultList, int newRank, int oldRank)
    {
        BeginResult();
        var page = mSummitResultPage;
        page.SetActive(true);
        page.mWinTitle.SetActive(isWin);
        page.mLoseTitle.SetActive(!isWin);
        page.mRankRect.SetActive(isWin);
        page.mContinueRect.Position = new Vector2(isWin ? 357 : 0, 163);
        page.mCurRank.Text = $"{newRank + 1}";
        page.mRankIncrease.Text = $"{Math.Max(0, (oldRank == -1 ? RankOfNewcomers : oldRank) - newRank)}";
        page.mTeamElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(page.mTeamGrid);
        for (var i = 0; i < resultList.Count; i++)
            AddRound(i, resultList[i]);
    }

    public void onClickFinishSummitArena()
    {
        Global.IsBackFromSummitArena = true;
        DungeonManager.Instance.releaseFightResource();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
    }

    private void AddRound(int round, bool isWon)
    {
        var row = UIManager.Instance.AddChildElementByTemplete(mSummitResultPage.mTeamElement, "team").Get<UGUI_FeedingGroundBattleElement>()!;
        if (round < rounds.Length)
            row.mRoundText.Text = rounds[round];
        row.mWinObject.SetActive(isWon);
        row.mLoseObject.SetActive(!isWon);
        row.mHeroElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(row.mHeroGrid);
        foreach (var card in CommonPVPBattleData.Instance.mSummitBattleData?.TeamPairs.ElementAtOrDefault(round)?.Attacker ?? [])
            UIManager.Instance.AddChildElementByTemplete(row.mHeroElement, "hero").Get<UGUI_BaseHeroTipsGrid>()!.Attach(card);
    }
}
