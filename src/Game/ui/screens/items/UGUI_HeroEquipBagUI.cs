using ClientCore;

namespace Game;

/// <summary>All equipment of the player, on heroes or in the bag, and the pages to work on the chosen piece.</summary>
public sealed partial class UGUI_HeroEquipBagUI : GrowthWindow
{
    private const int EnhancePage = 0;
    private const int RefinePage = 1;
    private const int StarPage = 2;
    private const int SourcePage = 3;

    protected override Item? Chosen { get => currentSelectItem; set => currentSelectItem = value; }

    protected override int Page { get => defaultSubIndex; set => defaultSubIndex = value; }

    protected override Dictionary<Item, int> Worn => ClientData.CardsData.GetEquipAttachCardID();

    protected override IEnumerable<Item> Spare => ClientData.BagData.equipList.Where(static i => i.ItemType != Item.Type.T_Halidom);

    /// <summary>What a bonus gives, as in "Attack:+120" with the value in a colour of its own; empty for what bonuses don't give.</summary>
    /// <param name="colorStr">The opening tag of the colour.</param>
    public static string GetEquipValueStr(MagicAttribute attribute, int srcValue, string colorStr = "<color=#7DF03E>") =>
        attribute is >= MagicAttribute.MA_Life and <= MagicAttribute.MA_AttackQualifications ? UGUI_HeroEquipUI.GetEquipValueStrByColor(attribute, srcValue, $"{colorStr}+") : "";

    public void ClickCloseWindow()
    {
        GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep7");
        LeadBack();
    }

    public void ClickStrength(bool isOn) => Turn(isOn, EnhancePage);

    public void ClickRefine(bool isOn)
    {
        if (Turn(isOn, RefinePage))
            GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep4");
    }

    public void ClickStarUp(bool isOn)
    {
        if (Turn(isOn, StarPage))
            GuideStepBase.TryComplete("GuideEquipUpstar.TryCompleteStep3");
    }

    public void ClickSource(bool isOn) => Turn(isOn, SourcePage);
}
