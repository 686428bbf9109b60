using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.MagicAttribute;
using static ClientCore.SystemOnOffManager;

namespace Game;

// What the hero wears: four pieces of gear, two artifacts and a piece that only this hero can wear.
public partial class UGUI_FormationMainUI
{
    private const int FirstArtifact = 4;

    /// <summary>What each slot takes.</summary>
    private static readonly Item.Type[] orgItemTypes = [T_MainWeapon, T_SubWeapon, T_Armor, T_Shoe, T_Halidom, T_Halidom];

    /// <summary>An artifact needs one of these to fit its slot.</summary>
    private static readonly MagicAttribute[][] artifactAttributes = [[MA_Attack], [MA_Life, MA_MagicDefense, MA_PhysicsDefense]];

    public SceneObject mEquipObj = null!;
    public UGUI_EquipTipsGrid[] mEquips = null!;
    public UGUI_EquipTipsGrid mSpecialEquip = null!;

    public void onClickEquip(int nIdx)
    {
        GuideStepBase.TryComplete("GuideVemtRefine.TryCompleteStep3");
        if (!mCanClick)
            return;
        if (mCurSelCard is not { } hero)
        {
            TellNoHero();
        }
        else if (nIdx < FirstArtifact || FeatureGate.Artifacts.LetPass())
        {
            mCurrnetEquipSlotIndex = nIdx;
            OpenSlot(hero, nIdx);
        }
    }

    public void onClickMaster()
    {
        if (!mCanClick || mCurSelCard is not { } hero)
            return;
        if (Enumerable.Range(0, FirstArtifact).Any(slot => WornBy(hero, slot) is null))
        {
            Message.Instance.sendNotice("You need to equip at least four (4) gears to unlock this feature.");
            return;
        }

        LeadTo(new UGUI_MasterUI.Arguments { card = hero });
    }

    public void onClickSpecialEquip()
    {
        if (mCurSelCard?.SpecialEquip is not { } equip)
            return;
        if (equip.Obtained)
        {
            Global.mCurrentMainUI = Object.Name;
            LeadTo(new UGUI_SpecialItemUI.Arguments { curSelectItemID = equip.ItemID });
            return;
        }

        UGUI_ItemDetailUI.mCurrentEquipInfo = null;
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentSpecialEquipID = equip.ItemID });
    }

    /// <summary>Whether an item fits a slot.</summary>
    internal static bool Takes(int slot, Item item) => slot >= 0 && item.ItemType == orgItemTypes[slot]
        && (slot < FirstArtifact || artifactAttributes[slot - FirstArtifact].Any(item.Attributes.ContainsKey));

    /// <summary>Shows a slot of a hero with all that there is to do.</summary>
    internal static void ShowSlot(UGUI_EquipTipsGrid cell, Card? hero, int slot)
    {
        if (WornBy(hero, slot) is { } item)
            ShowWorn(cell, hero!.Equipments[slot], item);
        else
            ShowEmpty(cell, hero?.Equipments.GetValueOrDefault(slot), slot);
    }

    private static Item? WornBy(Card? hero, int slot) =>
        hero?.Equipments.GetValueOrDefault(slot)?.item is { Index: not -1 } item ? item : null;

    private void OpenSlot(Card hero, int slot)
    {
        if (WornBy(hero, slot) is { } item)
        {
            LeadTo(new UGUI_ItemDetailUI.Arguments { curSelItemIndex = slot, mCurrentEquipInfo = item, mItemOwner = hero.Name });
        }
        else if (ClientData.BagData.equipList.Exists(i => Takes(slot, i)))
        {
            LeadTo(new UGUI_ItemBagUI.Arguments());
        }
        else
        {
            Message.Instance.sendNotice("You do not have enough equipment.");
        }
    }

    private void ShowEquipment(Card? hero)
    {
        for (var slot = 0; slot < mEquips.Length; slot++)
            ShowSlot(mEquips[slot], hero, slot);

        var sets = Enumerable.Range(0, FirstArtifact).GroupBy(slot => WornBy(hero, slot)?.Template.TierID ?? 0);
        foreach (var slot in sets.Where(static set => set.Key > 0 && set.Count() > 1).SelectMany(static set => set))
            mEquips[slot].mUpdateFlag_rise?.SetActive(true);
        ShowSpecialEquipment(hero?.SpecialEquip);
        if (isHidRedPoint)
            hitEquipRedPointState();
    }

    private static void ShowWorn(UGUI_EquipTipsGrid cell, Card.EquipInfo slot, Item item)
    {
        var isArtifact = item.ItemType == T_Halidom;
        cell.Clear();
        cell.Attach(slot);
        cell.SetQuality(item.Quality);
        cell.mEffect.SetActive(false);
        cell.equipLevel.Show($"Lv.{item.EnchantLevel}");
        cell.equipRefineLevel.Show(Card.GetContentForOneColorWithPropsQuality(item.Quality, $"+{item.RefiningLevel}"));
        cell.canLevelUpImagePrompt?.SetActive(UGUI_CheckCardRedPoint.CheckOneEquipCanChangeBetter(item)
            || (slot.CanUpgrade && SystemsOnOff.IsOpen(isArtifact ? ESystemOnOffType.SOFT_HalidomRefining : ESystemOnOffType.SOFT_EquipRiseStar)));
        if (isArtifact)
            UGUI_JewelUI.setAttriText(cell.mAttriText, item.Attributes);
        else
            cell.SetStars(item.Star, item.Quality);
    }

    private static void ShowEmpty(UGUI_EquipTipsGrid cell, Card.EquipInfo? info, int slot)
    {
        var isLocked = slot >= FirstArtifact && !FeatureGate.Artifacts.IsOpen;
        cell.Clear();
        cell.Lock(isLocked);
        cell.mEffect.SetActive(true);
        cell.mUpdateFlag?.SetActive(true);
        cell.canLevelUpImagePrompt?.SetActive(!isLocked && UGUI_CheckCardRedPoint.CheckOneEquipCanEquip(info, slot));
    }

    private void ShowSpecialEquipment(Card.SpecialEquipment? equip)
    {
        mSpecialEquip.SetActive(equip is { Valid: true } && SystemsOnOff.IsOpen(ESystemOnOffType.SOFT_SpecialEquipment));
        var isWorn = equip is { Equiped: true, Obtained: true };
        mSpecialEquip.mIcon.Show(isWorn ? $"Icon/sq_{equip!.ItemID}" : null);
        mSpecialEquip.mQualityImage.Show(
            isWorn ? $"Icon/QualityBorderPrefabs/round{SpecialEquipmentSystem.GetSEQualityBorderNamePrefix(equip!.Quality)}" : null);
    }

    private void hitEquipRedPointState()
    {
        foreach (var cell in mEquips)
        {
            cell.canLevelUpImagePrompt?.SetActive(false);
            cell.mEffect.SetActive(false);
        }
    }
}
