using ClientCore;

namespace World;

/// <summary>What refining artifacts takes and brings. How much their attributes grow is known to the client, too.</summary>
public sealed class ArtifactRules
{
    /// <summary>What each level takes, the first one first.</summary>
    public List<RefiningPrice> Refining = [];

    /// <summary>What some levels give the hero beside, by artifacts for attack and for defence.</summary>
    public List<HalidomSystem.RefiningExtraInfo> AttackBonuses = [];
    public List<HalidomSystem.RefiningExtraInfo> DefenceBonuses = [];

    public RefiningPrice? NextOf(Item artifact) => Refining.ElementAtOrDefault(artifact.RefiningLevel);

    public List<HalidomSystem.RefiningExtraInfo> BonusesOf(Item artifact) =>
        artifact.Template.Attributes.ContainsKey(MagicAttribute.MA_Attack) ? AttackBonuses : DefenceBonuses;

    public static OrderedDictionary<MagicAttribute, int> AttributesOf(Item artifact) => Values(artifact, artifact.EnchantLevel, artifact.RefiningLevel);

    /// <summary>The share of a new artifact and of a level of enhancing. With that of refining it makes the whole.</summary>
    public static OrderedDictionary<MagicAttribute, int> Enhanced(Item artifact, int level) =>
        Without(Values(artifact, level, artifact.RefiningLevel), Refined(artifact, artifact.RefiningLevel));

    /// <summary>The share of a level of refining.</summary>
    public static OrderedDictionary<MagicAttribute, int> Refined(Item artifact, int level) =>
        Without(Values(artifact, artifact.EnchantLevel, level), Values(artifact, artifact.EnchantLevel, 0));

    /// <summary>A new artifact has what its row says.</summary>
    private static OrderedDictionary<MagicAttribute, int> Values(Item artifact, int enhanced, int refined) => new(artifact.Template.Attributes.Select(own =>
        KeyValuePair.Create(own.Key, own.Value + Item.calHalidomAttribute(own.Key, own.Value, enhanced, refined) - Item.calHalidomAttribute(own.Key, own.Value, 1, 0))));

    private static OrderedDictionary<MagicAttribute, int> Without(OrderedDictionary<MagicAttribute, int> all, OrderedDictionary<MagicAttribute, int> part) =>
        new(all.Select(value => KeyValuePair.Create(value.Key, value.Value - part[value.Key])));

    public sealed class RefiningPrice
    {
        public int Gold;
        public List<Reward> Materials = [];

        /// <summary>So many new artifacts of the same kind.</summary>
        public int Copies;

        public IReadOnlyCollection<Reward> Price => [new NReward(AttributeType.AT_Gold, Gold), .. Materials];
    }
}
