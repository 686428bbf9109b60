using ClientCore;
using Engine;

namespace Game;

/// <summary>All things of one sort that the player has, on heroes or in the bag, and the pages to work on the chosen one.</summary>
public abstract partial class GrowthWindow : UGUI_UIBase
{
    private static readonly string[] sortNames = ["Equipped", "Level", "Quality"];

    public RecycledList equipListScroll = null!;
    public Label mSortText = null!;

    /// <summary>The orders to choose from.</summary>
    public SceneObject mSortTemplate = null!;

    /// <summary>Seen while the player has no such things.</summary>
    public SceneObject mEmpty = null!;

    private List<ItemByHeroStruct> itemDict = [];
    private EquipSortType mSortType;

    /// <summary>The thing that is worked on, and its page. Both outlive the window, so that the way back leads to them.</summary>
    protected abstract Item? Chosen { get; set; }

    protected abstract int Page { get; set; }

    /// <summary>What is worn, with the id of the hero.</summary>
    protected abstract Dictionary<Item, int> Worn { get; }

    protected abstract IEnumerable<Item> Spare { get; }

    protected GrowthPages Pages => Get<GrowthPages>()!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.checkUIOpened(Object.Name);
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = Pages.mHead.Object.SiblingIndex;
        mSortTemplate.SetActive(false);
        Pages.Begin(WhileOpen, ShowChange);
        var known = Chosen?.Index;
        (Chosen, mSortType) = (null, EquipSortType.EST_Unknown);
        clickSortItemByType((int)EquipSortType.EST_Hero);
        SelectEquip(itemDict.Find(r => r.Item.Index == known).Item ?? itemDict.FirstOrDefault().Item);
        ClientData.CardsData.getCards(false);
    }

    public void clickSort() => mSortTemplate.SetActive(!mSortTemplate.IsSwitchedOn);

    public void clickSortItemByType(int nType)
    {
        mSortTemplate.SetActive(false);
        if (nType == (int)mSortType)
            return;
        mSortType = (EquipSortType)nType;
        mSortText.Text = sortNames[nType];
        OpenEquipPanel();
        equipListScroll.Refill(0);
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
        if (cell.EquipInfo is { } piece && piece.Index != Chosen?.Index)
            SelectEquip(piece);
    }

    /// <summary>For a tab.</summary>
    /// <returns>Whether another page is shown now.</returns>
    protected bool Turn(bool isOn, int page)
    {
        var hasTurned = Pages.Turn(isOn, page);
        Page = Pages.Chosen;
        return hasTurned;
    }

    /// <summary>The levels by which the best come first, the more important one first.</summary>
    protected virtual (int, int) LevelsOf(Item piece) => (piece.RefiningLevel, piece.EnchantLevel);

    /// <summary>Pieces may have come or been used up. The order stays while the player works on one of them.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    private void ShowRest()
    {
        if (ClientData.CardsData.IsLoading() || Sort(mSortType).Count == itemDict.Count)
            return;
        OpenEquipPanel();
        if (Chosen is null)
            SelectEquip(itemDict.FirstOrDefault().Item);
    }

    private List<ItemByHeroStruct> Sort(EquipSortType order)
    {
        var worn = Worn.Select(static w => new ItemByHeroStruct(w.Key, w.Value));
        var free = Spare.Select(static i => new ItemByHeroStruct(i, -1));
        return order switch
        {
            EquipSortType.EST_Hero => [.. Best(worn).ThenBy(static r => r.ID), .. Best(free).ThenBy(static r => r.Item.ID)],
            EquipSortType.EST_Level => Sorted(Item.SortItemByLevel),
            _ => Sorted(Item.SortItemByQuality),
        };

        IOrderedEnumerable<ItemByHeroStruct> Best(IEnumerable<ItemByHeroStruct> rows) => rows.OrderByDescending(static r => r.Item.Quality)
            .ThenByDescending(static r => r.Item.Star).ThenByDescending(r => LevelsOf(r.Item));

        List<ItemByHeroStruct> Sorted(Comparison<Item> comparison) =>
            [.. free.Concat(worn).Order(Comparer<ItemByHeroStruct>.Create((a, b) => comparison(a.Item, b.Item)))];
    }

    private void onItemScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_EquipGrid>()!;
        var piece = itemDict[index].Item;
        cell.Attach(OwnedItems.Find(piece.Index) ?? piece, OwnedItems.WearerOf(piece.Index)?.ID ?? -1);
        cell.mSelectImg.SetActive(piece.Index == Chosen?.Index);
    }

    private void SelectEquip(Item? piece)
    {
        Chosen = piece;
        Pages.Work(piece, Page);
        Page = Pages.Chosen;
    }

    private void ShowChange()
    {
        Chosen = Pages.Piece;
        equipListScroll.Refill();
    }

    /// <param name="ID">The hero who wears the piece, or -1.</param>
    private readonly record struct ItemByHeroStruct(Item Item, int ID);
}
