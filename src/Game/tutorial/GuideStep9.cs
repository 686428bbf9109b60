/*
 * Leads to the first star reward in the stages' window, then either points the way back or ends.
 */
namespace Game;

/// <summary>The stars of the first stages earn a reward.</summary>
public sealed class GuideStep9 : FirstSteps
{
    public void TryCompleteStep1() => LightCampaign();

    public void TryCompleteStep2()
    {
        // Whoever has already taken the first box's reward skips the talk and the light. If the
        // window isn't open, the talk begins as usual.
        if (UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")?.mStarBoxs[0].mReward is { IsGot: true })
        {
            Achieve();
            TryCompleteStep5();
            return;
        }

        Talk(TryCompleteStep3);
    }

    public void TryCompleteStep3() => Light(
        "DungeonSceneUI", "starReward0", 180,
        "You can receive a star rating after meeting a stage goal. Collect a required amount of star ratings to claim rewards");

    public void TryCompleteStep4()
    {
        Track("Track16.1");
        Achieve();
        Light("GetRewardPromptBoxUI", "OK-Button", 180);
    }

    public void TryCompleteStep5()
    {
        Track("Track16.2");
        // Only news gives a reason to go back to the city, where TryCompleteStep6 hands over;
        // without any, the tutorial ends here.
        if (FirstStep.Now?.News() is { Length: > 0 } reason)
            UGUI_DungeonSceneUI.PointAtWayBack(reason);
        else
            End();
    }

    public void TryCompleteStep6()
    {
        Track("Track16.3");
        HandOver("GuideStep10.TryCompleteStep1");
    }
}
