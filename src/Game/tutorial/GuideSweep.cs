namespace Game;

/// <summary>Shows how a stage is won again without a battle.</summary>
public sealed class GuideSweep : GuideStepBase
{
    public void TryCompleteStep1()
    {
        Global.achieveGuildType = AchieveGuildToDungeon.AGTD_NormalDungeon;
        Talk(TryCompleteStep6);
    }

    public void TryCompleteStep6() => Light("DungeonInfoUI", "raidBtn", 180, "Press here");

    public void TryCompleteStep7() => End();
}
