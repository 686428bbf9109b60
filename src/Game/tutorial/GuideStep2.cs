namespace Game;

/// <summary>The new hero joins the team.</summary>
public sealed class GuideStep2 : FirstSteps
{
    /// <summary>Who is drawn first.</summary>
    private const int Newcomer = 100061;

    public void TryCompleteStep1()
    {
        // Whoever has skipped the draw is alone, and won't get far.
        if (ClientData.CardsData.Cards.Count == 1 && !ClientData.CardsData.IsLoading())
            HandOver("GuidePartner.Join");
        else
            Talk(TryCompleteStep2);
    }

    public void TryCompleteStep2() => Unlock(MainUIIconHideType.MUIHT_HeroFormationBtnHide, TryCompleteStep3);

    public void TryCompleteStep3() => LightTeam(ModifyTeam);

    public void TryCompleteStep4()
    {
        Track("Track8.1");
        Talk(TryCompleteStep5);
    }

    public void TryCompleteStep5() => LightPlace(1);

    public void TryCompleteStep6()
    {
        Save(Chosen);
        Track("Track8.2");
        LightFreeHero(Newcomer);
    }

    public void TryCompleteStep7()
    {
        Track("Track8.3");
        LightWayBack("FormationMainUI", "closeButton");
    }

    public void TryCompleteStep8()
    {
        Track("Track8.4");
        Report("1st Hero Completion");
        HandOver("GuideStep3.TryCompleteStep1");
    }
}
