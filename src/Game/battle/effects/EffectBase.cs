using Engine;

namespace Game;

/// <summary>A scripted movement of an effect. It begins anew whenever the effect is shown again.</summary>
public abstract class EffectBase : Component
{
    /// <summary>There is something to move; a class that finds nothing clears it.</summary>
    protected bool m_bEffected = true;

    /// <summary>Back to the first frame.</summary>
    public virtual void Reset()
    {
    }

    protected override void OnCreate() => this.GetOrAdd<EffectMonitor>().AddEffect(this);
}
