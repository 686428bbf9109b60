using Engine;

namespace Game;

/// <summary>Calls back once every interval of game time. After a stall it catches up, one call a frame.</summary>
public sealed class SecondCounter : Component
{
    public float mTimeInterval = 1;
    public CallBack? mCallBack;

    private double mTimeRecord;

    public delegate void CallBack();

    protected override void OnCreate() => mTimeRecord = Clock.Time;

    protected override void OnFrame()
    {
        if (Clock.Time <= mTimeRecord + mTimeInterval)
            return;
        mCallBack?.Invoke();
        mTimeRecord += mTimeInterval;
    }
}
