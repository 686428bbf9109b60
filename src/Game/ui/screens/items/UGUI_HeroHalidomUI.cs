using ClientCore;

namespace Game;

/// <summary>All artifacts of the player, on heroes or in the bag, and the pages to work on the chosen one.</summary>
public sealed partial class UGUI_HeroHalidomUI : GrowthWindow
{
    protected override Item? Chosen { get => currentSelectItem; set => currentSelectItem = value; }

    protected override int Page { get => defaultSubIndex; set => defaultSubIndex = value; }

    protected override Dictionary<Item, int> Worn => ClientData.CardsData.GetHalidomAttachCardID();

    protected override IEnumerable<Item> Spare => ClientData.BagData.GetFinalHalidoms();

    public void ClickCloseWindow() => LeadBack();

    public void ClickStrength(bool isOn) => Turn(isOn, 0);

    public void ClickRefine(bool isOn) => Turn(isOn, 1);

    public void ClickSource(bool isOn) => Turn(isOn, 2);

    protected override (int, int) LevelsOf(Item piece) => (piece.EnchantLevel, piece.RefiningLevel);

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The page that was shown last.</summary>
        public int defaultSubIndex;

        /// <summary>The artifact that was worked on last.</summary>
        public Item? currentSelectItem;
    }
}
