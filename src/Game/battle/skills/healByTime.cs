namespace Game;

/// <summary>Heals its unit at once and then again and again.</summary>
public sealed class healByTime : SkillBase
{
    private float mEndTime;
    private float mIntervalTime;
    private float mHealTime;
    private int mHealValue;

    /// <summary>Begins anew when it still runs.</summary>
    public void SetHealTime(float fContinueTime, float intervalTime, int heal)
    {
        (mHealTime, mEndTime, mIntervalTime, mHealValue) = (Now, Now + fContinueTime, intervalTime, heal);
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (Now > mHealTime)
        {
            mHealTime = Now + mIntervalTime;
            var unit = Get<ActorBase>();
            unit?.onHeal(unit, mHealValue, false, false, true);
        }

        if (Now > mEndTime)
            Destroy();
    }
}
