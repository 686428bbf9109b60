using ClientCore;

namespace World;

/// <summary>How equipment grows. What it gains counts in hundredths of what it has when it is new.</summary>
public sealed class ForgeRules
{
    public Growth Enhancing = new();
    public Refining Refined = new();

    /// <summary>What each star adds.</summary>
    public int StarGain;

    /// <summary>What each star takes, the first one first.</summary>
    public List<StarPrice> Stars = [];

    /// <summary>What the sets of the item table give: the first bonus for two pieces, the next for three, and so on.</summary>
    public Dictionary<int, List<SetBonus>> Sets = [];

    /// <summary>The attributes of a piece at its levels.</summary>
    public OrderedDictionary<MagicAttribute, int> AttributesOf(ItemTemplate piece, int enhanced, int refined, int stars)
    {
        // Each part is rounded by itself, as the pages announce it.
        OrderedDictionary<MagicAttribute, int> attributes = new(piece.Attributes);
        foreach ((var kind, var value) in Share(piece, Enhancing.GainOf(enhanced)).Concat(Share(piece, Refined.Gain * refined)).Concat(Share(piece, StarGain * stars))
            .Concat(Refined.Bonuses.Where(bonus => bonus.Level <= refined).SelectMany(bonus => bonus.Attributes)))
            attributes[kind] = attributes.GetValueOrDefault(kind) + value;
        return attributes;
    }

    /// <summary>So many hundredths of what a new piece has; nothing for none.</summary>
    public static OrderedDictionary<MagicAttribute, int> Share(ItemTemplate piece, int percent) =>
        percent == 0 ? [] : new(piece.Attributes.Select(own => KeyValuePair.Create(own.Key, own.Value * percent / 100)));

    public class Growth
    {
        /// <summary>What each level adds, from a level on.</summary>
        public SortedDictionary<int, int> Gains = [];

        /// <summary>The price of a level, times the level and the quality of the piece.</summary>
        public int Gold;

        /// <summary>What all levels together have added.</summary>
        public int GainOf(int level) => Gains.Zip(Gains.Keys.Skip(1).Append(int.MaxValue), (gain, next) =>
            gain.Value * Math.Max(0, Math.Min(level + 1, next) - Math.Max(2, gain.Key))).Sum();
    }

    public sealed class Refining
    {
        public int Gain;
        public int MaxLevel;

        /// <summary>The experience from one level to the next, times the next level.</summary>
        public int Experience;

        /// <summary>The experience in each kind of stone.</summary>
        public SortedDictionary<int, int> Stones = [];

        /// <summary>What some levels add for good.</summary>
        public List<Bonus> Bonuses = [];
    }

    public sealed class Bonus
    {
        public int Level;
        public OrderedDictionary<MagicAttribute, int> Attributes = [];
    }

    public sealed class SetBonus
    {
        /// <summary>In ten thousandths.</summary>
        public OrderedDictionary<MagicAttribute, int> Attributes = [];
    }

    public sealed class StarPrice
    {
        public List<Reward> Materials = [];

        /// <summary>So many new pieces of the same kind.</summary>
        public int Copies;
    }
}
