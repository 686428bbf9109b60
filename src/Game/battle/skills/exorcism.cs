/*
 * Copies the unit's position to its own object at each step, while it is active and the unit can
 * still be found.
 */
using Engine;

namespace Game;

/// <summary>Keeps an effect where a unit is.</summary>
public sealed class exorcism : Component
{
    private PlacedActor mActor;
    private bool mIsActive;

    public void setEffect(ActorBase actor, bool bActive) => (mActor, mIsActive) = (new PlacedActor(actor), bActive);

    protected override void OnStep()
    {
        if (mIsActive && mActor.Actor is { } unit)
            Object.Position = unit.Object.Position;
    }
}
