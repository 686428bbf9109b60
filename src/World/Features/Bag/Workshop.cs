/*
 * Answers requests about combining items: finding a recipe by a bag item it uses or by what it
 * gives, listing the artifacts that recipes yield, and making an item. The client knows a recipe
 * by its place in the content's list, counted from 1. Describe hands that number out as CombineID
 * and Make turns it back into a recipe, so the list must keep its order between the two requests.
 */
using ClientCore;

namespace World;

/// <summary>What can be made of what lies in the bag.</summary>
public sealed class Workshop(Resident player) : Feature(player)
{
    public List<Recipe> Recipes => World.Content.Get<List<Recipe>>("recipes");

    /// <summary>
    /// An index that matches nothing in the bag and an item that no recipe uses both lead to null,
    /// and so to an empty Info; of several matches, the first recipe in the list is taken.
    /// </summary>
    private S2C_GetItemCombineInfo Get(C2S_GetItemCombineInfo request) => new()
    {
        Info = Describe(State.Items.Find(item => item.Index == request.ItemIndex) is { } item ? Recipes.Find(recipe => recipe.Uses(item.ItemType, item.ID)) : null)
    };

    private S2C_GetItemCombineInfoByDstItem Get(C2S_GetItemCombineInfoByDstItem request) => new()
    {
        Info = Describe(Recipes.Find(recipe => recipe.Gives(request.ItemType, request.ItemID)))
    };

    /// <summary>The artifacts: mines and other players' mines give what they are made of.</summary>
    private S2C_GetMineProducts Get(C2S_GetMineProducts request) => new()
    {
        Items =
        [
            .. Recipes.Where(recipe => recipe.Result.ItemType == Item.Type.T_Halidom)
                .Select(recipe => ItemTemplateSet.Instance.getItemTemplate(recipe.Result.ItemType, recipe.Result.ItemID))
        ]
    };

    private S2C_ItemCombine Make(C2S_ItemCombine request)
    {
        // CombineID 1 is the recipe at position 0; 0 or a number past the end finds none.
        if (Recipes.ElementAtOrDefault(request.CombineID - 1) is not { } recipe)
            return new S2C_ItemCombine { Result = SysError.E_InvalidItem };
        if (State.Player.Level < recipe.Level)
            return new S2C_ItemCombine { Result = SysError.E_NoEnoughLevel };
        // Materials and gold go into one payment, and Grant is reached only when that returns
        // E_Ok.
        var result = Player.Pay([.. recipe.Of, new NReward(AttributeType.AT_Gold, recipe.Gold)]);
        if (result != SysError.E_Ok)
            return new S2C_ItemCombine { Result = result };
        Player.Grant(recipe.Result);
        if (recipe.Result.ItemType <= Item.Type.T_Halidom)
            Player.Count(recipe.Result.ItemType == Item.Type.T_Halidom ? Deed.ArtifactsMade : Deed.EquipmentMade);
        return new S2C_ItemCombine { Result = SysError.E_Ok, Reward = recipe.Result };
    }

    private ItemCombine.Info Describe(Recipe? recipe) => recipe is null ? new ItemCombine.Info() : new ItemCombine.Info
    {
        CombineID = Recipes.IndexOf(recipe) + 1,
        Level = recipe.Level,
        Gold = recipe.Gold,
        DstItemType = recipe.Result.ItemType,
        DstItemID = recipe.Result.ItemID,
        Materials = [.. recipe.Materials.Select(Describe)]
    };

    private MaterialInfo Describe(IReward material)
    {
        var info = Player.Describe(material);
        info.CanCombine = Recipes.Exists(recipe => recipe.Gives(material.ItemType, material.ItemID));
        info.LootMine = info.LootPillage = material.ItemType == Item.Type.T_Halidom;
        return info;
    }
}
