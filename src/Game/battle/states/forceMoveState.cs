/*
 * Drives the unit toward a fixed point: setState interrupts it, holds it helpless and starts the
 * debuff, each state step then steers it anew, and Undo stops the run.
 */
using System.Numerics;

namespace Game;

/// <summary>Walks the unit to a point, whatever it wants.</summary>
public class forceMoveState : StateBase
{
    private const float Near = 3;

    private Vector3 mTargetPos;
    private float mShortestTime;

    /// <param name="shortestTime">Arriving earlier does not end it.</param>
    public void setState(Vector3 targetPos, float effectTime, float shortestTime)
    {
        if (Actor is null || !IsDecidedHere())
            return;
        mTargetPos = targetPos;
        Actor.Interrupt();
        Hold(Held.Helpless);
        Begin(StateKind.Debuff, effectTime);
        // Kept as a point in game time: with a shortestTime of 2, a unit that is near after 1
        // second is still walked.
        mShortestTime = Now + shortestTime;
    }

    protected override void OnStateStep()
    {
        base.OnStateStep();
        // The base step may just have ended the state, and an ended state must not steer the unit
        // again.
        if (!mbStart)
            return;
        var way = mTargetPos - Object.Position;
        if (way.Length() < Near && Now > mShortestTime)
            onStateEnd();
        else
            Actor!.BeWalked(way);
        Actor!.LookAtTarget(mTargetPos);
    }

    protected override void Undo() => Actor!.RunStop();
}
