/*
 * Shows the chests of a cleared dungeon group and a preview of what they can hold. Opening the
 * page asks the server for the chests, and the answer fills the grid, the number of attempts and
 * the prizes for the preview. A claim is sent by a chest's cell, but its answer arrives here, and
 * the chests are then asked for again. The same answer also switches the chest effect on the map.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The chests of a cleared group, of which each member may open a few. What was in one is seen by everybody.</summary>
public sealed partial class UGUI_GuildDungeon_ClearanceDungeonRewardPage : FadingPage
{
    public Label mRemaindOpenTimesLabel = null!;
    public GridLayout mRewardListGroup = null!;
    public SceneObject mRewardItemObj = null!;
    public SceneObject mPreviewPage = null!;
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;

    /// <summary>
    /// Taken from the last accepted answer and replaced as a whole by the next one; the preview
    /// reads only this.
    /// </summary>
    private List<Reward> prizes = [];

    /// <summary>Each thing that can be found, once: money by its kind, items and heroes by who or what they are. Kinds stay together.</summary>
    public static List<Reward> PrizesOf(IEnumerable<GuildDungeon.GroupPassRewardDetail> chests) =>
    [
        .. chests.Select(static chest => chest.RewardInfo).OfType<Reward>()
            .Where(static prize => prize is not IReward thing || ItemTemplateSet.Instance.getItemTemplate(thing.ItemType, thing.ItemID).ID != -1)
            .DistinctBy(static prize => prize switch
            {
                IReward item => (prize.Type, item.ItemType, item.ItemID),
                NReward { Type: AttributeType.AT_Card } hero => (prize.Type, default, hero.Value),
                _ => (prize.Type, default, 0),
            }).GroupBy(static prize => prize.Type).SelectMany(static kind => kind),
    ];

    /// <summary>
    /// The attempts stay blank until the answer comes, and a preview left open from the last visit
    /// is closed.
    /// </summary>
    public void InitPage()
    {
        FadeIn();
        mPreviewPage.SetActive(false);
        mRemaindOpenTimesLabel.Text = "";
        mRewardItemObj.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mRewardListGroup);
        RefreshChestInfo();
    }

    public void RefreshChestInfo() => Client?.getGroupPassReward();

    public void OnClosePageButtonClick() => Object.SetActive(false);

    public void onClickPreview()
    {
        // Before the first accepted answer there is nothing to preview, so the click is ignored.
        if (prizes.Count == 0)
            return;
        mPreviewPage.SetActive(true);
        UIManager.Instance.ShowRewards(mPreviewGrid, mPreviewElement, prizes);
    }

    public void onClosePreview() => mPreviewPage.SetActive(false);

    /// <summary>Also comes by itself when another member opens one.</summary>
    [Hears]
    public void OnGetGroupPassReward(GuildSystem.Result result, int claimTimes, List<GuildDungeon.GroupPassRewardDetail> groupPassRewards)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;

        // Chests without a reward and items missing from the item table are left out. Amounts do
        // not count in the comparison: 20 and 50 of the same item become one prize, the first one
        // met.
        prizes = PrizesOf(groupPassRewards);
        mRemaindOpenTimesLabel.Text = $"Open Attempts: {claimTimes}";
        // The window may be closed when an answer comes, hence the null check. The effect stays on
        // only while an attempt is left.
        UIManager.Instance.getUI<UGUI_GuildDungeonUI>("GuildDungeonSceneUI")?.mMainPage.SetClearanceDungeonRewardEffect(claimTimes > 0);
        // Each cell is told whether any attempt is left, so it can refuse a click without asking
        // the server.
        UIManager.Instance.Fill(mRewardListGroup, mRewardItemObj, "chest", groupPassRewards,
            (UGUI_GuildDungeon_ClearanceDungeonRewardPageTipsGrid cell, GuildDungeon.GroupPassRewardDetail chest) => cell.Attach(claimTimes > 0, chest));
    }

    [Hears]
    public void OnClaimGroupPassReward(GuildSystem.Result result, Reward? reward)
    {
        // Asked for whatever the result: after a refusal, too, the list on screen may be out of
        // date.
        RefreshChestInfo();
        if (!UGUI_GuildUI.IsRefused(result))
            Message.Instance.SendGetRewardPrompt([reward!]);
    }
}
