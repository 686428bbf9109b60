namespace ClientCore;

public sealed class MapSet() : TableMap<MapSet, int, Map>((table, row) => new Map(table, row), map => map.ID)
{
    private static readonly Map mNull = new();

    /// <summary>The map's row, or an empty one with the id -1, without music and sky.</summary>
    public Map getMap(int mapID) => Find(mapID) ?? mNull;
}
