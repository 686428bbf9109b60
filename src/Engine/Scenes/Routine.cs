namespace Engine;

/// <summary>A coroutine: a piece of game logic that runs in segments, each up to its next wait.</summary>
public sealed class Routine : Wait
{
    private readonly IEnumerator<Wait?> body;
    private Wait? wait;
    private long lastFrame;
    private RoutineMoment lastMoment;
    private bool isRunningSegment;
    private bool goesOn;

    internal Routine(Component owner, IEnumerator<Wait?> body)
    {
        Owner = owner;
        this.body = body;
        MethodName = NameOf(body);
        owner.RoutineCount++;
    }

    public override bool IsOver => IsEnded;

    public bool IsEnded { get; private set; }

    internal Component Owner { get; }

    /// <summary>The method that made the routine.</summary>
    internal string MethodName { get; }

    internal RoutineMoment Moment => wait == EndOfFrame ? RoutineMoment.EndOfFrame : RoutineMoment.Frame;

    /// <summary>Ends the routine; when called from inside, the current segment still finishes.</summary>
    public void Stop()
    {
        if (IsEnded)
            return;
        IsEnded = true;
        if (!isRunningSegment)
            Close();
    }

    internal void RunSegment(RoutineMoment moment)
    {
        var runtime = Owner.Runtime;
        lastFrame = runtime.Clock.FrameCount;
        lastMoment = moment;
        isRunningSegment = true;
        goesOn = false;
        try
        {
            runtime.Guard(static r => r.goesOn = r.body.MoveNext(), this);
        }
        finally
        {
            isRunningSegment = false;
            wait = goesOn ? body.Current : null;
            if (!goesOn || IsEnded)
            {
                IsEnded = true;
                Close();
            }
        }
    }

    internal bool IsWaitingFor(Routine other) => !IsEnded && wait == other;

    /// <summary>A segment never runs twice in one frame, but for one that waited for the frame's end.</summary>
    internal bool IsDue(long frame) => !IsEnded &&
        (lastFrame < frame || wait == EndOfFrame && lastMoment == RoutineMoment.Frame) && (wait is null || wait.IsOver);

    private static string NameOf(IEnumerator<Wait?> body)
    {
        if (body is INamedRoutine named)
            return named.MethodName;

        // The compiler names the class of an iterator "<Method>d__1", of a local one "<<Method>g__Local|1_0>d".
        var name = body.GetType().Name;
        var local = name.IndexOf(">g__", StringComparison.Ordinal);
        if (local > 0)
            return name[(local + 4)..name.IndexOf('|', local)];
        var end = name.IndexOf('>');
        return name.StartsWith('<') && end > 1 ? name[1..end] : name;
    }

    private void Close()
    {
        Owner.RoutineCount--;
        Owner.Runtime.Guard(static r => r.body.Dispose(), this);
    }

    public override string ToString() => $"{MethodName} of {Owner}";
}

internal enum RoutineMoment
{
    Frame,
    EndOfFrame,
}
