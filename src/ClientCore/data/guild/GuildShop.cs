namespace ClientCore;

public static partial class GuildShop
{
    /// <summary>The order by the level that an article takes, the lowest first.</summary>
    public static int SortCommodity(Commodity a, Commodity b) => a.LevelLimitation.CompareTo(b.LevelLimitation);
}
