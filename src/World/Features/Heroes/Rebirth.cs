/*
 * Takes a hero back to level one for gems and returns what was spent on him. SpentOn asks the
 * features in FeatureTable.GivingBack for their shares, both for the preview and for the rebirth
 * itself. BeginAnew adds up first, then charges, then lets the features forget, undresses and
 * resets the hero, and grants the sum last.
 */
using ClientCore;

namespace World;

/// <summary>A hero begins anew, and all that was spent on him comes back.</summary>
public sealed class Rebirth(Resident player) : Feature(player)
{
    private int Price => World.Content.Get<RecyclingRules>("recycling").HeroPrice;

    private IEnumerable<IGivesBack> Takers => FeatureTable.GivingBack.Select(feature => (IGivesBack)Player.Feature(feature));

    private S2C_GetCardRecycleInfo Describe(C2S_GetCardRecycleInfo request) =>
        new() { CardID = request.CardID, Price = Price, Rewards = State.FindHero(request.CardID) is { } hero ? SpentOn(hero) : [] };

    private S2C_CardRecycle BeginAnew(C2S_CardRecycle request)
    {
        S2C_CardRecycle reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (SpentOn(hero) is not { Count: > 0 } spent)
            reply.Result = SysError.E_Cannot;
        else if ((reply.Result = Player.Pay(AttributeType.AT_Gems, Price)) == SysError.E_Ok)
        {
            // The sum must be complete by now: a feature that has forgotten the hero's levels
            // would report nothing spent on them.
            foreach (var taker in Takers)
                taker.Forget(hero);
            Player.Feature<Wardrobe>().Undress(hero);
            // Only values are copied from the fresh hero, so the card object itself stays the
            // same, and whoever holds it sees the change.
            var isNew = HeroBook.Make(hero.ID, hero.Index, 1, World.Levels);
            (hero.Level, hero.Experience, hero.MaxExperience) = (isNew.Level, isNew.Experience, isNew.MaxExperience);
            (hero.Quality, hero.Star, hero.Qualifications, hero.RefiningLevel) = (isNew.Quality, isNew.Star, isNew.Qualifications, isNew.RefiningLevel);
            hero.Skills = isNew.Skills;
            // Others gain by what he had become.
            Player.RefreshAll();
            reply.Rewards = Player.Grant(spent);
        }
        return reply;
    }

    private List<Reward> SpentOn(Card hero) => Reward.Sum(Takers.SelectMany(taker => taker.SpentOn(hero)));
}
