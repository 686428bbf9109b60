using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>A piece that a hero wears, beside all that the hero wears: to be changed, taken off or worked on.</summary>
public sealed partial class UGUI_ItemDetailUI : UGUI_UIBase
{
    private const int FirstArtifact = 4;

    /// <summary>One a slot.</summary>
    public UGUI_EquipTipsGrid[] mEquips = null!;
    public SceneObject mSelectBoard = null!;
    public Image mItemIcon = null!;
    public Image mItemFrame = null!;
    public Label mItemName = null!;
    public Label mItemLevel = null!;
    public Label mItemAttri = null!;
    public Label mItemDesc = null!;
    public Label mOwnerLabel = null!;
    public Layout mStarGrid = null!;
    public SceneObject mStar = null!;
    public SceneObject mStarEmpty = null!;

    /// <summary>The glow behind the best artifacts.</summary>
    public Image mOrangeEffect = null!;
    public Image mRedEffect = null!;

    /// <summary>Tells that the bag holds something better.</summary>
    public Image mChangeHint = null!;
    public SceneObject mPackBtn = null!;

    private static int Slot { get => UGUI_FormationMainUI.mCurrnetEquipSlotIndex; set => UGUI_FormationMainUI.mCurrnetEquipSlotIndex = value; }

    private static int HeroIndex => UGUI_FormationMainUI.mCurrentCardIndex;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        UGUI_HeroUIBase.heroUIName = Object.Name;
        var heroes = ClientData.CardsData;
        curSelectCard = heroes.GetCardByIndex(HeroIndex);
        displayUI();
        heroes.getCard(HeroIndex, true);
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep8Ex");
    }

    /// <summary>Turns to another slot; an empty one can be filled.</summary>
    public void onClickBagItem(int slot)
    {
        if (slot >= FirstArtifact && !FeatureGate.Artifacts.LetPass())
            return;
        if (WornIn(slot) is null)
            changeEquip(slot);
        else
            Choose(slot);
    }

    public void clickBackBtn() => Turn(-1);

    public void clickNextBtn() => Turn(1);

    public void clickChangeEquip() => changeEquip(Slot);

    public void clickUnequip() => Client?.unequipItem(HeroIndex, Slot);

    public void clickExit()
    {
        (mItemOwner, mCurrentEquipInfo) = ("", null);

        // The way back from the forge led here.
        Global.mCurrentMainUI = "FormationMainUI";
        UIManager.Instance.ClickExcitOneUI(Object.Name);
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep11");
    }

    /// <summary>Leads to where equipment grows, and from there back here.</summary>
    public void onClickPack()
    {
        Global.mCurrentMainUI = Object.Name;
        LeadTo(new UGUI_HeroEquipBagUI.Arguments { currentSelectItem = mCurrentEquipInfo });
    }

    private static Item? WornIn(int slot) => curSelectCard?.Equipments.GetValueOrDefault(slot)?.item;

    /// <summary>Goes on to the next slot with something in it, around the hero.</summary>
    private void Turn(int step)
    {
        for (var i = 1; i <= mEquips.Length; i++)
        {
            var slot = (Slot + step * i + mEquips.Length * mEquips.Length) % mEquips.Length;
            if (WornIn(slot) is null)
                continue;
            Choose(slot);
            return;
        }
    }

    private void Choose(int slot)
    {
        (Slot, mCurrentEquipInfo) = (slot, WornIn(slot));
        displayUI();
    }

    private void changeEquip(int slot)
    {
        if (!ClientData.BagData.equipList.Exists(i => UGUI_FormationMainUI.Takes(slot, i)))
        {
            Message.Instance.sendNotice("You do not have enough equipment.");
            return;
        }

        Slot = slot;
        LeadTo(new UGUI_ItemBagUI.Arguments { isOpenFromFormation = false });
    }

    [Hears(nameof(ClientData.CardsData.OnGetCard))]
    private void onGetCard(Card card)
    {
        if (card.Index != HeroIndex)
            return;
        curSelectCard = UGUI_HeroUIBase.currentCard = card;
        if (WornIn(Slot) is null && card.Equipments.Values.FirstOrDefault(static e => e.item is not null) is { } first)
            Slot = first.SlotIndex;
        mCurrentEquipInfo = WornIn(Slot) ?? mCurrentEquipInfo;
        displayUI();
    }

    [Hears]
    private void onUnequipItem(SysError result)
    {
        if (result != E_Ok)
        {
            Message.Instance.sendNotice("System error");
            return;
        }

        ClientData.CardsData.getCard(HeroIndex, true);
        clickExit();
    }

    private void displayUI()
    {
        for (var slot = 0; slot < mEquips.Length; slot++)
            UGUI_FormationMainUI.ShowSlot(mEquips[slot], curSelectCard, slot);
        mSelectBoard.SetActive(Slot >= 0);
        if (Slot >= 0)
            mSelectBoard.LocalPosition = mEquips[Slot].Object.LocalPosition;
        if (mCurrentEquipInfo is { } item)
            updateItem(item);
    }

    private void updateItem(Item item)
    {
        var isArtifact = item.ItemType == Item.Type.T_Halidom;
        mOwnerLabel.Text = mItemOwner.Length > 0 ? $"Equipped by {mItemOwner}" : "";
        mItemName.Text = UIManager.Instance.setTextColor(item.Quality, item.Name);
        mItemIcon.Show(ItemLook.IconOf(item.Template));
        mItemFrame.Show(ItemLook.FrameOf(item.Quality));
        mOrangeEffect.SetActive(isArtifact && item.Quality == 4);
        mRedEffect.SetActive(isArtifact && item.Quality > 4);
        mItemLevel.Text = $"Lv.{item.EnchantLevel}  +{item.RefiningLevel}";
        mItemAttri.Text = string.Join('\n', item.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value)));
        mItemDesc.Text = item.Description;
        mStarGrid.SetActive(!isArtifact);
        UGUI_EquipTipsGrid.ShowStars(mStarGrid, mStar, mStarEmpty, item.Star, item.Quality);
        mPackBtn.SetActive(!isArtifact);
        mChangeHint.SetActive(UGUI_CheckCardRedPoint.CheckOneEquipCanChangeBetter(item));
    }
}
