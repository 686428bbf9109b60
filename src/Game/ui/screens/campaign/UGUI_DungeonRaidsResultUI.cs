/*
 * Runs a sweep as a series of requests and shows the answers as growing lists. OpenWindow resets
 * the state and begins the series with Sweep as its request; each good answer comes through
 * AddRow, which counts it and starts the scrolling. OnFrame lets the series go on once the bars
 * and the scrolling have come to rest. Leave closes the window and refreshes the data that belongs
 * to the kind of sweep.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.UGUI_DungeonRaidsResultUI.ERaidsType;

namespace Game;

/// <summary>Asks for the runs of a sweep one after another, and lists what each of them brought.</summary>
public sealed partial class UGUI_DungeonRaidsResultUI : UGUI_UIBase
{
    private const double TimeBetweenChecks = 0.1;
    private const float RowTime = 0.4f;

    public GridLayout mInfosGrid = null!;
    public SceneObject mInfoTemplate = null!;
    public ScrollView mInfoScroll = null!;
    public SceneObject mMineRaidPage = null!;
    public GridLayout mMineInfoGrid = null!;
    public SceneObject mMineRaidsElement = null!;
    public ScrollView mMineInfoScroll = null!;

    private readonly TweenValue TweenMoveValue = new();
    private readonly SweepSeries sweeps = new();
    private readonly List<Reward> plundered = [];
    /// <summary>
    /// Counts the answered runs; it names the rows and tells the first run from later ones.
    /// </summary>
    private int mGetInfoCount;
    private bool needLockBackBtnWhenAchiveJewelFarg;
    private double timer;

    public override void OpenWindow()
    {
        base.OpenWindow();
        (mGetInfoCount, needLockBackBtnWhenAchiveJewelFarg, timer) = (0, false, 0);
        plundered.Clear();
        TweenMoveValue.Stop();
        mMineRaidPage.SetActive(false);
        foreach (var template in (ReadOnlySpan<SceneObject>)[mMemberTemplate, mInfoTemplate, mMineRaidsElement])
            template.SetActive(false);
        foreach (var list in (ReadOnlySpan<Layout>)[mMemberGrid, mInfosGrid, mMineInfoGrid])
            UIManager.Instance.ClearNoActiveChildElment(list);
        // A series left over from an earlier opening must end before the new one begins.
        sweeps.End();
        // mNeedSendCount leaves out the first run, so 9 makes 10 runs.
        sweeps.Begin(mNeedSendCount + 1, Sweep);
    }

    /// <summary>Whoever looks at the stage below sees what the sweep has changed.</summary>
    public override void CloseWindow()
    {
        base.CloseWindow();
        if (mRaidsType == ERT_DUNGEON)
            Client?.getDungeonInfo(mDungeonID);
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        // The button does nothing while runs are still going, or while the window is about to
        // close by itself.
        if (obj.Name == "closeBtn" && !sweeps.IsRunning && !needLockBackBtnWhenAchiveJewelFarg)
            Leave();
    }

    protected override void OnFrame()
    {
        if (TweenMoveValue.IsRun)
        {
            TweenMoveValue.Update();
            var list = mMineRaidPage.IsSwitchedOn ? mMineInfoScroll : mInfoScroll;
            // Each frame leaves three quarters of the distance to 0: 1, 0.75, 0.5625 and so on,
            // never below 0.
            list.NormalizedPosition = new Vector2(0, MathF.Max(0, list.NormalizedPosition.Y * 0.75f));
        }

        if (Clock.Time < timer)
            return;
        timer = Clock.Time + TimeBetweenChecks;
        if (!IsGrowing && !TweenMoveValue.IsRun)
            sweeps.GoOn();
    }

    private static void Sweep() => _ = mRaidsType switch
    {
        ERT_MINE => Client?.quickPillageRobot(mDungeonID),
        ERT_ARENA => Client?.arenaRaids(),
        _ => Client?.raidsDungeon(mDungeonID),
    };

    private static void AskForTargets()
    {
        if (UGUI_HuntingUI.mPillageInfo is { } hunt)
            Client?.getPillageTargets(hunt.ItemType, hunt.ItemID, true);
    }

    private void Leave()
    {
        CloseSelf();
        switch (mRaidsType)
        {
            case ERT_MINE:
                AskForTargets();
                break;
            case ERT_ARENA:
                Client?.getArenaInfo();
                break;
            default:
                ClientData.DungeonData.UpdateDungeonGroup(DungeonSet.Instance.getDungeon(mDungeonID).GroupID);
                break;
        }
    }

    private void End(string reason)
    {
        sweeps.End();
        Message.Instance.TellNews(reason);
    }

    private void EndForGems()
    {
        sweeps.End();
        BuyResourcesMessage.Instance.NoEnoughGems(null);
    }

    private UGUI_DungeonRaidsResultElmentUI AddRow(SceneObject template, GridLayout list)
    {
        var row = UIManager.Instance.AddChildElementByTemplete(template, $"{mGetInfoCount}").Get<UGUI_DungeonRaidsResultElmentUI>()!;
        // The tween starts from the height without the new row, so it must be read before the
        // recalculation.
        var before = list.Get<Rect>()!.Height;
        UIManager.Instance.ReCalculateGridRect(list);
        // With this flag the first row comes without scrolling, and the flag is then used up.
        if (isOnlyOneceRaids)
            isOnlyOneceRaids = false;
        else
            TweenMoveValue.StartTween(before, list.Get<Rect>()!.Height, RowTime);
        sweeps.Receive();
        // Raised after the row is named, so the first row is named 0 but numbered 1.
        mGetInfoCount++;
        return row;
    }
}
