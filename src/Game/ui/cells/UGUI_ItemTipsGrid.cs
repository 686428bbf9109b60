using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An item, whether the player has it or not.</summary>
public class UGUI_ItemTipsGrid : UGUI_BaseTipsGrid
{
    public Label? mName;
    public Label? mNumber;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFragment;

    /// <summary>Covers the cell while there is none.</summary>
    public Image? mSpr;

    public Item.Type ItemType { get; private set; } = Item.Type.T_Unknown;

    public int ItemID { get; private set; } = -1;

    /// <summary>The key of the item in the bag; −1 for any of its kind.</summary>
    public int ItemIndex { get; private set; } = -1;

    public int ItemNum { get; set; }

    public void Attach(Item.Type inType, int inID, int itemIndex)
    {
        (ItemType, ItemID, ItemIndex) = (inType, inID, itemIndex);
        var item = ItemTemplateSet.Instance.getItemTemplate(inType, inID);
        mName.Show(item.Name);
        SetQuality(item.Quality);
        SetDividedQuality(item.Quality);
        SetIcon(inType == Item.Type.T_Fragment ? Global.HeroIconResourceDirectoryPrefix : ResourceDirectory, item.IconName);
        mFragment.SetActive(ItemLook.IsShard(item));
    }

    public void SetItemNumber(string txt)
    {
        ItemNum = int.TryParse(txt, CultureInfo.InvariantCulture, out var number) ? number : 0;
        mNumber.Show(txt);
    }
}
