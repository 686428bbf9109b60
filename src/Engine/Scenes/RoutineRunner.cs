/*
 * Runs coroutines segment by segment and repeated actions when due, in the order they were added.
 * Start runs a routine's first segment at once; Run continues it in later passes, and handles
 * repetitions before routines, in the Frame pass only. Stopped entries stay in their lists until
 * Run drops them after its walk, so indices hold meanwhile.
 */
namespace Engine;

/// <summary>Steps all routines and repeating calls of a runtime, oldest first.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];
    private readonly List<Repetition> repetitions = [];
    private RoutineMoment moment;

    internal Routine? Start(Component owner, IEnumerator<Wait?> body)
    {
        if (owner.IsDestroyed || !owner.Object.IsActive)
        {
            body.Dispose();
            return null;
        }

        var routine = new Routine(owner, body);
        routines.Add(routine);
        // Passes on the moment under way: a routine started at the frame's end that waits for
        // another end must not run again in this pass.
        routine.RunSegment(moment);
        return routine;
    }

    internal Repetition Repeat(Component owner, Action action, double firstDelay, double period)
    {
        var repetition = new Repetition(owner, action, owner.Clock.Time + firstDelay, period);
        repetitions.Add(repetition);
        return repetition;
    }

    internal void Run(Clock clock, RoutineMoment now)
    {
        moment = now;
        if (now == RoutineMoment.Frame)
        {
            for (var i = 0; i < repetitions.Count; i++)
                repetitions[i].RunWhenDue(clock.Time);
            repetitions.RemoveAll(static r => r.IsEnded);
        }

        // Count is read anew each time, since a segment can start routines that append here.
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Moment == now)
                RunWhenDue(routines[i], clock.FrameCount);
        }

        routines.RemoveAll(static r => r.IsEnded);
        // Between passes a start counts as Frame, so its wait for the frame's end can finish in
        // the same frame.
        moment = RoutineMoment.Frame;
    }

    internal void Stop(Component owner, string? methodName = null)
    {
        if (owner.RoutineCount == 0)
            return;
        // Goes by index, because closing a body runs its finally blocks, which may start routines.
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Owner == owner && (methodName is null || routines[i].MethodName == methodName))
                routines[i].Stop();
        }
    }

    /// <summary>Ends what a component's object loses when it is switched off.</summary>
    internal void Interrupt(Component owner) => Stop(owner);

    /// <summary>Ends all that a destroyed component leaves behind.</summary>
    internal void Forget(Component owner)
    {
        Stop(owner);
        foreach (var repetition in repetitions)
        {
            if (repetition.Owner == owner)
                repetition.Stop();
        }
    }

    /// <summary>
    /// Recurses along chains of waiting routines; otherwise a waiter that the loop has already
    /// passed would lose a frame. IsDue still holds back one that already ran in this frame.
    /// </summary>
    private void RunWhenDue(Routine routine, long frame)
    {
        if (routine.Owner.IsDestroyed || !routine.IsDue(frame))
            return;
        routine.RunSegment(moment);
        if (!routine.IsEnded)
            return;

        // Who waited for it goes on in the same frame.
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].IsWaitingFor(routine))
                RunWhenDue(routines[i], frame);
        }
    }
}
