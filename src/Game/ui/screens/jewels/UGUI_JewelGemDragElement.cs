/*
 * Turns presses, clicks and drags on a jewel into calls to the window around it. A press shows the
 * tip and a short click wears the jewel or takes it off. Dragging moves only the icon; the cell
 * that receives the drop asks for the change, and PutBack returns the icon however the drag ends.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A jewel of the bag or a slot, between which jewels are dragged or go by a short press. Whoever holds one sees what it gives.</summary>
public sealed class UGUI_JewelGemDragElement : JewelCell, IPress, IClick, IDrag, IDrop
{
    /// <summary>Whoever presses for longer reads.</summary>
    private const double PressTime = 0.4;

    /// <summary>True for a slot of the hero.</summary>
    public bool isEquip;

    private SceneObject? dragged;
    private double pressedAt;

    private UGUI_JewelUI? Window => Object.GetInParents<UGUI_JewelUI>();

    public void OnPointerDown(Pointer pointer)
    {
        pressedAt = Clock.RealTime;
        if (Jewel is { } jewel)
            Window?.showGemBagTip(this, jewel);
    }

    public void OnPointerClick(Pointer pointer)
    {
        // A click that comes more than 0.4 seconds after the press was for reading the tip, so it
        // moves no jewel.
        if (Jewel is not { } jewel || Clock.RealTime > pressedAt + PressTime)
            return;
        if (isEquip)
            Window?.onClickUnequipGem(mEquipInfo!.SlotIndex);
        else
            Window?.Wear(jewel);
    }

    public void OnPointerUp(Pointer pointer) => Window?.hideGemBagTip();

    public void OnPointerCancel(Pointer pointer) => Window?.hideGemBagTip();

    public void OnBeginDrag(Pointer pointer)
    {
        if (Jewel is null || mIcon is null)
            return;
        Window?.hideGemBagTip();
        dragged = mIcon.Object;
        HeroIcons.Lift(dragged);
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer) => dragged?.LocalPosition = new Vector3(pointer.CanvasPosition, 0);

    public void OnEndDrag(Pointer pointer) => PutBack();

    public void OnDrop(Pointer pointer)
    {
        // Only a drop between bag and slot counts. A slot must have been filled by ShowSlot, as
        // its SlotIndex is read from mEquipInfo.
        if (pointer.DragSource?.Get<UGUI_JewelGemDragElement>() is not { Jewel: { } jewel } source || source.isEquip == isEquip)
            return;
        if (isEquip)
            Window?.onClickEquipGem(jewel.Index, mEquipInfo!.SlotIndex);
        else
            Window?.onClickUnequipGem(source.mEquipInfo!.SlotIndex);
    }

    /// <summary>
    /// A cell switched off in mid-drag may get no end of the drag, so the icon is fetched back
    /// here.
    /// </summary>
    protected override void OnDisable() => PutBack();

    /// <summary>
    /// May run twice for one drag; clearing dragged makes the second call do nothing.
    /// </summary>
    private void PutBack()
    {
        if (dragged is null)
            return;
        HeroIcons.Land(dragged, Object);
        dragged.SiblingIndex = 0;
        dragged = null;
    }
}
