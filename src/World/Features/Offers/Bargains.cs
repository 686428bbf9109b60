/*
 * Shows shelves of packs as events and sells those that have a price in diamonds. Describe lists a
 * shelf, Act checks and sells one pack, and IsSoldOut answers the same question of the limit for a
 * store product. All three rely on Bought, which counts from the start of the pack's current day,
 * week or month, so nothing has to be reset when a period ends.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Packs for diamonds or from the store, a few of each a day, a week or a month.</summary>
public sealed class Bargains(Resident player) : Feature(player), IRunsEvents
{
    public IEnumerable<Activity> Running => Shelves.Select(shelf => EventBoard.Entry(World, shelf.ID, shelf.Name, hasReward: false));

    private List<BargainShelf> Shelves => World.Content.Find<List<BargainShelf>>("bargains") ?? [];

    public object? Describe(int id) => Find(id) is not { } shelf ? null : new
    {
        Rewards = shelf.Packs.Select(pack => new
        {
            GiftId = pack.ID,
            GiftType = (int)pack.Renewed,
            GiftNum = Bought(pack),
            GiftMaxNum = pack.Limit,
            GiftName = pack.Name,
            VipLevel = pack.Vip,
            pack.Price,
            ProductId = pack.Product,
            GiftStatus = pack.Tag,
            Rewards = EventBoard.Form(RewardsOf(pack))
        })
    };

    public object? Act(int id, JsonElement action)
    {
        if (Find(id) is not { } shelf)
            return null;
        // An unknown pack and one without a price in diamonds are refused alike, so a store pack
        // with no such price can't be had for nothing here.
        if (shelf.Packs.Find(pack => pack.ID == action.At("GiftId").Int()) is not { Price: > 0 } pack)
            return EventBoard.Refuse("Unknown error");
        if (State.Player.VipLevel < pack.Vip)
            return EventBoard.Refuse($"VIP {pack.Vip} can buy");
        if (Bought(pack) >= pack.Limit)
            return EventBoard.Refuse("There is no more of this for you.");
        if (!Player.Spend(AttributeType.AT_Gems, pack.Price))
            return EventBoard.NoDiamonds;
        // The tally is written only after Spend has succeeded, and is created with the first
        // purchase.
        if (!State.Bargains.TryGetValue(pack.ID, out var tally))
            State.Bargains[pack.ID] = tally = new Tally();
        tally.Add(World.Clock.Today, 1);
        return EventBoard.Give(Player, RewardsOf(pack));
    }

    /// <summary>Whether the player has had as many of a product as there are until it is renewed.</summary>
    public bool IsSoldOut(string product) =>
        Shelves.SelectMany(static shelf => shelf.Packs).FirstOrDefault(pack => pack.Product == product) is { } pack && Bought(pack) >= pack.Limit;

    private BargainShelf? Find(int id) => Shelves.Find(shelf => shelf.ID == id);

    private int Bought(BargainShelf.Pack pack)
    {
        var today = World.Clock.Today;
        // Weeks begin on Monday: DayOfWeek is 3 on a Wednesday, (3 + 6) % 7 = 2 days back; on a
        // Sunday it is 0, which gives 6. In a month, the 17th goes back 16 days to the 1st.
        var since = pack.Renewed switch
        {
            BargainShelf.Period.Week => today.AddDays(-(((int)today.DayOfWeek + 6) % 7)),
            BargainShelf.Period.Month => today.AddDays(1 - today.Day),
            _ => today
        };
        // Purchases for diamonds are in the tally and those from the store among the top-ups; both
        // count towards one limit.
        return (Player.Seen.Bargains.GetValueOrDefault(pack.ID)?.Since(since) ?? 0)
            + Player.Seen.TopUps.Count(order => order.ProductID == pack.Product && order.Time.DateTime >= since.ToDateTime(default));
    }

    /// <summary>
    /// A pack with a product takes its rewards from there, so that product must be listed in the
    /// content.
    /// </summary>
    private List<Reward> RewardsOf(BargainShelf.Pack pack) =>
        pack.Product == "" ? pack.Rewards : World.Content.Get<List<IAPProduct>>("products").Find(product => product.ProductID == pack.Product)!.ExtraRewards;
}
