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

    /// <summary>The whole reply, as it travels; empty while the battle is open.</summary>
    public byte[] Answer = [];
}
