using ClientCore;

namespace World;

/// <summary>What heroes need to grow.</summary>
public sealed class GrowthTable
{
    /// <summary>The experience in each potion, by its id.</summary>
    public Dictionary<int, int> Potions = [];

    /// <summary>What leads from each quality to the next.</summary>
    public List<Evolution> Evolutions = [];

    /// <summary>What leads from each star to the next.</summary>
    public List<StarRise> Stars = [];

    public SkillRules Skills = new();

    /// <summary>What leads from each level of fame to the next.</summary>
    public List<FameRise> Fame = [];

    /// <summary>What leads from each refinement to the next.</summary>
    public List<Refinement> Refinements = [];

    public sealed class Evolution
    {
        /// <summary>The level that the hero needs.</summary>
        public int Level;
        public List<Reward> Price = [];
    }

    public sealed class StarRise
    {
        public int Shards;
        public int Gold;

        /// <summary>The place of the skill that grows with the star; none where <see cref="Levels"/> is 0.</summary>
        public int Skill;
        public int Levels;
    }

    public sealed class FameRise
    {
        /// <summary>The level that the hero needs.</summary>
        public int Level;
        public List<Reward> Price = [];

        /// <summary>The id of a skill that comes with it, or 0.</summary>
        public int Skill;
    }

    public sealed class Refinement
    {
        public List<Reward> Price = [];

        /// <summary>What is added to the hero's aptitude.</summary>
        public float Aptitude;
    }

    public sealed class SkillRules
    {
        /// <summary>Times the skill's level, the price of its next one.</summary>
        public int Gold;
        public int MaxLevel;

        /// <summary>By level, the lowest first.</summary>
        public List<Threshold> Thresholds = [];
    }

    public sealed class Threshold
    {
        /// <summary>The last level below it.</summary>
        public int Level;

        /// <summary>The quality that the hero needs from here on.</summary>
        public int Quality;

        /// <summary>The hero's shards that the step over it costs.</summary>
        public int Shards;
    }
}
