/*
 * Sweeps levels one by one, starting at the player's current level. onClickRaid begins a series
 * whose request reads mSweepCount; each good answer adds a row, moves mSweepCount on and, while
 * any are left, lets ContinueRaid pause before the series goes on.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Sweeps all levels that were won well before, one after the other.
public partial class UGUI_OstrevandCrusadeUI
{
    private const double Pause = 1;

    public SceneObject mSweepPage = null!;
    public ScrollView mSweepScroll = null!;
    public GridLayout mSweepGrid = null!;
    public SceneObject mSweepElement = null!;

    private readonly SweepSeries sweeps = new();

    /// <summary>The place of the level that is swept.</summary>
    private int mSweepCount;

    public void onClickRaid()
    {
        // This is -1 when the tower state is unknown or the current level isn't in the list, and
        // then nothing is swept.
        mSweepCount = mDungeons.FindIndex(level => level.ID == mInfo?.CurDungeonID);
        if (mSweepCount < 0 || !checkCanSweep(mSweepCount))
        {
            Message.Instance.sendNotice("cannot sweep");
            return;
        }

        mSweepElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mSweepGrid);
        ShowOver(mSweepPage);
        sweeps.End();
        // With MaxRaidsLevel 10, 30 levels and a start at place 4, six levels are swept, places 4
        // to 9. The request looks up mSweepCount when it is sent, not now.
        sweeps.Begin(Math.Min(mInfo!.MaxRaidsLevel, mDungeons.Count) - mSweepCount, () => Client?.raidsOstrevandCrusade(mDungeons[mSweepCount].ID));
    }

    public void onClickCloseRaid()
    {
        sweeps.End();
        Ask();
        HideOver(mSweepPage);
    }

    private bool checkCanSweep(int nStage) => nStage < mInfo?.MaxRaidsLevel && nStage < mDungeons.Count;

    [Hears]
    public void onRaidsOstrevandCrusade(DungeonRaids.Info info)
    {
        // An answer may still arrive after the player has closed the page; it is ignored.
        if (!mSweepPage.IsActive)
            return;
        if (info is { Result: DungeonRaids.Result.R_Ok, Settlement: { } settlement })
        {
            UIManager.Instance.AddChildElementByTemplete(mSweepElement, "sweep").Get<UGUI_OstrevandCrusadeSweepElement>()!.Attach(settlement, mSweepCount);
            mSweepScroll.NormalizedPosition = Vector2.Zero;
            // Moved on only after the row has used it for its number, and before the next request
            // reads it.
            mSweepCount++;
            sweeps.Receive();
            if (sweeps.Left > 0)
            {
                Run(ContinueRaid());
                return;
            }
        }
        else
        {
            Message.Instance.sendNotice("Sweep failed.");
            HideOver(mSweepPage);
        }

        Ask();
    }

    private IEnumerator<Wait?> ContinueRaid()
    {
        yield return Wait.Seconds(Pause);
        sweeps.GoOn();
    }
}
