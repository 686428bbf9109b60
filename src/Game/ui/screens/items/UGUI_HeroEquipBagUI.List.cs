using ClientCore;
using Engine;

namespace Game;

// The list of all pieces.
public partial class UGUI_HeroEquipBagUI
{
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
        if (nType == (int)mSortType)
            return;
        mSortType = (EquipSortType)nType;
        mSortText.Text = sortNames[nType];
        OpenEquipPanel();
    }

    /// <summary>Makes the list anew; without a chosen piece the first one is chosen.</summary>
    public void OpenEquipPanel()
    {
        itemDict = Sort(mSortType);
        mEmpty.SetActive(itemDict.Count == 0);
        equipListScroll.Count = itemDict.Count;
        equipListScroll.Fill = onItemScrollCallback;
        equipListScroll.Refill();
        if (itemDict.Count == 0)
            currentSelectItem = null;
        else if (currentSelectItem is null)
            SelectEquip(itemDict[0].Item);
    }

    public void ClickSelectEquip(UGUI_EquipGrid cell)
    {
        if (cell.EquipInfo is { } piece && piece.Index != currentSelectItem?.Index)
            SelectEquip(piece);
    }

    /// <summary>What heroes wear may have changed since the window opened with what was known.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards)
    {
        OpenEquipPanel();
        updateCurSelectEquip();
    }

    private static Card? WearerOf(Item piece) =>
        ClientData.CardsData.Cards.Find(c => c.Equipments.Values.Any(e => e.item?.Index == piece.Index));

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

        static IOrderedEnumerable<ItemByHeroStruct> Best(IEnumerable<ItemByHeroStruct> rows) => rows.OrderByDescending(static r => r.Item.Quality)
            .ThenByDescending(static r => r.Item.Star).ThenByDescending(static r => r.Item.RefiningLevel).ThenByDescending(static r => r.Item.EnchantLevel);

        List<ItemByHeroStruct> Sorted(Comparison<Item> comparison) =>
            [.. free.Concat(worn).Order(Comparer<ItemByHeroStruct>.Create((a, b) => comparison(a.Item, b.Item)))];
    }

    private void onItemScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_EquipGrid>()!;
        cell.Attach(itemDict[index].Item, itemDict[index].ID);
        cell.mSelectImg.SetActive(itemDict[index].Item.Index == currentSelectItem?.Index);
    }

    private void SelectEquip(Item piece)
    {
        currentSelectItem = piece;
        equipListScroll.Redraw();
        mStarUpEffect.SetActive(false);
        ShowPiece();
        Client?.getEquipUpgradeStarInfo(piece.Index);
        SelectPanelType(defaultSubIndex);
    }

    /// <summary>Shows what became of the chosen piece. Its hero may have come anew from the server meanwhile, with all that they wear.</summary>
    private void updateCurSelectEquip()
    {
        if (currentSelectItem is not { } old)
            return;
        currentSelectItem = ClientData.BagData.GetItemInBagByIndex(old.Index)
            ?? WearerOf(old)?.Equipments.Values.First(e => e.item?.Index == old.Index).item ?? old;
        var place = itemDict.FindIndex(r => r.Item.Index == old.Index);
        if (place >= 0)
            itemDict[place] = itemDict[place] with { Item = currentSelectItem };
        equipListScroll.Redraw();
        ShowPiece();
    }

    /// <param name="ID">The hero who wears the piece, or -1.</param>
    private readonly record struct ItemByHeroStruct(Item Item, int ID);
}
