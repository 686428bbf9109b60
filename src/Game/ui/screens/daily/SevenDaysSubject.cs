/*
 * Keeps a fixed table from a subject's number to its tab name and the way that leads to it. The
 * seven-day goals window passes the number that the server uses as a key to Of, shows Name on the
 * tab and calls Take on Way when the player wants to go there. The number is the place in the
 * table, so an entry put in the middle would shift the meaning of those after it; new ones belong
 * at the end.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>What some goals of the first week are about: the name on their tab, and where they are reached.</summary>
internal sealed record SevenDaysSubject(string Name, GoalWay Way)
{
    /// <summary>
    /// The ways that the table shares stand above it because static fields are set in the order of
    /// the text. Below it, they would still be null when the table is built.
    /// </summary>
    private static readonly GoalWay team = new("FormationMainUI");

    private static readonly GoalWay equipment = new("HeroEquipBagUI");
    private static readonly GoalWay heroes = new("HeroListingUI");
    /// <summary>
    /// Serves two entries, numbers 5 and 26, which have the same name and way.
    /// </summary>
    private static readonly GoalWay arena = new("ArenaUI") { Gates = [new(SOFT_Arena, "Arena unlocks at Lv.{0}.")] };
    private static readonly GoalWay shop = new("ShopUI") { Gates = [new(SOFT_Shop, "Mysterious Shop unlocks at Lv.{0}.")] };
    private static readonly GoalWay hunt = new("HuntingUI") { Gates = [new(SOFT_Pillage, "Plunder unlocks at Lv.{0}.")] };

    /// <summary>By their numbers.</summary>
    private static readonly SevenDaysSubject[] known =
    [
        new("Enhance Equipment", equipment),
        new("Normal Stage", GoalWay.StageMap(AchieveGuildToDungeon.AGTD_NormalDungeon)),
        new("Buy Stamina", Purchase(ResShop.Type.T_Vitality)),
        new("Buy with Gold", Purchase(ResShop.Type.T_Gold)),
        new("Upgrade Skill", team),
        new("Arena", arena),
        new("Vemt Cell Synthesis", hunt),
        new("Feeding Ground Attempts", new("MineMainUI") { Gates = [new(SOFT_Mine, "Feeding Ground unlocks at Lv.{0}.")] }),
        new("Real-time Battle", new("PvPBattleUI") { Gates = [FeatureGate.Battles] }),
        new("Vemt Cell Master", hunt),
        new("Ostrevand Crusade", new("OstrevandCrusadeUI") { Gates = [new(SOFT_EndlessTower, "Ostrevand Crusade unlocks at Lv.{0}.")] }),
        new("Hero Level", team),
        new("Evolve Hero", team),
        new("Organization", new("GuildUI") { Gates = [new(SOFT_Guild, "Organization unlocks at Lv.{0}.")] }),
        new("Hard Stage", GoalWay.StageMap(AchieveGuildToDungeon.AGTD_HeroDungeon) with { Gates = [new(SOFT_HeroDungeon, "Hard Stage unlocks at Lv.{0}.")] }),
        new("Hero Collection", heroes),
        new("Gold Draw", GoalWay.Draws),
        new("Diamond Draw", GoalWay.Draws),
        new("Hero Star-up", team),
        new("Refresh the Mysterious Shop", shop),
        new("Mysterious Shop", shop),
        new("Team Vemt Breakthrough", heroes),
        new("Refine Equipment", equipment),
        new("Refine Master", equipment),
        new("Vemt Cell Refine", new("HeroHalidomUI") { Gates = [new(SOFT_Halidom, "Vemt Cell unlocks at Lv.{0}.")] }),
        new("Player Level", team),
        new("Arena", arena),
    ];

    /// <summary>None for a number that nobody knows.</summary>
    public static SevenDaysSubject? Of(int type) => known.ElementAtOrDefault(type);

    /// <summary>
    /// The request stands in a lambda, so building the table buys nothing; it is made when Then is
    /// run. Number 2 asks for stamina this way and number 3 for gold.
    /// </summary>
    private static GoalWay Purchase(ResShop.Type type) => new("MainUI") { Then = () => BuyResourcesMessage.Instance.BuyResRequest(type, true, null) };
}
