namespace ClientCore;

/// <summary>The monster of a dungeon that is explained by a picture when it first appears.</summary>
public sealed class MonsterGuide
{
    public MonsterGuide()
    {
    }

    public MonsterGuide(TabFile table, int row)
    {
        DungeonID = table.getInteger(row, 0);
        MonsterID = table.getInteger(row, 1);
        ImageID = table.getInteger(row, 2);
    }

    public int DungeonID { get; } = -1;
    public int MonsterID { get; } = -1;
    public int ImageID { get; } = -1;
}
