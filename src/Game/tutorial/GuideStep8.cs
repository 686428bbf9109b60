namespace Game;

/// <summary>The fourth battle.</summary>
public sealed class GuideStep8 : FirstSteps
{
    public void TryCompleteStep1() => LightCampaign();

    public void TryCompleteStep2()
    {
        Track("Track15.1");
        LightStage(1001004);
    }

    public void TryCompleteStep3()
    {
        Track("Track15.2");
        LightChallenge();
    }

    public void TryCompleteStep4()
    {
        Track("Track15.3");
        End();
    }
}
