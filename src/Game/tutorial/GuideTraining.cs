/*
 * Talks first, then lights the training button in the main window, and ends in step 5.
 */
namespace Game;

/// <summary>The whole squad trains.</summary>
public sealed class GuideTraining : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "trainingBtn", 180, "Enter Training system");

    public void TryCompleteStep5() => End();
}
