/*
 * Lights the equipment button, then "refine", talks, lights a stone and last the way back.
 */
namespace Game;

/// <summary>Stones refine a piece of equipment.</summary>
public sealed class GuideStepEquipRefine : GuideStepBase
{
    private const string Forge = "HeroEquipBagUI";

    private string Reason => Words("Tip");

    public void TryCompleteStep1() => Light("MainUI", "07_EquipBag_Btn", 180, Reason);

    public void TryCompleteStep3() => Light(Forge, "refine", 0, Reason);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    /// <summary>
    /// Below 0 counts as 0: -1 lights "item0", while 2 lights "item2".
    /// </summary>
    public void TryCompleteStep5() => Light(Forge, $"item{Math.Max(0, UGUI_NormalRefine.FirstStone)}", 0, Reason);

    public void TryCompleteStep6() => LightWayBack(Forge, "closeButton");

    public void TryCompleteStep7() => End();
}
