/*
 * Shows the player's mines as a row of cells and decides what a press on one leads to. OpenWindow
 * resets the state and asks for shifts, price and mines; onGetMines then draws the cells. A press
 * asks for that one mine again, and onGetMine acts on the fresh answer: it offers a closed place
 * for sale, collects finished work, or chooses an idle mine and opens the team window. The page
 * for that mine shares curSelectIndex and mCurSelectMine with this code.
 */
using ClientCore;
using Engine;
using static ClientCore.MineSystem;
using static ClientCore.SysError;
using static Game.MineWorkState;

namespace Game;

/// <summary>The player's own mines, and the way to the hunt in those of others.</summary>
public sealed partial class UGUI_MineMainUI : UGUI_UIBase
{
    /// <summary>The quality of the poorest mines, whose pictures come first.</summary>
    private const int FirstQuality = 2;

    private static readonly Refusals<SysError> buying = new("System error.")
    {
        [E_NoEnoughLevel] = "Level is too low.",
        [E_NoEnoughVipLevel] = "VIP Level is not high enough.",
    };

    private static readonly Refusals<SysError> collecting = new("System error.")
    {
        [E_Mining] = "The feeding ground is being collected. Please wait patiently.",
        [E_NotMining] = "Nobody works in this feeding ground.",
    };

    public UGUI_MineMainElement[] mElements = null!;

    /// <summary>The marks of mines and their grounds, from the poorest to the richest.</summary>
    public Picture[] mMineSprs = null!;
    public Picture[] mMineBgSprs = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>
    /// Kept from the last onGetMines, so that OfferMine knows the price when a closed place is
    /// pressed.
    /// </summary>
    private OrderedDictionary<int, MineSlotInfo> mMineSlots = [];

