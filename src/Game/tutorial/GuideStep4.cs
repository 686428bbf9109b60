/*
 * Has two ways in: TryCompleteStep0 lights the campaign, while TryCompleteStep1 talks twice and
 * then lights stage 1001002. The last two steps light the challenge button and end the tutorial.
 */
namespace Game;

/// <summary>The second battle.</summary>
public sealed class GuideStep4 : FirstSteps
{
    private const string KeepOn = "Keep challenging stages!";

    public void TryCompleteStep0() => LightCampaign();

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => LightStage(1001002, KeepOn);

    public void TryCompleteStep4()
    {
        Track("Track10.1");
        Report("1st Battle Completion");
        LightChallenge(KeepOn);
    }

    public void TryCompleteStep5()
    {
        Track("Track10.2");
        End();
    }
}
