namespace World;

/// <summary>A battle that was started, and the answer that its result got.</summary>
public sealed class OpenBattle
{
    public string UUID = "";
    public int DungeonID;

    /// <summary>The UUID of somebody whose team is fought; empty in a dungeon.</summary>
    public string Rival = "";

    /// <summary>The indexes of the heroes who fight.</summary>
    public List<int> Team = [];

    /// <summary>The ids of the heroes, a list a round, in battles that have rounds.</summary>
    public List<List<int>> Teams = [];

    /// <summary>The whole reply, as it travels; empty while the battle is open.</summary>
    public byte[] Answer = [];

    public bool IsOpen => Answer.Length == 0;

    /// <summary>Whether it is fought for the mode whose name its UUID begins with.</summary>
    public bool IsFor(string mode) => UUID.StartsWith($"{mode}-", StringComparison.Ordinal);
}
