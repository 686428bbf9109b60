/*
 * Talks, lights the way to the shop's button, then talks again before it ends.
 */
namespace Game;

/// <summary>Leads to the shop whose goods change.</summary>
public sealed class GuideCommonShop : GuideStepBase
{
    private const string Enter = "Enter Mysterious shop";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(Enter);

    /// <summary>
    /// Step 2 passes on no successor, so this one needs a call of its own.
    /// </summary>
    public void TryCompleteStep3() => LightMode("shopBtn", Enter);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => End();
}
