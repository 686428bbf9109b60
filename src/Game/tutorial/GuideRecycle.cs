/*
 * Talks and lights alternate: one talk hands over to the recycle button of MainUI, the next to
 * equipReset in EquipRecycleUI, and the third to the end.
 */
namespace Game;

/// <summary>What was spent on equipment comes back.</summary>
public sealed class GuideRecycle : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "09_Recycle_Btn", 180, "Enter Recycle");

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => Light("EquipRecycleUI", "equipReset", 180, "Press \"Reset equipment\"");

    public void TryCompleteStep5() => Talk(TryCompleteStep6);

    public void TryCompleteStep6() => End();
}
