using System.Text.Json;

namespace ClientCore;

/// <summary>One thing that the player gains or pays.</summary>
public abstract class Reward
{
    public AttributeType Type = AttributeType.AT_Unknown;

    /// <summary>
    /// The name of a piece of special equipment by its id, empty for an unknown one. Whoever keeps the player's
    /// handbook sets it once.
    /// </summary>
    public static Func<int, string> SpecialEquipmentName { get; set; } = _ => "";

    /// <summary>One entry of a list: <c>w.List(Rewards, n, Reward.build);</c></summary>
    public static void build(Wire w, ref Reward reward)
    {
        AttributeType type = w.Reading ? default : reward.Type;
        w.Enum8(ref type);
        if (w.Reading)
            reward = type == AttributeType.AT_Item ? new IReward() : new NReward { Type = type };
        else if (type == AttributeType.AT_Item != reward is IReward)
            throw new WireException($"A {reward.GetType().Name} cannot be of the kind {type}.");
        reward.SyncValue(w);
    }

    /// <summary><c>[kind, amount]</c> or <c>[8, item type, item id, count]</c>.</summary>
    public static Reward build(JsonElement entry)
    {
        var type = (AttributeType)entry.At(0).Int();
        int value = entry.At(1).Int();
        return type == AttributeType.AT_Item
            ? new IReward(type, (Item.Type)value, entry.At(2).Int(), entry.At(3).Int())
            : new NReward(type, value);
    }

    /// <summary>The entry in the form that <see cref="build(JsonElement)"/> reads.</summary>
    public abstract int[] ToJson();

    public abstract override string ToString();

    protected abstract void SyncValue(Wire w);

    /// <summary>A hero in a reply's rewards that the player already owned and that became shards.</summary>
    public sealed class ConvertedInfo : IRecord
    {
        /// <summary>Where the shards stand in the reply's list of rewards.</summary>
        public int Index;
        public int CardID;

        public void Sync(Wire w)
        {
            w.Byte(ref Index);
            w.Int32(ref CardID);
        }
    }
}
