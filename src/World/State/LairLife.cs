namespace World;

/// <summary>How the dungeon of a guild stands.</summary>
public sealed class LairLife
{
    /// <summary>The group that is fought, and the one that follows, from 1.</summary>
    public int Group = 1;
    public int Next = 1;

    /// <summary>The highest group that was ever cleared.</summary>
    public int Highest;

    /// <summary>The group that was cleared last, and when.</summary>
    public int Cleared;
    public DateTimeOffset ClearedAt;

    /// <summary>Until when the neighbours have fought.</summary>
    public DateTimeOffset Until;

    /// <summary>What the bosses of this group have lost, by dungeon.</summary>
    public Dictionary<int, int> Wounds = [];

    /// <summary>What members have done in this group, by UUID.</summary>
    public Dictionary<string, Deeds> Members = [];

    /// <summary>What was found in the chests that are open, by chest.</summary>
    public Dictionary<int, int> Chests = [];

    public sealed class Deeds
    {
        /// <summary>The damage of the best fight, and of all.</summary>
        public int Best;
        public int Total;
        public int Chests;

        /// <summary>The day to which the attempts belong.</summary>
        public DateOnly Day;
        public int Attempts;

        /// <summary>The fight that goes on, with what it has done so far; empty between fights.</summary>
        public string Battle = "";
        public int Dungeon;
        public int Damage;
    }
}
