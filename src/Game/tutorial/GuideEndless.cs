/*
 * Alternates talks with highlighted buttons; a talk is given the step that follows it, while the
 * lighting steps name none.
 */
namespace Game;

/// <summary>Leads to the crusade and to what its coins buy.</summary>
public sealed class GuideEndless : GuideStepBase
{
    private const string Crusade = "OstrevandCrusadeUI";

    /// <summary>
    /// The key is the first step's method name, so renaming that method changes the lookup.
    /// </summary>
    private string About => Words(nameof(TryCompleteStep1));

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(About);

    public void TryCompleteStep3() => LightMode("endlessTowerBtn", About);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Light(Crusade, "shop", 180, "Click Shop");

    public void TryCompleteStep6() => Talk(TryCompleteStep7);

    public void TryCompleteStep7() => End();
}
