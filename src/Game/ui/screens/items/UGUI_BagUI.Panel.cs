/*
 * Shows the chosen item on the left page and decides which buttons it gets. `displayItemInfo` is
 * the one way in, both for a click and for a refreshed bag: it sets `mCurSelItem`, fills the texts
 * and the icon, and ends in `ShowButtons`. For fragments that also asks the server for a recipe,
 * whose answer is checked against `mCurSelItem`.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

// The chosen item, and what can be done with it.
public partial class UGUI_BagUI
{
    private const int LongName = 7;

    public UGUI_BaseTipsGrid mIconElement = null!;
    public Label mItemName = null!;
    public Label mItemNum = null!;
    public Label mDescLabel = null!;
    public Label mSellLabel = null!;
    public SceneObject mSellPricePart = null!;
    public SceneObject mUseBtn = null!;
    public SceneObject mUseTenBtn = null!;
    public SceneObject mSellBtn = null!;
    public SceneObject mDefaultDescPage = null!;

    private Label mUseTenText = null!;
    /// <summary>
    /// Null when the category on show is empty. Selling, combining and gifts all act on this item.
    /// </summary>
    private Item? mCurSelItem;

    public void displayItemInfo(Item item)
    {
        // Set before `ShowButtons` asks for the recipe, as an answer that doesn't fit the chosen
        // item is dropped.
        mCurSelItem = item;
        mLeftPage.SetActive(true);
        // A name of 8 characters or more gets the smaller size.
        mItemName.FontSize = checkIfLabelSizeNeedBeSmall(item.Name) ? 25 : 29;
        mItemName.Text = item.Name;
        mItemNum.Text = $"Amount: {item.Num}";
        mSellLabel.Text = $"{item.SellPrice:N0}";
        mDescLabel.Text = item.Description;
        // Relies on the order of the enum: types after `T_Halidom` show no attributes even if they
        // have some.
        if (item.ItemType <= T_Halidom && item.Attributes.Count > 0)
            mDescLabel.Text += "\n" + string.Concat(item.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value)));
        ShowIcon(mIconElement, item.Template);
        ShowButtons(item);
    }

    private static bool checkIfLabelSizeNeedBeSmall(string name) => name.Length > LongName;

    private static void ShowIcon(UGUI_BaseTipsGrid cell, ItemTemplate item)
    {
        // Fragments take their picture from the icons of heroes, everything else from those of
        // items.
        cell.SetIcon(item.ItemType == T_Fragment ? Global.HeroIconResourceDirectoryPrefix : Global.ItemIconResourceDirectoryPrefix, item.IconName);
        cell.SetQuality(item.Quality);
        cell.SetDividedQuality(item.Quality);
        cell.mEffect.SetActive(ItemLook.IsPiece(item));
    }

    /// <summary>
    /// Types not named here can be sold. Among materials, equipment shards and the blood stone
    /// can't.
    /// </summary>
    private static bool CanBeSold(Item item) => item.ItemType switch
    {
        T_Material => item.ID < FirstEquipmentShard && item.ID != Global.bloodStoneID,
        T_Halidom or T_Lottery or T_Gift or T_LotteryKey or T_SelectionGift or T_MonthCard => false,
        _ => true,
    };

    private void ShowButtons(Item item)
    {
        mUseBtn.SetActive(item.ItemType is T_Lottery or T_Gift or T_LotteryKey or T_SelectionGift or T_MonthCard);

        // Whatever takes a key is opened on a page of its own, one or ten at a time.
        mUseTenBtn.SetActive(item.Num > 1 && (item.ItemType == T_Gift || item.ItemType == T_Lottery && KeyOf(item.ID).ID == -1));
        // With 4 items the button reads "Use 4", with 25 "Use 10".
        mUseTenText.Text = $"Use {Math.Min(MostAtOnce, item.Num)}";
        mSellBtn.SetActive(CanBeSold(item));
        mSellPricePart.SetActive(CanBeSold(item));
        // A recipe that still uses the item is kept, so the page doesn't fall back to its plain
        // state at each refresh of the bag.
        if (mCurCombineInfo is null || !Uses(mCurCombineInfo, item))
            ForgetRecipe();
        if (CategoryOf(item) == TipsType.TT_Fragment)
            Client?.getItemCombineInfo(item.Index);
    }
}
