/*
 * Grants a buff that is limited by time and by a count: mImmCount is public and is not lowered
 * here, while each state step checks whether any of it is left.
 */
using Engine;

namespace Game;

/// <summary>Refuses a number of skill hits.</summary>
public class skiImmuneCountState : StateBase
{
    public int mImmCount = 1;

    public void setState(float fTime, int nCount, SceneObject? effect)
    {
        if (!Admits(StateKind.Buff))
            return;
        // A count of zero or less also ends a state that is already running, instead of leaving it
        // as it was.
        if (nCount < 1)
        {
            onStateEnd();
            return;
        }

        mImmCount = nCount;
        Begin(StateKind.Buff, fTime);
        ShowEffectOnce("skillImmState", effect);
    }

    public void ExtendStateTime(float fTime) => mStateTime += fTime;

    public void SubStateTime(float fTime) => mStateTime -= fTime;

    public override void subBuffByPercent(float percent) => Shorten(percent);

    protected override void OnStateStep()
    {
        // A used-up count ends the state at its next step, whatever time is left.
        if (mImmCount < 1)
            onStateEnd();
        else
            base.OnStateStep();
    }
}
