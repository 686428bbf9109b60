namespace World;

/// <summary>What the levels of the crusade pay, and what it takes to begin it anew.</summary>
public sealed class CrusadeRules
{
    public int GoldADay;
    public int CoinsADay;
    public int FreeResets;

    /// <summary>The first reset that is paid for; each further one a day costs as much more.</summary>
    public int ResetPrice;

    /// <summary>The first level first.</summary>
    public List<Level> Levels = [];

    /// <param name="Dungeon">Its row in the dungeon table.</param>
    public sealed record Level(int Dungeon, int Gold, int Coins);
}
