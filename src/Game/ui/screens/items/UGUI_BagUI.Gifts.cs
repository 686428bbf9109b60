/*
 * Lets the player pick one reward from a gift and say how many such gifts to open. The server's
 * answer in `onGetSelectionGiftInfo` opens the page and builds one toggle for each reward;
 * `onClickConfirmSelectBox` sends the gift, the count and the place of the chosen toggle. While
 * the page is open, a further answer is taken for a gift inside the gift and goes to a preview
 * window. `mSelectRewardList` and `mSelectToggle` run in parallel and are replaced together.
 */
using ClientCore;
using Engine;

namespace Game;

// Gifts from which the player chooses one thing.
public partial class UGUI_BagUI
{
    public SceneObject mSelectRewardPage = null!;
    public GridLayout mSelectRewardGrid = null!;
    public SceneObject mSelectRewardElement = null!;
    public Label mSelectNumText = null!;

    /// <summary>
    /// The position in this list is the choice sent to the server, so toggles must be added in the
    /// order of the rewards.
    /// </summary>
    private readonly List<Toggle> mSelectToggle = [];
    private List<Reward> mSelectRewardList = [];
    private int giftCount = 1;

    /// <param name="itemIndex">The id of the gift.</param>
    [Hears]
    public void onGetSelectionGiftInfo(int itemIndex, List<Reward> rewards)
    {
        UIManager.Instance.TellOnce();
        if (mSelectRewardPage.IsSwitchedOn)
        {
            // What lies in the gift is open, so the player asked for one inside it.
            UIManager.Instance.Open(new UGUI_SelectBoxPeiview.Arguments { rewards = rewards });
            return;
        }

        // Drops an answer for a gift that is no longer the chosen item.
        if (mCurSelItem is not { ItemType: Item.Type.T_SelectionGift } item || item.ID != itemIndex)
            return;
        mSelectRewardPage.SetActive(true);
        SetGiftCount(1);
        mSelectRewardElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mSelectRewardGrid);
        mSelectToggle.Clear();
        mSelectRewardList = rewards;
        for (var i = 0; i < rewards.Count; i++)
            AddChoice(rewards[i], i);
    }

    public void onClickConfirmSelectBox()
    {
        // `FindIndex` gives -1 if no toggle is on, which `Math.Max` turns into the first reward.
        // With the third toggle on, 2 is sent.
        if (mCurSelItem is { } item)
            Client?.openSelectionGift(item.Index, giftCount, Math.Max(0, mSelectToggle.FindIndex(static t => t.IsOn)));
        onClickCloseSelectionPage();
    }

    public void onClickCloseSelectionPage() => mSelectRewardPage.SetActive(false);

    [Hears]
    public void onOpenSelectionGift(int itemIndex, SysError result, List<Reward> rewards)
    {
        if (result == SysError.E_Ok)
            TellRewards(rewards, UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve);
        else
            Message.Instance.sendNotice("System Error");
    }

    /// <summary>Sets how many gifts to open, as far as there are so many.</summary>
    private void CheckCurSelItemNumEnough(int num)
    {
        if (mCurSelItem is not { } item)
            return;
        if (num > item.Num)
            Message.Instance.sendNotice("You Don't Have Enough Treasure Chests");
        else if (num == item.Num)
            Message.Instance.sendNotice("That Is The Max");
        // With 5 gifts, asking for 8 gives a notice and 5, asking for 5 gives a notice and 5, and
        // asking for 0 gives 1. The item must have at least one left, as `Math.Clamp` throws if
        // its upper bound is below its lower one.
        SetGiftCount(Math.Clamp(num, 1, item.Num));
    }

    private void SetGiftCount(int count)
    {
        giftCount = count;
        mSelectNumText.Text = $"{count}";
    }

    private void AddChoice(Reward reward, int place)
    {
        var cell = UIManager.Instance.AddChildElementByTemplete(mSelectRewardElement, $"{place}");
        var toggle = cell.GetInChildren<Toggle>().First();
        toggle.Object.Name = $"toggle_{place}";
        // The first reward is chosen from the start, so confirming without a click takes it.
        toggle.SetSilently(place == 0);
        mSelectToggle.Add(toggle);
        var grid = cell.GetInChildren<UGUI_BaseRewardTipsGrid>().First();
        // Only a gift inside the gift gets an action of its own: it asks for that gift's contents.
        if (reward is IReward { ItemType: Item.Type.T_SelectionGift })
            grid.sendAction = sendOpenSelectionGift;
        grid.Attach(reward);
    }

    /// <summary>Shows what is in a gift that lies in the open one.</summary>
    private void sendOpenSelectionGift(int ItemID)
    {
        // Asks only for gifts among the rewards now on show. The answer comes to
        // `onGetSelectionGiftInfo`, which finds the page open and shows the preview.
        if (mSelectRewardList.Exists(r => r is IReward { ItemType: Item.Type.T_SelectionGift } gift && gift.ItemID == ItemID))
            Client?.getSelectionGiftInfo(ItemID);
    }
}
