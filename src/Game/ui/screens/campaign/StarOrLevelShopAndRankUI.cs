using Engine;

namespace Game;

/// <summary>What the stars of the campaign buy, and who has won most of them.</summary>
public sealed partial class StarOrLevelShopAndRankUI : UGUI_UIBase
{
    public Toggle[] mTipsToggle = null!;

    /// <summary>The one that is on when the window opens.</summary>
    public Toggle mDefaultToggle = null!;
    public SceneObject mShopInfoPanel = null!;
    public SceneObject mRankInfoPanel = null!;
    public SceneObject? mUpPartResoure;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mDefaultToggle.SetSilently(true);
        ShowPage(isRanking: false);
        mUpPartResoure = UIManager.Instance.GetUpPartResaurcePanel(Object);
        AskForArticles();
    }

    public override void OnReconnected() => AskForArticles();

    public void onClickExcitUI()
    {
        CloseSelf();
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
    }

    public void onselectTips(bool isOn)
    {
        if (!isOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        var isRanking = mTipsToggle.Any(static t => t.IsOn && t.Object.Name == "rank");
        ShowPage(isRanking);
        if (isRanking)
            LoadRanks();
        else
            AskForArticles();
    }

    private void ShowPage(bool isRanking)
    {
        mShopInfoPanel.SetActive(!isRanking);
        mOwnStarsPart.SetActive(!isRanking);
        mRankInfoPanel.SetActive(isRanking);
    }
}
