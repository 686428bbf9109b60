/*
 * Lists worn and spare equipment and keeps track of the chosen piece. Sort builds the rows,
 * OpenEquipPanel hands them to the recycled list, and onItemScrollCallback fills a cell whenever
 * the list asks for one. A click goes through SelectEquip to Pages, which decides the page. News
 * of heroes or of the bag reaches ShowRest, which rebuilds the rows only if their number has
 * changed.
 */
using ClientCore;
using Engine;

namespace Game;

// The list of all pieces.
public partial class UGUI_HeroEquipBagUI
{
    /// <summary>
    /// Indexed by the number of an EquipSortType, so the order must match that enum.
    /// </summary>
    private static readonly string[] sortNames = ["Equipped", "Level", "Quality"];

    public RecycledList equipListScroll = null!;
    public Label mSortText = null!;

    /// <summary>The orders to choose from.</summary>
    public SceneObject mSortTemplate = null!;

    /// <summary>Seen while the player has no equipment.</summary>
    public SceneObject mEmpty = null!;

    private List<ItemByHeroStruct> itemDict = [];
    private EquipSortType mSortType;

    public void clickSort() => mSortTemplate.SetActive(!mSortTemplate.IsSwitchedOn);

    public void clickSortItemByType(int nType)
    {
        mSortTemplate.SetActive(false);
        // The order in use only closes the menu; the rows are not sorted again.
        if (nType == (int)mSortType)
            return;
        mSortType = (EquipSortType)nType;
        mSortText.Text = sortNames[nType];
        OpenEquipPanel();
    }

    public void OpenEquipPanel()
    {
        itemDict = Sort(mSortType);
        mEmpty.SetActive(itemDict.Count == 0);
        equipListScroll.Count = itemDict.Count;
        equipListScroll.Fill = onItemScrollCallback;
        equipListScroll.Refill();
    }

    public void ClickSelectEquip(UGUI_EquipGrid cell)
    {
        if (cell.EquipInfo is { } piece && piece.Index != currentSelectItem?.Index)
            SelectEquip(piece);
    }

    /// <summary>What heroes wear may have changed since the window opened with what was known.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards) => ShowRest();

    /// <summary>Spare pieces may have been used up. The order stays while the player works on one of them.</summary>
    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void ShowRest()
    {
        // While heroes load, the worn pieces may be incomplete, so it waits. Then 12 rows against
        // 12 leave the list alone, and 11 against 12 rebuild it.
        if (ClientData.CardsData.IsLoading() || Sort(mSortType).Count == itemDict.Count)
            return;
        OpenEquipPanel();
        // An empty list yields a default row whose Item is null, so SelectEquip must accept null.
        if (currentSelectItem is null)
            SelectEquip(itemDict.FirstOrDefault().Item);
    }

    private static List<ItemByHeroStruct> Sort(EquipSortType order)
    {
        var worn = ClientData.CardsData.GetEquipAttachCardID().Select(static w => new ItemByHeroStruct(w.Key, w.Value));
        var free = ClientData.BagData.equipList.Where(static i => i.ItemType != Item.Type.T_Halidom).Select(static i => new ItemByHeroStruct(i, -1));
        return order switch
        {
            EquipSortType.EST_Hero => [.. Best(worn).ThenBy(static r => r.ID), .. Best(free).ThenBy(static r => r.Item.ID)],
            EquipSortType.EST_Level => Sorted(Item.SortItemByLevel),
            _ => Sorted(Item.SortItemByQuality),
        };

        // Quality outweighs all else: a piece of quality 4 without stars comes before one of
        // quality 3 with five.
        static IOrderedEnumerable<ItemByHeroStruct> Best(IEnumerable<ItemByHeroStruct> rows) => rows.OrderByDescending(static r => r.Item.Quality)
            .ThenByDescending(static r => r.Item.Star).ThenByDescending(static r => r.Item.RefiningLevel).ThenByDescending(static r => r.Item.EnchantLevel);

        // The sort is stable: where the comparison finds two pieces equal, the free one stays
        // before the worn one.
        List<ItemByHeroStruct> Sorted(Comparison<Item> comparison) =>
            [.. free.Concat(worn).Order(Comparer<ItemByHeroStruct>.Create((a, b) => comparison(a.Item, b.Item)))];
    }

    private void onItemScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_EquipGrid>()!;
        var (piece, hero) = itemDict[index];
        // The row may hold an Item from before a change, so the present one is looked up by index,
        // with the row's own as a fallback.
        cell.Attach(OwnedItems.Find(piece.Index) ?? piece, hero);
        // Cells are reused for other rows, so the mark must be set both on and off.
        cell.mSelectImg.SetActive(piece.Index == currentSelectItem?.Index);
    }

    private void SelectEquip(Item? piece)
    {
        currentSelectItem = piece;
        Pages.Work(piece, defaultSubIndex);
        // Read back from Pages, as the page passed in is only a wish. The answer handlers compare
        // with this value.
        defaultSubIndex = Pages.Chosen;
    }

    private void ShowChange()
    {
        // The choice is taken over from Pages. The cells are redrawn to move the mark, while
        // itemDict and its order stay.
        currentSelectItem = Pages.Piece;
        equipListScroll.Redraw();
    }

    /// <param name="ID">The hero who wears the piece, or -1.</param>
    private readonly record struct ItemByHeroStruct(Item Item, int ID);
}
