/*
 * Shows one slot that is either empty or holds a piece of equipment. AddEquip and EmptyEquip set
 * the looks and both end in Fill, which keeps the index and the controls in step. The page that
 * owns the slots decides which piece goes where.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place for a piece of equipment that is taken apart.</summary>
public sealed class UGUI_EquipAddition : Component
{
    private const int None = -1;

    public Image equipIcon = null!;
    public Image equipFrame = null!;
    public Button additionButton = null!;
    public Label equipName = null!;
    public SceneObject cancelBtn = null!;

    /// <summary>Seen while the piece is taken apart.</summary>
    public SceneObject effect = null!;
    public SceneObject plus = null!;

    /// <summary>
    /// It is -1 while the slot is empty; the owning page searches its slots by this value.
    /// </summary>
    public int EquipIndex { get; private set; } = None;

    public void AddEquip(Item item)
    {
        equipIcon.Show(ItemLook.IconOf(item.Template));
        equipFrame.Show(ItemLook.FrameOf(item.Quality));
        equipName.Text = Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Name);
        Fill(item.Index);
    }

    public void EmptyEquip()
    {
        equipIcon.Show(null);
        equipFrame.Show(null);
        equipName.Text = "";
        // Emptying also ends the effect, which the owning page checks before it shows the
        // collected rewards.
        effect.SetActive(false);
        Fill(None);
    }

    private void Fill(int index)
    {
        EquipIndex = index;
        cancelBtn.SetActive(index != None);
        plus.SetActive(index == None);
        // A filled slot can't be pressed to add; it offers the cancel button instead.
        additionButton.IsInteractable = index == None;
    }
}
