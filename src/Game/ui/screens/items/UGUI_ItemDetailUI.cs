/*
 * Shows the slots of one hero with the pages to work on the piece in the current slot, and leads
 * on to changing it. The slot and the hero's index live in static fields of UGUI_FormationMainUI,
 * so other windows see the same choice. Choose sets slot and piece and redraws everything through
 * displayUI, which hands the piece to GrowthPages; Draw follows data changes and redraws only the
 * slots unless the piece itself has changed. ShowChange is the callback through which the pages
 * report back.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>A piece that a hero wears, beside all that the hero wears: to be worked on, changed or taken off.</summary>
public sealed partial class UGUI_ItemDetailUI : UGUI_UIBase
{
    /// <summary>
    /// Slots from this one on hold artifacts and open only if the feature gate lets the player
    /// pass.
    /// </summary>
    private const int FirstArtifact = 4;

    /// <summary>Whose slots these are.</summary>
    public UGUI_BaseHeroTipsGrid mWearer = null!;

    /// <summary>One a slot.</summary>
    public UGUI_EquipTipsGrid[] mEquips = null!;
    public SceneObject mSelectBoard = null!;
    public SceneObject mChangeBtn = null!;

    /// <summary>Tells that the bag holds something better.</summary>
    public Image mChangeHint = null!;
    public SceneObject mPackBtn = null!;

    /// <summary>
    /// Kept outside this window on purpose of sharing: the list of fitting items reads the same
    /// field to know which slot to fill.
    /// </summary>
    private static int Slot { get => UGUI_FormationMainUI.mCurrnetEquipSlotIndex; set => UGUI_FormationMainUI.mCurrnetEquipSlotIndex = value; }

    private static int HeroIndex => UGUI_FormationMainUI.mCurrentCardIndex;

    private GrowthPages Pages => Get<GrowthPages>()!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = Pages.mHead.Object.SiblingIndex;
        // Comes before displayUI, which already gives the pages a piece to work on.
        Pages.Begin(WhileOpen, ShowChange);
        var heroes = ClientData.CardsData;
        curSelectCard = heroes.GetCardByIndex(HeroIndex);
        displayUI();
        // The stored hero is drawn at once; this asks for a fresh one.
        heroes.getCard(HeroIndex, true);
    }

    /// <summary>Turns to another slot; an empty one can be filled.</summary>
    public void onClickBagItem(int slot)
    {
        if (slot >= FirstArtifact && !FeatureGate.Artifacts.LetPass())
            return;
        // An empty slot has no piece to show, so the press goes straight to filling it.
        if (WornIn(slot) is null)
            changeEquip(slot);
        else
            Choose(slot);
    }

    public void clickBackBtn() => Turn(-1);

    public void clickNextBtn() => Turn(1);

    public void clickNormalStrength(bool isOn) => Turn(isOn, 0);

    public void clickNormalRefine(bool isOn) => Turn(isOn, 1);

    public void clickNormalUpStar(bool isOn) => Turn(isOn, 2);

    public void clickNormalSource(bool isOn) => Turn(isOn, 3);

    public void clickArtifactInfo(bool isOn) => Turn(isOn, 0);

    public void clickArtifactStrength(bool isOn) => Turn(isOn, 1);

    public void clickArtifactRefine(bool isOn) => Turn(isOn, 2);

    public void clickHalidomTransform(bool isOn) => Turn(isOn, 3);

    public void clickChangeEquip() => changeEquip(Slot);

    public void clickExit()
    {
        (mItemOwner, mCurrentEquipInfo) = ("", null);
        LeadBack();
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep11");
    }

    /// <summary>Leads to all other equipment, and from there back here.</summary>
    public void onClickPack() => LeadTo(new UGUI_HeroEquipBagUI.Arguments { currentSelectItem = mCurrentEquipInfo });

    /// <summary>
    /// Null without a hero, for a slot the hero has no entry for, and for an entry without an item.
    /// </summary>
    private static Item? WornIn(int slot) => curSelectCard?.Equipments.GetValueOrDefault(slot)?.item;

    /// <summary>Goes on to the next slot with something in it, around the hero.</summary>
    private void Turn(int step)
    {
        for (var i = 1; i <= mEquips.Length; i++)
        {
            // Adding the squared length keeps the sum from going negative on the way back: with
            // six slots, slot 0 and step -1 it is (0 - 1 + 36) % 6 = 5. As i runs up to the
            // length, the last slot tried is the current one, and with nothing worn the loop ends
            // without a change.
            var slot = (Slot + step * i + mEquips.Length * mEquips.Length) % mEquips.Length;
            if (WornIn(slot) is null)
                continue;
            Choose(slot);
            return;
        }
    }

    private void Turn(bool isOn, int page)
    {
        Pages.Turn(isOn, page);
        // Read back from the pages instead of taken from the argument, so the remembered page is
        // the one they hold as chosen.
        defaultSubIndex = Pages.Chosen;
    }

    private void Choose(int slot)
    {
        (Slot, mCurrentEquipInfo) = (slot, WornIn(slot));
        displayUI();
    }

    private void changeEquip(int slot)
    {
        if (curSelectCard is not { } hero)
            return;
        // Set before the filling starts, so that the shared slot is already the one to be filled.
        Slot = slot;
        UGUI_FormationMainUI.Fill(this, hero, slot);
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        if (curSelectCard is not { } card)
            return;
        // If the current slot has become empty, moves to one that holds something; if none does,
        // the slot stays.
        if (WornIn(Slot) is null && card.Equipments.Values.FirstOrDefault(static e => e.item is not null) is { } first)
            Slot = first.SlotIndex;
        // Only a different piece goes through Choose, which sets the pages to work anew. For the
        // same piece drawing the slots is enough and the open page is left alone.
        if (WornIn(Slot) is { } worn && worn.Index != mCurrentEquipInfo?.Index)
            Choose(Slot);
        else
            displayEquips();
    }

    /// <summary>
    /// Leaves only if the request was to take something off this very hero.
    /// </summary>
    [Hears]
    private void onUnequipItem(SysError result)
    {
        // Others may hand something over meanwhile.
        if (result == E_Ok && GameUpdate.Instance.Client?.Question is C2S_UnequipItem { CardIndex: var hero } && hero == HeroIndex)
            clickExit();
    }

    private void displayUI()
    {
        displayEquips();
        Pages.Work(mCurrentEquipInfo, defaultSubIndex);
        defaultSubIndex = Pages.Chosen;
    }

    private void displayEquips()
    {
        if (curSelectCard is { } wearer)
            mWearer.Attach(wearer);
        for (var slot = 0; slot < mEquips.Length; slot++)
            TeamWindow.ShowSlot(mEquips[slot], curSelectCard, slot);
        mSelectBoard.SetActive(Slot >= 0);
        mChangeBtn.SetActive(Slot >= 0);
        // A negative slot means none is chosen and can't index mEquips, so the board is hidden
        // above and not moved.
        if (Slot >= 0)
            mSelectBoard.LocalPosition = mEquips[Slot].Object.LocalPosition;
    }

    private void ShowChange()
    {
        // The pages may hold another piece than the one handed to them, so theirs is taken over
        // before the buttons are set by it.
        mCurrentEquipInfo = Pages.Piece;
        mPackBtn.SetActive(mCurrentEquipInfo?.ItemType != Item.Type.T_Halidom);
        mChangeHint.SetActive(mCurrentEquipInfo is { } piece && UGUI_CheckCardRedPoint.CheckOneEquipCanChangeBetter(piece));
    }
}
