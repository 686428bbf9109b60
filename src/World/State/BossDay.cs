namespace World;

/// <summary>The boss whom everybody wears down, as this day has left him.</summary>
public sealed class BossDay
{
    /// <summary>The number of the day.</summary>
    public int Day;
    public int Level;
    public int Life;

    /// <summary>The minute up to which the neighbours have fought.</summary>
    public int Minute = -1;
}
