namespace World;

/// <summary>The boss whom everybody wears down, as this day has left him.</summary>
public sealed class BossDay
{
    public DateOnly Day;
    public int Level;
    public int Life;

    /// <summary>His life at the first level, and the level of the best player when the day began.</summary>
    public int FirstLife;
    public int BestPlayer;

    /// <summary>The minute up to which the neighbours have fought.</summary>
    public int Minute = -1;
}
