using Engine;

namespace Game;

/// <summary>A state that acts at once and then again and again until its time is up.</summary>
public abstract class PulsingState : StateBase
{
    protected abstract void OnPulse();

    protected IEnumerator<Wait?> Pulse(float interval)
    {
        do
        {
            OnPulse();
            yield return Wait.Seconds(interval);
        }
        while (mStateTime - Now > Rounding);
    }
}