    /// <summary>The mine that was pressed last.</summary>
    private int curSelectIndex = -1;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);

        // Below the pages, which need its room.
        mUpPartResaurce?.SiblingIndex = mMinePage.SiblingIndex;
        UIManager.Instance.setSystemExplain(mRuleText, SystemExplainType.EP_MineExplo);
        mRulePage.SetActive(false);
        mMinePage.SetActive(false);
        (curSelectIndex, curMineScaleIndex, mCurSelectMine, bUpdateCards) = (-1, 0, null, false);
        // Everything left from the last visit is cleared before Ask, so the answers fill a fresh
        // window.
        mMinescales = [];
        Ask();
    }

    public void onClickExit() => LeadBack();

    public void onClickRule(bool isOpen)
    {
        mRulePage.SetActive(isOpen);
        // The largest index moves the rules behind all their siblings in order, so that they are
        // drawn over them.
        mRulePage.SiblingIndex = int.MaxValue;
    }

    public void onClickMine(int nIdx)
    {
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep6");
        // Noted before asking, so that onGetMine can tell the answer to this press from that to an
        // earlier one.
        curSelectIndex = nIdx;
        Client?.getMine(nIdx);
    }

    /// <summary>Leads to the mines of others, from where the way out leads back here.</summary>
    public void onClickHunt()
    {
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep14");
        LeadTo("HuntingUI");
    }

    [Hears]
    public void onGetMines(List<MineInfo> mines, OrderedDictionary<int, MineSlotInfo> mineSlots)
    {
        mMineSlots = mineSlots;
        // First each cell is made a closed one, then the owned mines are drawn over that. A place
        // missing from the new list therefore can't keep its old look.
        foreach (var (i, cell) in mElements.Index())
        {
            cell.mMineIndex = -1;
            cell.mMineName.Text = "";
            foreach (var mark in (ReadOnlySpan<Image>)[cell.mArrow, cell.mArrowBg])
            {
                mark.Show((string?)null);
                UIManager.Instance.FadeImageColor(mark);
            }

            cell.setState(MWS_Close, 0, 0, 0, mineSlots.GetValueOrDefault(i));
        }

        // The ID of a mine is also its place among the cells; IDs beyond the last cell are left
        // out.
        foreach (var mine in mines.Where(mine => mine.ID < mElements.Length))
        {
            var cell = mElements[mine.ID];
            cell.mMineIndex = mine.ID;
            ShowGround(cell, mine);
            // EndTime is handed on as the seconds left. A mine that is neither idle nor mining
            // passes 0, which setState turns into MWS_Complete.
            if (mine.Status == MineStatus.MS_Idle)
                cell.setState(MWS_Free, 0, 0, 0, null);
            else
                cell.setState(MWS_Working, mine.Status == MineStatus.MS_Mining ? mine.EndTime : 0, mine.Capacity, mine.ExtraCapacity, null);
        }
    }

    [Hears]
    public void onGetMine(int mineID, MineInfo? mine)
    {
        UIManager.Instance.TellOnce();
        // The player has pressed another mine since, so this answer would open the wrong one.
        if (mineID != curSelectIndex)
            return;
        // No mine at this place means that it is still closed.
        if (mine is null)
        {
            OfferMine(mineID);
            return;
        }

        // The cell is redrawn here too, because a refresh may have changed the quality since
        // onGetMines.
        ShowGround(mElements[mineID], mine);
        if (mine.Status != MineStatus.MS_Idle)
        {
            // No team is chosen for it, and whoever has sent one there knows how.
            GuideStepBase.TryComplete("GuideHunt.TryCompleteStep16");
            if (mine.EndTime > 0)
                Message.Instance.sendNotice("The feeding ground is being collected. Please wait patiently.");
            else
                Client?.finishMining(mineID);
            return;
        }

        // The choice comes first: OnFrame needs the mine when the team window reports back.
        Choose(mine);
        // The page is still open after a refresh and only needs new contents. Otherwise a team has
        // to be picked first.
        if (mMinePage.IsSwitchedOn)
            showOneMineScale(mine);
        else
            UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments { Errand = new MineErrand() });
    }

    [Hears]
    public void onBuyMineSlot(int mineID, SysError result)
    {
        if (buying.Tell(result))
            return;
        Message.Instance.sendNotice("Success!");
        Client?.getMines();
    }

    [Hears]
    public void onFinishMining(int mineID, SysError result, List<Reward> rewards)
    {
        if (!collecting.Tell(result))
            Message.Instance.SendGetRewardPrompt(rewards);
        // Asked for after a refusal as well, so that the cells show what the server holds.
        Client?.getMines();
    }

    /// <summary>Takes the mine that the next team is for.</summary>
    internal void Choose(MineInfo mine) => mCurSelectMine = mine;

    private static string NameOf(MineInfo mine) => Card.GetContentForOneColorWithPropsQuality(mine.Quality, mine.Name);

    private void Ask()
    {
        Client?.getMineScale();
        Client?.getRefreshMinePrice();
        Client?.getMines();
    }

    private void ShowGround(UGUI_MineMainElement cell, MineInfo mine)
    {
        cell.mMineName.Text = NameOf(mine);
        // Pictures start at quality 2, so quality 4 takes the one at index 2.
        cell.mArrow.ShowOneOf(mMineSprs, mine.Quality - FirstQuality);
        cell.mArrowBg.ShowOneOf(mMineBgSprs, mine.Quality - FirstQuality);
        UIManager.Instance.ReductionImageColor(cell.mArrow);
        UIManager.Instance.ReductionImageColor(cell.mArrowBg);
    }

    /// <summary>
    /// Only a slot with a price can be bought. A press on one that has just a level or VIP limit
    /// does nothing.
    /// </summary>
    private void OfferMine(int mineID)
    {
        if (mMineSlots.GetValueOrDefault(mineID) is not { Gems: > 0 } slot)
            return;
        // The request goes out only when the player agrees; onBuyMineSlot hears the result.
        Message.Instance.Ask($"Would you like to use {slot.Gems:N0} diamonds to open the area?", () => Client?.buyMineSlot(mineID));
    }
}
