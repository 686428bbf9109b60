namespace Engine;

/// <summary>Steps all routines and repeating calls of a runtime, oldest first.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];
    private readonly List<Repetition> repetitions = [];

    internal Routine? Start(Component owner, IEnumerator<Wait?> body)
    {
        if (owner.IsDestroyed || !owner.Object.IsActive)
        {
            body.Dispose();
            return null;
        }

        var routine = new Routine(owner, body);
        routines.Add(routine);
        routine.RunSegment();
        return routine;
    }

    internal Repetition Repeat(Component owner, Action action, double firstDelay, double period)
    {
        var repetition = new Repetition(owner, action, owner.Clock.Time + firstDelay, period);
        repetitions.Add(repetition);
        return repetition;
    }

    internal void Run(Clock clock, RoutineMoment moment)
    {
        if (moment == RoutineMoment.Frame)
        {
            for (var i = 0; i < repetitions.Count; i++)
                repetitions[i].RunWhenDue(clock.Time);
            repetitions.RemoveAll(static r => r.IsEnded);
        }

        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Moment == moment)
                RunWhenDue(routines[i], clock.FrameCount);
        }

        routines.RemoveAll(static r => r.IsEnded);
    }

    internal void Stop(Component owner, string? methodName = null)
    {
        foreach (var routine in routines)
        {
            if (routine.Owner == owner && (methodName is null || routine.MethodName == methodName))
                routine.Stop();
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

    private void RunWhenDue(Routine routine, long frame)
    {
        if (!routine.IsDue(frame))
            return;
        routine.RunSegment();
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
