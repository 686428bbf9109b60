namespace Game;

/// <summary>Heroes without a place in the fight support those who have one.</summary>
public sealed class GuideSupport : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightTeam(Words(nameof(TryCompleteStep1)));

    public void TryCompleteStep3() => TalkFromTheRight(TryCompleteStep4);

    public void TryCompleteStep4() => Light("FormationMainUI", "3", 180, "Press Empty Positions to add partners to the support.");

    public void TryCompleteStep5() => End();

    /// <summary>Somebody supports the others.</summary>
    public void TryCompleteStep6() => End();
}
