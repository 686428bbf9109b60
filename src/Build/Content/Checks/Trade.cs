using ClientCore;
using Thing = (ClientCore.AttributeType Kind, ClientCore.Item.Type Type, int ID);

namespace Content;

/// <summary>What a player gives, and what comes of it on average.</summary>
/// <param name="File">The file of the world that says so.</param>
public sealed record Trade(string File, List<Reward> Takes, List<(Reward Reward, double Times)> Gives)
{
    /// <summary>How much more or less of each thing there is afterwards.</summary>
    public Dictionary<Thing, double> Change { get; } = Gives.Concat(Takes.Select(static taken => (Reward: taken, Times: -1.0)))
        .Select(static part => (Part: PartOf(part.Reward), part.Times)).GroupBy(static part => part.Part.Thing)
        .ToDictionary(static same => same.Key, static same => same.Sum(static part => part.Times * part.Part.Amount));

    public override string ToString() =>
        $"{string.Join(" and ", Takes.Select(NameOf))} for {(Gives.Count > 3 ? "what comes" : string.Join(" and ", Gives.Select(static part => NameOf(part.Reward))))}";

    /// <summary>Whoever has all heroes gets shards in place of a further one.</summary>
    private static (Thing Thing, double Amount) PartOf(Reward reward) => reward switch
    {
        IReward item => ((item.Type, item.ItemType, item.ItemID), item.ItemNum),
        NReward { Type: AttributeType.AT_Card } hero => PartOf(IReward.InPlaceOf(hero.Value)),
        _ => ((reward.Type, default, 0), ((NReward)reward).Value)
    };

    private static string NameOf(Reward reward) =>
        reward is IReward item ? $"{item.ItemNum} {ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).Name}" : $"{reward}";
}
