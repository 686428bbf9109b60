using ClientCore;

namespace World;

/// <summary>How the spirits of heroes grow, and what all of them bring together.</summary>
public sealed class SpiritRules
{
    /// <summary>The stars that a hero needs.</summary>
    public int Stars;

    /// <summary>What leads from each level to the next.</summary>
    public List<List<Reward>> Levels = [];
    public int PointsALevel;

    /// <summary>The price in diamonds of taking all points back.</summary>
    public int Reset;

    /// <summary>The most points that one attribute takes.</summary>
    public int MostPoints;

    /// <summary>What a point adds to each.</summary>
    public Dictionary<Card.SpiritAttrType, int> Worth = [];
    public List<Card.SpiritExtraInfo> Extras = [];

    /// <summary>What the levels of all spirits together bring to heroes of a role.</summary>
    public List<Union> Unions = [];

    public sealed class Union
    {
        /// <summary>All heroes when it is unknown.</summary>
        public Card.SubType For = Card.SubType.ST_Unknown;
        public int Level;
        public OrderedDictionary<MagicAttribute, int> Bonus = [];
    }
}
