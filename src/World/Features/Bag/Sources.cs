/*
 * Answers where a thing can be obtained by asking shops, draws and the campaign.
 */
using ClientCore;

namespace World;

/// <summary>Where things are to be had.</summary>
public sealed class Sources(Resident player) : Feature(player)
{
    /// <summary>Who gives the shards of a thing gives the thing.</summary>
    private S2C_AtlasLoot Find(C2S_AtlasLoot request)
    {
        // Starts with the thing itself and adds the materials of recipes that yield it, if they
        // work with shards or make an artifact. Shops and dungeons are asked for the whole set, so
        // a dungeon that drops only the shards is listed too, while draws are asked for the thing
        // alone. It goes one recipe deep: materials of materials are not followed.
        HashSet<(Item.Type, int)> things = [(request.ItemType, request.ItemID), .. Player.Feature<Workshop>().Recipes
            .Where(recipe => (recipe.IsOfShards || recipe.Result.ItemType == Item.Type.T_Halidom) && recipe.Gives(request.ItemType, request.ItemID))
            .SelectMany(recipe => recipe.Materials).Select(shard => (shard.ItemType, shard.ItemID))];
        return new S2C_AtlasLoot
        {
            Loot = new Item.AtlasLoot
            {
                ItemType = request.ItemType,
                ItemID = request.ItemID,
                LootShop = Player.Feature<ChangingShops>().SellerOf(things),
                LootCardDraw = Player.Feature<Draws>().Gives(request.ItemType, request.ItemID, isOfEquipment: false),
                LootEquipDraw = Player.Feature<Draws>().Gives(request.ItemType, request.ItemID, isOfEquipment: true),
                LootMine = request.ItemType == Item.Type.T_Halidom,
                LootPillage = request.ItemType == Item.Type.T_Halidom,
                LootDungeons = [.. Player.Feature<Campaign>().SourcesOf(things)]
            }
        };
    }
}
