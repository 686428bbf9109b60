using Engine;

namespace Game;

/// <summary>Begins all scripted movements of an effect anew when the effect comes back from its pool.</summary>
public sealed class EffectMonitor : Component
{
    private readonly List<EffectBase> m_activeEffect = [];

    public void AddEffect(EffectBase eb) => m_activeEffect.Add(eb);

    protected override void OnEnable()
    {
        foreach (var effect in m_activeEffect)
            effect.Reset();
    }
}
