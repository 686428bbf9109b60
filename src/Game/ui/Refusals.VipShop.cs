using ClientCore;
using static ClientCore.SysError;

namespace Game;

public static partial class Refusals
{
    /// <summary>What the player is told of purchases in the VIP shop, wherever these are made.</summary>
    public static readonly Refusals<SysError> VipShop = new()
    {
        [E_NoEnoughMaterial] = "Not enough materials.",
        [E_NoEnoughVipLevel] = "VIP level is too low, cannot buy this item.",
        [E_NoEnoughNum] = "Failed to purchase, not enough goods in the shop.",
        [E_InvalidIndex] = "The item does not exist.",
        [E_Exceeded] = "The item has expired.",
        [E_OwnedOnlyOne] = "Cannot buy this item repeatedly.",
        [E_Unknown] = "Failed to purchase, please try again later.",
    };
}
