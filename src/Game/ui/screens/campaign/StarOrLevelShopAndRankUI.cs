/*
 * Switches one window between the shop for campaign stars and the ranking. OpenWindow sets the
 * default toggle silently and calls ShowPage itself; later changes come through onselectTips.
 * ShowPage shows one side, hides the other and requests data just for the side that is shown.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the stars of the campaign buy, and who has won most of them.</summary>
public sealed partial class StarOrLevelShopAndRankUI : UGUI_UIBase
{
    public Toggle[] mTipsToggle = null!;

    /// <summary>The one that is on when the window opens.</summary>
    public Toggle mDefaultToggle = null!;
    public OneTimeGoods mGoods = null!;
    public SceneObject mOwnStarsPart = null!;
    public Label mOwnTotalStars = null!;
    public SceneObject mRankInfoPanel = null!;
    public SceneObject? mUpPartResoure;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mDefaultToggle.SetSilently(true);
        mUpPartResoure = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mGoods.Object.SiblingIndex = int.MaxValue;
        mGoods.Listen(WhileOpen);
        ShowPage(isRanking: false);
    }

    public void onClickExcitUI() => LeadBack();

    public void onselectTips(bool isOn)
    {
        // Changing the page also reports the toggle that goes off; without this the page would be
        // loaded twice.
        if (!isOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        // The page follows from the name of the toggle's object: "rank" leads to the ranking,
        // another name to the shop.
        ShowPage(mTipsToggle.Any(static t => t.IsOn && t.Object.Name == "rank"));
    }

    [Hears(nameof(Client.OnGetDisposableCommodities))]
    public void ongetdisposabelcommodity(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        // The total belongs to the shop of mGoods, so points of other shops are passed over.
        if (shopType == mGoods.mShopType)
            mOwnTotalStars.Text = $"{curPoint}";
    }

    private void ShowPage(bool isRanking)
    {
        mGoods.SetActive(!isRanking);
        mOwnStarsPart.SetActive(!isRanking);
        mRankInfoPanel.SetActive(isRanking);
        if (isRanking)
            LoadRanks();
        else
            mGoods.Ask();
    }
}
