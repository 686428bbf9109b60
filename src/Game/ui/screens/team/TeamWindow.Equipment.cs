/*
 * Fills the gear cells of the window for one hero. ShowEquipment walks the cells in slot order and
 * hands each to ShowSlot, which asks WornBy for an item and draws either the worn or the empty
 * look. Once the cells are drawn, it lights the flags of pieces that share a tier and ends with
 * the special piece, which has a cell and data of its own.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.SystemOnOffManager;

namespace Game;

// What the hero wears: four pieces of gear, two artifacts and a piece that only this hero can wear.
public partial class TeamWindow
{
    protected const int FirstArtifact = 4;

    public UGUI_EquipTipsGrid[] mEquips = null!;
    public UGUI_EquipTipsGrid mSpecialEquip = null!;

    /// <summary>Shows a slot of a hero with all that there is to do.</summary>
    internal static void ShowSlot(UGUI_EquipTipsGrid cell, Card? hero, int slot)
    {
        if (WornBy(hero, slot) is { } item)
            ShowWorn(cell, hero!.Equipments[slot], item);
        else
            ShowEmpty(cell, hero, slot);
    }

    /// <summary>
    /// An item with Index -1 counts as empty, like a missing hero, entry or item. A result that
    /// isn't null proves that the hero and the entry exist, which ShowSlot relies on.
    /// </summary>
    internal static Item? WornBy(Card? hero, int slot) =>
        hero?.Equipments.GetValueOrDefault(slot)?.item is { Index: not -1 } item ? item : null;

    protected virtual void ShowEquipment(Card? hero)
    {
        for (var slot = 0; slot < mEquips.Length; slot++)
            ShowSlot(mEquips[slot], hero, slot);

        // Empty slots fall into group 0, which is skipped. Tiers 5, 5, 7 and an empty slot light
        // only the first two cells.
        var sets = Enumerable.Range(0, FirstArtifact).GroupBy(slot => WornBy(hero, slot)?.Template.TierID ?? 0);
        foreach (var slot in sets.Where(static set => set.Key > 0 && set.Count() > 1).SelectMany(static set => set))
            mEquips[slot].mUpdateFlag_rise?.SetActive(true);
        ShowSpecialEquipment(hero?.SpecialEquip);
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
        cell.canLevelUpImagePrompt?.SetActive(UGUI_CheckCardRedPoint.CheckOneEquipCanChangeBetter(item) || UGUI_CheckCardRedPoint.CheckOneEquipIsBehind(item)
            || (slot.CanUpgrade && (isArtifact ? FeatureGate.ArtifactRefining : FeatureGate.Stars).IsOpen));
        if (isArtifact)
            UGUI_JewelUI.setAttriText(cell.mAttriText, item.Attributes);
        else
            cell.SetStars(item.Star, item.Quality);
    }

    private static void ShowEmpty(UGUI_EquipTipsGrid cell, Card? hero, int slot)
    {
        // Slot 3 is never locked; slot 4 is while the artifact gate is closed, and then it gets no
        // prompt either.
        var isLocked = slot >= FirstArtifact && !FeatureGate.Artifacts.IsOpen;
        cell.Clear();
        cell.Lock(isLocked);
        cell.mEffect.SetActive(true);
        cell.mUpdateFlag?.SetActive(true);
        cell.canLevelUpImagePrompt?.SetActive(!isLocked && UGUI_CheckCardRedPoint.CanFill(hero, slot));
    }

    private void ShowSpecialEquipment(Card.SpecialEquipment? equip)
    {
        // A valid piece that isn't worn still shows its cell, but without icon and border.
        mSpecialEquip.SetActive(equip is { Valid: true } && FeatureGate.SpecialEquipment.IsOpen);
        var isWorn = equip is { Equiped: true, Obtained: true };
        mSpecialEquip.mIcon.Show(isWorn ? SpecialLook.IconOf(equip!.ItemID) : null);
        mSpecialEquip.mQualityImage.Show(
            isWorn ? $"Icon/QualityBorderPrefabs/round{SpecialEquipmentSystem.GetSEQualityBorderNamePrefix(equip!.Quality)}" : null);
    }
}
