/*
 * Two talks hand over to one another and then to a light in MainUI; a second light, in
 * HallOfFameUI, comes before the end.
 */
namespace Game;

/// <summary>Whoever collects heroes becomes famous.</summary>
public sealed class GuideHallOfFame : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => Light("MainUI", "halloffame_btn", 180, "Enter Fame System");

    public void TryCompleteStep4() => Light("HallOfFameUI", "btn", 180);

    public void TryCompleteStep5() => End();
}
