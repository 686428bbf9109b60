using ClientCore;

namespace World;

/// <summary>How well a hero fights others alone. Battle points also count what helps elsewhere; heroes who are equal here win half of their duels.</summary>
public static class Prowess
{
    private const double Attack = 1.25;
    private const double Defence = 0.5;

    public static double Of(Card hero) =>
        Math.Log(hero.Life) + Attack * Math.Log(hero.Attack) + Defence * Math.Log((hero.PhysicsDefense + hero.MagicDefense) / 2.0);

    /// <summary>Makes somebody better by so much, in all values alike.</summary>
    public static Card Grow(Card card, double by)
    {
        var factor = Math.Exp(by / (1 + Attack + Defence));
        card.Life = (int)(card.Life * factor);
        card.Attack = (int)(card.Attack * factor);
        card.PhysicsDefense = (int)(card.PhysicsDefense * factor);
        card.MagicDefense = (int)(card.MagicDefense * factor);
        return card;
    }
}
