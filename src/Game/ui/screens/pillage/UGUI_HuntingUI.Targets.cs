/*
 * Shows the rivals who hold the wanted piece and lets the player attack them, sweep them or buy
 * more attempts. Everything hangs on onGetPillageTargets, which stores the answer in mPillageInfo
 * and redraws the page from it. AskForTargets repeats that stored hunt, so it needs an earlier
 * answer. Attack and Sweep pass through HasPoints before they open their windows. OnFrame keeps
 * the arrows and countdowns up to date and asks again when the next attempt is due.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

// Those who have what the player wants, and the attempts to take it from them.
public partial class UGUI_HuntingUI
{
    /// <summary>
    /// Caps the count that Sweep hands to the result window, however many points there are.
    /// </summary>
    internal const int MostSweeps = 5;

    /// <summary>How far the list must be from an end before an arrow leads there.</summary>
    private const float AtTheEnd = 0.02f;

    private static readonly FeatureGate purchase = new(EVipPrivilege.VIP_plunderMineByGems, "Reach VIP {0} to unlock the Plunder Attempt Purchase function.");

    private static readonly Refusals<SysError> purchaseRefusals = new() { [E_NoEnoughNum] = "Not enough purchase attempts.", [E_Unknown] = "Failed to purchase!" };

    public Label mHuntTime = null!;
    public Label mHuntCd = null!;
    public Image mTargetItem = null!;
    public Label mTargetItemName = null!;
    public Image mTargetItemBoard = null!;
    public GridLayout mTargetGrid = null!;
    public UGUI_ArenaElement mTargetElement = null!;
    public ScrollView mTargetScroll = null!;
    public Image mLeftArrow = null!;
    public Image mRightArrow = null!;
    public robObjectEle mTargetInfo = null!;
    public robObjDefenseTips mTargetDefence = null!;

    /// <summary>
    /// Null until the shop has answered for plunder points; until then no purchase can be offered.
    /// </summary>
    private ResShop.Info? mResShopInfo;

    /// <summary>When the next attempt comes back; none while nothing is missing.</summary>
    private double? nextPoint;

    /// <summary>
    /// Zero before any hunt, so HasPoints holds back Attack and Sweep.
    /// </summary>
    private static int Points => mPillageInfo?.CurPillagePoint ?? 0;

    public override void OnReconnected() => LookAgain();

    public override void OnNewDay() => LookAgain();

    public void onClickRefreshTarget() => AskForTargets(isNew: true);

    /// <summary>Goes back to the artifacts.</summary>
    public void onClickCloseHunting()
    {
        ShowPage(mVemtCombinePage);
        // The answer rebuilds the products and asks for their recipes again, so pieces won in the
        // hunt are counted.
        Bag.GetMineProducts();
    }

    public void onClickHunting(UGUI_ArenaElement cell) => Attack(cell.Index);

    public void onClickSweep(UGUI_ArenaElement cell) => Sweep(cell.Index);

    public void onClickTargetInfo(UGUI_ArenaElement cell)
    {
        // Looks for the target's own Index, not its place in the list; if that target is gone,
        // nothing opens.
        if (mPillageInfo?.Targets.Find(target => target.Index == cell.Index) is not { } target)
            return;
        mTeamInfoPage.SetActive(true);
        mTargetInfo.Attach(target);
        mTargetDefence.Attach(target);
    }

    public void onClickCloseTargetInfo() => mTeamInfoPage.SetActive(false);

    /// <summary>
    /// Relies on onClickTargetInfo having attached a target to mTargetInfo; mMyTarget is null
    /// before that.
    /// </summary>
    public void onClickHuntShown() => Attack(mTargetInfo.mMyTarget!.Index);

    public void onClickSweepShown() => Sweep(mTargetInfo.mMyTarget!.Index);

    public void onClickBuyPlunderPoint()
    {
        if (mResShopInfo is { } offer)
        {
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = $"Are you sure you want to spend {offer.Price:N0} Diamonds to buy points?\n({offer.Num} attempts remaining, a total of {offer.MaxNum} attempts today)",
                callback = mBuyPointCallBack,
            });
        }
    }

    public void mBuyPointCallBack(bool isClickOk, bool isSelect)
    {
        // The VIP gate is asked only once the player has agreed, so declining doesn't touch it.
        if (!isClickOk || !purchase.LetPass())
            return;
        Client?.buyRes((int)ResShop.Type.T_PillagePoint, 1);
    }

    [Hears]
    public void onGetPillageTargets(PillageSystem.PillageInfo info)
    {
        // Others also come unasked, when one of the rivals has hired a guard. The number that was chosen would mean one of them.
        var areOthers = mPillageInfo?.Targets.Select(static target => target.Name).SequenceEqual(info.Targets.Select(static target => target.Name)) != true;
        // Replaced only after the comparison, which needs the old names. It minds their order:
        // Ann, Bob against Bob, Ann counts as others, and so does the first answer, when there is
        // no old list.
        mPillageInfo = info;
        if (areOthers)
            targetIndex = -1;
        // With the same rivals and the hunt already shown, ShowPage is left out, as it would close
        // the log, team or rule page lying above.
        if (areOthers || !mHuntPage.IsSwitchedOn)
            ShowPage(mHuntPage);
        mHuntTime.Text = $"Plunder Points: {info.CurPillagePoint}/{info.MaxPillagePoint}";
        nextPoint = info.PillagePointTime > 0 ? Clock.RealTime + info.PillagePointTime : null;
        var item = ItemTemplateSet.Instance.getItemTemplate(info.ItemType, info.ItemID);
        mTargetItem.Show(ItemLook.IconOf(item));
        mTargetItemName.Text = item.Name;
        mTargetItemBoard.Show(ItemLook.FrameOf(item.Quality));
        UIManager.Instance.Fill(mTargetGrid, mTargetElement.Object, "target", info.Targets, (UGUI_ArenaElement cell, PillageSystem.Target target) => cell.Attach(target, info.CurPillagePoint));
        Client?.getPillageDefenseCards();
    }

    [Hears(nameof(Client.OnGetResShopInfo))]
    public void onGetResShop(ResShop.Info info)
    {
        if (info.Type == ResShop.Type.T_PillagePoint)
            mResShopInfo = info;
    }

    [Hears]
    public void onBuyRes(ResShop.Type type, SysError result, long totalValue, int buyCount, int criticalCount)
    {
        // The type is checked first, or Tell would report the failure of some other purchase here.
        if (type != ResShop.Type.T_PillagePoint || purchaseRefusals.Tell(result))
            return;
        Message.Instance.sendNotice("Purchased!");
        // The purchase changes both the offer and the points. The offer comes from the shop, the
        // points only with the targets, so both are asked for.
        Client?.getResShopInfo((int)ResShop.Type.T_PillagePoint);
        AskForTargets(isNew: false);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Stands before the check of the hunt page, so the protection counts down on the other
        // pages too.
        ShowGuardTime();
        if (!mHuntPage.IsSwitchedOn)
            return;
        // Runs from 0 at the left to 1 at the right. The left arrow shows above 0.02, the right
        // one below 0.98, and neither when the grid fits into the view.
        var place = mTargetScroll.NormalizedPosition.X;
        var isLong = mTargetGrid.Get<Rect>()!.Width > mTargetScroll.Get<Rect>()!.Width;
        mLeftArrow.SetActive(isLong && place > AtTheEnd);
        mRightArrow.SetActive(isLong && place < 1 - AtTheEnd);
        if (nextPoint is not { } time)
        {
            mHuntCd.Text = "";
            return;
        }

        var left = Clock.SecondsUntil(time);
        mHuntCd.Text = $"Get Plunder Point after: {UIManager.Instance.ShowTimeBySecond(left)}";

        // The answer may show the hunt alone, so it waits until the player has done with the pages above.
        if (left > 0 || mLogPage.IsSwitchedOn || mTeamInfoPage.IsSwitchedOn || mRulePage.IsSwitchedOn)
            return;
        // Cleared first, so that the request goes out once; the answer sets the next time.
        nextPoint = null;
        AskForTargets(isNew: false);
    }

    private void Attack(int target)
    {
        if (!HasPoints())
            return;
        targetIndex = target;
        UIManager.Instance.Open(new UGUI_FormationFightUI.Arguments(new PillageErrand()));
    }

    private void Sweep(int target)
    {
        // A stage that comes back is one still to be passed; null means that sweeping is open.
        if (SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_PillageSweep) is { } gate)
        {
            Message.Instance.SendMessageBoxNotice($"Pass the stage {gate.Description} in normal mode to unlock the Sweep function.");
            return;
        }

        if (!HasPoints())
            return;
        // The target travels as mDungeonID, and targetIndex stays as it was. With 8 points the
        // count is min(8, 5) − 1 = 4, with 3 it is 2, and with 1 it is 0 and the flag for a single
        // raid is set.
        UIManager.Instance.Open(new UGUI_DungeonRaidsResultUI.Arguments
        {
            mRaidsType = UGUI_DungeonRaidsResultUI.ERaidsType.ERT_MINE, mNeedSendCount = Math.Min(Points, MostSweeps) - 1, isOnlyOneceRaids = Points == 1, mDungeonID = target,
        });
    }

    private bool HasPoints()
    {
        // The offer only opens a question and the method still returns false, so after buying the
        // player has to click again.
        if (Points < 1)
            onClickBuyPlunderPoint();
        return Points > 0;
    }

    private void LookAgain()
    {
        // The answer brings the hunt page to the front, so nothing is asked while the artifacts
        // are shown.
        if (mHuntPage.IsSwitchedOn)
            AskForTargets(isNew: false);
    }

    private void AskForTargets(bool isNew)
    {
        // Takes the item from the last answer; before a hunt there is none and the call does
        // nothing.
        if (mPillageInfo is { } hunt)
            Client?.getPillageTargets(hunt.ItemType, hunt.ItemID, isNew);
    }

    private void ShowPage(SceneObject page)
    {
        // Switches all five in one go, so showing one page closes any other.
        foreach (var one in (ReadOnlySpan<SceneObject>)[mVemtCombinePage, mHuntPage, mLogPage, mTeamInfoPage, mRulePage])
            one.SetActive(one == page);
    }
}
