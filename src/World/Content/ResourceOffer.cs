using ClientCore;

namespace World;

/// <summary>A resource that diamonds buy; each purchase of a day has its own price.</summary>
public sealed class ResourceOffer
{
    /// <summary>None for what a feature gives, such as attempts.</summary>
    public AttributeType? Gives;

    /// <summary>Sold here without being given: the feature counts what was bought today.</summary>
    public bool IsCounted;
    public int Amount;

    /// <summary>Added to the amount for every level of the player.</summary>
    public int PerLevel;

    /// <summary>All purchases that a day can have; VIP levels open the later ones.</summary>
    public List<int> Prices = [];

    /// <summary>What VIP players may do who buy it; none where everybody may.</summary>
    public SystemOnOffManager.EVipPrivilege? Privilege;

    /// <summary>In a hundred purchases, those that give double.</summary>
    public int CriticalChance;
}
