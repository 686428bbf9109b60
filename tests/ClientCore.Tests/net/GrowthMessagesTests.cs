/*
 * Pins the messages for card draws, equipment, artifacts, jewels, the hall of fame and training.
 * Many replies tell the attributes before and after a change, so Attack and Life hold the bytes of
 * one attribute, and Old and New the dictionaries they must become. Counts of both sides are sent
 * before the attributes of either, in one or in four bytes depending on the message.
 */
namespace ClientCore.Tests;

public class GrowthMessagesTests
{
    /// <summary>
    /// An attribute is its number and its value, four bytes each: attribute 1 with the value 5. It
    /// must match Old, as Life must match New.
    /// </summary>
    private const string Attack = "01000000 05000000";
    private const string Life = "00000000 06000000";
    private static readonly Dictionary<MagicAttribute, int> Old = new() { [MagicAttribute.MA_Attack] = 5 };
    private static readonly Dictionary<MagicAttribute, int> New = new() { [MagicAttribute.MA_Life] = 6 };

    /// <summary>The converted heroes are counted last and listed before the extra rewards.</summary>
    [Fact]
    public void Draws()
    {
        // Behind the status stand the counts 1, 2 and 1. The gold 5 comes next, then the converted
        // hero with index 3 and ID 7, then the gems 6 and 7.
        Golden.Reply(S2CProtocol.S2C_CardDraw, "00 01 02 01 00 05000000 03 07000000 01 06000000 01 07000000",
            "OnCardDraw", SysError.E_Ok,
            new List<Reward> { new NReward(AttributeType.AT_Gold, 5) },
            new List<Reward.ConvertedInfo> { new() { Index = 3, CardID = 7 } },
            new List<Reward> { new NReward(AttributeType.AT_Gems, 6), new NReward(AttributeType.AT_Gems, 7) });
        // The number 7 stands between the counts and the entries; the one entry is its option 09
        // and 20 further bytes.
        Golden.Reply(S2CProtocol.S2C_GetCardDrawInfo, "01 02 07000000 09 00*20 08000000 09000000", "OnGetCardDrawInfo",
            new List<CardDraw.Info> { new() { Option = CardDraw.Option.O_EquipTenGems } }, 7, new List<int> { 8, 9 });
    }

    [Fact]
    public void Equipment()
    {
        Golden.Reply(S2CProtocol.S2C_EquipRefining, $"02000000 00 01 01000000 01000000 {Attack} {Life}",
            "OnEquipRefining", 2, SysError.E_Ok, true, Old, New);
        // With 0 old attributes and 1 new one, the only attribute sent belongs to the new side,
        // and the old side is an empty dictionary, not null.
        Golden.Reply(S2CProtocol.S2C_EquipUpgradeStar, $"02000000 00 03000000 00000000 01000000 {Life}",
            "OnEquipUpgradeStar", 2, SysError.E_Ok, 3, new Dictionary<MagicAttribute, int>(), New);
        Golden.Reply(S2CProtocol.S2C_NotifyRelationChanged, "01 02000000 'ab'", "OnNotifyRelationChanged",
            new List<string> { "ab" });
        // The call shares the AtlasLoot message and marks itself by the number -32, e0ffffff,
        // ahead of the ID.
        Golden.Request(c => c.atlasLootSpecialEquip(7), C2SProtocol.C2S_AtlasLoot, "e0ffffff 07000000");
    }

    [Fact]
    public void ArtifactsAndJewels()
    {
        Golden.Request(c => c.halidomEnchant(5, [9, 12]), C2SProtocol.C2S_HalidomEnchant,
            "05000000 02 09000000 0c000000");
        // An enchantment without any material is not sent at all.
        Golden.Refused(c => c.halidomEnchant(5, []));
        // The attributes are read and passed on even though the status ff is an error.
        Golden.Reply(S2CProtocol.S2C_HalidomEnchant, $"02000000 ff 01 01 {Attack} {Life}", "OnHalidomEnchant",
            2, SysError.E_Unknown, Old, New);
        // The slot type is the second argument but goes last, behind 300 (2c010000).
        Golden.Request(c => c.equipJewelBySkill(10, JewelSystem.SlotType.ST_Advanced, 300),
            C2SProtocol.C2S_EquipJewelBySkill, "0a000000 2c010000 02");
        Golden.Reply(S2CProtocol.S2C_JewelEnchant, $"02000000 03000000 4e 01 01 {Attack} {Life}", "OnJewelEnchant",
            2, SysError.E_CannotSetMoreJewelSpecial, 3, Old, New);
        // The status ff reaches this event as the plain value 255, while OnUnequipJewel gets
        // E_Unknown for the same byte.
        Golden.Reply(S2CProtocol.S2C_EquipJewel, "02000000 03000000 01 04 ff", "OnEquipJewel",
            2, 3, JewelSystem.SlotType.ST_Medium, 4, (SysError)255);
        Golden.Reply(S2CProtocol.S2C_UnequipJewel, "02000000 01 04 ff", "OnUnequipJewel",
            2, JewelSystem.SlotType.ST_Medium, 4, SysError.E_Unknown);
    }

    [Fact]
    public void HallOfFameAndTraining()
    {
        // The attribute type is sent before the card, the reverse of the argument order.
        Golden.Request(c => c.cardSpiritAttrLevelUpgrade(1005, Card.SpiritAttrType.SAT_Life),
            C2SProtocol.C2S_CardSpiritAttrLevelUpgrade, "01 ed030000");
        Golden.Request(c => c.getHallOfFameHandbooksByType(HallOfFame.HandbookType.HBT_Unknown),
            C2SProtocol.C2S_GetHallOfFameHandbooksByType, "ff");
        // The ff among the zeros is the type that must be unlocked before; it has to come out as
        // HBT_Unknown. The leading 2 and the flag are passed last.
        Golden.Reply(S2CProtocol.S2C_GetHallOfFameHandbookTypes, $"02000000 01 01 01 04 00*13 ff 00*5 {Attack}",
            "OnGetHallOfFameHandbookTypes", new List<HallOfFame.HandbookTypeInfo>
            {
                new()
                {
                    Type = HallOfFame.HandbookType.HBT_Legend,
                    UnlockPreType = HallOfFame.HandbookType.HBT_Unknown,
                },
            }, Old, 2, true);
        Golden.Reply(S2CProtocol.S2C_GetHallOfFameAchievements, "0000 0000003f", "OnGetHallOfFameAchievements",
            0.5f, new List<HallOfFame.Achievement>());
        // The count is one byte, and so is each chosen index.
        Golden.Request(c => c.saveTrainingResult(7, [0, 2]), C2SProtocol.C2S_SaveTrainingResult, "07000000 02 00 02");
        Golden.Request(c => c.train(3, 10, TrainingSystem.Option.O_Advanced), C2SProtocol.C2S_Train, "03000000 0a 02");
    }
}
