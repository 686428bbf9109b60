namespace ClientCore;

/// <summary>An amount of something, or the id of one hero or one piece of special equipment.</summary>
public sealed class NReward : Reward
{
    public int Value;

    public NReward()
    {
    }

    public NReward(AttributeType kind, int value)
    {
        Type = kind;
        Value = value;
    }

    public override int[] ToJson() => [(int)Type, Value];

    public override string ToString() => Type switch
    {
        AttributeType.AT_Gold => $"{Value} Gold",
        AttributeType.AT_Gems => $"{Value} Diamond(s)",
        AttributeType.AT_GemsPurchased => $"{Value} Top-up Diamond(s)",
        AttributeType.AT_Vitality => $"{Value} Stamina",
        AttributeType.AT_Experience => $"{Value} EXP",
        AttributeType.AT_Honours => $"{Value} Honor",
        AttributeType.AT_SkillPoint => $"{Value} Skill Point",
        AttributeType.AT_ArenaPoint => $"{Value} Arena Point",
        AttributeType.AT_ArenaCoin => $"{Value} Arena Coin(s)",
        AttributeType.AT_ChallengeCoin => $"{Value} Challenge Coin(s)",
        AttributeType.AT_PillagePoint => $"{Value} Plunder Point",
        AttributeType.AT_GuildContribution => $"{Value} Organization Contribution",
        AttributeType.AT_GoldCardDrawTicket => $"{Value} Gold Coupon(s)",
        AttributeType.AT_GemCardDrawTicket => $"{Value} Diamond Coupon(s)",
        AttributeType.AT_GoldEquipDrawTicket => $"{Value} {Texts.GoldEquipmentCoupon}",
        AttributeType.AT_GemEquipDrawTicket => $"{Value} {Texts.DiamondEquipmentCoupon}",
        AttributeType.AT_PvPSeasonPoint => $"{Value} Season Points",
        AttributeType.AT_GuildAssistanceTicket => $"{Value} {Texts.GuildAidOrder}",
        AttributeType.AT_GuildHonours => $"{Value} {Texts.WorkshopExperience}",
        AttributeType.AT_GuildSkillPoint => $"{Value} {Texts.SkillEssence}",
        AttributeType.AT_AchiDailyPoint => $"{Value} Activity Points",
        AttributeType.AT_HolloksExpulsion => $"{Value} Holloks Expulsion Contribution",
        AttributeType.AT_HolloksExpulsionChallengeNum => $"{Value} HolloksExpulsion Challenge",
        AttributeType.AT_VIPCardDrawTicket => $"{Value} VIP Coupon(s)",
        AttributeType.AT_JewelFragment => $"{Value} Gem Essences",
        AttributeType.AT_VesmarSearchTicket => $"{Value} Search Token",
        AttributeType.AT_VesmarSearchExperience => $"{Value} Search EXP",
        AttributeType.AT_VesmarSearchPoint => $"{Value} Search Point",
        AttributeType.AT_VesmarSearchTechnologyPoint => $"{Value} Technology Point",
        AttributeType.AT_TrainingPoint => $"{Value} Training Point",
        AttributeType.AT_SummitArenaCoin => $"{Value} Hunting Glory",
        AttributeType.AT_SummitArenaPoint => $"{Value} Hunting Point",
        AttributeType.AT_Item => "",
        AttributeType.AT_Card => CardTemplateSet.Instance.getCardTemplate(Value).Name,
        AttributeType.AT_SpecialEquipment => SpecialEquipmentName(Value),
        _ => $"{Value}",
    };

    protected override void SyncValue(Wire w) => w.Int32(ref Value);
}
