using ClientCore;

namespace World;

/// <summary>The dungeons that a guild fights together, a group at a time.</summary>
public sealed class LairRules
{
    /// <summary>How often a member may fight there each day.</summary>
    public int Attempts;

    /// <summary>How many chests a member may open in a cleared group, and for how many hours at least they stay.</summary>
    public int ChestsEach;
    public int ChestHours;

    /// <summary>By what share heroes are stronger in a dungeon that calls for them, in ten thousandths.</summary>
    public int Bonus;

    /// <summary>By what share its bosses are hurt less than other enemies, in ten thousandths.</summary>
    public int Resistance;

    /// <summary>The share of a boss's life that a neighbour takes in a fight. They are many, and leave most of it to the players.</summary>
    public double OthersDamage;

    /// <summary>What a tenth of a boss's life is worth to the guild and the player, and what more of it can be worth in one fight at most.</summary>
    public int Contribution;
    public int MostContribution;

    /// <summary>In the order in which they are cleared.</summary>
    public List<Group> Groups = [];

    public sealed class Group
    {
        public string Name = "";

        /// <summary>A hero or monster whose head it is.</summary>
        public string Icon = "";

        /// <summary>What a fight brings in which the boss was hurt.</summary>
        public List<Reward> Rewards = [];

        /// <summary>What lies in the chests, one each.</summary>
        public List<Reward> Chests = [];
        public List<Stage> Stages = [];
    }

    public sealed class Stage
    {
        /// <summary>Its row in the table of dungeons.</summary>
        public int ID;
        public int Life;

        /// <summary>The heroes whom it calls for.</summary>
        public List<int> Heroes = [];
    }
}
