/*
 * Draws what a chapter's stars have earned and takes in the answers about rewards and the star
 * shop. ShowStars fills the progress bar and sets each star box at its place along it. Both reward
 * handlers stop when their refusal table has told the player of a failure; otherwise they end in
 * ShowGain, which asks for fresh data of the chapter and shows the rewards. The star shop's list
 * arrives separately and decides the notice icon and its lesson.
 */
using ClientCore;
using Engine;

namespace Game;

// What the stars of a chapter earn, and the shop that takes them all.
public partial class UGUI_DungeonSceneUI
{
    private const string Failure = "System error, please try again later.";

    private static readonly Refusals<SysError> starRefusals = new(Failure)
    {
        [SysError.E_NoEnoughStar] = "Dungeon star rating is too low.",
        [SysError.E_Already] = "You have claimed this reward.",
    };

    private static readonly Refusals<Dungeon.BoxReward.Result> boxRefusals = new(Failure)
    {
        [Dungeon.BoxReward.Result.R_Already] = "You have claimed this reward.",
    };

    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage mRewardPage = null!;
    public Image mStarShopNoticeIcon = null!;
    public Label mStarText = null!;
    public Image mDungeonProcess = null!;
    public Label mDungeonProcessText = null!;
    public UGUI_DungeonStarBox[] mStarBoxs = null!;

    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage GetRewardByStarDetailInfoPage => mRewardPage;

    [Hears(nameof(Client.OnGetDisposableCommodities))]
    public void getdisableCheck(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        if (shopType != DisposableShop.Type.T_Dungeon)
            return;
        mStarText.Text = $"{curPoint}";
        // An unsold ware counts once the points reach its limit: with 30 points a limit of 30
        // lights the icon, 31 does not.
        var canBuy = commodities.Exists(c => !c.Soldout && c.PointLimitation <= curPoint);
        mStarShopNoticeIcon.SetActive(canBuy);
        if (canBuy)
            TeachStarShop();
    }

    public void onClickStarShopBtn()
    {
        GuideStepBase.TryComplete("GuideStarShop.TryCompleteStep3");

        // Whoever comes back from there hasn't gone on to a battle: what waits in the city still does.
        mToldNews = default;
        LeadTo("StarOrLevelShop");
    }

    [Hears]
    public void onGetDungeonStarReward(SysError result, Dungeon.Type type, int groupID, int star, List<Reward> rewards)
    {
        if (starRefusals.Tell(result))
            return;
        ShowGain(groupID, rewards);
        GuideStepBase.TryComplete("GuideStep9.TryCompleteStep4");
    }

    [Hears]
    public void OnGetDungeonBoxReward(Dungeon.BoxReward.Result result, Dungeon.Type type, int groupID, int dungeonID, List<Reward> rewards)
    {
        if (boxRefusals.Tell(result))
            return;
        // Missing box data for the chapter or stage only skips this mark; the rewards are still
        // shown.
        if (Data.GetBoxRewards(type, groupID)?.GetValueOrDefault(dungeonID) is { } box)
            box.IsGot = true;
        ShowGain(groupID, rewards);
    }

    private static void ShowGain(int groupID, List<Reward> rewards)
    {
        // InitMainPageInfo treats this flag as the wish for the newest chapter, so it is lowered
        // before the update is asked for.
        Global.DungeonScenceUIneedResetPage = false;
        Data.UpdateDungeonGroup(groupID);
        Message.Instance.SendGetRewardPrompt(rewards);
    }

    private void ShowStars(int groupID, ClientDungeonData.DungeonStarReward stars)
    {
        // The cast keeps the fraction: 12 of 36 gives 0.33, where whole numbers would give 0. A
        // maximum of 0 leaves the bar empty.
        mDungeonProcess.FillAmount = stars.mMaxStar > 0 ? (float)stars.mCurStar / stars.mMaxStar : 0;
        mDungeonProcessText.Text = $"{stars.mCurStar}/{stars.mMaxStar}";
        UIManager.Instance.Fill(mStarBoxs, stars.mRewards, (box, reward) =>
        {
            (box.mDungeonSceneUI, box.mDungeonType, box.mDungeonGroupID) = (this, dungeonType, groupID);
            (box.mReward, box.starReward) = (reward, stars);
            box.setBox();
            PlaceOnBar(box.Get<Rect>()!, stars.mMaxStar > 0 ? (float)reward.Star / stars.mMaxStar : 0);
        });
    }

    /// <summary>
    /// Both anchors get the same X, so the box moves along the bar without being stretched.
    /// </summary>
    private static void PlaceOnBar(Rect box, float share) =>
        box.SetAnchors(box.AnchorMin with { X = share }, box.AnchorMax with { X = share });
}
