/*
 * Ties each event number to the EventKind that holds its rules, built from a few general kinds
 * such as Goals, Offers, Seasons and RankPrizes. Of finds the kind for a script, and its Describe,
 * HasReward, Act and Close then work on the EventRound they are given. One kind serves all
 * players, so the functions handed to it are static and take player, day and deeds from that
 * round. What differs between events is mostly how progress is measured and how an entry looks on
 * the page. The methods at the end hold the measures and entries that are too long to stand in the
 * table or are shared.
 */
using ClientCore;
using static ClientCore.RankSystem.RankType;

namespace World;

/// <summary>How events work, by the numbers under which players know them.</summary>
internal static class EventKinds
{
    /// <summary>
    /// Built once. A number entered twice would raise no error: the later entry would silently
    /// replace the earlier. Member names of the anonymous objects are part of what pages read, so
    /// renaming one changes the answer. In TopUpsInARow a row with a Day asks for money on that
    /// day, where two orders of 499 count as 500 each and make 1000; a row without one asks for
    /// days in a row. Its entry tells the two apart by sign: Day 3 becomes 2, while 5 days in a row
    /// become -4.
    /// </summary>
    private static readonly Dictionary<int, EventKind> Known = new()
    {
        [EventID.LevelGifts] = new Goals("", "Level", static round => round.Player.Seen.Player.Level) { List = "Info", Answer = TellLevelGift },
        [EventID.DiamondsBought] = new Goals("Gems", "Recharged", static round => round.DiamondsBought),
        [EventID.DiamondsSpent] = new Goals("Gems", "Consumed", static round => round.Done(Deed.DiamondsSpent)),
        [EventID.TopUpsInARow] = new Goals("Day", "TotalPayDay", DaysInARow)
        {
            Progress = static (round, row) => row.Day > 0 ? round.TopUpsOn(row.Day).Sum(MoneyOf) : DaysInARow(round),
            Entry = static goal => new { Day = goal.Row.Day > 0 ? goal.Row.Day - 1 : 1 - goal.Row.At, Recharge = MoneyUnitsOf(goal), goal.Status, goal.Rewards }
        },
        [EventID.LargeTopUps] = new Goals("Day", "CurDay", static round => round.Day)
        {
            Progress = LargestTopUp,
            Entry = static goal => new { Day = goal.Row.Day - 1, ProductID = $"gems_{goal.Row.At}", goal.Status, goal.Rewards }
        },
        [EventID.GoldRush] = new Seasons(),
        [EventID.StrongTeam] = new Goals("BattlePoint", "BattlePoint", static round => round.Player.Seen.BestBattlePoint)
        {
            Entry = static goal => new { BattlePoint = goal.Row.At, goal.Status, goal.Rewards }
        },
        [EventID.BestLevels] = new RankPrizes(RT_Level),
        [EventID.BestTeams] = new RankPrizes(RT_BattlePoint),
        [EventID.BestGuilds] = new RankPrizes(static player => player.World.Guilds.RankOf(player.Seen.Player.UUID)),
        [EventID.Fates] = new Goals("Index", "RelationNum", static round => round.Player.Feature<Relations>().Complete) { Entry = Told },
        [EventID.Drill] = new Seasons(),
        [EventID.ItemExchange] = new Offers(static offer =>
        {
            // This page has room for one price, so only the first is shown, next to how much of it
            // the player owns. A row without a price would throw here. Merchant and FestivalStalls
            // pass on the whole list instead.
            var price = (IReward)offer.Row.Price[0];
            return new
            {
                offer.Status, BuyLimit = offer.Row.Limit, BuyCount = offer.Bought, NumOwned = offer.Round.Player.Has(price), Num = price.ItemNum,
                price.ItemType, price.ItemID, offer.Rewards
            };
        })
        { IsDaily = true },
        [EventID.Sale] = new Offers(static offer => new
        {
            Price = offer.Row.OldPrice, Discount = offer.Price, BuyMax = offer.Row.Limit, offer.Bought, Total = offer.Left, offer.Rewards
        }),
        [EventID.SpentToday] = new Goals("Gems", "Consumed", static round => round.Done(Deed.DiamondsSpent)) { IsDaily = true },
        [EventID.BoughtToday] = new Goals("Gems", "Recharged", static round => round.DiamondsBought) { IsDaily = true },
        [EventID.EquipmentDraws] = new Goals("ID", "CardDrawCnt", static round => round.Done(Deed.EquipDraws)) { Entry = Told },
        [EventID.RareDraws] = new Goals("ID", "CardDrawCnt", static round => round.Done(Deed.HeroDraws)) { Entry = Told },
        [EventID.Merchant] = new Offers(static offer => new
        {
            offer.Status, offer.Bought, BuyMax = offer.Row.Limit, offer.Rewards, Exchanges = EventBoard.Form(offer.Row.Price)
        }),
        [EventID.VipGifts] = new Goals("VipLevel", "Level", static round => round.Player.Seen.Player.VipLevel)
        {
            Form = static (_, entry) => entry, Entry = static goal => new { VIPLevel = goal.Row.At, goal.Status, goal.Rewards }
        },
        [EventID.BehindTheCounter] = new Offers(static offer => new
        {
            Index = offer.Row.Key, VipLevel = offer.Row.At, LeftNum = offer.Left, CanBuy = offer.Left == 0 ? 0 : offer.IsOpen ? 1 : 2, offer.Price, offer.Rewards
        })
        {
            // Refusal answers with the reason, or with null where nothing stands against buying.
            // For a row with At 5, VIP 4 reads "VIP 5 can buy" and VIP 5 gets null. In the entry,
            // CanBuy is 0 once nothing is left, whether the offer is open or not; 1 and 2 tell
            // open from not open only while some remain.
            Form = static (_, entry) => entry,
            Refusal = static (round, row) => round.Player.Seen.Player.VipLevel < row.At ? $"VIP {row.At} can buy" : null
        },
        [EventID.Tasks] = new Goals("", "Count", static round => round.Day)
        {
            List = "Info", Progress = static (round, row) => round.Done(row.Counts!.Value),
            Form = static (_, entry) => entry, Entry = static goal => new { TaskID = goal.Key, TaskDesc = goal.Words, goal.Status, goal.Rewards }
        },
        [EventID.BestInArena] = new RankPrizes(RT_ArenaRank),
        [EventID.Rebate] = new Seasons(),
        [EventID.PointShop] = new PointShop(),
        [EventID.DoubleRewards] = new Seasons(),
        [EventID.ProductExtras] = new ProductExtras(),
        [EventID.Stamina] = new Goals("Vitality", "Consumed", static round => round.Done(Deed.VitalitySpent)),
        [EventID.WantedHeroes] = new Goals("CardID", "Count", static round => round.Player.Seen.Cards.Count)
        {
            Progress = static (round, row) => round.Player.Seen.Cards.Count(hero => hero.ID == row.ID)
        },
        [EventID.Plunders] = new Goals("Count", "Count", static round => round.Done(Deed.Plunders)),
        [EventID.BossFights] = new Goals("Count", "Count", static round => round.Done(Deed.BossFights)),
        [EventID.TopUpTiers] = new TopUpTiers(),
        [EventID.DaysHere] = new Goals("Day", "Count", static round => round.Done(Deed.Days)) { Less = 1 },
        [EventID.TopUpDays] = new TopUpDays { Entry = static goal => new { Day = goal.Key, Status = 2 - goal.Status, goal.Rewards } },
        [EventID.SingleTopUps] = new Goals("Gems", "Count", static round => round.DiamondsBought)
        {
            Progress = static (round, row) => round.TopUps.Count(order => order.ProductID == row.Product),
            Form = static (_, entry) => entry, Entry = static goal => new { Gems = goal.Key, ProductID = goal.Row.Product, goal.Status, goal.Rewards }
        },
        [EventID.FestivalStalls] = new Offers(static offer => new { CanBuy = offer.Left, offer.Status, offer.Rewards, Exchanges = EventBoard.Form(offer.Row.Price) }) { IsDaily = true },
        [EventID.FestivalPresents] = new Goals("Day", "CurDay", static round => round.Day) { Progress = static (round, row) => round.Day >= row.Day ? 1 : 0 },
        [EventID.FestivalBargains] = new Offers(static offer => new
        {
            offer.Price, OriginalPrice = offer.Row.OldPrice, BuyMax = offer.Row.Limit, offer.Bought, Total = offer.Left, offer.Rewards
        })
        {
            // Refuses only before the row's day has come: with Day 3, days 1 and 2 are refused,
            // and from day 3 on the answer is null.
            Action = "Day", Refusal = static (round, row) => round.Day < row.Day ? "This is sold on another day." : null
        },
        [EventID.FestivalTopUps] = new Goals("Day", "TotalDay", static round => round.Day)
        {
            Progress = LargestTopUp, Entry = static goal => new { Gems = new[] { goal.Row.At }, goal.Status, goal.Rewards }
        },
        [EventID.FestivalSpending] = new Goals("Day", "TotalDay", static round => round.Day)
        {
            Progress = static (round, row) => round.Done(Deed.DiamondsSpent, row.Day),
            Entry = static goal => new { Gems = new[] { goal.Row.At }, Consumed = goal.Done, goal.Status, goal.Rewards }
        },
        [EventID.FestivalGoals] = new Goals("TargetID", "Count", static round => round.Day)
        {
            Progress = static (round, row) => row.Counts is { } deed ? round.Done(deed) : round.Player.Seen.Player.Level,
            Form = static (goal, _) => new object[] { goal.Key, goal.Words, goal.Status, goal.Rewards }
        },
        [EventID.FestivalCrown] = new Goals("GoalNum", "GoalNum", static round => round.Done(Deed.FestivalGifts)) { Entry = static goal => new { GoalNum = goal.Key, goal.Status, goal.Rewards } },
        [EventID.Harvest] = new Seasons(),
        [EventID.Digging] = new Seasons(),
        [EventID.Searching] = new Seasons()
    };

