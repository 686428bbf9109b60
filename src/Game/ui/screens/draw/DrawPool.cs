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

    /// <summary>Shows one of them as a card.</summary>
    /// <param name="aptitudes">The marks of aptitude, by its grade.</param>
    public static void Show(CardTemplate hero, UGUI_RewardItem card, Picture[] aptitudes)
    {
        var look = HeroLook.Of(hero);
        card.Attach(new NReward(AttributeType.AT_Card, hero.ID));
        card.icon.ShowPicture(look.Body, isNativeSize: true);
        card.SetFrameQuality(look.Grade + 1);
        card.mQualification.SetActive(true);
        card.mQualification.ShowOneOf(aptitudes, look.Grade, isNativeSize: true);
        card.number.Text = "";
    }
}
