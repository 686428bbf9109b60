/*
 * Holds the table of windows, with what the window manager and the way back need to know about
 * each one, and the lookups into it. The list All is the only source; the static constructor
 * builds an index from it once, by name and by alias, and nothing changes either afterwards. Find
 * answers from that index and gives null for an unknown name, while Of and With search the list
 * itself, by class and by mark. WayBack reads Marks and Home from the entries, MakeStanding reads
 * Depth, and WindowArguments gets from its enclosing class to a window's name through Of.
 */
using static Game.WindowMarks;

namespace Game;

/// <summary>All windows that can be opened by name. One whose template isn't there yet tells the player so.</summary>
public static class Windows
{
    /// <summary>
    /// Holds an entry under its Name and, where it has one, under its Alias too, so it can have
    /// more keys than All has entries. Keys are compared exactly, case included: "JewelUI" and its
    /// alias "jewelUI" are two keys that lead to the same entry.
    /// </summary>
    private static readonly Dictionary<string, WindowInfo> byName;

    /// <summary>
    /// The index is filled here and not in an initializer at its field, because static initializers
    /// run in the order of the text and All stands further down: there it would still be null. The
    /// body of a static constructor runs after all of them. An exception in here, such as for a
    /// name used twice, comes out as a TypeInitializationException at the first use of the class
    /// and at each later one, so a mistake in the table stops every lookup and not just that of one
    /// window.
    /// </summary>
    static Windows()
    {
        // Names must be unique, since ToDictionary throws an ArgumentException on a second equal
        // key. Entries without a class are indexed as well, so Find("WorshipUI") gives an entry
        // whose Class is null, and not null.
        byName = All.ToDictionary(static w => w.Name);
        // Aliases come after all names, and Add throws when one equals a name or another alias, so
        // none can quietly take over a window. For "MineUI" the index leads to the entry whose
        // Name is "MineMainUI"; whoever looks up an alias has to go on with the Name of what was
        // found, as the way back compares names only.
        foreach (var window in All.Where(static w => w.Alias is not null))
            byName.Add(window.Alias!, window);
    }

