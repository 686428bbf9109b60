/*
 * Shows a material in a cell, with the owned and needed numbers. Both forms of Attach first let
 * ShowItem find the template and fill the cell, and only then keep their source and write the
 * numbers. SetNumber can also be called alone to renew the numbers.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A material, with how many the player has and needs.</summary>
public sealed class UGUI_HeroMaterialGridInfo : UGUI_BaseTipsGrid
{
    private const string Enough = "#3cff00";
    private const string TooFew = "#ff6a50";

    public Label? number;

    /// <summary>Tells shards from the piece whose icon they have.</summary>
    public Image? fragment;

    public string materialName { get; private set; } = "";

    public MaterialInfo? materialInfo { get; private set; }

    public IReward? ireward { get; private set; }

    public void Attach(MaterialInfo info)
    {
        if (!ShowItem(info.ItemType, info.ItemID, ResourceDirectory))
            return;
        materialInfo = info;
        SetNumber(info);
    }

    public void Attach(IReward ire)
    {
        // Only the folder of the icon differs by type: a T_Fragment takes its picture from the
        // hero icons.
        if (!ShowItem(ire.ItemType, ire.ItemID, ire.ItemType == Item.Type.T_Fragment ? Global.HeroIconResourceDirectoryPrefix : ResourceDirectory))
            return;
        ireward = ire;
        SetNumber(ire);
    }

    /// <summary>
    /// Owning 3 of 5 writes the 3 in the TooFew colour before "/5"; 5 of 5 uses Enough. A need of 0
    /// or less empties the label.
    /// </summary>
    public void SetNumber(MaterialInfo info) => SetNumber(info.ItemNumOwned, info.ItemNum);

    public void SetNumber(IReward ire) => SetNumber(ire.ItemNumOwned, ire.ItemNum);

    public void Clear()
    {
        ClearBase();
        number.Show("");
        fragment.SetActive(false);
    }

    /// <summary>What nobody asks for has no number.</summary>
    private void SetNumber(int owned, int needed) => number.Show(needed > 0 ? $"<color={(owned >= needed ? Enough : TooFew)}>{owned}</color>/{needed}" : "");

    private bool ShowItem(Item.Type type, int id, string folder)
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(type, id);
        // Leaving before the first change keeps the former content of the cell whole when the item
        // is unknown.
        if (item.ID == -1)
            return false;
        materialName = item.Name;
        Get<UGUI_ClickItem>()?.mItem = item;
        SetDividedQuality(item.Quality);
        SetIcon(folder, item.IconName);
        fragment.SetActive(ItemLook.IsShard(item));
        return true;
    }
}
