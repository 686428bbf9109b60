using Engine;

namespace Game;

// The time of the battle, and what stops it.
public sealed partial class DungeonManager
{
    private const double Second = 1;

    private readonly List<BattlePause> pauses = [];
    private double mLastTimeCount;

    /// <summary>In seconds.</summary>
    public int mDungeonTimeLimitation { get; private set; }

    /// <summary>The seconds that are left.</summary>
    public int mCurDungeonTime { get; set; }

    /// <summary>The seconds for which the fight has lasted.</summary>
    public int mDungeonTimePassed { get; private set; }

    /// <summary>True while the battle waits for something that is shown.</summary>
    public bool mDungeonPause
    {
        get
        {
            foreach (var pause in pauses)
            {
                if (pause.IsKept)
                    return true;
            }

            return false;
        }
    }

    /// <summary>The battle stands still, for a story or something else that is shown.</summary>
    internal bool IsHeldUp => IsStoryTold || mDungeonPause;

    public IDisposable Pause(Component owner)
    {
        var pause = new BattlePause(owner);
        pauses.Add(pause);
        Global.OpenAI = false;
        return pause;
    }

    private void EndPauses()
    {
        if (pauses.Count == 0 || mDungeonPause)
            return;
        pauses.Clear();
        Global.OpenAI = !IsDecided && !IsStoryTold;
    }

    /// <summary>Counts the seconds, except for those in which the battle stands still.</summary>
    private void CountTime()
    {
        if (Now <= mLastTimeCount + Second || IsHeldUp)
            return;
        mLastTimeCount = Now;
        mCurDungeonTime--;
        mDungeonTimePassed++;
        GameManager.Instance.mFightUI?.setTopRightLabel(UIManager.Instance.GetCountDownWithoutHour(Rules.ShowsTimePassed ? mDungeonTimePassed : mCurDungeonTime));
    }

    /// <summary>Who was to hold out has won; everybody else was too slow, also on each floor of a tower.</summary>
    private bool IsWonByTime => Rules.IsWonByTime && Errand.CanBeWonByTime;
}
