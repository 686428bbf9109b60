/*
 * A hero's quality rises by one step when his level suffices and the step's price is paid. NextOf
 * finds the step in the growth table for the readiness check, the preview and the evolution, while
 * SpentOn collects the prices of steps already taken.
 */
using ClientCore;

namespace World;

/// <summary>Heroes who reach the next quality.</summary>
public sealed class Evolutions(Resident player) : Feature(player), IGivesBack
{
    /// <summary>Whether the hero's next quality can be had now.</summary>
    public bool IsReady(Card hero) => NextOf(hero) is { } next && hero.Level >= next.Level && Player.CanPay(next.Price);

    /// <summary>
    /// From template quality 1 to present quality 3 this takes entries 1 and 2, the same ones
    /// NextOf gave at those qualities.
    /// </summary>
    public IEnumerable<Reward> SpentOn(Card hero) => World.Content.Get<GrowthTable>("growth").Evolutions
        .Take(CardTemplateSet.Instance.getCardTemplate(hero.ID).Quality..hero.Quality).SelectMany(step => step.Price);

    private S2C_GetCardUpgradeInfo Describe(C2S_GetCardUpgradeInfo request)
    {
        S2C_GetCardUpgradeInfo reply = new();
        if (Player.FindCard(request.CardIndex) is not { } hero)
            return reply;
        if (NextOf(hero) is not { } next)
        {
            // With no step left, only the present values are filled in, as the source side of the
            // comparison.
            reply.Info = new CardUpgrade.Info
            {
                IsMax = true,
                ChangeInfo = { SrcLife = hero.Life, SrcAttack = hero.Attack, SrcPhysicsDefense = hero.PhysicsDefense, SrcMagicDefense = hero.MagicDefense }
            };
            return reply;
        }
        // Gold sums the NReward parts of the price and is 0 if there are none. The preview's
        // second lambda must undo exactly what the first does.
        reply.Info = new CardUpgrade.Info
        {
            CanUpgrade = hero.Level >= next.Level && Player.CanPay([.. next.Price.OfType<IReward>()]),
            Gold = next.Price.OfType<NReward>().Sum(price => price.Value),
            LevelLimitation = next.Level,
            ChangeInfo = Player.Preview(hero, card => card.Quality++, card => card.Quality--),
            Materials = [.. next.Price.OfType<IReward>().Select(Player.Describe)]
        };
        return reply;
    }

    /// <summary>
    /// Paying comes last, because it takes effect at once: a missing hero, a last quality or too
    /// low a level must be refused before anything is taken.
    /// </summary>
    private S2C_CardUpgrade Evolve(C2S_CardUpgrade request)
    {
        S2C_CardUpgrade reply = new();
        if (Player.FindCard(request.CardIndex) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (NextOf(hero) is not { } next)
            reply.Result = SysError.E_Cannot;
        else if (hero.Level < next.Level)
            reply.Result = SysError.E_NoEnoughLevel;
        else if ((reply.Result = Player.Pay(next.Price)) == SysError.E_Ok)
            reply.Info = Player.Grow(hero, card => card.Quality++);
        return reply;
    }

    /// <summary>
    /// Quality itself is the index, without the minus one that stars need: quality 2 reads entry 2.
    /// Beyond the table the result is null, which callers treat as the highest quality.
    /// </summary>
    private GrowthTable.Evolution? NextOf(Card hero) => World.Content.Get<GrowthTable>("growth").Evolutions.ElementAtOrDefault(hero.Quality);
}