    /// <summary>
    /// Asks without the exception that Of throws for an unknown number, so a script can be checked
    /// first.
    /// </summary>
    public static bool Knows(int id) => Known.ContainsKey(id);

    /// <exception cref="WorldException">No event has this number.</exception>
    public static EventKind Of(EventScript script) =>
        Known.GetValueOrDefault(script.ID) ?? throw new WorldException($"Nobody knows how the event {script.ID}, \"{script.Name}\", works.");

    /// <summary>
    /// Shared by Fates, EquipmentDraws and RareDraws, which show a goal in words and not by its
    /// number. A change here reaches all three pages.
    /// </summary>
    private static object Told(Goals.Goal goal) => new { Desc = goal.Wish, goal.Status, goal.Rewards };

    /// <summary>
    /// Takes the biggest single order of the row's day, not the sum: orders of 60 and 300 gems give
    /// 300. DefaultIfEmpty turns a day without orders into 0, as Max throws on an empty sequence of
    /// numbers. The day comes from the row, so a goal for an earlier day keeps its result when the
    /// event moves on.
    /// </summary>
    private static int LargestTopUp(EventRound round, EventScript.Row row) => round.TopUpsOn(row.Day).Select(static order => order.Gems).DefaultIfEmpty().Max();

    /// <summary>In hundredths. Whoever pays 4.99 has spent 5.</summary>
    private static int MoneyOf(TopUp order) => (order.Price + 99) / 100 * 100;

