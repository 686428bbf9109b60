using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A piece of equipment or an artifact that can be picked out of a list.</summary>
public sealed class UGUI_SelectableEquip : Component
{
    private const int FirstEnergyCell = 8000000;

    private static readonly Vector2 star = new(29, 28);

    public Button? selectButton;
    public Image equipIcon = null!;
    public Image equipQuality = null!;
    public Image? starImage;
    public Label equipName = null!;
    public Label intensifyLevel = null!;
    public Label refineLevel = null!;

    /// <summary>What an artifact is worth when it is fed to another one.</summary>
    public Label? experienceLevel;
    public Image selectedIcon = null!;
    public Image? selectedIconBg;
    public Image? disable;

    public Item? ItemInfo { get; private set; }

    public bool SelectionState => selectedIcon.Object.IsSwitchedOn;

    /// <param name="selectedItems">What is picked already; none where nothing can be picked.</param>
    public void Attach(Item item, List<Item>? selectedItems)
    {
        ItemInfo = item;
        starImage?.Rect.Size = star * new Vector2(item.Star, 1);
        equipIcon.Show(ItemLook.IconOf(item.Template));
        equipQuality.Show(ItemLook.FrameOf(item.Quality));
        equipName.Text = item.Name;
        experienceLevel.Show($" EXP: {item.HalidomExperience:N0}");
        var hasLevels = item.ID <= FirstEnergyCell;
        intensifyLevel.Text = hasLevels ? $"Enhancement Level: {item.EnchantLevel}" : "";
        refineLevel.Text = hasLevels ? $"Refine Level: {item.RefiningLevel}" : "";
        EnableItem();
        disable.SetActive(false);
        selectedIconBg.SetActive(selectedItems is not null);
        selectedIcon.SetActive(selectedItems?.Exists(i => i.Index == item.Index) == true);
    }

    public void AddEquip() => selectedIcon.SetActive(true);

    public void RemoveEquip() => selectedIcon.SetActive(false);

    public void EnableItem() => selectButton?.IsInteractable = true;

    public void DisableItem() => selectButton?.IsInteractable = false;
}
