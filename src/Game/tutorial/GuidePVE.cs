namespace Game;

/// <summary>Leads to the battles that players win together.</summary>
public sealed class GuidePVE : GuideStepBase
{
    private const string Enter = "Enter Team Challenge";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(Enter);

    public void TryCompleteStep3() => LightMode("PvEBtn", Enter);

    public void TryCompleteStep4() => End();
}
