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
}
