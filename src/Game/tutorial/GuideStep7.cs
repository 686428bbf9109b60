/*
 * Leads a hero who can evolve from the team's window through the details window, and back to the
 * city. ShowAble keeps the light on the right hero and ends the lesson early if nobody qualifies.
 * TryCompleteStep11 and TryCompleteStep12 go onward only when IsAchieved holds, and otherwise
 * repeat the lesson.
 */
namespace Game;

/// <summary>A hero evolves.</summary>
public sealed class GuideStep7 : FirstSteps
{
    private const string Team = "FormationMainUI";
    private const string Evolve = "Evolve now!";
    private const string Details = "infoBtn";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => LightTeam(Evolve);

    public void TryCompleteStep6()
    {
        Track("Track14.1");
        Talk(TryCompleteStep7);
    }

    public void TryCompleteStep7()
    {
        Light(Team, Details, 0, Evolve);
        // Must follow Light, because ShowAble reads what is lit and may move it to another hero's
        // place.
        ShowAble();
    }

    /// <summary>The team's window shows a hero, who may not be the one who can evolve. Where nobody can, for want of gold or levels, there is nothing to press.</summary>
    public void ShowAble()
    {
        // While the cards are loading, a team could look as if nobody in it can evolve, and the
        // lesson would be marked achieved too early.
        if (IsAchieved || GuideUI.Instance?.Wanted is not (Team, var lit) || ClientData.CardsData.IsLoading())
            return;
        if (Member(static hero => hero.CanUpgrade) is not { } able)
        {
            // Achieve has to come first: without it TryCompleteStep11 would go back to
            // TryCompleteStep7, which calls ShowAble again.
            Achieve();
            TryCompleteStep11();
        }
        else if (!IsShown(able))
        {
            LightMember(able, $"{able.Name} can evolve.");
        }
        else if (lit != Details)
        {
            TryCompleteStep7();
        }
    }

    public void TryCompleteStep8()
    {
        Track("Track14.2");
        Light("HeroDetailInfoUI", "evolution", 0, Evolve);
    }

    public void TryCompleteStep9()
    {
        Track("Track14.3");
        Light("HeroDetailInfoUI", "materialBtn", 0, Evolve);
    }

    public void TryCompleteStep10()
    {
        Track("Track14.4");
        Achieve();
        Clear();
    }

    /// <summary>The player has seen what the hero gained.</summary>
    public void ShowWayBack() => LightWayBack("HeroDetailInfoUI", "closeButton");

    public void TryCompleteStep11()
    {
        if (!IsAchieved)
        {
            TryCompleteStep7();
            return;
        }

        Track("Track14.5");
        LightWayBack(Team, "closeButton");
    }

    public void TryCompleteStep12()
    {
        if (!IsAchieved)
        {
            TryCompleteStep5();
            return;
        }

        Track("Track14.6");
        HandOver("GuideStep8.TryCompleteStep1");
    }
}
