namespace Game;

/// <summary>Leads to the shop that the stars of the stages open.</summary>
public sealed class GuideStarShop : GuideStepBase
{
    public void TryCompleteStep1()
    {
        Remember();
        Talk(TryCompleteStep2);
    }

    public void TryCompleteStep2() => Light("DungeonSceneUI", "starShopBtn", 180, "Open Star Shop");

    public void TryCompleteStep3() => End();

    public override void onSkipGuide()
    {
        Remember();
        End();
    }

    private static void Remember()
    {
        Global.GuideStarShop = true;
        Save();
    }
}
