using System.Diagnostics;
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
        var type = w.Reading ? default : reward.Type;
        w.Enum8(ref type);
        if (w.Reading)
            reward = type == AttributeType.AT_Item ? new IReward() : new NReward { Type = type };
        else if (type == AttributeType.AT_Item != reward is IReward)
            throw new WireException($"A {reward.GetType().Name} cannot be of the kind {type}.");
        reward.SyncValue(w);
    }

    /// <summary>An entry that is there only when <paramref name="present"/> says so, else null.</summary>
    public static void build(Wire w, ref Reward? reward, bool present)
    {
        if (!present)
        {
            if (w.Reading)
                reward = null;
            return;
        }
        var entry = w.Reading ? new NReward() : reward ?? throw new WireException("The reward is missing.");
        build(w, ref entry);
        reward = entry;
    }

    /// <summary>A list of entries behind its one-byte count, for maps and lists of such lists.</summary>
    public static void buildList(Wire w, ref List<Reward> rewards)
    {
        if (w.Reading)
            rewards = [];
        w.List(rewards, w.Count8(rewards), build);
    }

    /// <summary><c>[kind, amount]</c> or <c>[8, item type, item id, count]</c>.</summary>
    public static Reward build(JsonElement entry) => build([.. entry.Elements().Select(value => value.Int())]);

    /// <summary>
    /// The rewards in a table cell: entries separated by ";", each <c>kind,amount</c> or <c>8,item type,item id,count</c>.
    /// A bad entry is logged and left out.
    /// </summary>
    public static IReadOnlyList<Reward> ParseList(string text)
    {
        List<Reward> rewards = [];
        foreach (var entry in text.Split(';').Where(entry => entry.Contains(',')))
        {
            try
            {
                rewards.Add(build([.. entry.Split(',').Select(int.Parse)]));
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                Trace.TraceError($"The reward {entry} is left out: {e.Message}");
            }
        }
        return rewards;
    }

    /// <summary>So many times the rewards.</summary>
    public static IEnumerable<Reward> Times(IEnumerable<Reward> rewards, int times) => rewards.Select(reward => reward switch
    {
        IReward item => new IReward(item.Type, item.ItemType, item.ItemID, checked(item.ItemNum * times)),
        _ => (Reward)new NReward(reward.Type, checked(((NReward)reward).Value * times))
    });

    /// <summary>The same rewards, with all of a kind in one, where its first one stands. Heroes and special equipment stay single.</summary>
    public static List<Reward> Sum(IEnumerable<Reward> rewards) =>
    [
        .. rewards.GroupBy(KindOf)
            .SelectMany(same => same.First() switch
            {
                IReward item => [new IReward(item.Type, item.ItemType, item.ItemID, same.Sum(more => ((IReward)more).ItemNum))],
                { Type: AttributeType.AT_Card or AttributeType.AT_SpecialEquipment } => same,
                var amount => (IEnumerable<Reward>)[new NReward(amount.Type, same.Sum(more => ((NReward)more).Value))]
            })
    ];

    /// <summary>What two rewards share that differ only in their amount.</summary>
    public static (AttributeType Type, Item.Type ItemType, int ItemID) KindOf(Reward reward) =>
        reward is IReward item ? (item.Type, item.ItemType, item.ItemID) : (reward.Type, default, 0);

    /// <summary>How much of one kind there is among the rewards.</summary>
    public static int AmountOf(AttributeType kind, IEnumerable<Reward> rewards) =>
        rewards.OfType<NReward>().Where(reward => reward.Type == kind).Sum(static reward => reward.Value);

    /// <summary>The entry in the form that <see cref="build(JsonElement)"/> reads.</summary>
    public abstract int[] ToJson();

    public abstract override string ToString();

    protected abstract void SyncValue(Wire w);

    private static Reward build(int[] values) => values switch
    {
        [(int)AttributeType.AT_Item, int type, int id, int num, ..] =>
            new IReward(AttributeType.AT_Item, (Item.Type)type, id, num),
        [not (int)AttributeType.AT_Item and int kind, int value, ..] => new NReward((AttributeType)kind, value),
        _ => throw new FormatException("The reward is incomplete."),
    };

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
