/*
 * A hero's star rises by one for gold and shards, and some rises also lift a skill. NextOf picks
 * the rise from the growth table and PriceOf its cost; the readiness check, the preview and the
 * awakening itself share both, so they agree on the price. SpentOn adds up the same prices for the
 * stars already gained.
 */
using ClientCore;

namespace World;

/// <summary>Heroes who win another star by their shards.</summary>
public sealed class Awakenings(Resident player) : Feature(player), IGivesBack
{
    private List<GrowthTable.StarRise> Stars => World.Content.Get<GrowthTable>("growth").Stars;

    /// <summary>Whether the hero's next star can be had now.</summary>
    public bool IsReady(Card hero) => NextOf(hero) is { } next && Player.CanPay(PriceOf(hero, next));

    /// <summary>
    /// A hero whose template has 3 stars and who now has 5 yields entries 2 and 3, the rises to 4
    /// and 5.
    /// </summary>
    public IEnumerable<Reward> SpentOn(Card hero) =>
        Stars.Take((CardTemplateSet.Instance.getCardTemplate(hero.ID).Star - 1)..(hero.Star - 1)).SelectMany(rise => PriceOf(hero, rise));

    private S2C_GetCardWakenInfo Describe(C2S_GetCardWakenInfo request)
    {
        S2C_GetCardWakenInfo reply = new();
        if (Player.FindCard(request.CardIndex) is not { } hero)
            return reply;
        if (NextOf(hero) is not { } next)
        {
            reply.Info.IsMax = true;
            return reply;
        }
        // Entry i leads to star i + 2, so the list shows only skill gains still ahead. The two
        // preview lambdas must stay exact opposites.
        reply.Info = new CardWaken.Info
        {
            CanWaken = IsReady(hero),
            Gold = next.Gold,
            ChangeInfo = Player.Preview(hero, card => card.Star++, card => card.Star--),
            Materials = [Player.Describe(Resident.ShardsOf(hero.ID, next.Shards))],
            Skills =
            [
                .. Stars.Select((rise, i) => (rise, Star: i + 2)).Where(row => row.Star > hero.Star && row.rise.Levels > 0)
                    .Select(row => new CardWaken.SkillInfo { Star = row.Star, SrcSkillID = hero.Skills[SkillOf(hero, row.rise)], SkillID = hero.Skills[SkillOf(hero, row.rise)] + row.rise.Levels })
            ]
        };
        return reply;
    }

    private S2C_CardWaken Awaken(C2S_CardWaken request)
    {
        S2C_CardWaken reply = new() { SrcSkillID = -1, DstSkillID = -1 };
        if (Player.FindCard(request.CardIndex) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (NextOf(hero) is not { } next)
            reply.Result = SysError.E_Cannot;
        else if ((reply.Result = Player.Pay(PriceOf(hero, next))) == SysError.E_Ok)
        {
            // The right side runs left to right: the old skill ID is read before += changes it.
            // Without a skill gain both IDs stay -1.
            if (next.Levels > 0)
                (reply.SrcSkillID, reply.DstSkillID) = (hero.Skills[SkillOf(hero, next)], hero.Skills[SkillOf(hero, next)] += next.Levels);
            // Reached only after Pay returned E_Ok, so a refused payment leaves star and skills
            // alone.
            reply.Info = Player.Grow(hero, card => card.Star++);
        }
        return reply;
    }

    /// <summary>Whoever has fewer skills than others learns the last one better.</summary>
    private static int SkillOf(Card hero, GrowthTable.StarRise rise) => Math.Min(rise.Skill, hero.Skills.Count - 1);

    private static List<Reward> PriceOf(Card hero, GrowthTable.StarRise next) =>
        [new NReward(AttributeType.AT_Gold, next.Gold), Resident.ShardsOf(hero.ID, next.Shards)];

    /// <summary>
    /// A hero with 1 star uses entry 0; past the last entry the result is null, which means no star
    /// is left.
    /// </summary>
    private GrowthTable.StarRise? NextOf(Card hero) => Stars.ElementAtOrDefault(hero.Star - 1);
}
