using static ClientCore.EventID;

namespace Game;

/// <summary>An event that the activity centre lists, with what is peculiar to it there.</summary>
internal sealed record CentreEvent(int ID)
{
    /// <summary>Those of a group stand together.</summary>
    public static readonly CentreEvent[][] Groups =
    [
        [
            new(Rebate) { Brings = "diamonds", LeadsToStore = true }, new(PointShop),
            new(Harvest) { Brings = "loot" }, new(Digging) { Brings = "ore" }, new(Searching) { Brings = "search" },
        ],
        [
            new(LargeTopUps) { IsAboutGoals = true, LeadsToStore = true }, new(GoldRush) { Brings = "gold" }, new(BestTeams) { IsAboutGoals = true },
            new(BestGuilds), new(Sale) { IsAboutGoals = true }, new(BoughtToday) { IsAboutGoals = true, LeadsToStore = true },
        ],
        [new(SpentToday)],
        [new(DiamondsBought) { IsAboutGoals = true, LeadsToStore = true }, new(DiamondsSpent), new(TopUpsInARow)],
        [new(BestLevels) { IsAboutGoals = true }, new(BestInArena)],
        [
            new(GrowthFunds) { IsAboutGoals = true, IsNeverNew = true }, new(VipGifts) { IsAboutGoals = true, IsNeverNew = true }, new(DaysHere) { IsQuiet = true },
            new(DailyBargains) { IsQuiet = true, IsForSale = true }, new(GrandPacks) { IsQuiet = true, IsForSale = true },
        ],
        [
            new(LevelGifts), new(StrongTeam), new(Fates), new(Drill) { Brings = "lessons", IsAboutGoals = true }, new(ItemExchange),
            new(EquipmentDraws) { Way = new("ItemDrawUI") { IsAlone = true, Gates = [FeatureGate.EquipmentDraw] } }, new(RareDraws) { Way = GoalWay.Draws },
            new(Merchant), new(BehindTheCounter), new(Tasks), new(DoubleRewards) { Brings = "presents", IsQuiet = true }, new(Stamina) { Way = new("DungeonSceneUI") },
            new(WantedHeroes), new(Plunders) { Way = GoalWay.Plunder }, new(BossFights) { Way = GoalWay.Expulsion }, new(FlipCards) { IsQuiet = true },
            new(TopUpTiers), new(SingleTopUps) { IsQuiet = true },
        ],
    ];

    private static readonly Dictionary<int, CentreEvent> all = Groups.SelectMany(static group => group).ToDictionary(static known => known.ID);

    /// <summary>For one that is only told of: the picture beside its words, from <c>pictures/brought.txt</c>.</summary>
    public string? Brings { get; init; }

    /// <summary>It bears the sign of events about what was spent or reached.</summary>
    public bool IsAboutGoals { get; init; }

    /// <summary>A purchase of diamonds serves it, so its page leads to the store.</summary>
    public bool LeadsToStore { get; init; }

    /// <summary>Its rewards light no dot in the city.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Its dot offers something for sale, and doesn't bring it to the top.</summary>
    public bool IsForSale { get; init; }

    /// <summary>It doesn't come to the top on its first day.</summary>
    public bool IsNeverNew { get; init; }

    /// <summary>Where its goals are reached.</summary>
    public GoalWay? Way { get; init; }

    /// <summary>None for an event that the centre doesn't list.</summary>
    public static CentreEvent? Of(int id) => all.GetValueOrDefault(id);
}
