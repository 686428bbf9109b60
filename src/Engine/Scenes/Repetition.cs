namespace Engine;

/// <summary>An action that a component repeats every period of game time until one of both ends.</summary>
public sealed class Repetition
{
    private readonly Action action;
    private readonly double period;
    private double next;

    internal Repetition(Component owner, Action action, double next, double period)
    {
        Owner = owner;
        this.action = action;
        this.next = next;
        this.period = Math.Max(period, Clock.StepLength);
    }

    public bool IsEnded { get; private set; }

    internal Component Owner { get; }

    public void Stop() => IsEnded = true;

    internal void RunWhenDue(double time)
    {
        while (!IsEnded && !Owner.IsDestroyed && time >= next - 1e-6)
        {
            next += period;
            Owner.Runtime.Guard(static a => a(), action);
        }
    }
}
