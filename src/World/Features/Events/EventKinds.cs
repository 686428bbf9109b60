using ClientCore;
using static ClientCore.RankSystem.RankType;

namespace World;

/// <summary>How events work, by the numbers under which players know them.</summary>
internal static class EventKinds
{
    public const int GoldRush = 11;
    public const int Drill = 19;
    public const int Rebate = 44;
    public const int FirstVictories = 46;
    public const int Extras = 47;
    public const int Harvest = 201;
    public const int FirstOfFestival = 101;
    public const int LastOfFestival = 106;

    private static readonly Dictionary<int, EventKind> Known = new()
    {
        [3] = new Goals("", "Level", static round => round.Player.Seen.Player.Level) { List = "Info", Answer = TellLevelGift },
        [7] = new Goals("Gems", "Recharged", static round => round.DiamondsBought),
        [8] = new Goals("Gems", "Consumed", static round => round.Done(Deed.DiamondsSpent)),
        [9] = new Goals("Day", "TotalPayDay", DaysInARow)
        {
            Progress = static (round, row) => row.Day > 0 ? round.TopUpsOn(row.Day).Sum(MoneyOf) : DaysInARow(round),
            Entry = static goal => new { Day = goal.Row.Day > 0 ? goal.Row.Day - 1 : 1 - goal.Row.At, Recharge = MoneyUnitsOf(goal), goal.Status, goal.Rewards }
        },
        [10] = new Goals("Day", "CurDay", static round => round.Day)
        {
            Progress = LargestTopUp,
            Entry = static goal => new { Day = goal.Row.Day - 1, ProductID = $"gems_{goal.Row.At}", goal.Status, goal.Rewards }
        },
        [GoldRush] = new Seasons(),
        [14] = new Goals("BattlePoint", "BattlePoint", static round => round.Player.Seen.Player.BattlePoint)
        {
            Entry = static goal => new { BattlePoint = goal.Row.At, goal.Status, goal.Rewards }
        },
        [15] = new RankPrizes(RT_Level),
        [16] = new RankPrizes(RT_BattlePoint),
        [17] = new RankPrizes(static player => player.World.Guilds.RankOf(player.Seen.Player.UUID)),
        [18] = new Goals("Index", "RelationNum", static round => round.Player.Feature<Relations>().Complete) { Entry = Told },
        [Drill] = new Seasons(),
        [20] = new Offers(static offer =>
        {
            var price = (IReward)offer.Row.Price[0];
            return new
            {
                offer.Status, BuyLimit = offer.Row.Limit, BuyCount = offer.Bought, NumOwned = offer.Round.Player.Has(price), Num = price.ItemNum,
                price.ItemType, price.ItemID, offer.Rewards
            };
        })
        { IsDaily = true },
        [21] = new Offers(static offer => new
        {
            Price = offer.Row.OldPrice, Discount = offer.Price, BuyMax = offer.Row.Limit, offer.Bought, Total = offer.Left, offer.Rewards
        }),
        [23] = new Goals("Gems", "Consumed", static round => round.Done(Deed.DiamondsSpent)) { IsDaily = true },
        [24] = new Goals("Gems", "Recharged", static round => round.DiamondsBought) { IsDaily = true },
        [25] = new Goals("ID", "CardDrawCnt", static round => round.Done(Deed.EquipDraws)) { Entry = Told },
        [26] = new Goals("ID", "CardDrawCnt", static round => round.Done(Deed.HeroDraws)) { Entry = Told },
        [28] = new Offers(static offer => new
        {
            offer.Status, offer.Bought, BuyMax = offer.Row.Limit, offer.Rewards, Exchanges = EventBoard.Form(offer.Row.Price)
        }),
        [31] = new Goals("VipLevel", "Level", static round => round.Player.Seen.Player.VipLevel)
        {
            Form = static (_, entry) => entry, Entry = static goal => new { VIPLevel = goal.Row.At, goal.Status, goal.Rewards }
        },
        [32] = new Offers(static offer => new
        {
            Index = offer.Row.Key, VipLevel = offer.Row.At, LeftNum = offer.Left, CanBuy = offer.Left == 0 ? 0 : offer.IsOpen ? 1 : 2, offer.Price, offer.Rewards
        })
        {
            Form = static (_, entry) => entry,
            Refusal = static (round, row) => round.Player.Seen.Player.VipLevel < row.At ? $"VIP {row.At} can buy" : null
        },
        [42] = new Goals("", "Count", static round => round.Day)
        {
            List = "Info", Progress = static (round, row) => round.Done(row.Counts!.Value),
            Form = static (_, entry) => entry, Entry = static goal => new { TaskID = goal.Key, TaskDesc = goal.Words, goal.Status, goal.Rewards }
        },
        [43] = new RankPrizes(RT_ArenaRank),
        [Rebate] = new Seasons(),
        [45] = new PointShop(),
        [FirstVictories] = new Seasons(),
        [Extras] = new ProductExtras(),
        [51] = new Goals("Vitality", "Consumed", static round => round.Done(Deed.VitalitySpent)),
        [52] = new Goals("CardID", "Count", static round => round.Player.Seen.Cards.Count)
        {
            Progress = static (round, row) => round.Player.Seen.Cards.Count(hero => hero.ID == row.ID)
        },
        [53] = new Goals("Count", "Count", static round => round.Done(Deed.Plunders)),
        [54] = new Goals("Count", "Count", static round => round.Done(Deed.BossFights)),
        [58] = new TopUpTiers(),
        [62] = new Goals("Day", "Count", static round => round.Done(Deed.Days)) { Less = 1 },
        [65] = new TopUpDays { Entry = static goal => new { Day = goal.Key, Status = 2 - goal.Status, goal.Rewards } },
        [67] = new Goals("Gems", "Count", static round => round.DiamondsBought)
        {
            Progress = static (round, row) => round.TopUps.Count(order => order.ProductID == row.Product),
            Form = static (_, entry) => entry, Entry = static goal => new { Gems = goal.Key, ProductID = goal.Row.Product, goal.Status, goal.Rewards }
        },
        [FirstOfFestival] = new Offers(static offer => new { CanBuy = offer.Left, offer.Status, offer.Rewards, Exchanges = EventBoard.Form(offer.Row.Price) }) { IsDaily = true },
        [102] = new Goals("Day", "CurDay", static round => round.Day) { Progress = static (round, row) => round.Day >= row.Day ? 1 : 0 },
        [103] = new Offers(static offer => new
        {
            offer.Price, OriginalPrice = offer.Row.OldPrice, BuyMax = offer.Row.Limit, offer.Bought, Total = offer.Left, offer.Rewards
        })
        {
            Action = "Day", Refusal = static (round, row) => round.Day < row.Day ? "This is sold on another day." : null
        },
        [104] = new Goals("Day", "TotalDay", static round => round.Day)
        {
            Progress = LargestTopUp, Entry = static goal => new { Gems = new[] { goal.Row.At }, goal.Status, goal.Rewards }
        },
        [105] = new Goals("Day", "TotalDay", static round => round.Day)
        {
            Progress = static (round, row) => round.Done(Deed.DiamondsSpent, row.Day),
            Entry = static goal => new { Gems = new[] { goal.Row.At }, Consumed = goal.Done, goal.Status, goal.Rewards }
        },
        [LastOfFestival] = new Goals("TargetID", "Count", static round => round.Day)
        {
            Progress = static (round, row) => row.Counts is { } deed ? round.Done(deed) : round.Player.Seen.Player.Level,
            Form = static (goal, _) => new object[] { goal.Key, goal.Words, goal.Status, goal.Rewards }
        },
        [109] = new Goals("GoalNum", "GoalNum", static round => round.Done(Deed.FestivalGifts)) { Entry = static goal => new { GoalNum = goal.Key, goal.Status, goal.Rewards } },
        [Harvest] = new Seasons()
    };

