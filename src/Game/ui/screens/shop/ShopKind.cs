using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.Shop.Type;
using static ClientCore.SysError;

namespace Game;

/// <summary>What one of the shops whose goods change does and says in its own way.</summary>
/// <param name="Currency">What the player pays with, or has to have; its window shows how much there is.</param>
/// <param name="RefreshQuestion">Has room for the cost, how often it was paid today, and the cost with its name.</param>
internal sealed record ShopKind(AttributeType Currency, string RefreshQuestion)
{
    public const string FreeRefreshQuestion = "This refresh is free! Are you sure you want to refresh? (Refresh attempts used: {1})";

    private const string Failure = "System error, please try again later.";
    private const string ForDiamonds = "Each refresh costs {0} Diamonds. Are you sure you want to continue? (Resets used: {1})";

    private static readonly Dictionary<Shop.Type, ShopKind> all = new()
    {
        [T_Normal] = new(AT_Honours, "This refresh costs {2}, are you sure you want to refresh?\n(Refresh attempts used: {1})")
        {
            Today = "Today {0}:00",
            Tomorrow = "Tomorrow {0}:00",
            Refreshed = "Refreshed!",
            LastRefreshedShelf = 1,
        },
        [T_Arena] = new(AT_ArenaCoin, ForDiamonds) { SoldOutLast = true },
        [T_OstrevandCrusade] = new(AT_ChallengeCoin, "Each refresh costs {2}. Are you sure you want to continue? (Refreshes used: {1})")
        {
            Lock = "{0} stars to unlock",
            TooPoorToRefresh = "Not enough Challenge Coins.",
            LastRefreshedShelf = 1,
            SellsSeveral = true,
            HasOnlyItems = true,
            Refusals = Refuse("Not enough Challenge Coins or redemption items, cannot buy."),
        },
        [T_SeasonPoint] = new(AT_Honours, ForDiamonds)
        {
            Today = "Items reset at {0:D2}:00",
            Tomorrow = "Items reset at {0:D2}:00",
            Refreshed = "Refreshed!",
            Lock = "{0} points to unlock",
            LastRefreshedShelf = -1,
            SellsSeveral = true,
            Total = "Purchase {0}:",
            MostReached = "That is the maximum purchase quantity.",
        },
        [T_VesmarSearch] = new(AT_VesmarSearchPoint, ForDiamonds)
        {
            Lock = "Search Lv.{0} to unlock",
            LastRefreshedShelf = -1,
            SoldOutLast = true,
            Refusals = Refuse("Please collect more SP to buy this item."),
        },
        [T_Guild] = new(AT_GuildContribution, "Each refresh costs {0} Diamonds. Are you sure you want to continue? (Refreshes used: {1})")
        {
            Today = "Next Auto Reset: {0}:00 today.",
            Tomorrow = "Next Auto Reset: {0}:00 the following day.",
            Lock = "Organization Level:\u00a0{0}",
            LockedLast = true,
            SoldOutLast = true,
            Refusals = Refuse("Not enough contribution points, cannot buy."),
        },
        [T_SummitArena] = new(AT_SummitArenaCoin, "Each refresh costs {0} Hunting Glory. Are you sure you want to continue? (Resets used: {1})")
        {
            SoldOutLast = true,
            Refusals = Refuse("Please collect more Hunting Glory to buy this item."),
        },
    };

    /// <summary>When the goods change next: at that hour today or tomorrow.</summary>
    public string Today { get; private init; } = "{0}:00 today";
    public string Tomorrow { get; private init; } = "{0}:00 tomorrow";
    public string Refreshed { get; private init; } = "Reset!";

    /// <summary>What opens an article, with room for the number that it takes; none where all are open.</summary>
    public string? Lock { get; private init; }

    /// <summary>Said before the question to players who have too little; none where the server says it.</summary>
    public string? TooPoorToRefresh { get; private init; }

    /// <summary>Nobody can pay for other goods on the shelves after this one; -1 for none of them.</summary>
    public int LastRefreshedShelf { get; private init; } = int.MaxValue;

    /// <summary>The player says how many are wanted.</summary>
    public bool SellsSeveral { get; private init; }

    /// <summary>Stands before the cost of all, with room for how many are wanted.</summary>
    public string Total { get; private init; } = "Buy {0}:";

    /// <summary>Said to whoever wants more than are sold at once; none where players can't even want more than they can pay.</summary>
    public string? MostReached { get; private init; }

    /// <summary>Sold out articles lie behind the others.</summary>
    public bool SoldOutLast { get; private init; }

    /// <summary>Articles lie in the order in which they open.</summary>
    public bool LockedLast { get; private init; }

    /// <summary>Shows no articles that are anything else.</summary>
    public bool HasOnlyItems { get; private init; }

    /// <summary>Why an article isn't sold.</summary>
    public Refusals<SysError> Refusals { get; private init; } = Refuse("Not enough resources, cannot buy.");

    /// <summary>Why the goods don't change.</summary>
    public static Refusals<SysError> RefreshRefusals { get; } = new(Failure)
    {
        [E_NoEnoughResource] = "Not enough resources, cannot refresh.",
        [E_NoEnoughNum] = "This shop has nothing new any more today.",
    };

    public static ShopKind Of(Shop.Type type) => all[type];

    private static Refusals<SysError> Refuse(string tooPoor) => new(Failure)
    {
        [E_NoEnoughResource] = tooPoor,
        [E_NoEnoughGuildContribution] = tooPoor,
        [E_Soldout] = "This item has been sold out.",
        [E_NoEnoughNum] = "There are not so many left.",
        [E_NoEnoughLevel] = "This article is not open to you yet.",
        [E_NoEnoughVesmarSearchLevel] = "Not enough search level.",
        [E_NoEnoughPvPSeasonPoint] = "Not enough Season Points, cannot buy.",
    };
}
