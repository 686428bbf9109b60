namespace Game;

// Where the map of a chapter leads tutorials on.
public partial class UGUI_DungeonSceneUI
{
    private const int LastOfFirstChapter = 1001012;

    /// <summary>Keeps the words about the way back on the list of the chapters: beside it, the first stage begins.</summary>
    private const int TipsOnChapters = -106;

    private static readonly Dictionary<int, string> stepsOfStages = new()
    {
        [1001001] = "GuideStep3.TryCompleteStep8",
        [1001002] = "GuideStep4.TryCompleteStep4",
        [1001003] = "GuideStep6.TryCompleteStep15",
        [1001004] = "GuideStep8.TryCompleteStep3",
        [2001001] = "GuideHeroDungeon.TryCompleteStep5",
    };

    /// <summary>The newest stage, and the step and level at which this visit has spoken of it.</summary>
    private (int Stage, int Step, int Level) taught;

    /// <summary>What waits in the city; empty for nothing. Whoever has just been there knows it, and wants a battle.</summary>
    private static string News =>
        !isAfterBattle && Global.player?.Level == levelAtArrival ? ""
        : FirstSteps.Invitation is { Length: > 0 } next ? next
        : Global.GuideStep >= 14 && GuideStepSkill.IsNews ? GuideStepSkill.Reason
        : UGUI_MainUI.Teaches ? Lesson.Invitation
        : "";

    /// <summary>The player's new level has brought something that is taught there.</summary>
    internal void InviteToCity() => TeachOnMap();

    private static void TeachStage(int id)
    {
        if (stepsOfStages.TryGetValue(id, out var step))
            GuideStepBase.TryComplete(step);
    }

    /// <param name="reason">What there is to do.</param>
    internal static void PointAtWayBack(string reason)
    {
        GuideUI.Instance?.SetLightButton(
            "DungeonSceneUI", "Back-Button", tipsIsLeft: true, $"{reason}\nBack to city", arrowAngle: 180, distanceArrowFromButton: TipsOnChapters,
            PositionNoChange: true, noMask: false, useGirl: true, canSkip: true);
        GuideUI.Instance?.OfferSkip(FirstSteps.Finish);
        GuideUI.Instance?.LetWait();
    }

    private void TeachStarShop() => InPeace(static () => GuideStepBase.BeginLesson("GuideStarShop.TryCompleteStep1"));

    /// <summary>The map is drawn several times a visit, but speaks only once of the same thing.</summary>
    private void TeachOnMap() => InPeace(() =>
    {
        if (Global.GuideStep == 3 && mNewDungeonID != 1001002 && GuideStepBase.Runs("GuideStep4"))
        {
            Global.GuideStep = 4;
            GuideData.Instance.SaveGuideData();
            GuideStepBase.TryComplete("GuideStep4.TryCompleteStep5");
        }

        FirstSteps.PassWhatIsDone();
        var now = (mNewDungeonID, Global.GuideStep, Global.player?.Level ?? 0);
        if (taught == now)
            return;
        taught = now;

        // Something may wait here already.
        if (GuideUI.Instance is { IsIdle: true })
            TeachNewest();
    });

    private void InPeace(Action teach) => WhileOpen.Run(this, GuideStepBase.InPeace(this, teach));

    private void TeachNewest()
    {
        switch (mNewDungeonID, Global.GuideStep)
        {
            case (1001001, 2):
                FirstSteps.Resume("GuideStep3.TryCompleteStep7");
                break;
            case (1001002, 3):
                GuideStepBase.Begin("GuideStep4.TryCompleteStep1");
                break;
            case (1001003, 6):
                FirstSteps.Resume("GuideStep6.TryCompleteStep14");
                break;
            case (1001004, 8):
                FirstSteps.Resume("GuideStep8.TryCompleteStep2");
                break;
            case (_, 9) when mNewDungeonID is >= 1001005 and <= LastOfFirstChapter:
                GuideStepBase.Begin("GuideStep9.TryCompleteStep2");
                break;
            case (_, _) when News is { Length: > 0 } news && mToldNews != (news, Global.player?.Level ?? 0):
                mToldNews = (news, Global.player?.Level ?? 0);
                PointAtWayBack(news);
                break;
            case (_, _) when mNewDungeonID >= 1002007 && HeroKey is null:
                GuideStepBase.BeginLesson("GuideHeroDungeon.TryCompleteStep1");
                break;
        }
    }

    private void TeachAfterLeaving()
    {
        switch (mNewDungeonID, Global.GuideStep)
        {
            case (1001003, 4) when !GuideStepBase.Runs("GuideStep5"):
                GuideStepBase.Begin("GuideStep5.TryCompleteStep1");
                break;
            case (1001004, 7):
                Analytics.Instance?.AddEvent("Track13.5", Device.getDeviceDescription());
                if (!GuideStepBase.Runs("GuideStep7"))
                    GuideStepBase.Begin("GuideStep7.TryCompleteStep1");
                break;
            case (_, 10):
                GuideStepBase.TryComplete("GuideStep9.TryCompleteStep6");
                break;
        }
    }
}
