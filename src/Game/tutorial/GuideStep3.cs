/*
 * Runs five talks in a row, each handing the next step over as its callback, and then lights the
 * campaign. The steps after that are called by name as the player goes on. Passing one talk runs
 * through the rest in the same call.
 */
namespace Game;

/// <summary>The way from the city into the first battle.</summary>
public sealed class GuideStep3 : FirstSteps
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Talk(TryCompleteStep6);

    public void TryCompleteStep6() => LightCampaign();

    public void TryCompleteStep7()
    {
        Track("Track9.1");
        LightStage(1001001, AboutStages("Press the first place!"));
    }

    public void TryCompleteStep8()
    {
        Track("Track9.2");
        LightChallenge(AboutStages("Each of the three aims on the left earns a star."));
    }

    public void TryCompleteStep9()
    {
        Track("Track9.3");
        End();
    }
}
