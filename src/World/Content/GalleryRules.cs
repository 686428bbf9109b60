using ClientCore;
using static ClientCore.HallOfFame;

namespace World;

/// <summary>The galleries of the hall of fame, and what their points bring.</summary>
public sealed class GalleryRules
{
    /// <summary>The easiest first, in the order of <see cref="HandbookType"/>.</summary>
    public List<Tier> Tiers = [];

    /// <summary>The lowest first.</summary>
    public List<Milestone> Milestones = [];

    public sealed class Tier
    {
        /// <summary>The player's level that opens it.</summary>
        public int Level;

        /// <summary>So many stages of the tier before it come first.</summary>
        public int Before;
        public List<Stage> Stages = [];
        public List<Gallery> Galleries = [];
    }

    public sealed class Stage
    {
        public HandbookActiveType Needs;

        /// <summary>What each hero of the gallery must have reached.</summary>
        public int Least;
        public int Points;

        /// <summary>So many times the gallery's bonus.</summary>
        public int Times;
    }

    public sealed class Gallery
    {
        public int ID;
        public List<int> Heroes = [];

        /// <summary>What every hero of the player gains.</summary>
        public OrderedDictionary<MagicAttribute, int> Bonus = [];
    }

    public sealed class Milestone
    {
        public int Points;
        public OrderedDictionary<MagicAttribute, int> Bonus = [];
    }
}
