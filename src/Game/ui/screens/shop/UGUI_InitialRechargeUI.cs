/*
 * Shows a server list of top-up gifts, one tab and page per index, and claims the chosen one. Show
 * takes the list and the diamonds bought so far, hides the tabs of claimed gifts and picks a page
 * through OnClickTips, which calls ShowPage to fill it. ClickGetRewards reads the same gifts and
 * curPage, so an index must mean the same gift in mTipObjects, mTipSelect, Pages and mTextures.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the first bought diamonds bring: three gifts, a page each.</summary>
public sealed partial class UGUI_InitialRechargeUI : ActivityWindow
{
    public Label mTitleText = null!;
    public GridLayout grid = null!;
    public SceneObject rewardItem = null!;
    public SceneObject getBtn = null!;
    public SceneObject mClaimed = null!;
    public Label getText = null!;

    /// <summary>Shows the hero who comes with the gift, else the picture of the page.</summary>
    public Image mImage = null!;
    public Picture[] mTextures = [];

    /// <summary>The tabs, and what marks the chosen one.</summary>
    public SceneObject[] mTipObjects = [];
    public SceneObject[] mTipSelect = [];

    public SceneObject mPage0 = null!;
    public SceneObject mPage1 = null!;
    public SceneObject mPage2 = null!;

    /// <summary>The diamonds that a gift takes, and how many were bought.</summary>
    public Label mPage1Text = null!;
    public Label mPage1DiamondNeedText = null!;
    public Label mPage2Text = null!;
    public Label mPage2DiamondNeedText = null!;

    private Json gifts = Json.Parse("[]");
    private int gemsPurchased;
    private int curPage;

    protected override int ActivityID => EventID.FirstTopUp;

    /// <summary>
    /// Built anew on each read from the current fields. The first page has no labels for diamonds,
    /// so Show is called on null for it.
    /// </summary>
    private (SceneObject Body, Label? Needed, Label? Progress)[] Pages =>
        [(mPage0, null, null), (mPage1, mPage1Text, mPage1DiamondNeedText), (mPage2, mPage2Text, mPage2DiamondNeedText)];

    public override void OpenWindow()
    {
        base.OpenWindow();
        curPage = 0;
    }

    public void OnClickTips(int index)
    {
        curPage = index;
        for (var i = 0; i < mTipSelect.Length; i++)
            mTipSelect[i].SetActive(i == index);
        // The mark above moves in any case, but the contents are drawn just when both the page and
        // the gift exist.
        if (index < Pages.Length && index < gifts.Count)
            ShowPage(index, gifts[index]);
    }

    public void ClickGetRewards()
    {
        // The server is told how many diamonds the gift takes, not its index. A gift that can't be
        // claimed yet leads to topping up instead.
        if (CanClaim(gifts[curPage]))
            Do(Json.Object(("Gems", gifts[curPage][0].Int)));
        else
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    /// <summary>Turns from a gift that was claimed to the first one that wasn't.</summary>
    protected override void Show(Json activity)
    {
        (gifts, gemsPurchased) = (activity["AllRewards"], activity["GemsPurchased"].Int);
        var tabs = Enumerable.Range(0, Math.Min(gifts.Count, mTipObjects.Length));
        foreach (var i in tabs)
            mTipObjects[i].SetActive(!IsClaimed(gifts[i]));
        // Stays on the current page unless its gift is claimed. With gifts 0 and 1 claimed and
        // curPage 0 the search gives 2; with all of them claimed it falls back to curPage.
        OnClickTips(IsClaimed(gifts[curPage]) ? tabs.FirstOrDefault(i => !IsClaimed(gifts[i]), curPage) : curPage);
    }

    protected override void ShowNothing() => CloseSelf();

    /// <summary>
    /// A gift is an array read by position: 0 the diamonds it takes, 2 the rewards, 3 claimed, 4
    /// claimable.
    /// </summary>
    private static bool IsClaimed(Json gift) => gift[3].Bool;

    private static bool CanClaim(Json gift) => gift[4].Bool;

    private void ShowPage(int index, Json gift)
    {
        var gems = gift[0].Int;
        mTitleText.Text = index == 0 ? "First Top-Up Reward" : "Top-Up Reward";
        foreach (var (i, page) in Pages.Index())
            page.Body.SetActive(i == index);
        Pages[index].Needed.Show($"{gems:N0}");
        // With 300 bought of 500 it says 300/500; from 500 on the text is empty.
        Pages[index].Progress.Show(gemsPurchased < gems ? $"Topped-up: {gemsPurchased:N0}/{gems:N0}" : "");

        var rewards = UIManager.Instance.ParseRewards(gift[2]);
        UIManager.Instance.ShowRewards(grid, rewardItem, rewards);
        var hero = rewards.OfType<NReward>().FirstOrDefault(static reward => reward.Type == AttributeType.AT_Card);
        mImage.ShowPicture(hero is null ? mTextures.ElementAtOrDefault(index) : HeroLook.Of(hero.Value).Body, isNativeSize: true);

        mClaimed.SetActive(IsClaimed(gift));
        getBtn.SetActive(!IsClaimed(gift));
        getText.Text = CanClaim(gift) ? "Claim" : "Top up";
    }
}
