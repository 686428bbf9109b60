namespace Game;

/// <summary>Runs on to the next place of a list whenever its time has come. All units of this kind share the list.</summary>
public sealed partial class AIMonsterDungeonEscape : AIOnCharacter
{
    private double? mTimeRecord;
    private bool waitArrivalTargetPos;

    /// <summary>The places still ahead, the next one first; the last one only ends the list.</summary>
    public static List<SRunWayInfo> getRunWayInfo() => Battle.Single<RunWay>().Places;

    public override void AILogic()
    {
        mTimeRecord ??= Clock.Time;
        if (getRunWayInfo() is not [var next, _, ..] || next.time >= Clock.Time - mTimeRecord)
        {
            base.AILogic();
            return;
        }

        if (waitArrivalTargetPos && !mAIMoveModule.IsStop())
            return;
        mStartPosition = next.pos;
        waitArrivalTargetPos = true;
        AIMove(next.pos);
    }

    public override void OnMoveStopByMoveModule()
    {
        base.OnMoveStopByMoveModule();
        if (!waitArrivalTargetPos)
            return;
        mTimeRecord = Clock.Time;
        waitArrivalTargetPos = false;

        // Another one may have been there first.
        if (getRunWayInfo() is { Count: > 1 } places && places[0].pos == mStartPosition)
            places.RemoveAt(0);
    }

    private sealed class RunWay
    {
        public List<SRunWayInfo> Places { get; } = [];
    }
}
