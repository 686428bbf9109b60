using ClientCore;

namespace World;

/// <summary>One kind of mastery: what a hero gains once all the pieces of a kind that he wears have reached a level.</summary>
public sealed class MasterRules
{
    public string Name = "";

    /// <summary>Artifacts count, not equipment.</summary>
    public bool IsOfArtifacts;

    /// <summary>The level of refining counts, not that of enhancing.</summary>
    public bool IsOfRefining;

    /// <summary>What every piece needs for each level of the master.</summary>
    public List<int> Levels = [];

    /// <summary>What each level of the master gives.</summary>
    public OrderedDictionary<MagicAttribute, int> Gain = [];

    public OrderedDictionary<MagicAttribute, int> BonusOf(int level) =>
        level == 0 ? [] : new(Gain.Select(gain => KeyValuePair.Create(gain.Key, gain.Value * level)));
}
