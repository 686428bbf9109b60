namespace World;

/// <summary>One of the player's mines.</summary>
public sealed class MineLife
{
    /// <summary>Its place among the qualities.</summary>
    public int Quality;

    /// <summary>The indexes of the heroes at work; none in a mine that waits for some.</summary>
    public List<int> Team = [];
    public int BattlePoint;
    public int Hours;
    public DateTimeOffset End;

    /// <summary>How many things the heroes will bring, and how many more because they are strong.</summary>
    public int Finds;
    public int ExtraFinds;
}
