namespace Game;

/// <summary>The shopkeeper introduces herself, and a first hero is drawn.</summary>
public sealed class GuideStep1 : FirstSteps
{
    private bool hasReturned;

    public void startGuide() => Talk(TryCompleteStep);

    public void TryCompleteStep() => Talk(TryCompleteStep1);

    public void TryCompleteStep1() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => Talk(TryCompleteStep4);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Talk(TryCompleteStep6);

    public void TryCompleteStep6() => Unlock(MainUIIconHideType.MUIHT_CardDrawBtnHide, TryCompleteStep7);

    public void TryCompleteStep7() => Talk(TryCompleteStep8);

    public void TryCompleteStep8() => Light("MainUI", "cardDrawBtn", 180, "Press Draw to obtain new partners.");

    public void TryCompleteStep9()
    {
        Track("Track7.1");

        // The button says itself what a draw takes.
        Light("CardDrawUI", "OnceJuniorButton", 180, "Draw to obtain heroes, shards and potions.");
    }

    public void setStep()
    {
        Track("Track7.2");
        Achieve();
    }

    public void TryCompleteStep10()
    {
        Light("CardDrawResultUI", "closeBtn", 0);

        // Whoever draws once more may like to do it again.
        if (hasReturned)
            LetWait();
    }

    public void TryCompleteStep11()
    {
        Track("Track7.4");
        hasReturned = true;
        LightWayBack("CardDrawUI", "Back-Button");

        // A free draw shines beside it.
        LetWait();
    }

    public void TryCompleteStep12()
    {
        Track("Track7.5");
        HandOver("GuideStep2.TryCompleteStep1");
    }
}
