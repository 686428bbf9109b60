using ClientCore;
using static ClientCore.MagicAttribute;

namespace World;

/// <summary>What heroes wear: four pieces of gear, an artifact for attack and one for defence.</summary>
public sealed class Wardrobe(Resident player) : Feature(player)
{
    /// <summary>In place of an item: whatever suits the slot best.</summary>
    private const int TheBest = -1;

    /// <summary>Fills the hero's empty slots with the best that the bag holds for them.</summary>
    public void Dress(Card hero)
    {
        foreach (var slot in hero.Equipments.Values.Where(slot => !slot.Equiped))
        {
            if (BestFor(hero, slot) is { } best && Check(hero, best, slot.SlotIndex) == SysError.E_Ok)
                PutOn(hero, slot, best);
        }
    }

    /// <summary>Puts all that the hero wears back into the bag.</summary>
    public void Undress(Card hero)
    {
        foreach (var slot in hero.Equipments.Values)
            TakeOff(hero, slot);
    }

    private S2C_EquipItem Wear(C2S_EquipItem request)
    {
        if (SlotOf(request.CardIndex, request.Position) is not var (hero, slot))
            return new S2C_EquipItem { Result = SysError.E_InvalidCard };
        if ((request.ItemIndex == TheBest ? BestFor(hero, slot) : State.Items.Find(item => item.Index == request.ItemIndex)) is not { } piece)
            return new S2C_EquipItem { Result = SysError.E_InvalidItem };
        var result = Check(hero, piece, request.Position);
        if (result == SysError.E_Ok)
            PutOn(hero, slot, piece);
        return new S2C_EquipItem { Result = result };
    }

    private S2C_UnequipItem Return(C2S_UnequipItem request)
    {
        if (SlotOf(request.CardIndex, request.Position) is not var (hero, slot))
            return new S2C_UnequipItem { Result = SysError.E_InvalidCard };
        return new S2C_UnequipItem { Result = TakeOff(hero, slot) ? SysError.E_Ok : SysError.E_NotEquiped };
    }

    private static bool Fits(Item item, int slot) => slot switch
    {
        < 4 => (int)item.ItemType == slot,
        4 => item.ItemType == Item.Type.T_Halidom && item.Attributes.ContainsKey(MA_Attack),
        _ => item.ItemType == Item.Type.T_Halidom && item.Attributes.Keys.Any(kind => kind is MA_Life or MA_PhysicsDefense or MA_MagicDefense)
    };

    private (Card Hero, Card.EquipInfo Slot)? SlotOf(int card, int position) =>
        Player.FindCard(card) is { } hero && hero.Equipments.TryGetValue(position, out var slot) ? (hero, slot) : null;

    /// <summary>The best of the bag that is better than what is worn there. Only where there is no other, the hero is too young for it.</summary>
    private Item? BestFor(Card hero, Card.EquipInfo slot) => State.Items.Where(item => Fits(item, slot.SlotIndex) && item.Quality > (slot.item?.Quality ?? -1))
        .OrderBy(item => Check(hero, item, slot.SlotIndex) != SysError.E_Ok).ThenByDescending(item => item.Quality).FirstOrDefault();

    private SysError Check(Card hero, Item item, int slot)
    {
        if (!Fits(item, slot))
            return SysError.E_InvalidItem;
        var isOpen = item.ItemType != Item.Type.T_Halidom || Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Halidom);
        return isOpen && hero.Level >= item.LevelLimitation ? SysError.E_Ok : SysError.E_NoEnoughLevel;
    }

    private void PutOn(Card hero, Card.EquipInfo slot, Item piece)
    {
        TakeOff(hero, slot);
        Player.TakeOut(piece);
        (slot.item, slot.Equiped, slot.CanEquip) = (piece, true, false);
        Player.Refresh(hero);
        Player.RefreshBattlePoint();
    }

    private bool TakeOff(Card hero, Card.EquipInfo slot)
    {
        if (slot.item is not { } piece)
            return false;
        (slot.item, slot.Equiped, slot.CanEquip) = (null, false, true);
        Player.PutBack(piece);
        Player.Refresh(hero);
        Player.RefreshBattlePoint();
        return true;
    }
}
