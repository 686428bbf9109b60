using ClientCore;

namespace World;

/// <summary>Where things are to be had.</summary>
public sealed class Sources(Resident player) : Feature(player)
{
    private S2C_AtlasLoot Find(C2S_AtlasLoot request) => new()
    {
        Loot = new Item.AtlasLoot
        {
            ItemType = request.ItemType,
            ItemID = request.ItemID,
            LootShop = Shop.Type.T_Unknown,
            LootCardDraw = Player.Feature<Draws>().Gives(request.ItemType, request.ItemID),
            LootMine = request.ItemType == Item.Type.T_Halidom,
            LootPillage = request.ItemType == Item.Type.T_Halidom,
            LootDungeons = [.. Player.Feature<Campaign>().SourcesOf(request.ItemType, request.ItemID)]
        }
    };
}
