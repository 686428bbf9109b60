/*
 * Pins the byte layout of payments, shops, prices and item exchange through the Golden helpers.
 * Order is the thing to watch: several handlers get their arguments in another order than the wire
 * has them, and similar messages differ in which text comes first.
 */
namespace ClientCore.Tests;

public class ShopMessagesTests
{
    [Fact]
    public void Purchases()
    {
        // -1 goes out as the single byte ff. Both lengths precede both texts and count UTF-8
        // bytes, so é has length 2.
        Golden.Request(c => c.iapPayForProduct(-1, "r", "é"), C2SProtocol.C2S_IAPPayForProduct,
            "ff 01000000 02000000 'r' c3a9");
        // The serial comes before the product on the wire, and the handler gets them the other way
        // round, with the 60 (3c) last. The order serial reply below has the product first.
        Golden.Reply(S2CProtocol.S2C_IAPPayForProduct, "06 3c000000 02000000 01000000 'se' 'p'", "OnIAPPayForProduct",
            PayResult.PT_NotEnough, "p", "se", 60);
        Golden.Reply(S2CProtocol.S2C_IAPGetOrderSerial, "01000000 02000000 'p' 'se'", "OnIAPGetOrderSerial", "p", "se");
        Golden.Reply(S2CProtocol.S2C_GetAllVipInfo, "00 05000000", "OnGetAllVipInfo", 5, new List<VipInfo>());
        Golden.Reply(S2CProtocol.S2C_GetVipReward, "03 01 01 01 07 15000000 00 15000000", "OnGetVipReward",
            3, VipInfo.Result.VRR_Ok, new List<Reward> { new NReward(AttributeType.AT_ArenaPoint, 21) },
            new List<Reward.ConvertedInfo> { new() { CardID = 21 } });
    }

    [Fact]
    public void Shops()
    {
        Golden.Request(c => c.buyCommodity(3, 2, 255), C2SProtocol.C2S_BuyCommodity, "03 02000000 ff");
        // The last argument has one byte: 255 still fits, and 300 is refused rather than cut down.
        Golden.Refused(c => c.buyCommodity(3, 2, 300));
        // 1L << 32 is zero in its lower four bytes, so it arrives intact only if all eight are
        // read.
        Golden.Reply(S2CProtocol.S2C_BuyRes, "01 02 0000000001000000 03000000 04000000", "OnBuyRes",
            ResShop.Type.T_SkillPoint, SysError.E_NoEnoughGold, 1L << 32, 3, 4);
        // The number 7 comes before the shop type on the wire but after it in the handler.
        Golden.Reply(S2CProtocol.S2C_BuyDisposableCommodity, "07000000 02 1c", "OnBuyDisposableCommodity",
            DisposableShop.Type.T_OstrevandCrusade, 7, SysError.E_Used);
        Golden.Reply(S2CProtocol.S2C_SystemPrices, "02 00000000 05000000 02000000 06000000", "OnSystemPrices",
            new Dictionary<SystemPriceType, int>
            {
                [SystemPriceType.SPT_MoneyFactor] = 5,
                [SystemPriceType.SPT_EquipReset] = 6,
            });
    }

    [Fact]
    public void ItemsAreGivenAwayInOneList() => Golden.Request(
        c => c.itemExchange(new()
        {
            [Item.Type.T_Fragment] = new() { [1] = 10, [2] = 20 },
            [Item.Type.T_Gift] = [],
            [Item.Type.T_Jewel] = new() { [3] = 30 },
        }),
        C2SProtocol.C2S_ItemExchange,
        """
        03000000
        07000000 01000000 0a000000
        07000000 02000000 14000000
        0e000000 03000000 1e000000
        """);
}
