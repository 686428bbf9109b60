using ClientCore;
using Engine;
using static ClientCore.RankSystem;

namespace Game;

/// <summary>Who is ahead of all others, in whatever the chosen tab counts.</summary>
public sealed partial class UGUI_rankingUI : UGUI_UIBase
{
    /// <summary>By the names of the tabs: what is counted, where the server's rows have it, and what stands above it.</summary>
    private static readonly Dictionary<string, (RankType Type, string Key, string Title)> lists = new()
    {
        ["Level"] = (RankType.RT_Level, "l", "Level"),
        ["battlePoint"] = (RankType.RT_BattlePoint, "v", "Vemt"),
        ["Fame"] = (RankType.RT_HallOfFame, "s", "Fame"),
    };

    public Toggle[] mTipsToggle = null!;
    public Label mBattleArrayTitle = null!;
    public Label mSelfRankText = null!;
    public RecycledList mInfoScrollRect = null!;

    /// <summary>What is counted, as the server's rows name it.</summary>
    private string value = "";
    private Routine? loading;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        var tab = Array.Find(mTipsToggle, static t => lists[t.Object.Name].Type == sOpenRankType) ?? mTipsToggle[0];
        tab.SetSilently(true);
        Show(tab);
    }

    public void onSelectTips(bool isOn)
    {
        if (isOn)
            Show(mTipsToggle.First(static t => t.IsOn));
    }

    public void onClickBack()
    {
        CloseSelf();
        UIManager.Instance.ClickExcitOneUI(Object.Name);
    }

    internal void UpdateCurPage(Json ranks)
    {
        var own = ranks["selfRank"]["rank"].Int;
        mSelfRankText.Text = own < 1 ? "My ranking:Not on the list" : $"My ranking:{own}";
        List<Json> rows = [.. ranks["ranks"]];
        mInfoScrollRect.Count = rows.Count;
        mInfoScrollRect.Fill = (cell, i) => cell.GetInChildren<rankingElementGrid>().First().attach(rows[i], i + 1, rows[i][value].Int);
        mInfoScrollRect.Refill();
    }

    private void Show(Toggle tab)
    {
        (sOpenRankType, value, mBattleArrayTitle.Text) = lists[tab.Object.Name];
        mSelfRankText.Text = "";
        mInfoScrollRect.Count = 0;
        mInfoScrollRect.Refill();
        loading?.Stop();
        loading = Run(Rankings.Load(sOpenRankType, WhileOpen, UpdateCurPage));
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The list that is shown first, and later the one that was shown last.</summary>
        public RankType sOpenRankType = RankType.RT_Level;
    }
}
