/*
 * Opens and closes the panels over the wheel and fills the shop and the ranking from
 * activityDetailInfo, the details that Show stored last. Without those details neither of the two
 * opens. A purchase goes out through Do, and Fill renews the shop's list if the shop is open when
 * new details are shown. OnFrame calls ShowCountdown, which does its work only while the ranking
 * is open.
 */
using ClientCore;
using Engine;

namespace Game;

// What lies over the wheel: the shop that points open, the ranking, and what is told of the jackpot.
public partial class UGUI_WheelOfFortuneUI
{
    public SceneObject mJackpotPanel = null!;

    public SceneObject mShopPanel = null!;
    public Label mShopPointLabel = null!;
    public GridLayout mShopGrid = null!;
    public SceneObject mShopTemplate = null!;

    public SceneObject mRankPanel = null!;

    /// <summary>Those of the first three places.</summary>
    public Picture[] rankImage = null!;
    public Label mCountdownLabel = null!;
    public GridLayout mRankGrid = null!;
    public SceneObject mRankTemplate = null!;

    public void ClickOpenJackpotPanel() => mJackpotPanel.SetActive(true);

    public void ClickCloseJackpotPanel() => mJackpotPanel.SetActive(false);

    public void ClickOpenShopPanel() => OpenShopPanel();

    public void ClickCloseShopPanel() => mShopPanel.SetActive(false);

    public void ClickOpenRankPanel() => OpenRankPanel();

    public void ClickCloseRankPanel() => CloseRankPanel();

    public void OpenShopPanel()
    {
        if (activityDetailInfo is not { } info)
            return;
        mShopPanel.SetActive(true);
        FillShop(info["Shop"]);
    }

    /// <summary>
    /// Price holds the kind of currency first and the amount second. Type 2 marks a purchase, where
    /// Spin sends 1.
    /// </summary>
    public void ClickRequestShopReward(UGUI_FortuneShopItem item)
    {
        if (Purse.CanPay(new NReward((AttributeType)item.Price[0].Int, item.Price[1].Int)))
            Do(Json.Object(("type", 2), ("param", item.Index)));
    }

    public void OpenRankPanel()
    {
        if (activityDetailInfo is not { } info)
            return;
        mRankPanel.SetActive(true);
        // Places count from 0: with three pictures, places 0 to 2 show one and leave the text
        // empty, while place 3 shows the text 4. The rewards stand in a list of their own and are
        // found by the same place.
        UIManager.Instance.Fill(mRankGrid, mRankTemplate, "rank", info["RankInfo"].Index(), (UGUI_FortuneRankItem row, (int Place, Json Who) entry) =>
        {
            row.rankImage.SetActive(entry.Place < rankImage.Length);
            row.rankImage.ShowOneOf(rankImage, entry.Place, isNativeSize: true);
            row.rankText.Text = entry.Place < rankImage.Length ? "" : $"{entry.Place + 1}";
            row.rankName.Text = entry.Who[1].Text;
            row.rankScore.Text = $"{entry.Who[0].Int:N0}";
            row.AttachRewards(UIManager.Instance.ParseRewards(info["RankRewards"][entry.Place][1]));
        });
    }

    public void CloseRankPanel() => mRankPanel.SetActive(false);

    private void FillShop(Json shop)
    {
        mShopPointLabel.Text = $"{shop["Integral"].Int:N0}";
        // Status 0 sorts last and 2 before it; whatever else there is comes first, such as the 1
        // that lights mShopHint. Equal ones go by Index.
        var articles = shop["Rewards"].OrderBy(static article => article["Status"].Int switch { 0 => 2, 2 => 1, _ => 0 }).ThenBy(static article => article["Index"].Int);
        UIManager.Instance.Fill(mShopGrid, mShopTemplate, "article", articles, static (UGUI_FortuneShopItem cell, Json article) => cell.Attach(article));
    }

    private void ShowCountdown()
    {
        if (!mRankPanel.IsSwitchedOn)
            return;
        // The format hh leaves out whole days, so they are written apart: 93,784 seconds give 1
        // day and 02:03:04.
        var left = TimeSpan.FromSeconds(Clock.SecondsUntil(endsAt));
        mCountdownLabel.Text = activityBriefInfo is null ? "" : $"{Texts.Count(left.Days, "Day")} {left:hh\\:mm\\:ss}";
    }
}