    /// <summary>What a day takes, as pages read money: they divide it to show dollars.</summary>
    private static int MoneyUnitsOf(Goals.Goal goal) =>
        goal.Row.At * goal.Round.Player.World.Content.Get<Unlocks>("unlocks").Prices.GetValueOrDefault(SystemPriceType.SPT_MoneyFactor) / 100;

    /// <summary>The most days, one after the other, on which the player has bought something.</summary>
    private static int DaysInARow(EventRound round)
    {
        // Here row is the run that ends on the day just looked at, and most is the longest run so
        // far. Purchases on days 1, 2, 4, 5 and 6 give runs of 1, 2, 0, 1, 2 and 3, so the result
        // is 3.
        var (most, row) = (0, 0);
        for (var day = 1; day <= round.Day; day++)
        {
            // Several orders on one day count as one day, and a day without any breaks the run.
            row = round.TopUpsOn(day).Any() ? row + 1 : 0;
            // Has to happen on every pass, since the next day may set the run back to 0.
            most = Math.Max(most, row);
        }
        // Returns the longest run and not the last, so a missed day, or a present day without a
        // purchase yet, takes away nothing already reached. Before day 1 the loop does not run and
        // this is 0.
        return most;
    }

    /// <summary>The page of level gifts has answers of its own: 1 is a gift, 2 one that has to wait, 3 one that was claimed.</summary>
    private static object TellLevelGift(int status, EventRound round, List<Reward> rewards) =>
        new { Result = status switch { 1 => 1, 0 => 3, _ => 2 }, Rewards = EventBoard.Form(status == 1 ? round.Player.Grant(rewards) : []) };
}
