/*
 * Takes the player from an achievement to the window where it can be done. guide sends the special
 * dungeons straight to their stage and looks up other types in ways, whose GoalWay checks the
 * gates, prepares, opens the window and then closes the one that asked. Some targets learn which
 * page to show through fields of Global, which are therefore set before the window is opened. A
 * type without an entry leads nowhere, and Knows tells that beforehand.
 */
using ClientCore;
using static ClientCore.Achievement.Type;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>Leads from achievements and tasks to where they are done.</summary>
public static class AchievmentGuide
{
    /// <summary>
    /// With is a function, so a press gets arguments of its own although several types share this
    /// way.
    /// </summary>
    private static readonly GoalWay heroes = new("HeroDetailInfoUI") { With = static () => new ShownHero { enterWithoutSpecifyCard = true } };
    private static readonly GoalWay equipment = new("HeroEquipBagUI");
    private static readonly GoalWay arena = new("ArenaUI");
    private static readonly GoalWay crusade = new("OstrevandCrusadeUI");
    private static readonly GoalWay friends = new("FriendUI");
    private static readonly GoalWay gems = new("JewelUI") { Gates = [FeatureGate.Jewels] };
    private static readonly GoalWay summit = new("FeedingGroundBattleUI") { Gates = [FeatureGate.Summit] };

    /// <summary>
    /// Gates are tested in order and the first that fails ends the test, so a player who fails both
    /// hears about the first alone.
    /// </summary>
    private static readonly GoalWay equipmentDraws = new("ItemDrawUI") { IsAlone = true, Gates = [FeatureGate.EquipmentDrawVip, FeatureGate.EquipmentDraw] };

    /// <summary>The others are reached by themselves.</summary>
    private static readonly Dictionary<Achievement.Type, GoalWay> ways = new()
    {
        [T_FinishDungeon] = GoalWay.StageMap(AchieveGuildToDungeon.AGTD_NormalDungeon),
        [T_FinishDungeonGroup] = GoalWay.StageMap(AchieveGuildToDungeon.AGTD_NormalDungeonGroup),
        [T_FinishHeroDungeon] = GoalWay.StageMap(AchieveGuildToDungeon.AGTD_HeroDungeon),
        [T_FinishHeroDungeonGroup] = GoalWay.StageMap(AchieveGuildToDungeon.AGTD_HeroDungeonGroup),
        [T_FinishActivityDungeon] = new("ActiveDungeonUI"),
        [T_FinishChallengeDungeon] = crusade,
        [T_FinishChallengeDungeonGroup] = crusade,
        [T_GoOstrevandCrusade] = crusade,
        [T_Arena] = arena,
        [T_ArenaWin] = arena,
        [T_CardLevel] = heroes,
        [T_BattlePoint] = heroes,
        [T_CardUpgradeSkill] = GoalWay.Skills,
        [T_CardNum] = GoalWay.Draws,
        [T_CardDrawGoldNum] = GoalWay.Draws,
        [T_CardDrawGemsNum] = GoalWay.Draws,
        [T_CardDrawNum] = GoalWay.Draws,
        [T_EquipCardDrawGoldNum] = equipmentDraws,
        [T_EquipCardDrawGemsNum] = equipmentDraws,
        [T_DailyTimeTravel] = new("WayOfTower") { Gates = [FeatureGate.Tower] },
        [T_DailyShop] = new("ShopUI") { Gates = [FeatureGate.Shop] },
        [T_GuildDonation] = Guild(AchieveGuildToGuildSystem.AGTA_GuildDonated),
        [T_GuildDungeon] = Guild(AchieveGuildToGuildSystem.AGTG_GuildDungeon),
        [T_MonthCard] = new("MonthCardUI") { Prepare = static () => UIManager.Instance.ClickExcitOneUI("AchievementUI") },
        [T_FriendGiveVitality] = friends,
        [T_FriendArenaPK] = friends,
        [T_FriendPVPPK] = new("PvPBattleUI"),
        [T_HalidomCombine] = new("MineMainUI") { Gates = [new(SOFT_Pillage, "Vemt Cell Combine unlocks at Lv.{0}.")] },
        [T_HalidomIntensify] = new("HeroHalidomUI"),
        [T_BuyGold] = Purchase(ResShop.Type.T_Gold),
        [T_BuyVitality] = Purchase(ResShop.Type.T_Vitality),
        [T_EquipRefining] = equipment,
        [T_EquipmentIntensify] = equipment,
        [T_FinishMine] = new("MineMainUI") { Gates = [FeatureGate.Mines] },
        [T_HolloksExpulsion] = new() { Prepare = AskForExpulsion },
        [T_ACHI_JEWEL_ENCHANT] = gems,
        [T_ACHI_JEWEL_UPGRADESTAR] = gems,
        [T_ACHI_PVP_SIEGE] = GoalWay.Siege,
        [T_ACHI_PVP_DEATH_MATCH] = GoalWay.DeathMatch,
        [T_ACHI_PVP_DEATH_MATCH_WIN] = GoalWay.DeathMatch,
        [T_SummitArenaWinNumber] = summit,
        [T_SummitArenaNumber] = summit,
    };

    /// <param name="szName">The window that lists the achievement.</param>
    public static void guide(Achievement achievement, string szName)
    {
        // For these types AchiValue is the ID of a dungeon. The jump doesn't use szName, so the
        // asking window isn't closed from here.
        if (achievement.AchiType is T_FinishDungeonSpecial or T_FinishHeroDungeonSpecial)
        {
            UIManager.Instance.JumpToDungeonByID(achievement.AchiValue);
            return;
        }

        // Has to be set before Take, which may open the stage map at once. Here AchiValue names a
        // group, not a single dungeon.
        if (achievement.AchiType is T_FinishDungeonGroup or T_FinishHeroDungeonGroup)
            Global.achieveDungeonGroup = achievement.AchiValue;
        // A type that isn't in the table yields null, and the press has no effect.
        ways.GetValueOrDefault(achievement.AchiType)?.Take(szName);
    }

    public static void CloseAchievementUI(string szName) => UIManager.Instance.CloseUI(szName);

    /// <summary>Whether a press leads anywhere.</summary>
    public static bool Knows(Achievement.Type type) => type is T_FinishDungeonSpecial or T_FinishHeroDungeonSpecial || ways.ContainsKey(type);

    /// <summary>
    /// The page is stored when the way is taken, not when the table is built; otherwise the last
    /// entry built would decide the page for both guild goals.
    /// </summary>
    private static GoalWay Guild(AchieveGuildToGuildSystem page) => new("GuildUI") { Prepare = () => Global.mAchieveGuildToGuildSystem = page };

    /// <summary>
    /// Has no window name, so Take stops after Prepare and the list of achievements stays open
    /// behind the purchase.
    /// </summary>
    private static GoalWay Purchase(ResShop.Type type) => new() { Prepare = () => BuyResourcesMessage.Instance.BuyResRequest(type, true, null) };

    /// <summary>Its answer opens the window, if the expulsion is on.</summary>
    private static void AskForExpulsion()
    {
        // If the set holds this feature the method ends before the gate is asked, so the gate
        // gives no message. Otherwise the gate decides, and tells the player when it refuses.
        if (Global.features.Contains(GameFeature.GF_HolloksExplusion) || !FeatureGate.Expulsion.LetPass())
            return;
        // Raised before the request, so that it is already set when the answer arrives.
        Global.isSendFromAchieve = true;
        GameUpdate.Instance.Client?.getHolloksExpulsionInfo();
    }
}
