namespace Game;

/// <summary>The second battle.</summary>
public sealed class GuideStep4 : GuideStepBase
{
    private const string KeepOn = "Keep challenging stages!";

    private bool isTelling;

    public void TryCompleteStep0() => LightCampaign();

    /// <summary>The map comes here each time it is drawn, also while she speaks or points already.</summary>
    public void TryCompleteStep1()
    {
        if (isTelling)
            return;
        isTelling = true;
        Talk(TryCompleteStep2);
    }

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => LightStage(1001002, KeepOn);

    public void TryCompleteStep4()
    {
        isTelling = false;
        Track("Track10.1");
        Report("1st Battle Completion");
        LightChallenge(KeepOn);
    }

    public void TryCompleteStep5()
    {
        Track("Track10.2");
        End();
    }

    public override void onSkipGuide() => TryCompleteStep5();
}
