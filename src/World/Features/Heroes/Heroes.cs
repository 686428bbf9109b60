using ClientCore;

namespace World;

/// <summary>The heroes whom the player has, and those whom one can have.</summary>
public sealed class Heroes(Resident player) : Feature(player)
{
    internal const int ShardsForAHero = 30;

    private const int CardsAMessage = 40;

    private S2C_GetCard Get(C2S_GetCard request) =>
        new() { Card = Player.FindCard(request.CardIndex) };

    /// <summary>In parts, because a message has its limit; the last one has no list.</summary>
    private IEnumerable<Reply> GetAll(C2S_GetCards request) =>
        [.. State.Cards.Chunk(CardsAMessage).Select(part => new S2C_GetCards { Cards = [.. part] }), new S2C_GetCards()];

    private S2C_GetHandbook GetHandbook(C2S_GetHandbook request) => new()
    {
        Handbook =
        {
            Cards =
            [
                .. CardTemplateSet.Instance.Cards.Values.Where(row => row is { IsHero: true, IsBoss: false }).Select(row =>
                {
                    IReward shards = Resident.ShardsOf(row.ID, ShardsForAHero);
                    return new Handbook.CardInfo
                    {
                        Owned = State.Cards.Exists(card => card.ID == row.ID),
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
