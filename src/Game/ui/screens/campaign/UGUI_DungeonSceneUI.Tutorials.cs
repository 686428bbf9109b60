namespace Game;

// Where the map of a chapter leads tutorials on.
public partial class UGUI_DungeonSceneUI
{
    private static readonly Dictionary<int, string> stepsOfStages = new()
    {
        [1001001] = "GuideStep3.TryCompleteStep8",
        [1001002] = "GuideStep4.TryCompleteStep4",
        [1001003] = "GuideStep6.TryCompleteStep15",
        [1001004] = "GuideStep8.TryCompleteStep3",
        [2001001] = "GuideHeroDungeon.TryCompleteStep5",
    };

    private static void TeachStage(int id)
    {
        if (stepsOfStages.TryGetValue(id, out var step))
            GuideStepBase.TryComplete(step);
    }

    private void TeachStarShop() => TeachInPeace("GuideStarShop.TryCompleteStep1", static () => Global.GuideStarShop);

    private void TeachInPeace(string step, Func<bool> isLearnt) => WhileOpen.Run(
        this, GuideStepBase.BeginInPeace(this, () => isLearnt() || GameUpdate.Instance.Get<GuideStepBase>() is not null ? null : step));

    private static void PointAtWayBack() => GuideUI.Instance?.SetLightButton(
        "DungeonSceneUI", "Back-Button", tipsIsLeft: true, "Back to city", arrowAngle: 180, distanceArrowFromButton: 0,
        PositionNoChange: true, noMask: false, useGirl: true, canSkip: true);

    private void TeachOnMap()
    {
        if (Global.GuideStep == 3 && mNewDungeonID != 1001002 && GuideStepBase.Runs("GuideStep4"))
        {
            Global.GuideStep = 4;
            GuideData.Instance.SaveGuideData();
            GuideStepBase.TryComplete("GuideStep4.TryCompleteStep5");
        }

        switch (mNewDungeonID, Global.GuideStep)
        {
            case (1001002, 3):
                GuideStepBase.Begin("GuideStep4.TryCompleteStep1");
                break;
            case (1001003, 4) when !GuideStepBase.Runs("GuideStep5"):
            case (1001004, 7) when !GuideStepBase.Runs("GuideStep7"):
                PointAtWayBack();
                break;
            case (1001005, 9):
                GuideStepBase.Begin("GuideStep9.TryCompleteStep2");
                break;
            case (1002007, _):
                TeachInPeace("GuideHeroDungeon.TryCompleteStep1", static () => Global.GuideHeroDungeon);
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
            case (1001005, 10):
                GuideStepBase.TryComplete("GuideStep9.TryCompleteStep6");
                break;
        }
    }
}
