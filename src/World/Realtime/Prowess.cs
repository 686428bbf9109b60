using ClientCore;

namespace World;

/// <summary>How well a hero fights others alone. Battle points also count what helps elsewhere; heroes who are equal here win half of their duels.</summary>
public static class Prowess
{
    public static double Of(Card hero) =>
        Math.Log(hero.Life) + 1.25 * Math.Log(hero.Attack) + 0.5 * Math.Log((hero.PhysicsDefense + hero.MagicDefense) / 2.0);
}
