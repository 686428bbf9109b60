namespace ClientCore;

/// <summary>A dungeon that drops a certain item.</summary>
public sealed class LootDungeon : IRecord
{
    public int DungeonID;
    public int Star;
    public bool Opened;

    public void Sync(Wire w)
    {
        w.Int32(ref DungeonID);
        w.Byte(ref Star);
        w.Bool(ref Opened);
    }
}
