/*
 * Shows an item in a cell and opens a detail panel while the cell is held. Two items are in play:
 * Attach fills the cell and sets ItemType, ItemID and ItemIndex, while the panel reads thisType
 * and thisId. Pressing fills the panel, fits it to its text and then places it, in that order,
 * because each step needs the result of the one before. Release, cancel, pointer exit and
 * disabling the cell close it again.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An item that tells more while it is held. Which one its panel is about stands in the template.</summary>
public class UGUI_dungeonTips : UGUI_BaseTipsGrid, IPress, IHover
{
    /// <summary>The mark of a hero's shards.</summary>
    public Image? mFragment;
    public Label? mName;
    public Label? mDesc;
    public Label? mNumber;

    public Item.Type thisType;
    public int thisId;

    public Rect? mDetailPanel;
    public UGUI_BaseTipsGrid mTipsShowItem = null!;
    public Label mTipItemName = null!;
    public Label mDescripText = null!;

    /// <summary>How many of it the player has.</summary>
    public Label? tipsMaterialsNumberText;
    public Vector2 tipsOriginalSize = new(289, 156);

    /// <summary>Puts the panel beside the cell, <see cref="detailPanelPositionOffset"/> away from its middle.</summary>
    public bool needTipsChangePosition = true;
    public Vector3 detailPanelPositionOffset = new(70, 70, 0);

    /// <summary>The item that the cell itself shows, and its place in a list.</summary>
    public Item.Type ItemType { get; private set; } = Item.Type.T_Unknown;

    public int ItemID { get; private set; } = -1;

    public int ItemIndex { get; private set; } = -1;

    public void Attach(Item.Type inType, int inID, int itemIndex) => Attach(inType, inID, itemIndex, "");

    /// <summary>
    /// The count comes before the index here, but the private overload takes the index first. A
    /// count of 3 puts "x3" right behind the name.
    /// </summary>
    public void Attach(Item.Type inType, int inID, int itemNum, int itemIndex) => Attach(inType, inID, itemIndex, $"x{itemNum}");

    public void SetItemName(string txt) => mName.Show(txt);

    public void SetDesc(string txt) => mDesc.Show(txt);

    public void SetItemNumber(string txt) => mNumber.Show(txt);

    public void SetFragment(Item.Type itemType) => mFragment.SetActive(itemType == Item.Type.T_Fragment);

    public void Clear()
    {
        ClearBase();
        (ItemType, ItemID) = (Item.Type.T_Unknown, -1);
        SetItemName("");
        SetDesc("");
        SetItemNumber("");
    }

    public void OnPointerDown(Pointer pointer)
    {
        // A template without a panel is still a working cell; it only has nothing to open.
        if (mDetailPanel is null)
            return;
        ShowTips();
        // Must follow ShowTips, since the description is written there and the panel is fitted to
        // it. PutBeside then gets the new size.
        UGUI_ItemTips.Fit(mDetailPanel, tipsOriginalSize, mDescripText);
        if (needTipsChangePosition)
            UGUI_ItemTips.PutBeside(Object, mDetailPanel.Object, mDetailPanel.Size, detailPanelPositionOffset);
    }

    public void OnPointerUp(Pointer pointer) => HideTips();

    public void OnPointerCancel(Pointer pointer) => HideTips();

    public void OnPointerEnter(Pointer pointer)
    {
    }

    public void OnPointerExit(Pointer pointer) => HideTips();

    protected override void ShowTips()
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(thisType, thisId);
        // For an unknown item the panel is neither switched on nor filled.
        if (item.ID == -1)
            return;
        mDetailPanel.SetActive(true);
        mTipsShowItem.mIcon.Show(ItemLook.IconOf(item));
        mTipsShowItem.SetQuality(item.Quality);
        mTipsShowItem.SetDividedQuality(item.Quality);
        mTipItemName.Text = Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Name);
        mDescripText.Text = Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Description);
        // Sets the mark on the cell itself, going by the panel's item, so it replaces what Attach
        // had set from the cell's item.
        SetFragment(thisType);
        tipsMaterialsNumberText.Show($"{ClientData.BagData.GetStuffNumInBag(thisType, thisId)}");
    }

    protected override void OnDisable() => HideTips();

    private void HideTips() => mDetailPanel.SetActive(false);

    private void Attach(Item.Type type, int id, int index, string count)
    {
        (ItemType, ItemID, ItemIndex) = (type, id, index);
        var item = ItemTemplateSet.Instance.getItemTemplate(type, id);
        // The three properties have already changed by now, so for an unknown item they hold the
        // new ids while the name, icon and frame stay as they were.
        if (item.ID == -1)
            return;
        SetItemName(item.Name + count);
        SetQuality(item.Quality);
        SetIcon(type == Item.Type.T_Fragment ? Global.HeroIconResourceDirectoryPrefix : ResourceDirectory, item.IconName);
        SetFragment(type);
    }
}
