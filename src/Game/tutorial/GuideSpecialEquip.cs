namespace Game;

/// <summary>Some pieces belong to one hero only.</summary>
public sealed class GuideSpecialEquip : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "specialBtn", 180, "Enter Exclusive Equipment system");

    public void TryCompleteStep5() => End();
}
