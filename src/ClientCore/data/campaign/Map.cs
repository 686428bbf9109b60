/*
 * Holds one row of the map table, read by column position; the empty constructor leaves ID at -1,
 * which MapSet returns for unknown maps.
 */
namespace ClientCore;

/// <summary>The music and the sky of a map.</summary>
public sealed class Map
{
    public Map()
    {
    }

    public Map(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        MapMusic = table.getString(row, 1, "B1002");
        SkyBox = table.getString(row, 2, "Cloud01");
    }

    public int ID { get; } = -1;
    public string MapMusic { get; } = "";
    public string SkyBox { get; } = "";
}
