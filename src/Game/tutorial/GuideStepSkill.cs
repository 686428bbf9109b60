namespace Game;

/// <summary>A hero's skill learns a new level.</summary>
public sealed class GuideStepSkill : GuideStepBase
{
    private const string Hero = "HeroDetailInfoUI";

    private string Reason => Words("Tip");

    public void TryCompleteStep4() => LightTeam(Reason);

    public void TryCompleteStep6() => Talk(TryCompleteStep7);

    public void TryCompleteStep7() => Light("FormationMainUI", "infoBtn", 0, Reason);

    public void TryCompleteStep8() => Light(Hero, "skill", 0, Reason);

    public void TryCompleteStep9() => Light(Hero, "add", 0, Reason);

    public void TryCompleteStep10() => End();
}
