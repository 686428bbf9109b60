using ClientCore;
using static ClientCore.JewelSystem;

namespace World;

/// <summary>Where heroes wear jewels, how these grow, and which of them make a skill together.</summary>
public sealed class JewelRules
{
    /// <summary>The hero's level that opens each slot.</summary>
    public SortedDictionary<SlotType, List<int>> Groups = [];

    /// <summary>What a level adds, in hundredths of what the jewel has when it is new, and at least 1.</summary>
    public int Gain;
    public int StarGain;

    /// <summary>So many levels take another star.</summary>
    public int LevelsAStar;
    public int MaxStar;

    /// <summary>The price of a level, times the level and the quality.</summary>
    public int Essence;

    /// <summary>The price of a star, times the star and the quality.</summary>
    public int Gold;

    /// <summary>The essence in a new jewel, by its quality.</summary>
    public List<int> Worth = [];
    public List<JewelSkill> Skills = [];

    public int MaxLevel => LevelsAStar * (MaxStar + 1);

    /// <summary>The level that a jewel reaches with its stars.</summary>
    public int CapOf(Item jewel) => LevelsAStar * (jewel.Star + 1);

    public OrderedDictionary<MagicAttribute, int> AttributesOf(ItemTemplate jewel, int level, int star)
    {
        var levels = Math.Max(0, level - 1);
        return new(jewel.Attributes.Select(own =>
            KeyValuePair.Create(own.Key, own.Value + Math.Max(levels, own.Value * Gain * levels / 100) + own.Value * StarGain * star / 100)));
    }

    /// <summary>What so many levels take.</summary>
    public int PriceOf(Item jewel, int from, int levels) => Enumerable.Range(from, levels).Sum(level => Essence * jewel.Quality * Math.Max(1, level));

    public int PriceOfStar(Item jewel, int star) => Gold * jewel.Quality * star;

    /// <summary>All that is in a jewel: its own essence, and what was paid for it.</summary>
    public IEnumerable<NReward> ReturnsOf(Item jewel) =>
    [
        new(AttributeType.AT_JewelFragment, Worth[jewel.Quality] + PriceOf(jewel, 1, Math.Max(0, jewel.EnchantLevel - 1))),
        new(AttributeType.AT_Gold, Enumerable.Range(1, jewel.Star).Sum(star => PriceOfStar(jewel, star)))
    ];

    public sealed class JewelSkill
    {
        private const int Grades = 6;

        /// <summary>The skills of a family follow each other by a hundred, one a quality.</summary>
        public int Family;

        /// <summary>The kinds of jewels that it takes in a group.</summary>
        public Dictionary<SlotType, List<int>> Jewels = [];

        public int SkillFor(int quality) => Family * 1000 + Math.Clamp(quality, 1, Grades) * 100;

        /// <summary>How the client calls it in a group.</summary>
        public SkillInfo Describe(SlotType group) => new()
        {
            ID = Family * 10 + (int)group,
            Skills = new(Enumerable.Range(1, Grades).Select(quality => KeyValuePair.Create(quality, SkillFor(quality)))),
            Jewels = Jewels[group]
        };
    }
}
