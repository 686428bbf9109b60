using System.Numerics;
using Engine;

namespace Game;

/// <summary>Light that does good to whoever stands near it, on either side, as long as what it hangs on isn't broken.</summary>
public sealed class WarmLight : Component
{
    private const float Period = 1;

    public float Reach = 4.5f;

    /// <summary>The share of his life that somebody gains each second.</summary>
    public float Share = 0.03f;

    protected override void OnStart() => Repeat(Warm, Period, Period);

    private void Warm()
    {
        if (!Object.IsActive || Get<ActorBase>() is not { mIsAlive: true } source)
            return;
        foreach (var unit in LiveUnits.Current)
        {
            if (unit != source && unit.mType != ActorType.AT_Wreck && Vector3.Distance(unit.Object.Position, Object.Position) <= Reach)
                unit.onHeal(null, (int)(Share * unit.Info.MaxLife), false, false, false);
        }
    }
}
