using Engine;

namespace Game;

/// <summary>A hero's skill learns a new level.</summary>
public sealed class GuideStepSkill : GuideStepBase
{
    private const string Team = "FormationMainUI";
    private const string Hero = "HeroDetailInfoUI";
    private const string Details = "infoBtn";

    /// <summary>Beginners may not have been in the city since skills can grow.</summary>
    internal static bool IsNews => Global.OpenGuide && Lesson.Of(nameof(GuideStepSkill)) is { IsNews: true } && FeatureGate.Skills.IsOpen
        && Global.player?.Level < UGUI_TeamUpgradeUI.FirstLevelInCity && Global.player.Level != Global.LessonLevel;

    private static string Reason => Runtime.Current.Single<GuideLines>().Of($"{typeof(GuideStepSkill).Name}.Tip").Words;

    public void TryCompleteStep4() => LightTeam(Reason);

    public void TryCompleteStep6() => Talk(TryCompleteStep7);

    public void TryCompleteStep7()
    {
        Light(Team, Details, 0, Reason);
        ShowAble();
    }

    /// <summary>The team's window shows a hero, who may have nothing to learn now.</summary>
    public void ShowAble()
    {
        if (GuideUI.Instance?.Wanted is not (Team, var lit) || Member(static hero => hero.CanUpgradeSkill) is not { } able)
            return;
        if (!IsShown(able))
            LightMember(able, $"{able.Name} can learn something.");
        else if (lit != Details)
            TryCompleteStep7();
    }

    public void TryCompleteStep8() => Light(Hero, "skill", 0, Reason);

    public void TryCompleteStep9() => Light(Hero, "add", 0, Reason);

    public void TryCompleteStep10() => End();
}
