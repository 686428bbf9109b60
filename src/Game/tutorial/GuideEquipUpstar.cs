/*
 * Two highlighted buttons share one reason text, then a talk hands over to the step that ends the
 * guide.
 */
namespace Game;

/// <summary>Equipment gets its stars.</summary>
public sealed class GuideEquipUpstar : GuideStepBase
{
    private string Reason => Words("Tip");

    public void TryCompleteStep1() => Light("MainUI", "07_EquipBag_Btn", 180, Reason);

    public void TryCompleteStep2() => Light("HeroEquipBagUI", "starup", 0, Reason);

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => End();
}
