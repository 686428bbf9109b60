/*
 * Runs the page of a single mine, where the player sets the length of the shift, improves the mine
 * and sends the team in. The page opens from OnFrame once a mine is chosen and bUpdateCards is
 * raised, which is how the team window reports back. showOneMineScale then fills it from the mine,
 * the shift and curSelectCards. Buttons only send requests; the handlers marked Hears change the
 * page when the answers come.
 */
using ClientCore;
using Engine;
using static ClientCore.MineSystem;
using static ClientCore.SysError;

namespace Game;

// One mine, before the chosen heroes go in.
public partial class UGUI_MineMainUI
{
    private const int SecondsOfAnHour = 3600;
    /// <summary>
    /// One step of extra capacity is shown as 25 percent, so 2 steps read "50%".
    /// </summary>
    private const int PercentOfAStep = 25;

    private static readonly Refusals<SysError> starting = new("System error.")
    {
        [E_InvalidCardNum] = "The Feeding Ground requires a team of 3 heroes.",
        [E_InvalidCard] = "One of these heroes is already in a mine.",
    };

    private static readonly Refusals<SysError> refreshing = new("System error.")
    {
        [E_MaxLevel] = "Already upgraded to highest level.",
        [E_NoEnoughGems] = "Not enough Diamonds.",
    };

    public SceneObject mMinePage = null!;
    public Label mHuntName = null!;

    /// <summary>What it costs to make the mine better.</summary>
    public Label mHuntValue = null!;
    public Label mHuntHour = null!;

    /// <summary>How many things the heroes find in that time.</summary>
    public Label mHuntFinds = null!;
    public Label mHuntBasicReward = null!;
    public Label mHuntExtraReward = null!;
    public Label mHuntTeamVemt = null!;
    public UGUI_MemberTipsGrid[] mHeroElements = null!;
    public GridLayout mPreviewRewardGrid = null!;
    public SceneObject mPreviewRewardElement = null!;
    public SceneObject mRefreshEffect = null!;

    /// <summary>
    /// Empty until the server has sent the shifts; curMineScaleIndex is a place in this list.
    /// </summary>
    private List<MineScaleInfo> mMinescales = [];
    private int curMineScaleIndex;
    private int mUpgradePrice;
    private MineInfo? mCurSelectMine;

    public void onCloseMine() => mMinePage.SetActive(false);

    /// <summary>
    /// ShowShift keeps the number in range, so a press at either end leaves the shift as it is.
    /// </summary>
    public void onClickAddHour() => ShowShift(curMineScaleIndex + 1);

    public void onClickMinusHour() => ShowShift(curMineScaleIndex - 1);

    public void onClickUpgradeMine()
    {
        if (mCurSelectMine is { } mine)
            Client?.refreshMine(mine.ID);
    }

    public void onClickStartHunt()
    {
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep11");
        // The shift goes out as its place in mMinescales, not as hours, and the heroes as their
        // Index, not their ID.
        if (mCurSelectMine is { } mine)
            Client?.startMining(mine.ID, curMineScaleIndex, [.. curSelectCards.Select(static hero => hero.Index)]);
    }

    [Hears]
    public void onGetMineScale(List<MineScaleInfo> scales)
    {
        // The index is run through ShowShift again because the new list may be shorter.
        mMinescales = scales;
        ShowShift(curMineScaleIndex);
    }

    [Hears]
    public void onGetRefreshMinePrice(int price)
    {
        mUpgradePrice = price;
        mHuntValue.Text = $"{price:N0}";
    }

    [Hears]
    public void onStartMining(int mineID, SysError result)
    {
        if (starting.Tell(result))
            return;
        Message.Instance.sendNotice("Feeding started!");
        // The team is let go only after the server has agreed; after a refusal it stays for
        // another try.
        curSelectCards = [];
        onCloseMine();
        Client?.getMines();
    }

    [Hears]
    public void onRefreshMine(int mineID, SysError result)
    {
        // An answer for a mine other than the chosen one is judged as E_InvalidMine, whatever its
        // own result was.
        if (refreshing.Tell(mineID == mCurSelectMine?.ID ? result : E_InvalidMine))
            return;
        // Switching the effect off first lets it start anew when it is still on from the last
        // refresh.
        mRefreshEffect.SetActive(false);
        mRefreshEffect.SetActive(true);
        Message.Instance.sendNotice("Refreshed!");
        // onGetMine drops answers for a mine that isn't curSelectIndex, so this is set before
        // asking. As the page is still open, that answer redraws it with the new quality.
        curSelectIndex = mineID;
        Client?.getMine(mineID);
    }

    /// <summary>The chosen team comes back from its own window.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        // While no mine is chosen the flag stays raised, and the team is taken up as soon as there
        // is one.
        if (!bUpdateCards || mCurSelectMine is not { } mine)
            return;
        bUpdateCards = false;
        // A page that was closed must not open with the effect of an earlier refresh still on.
        if (!mMinePage.IsSwitchedOn)
            mRefreshEffect.SetActive(false);
        mMinePage.SetActive(true);
        showOneMineScale(mine);
    }

    private void showOneMineScale(MineInfo mine)
    {
        mHuntName.Text = NameOf(mine);
        mHuntValue.Text = $"{mUpgradePrice:N0}";
        // Quality 2 gives 100%, quality 4 gives 300%.
        mHuntBasicReward.Text = $"{100 * mine.Quality - 100}%";

        // Pieces of artifacts stand at the end, after what feeds these.
        var items = mine.Fragments.DistinctBy(static item => (item.ItemType, item.ID)).ToLookup(static item => ItemLook.IsPiece(item));
        UIManager.Instance.Fill(mPreviewRewardGrid, mPreviewRewardElement, "item", [.. items[false].Reverse(), .. items[true]],
            static (UGUI_BaseRewardTipsGrid cell, ItemTemplate item) => cell.Attach(item.ItemType, item.ID));
        ShowShift(curMineScaleIndex);
        showTeamVemtAndExtraReward();
    }

    private void ShowShift(int shift)
    {
        // With two shifts, 2 becomes 1 and −1 becomes 0. The inner Max keeps the upper bound at 0
        // for an empty list, where Clamp would throw on −1.
        curMineScaleIndex = Math.Clamp(shift, 0, Math.Max(0, mMinescales.Count - 1));
        if (mMinescales.ElementAtOrDefault(curMineScaleIndex) is not { } scale)
            return;
        mHuntHour.Text = Texts.Count(scale.Time / SecondsOfAnHour, "hour");
        // A capacity of 5 at quality 4 gives 5 * 3 = 15 finds. Before a mine is chosen the lowest
        // quality stands in, which makes the factor 1.
        mHuntFinds.Text = $"{scale.Capacity * ((mCurSelectMine?.Quality ?? FirstQuality) - 1)} finds";
    }

    private void showTeamVemtAndExtraReward()
    {
        // Cells beyond the size of the team are cleared, or they would keep heroes of an earlier
        // one.
        foreach (var (i, cell) in mHeroElements.Index())
        {
            if (curSelectCards.ElementAtOrDefault(i) is { } hero)
                cell.Attach(hero, false);
            else
                cell.Clear();
        }

        var power = curSelectCards.Sum(static hero => hero.BattlePoint);
        mHuntTeamVemt.Text = $"Vemt of these heroes: {power:N0}";
        mHuntExtraReward.Text = $"{BattlePointToExtraCapacity.Instance.getExtraCapacity(power, out _) * PercentOfAStep}%";
    }
}
