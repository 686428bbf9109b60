using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An item, whether the player has it or not. Where <see cref="needShowTips"/> is set, it tells more while it is held.</summary>
public class UGUI_ItemTipsGrid : UGUI_BaseTipsGrid, IPress
{
    private const int LongDescription = 9;

    public Label? mDesc;
    public Label? mName;
    public Label? mNumber;

    /// <summary>A second name, for windows that write one.</summary>
    public Label? mHalidomName;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFragment;

    /// <summary>Covers the cell while there is none.</summary>
    public Image? mSpr;

    /// <summary>What loses its colour with <see cref="fadeMyShowImages"/>.</summary>
    public List<Image> mNeedControlFadeImages = [];

    public bool needShowTips;

    /// <summary>For windows where several cells can be chosen.</summary>
    public bool JewelSelFlag { get; set; }

    /// <summary>The place in a list.</summary>
    public int mIndex { get; set; } = -1;

    public Item? mItem { get; set; }

    public Item.Type ItemType { get; private set; } = Item.Type.T_Unknown;

    public int ItemID { get; private set; } = -1;

    /// <summary>The key of the item in the bag; −1 for any of its kind.</summary>
    public int ItemIndex { get; private set; } = -1;

    public int ItemNum { get; set; }

    public void Attach(Item.Type inType, int inID, int itemIndex)
    {
        var item = Find(inType, inID, itemIndex);
        mName.Show(item.Name);
        SetQuality(item.Quality);
        SetDividedQuality(item.Quality);
        SetIcon(inType == Item.Type.T_Fragment ? Global.HeroIconResourceDirectoryPrefix : ResourceDirectory, item.IconName);
    }

    /// <summary>Shows an item with a count behind its name.</summary>
    public void Attach(Item.Type inType, int inID, int itemNum, int itemIndex)
    {
        var item = Find(inType, inID, itemIndex);
        mName.Show($"{item.Name} x{itemNum}");
        SetQuality(item.Quality);
        SetIcon(item.IconName);
    }

    /// <summary>Shows an item with its description.</summary>
    /// <param name="needFadeIconWhenNotOwn">Takes the colour out of the icon while the player has none.</param>
    public void AttachDirectly(ItemTemplate? itemTemplete, bool needFadeIconWhenNotOwn, int ownNum)
    {
        if (itemTemplete is not { } item)
            return;
        (ItemType, ItemID) = (item.ItemType, item.ID);
        mName.Show(UIManager.Instance.setTextColor(item.Quality, item.Name));
        SetDereQuality(item.Quality);
        SetIcon(item.IconName);
        SetFragment(Item.Type.T_Material, item.ID);
        mDesc?.FontSize = item.Description.Length < LongDescription ? 26 : 20;
        SetDesc(item.Description);
        if (!needFadeIconWhenNotOwn)
            return;
        ItemNum = ownNum;
        mIcon?.Look = ownNum == 0 ? Looks.Grey : null;
    }

    /// <summary>Shows the round frame of a quality; none below 1.</summary>
    public void SetDereQuality(int quality) => mQualityImage.Show(ItemLook.FrameOf(quality));

    public void SetItemName(string txt) => mName.Show(txt);

    public void SetDesc(string txt) => mDesc.Show(txt);

    public void SetItemNumber(string txt)
    {
        ItemNum = int.TryParse(txt, CultureInfo.InvariantCulture, out var number) ? number : 0;
        mNumber.Show(txt);
    }

    public void SetFragment(Item.Type itemType, int itemID) => mFragment.SetActive(ItemLook.IsShard(itemType, itemID));

    public void Clear()
    {
        ClearBase();
        (ItemType, ItemID, mItem) = (Item.Type.T_Unknown, -1, null);
        SetDesc("");
        SetItemName("");
        mNumber.Show("");
    }

    public void fadeMyShowImages() => mNeedControlFadeImages.ForEach(UIManager.Instance.FadeImageColor);

    public void reductShowImages() => mNeedControlFadeImages.ForEach(UIManager.Instance.ReductionImageColor);

    public void OnPointerDown(Pointer pointer)
    {
        if (needShowTips)
            Message.Instance.SendItemTipsBox(this, ItemTemplateSet.Instance.getItemTemplate(ItemType, ItemID), Object.Position);
    }

    public void OnPointerUp(Pointer pointer) => CloseTips();

    public void OnPointerCancel(Pointer pointer) => CloseTips();

    private ItemTemplate Find(Item.Type type, int id, int index)
    {
        (ItemType, ItemID, ItemIndex) = (type, id, index);
        SetFragment(type, id);
        return ItemTemplateSet.Instance.getItemTemplate(type, id);
    }

    private void CloseTips()
    {
        if (needShowTips)
            Message.Instance.CloseITemTipsBox(this);
    }
}
