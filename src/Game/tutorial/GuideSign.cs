namespace Game;

/// <summary>Whoever comes every day is rewarded for it.</summary>
public sealed class GuideSign : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "Sign", 180, "Open Sign");

    public void TryCompleteStep3() => End();
}
