namespace Game;

/// <summary>Leads to the shop that the stars of the stages open.</summary>
public sealed class GuideStarShop : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("DungeonSceneUI", "starShopBtn", 180, "Open Star Shop");

    public void TryCompleteStep3() => End();
}
