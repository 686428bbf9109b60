/*
 * Holds a reward that a kind and a single number describe, while IReward also names an item.
 * Reward.build handles the kind first, creates an NReward when it reads any kind but AT_Item, and
 * then calls SyncValue for the number. What Value means therefore depends on Type, and ToString
 * goes by it.
 */
namespace ClientCore;

/// <summary>An amount of something, or the id of one hero or one piece of special equipment.</summary>
public sealed class NReward : Reward
{
    /// <summary>
    /// An id for AT_Card and AT_SpecialEquipment. Reward.Sum keeps these two kinds apart, since
    /// adding two ids would name something else.
    /// </summary>
    public int Value;

    /// <summary>
    /// Leaves Type at AT_Unknown and Value at 0; records start their reward fields this way, and
    /// Reward.build sets Type itself.
    /// </summary>
    public NReward()
    {
    }

    /// <summary>
    /// The kind is not checked here, but Reward.build throws a WireException when it writes an
    /// NReward of the kind AT_Item.
    /// </summary>
    public NReward(AttributeType kind, int value)
    {
        Type = kind;
        Value = value;
    }

    /// <summary>
    /// Two numbers, the kind in front, as Reward.build expects for kinds other than AT_Item.
    /// </summary>
    public override int[] ToJson() => [(int)Type, Value];

    /// <summary>
    /// N0 groups digits by the current culture, so 12500 gold can read "12,500 Gold". Heroes and
    /// special equipment show a name looked up by id instead of a number. A kind without a line of
    /// its own shows the bare number.
    /// </summary>
    public override string ToString() => Type switch
    {
        AttributeType.AT_Gold => $"{Value:N0} Gold",
        AttributeType.AT_Gems => Texts.Count(Value, "Diamond"),
        AttributeType.AT_GemsPurchased => Texts.Count(Value, "Top-up Diamond"),
        AttributeType.AT_Vitality => $"{Value:N0} Stamina",
        AttributeType.AT_Experience => $"{Value:N0} EXP",
        AttributeType.AT_Honours => $"{Value:N0} Honor",
        AttributeType.AT_SkillPoint => Texts.Count(Value, "Skill Point"),
        AttributeType.AT_ArenaPoint => Texts.Count(Value, "Arena Point"),
        AttributeType.AT_ArenaCoin => Texts.Count(Value, "Arena Coin"),
        AttributeType.AT_ChallengeCoin => Texts.Count(Value, "Challenge Coin"),
        AttributeType.AT_PillagePoint => Texts.Count(Value, "Plunder Point"),
        AttributeType.AT_GuildContribution => $"{Value:N0} Organization Contribution",
        AttributeType.AT_GoldCardDrawTicket => Texts.Count(Value, "Gold Coupon"),
        AttributeType.AT_GemCardDrawTicket => Texts.Count(Value, "Diamond Coupon"),
        AttributeType.AT_GoldEquipDrawTicket => Texts.Count(Value, "Gold Equipment Coupon"),
        AttributeType.AT_GemEquipDrawTicket => Texts.Count(Value, "Diamond Equipment Coupon"),
        AttributeType.AT_PvPSeasonPoint => Texts.Count(Value, "Season Point"),
        AttributeType.AT_GuildAssistanceTicket => Texts.Count(Value, Texts.GuildAidOrder),
        AttributeType.AT_GuildHonours => $"{Value:N0} {Texts.WorkshopExperience}",
        AttributeType.AT_GuildSkillPoint => Texts.Count(Value, Texts.SkillEssence),
        AttributeType.AT_AchiDailyPoint => Texts.Count(Value, "Activity Point"),
        AttributeType.AT_HolloksExpulsion => $"{Value:N0} Holloks Expulsion Contribution",
        AttributeType.AT_HolloksExpulsionChallengeNum => Texts.Count(Value, "Holloks Expulsion Challenge"),
        AttributeType.AT_VIPCardDrawTicket => Texts.Count(Value, "VIP Coupon"),
        AttributeType.AT_JewelFragment => Texts.Count(Value, "Gem Essence"),
        AttributeType.AT_VesmarSearchTicket => Texts.Count(Value, "Search Token"),
        AttributeType.AT_VesmarSearchExperience => $"{Value:N0} Search EXP",
        AttributeType.AT_VesmarSearchPoint => Texts.Count(Value, "Search Point"),
        AttributeType.AT_VesmarSearchTechnologyPoint => Texts.Count(Value, "Technology Point"),
        AttributeType.AT_TrainingPoint => Texts.Count(Value, "Training Point"),
        AttributeType.AT_SummitArenaCoin => $"{Value:N0} Hunting Glory",
        AttributeType.AT_SummitArenaPoint => Texts.Count(Value, "Hunting Point"),
        AttributeType.AT_Item => "",
        AttributeType.AT_Card => CardTemplateSet.Instance.getCardTemplate(Value).Name,
        AttributeType.AT_SpecialEquipment => SpecialEquipmentName(Value),
        _ => $"{Value}",
    };

    /// <summary>
    /// Only the number, because Reward.build has already sent or read the kind.
    /// </summary>
    protected override void SyncValue(Wire w) => w.Int32(ref Value);
}