    /// <exception cref="WorldException">No event has this number.</exception>
    public static EventKind Of(EventScript script) =>
        Known.GetValueOrDefault(script.ID) ?? throw new WorldException($"Nobody knows how the event {script.ID}, \"{script.Name}\", works.");

    private static object Told(Goals.Goal goal) => new { Desc = goal.Wish, goal.Status, goal.Rewards };

    private static int LargestTopUp(EventRound round, EventScript.Row row) => round.TopUpsOn(row.Day).Select(static order => order.Gems).DefaultIfEmpty().Max();

    /// <summary>In hundredths. Whoever pays 4.99 has spent 5.</summary>
    private static int MoneyOf(TopUp order) => (order.Price + 99) / 100 * 100;

    /// <summary>What a day takes, as pages read money: they divide it to show dollars.</summary>
    private static int MoneyUnitsOf(Goals.Goal goal) =>
        goal.Row.At * goal.Round.Player.World.Content.Get<Unlocks>("unlocks").Prices.GetValueOrDefault(SystemPriceType.SPT_MoneyFactor) / 100;

    /// <summary>The most days, one after the other, on which the player has bought something.</summary>
    private static int DaysInARow(EventRound round)
    {
        var (most, row) = (0, 0);
        for (var day = 1; day <= round.Day; day++)
        {
            row = round.TopUpsOn(day).Any() ? row + 1 : 0;
            most = Math.Max(most, row);
        }
        return most;
    }

    /// <summary>The page of level gifts has answers of its own: 1 is a gift, 2 one that has to wait, 3 one that was claimed.</summary>
    private static object TellLevelGift(int status, EventRound round, List<Reward> rewards)
    {
        if (status == 1)
            round.Player.Grant(rewards);
        return new { Result = status switch { 1 => 1, 0 => 3, _ => 2 }, Rewards = EventBoard.Form(status == 1 ? rewards : []) };
    }
}
