namespace Game;

/// <summary>What the player has done is worth something.</summary>
public sealed class GuideAchieve : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "03_Achieve_Btn", 180, Words(nameof(TryCompleteStep1)));

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => End();
}
