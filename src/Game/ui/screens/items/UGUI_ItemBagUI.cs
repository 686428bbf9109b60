/*
 * Lists the equipment in the bag that fits the current slot and has the pressed piece put on. Hero
 * and slot are read from the static fields of UGUI_FormationMainUI. A press stores the piece in
 * curSelItem and sends the request; onEquipItem tells a refusal or asks for the hero anew, and
 * ShowWearer leaves the window once a hero arrives who wears the piece. While curSelItem is set a
 * change is pending; both handlers do nothing without it.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>What fits an equipment slot of a hero, best first. What is pressed is put on.</summary>
public sealed partial class UGUI_ItemBagUI : UGUI_UIBase
{
    internal static readonly Refusals<SysError> refusals = new("System error")
    {
        [E_InvalidItem] = "Equipment type error, cannot equip.",
        [E_NoEnoughLevel] = "Level is too low, cannot equip.",
    };

    public RecycledList mScrollRect = null!;

    /// <summary>What the hero has there now. A new piece of a better kind may be weaker until it is enhanced as well.</summary>
    public Label mWorn = null!;

    private List<Item> CurrentItemList = [];
    /// <summary>
    /// Set by a press, cleared by a refusal, by the hero's arrival and on opening.
    /// </summary>
    private Item? curSelItem;

    private static Item? Worn =>
        TeamWindow.WornBy(ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mCurrentCardIndex), UGUI_FormationMainUI.mCurrnetEquipSlotIndex);

    public override void OpenWindow()
    {
        base.OpenWindow();
        curSelItem = null;
        ShowItems();
        GuideStepBase.TryComplete("GuideStep5.TryCompleteStep6");
    }

    public void onClickEquipItem(UGUI_ItemGridInfo cell)
    {
        if (cell.mItem is not { } item)
            return;
        GuideStepBase.TryComplete("GuideStep5.TryCompleteStep7");
        curSelItem = item;
        GameUpdate.Instance.Client?.equipItem(item.Index, UGUI_FormationMainUI.mCurrentCardIndex, UGUI_FormationMainUI.mCurrnetEquipSlotIndex);
    }

    [Hears]
    public void onEquipItem(SysError result)
    {
        // Without a pressed piece the reply does not belong to a choice made in this window.
        if (curSelItem is not { } item)
            return;
        if (refusals.Tell(result))
        {
            curSelItem = null;
            return;
        }

        AudioManager.Instance.playEquipAudio();
        // Has to stand before the hero is asked for anew, since Worn would then give the new piece
        // and there would be nothing to compare.
        Gains.TellWorn([Worn], [item]);
        ClientData.CardsData.getCard(UGUI_FormationMainUI.mCurrentCardIndex, true);
    }

    /// <summary>Leads back once the hero has come with the piece, so that he is seen with it at once.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCard))]
    private void ShowWearer(Card hero)
    {
        // Other heroes may arrive too, or this one without the piece. The index is compared, not
        // the object, as the slots can hold another instance of the same item.
        if (curSelItem is not { } item || hero.Equipments.Values.All(slot => slot.item?.Index != item.Index))
            return;
        curSelItem = null;
        // Must come before the window is left, so that the details open with the new piece; owner
        // and page stay as they were.
        WayBack.Current.Change(new UGUI_ItemDetailUI.Arguments { mCurrentEquipInfo = item, mItemOwner = UGUI_ItemDetailUI.mItemOwner, defaultSubIndex = UGUI_ItemDetailUI.defaultSubIndex });
        onClickClose();
        GuideStepBase.TryComplete("GuideVemtRefine.TryCompleteStep2Ex");
    }

    public void onClickClose() => LeadBack();

    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void ShowItems()
    {
        // FindAll builds a new list, so the sort below leaves the order of the bag itself alone.
        CurrentItemList = ClientData.BagData.equipList.FindAll(static i => UGUI_FormationMainUI.Takes(UGUI_FormationMainUI.mCurrnetEquipSlotIndex, i));
        CurrentItemList.Sort(Item.SortItemByQuality);
        mWorn.Text = Worn is { } worn
            ? $"Worn now: {worn.Name} Lv.{worn.EnchantLevel}  {string.Join("  ", worn.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value).Trim()))}"
            : "";
        UIManager.Instance.Fill(mScrollRect, CurrentItemList, static (UGUI_ItemGridInfo cell, Item item) => cell.setItem(item));
    }
}
