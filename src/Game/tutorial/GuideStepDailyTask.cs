/*
 * Leads to the daily quests: unlocks their button, lights it, then talks. Step 3 saves before that
 * talk, and a skip saves the same number before it ends.
 */
namespace Game;

/// <summary>The day has its quests.</summary>
public sealed class GuideStepDailyTask : GuideStepBase
{
    private const int Known = 17;

    public void TryCompleteStep1() => Unlock(MainUIIconHideType.MUIHT_DailyQuestBtnHide, TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "DailyAchieve_Btn", 180, Words("Tip"));

    public void TryCompleteStep3()
    {
        Save(Known);
        Talk(TryCompleteStep4);
    }

    public void TryCompleteStep4() => End();

    public override void onSkipGuide()
    {
        Save(Known);
        End();
    }
}
