/*
 * Takes the player from the city to the team's window, its equipment slot and the item bag, then
 * hands over to GuideStep6. The lesson counts as achieved only in the last step.
 */
namespace Game;

/// <summary>A hero puts on what was won.</summary>
public sealed class GuideStep5 : FirstSteps
{
    internal const string PutOn = "Press this slot to put on those gloves.";

    public void TryCompleteStep1() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => LightTeam("Press Team icon to try equipment.");

    public void TryCompleteStep4()
    {
        Track("Track11.1");
        Talk(TryCompleteStep5);
    }

    public void TryCompleteStep5()
    {
        // LeavesTeam comes first, and the slot is lit only if it returns false.
        if (!LeavesTeam())
            Light("FormationMainUI", "equip0", 0, PutOn);
    }

    public void TryCompleteStep6()
    {
        Track("Track11.2");
        Light("ItemBagUI", "ButtonPanel", 0, "Press the gloves to put them on.");
    }

    public void TryCompleteStep7()
    {
        Track("Track11.3");
        Achieve();
        Clear();
        HandOver("GuideStep6.TryCompleteStep7");
    }
}
