/*
 * After two talks, three steps share one text: heroBtn is lit, then the object named 2001001 in
 * the same window, then the challenge; the last step ends the guide.
 */
namespace Game;

/// <summary>Leads to the hard stages.</summary>
public sealed class GuideHeroDungeon : GuideStepBase
{
    private const string Challenge = "Challenge now!";

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => Talk(TryCompleteStep3);

    public void TryCompleteStep3() => Light("DungeonSceneUI", "heroBtn", 180, Challenge);

    public void TryCompleteStep4() => Light("DungeonSceneUI", "2001001", 0, Challenge);

    public void TryCompleteStep5() => LightChallenge(Challenge);

    public void TryCompleteStep6() => End();
}
