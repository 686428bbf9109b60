namespace Engine;

/// <summary>A piece of game logic that runs in segments, each up to its next wait.</summary>
public sealed class Routine : Wait
{
    private readonly IEnumerator<Wait?> body;
    private Wait? wait;
    private long lastFrame;
    private bool isRunningSegment;
    private bool goesOn;

    internal Routine(Component owner, IEnumerator<Wait?> body)
    {
        Owner = owner;
        this.body = body;
        MethodName = NameOf(body);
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
            body.Dispose();
    }

    internal void RunSegment()
    {
        var runtime = Owner.Runtime;
        lastFrame = runtime.Clock.FrameCount;
        isRunningSegment = true;
        goesOn = false;
        runtime.Guard(static r => r.goesOn = r.body.MoveNext(), this);
        isRunningSegment = false;
        wait = goesOn ? body.Current : null;
        if (goesOn && !IsEnded)
            return;
        IsEnded = true;
        body.Dispose();
    }

    internal bool IsWaitingFor(Routine other) => !IsEnded && wait == other;

    internal bool IsDue(long frame) => !IsEnded && (wait is null ? lastFrame < frame : wait.IsOver);

    private static string NameOf(IEnumerator<Wait?> body)
    {
        // The compiler names the class of an iterator "<Method>d__1".
        var name = body.GetType().Name;
        var end = name.IndexOf('>');
        return name.StartsWith('<') && end > 1 ? name[1..end] : name;
    }

    public override string ToString() => $"{MethodName} of {Owner}";
}

internal enum RoutineMoment
{
    Frame,
    EndOfFrame,
}
