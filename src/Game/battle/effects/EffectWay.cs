using System.Numerics;
using Engine;

namespace Game;

/// <summary>Carries an effect along a way, anew whenever it is shown.</summary>
public sealed class EffectWay : EffectBase
{
    /// <summary>Where it goes, as seen from where it begins.</summary>
    public Vector3 to;
    public float seconds = 1;

    private Vector3 start;
    private float passed;

    public override void Reset()
    {
        passed = 0;
        Object.LocalPosition = start;
    }

    protected override void OnCreate()
    {
        start = Object.LocalPosition;
        base.OnCreate();
    }

    protected override void OnStep()
    {
        passed = MathF.Min(passed + Clock.Delta, seconds);
        Object.LocalPosition = start + to * (passed / MathF.Max(seconds, 0.01f));
    }
}
