using ClientCore;

namespace World;

/// <summary>The pieces that belong to one hero each, and how they grow.</summary>
public sealed class SpecialGearRules
{
    /// <summary>What a new piece gives.</summary>
    public OrderedDictionary<MagicAttribute, int> Attributes = [];

    /// <summary>What each quality adds, in hundredths of that.</summary>
    public int Gain;

    /// <summary>What each star adds, in hundredths of all that the piece gives without any.</summary>
    public int StarGain;

    /// <summary>What leads from each quality to the next, the first one first.</summary>
    public List<Step> Qualities = [];

    /// <summary>The same for stars.</summary>
    public List<Step> Stars = [];

    /// <summary>What a piece turns into that the player has already.</summary>
    public List<Reward> Spare = [];

    /// <summary>By hero.</summary>
    public Dictionary<int, string> Names = [];

    public OrderedDictionary<MagicAttribute, int> AttributesOf(int quality, int star) =>
        new(Attributes.Select(first => KeyValuePair.Create(first.Key, first.Value * (100 + Gain * quality) / 100 * (100 + StarGain * star) / 100)));

    public sealed class Step
    {
        public List<Reward> Price = [];
    }
}
