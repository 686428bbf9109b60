using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Who has won the most stars. Only a part of the list stands there; it goes on as the player comes to its ends.
public partial class StarOrLevelShopAndRankUI
{
    private const int MostRows = 10;
    private const int RowsAtOnce = 5;
    private const float NearEnd = 0.001f;

    public ScrollView mInfoScrollRect = null!;
    public GridLayout mRanknfo = null!;
    public SceneObject mRankElement = null!;
    public rankingElementGrid mSelfInfo = null!;

    private readonly List<SceneObject> rows = [];
    private List<(Json Data, int Rank)> mAllRank = [];

    /// <summary>One past the last entry that was shown, in whole steps.</summary>
    private int mCurIndex;
    private int selfRank = -1;
    private Routine? loading;

    /// <summary>The list has moved; at its ends it goes on.</summary>
    public void OnEndDrag()
    {
        if (mInfoScrollRect.IsDragging)
            return;
        var place = mInfoScrollRect.NormalizedPosition.Y;
        if (place <= NearEnd)
            ShowBelow();
        else if (place >= 1 - NearEnd)
            ShowAbove();
    }

    internal void UpdateCurPage(Json ranks)
    {
        // Their ranks count those who are left out.
        mAllRank = [.. ranks["ranks"].Select(static (data, i) => (data, i + 1)).Where(static r => r.data.Has("l"))];
        var own = ranks["selfRank"];
        selfRank = own.Has("rank") ? own["rank"].Int : selfRank;
        mSelfInfo.SetActive(true);
        mSelfInfo.attach(own, selfRank, own["s"].Int);

        rows.ForEach(static row => row.Destroy());
        rows.Clear();
        for (var i = 0; i < Math.Min(MostRows, mAllRank.Count); i++)
            ShowRow(i);
        mCurIndex = MostRows;
        mInfoScrollRect.NormalizedPosition = Vector2.One;
    }

    private void LoadRanks()
    {
        loading?.Stop();
        loading = Run(Rankings.Load(RankSystem.RankType.RT_DungeonStar, WhileOpen, UpdateCurPage));
    }

    private void ShowBelow()
    {
        var end = Math.Min(mCurIndex + RowsAtOnce, mAllRank.Count);
        if (end <= mCurIndex)
            return;
        for (var i = mCurIndex; i < end; i++)
        {
            ShowRow(i);
            rows[i - MostRows].SetActive(false);
        }

        KeepPlace(end - mCurIndex);
        mCurIndex += RowsAtOnce;
    }

    private void ShowAbove()
    {
        var first = mCurIndex - MostRows - RowsAtOnce;
        if (first < 0)
            return;
        var count = 0;
        for (var i = first; i < first + RowsAtOnce; i++)
        {
            if (rows[i].IsSwitchedOn)
                continue;
            rows[i].SetActive(true);
            rows[i + MostRows].SetActive(false);
            count++;
        }

        KeepPlace(-count);
        mCurIndex -= RowsAtOnce;
    }

    /// <summary>Leaves those rows where they were that stay.</summary>
    /// <param name="count">The rows that came below; less than 0 for those that came above.</param>
    private void KeepPlace(int count)
    {
        UIManager.Instance.ReCalculateGridRect(mRanknfo);
        mRanknfo.Get<Rect>()!.Position -= new Vector2(0, count * (mRanknfo.CellSize.Y + mRanknfo.Spacing.Y));
    }

    private void ShowRow(int index)
    {
        if (index < rows.Count)
        {
            rows[index].SetActive(true);
            return;
        }

        var row = UIManager.Instance.AddChildElementByTemplete(mRankElement, $"{index}");
        var (data, rank) = mAllRank[index];
        row.GetInChildren<rankingElementGrid>().First().attach(data, rank, data["s"].Int);
        rows.Add(row);
    }
}
