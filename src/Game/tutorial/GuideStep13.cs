namespace Game;

/// <summary>The new hero joins the team, and the player goes on alone.</summary>
public sealed class GuideStep13 : FirstSteps
{
    public void TryCompleteStep1() => LightTeam(ModifyTeam);

    public void TryCompleteStep2()
    {
        Track("Track20.1");
        TalkFromTheRight(TryCompleteStep3);
    }

    public void TryCompleteStep3()
    {
        // Whoever has filled the team without a word knows how to.
        if ((UGUI_FormationMainUI.mInfos?.FindIndex(static slot => slot.CardIndex == -1) ?? Fighters - 1) is >= 0 and < Fighters and var place)
            LightPlace(place);
        else
            onSkipGuide();
    }

    public void TryCompleteStep4()
    {
        Track("Track20.2");
        LightFreeHero(Latecomer);
    }

    public void TryCompleteStep5()
    {
        Track("Track20.3");
        Achieve();
        LightWayBack("FormationMainUI", "closeButton");
    }

    public void TryCompleteStep6()
    {
        if (!IsAchieved)
        {
            TryCompleteStep1();
            return;
        }

        Track("Track20.4");
        Report("Tutorial Completion");
        Light("MainUI", "StoryBtn", 180);
    }

    public void TryCompleteStep7() => End();
}
