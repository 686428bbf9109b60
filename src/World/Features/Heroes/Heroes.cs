/*
 * Answers what the client asks about heroes: the owned cards, the handbook of all heroes, and
 * calling a new one for shards. Cards go out through WithHints, which asks the features for
 * evolution, awakening, lessons, jewels and gear what is possible now and writes the answers onto
 * the card. CanDo uses the same method for the team and folds the flags into the hints of the main
 * screen.
 */
using ClientCore;

namespace World;

/// <summary>The heroes whom the player has, and those whom one can have.</summary>
public sealed class Heroes(Resident player) : Feature(player)
{
    internal const int ShardsForAHero = 30;

    /// <summary>
    /// With 95 heroes the messages carry 40, 40 and 15 cards, and then comes the empty one; without
    /// heroes only the empty one is sent.
    /// </summary>
    private const int CardsAMessage = 40;

    private S2C_GetCard Get(C2S_GetCard request) =>
        new() { Card = Player.FindCard(request.CardIndex) is { } hero ? WithHints(hero) : null };

    /// <summary>In parts, because a message has its limit; the last one has no list.</summary>
    private IEnumerable<Reply> GetAll(C2S_GetCards request) =>
        [.. State.Cards.Select(WithHints).Chunk(CardsAMessage).Select(part => new S2C_GetCards { Cards = [.. part] }), new S2C_GetCards()];

    /// <summary>Calls a hero for shards.</summary>
    private S2C_CardCombine Combine(C2S_CardCombine request)
    {
        S2C_CardCombine reply = new();
        // The client names the shard item, not the hero, so the hero is found by comparing shard
        // IDs; the amount of 1 plays no part in that.
        if (HeroBook.Heroes.FirstOrDefault(row => Resident.ShardsOf(row.ID, 1).ItemID == request.ItemID)
            is not { } hero)
            reply.Result = SysError.E_InvalidItem;
        else if (State.FindHero(hero.ID) is not null)
            reply.Result = SysError.E_Already;
        else if ((reply.Result = Player.Pay([Resident.ShardsOf(hero.ID, ShardsForAHero)])) == SysError.E_Ok)
        {
            // Reached only after the payment went through. The checks before it come first so that
            // shards are not spent on a hero who is already there; a failed payment leaves its own
            // error in the reply.
            Player.AddCard(hero.ID);
            (reply.CardID, reply.CardQuality, reply.CardStar) = (hero.ID, hero.Quality, hero.Star);
        }
        return reply;
    }

    /// <summary>What can be done for the heroes of the team, and whether somebody can join them.</summary>
    public WhatCanDoType CanDo
    {
        get
        {
            var all = Player.Team.Aggregate(default(Card.CardCanDo), (known, hero) => known | WithHints(hero).CanDo);
            // Room in the team shares the dot of the upgrade, so that dot can be lit though no
            // hero of the team is ready for one.
            return (all.HasFlag(Card.CardCanDo.CCD_Upgrade) || Player.Feature<MainTeam>().HasRoom ? WhatCanDoType.WCDT_CardUpgrade : 0)
                | (all.HasFlag(Card.CardCanDo.CCD_Waken) ? WhatCanDoType.WCDT_CardWaken : 0)
                | (all.HasFlag(Card.CardCanDo.CCD_UpgradeSkill) ? WhatCanDoType.WCDT_CardUpgradeSkill : 0)
                | (all.HasFlag(Card.CardCanDo.CCD_EquipJewel) ? WhatCanDoType.WCDT_CardEquipJewel : 0);
        }
    }

    /// <summary>Lights the dots for what the player can do with a hero now.</summary>
    private Card WithHints(Card hero)
    {
        // The flags are assigned, not added, so hints from an earlier call disappear. The stored
        // card itself is changed and returned, not a copy.
        hero.CanDo = (Player.Feature<Evolutions>().IsReady(hero) ? Card.CardCanDo.CCD_Upgrade : 0)
            | (Player.Feature<Awakenings>().IsReady(hero) ? Card.CardCanDo.CCD_Waken : 0)
            | (Player.Feature<Lessons>().IsReady(hero) ? Card.CardCanDo.CCD_UpgradeSkill : 0)
            | (Player.Feature<Jewels>().IsReady(hero) ? Card.CardCanDo.CCD_EquipJewel : 0);
        // A slot without a piece gets false, and the forge and the artifacts are not asked about
        // it.
        foreach (var slot in hero.Equipments.Values)
            slot.CanUpgrade = slot.item is { } piece && (Player.Feature<Forge>().IsReady(piece) || Player.Feature<Artifacts>().IsReady(piece));
        hero.SpecialEquip = Player.Feature<SpecialGear>().Of(hero.ID);
        return hero;
    }

    private S2C_GetHandbook GetHandbook(C2S_GetHandbook request) => new()
    {
        Handbook =
        {
            Cards =
            [
                .. HeroBook.Heroes.Select(row =>
                {
                    // The price of calling the hero, made by the same call that Combine pays with,
                    // so the handbook shows what will be charged.
                    var shards = Resident.ShardsOf(row.ID, ShardsForAHero);
                    return new Handbook.CardInfo
                    {
                        Owned = State.FindHero(row.ID) is not null,
                        CardID = row.ID,
                        ItemID = shards.ItemID,
                        ItemNum = shards.ItemNum,
                        ItemNumOwned = Player.Has(shards),
                        Life = row.Life,
                        Attack = row.Attack,
                        PhysicsDefense = row.PhysicsDefense,
                        MagicDefense = row.MagicDefense,
                        Skills = [.. row.Skills.Where(skill => skill != 0)]
                    };
                })
            ]
        }
    };
}
