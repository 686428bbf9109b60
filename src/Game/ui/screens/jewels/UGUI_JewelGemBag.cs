using Engine;

namespace Game;

/// <summary>The ground below the jewels of the bag: what a hero wears is taken off by dropping it here.</summary>
public sealed class UGUI_JewelGemBag : Component, IDrop
{
    public void OnDrop(Pointer pointer)
    {
        if (pointer.DragSource?.Get<UGUI_JewelGemDragElement>() is { isEquip: true, mEquipInfo: { item: not null } slot })
            Object.GetInParents<UGUI_JewelUI>()?.onClickUnequipGem(slot.SlotIndex);
    }
}
