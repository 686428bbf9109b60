using ClientCore;

namespace World;

/// <summary>What can be made of other items.</summary>
public sealed class Recipe
{
    public List<Reward> Makes = [];
    public List<Reward> Of = [];
    public int Gold;

    /// <summary>The level that the player needs.</summary>
    public int Level = 1;

    public IReward Result => (IReward)Makes[0];

    public IEnumerable<IReward> Materials => Of.Cast<IReward>();

    /// <summary>Whether it is made of one kind of thing alone, its shards.</summary>
    public bool IsOfShards => Of.Count == 1;

    public bool Gives(Item.Type type, int id) => Result.ItemType == type && Result.ItemID == id;

    public bool Uses(Item.Type type, int id) => Materials.Any(material => material.ItemType == type && material.ItemID == id);
}
