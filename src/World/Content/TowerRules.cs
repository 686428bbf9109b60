using ClientCore;

namespace World;

/// <summary>The floors of the endless tower, and what they cost and pay.</summary>
public sealed class TowerRules
{
    /// <summary>What the floors look like, over and over again.</summary>
    public List<int> Dungeons = [];
    public int Floors;

    /// <summary>The level of the first floor's monsters.</summary>
    public int FirstLevel;

    /// <summary>So many levels higher are they after ten floors.</summary>
    public int LevelsInTen;

    /// <summary>How often a day a climb may begin.</summary>
    public int Attempts;

    /// <summary>The first one that is bought; each further one a day costs as much more.</summary>
    public int AttemptPrice;

    /// <summary>What the first floor pays; each further one pays a tenth of it more.</summary>
    public int Gold;
    public int GoldADay;
    public int CoinsADay;

    /// <summary>What it costs to skip a floor.</summary>
    public int SkipPrice;

    /// <summary>What it costs to send in others on a floor.</summary>
    public int ChangeGold;
    public int ChestEvery;

    /// <summary>The lowest one first; the last one is that of all floors above, too.</summary>
    public List<Chest> Chests = [];

    public int DungeonOf(int floor) => Dungeons[(floor - 1) % Dungeons.Count];

    public int LevelOf(int floor) => FirstLevel + (floor - 1) * LevelsInTen / 10;

    public int GoldOf(int floor) => Gold + (floor - 1) * Gold / 10;

    public Chest? ChestOf(int floor) => floor % ChestEvery == 0 ? Chests[Math.Min(floor / ChestEvery, Chests.Count) - 1] : null;

    public sealed class Chest
    {
        public int Gold;
        public int Coins;
        public List<Reward> Rewards = [];
    }
}
