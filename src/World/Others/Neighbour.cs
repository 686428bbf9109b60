using ClientCore;

namespace World;

/// <summary>Someone whom the player may meet: on a ladder, as an opponent, a friend or a fellow in the guild.</summary>
public sealed class Neighbour
{
    public string UUID = "";
    public string Name = "";
    public string Guild = "";
    public int Level;
    public int VipLevel;
    public int HeadIcon;

    /// <summary>Whole heroes, ready to fight.</summary>
    public List<Card> Team = [];

    /// <summary>What they have won in the campaign.</summary>
    public int Stars;

    /// <summary>What they have of whatever a ladder counts, when it is not told otherwise.</summary>
    public int Fame;

    /// <summary>Who keeps their place in the arena while they are away; the team, when nobody else was chosen.</summary>
    public List<Card> Defence { get => field.Count > 0 ? field : Team; init; } = [];

    /// <summary>What they have won in the arena.</summary>
    public int Victories;

    /// <summary>A machine that plays along: its teams are told with the ladder and not asked for.</summary>
    public bool IsRobot => UUID.StartsWith("Robot_", StringComparison.Ordinal);

    /// <summary>Somebody who plays here, and whom the world doesn't move.</summary>
    public bool IsPlayer { get; init; }

    public int BattlePoint => Team.Sum(card => card.BattlePoint);
}
