namespace Game;

/// <summary>Leads to the battles against other players at the same time.</summary>
public sealed class GuidePVP : GuideStepBase
{
    private const string Enter = "Enter PVP";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(Enter);

    public void TryCompleteStep3() => LightMode("PvpBtn", Enter);

    public void TryCompleteStep4() => End();
}
