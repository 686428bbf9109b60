using ClientCore;

namespace World;

/// <summary>Whom a player hunts, and what others have taken from him.</summary>
public sealed class PillageLife
{
    /// <summary>The indexes of those who defend the player's mine; none for the main team.</summary>
    public List<int> Team = [];

    /// <summary>What is hunted.</summary>
    public Item.Type ItemType;
    public int ItemID;

    /// <summary>The UUIDs of those who may have it and are at home, and of those whose mines a robot keeps.</summary>
    public List<string> Owners = [];
    public List<string> Robots = [];

    /// <summary>The losses of late, the newest first.</summary>
    public List<Loss> Losses = [];

    public sealed class Loss
    {
        public DateTimeOffset Time;
        public PillageSystem.Record Record = new();
    }
}
