/*
 * Lights the campaign, stage 1001004 and the challenge button in turn, then ends the tutorial.
 * Each step after the first is called by name.
 */
namespace Game;

/// <summary>The fourth battle.</summary>
public sealed class GuideStep8 : FirstSteps
{
    public void TryCompleteStep1() => LightCampaign();

    public void TryCompleteStep2()
    {
        Track("Track15.1");
        LightStage(1001004, AboutStages("Next come the wolves at the mill."));
    }

    public void TryCompleteStep3()
    {
        Track("Track15.2");
        LightChallenge(AboutStages("You can still change your team before the fight."));
    }

    public void TryCompleteStep4()
    {
        Track("Track15.3");
        End();
    }
}
