using ClientCore;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>Whether the bag holds something for the slots of a hero, or what is there needs care.</summary>
public static class UGUI_CheckCardRedPoint
{
    /// <summary>So many levels are worth a way to the forge. Each level of the player allows two more.</summary>
    private const int LevelsBehind = 10;

    /// <summary>Whether an empty slot could be filled, once the hero is old enough.</summary>
    public static bool CheckOneEquipCanEquip(Card.EquipInfo? equip, int equipslot) => CanFill(equip, equipslot, int.MaxValue);

    /// <summary>Whether the bag holds something for an empty slot that the hero can put on.</summary>
    internal static bool CanFill(Card? hero, int slot) => hero is not null && CanFill(hero.Equipments.GetValueOrDefault(slot), slot, hero.Level);

    /// <summary>Whether one of the hero's empty slots could be filled.</summary>
    public static bool CheckHeroEquipCanEquip(Card? card) => card?.Equipments.Keys.Any(slot => CanFill(card, slot)) == true;

    /// <summary>Whether there is something better than any piece that the hero wears.</summary>
    public static bool CheckHeroAllEquipCanChangeBetter(Card? card) =>
        card?.Equipments.Values.Any(static slot => CheckOneEquipCanChangeBetter(slot.item)) == true;

    /// <summary>Whether there is something better than what is worn, for which the hero is old enough.</summary>
    public static bool CheckOneEquipCanChangeBetter(Item? equip) =>
        equip is { Index: not -1, ItemType: <= T_Halidom } && ClientData.BagData.equipList.Exists(i =>
            i.ItemType == equip.ItemType && i.Quality > equip.Quality && i.LevelLimitation <= (OwnedItems.WearerOf(equip.Index)?.Level ?? int.MaxValue)
            && (i.ItemType != T_Halidom || (ClientBagData.IsWholeHalidom(i.ID) && IsForAttack(i) == IsForAttack(equip))));

    /// <summary>Whether gold makes a worn piece much stronger.</summary>
    public static bool CheckOneEquipIsBehind(Item? equip) =>
        equip is { Index: not -1, ItemType: <= T_Shoe } && equip.EnchantLevel + LevelsBehind <= UGUI_NormalStrength.HighestLevel;

    private static bool CanFill(Card.EquipInfo? place, int slot, int level) =>
        place is { item: null, CanEquip: true } && ClientData.BagData.equipList.Exists(i => Fits(i, slot) && i.LevelLimitation <= level);

    private static bool Fits(Item item, int slot) => slot switch
    {
        >= 0 and < 4 => (int)item.ItemType == slot,
        4 or 5 => item.ItemType == T_Halidom && ClientBagData.IsWholeHalidom(item.ID) && IsForAttack(item) == (slot == 4)
            && FeatureGate.Artifacts.IsOpen,
        _ => false,
    };

    private static bool IsForAttack(Item artifact) => artifact.Attributes.ContainsKey(MagicAttribute.MA_Attack);
}
