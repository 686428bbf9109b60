using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.MagicAttribute;
using static ClientCore.SystemOnOffManager;

namespace Game;

// What becomes of a press on a piece of the hero, and which pieces fit where.
public partial class UGUI_FormationMainUI
{
    /// <summary>What each slot takes.</summary>
    private static readonly Item.Type[] orgItemTypes = [T_MainWeapon, T_SubWeapon, T_Armor, T_Shoe, T_Halidom, T_Halidom];

    /// <summary>An artifact needs one of these to fit its slot.</summary>
    private static readonly MagicAttribute[][] artifactAttributes = [[MA_Attack], [MA_Life, MA_MagicDefense, MA_PhysicsDefense]];

    /// <summary>The first slot for which the player has a cell in the bag.</summary>
    internal static int SlotForACell =>
        Enumerable.Range(FirstArtifact, artifactAttributes.Length).FirstOrDefault(static slot => ClientData.BagData.equipList.Exists(item => Takes(slot, item)), FirstArtifact);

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
            LeadTo(new UGUI_SpecialItemUI.Arguments { curSelectItemID = equip.ItemID });
            return;
        }

        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentSpecialEquipID = equip.ItemID });
    }

    /// <summary>Whether an item fits a slot.</summary>
    internal static bool Takes(int slot, Item item) => slot >= 0 && item.ItemType == orgItemTypes[slot]
        && (slot < FirstArtifact || artifactAttributes[slot - FirstArtifact].Any(item.Attributes.ContainsKey));

    /// <summary>The slots in which a hero wears nothing, though he could.</summary>
    internal static IEnumerable<int> EmptySlots(Card hero) =>
        Enumerable.Range(0, FeatureGate.Artifacts.IsOpen ? orgItemTypes.Length : FirstArtifact).Where(slot => WornBy(hero, slot) is null);

    /// <summary>The other slots for gear in which a hero wears nothing. A cell for one is no reason to hand over gear.</summary>
    internal static IEnumerable<int> EmptySlotsBeside(Card hero, int slot) =>
        slot < FirstArtifact ? EmptySlots(hero).Where(other => other != slot && other < FirstArtifact) : [];

    /// <summary>Brings something into a slot: what somebody outside the team wears, where that is the best, or what the bag holds.</summary>
    internal static void Fill(UIBase window, Card hero, int slot)
    {
        var bag = ClientData.BagData.equipList.FindAll(item => Takes(slot, item));
        var wearable = bag.FindAll(item => item.LevelLimitation <= hero.Level);
        if (Handover.For(hero, slot) is { } offer && wearable.TrueForAll(offer.IsBetterThan) && (WornBy(hero, slot) is not { } worn || offer.IsBetterThan(worn)))
            offer.Ask(window, wearable.Count > 0 ? OpenBag : null);
        else if (bag.Count > 0)
            OpenBag();
        else
            TellNothingFits(hero, slot);

        void OpenBag() => window.LeadTo("ItemBagUI");
    }

    private static void TellNothingFits(Card hero, int slot) => Message.Instance.sendNotice(Handover.WhenGrown(hero, slot) ?? (slot < FirstArtifact
        ? "You do not have enough equipment."
        : $"A Vemt Cell with {(slot == FirstArtifact ? "attack" : "HP or defence")} belongs here. \"Plunder\" in the Feeding Ground makes one of splinters."));

    private void OpenSlot(Card hero, int slot)
    {
        if (WornBy(hero, slot) is { } item)
            LeadTo(new UGUI_ItemDetailUI.Arguments { curSelItemIndex = slot, mCurrentEquipInfo = item, mItemOwner = hero.Name });
        else
            Fill(this, hero, slot);
    }
}
