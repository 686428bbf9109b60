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

    /// <summary>Says why an empty slot can't be filled.</summary>
    internal static void TellNothingFits(int slot) =>
        Message.Instance.sendNotice(WearsWhatFits(slot) is { } other ? $"Your bag holds nothing that fits. {other}" : "You do not have enough equipment.");

    /// <summary>Names somebody outside the team whose gear would fit a slot.</summary>
    internal static string? WearsWhatFits(int slot) =>
        ClientData.CardsData.Cards.Find(hero => mInfos?.Exists(place => place.CardIndex == hero.Index) != true
            && hero.Equipments.Values.Any(worn => worn.item is { Index: not -1 } item && Takes(slot, item))) is { } other
            ? $"{other.Name}, who isn't in your team, wears something that does."
            : null;

    private void OpenSlot(Card hero, int slot)
    {
        if (WornBy(hero, slot) is { } item)
        {
            LeadTo(new UGUI_ItemDetailUI.Arguments { curSelItemIndex = slot, mCurrentEquipInfo = item, mItemOwner = hero.Name });
        }
        else if (ClientData.BagData.equipList.Exists(i => Takes(slot, i)))
        {
            LeadTo("ItemBagUI");
        }
        else
        {
            TellNothingFits(slot);
        }
    }
}
