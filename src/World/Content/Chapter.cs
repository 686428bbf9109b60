using ClientCore;

namespace World;

/// <summary>One chapter of the campaign, with what its stars and stages give on top.</summary>
public sealed class Chapter
{
    public int ID;
    public string Name = "";
    public string Picture = "";

    /// <summary>By mode and number of stars.</summary>
    public Dictionary<Dungeon.Type, Dictionary<int, List<Reward>>> Stars = [];

    /// <summary>The boxes on the way, by the dungeon that opens them.</summary>
    public Dictionary<int, List<Reward>> Boxes = [];
}
