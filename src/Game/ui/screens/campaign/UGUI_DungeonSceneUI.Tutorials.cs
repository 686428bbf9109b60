using Engine;

namespace Game;

// Where the map of a chapter leads tutorials on.
public partial class UGUI_DungeonSceneUI
{
    private const int LastOfFirstChapter = 1001012;
    private const int FirstOfHeroes = 2001001;

    /// <summary>On the way back to the city: something is taught there.</summary>
    public Image mLessonDot = null!;

    /// <summary>The newest stage, and the step and level at which this visit has spoken of it.</summary>
    private (int Stage, int Step, int Level) taught;

    /// <summary>How the first steps go on in the city; empty where they don't. Whoever has just been there knows it, and wants a battle.</summary>
    private static string News => !isAfterBattle && Global.player?.Level == levelAtArrival ? "" : FirstStep.Now?.News() ?? "";

    /// <summary>The player's new level has brought something that is taught there.</summary>
    internal void InviteToCity() => TeachOnMap();

    private static void TeachStage(int id)
    {
        if ((id == FirstOfHeroes ? "GuideHeroDungeon.TryCompleteStep5" : FirstStep.At(id)) is { } step)
            GuideStepBase.TryComplete(step);
    }

    /// <param name="reason">What there is to do.</param>
    internal static void PointAtWayBack(string reason)
    {
        GuideUI.Instance?.SetLightButton(
            "DungeonSceneUI", "Back-Button", tipsIsLeft: true, $"{reason}\nBack to city", arrowAngle: 180, distanceArrowFromButton: 0,
            PositionNoChange: true, noMask: false, useGirl: true, canSkip: true);
        GuideUI.Instance?.OfferSkip(FirstSteps.Finish, question: FirstSteps.SkipQuestion);
        GuideUI.Instance?.LetWait();
    }

    private void TeachStarShop() => InPeace(static () => GuideStepBase.BeginLesson("GuideStarShop.TryCompleteStep1"));

    /// <summary>The map is drawn several times a visit, but speaks only once of the same thing.</summary>
    private void TeachOnMap()
    {
        mLessonDot.SetActive(UGUI_MainUI.Teaches || (Global.GuideStep >= FirstStep.Count && GuideStepSkill.IsNews));
        InPeace(TeachInPeace);
    }

    private void TeachInPeace()
    {
        FirstSteps.PassWhatIsDone();
        if (!FirstStep.IsDue("GuideStep4"))
            GuideStepBase.TryComplete("GuideStep4.TryCompleteStep5");
        var now = (mNewDungeonID, Global.GuideStep, Global.player?.Level ?? 0);
        if (taught == now)
            return;
        taught = now;

        // Something may wait here already.
        if (GuideUI.Instance is { IsIdle: true })
            TeachNewest();
    }

    private void InPeace(Action teach) => WhileOpen.Run(this, GuideStepBase.InPeace(this, teach));

    private void TeachNewest()
    {
        if (FirstStep.Now is { OnMap: { } step } now && (now.Stage > 0 ? mNewDungeonID == now.Stage : mNewDungeonID is > 0 and <= LastOfFirstChapter))
            FirstSteps.Resume(step);
        else if (News is { Length: > 0 } news && mToldNews != (news, Global.player?.Level ?? 0))
        {
            mToldNews = (news, Global.player?.Level ?? 0);
            PointAtWayBack(news);
        }
        else if (mNewDungeonID >= 1002007 && HeroKey is null)
            GuideStepBase.BeginLesson("GuideHeroDungeon.TryCompleteStep1");
    }

    private void TeachAfterLeaving()
    {
        if (FirstStep.Last is { WayBack: { } way, Stage: var won } && mNewDungeonID == won + 1)
            Analytics.Instance?.AddEvent(way, Device.getDeviceDescription());
        if (FirstStep.IsDue("GuideStep10"))
            GuideStepBase.TryComplete("GuideStep9.TryCompleteStep6");
    }
}
