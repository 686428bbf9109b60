/*
 * Gives the names, pictures and description for rewards that are told apart by an attribute type
 * instead of an item. Of looks the type up in one static table, and for a type without an entry
 * returns a record in which all of these are null, so callers always get a record but must expect
 * null in any part of it. Entries start from Same, and a with expression then replaces what
 * differs in a cell or in the short name. The table hands out the same record each time, which
 * works because its properties can't be set after it is built.
 */
using ClientCore;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>How a kind of reward other than an item looks and reads.</summary>
/// <param name="CellName">Its name in a reward cell.</param>
/// <param name="Name">Its name elsewhere.</param>
/// <param name="CellIcon">Its picture in a reward cell.</param>
/// <param name="Icon">Its picture elsewhere.</param>
public sealed record RewardKind(string? CellName, string? Name, string? CellIcon, string? Icon, string? Description)
{
    /// <summary>
    /// Filled once, when the type is first used, so the values from Texts are read only then. A
    /// second entry for the same key would silently replace the first. An empty CellName is not the
    /// same as null: Search EXP has "" in a cell, while Name and ShortName still give "Search EXP".
    /// The gold coupon is "Gold Coupon" in a cell and below its picture, but "Gold Card Coupon"
    /// elsewhere.
    /// </summary>
    private static readonly Dictionary<AttributeType, RewardKind> all = new()
    {
        [AT_Gold] = Same("Gold", "Icon/Icon_Gold", "A pile of Gold Coins."),
        [AT_Gems] = Same("Diamond", "Icon/Icon_Gem", "Crystal clear diamond."),
        [AT_GemsPurchased] = Same("Top-up Diamonds", "Icon/Icon_vipExp"),
        [AT_Vitality] = Same("Stamina", "Icon/Icon_Vitality"),
        [AT_Experience] = Same("EXP", "Icon/Icon_Exp"),
        [AT_Honours] = Same("Honor", "Icon/Icon_HonersCoin", "Honor Coins can be used to buy various items in the shop.") with { CellIcon = "Icon/Icon_PvPCoin" },
        [AT_SkillPoint] = Same("Skill Point", null),
        [AT_ArenaPoint] = Same("Arena Point", null),
        [AT_ArenaCoin] = Same("Arena Coin", "Icon/Icon_ArenaCoin", "Arena Currency"),
        [AT_ChallengeCoin] = Same("Challenge Coin", "Icon/Icon_ChallengeCoin", "Ostrevand Crusade Currency"),
        [AT_PillagePoint] = Same("Plunder Point", "Icon/e_pp"),
        [AT_GuildContribution] = Same("Individual Contribution", "Icon/icon_GuildDonatedIcon", "Organization Currency"),
        [AT_GoldCardDrawTicket] = Same("Gold Card Coupon", "Icon/Icon_DrawCardGold", "A coupon used to perform the Gold Draw once for free.") with { CellName = "Gold Coupon", ShortName = "Gold Coupon" },
        [AT_GemCardDrawTicket] = Same("Diamond Card Coupon", "Icon/Icon_DrawCardGem", "A coupon used to perform the Diamond Draw once for free.") with { CellName = "Diamond Coupon", ShortName = "Diamond Coupon" },
        [AT_GoldEquipDrawTicket] = Same("Gold Equipment Coupon", "Icon/Icon_DrawEquipGold", "A coupon used to perform the Gold Equipment Draw once for free."),
        [AT_GemEquipDrawTicket] = Same("Diamond Equipment Coupon", "Icon/Icon_DrawEquipGem", "A coupon used to perform the Diamond Equipment Draw once for free."),
        [AT_GuildAssistanceTicket] = Same(Texts.GuildAidOrder, "Icon/Icon_GuildAssistanceTicketIcon", Texts.GuildAidOrderUse),
        [AT_GuildHonours] = Same(Texts.WorkshopExperience, "Icon/Icon_GuildHonoursIcon", Texts.WorkshopExperienceUse),
        [AT_GuildSkillPoint] = Same(Texts.SkillEssence, "Icon/icon_GuildSkillPointIcon", Texts.SkillEssenceUse),
        [AT_AchiDailyPoint] = Same("Activity Points", "Icon/Icon_ActivityPts", "Collect Activity Points to get rewards from Daily Quests."),
        [AT_HolloksExpulsion] = Same("Contribution", "Icon/Icon_Boss"),
        [AT_HolloksExpulsionChallengeNum] = Same("Holloks Expulsion Challenge", "Icon/e_wbcb"),
        [AT_VIPCardDrawTicket] = Same("VIP Coupon", "Icon/Icon_DrawCardVip", "A coupon used to perform the VIP Draw once for free."),
        [AT_JewelFragment] = Same("Gem Essences", "Icon/Icon_JewelFragment", "Gem Essences"),
        [AT_VesmarSearchTicket] = Same("Search Token", "Icon/e_searchticket"),
        [AT_VesmarSearchExperience] = Same("Search EXP", "Icon/e_searchexp") with { CellName = "" },
        [AT_VesmarSearchPoint] = Same("Search Point", "Icon/e_searchpoint") with { CellName = "" },
        [AT_VesmarSearchTechnologyPoint] = Same("Technology Point", "Icon/e_searchtech") with { CellName = "" },
        [AT_TrainingPoint] = Same("Training Point", "Icon/Icon_TrainPoint"),
        [AT_SummitArenaCoin] = Same("Hunting Glory", "Icon/Icon_FeedingBattleRes"),
    };

    /// <summary>Its name below its picture.</summary>
    public string? ShortName { get => field ?? Name; private init; }

    /// <summary>The kind of a reward; one without any texts and pictures for those that have none of their own.</summary>
    public static RewardKind Of(AttributeType type) => all.GetValueOrDefault(type) ?? Same(null, null);

    /// <summary>
    /// Uses one name and one picture both for cells and elsewhere, so an entry needs a with
    /// expression only where they differ: Honor keeps Icon_HonersCoin as Icon and gets Icon_PvPCoin
    /// as CellIcon. ShortName is left unset and so follows Name.
    /// </summary>
    private static RewardKind Same(string? name, string? icon, string? description = null) => new(name, name, icon, icon, description);
}
