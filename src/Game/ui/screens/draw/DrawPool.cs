using ClientCore;
using Engine;

namespace Game;

/// <summary>The heroes whom a draw can bring.</summary>
internal static class DrawPool
{
    /// <summary>Each of them once, the best first.</summary>
    public static IEnumerable<CardTemplate> HeroesIn(IEnumerable<Reward> rewards) =>
        Drawable(rewards).Distinct().Order(Comparer<CardTemplate>.Create(CardTemplate.SortCardTemplate));

    /// <summary>In the order of the server.</summary>
    public static IEnumerable<CardTemplate> Drawable(IEnumerable<Reward> rewards) => rewards.OfType<NReward>()
        .Where(static reward => reward.Type == AttributeType.AT_Card).Select(static reward => CardTemplateSet.Instance.getCardTemplate(reward.Value));
}
