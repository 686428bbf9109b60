/*
 * A talk, a light on the guild button of MainUI and a second talk come in turn before the end.
 */
namespace Game;

/// <summary>It is time for a guild.</summary>
public sealed class GuideOrg : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "12_Guild_Btn", 180, "Enter Organization");

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => End();
}
