using ClientCore;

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
        TalkFromTheRight(TryCompleteStep5);
    }

    public void TryCompleteStep5()
    {
        LightPlace(1);

        // Another place does as well, and so does another hero.
        LetWait();
    }

    public void TryCompleteStep6()
    {
        Track("Track8.2");
        LightFreeHero(Newcomer);
        LetWait();
    }

    public void TryCompleteStep7()
    {
        // Whoever has taken another's place leaves nobody less alone.
        if (UGUI_FormationMainUI.mInfos?.ElementAtOrDefault(UGUI_FormationMainUI.mCurrentSelectSlotIndex) is { CardIndex: not -1 })
        {
            TryCompleteStep5();
            return;
        }

        // Whoever has only moved has left a place, too.
        if (GameUpdate.Instance.Client?.Question is C2S_SetMainTeam { CardIndex: var hero }
            && UGUI_FormationMainUI.mInfos?.FindIndex(slot => slot.CardIndex == hero) is >= 0 and var left)
        {
            LightPlace(left);
            LetWait();
            return;
        }

        Achieve();
        Track("Track8.3");
        LightWayBack("FormationMainUI", "closeButton");
    }

    public void TryCompleteStep8()
    {
        if (!IsAchieved)
        {
            TryCompleteStep3();
            return;
        }

        Track("Track8.4");
        Report("1st Hero Completion");
        HandOver("GuideStep3.TryCompleteStep1");
    }
}
