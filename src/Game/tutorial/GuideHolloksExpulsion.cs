/*
 * A talk leads to the modes and on to holloksExpulsion, both under one text, before a closing
 * talk.
 */
namespace Game;

/// <summary>Leads to the enemy whom all players fight together.</summary>
public sealed class GuideHolloksExpulsion : GuideStepBase
{
    private const string Enter = "Enter Holloks Expulsion";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(Enter);

    public void TryCompleteStep3() => LightMode("holloksExpulsion", Enter);

    /// <summary>
    /// Hands over to step 6 directly, as there is no step 5.
    /// </summary>
    public void TryCompleteStep4() => Talk(TryCompleteStep6);

    public void TryCompleteStep6() => End();
}
