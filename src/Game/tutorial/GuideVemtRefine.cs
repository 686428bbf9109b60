/*
 * Leads through a lesson in three steps: the first two talk and then light something through their
 * Ex methods, the third ends it.
 */
namespace Game;

/// <summary>Heroes wear cells beside their gear.</summary>
public sealed class GuideVemtRefine : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep1Ex);

    public void TryCompleteStep1Ex() => LightTeam();

    public void TryCompleteStep2() => Talk(TryCompleteStep2Ex);

    public void TryCompleteStep2Ex() => Light("FormationMainUI", $"equip{UGUI_FormationMainUI.SlotForACell}", 180);

    public void TryCompleteStep3() => End();
}
