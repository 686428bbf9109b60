/*
 * Leads to the gloves in the team's window, to the upgrade button, back to the city and into stage
 * 1001003. GuideStep5 enters at TryCompleteStep7, while TryCompleteStep starts from the city.
 * Until the upgrade is achieved, TryCompleteStep11 and TryCompleteStep12 return to the lesson and
 * TryCompleteStep14 does nothing.
 */
namespace Game;

/// <summary>What a hero wears is made stronger, and tried out in the third battle.</summary>
public sealed class GuideStep6 : FirstSteps
{
    private const string Team = "FormationMainUI";
    private const string Forge = "ItemDetailUI";
    private const string Gloves = "equip0";

    /// <summary>
    /// Keeps a repeated TryCompleteStep9 from lighting the upgrade button again; TryCompleteStep8
    /// resets it.
    /// </summary>
    private bool mIsStrengthed;

    /// <summary>Whoever wore them has left the team.</summary>
    private bool isBare;

    public void TryCompleteStep() => LightTeam("Press Team icon to enhance your equipment.");

    public void TryCompleteStep7() => Talk(TryCompleteStep8);

    public void TryCompleteStep8()
    {
        mIsStrengthed = false;
        Light(Team, Gloves, 0, isBare ? GuideStep5.PutOn : "Press Equipment to enter the Enhance interface.\nPress this piece again.");
    }

    /// <summary>The team's window shows a hero. What he doesn't wear can't be made stronger.</summary>
    public void ShowWearer()
    {
        // Goes on only while something in the team's window is lit, so a change of hero can't pull
        // the light out of another window.
        if (IsAchieved || GuideUI.Instance?.Wanted is not (Team, var lit))
            return;
        var wearer = Member(FirstStep.HasOnGloves);
        var wasBare = isBare;
        isBare = wearer is null;
        if (isBare && LeavesTeam())
            return;
        // The light moves only if it must. With the wearer shown, "equip0" lit and isBare
        // unchanged, nothing happens; if a member's place such as "2" is still lit,
        // TryCompleteStep8 moves the light back to the slot.
        if (wearer is not null && !IsShown(wearer))
            LightMember(wearer, $"{wearer.Name} wears the gloves.");
        else if (lit != Gloves || isBare != wasBare)
            TryCompleteStep8();
    }

    public void TryCompleteStep9()
    {
        if (mIsStrengthed)
            return;
        mIsStrengthed = true;
        Track("Track12.1");
        Light(Forge, "onceIntensify", 0, "Press Upgrade to enhance your equipment.");
    }

    public void TryCompleteStep10()
    {
        mIsStrengthed = true;
        Track("Track12.2");
        Achieve();
        LightWayBack(Forge, "closeButton");
    }

    public void TryCompleteStep11()
    {
        if (!IsAchieved)
        {
            TryCompleteStep8();
            return;
        }

        Track("Track12.3");
        // With the city already open, no way back is needed and the next step follows at once.
        if (mMainUI is null)
            LightWayBack(Team, "closeButton");
        else
            TryCompleteStep12();
    }

    public void TryCompleteStep12()
    {
        if (!IsAchieved)
        {
            TryCompleteStep();
            return;
        }

        Track("Track12.4");
        Talk(TryCompleteStep13);
    }

    public void TryCompleteStep13() => LightCampaign();

    public void TryCompleteStep14()
    {
        if (!IsAchieved)
            return;
        Track("Track13.1");
        LightStage(1001003, AboutStages("Next come the lights on the marsh."));
    }

    public void TryCompleteStep15()
    {
        Track("Track13.2");
        LightChallenge(AboutStages("Below the picture stands what you may find there."));
    }

    public void TryCompleteStep16()
    {
        Track("Track13.3");
        End();
    }
}