    /// <summary>
    /// The order counts, as With hands entries out in it. A new entry needs a Name that no other
    /// name or alias has, and a Class of its own if Of is to find it. Home is written as a Name,
    /// not an alias: leaving "HuntingUI" with no stop left leads to "MineMainUI" if that can be
    /// opened, else to the city. "MainUI" must stay equal to WayBack.City. A Depth of 0 is a set
    /// depth, unlike none: MakeStanding leaves the window's own depth alone only for none, and
    /// gives "HighNoticeUI" 3205, between "MessageBoxUI" with 3200 and "NoticeUI" with 3210.
    /// </summary>
    public static IReadOnlyList<WindowInfo> All { get; } =
    [
        // The player leaves these behind on the way to the main screen; they are closed in this order.
        new("EquipRecycleUI", "UGUI_EquipRecycleUI", HidesCity | ClosedOnWayBack | OfCity),
        new("ItemMaterialUI", "UGUI_ItemMaterialUI", HidesCity | ClosedOnWayBack | OfCity | Passing),
        new("MasterUI", "UGUI_MasterUI", HidesCity | ClosedOnWayBack),
        new("FormationFightUI", "UGUI_FormationFightUI", HidesCity | ClosedOnWayBack),
        new("ItemBagUI", "UGUI_ItemBagUI", HidesCity | ClosedOnWayBack),
        new("ItemDetailUI", "UGUI_ItemDetailUI", HidesCity | ClosedOnWayBack | ClosedByHeroes | OfCity) { Home = "FormationMainUI" },
        new("BagUI", "UGUI_BagUI", HidesCity | ClosedOnWayBack | OfCity),
        new("AchievementUI", "UGUI_AchievementUI", HidesCity | ClosedOnWayBack | OfCity),
        new("CardDrawUI", "UGUI_CardDrawUI", ClosedOnWayBack | OfCity),
        new("FormationMainUI", "UGUI_FormationMainUI", Kept | HidesCity | ClosedOnWayBack | ClosedByHeroes | OfCity),
        new("HeroListingUI", "UGUI_HeroListingUI", Kept | HidesCity | ClosedOnWayBack | OfCity),
        new("HeroDetailInfoUI", "UGUI_HeroDetailInfoUI", HidesCity | ClosedOnWayBack | OfCity) { Home = "HeroListingUI" },
        new("HeroEquipsUI", "UGUI_HeroEquipUI", HidesCity | ClosedOnWayBack | OfCity),
        new("HeroEquipBagUI", "UGUI_HeroEquipBagUI", HidesCity | ClosedOnWayBack | ClosedByHeroes | OfCity),
        new("HeroHalidomUI", "UGUI_HeroHalidomUI", HidesCity | ClosedOnWayBack | ClosedByHeroes | OfCity, Alias: "HeroArtifactUI"),
        new("FriendUI", "UGUI_FriendUI", HidesCity | ClosedOnWayBack),
        new("MailUI", "UGUI_Mail", HidesCity | ClosedOnWayBack | OfCity),
        new("DailyAchieveUI", "UGUI_DailyTaskUI", HidesCity | ClosedOnWayBack, Alias: "DailyTaskUI"),
        new("MineMainUI", "UGUI_MineMainUI", ClosedOnWayBack, Alias: "MineUI"),
        new("HuntingUI", "UGUI_HuntingUI", ClosedOnWayBack, Alias: "MineUIEx") { Home = "MineMainUI" },
        new("viewFormationMainUI", "UGUI_ViewFormationMainUI", Kept | HidesCity | ClosedOnWayBack | ClosedByHeroes),
        new("SpecialItemUI", "UGUI_SpecialItemUI", ClosedOnWayBack | OfCity),
        new("SpecialBagUI", "UGUI_SpecialBagUI", ClosedOnWayBack | OfCity),
        new("AwakeningUI", "UGUI_AwakeningUI", HidesCity | ClosedOnWayBack),

        // Needed before anything was downloaded, and parts of the scene.
        new("UpdateUI", "UGUI_UpdateUI", Outermost),
        new("LoginUI", "UGUI_LoginUI", Outermost),
        new("ReconnectUI", "UGUI_ReconnectUI", Lasting, 3100),
        new("MessageBoxUI", "UGUI_MessageBoxUI", Unsorted | Lasting, 3200) { Nearness = -500 },
        new("NoticeUI", "UGUI_NoticeUI", Unsorted, 3210) { Nearness = -1000 },
        new("LoadingUI", "UGUI_LoadingUI", Kept, 3050),
        new("WaitingUI", "UGUI_WaitingUI", Kept, 3150),
        new("BlackScreen", "UGUI_BlackScreen", Kept),
        new("HighNoticeUI", "UGUI_HighNoticeUI", Kept | Unsorted, 3205),
        new("HorseUI", "HorseUI", Unsorted, 3400),

        new("StoryDialogUI", "StoryDialogUI", Unsorted, 2900),
        new("FightUI", "UGUI_FightUI", Kept | Unsorted, 0),
        new("FightFontUI", "UGUI_FightFontUI", Unsorted, -500),
        new("SystemNoticeUI", "UGUI_SystemNoticeUI", HidesCity | NextToCity, 3000),
        new("TipsBoxUI", "UGUI_TipsBoxUI", Unsorted, 3300),
        new("SystemUI", "UGUI_SystemUI", Passing),
        new("MainUI", "UGUI_MainUI", Kept | HidesCity | Outermost, 0),
        new("WayOfTower", "UGUI_WayOfTower", HidesCity | OfCity),
        new("rankingUI", "UGUI_rankingUI", HidesCity),
        new("HeroSetFormationUI", "UGUI_HeroSetFormationUI", HidesCity),
        new("HallOfFameUI", "UGUI_HallOfFameUI", HidesCity),
        new("DungeonArrayUI", "UGUI_DungeonArrayUI", HidesCity) { Home = "MineMainUI" },
        new("DungeonInfoUI", "UGUI_DungeonInfoUI", HidesCity) { Home = "DungeonSceneUI" },
        new("DungeonRaidsResultUI", "UGUI_DungeonRaidsResultUI"),
        new("DungeonSceneUI", "UGUI_DungeonSceneUI", Kept | HidesCity | NextToCity),
        new("DungeonUI", "UGUI_DungeonUI"),
        new("ActionSelectUI", "UGUI_ActionSelectUI", HidesCity),
        new("ActiveDungeonUI", "UGUI_ActiveDungeonUI", HidesCity | OfCity, Alias: "CavernsOfTimeUI"),
        new("ChallengeDungeonUI", "UGUI_ChallengeDungeonUI"),
        new("StarOrLevelShop", "StarOrLevelShopAndRankUI", HidesCity),
        new("BossWarningUI", "UGUI_BossWarningUI"),
        new("BattleSelectUI", "UGUI_BattleSelectUI", HidesCity),
        new("HeroMaterialsUI", "UGUI_HeroMaterialUI", HidesCity | OfCity, Alias: "HeroMaterialUI"),
        new("HeroEquipMaterialsUI", "UGUI_HeroEquipMaterialsUI", HidesCity | OfCity),
        new("HeroCombinationUI", "UGUI_HeroCombinationUI", HidesCity),
        new("CardDrawResultUI", "UGUI_CardDrawResultUI", Passing),
        new("ContinuePage", "UGUI_ContinuePage", Passing),
        new("CardDrawVIPUI", "UGUI_CardDrawVIPUI"),
        new("CardDrawLimitUI", "UGUI_CardDrawLimitUI"),
        new("GuideUI", "GuideUI", Kept | Unsorted | Lasting, 2800),
        new("selectBoxPeiviewUI", "UGUI_SelectBoxPeiview"),
        new("JewelUI", "UGUI_JewelUI", HidesCity | OfCity, Alias: "jewelUI"),
        new("ItemDrawUI", "UGUI_ItemDrawUI"),
        new("ArenaUI", "UGUI_ArenaUI", HidesCity) { Home = "ArenaSelectUI" },
        new("ArenaSelectUI", "UGUI_ArenaSelectUI"),
        new("OstrevandCrusadeShopUI", "UGUI_OstrevandCrusadeShopUI"),
        new("EndlessTowerUI", "UGUI_EndlessTowerUI"),
        new("EndlessTowerFightWinUI", "UGUI_EndlessTowerFightWinUI"),
        new("EndlessTowerFightFaildUI", "UGUI_EndlessTowerFightFaildUI"),
        new("EndlessTowerTotalRewardUI", "UGUI_EndlessTowerTotalRewardUI"),
        new("OstrevandCrusadeUI", "UGUI_OstrevandCrusadeUI", HidesCity),
        new("PvPBattleUI", "UGUI_PvPBattleUI", HidesCity | OfCity),
        new("PvPBattleInfoUI", "UGUI_PvPBattleInfoUI", Kept),
        new("VSUI", "UGUI_VSUI"),
        new("HolloksExpulsionUI", "UGUI_HolloksExpulsionUI", Alias: "WorldBossUI"),
        new("FeedingGroundBattleUI", "UGUI_FeedingGroundBattleUI") { Home = "ArenaSelectUI" },
        new("FeedingGroundSetTeamUI", "UGUI_FeedingGroundSetTeamUI"),
        new("ChatUI", "UGUI_ChatUI", Passing),
        new("CreatePlayerNameUI", "UGUI_CreatePlayerNameUI", Depth: 3000),
        new("ChangeNameUI", "UGUI_ChangeNameUI"),
        new("GuildUI", "UGUI_GuildUI", HidesCity | NextToCity),
        new("GuildDungeonSceneUI", "UGUI_GuildDungeonUI", HidesCity | NextToCity) { Home = "GuildUI" },
        new("GetRewardPromptBoxUI", "UGUI_GetRewardPromptBoxUI", Unsorted, 2600) { Nearness = -500 },
        new("FestivalUI", "UGUI_FestivalUI", HidesCity),
        new("FestivalNoticeUI", "UGUI_FestivalNoticeUI", Passing),
        new("FaceBookUI", "UGUI_FaceBookUI", Alias: "FacebookUI"),
        new("AccumulativeTopupUI", "UGUI_AccumulativeTopupUI"),
        new("ActivityUI", "UGUI_ActivityUI", HidesCity),
        new("GrowthFundUI", "UGUI_GrowthFundUI", HidesCity),
        new("WheelOfFortuneUI", "UGUI_WheelOfFortuneUI", HidesCity),
        new("SlotMachineUI", "UGUI_SlotMachineUI"),
        new("SevenDaysGoalUI", "UGUI_SevenDaysGoalUI", HidesCity | NextToCity),
        new("SignUI", "UGUI_SignUI", HidesCity, 2400),
        new("OnlineReward", "UGUI_OnlineReward", HidesCity),
        new("WinTreasureUI", "UGUI_WinTreasureUI"),
        new("VIPUI", "UGUI_VIPUI", HidesCity),
        new("VIPShopUI", "UGUI_VIPShopUI", HidesCity),
        new("MonthCardUI", "UGUI_MonthCardUI"),
        new("ShopUI", "UGUI_ShopUI", HidesCity),
        new("InitialRechargeUI", "UGUI_InitialRechargeUI"),
        new("TimeLimitCommodityUI", "UGUI_TimeLimitCommodityUI", HidesCity),
        new("LevelTimeLimitUI", "UGUI_LevelTimeLimitUI", Depth: 2350),
        new("RecommendCommodityUI", "UGUI_RecommendCommodityUI", Depth: 2300),
        new("SevenOpenPackUI", "UGUI_SevenOpenPackUI"),
        new("UpPartResource", "UGUI_UpPartResource", Unsorted, 2750),
        new("VesmarSearchUI", "UGUI_VesmarSearchUI"),
        new("TrainingUI", "UGUI_TrainingUI"),
        new("TeamUpgradeUI", "UGUI_TeamUpgradeUI", Unsorted, 3100),

        // Servers may still name these; they have no window.
        new("WorshipUI", null),
        new("GuildBattleUI", null),
        new("SuperVIPUI", null),
        new("CatActivityUI", null),
        new("HeroesCraftUI", null),
        new("HeroesCraftKnockoutUI", null),
    ];

    /// <summary>The window of a class.</summary>
    public static WindowInfo Of(Type window) => All.Single(w => w.Class == window.Name);

    /// <summary>
    /// The entries come in the order of All and are looked for anew each time the result is walked
    /// through. Several marks joined together must all be there: HidesCity | NextToCity finds
    /// "GuildUI" but not "BagUI", which has only the first. None finds every entry, since HasFlag
    /// is true for zero.
    /// </summary>
    public static IEnumerable<WindowInfo> With(WindowMarks mark) => All.Where(w => w.Marks.HasFlag(mark));

    /// <summary>The window of a name or alias.</summary>
    public static WindowInfo? Find(string name) => byName.GetValueOrDefault(name);
}
