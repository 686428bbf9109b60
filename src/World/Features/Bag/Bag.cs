using ClientCore;

namespace World;

/// <summary>What lies in the bag.</summary>
public sealed class Bag(Resident player) : Feature(player)
{
    private const int ItemsAMessage = 200;

    /// <summary>One kind of items, or all for -1; an empty list ends them.</summary>
    private IEnumerable<Reply> Get(C2S_GetBag request) =>
    [
        .. State.Items.Where(item => request.ItemType == Item.Type.T_Unknown || item.ItemType == request.ItemType)
            .Chunk(ItemsAMessage).Select(part => new S2C_GetBag { Items = [.. part] }),
        new S2C_GetBag()
    ];

    /// <summary>Only what has a price in the tables is bought, and never more than the stack holds.</summary>
    private S2C_SellItem Sell(C2S_SellItem request)
    {
        if (State.Items.Find(item => item.Index == request.ItemIndex) is not { SellPrice: > 0 } stack || request.ItemNum < 1 || request.ItemNum > stack.Num)
            return new S2C_SellItem();
        var gold = stack.SellPrice * request.ItemNum;
        Player.RemoveItem(stack, request.ItemNum);
        Player.Change(AttributeType.AT_Gold, gold);
        return new S2C_SellItem { Ok = true, Gold = gold };
    }
}
