/*
 * Two talks, each handed the step after it, lead to the lit jewel button of MainUI; the last step
 * ends the guide.
 */
namespace Game;

/// <summary>Jewels are there to be looked at.</summary>
public sealed class GuideGem : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep1Ex);

    public void TryCompleteStep1Ex() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "jewel_Btn", 180, "Enter Gem System");

    public void TryCompleteStep3() => End();
}
