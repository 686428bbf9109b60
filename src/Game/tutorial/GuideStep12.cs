/*
 * Leads the player through a hero's star upgrade and back out of the hero windows. GuideStep11
 * enters at TryCompleteStep3 when the saved step equals its goal, and otherwise at
 * TryCompleteStep6. Until IsAchieved holds, TryCompleteStep7 and TryCompleteStep8 lead back into
 * the lesson instead of onward.
 */
using ClientCore;

namespace Game;

/// <summary>The new hero gets another star.</summary>
public sealed class GuideStep12 : FirstSteps
{
    private const string Star = "Upgrade stars for heroes to increase their star level and evolve their skill.";

    private bool isUseExp;

    public void TryCompleteStep1()
    {
        // Whoever comes back from the city is shown the hero anew.
        isUseExp = false;
        LightHeroes(Star);
    }

    public void TryCompleteStep2()
    {
        // The flag lets this pass once per visit. TryCompleteStep3 sets it too, so a repeated call
        // can't pull the light back from the details window.
        if (isUseExp || IsAchieved)
            return;
        isUseExp = true;
        LightPupil(Star);
    }

    public void TryCompleteStep3()
    {
        isUseExp = true;
        LightGrowth("source", 0, Star);
    }

    public void TryCompleteStep4()
    {
        Track("Track19.1");
        LightGrowth("risesAstral", 0, Star);
    }

    public void TryCompleteStep5()
    {
        if (IsAtAnother)
            return;
        Track("Track19.2");
        Achieve();
        Clear();
    }

    public void TryCompleteStep6() => Light("HeroDetailInfoUI", "closeButton", 0);

    public void TryCompleteStep7()
    {
        if (!IsAchieved)
        {
            LightPupil(Star);
            return;
        }

        Track("Track19.3");
        Light("HeroListingUI", "closeButton", 0);
    }

    public void TryCompleteStep8()
    {
        if (!IsAchieved)
        {
            TryCompleteStep1();
            return;
        }

        Track("Track19.4");
        GoOn();
    }

    protected override bool CanLearn(Card hero) => hero.CanWaken;
}
