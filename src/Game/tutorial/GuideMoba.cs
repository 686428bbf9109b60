/*
 * A talk leads through the modes to wayoftower, and a second one to ImageBgOne in the window
 * behind it, before the guide ends.
 */
namespace Game;

/// <summary>Leads to the battles of lanes and towers.</summary>
public sealed class GuideMoba : GuideStepBase
{
    /// <summary>
    /// The window's name; the mode lit in step 3 is spelled in lower case and is a separate string.
    /// </summary>
    private const string Tower = "WayOfTower";
    private const string Enter = "Enter Training Ground";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(Enter);

    public void TryCompleteStep3() => LightMode("wayoftower", Enter);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Light(Tower, "ImageBgOne", 180, Enter);

    public void TryCompleteStep6() => End();
}
