/*
 * Runs the bag page, which sorts and pages the player's jewels, shows a tip for one of them and
 * asks to put jewels into slots or take them out. A click changes no slot by itself: the request
 * goes to the client, and onEquipJewel or onUnequipJewel hears the result and asks for fresh slots
 * and cards. The hero and the group of slots come from curSelectCardID and mCurSelectType, which
 * the whole class shares. The smelting page uses the same page arithmetic.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.JewelSystem;
using static ClientCore.SysError;

namespace Game;

// The jewels of the bag, which are dragged onto the slots above them and back.
public partial class UGUI_JewelUI
{
    private const int JewelsAPage = 27;
    private const float TipDistance = 180;

    private static readonly Refusals<SysError> wearing = new("System error")
    {
        [E_CannotSetMoreJewelSpecial] = "The gem slot can only be inlaid with one δ jewel or ε jewel",
        [E_NoEnoughLevel] = "Level is too low, cannot equip.",
    };

    public SceneObject mGemBagPage = null!;

    /// <summary>Copied for every slot.</summary>
    public SceneObject mCurGemElement = null!;

    /// <summary>Copied for every jewel.</summary>
    public SceneObject mBagGemElement = null!;
    public Label mBagPageText = null!;

    /// <summary>Says how the jewels are sorted.</summary>
    public Label mSortText = null!;
    public SceneObject mSortTemp = null!;

    /// <summary>Tells who has no jewels where to find some.</summary>
    public SceneObject mNoGems = null!;
    public Rect mGemBagTipPage = null!;
    public Image mGemBagTipBoard = null!;
    public Image mGemBagTipIcon = null!;
    public Label mGemBagTipName = null!;
    public Label mGemBagTipLevel = null!;
    public Label mGemBagTipAttri = null!;
    public Label mGemBagTipAttriDesc = null!;

    private int curBagPage;

    public void openGemBagPage()
    {
        mGemBagPage.SetActive(true);
        mSortTemp.SetActive(false);
        hideGemBagTip();
        updateCurDragSlot();
        updateGemBag(0);
    }

    public void onClickCloseGemBagPage() => mGemBagPage.SetActive(false);

    public void onClickOpenSort() => mSortTemp.SetActive(!mSortTemp.IsSwitchedOn);

    public void onClickSortByQuality() => Sort("By Quality");

    public void onClickSortByLevel() => Sort("By Level");

    public void onClickPrePage() => updateGemBag(curBagPage - 1);

    public void onClickNextPage() => updateGemBag(curBagPage + 1);

    /// <summary>Tells what a jewel gives, beside its cell.</summary>
    public void showGemBagTip(UGUI_JewelGemDragElement target, Item item)
    {
        var cell = target.Get<Rect>()!;
        var place = cell.PointToCanvas(cell.Area.Center);
        mGemBagTipPage.SetActive(true);
        // A cell at X -300 puts the tip at -120 and one at 300 puts it at 120, so the tip lies on
        // the side towards zero.
        mGemBagTipPage.Position = place + new Vector2(place.X < 0 ? TipDistance : -TipDistance, 0);
        mGemBagTipBoard.Show(ItemLook.FrameOf(item.Quality));
        mGemBagTipIcon.Show(ItemLook.IconOf(item.Template));
        mGemBagTipName.Text = NameOf(item, item.Star);
        mGemBagTipLevel.Text = $"level {item.EnchantLevel}";
        setAttriText(mGemBagTipAttri, item.Attributes);
        mGemBagTipAttriDesc.Text = string.Join('\n', LinesOf(item.Attributes));
    }

    public void hideGemBagTip() => mGemBagTipPage.SetActive(false);

    public void onClickEquipGem(int nIndex, int nSlotNum) => Client?.equipJewel(curSelectCardID, nIndex, mCurSelectType, nSlotNum);

    public void onClickUnequipGem(int nSlotIndex) => Client?.unequipJewel(curSelectCardID, mCurSelectType, nSlotIndex);

    public void onClickRemoveAllGem()
    {
        // Comparing with true also covers slots that are not told yet: without a group no question
        // is asked.
        if (Group?.Jewels.Exists(static slot => slot.item is not null) == true)
            Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = "Do you want to remove all Gems?", callback = onConfirmRemoveAll });
    }

    /// <summary>Puts a jewel into the first free slot.</summary>
    internal void Wear(Item jewel)
    {
        // FreeSlots leaves out filled slots and those above the hero's level, so no request goes
        // out for them.
        if (FreeSlots.FirstOrDefault() is { } slot)
            onClickEquipGem(jewel.Index, slot.SlotIndex);
        else
            Message.Instance.sendNotice("No slot is free.");
    }

    /// <summary>How many pages so many jewels need.</summary>
    internal static int PagesOf(int count, int size) => (count + size - 1) / size;

    /// <summary>
    /// Pages count from 0 in the code and from 1 on the label, so page 0 of 2 reads "1/2".
    /// </summary>
    private static string PageText(int page, int pages) => pages == 0 ? "0/0" : $"{page + 1}/{pages}";

    private void onConfirmRemoveAll(bool isClickOk, bool isSelect)
    {
        // A "no" loops over an empty list. After a "yes" every filled slot gets a request of its
        // own.
        foreach (var slot in isClickOk ? Group?.Jewels.Where(static slot => slot.item is not null) ?? [] : [])
            onClickUnequipGem(slot.SlotIndex);
    }

    [Hears]
    private void onEquipJewel(int cardID, int itemIndex, SlotType type, int pos, SysError result)
    {
        if (!wearing.Tell(result))
            ShowNewJewels(cardID);
    }

    [Hears]
    private void onUnequipJewel(int cardID, SlotType type, int pos, SysError result)
    {
        if (!wearing.Tell(result))
            ShowNewJewels(cardID);
    }

    /// <summary>
    /// Cards are asked for as well as slots, because the hero grid draws its hint from
    /// CanEquipJewel of the card. The answer about slots is dropped if another hero has been chosen
    /// meanwhile.
    /// </summary>
    private void ShowNewJewels(int cardID)
    {
        Client?.getCardJewelSlotInfo(cardID);
        ClientData.CardsData.getCards(true);
    }

    private void Sort(string order)
    {
        // The label also stores the order, so it must be set before updateGemBag reads it.
        mSortText.Text = order;
        mSortTemp.SetActive(false);
        updateGemBag(0);
    }

    private void updateCurDragSlot() => ShowSlots(mCurGemElement);

    private void updateGemBag(int nPage)
    {
        // The text is compared word for word with what onClickSortByQuality passes; any other text
        // sorts by level.
        var jewels = ClientData.BagData.jewelsList.Order(Comparer<Item>.Create(mSortText.Text == "By Quality" ? Item.SortJewelByQuality : Item.SortJewelByLevel)).ToList();
        var pages = PagesOf(jewels.Count, JewelsAPage);
        // With 28 jewels there are (28 + 26) / 27 = 2 pages, so a request for page 2 ends at 1,
        // the last. Math.Max keeps the upper bound at 0 for an empty bag, since Clamp throws when
        // it lies below the lower one.
        curBagPage = Math.Clamp(nPage, 0, Math.Max(0, pages - 1));
        mBagPageText.Text = PageText(curBagPage, pages);
        mNoGems.SetActive(jewels.Count == 0);
        UIManager.Instance.DisableAllChildElement(mBagGemElement.Parent!);
        foreach (var (i, jewel) in jewels.Skip(curBagPage * JewelsAPage).Take(JewelsAPage).Index())
            UIManager.Instance.AddChildElementByTemplete(mBagGemElement, $"{i}", reuse: true).Get<UGUI_JewelGemDragElement>()!.ShowJewel(jewel);
    }
}
