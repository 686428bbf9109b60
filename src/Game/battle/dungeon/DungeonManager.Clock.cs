namespace Game;

// The time of the battle, and what stops it.
public sealed partial class DungeonManager
{
    private const double Second = 1;

    private double mLastTimeCount;

    /// <summary>In seconds.</summary>
    public int mDungeonTimeLimitation { get; private set; }

    /// <summary>The seconds that are left.</summary>
    public int mCurDungeonTime { get; set; }

    /// <summary>The seconds for which the fight has lasted.</summary>
    public int mDungeonTimePassed { get; private set; }

    /// <inheritdoc cref="Battle.IsPaused"/>
    public bool mDungeonPause => Battle.Current is { IsPaused: true };

    /// <inheritdoc cref="Battle.IsHeldUp"/>
    internal bool IsHeldUp => IsStoryTold || mDungeonPause;

    /// <summary>Counts the seconds, except for those in which the battle stands still.</summary>
    private void CountTime()
    {
        if (Now <= mLastTimeCount + Second || IsHeldUp)
            return;
        mLastTimeCount = Now;
        mCurDungeonTime--;
        mDungeonTimePassed++;
        GameManager.Instance.mFightUI?.setTopRightLabel(UIManager.Instance.GetCountDownWithoutHour(Rules.TimeLimit == TimeLimit.None ? mDungeonTimePassed : mCurDungeonTime));
    }

    /// <summary>Who was to hold out has won; everybody else was too slow, also on each floor of a tower.</summary>
    private bool IsWonByTime => Rules.TimeLimit == TimeLimit.Wins && Errand.CanBeWonByTime;
}
