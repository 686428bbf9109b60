namespace Game;

/// <summary>Leads to the bosses that change from time to time.</summary>
public sealed class GuideChallengeDungeon : GuideStepBase
{
    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "ChallengeDungeonBtn", 180, "Enter Challenge Dungeon");

    public void TryCompleteStep5() => End();
}
