namespace Game;

/// <summary>Leads to the arena in which three teams fight three.</summary>
public sealed class GuideFeedingGroundBattle : GuideStepBase
{
    private const string Enter = "Enter Vivovuz Iverir Aduvoz";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "btn_Arena", 180, Enter);

    public void TryCompleteStep4() => Light("ArenaSelectUI", "FeedingGroundBattle", 180, Enter);

    public void TryCompleteStep5() => End();
}
