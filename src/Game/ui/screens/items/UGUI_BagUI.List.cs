/*
 * Sorts the bag into categories and shows one of them as a scrolling list. Each change of the bag
 * goes through `OnGetBag`, which rebuilds `mItemDict`, then through `selTips` to `displayBag`,
 * which fills `itemList` in the order of display and settles which item is chosen. The scroll list
 * draws its cells from `itemList` by index, so it must be refilled whenever that list or the
 * choice changes.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

// The categories and their items.
public partial class UGUI_BagUI
{
    /// <summary>
    /// Divides `T_Material` by ID: lower IDs are plain materials, this one and higher are listed as
    /// fragments and can't be sold.
    /// </summary>
    private const int FirstEquipmentShard = 10000000;

    /// <summary>
    /// The keys are the names of the toggle objects in the scene; `OnSelectTips` throws if a toggle
    /// has a name that isn't here.
    /// </summary>
    private static readonly Dictionary<string, TipsType> categories = new()
    {
        ["allTip"] = TipsType.TT_All,
        ["materialTip"] = TipsType.TT_Material,
        ["fragmentTip"] = TipsType.TT_Fragment,
        ["useItemTip"] = TipsType.TT_Use,
    };

    public Toggle[] mTipsToggle = null!;
    public Toggle t_all = null!;
    public RecycledList mScrollRect = null!;

    /// <summary>Seen while there is nothing of the category.</summary>
    public SceneObject mEmpty = null!;

    /// <summary>
    /// An item stands in two lists, that of all and that of its category.
    /// </summary>
    private readonly Dictionary<TipsType, List<Item>> mItemDict = [];
    private readonly List<Item> itemList = [];
    private TipsType mTipsType;

    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    public void onBagDataChanged() => OnGetBag(ClientData.BagData.GetAllItems());

    public void OnGetBag(List<Item> items)
    {
        mItemDict.Clear();
        foreach (var item in items)
        {
            // Items without a category appear nowhere in the bag, not even under all.
            if (CategoryOf(item) is not { } category)
                continue;
            ListOf(TipsType.TT_All).Add(item);
            ListOf(category).Add(item);
        }

        ListOf(TipsType.TT_All).Sort(Item.SortItemByQualityAndType);
        // Fragments go by falling quality; materials and usable items keep the order of the bag.
        mItemDict[TipsType.TT_Fragment] = [.. ListOf(TipsType.TT_Fragment).OrderByDescending(static i => i.Quality)];
        // While the lottery page is open the offer isn't made and `hasShowAutoSell` stays false,
        // so the next change of the bag tries again.
        if (autoSellPage.Treasures.Count > 0 && !hasShowAutoSell)
            showNoticeAutoSell();
        selTips(mTipsType);
    }

    public void selTips(TipsType type)
    {
        mTipsType = type;
        displayBag();
    }

    /// <summary>Shows the items of the category; those that can be opened or combined now come first.</summary>
    public void displayBag()
    {
        // Must be read before `itemList` is cleared. If the chosen item at place 4 of 5 is used
        // up, the place is clamped to 3, the new last one. An empty list gives no choice and hides
        // the left page.
        var (chosen, place) = (mCurSelItem, mCurSelItem is null ? 0 : itemList.IndexOf(mCurSelItem));
        itemList.Clear();
        // Ready items are put in at the front one by one, which reverses them: from a, B, c, D
        // with B and D ready comes D, B, a, c.
        foreach (var item in ListOf(mTipsType))
            itemList.Insert(IsBox(item) || item.ItemType == T_MonthCard || CanBeCombined(item) ? 0 : itemList.Count, item);
        mEmpty.SetActive(itemList.Count == 0);

        // After the last one of an item comes its neighbour.
        mCurSelItem = itemList.Find(i => i.ItemType == chosen?.ItemType && i.ID == chosen.ID)
            ?? itemList.ElementAtOrDefault(Math.Clamp(place, 0, Math.Max(0, itemList.Count - 1)));
        if (mCurSelItem is null)
            mLeftPage.SetActive(false);
        else
            displayItemInfo(mCurSelItem);

        mScrollRect.Count = itemList.Count;
        mScrollRect.Fill = onBagScrollCallback;
        mScrollRect.Refill();
    }

    public void OnClickItem(UGUI_ItemTipsGrid cell)
    {
        if (cell.mItem is not { } item)
            return;
        displayItemInfo(item);
        // Draws the cells again so that the mark moves to the item just chosen.
        mScrollRect.Refill();
    }

    public void OnSelectTips(bool isOn)
    {
        // The toggle that goes off reports too; only the one that goes on counts.
        if (!isOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        var category = categories[mTipsToggle.First(static t => t.IsOn).Object.Name];
        if (category == mTipsType)
            return;
        // With no former choice, `displayBag` takes the first item of the new category.
        mCurSelItem = null;
        selTips(category);
        mScrollRect.Refill(0);
    }

    /// <summary>
    /// Null keeps an item out of the bag. Artifacts count as fragments unless their ID ends in 0 or
    /// they are energy cells: 8001003 is listed, while 8001010 and 8001008 aren't.
    /// </summary>
    private static TipsType? CategoryOf(Item item) => item.ItemType switch
    {
        T_Experience or T_Lottery or T_LotteryKey or T_Gift or T_SelectionGift or T_MonthCard => TipsType.TT_Use,
        T_Halidom => item.ID % 10 != 0 && !IsEnergyCell(item) ? TipsType.TT_Fragment : null,
        T_Material => item.ID < FirstEquipmentShard ? TipsType.TT_Material : TipsType.TT_Fragment,
        _ => null,
    };

    /// <summary>What other artifacts are fed with.</summary>
    private static bool IsEnergyCell(Item item) => item is { ItemType: T_Halidom, ID: 8001008 or 8001009 or 8001010 };

    private static bool IsBox(Item item) => item.ItemType is T_Lottery or T_Gift or T_SelectionGift;

    /// <summary>
    /// A need of -1 means that the item isn't combined. With a need of 20, 19 pieces don't suffice
    /// and 20 do.
    /// </summary>
    private static bool CanBeCombined(Item item) =>
        item is { CombineNeedNum: not -1, CanCombine: true } && item.ItemType != T_Halidom && item.Num >= item.CombineNeedNum;

    private void onBagScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_ItemTipsGrid>()!;
        var item = itemList[index];
        (cell.mIndex, cell.mItem) = (index, item);
        cell.Attach(item.ItemType, item.ID, -1);
        cell.mFragment.SetActive(ItemLook.IsPiece(item.Template));
        // Pieces show what is there against what is needed, such as 12/20; artifacts and items
        // without a need show the plain amount.
        cell.SetItemNumber(item.CombineNeedNum == -1 || item.ItemType == T_Halidom ? $"{item.Num}" : $"{item.Num}/{item.CombineNeedNum}");
        cell.mPointImage.SetActive(item == mCurSelItem);
        cell.mStartTemplete?.SetActive(IsBox(item) || CanBeCombined(item));
    }

    /// <summary>
    /// Creates the list on first use, so a category without items gives an empty list instead of
    /// failing.
    /// </summary>
    private List<Item> ListOf(TipsType type)
    {
        if (!mItemDict.TryGetValue(type, out var items))
            mItemDict[type] = items = [];
        return items;
    }
}
