using System.Reflection;
using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>Introduces a feature to players who haven't found it by themselves.</summary>
/// <param name="FirstStep">Named as in "GuideSign.TryCompleteStep1".</param>
/// <param name="Flag">Marks the feature as known, in <see cref="Global"/>.</param>
/// <param name="Arrival">The step that a window calls once the player is there; none where the way leads to no place of its own.</param>
/// <param name="Feature">Nobody hears of it before it opens; none for what is there from the first day on.</param>
/// <param name="Level">From when on the way there is open, where that is later.</param>
internal sealed record Lesson(string FirstStep, string Flag, string? Arrival, ESystemOnOffType? Feature, int Level = 0)
{
    /// <summary>Its own window begins it.</summary>
    private const int Elsewhere = int.MaxValue;

    private static readonly Lesson[] all =
    [
        new("GuideStepFriend.TryCompleteStep1", nameof(Global.GuideAddFriend), "GuideStepFriend.TryCompleteStep3", SOFT_Friend),
        new("GuideSign.TryCompleteStep1", nameof(Global.GuideSign), "GuideSign.TryCompleteStep3", null, 13),
        new("GuideSupport.TryCompleteStep1", nameof(Global.GuideSupport), null, null, 14),
        new("GuideAchieve.TryCompleteStep1", nameof(Global.GuideAchieve), "GuideAchieve.TryCompleteStep3", SOFT_Quest, UGUI_MainUI.AchievementsLevel),
        new("GuideStepEquipRefine.TryCompleteStep1", nameof(Global.GuideNewEquipRefine), "GuideStepEquipRefine.TryCompleteStep4", SOFT_EquipRefining),
        new("GuideEndless.TryCompleteStep1", nameof(Global.GuideNewEndlessTower), "GuideEndless.TryCompleteStep4", SOFT_EndlessTower, CityWays.EventsLevel),
        new("GuideActivityDungeon.TryCompleteStep1", nameof(Global.GuideActivityDungeon), "GuideActivityDungeon.TryCompleteStep4", SOFT_ActiveDungeon, CityWays.EventsLevel),
        new("GuideCommonShop.TryCompleteStep1", nameof(Global.GuideMysteriousShop), "GuideCommonShop.TryCompleteStep4", SOFT_Shop, CityWays.EventsLevel),
        new("GuideStepSkill.TryCompleteStep4", nameof(Global.GuideUpgradeSkill), "GuideStepSkill.TryCompleteStep10", SOFT_Skill),
        new("GuideOrg.TryCompleteStep1", nameof(Global.GuideOrg), "GuideOrg.TryCompleteStep3", SOFT_Guild),
        new("GuideActivityExp.TryCompleteStep1", nameof(Global.GuideActivityExp), "GuideActivityExp.TryCompleteStep4", SOFT_ActiveDungeon, CityWays.EventsLevel),
        new("GuideHolloksExpulsion.TryCompleteStep1", nameof(Global.GuideHolloksExpulsion), "GuideHolloksExpulsion.TryCompleteStep4", SOFT_HolloksExpulsion, CityWays.EventsLevel),
        new("GuideChallengeDungeon.TryCompleteStep1", nameof(Global.GuideChallengeDungeon), "GuideChallengeDungeon.TryCompleteStep5", SOFT_ChallengeDungeonOpenLevel),
        new("GuideHunt.TryCompleteStep1", nameof(Global.GuideHunt), "GuideHunt.TryCompleteStep4", SOFT_Mine, CityWays.EventsLevel),
        new("GuideVemtRefine.TryCompleteStep1", nameof(Global.GuideVemtRefine), null, SOFT_Halidom),
        new("GuideActivityMaterial.TryCompleteStep1", nameof(Global.GuideActivityMaterial), "GuideActivityMaterial.TryCompleteStep4", SOFT_ActiveDungeon, CityWays.EventsLevel),
        new("GuideRecycle.TryCompleteStep1", nameof(Global.GuideEquipRecycle), "GuideRecycle.TryCompleteStep3", SOFT_EquipReset),
        new("GuideMoba.TryCompleteStep1", nameof(Global.GuideWayOfTower), "GuideMoba.TryCompleteStep4", SOFT_TimeTravel, CityWays.EventsLevel),
        new("GuideEquipUpstar.TryCompleteStep1", nameof(Global.GuideEquipUpStar), "GuideEquipUpstar.TryCompleteStep3", SOFT_EquipRiseStar),
        new("GuideHallOfFame.TryCompleteStep1", nameof(Global.GuideHallOfFame), "GuideHallOfFame.TryCompleteStep4", SOFT_Fame),
        new("GuidePVP.TryCompleteStep1", nameof(Global.GuidePvP), "GuidePVP.TryCompleteStep4", SOFT_PVP, CityWays.EventsLevel),
        new("GuideGem.TryCompleteStep1", nameof(Global.GuideGem), "GuideGem.TryCompleteStep3", SOFT_Jewel),
        new("GuidePVE.TryCompleteStep1", nameof(Global.GuidePvE), "GuidePVE.TryCompleteStep4", SOFT_PVP_Siege, CityWays.EventsLevel),
        new("GuideFeedingGroundBattle.TryCompleteStep1", nameof(Global.GuideFeedingGroundBattle), "GuideFeedingGroundBattle.TryCompleteStep5", SOFT_SummitArena),
        new("GuideSpecialEquip.TryCompleteStep1", nameof(Global.GuideSpecialEquip), "GuideSpecialEquip.TryCompleteStep5", SOFT_SpecialEquipment),
        new("GuideTraining.TryCompleteStep1", nameof(Global.GuideTraining), "GuideTraining.TryCompleteStep5", SOFT_Training),
        new("GuideHeroDungeon.TryCompleteStep1", nameof(Global.GuideHeroDungeon), "GuideHeroDungeon.TryCompleteStep4", null, Elsewhere),
        new("GuideStarShop.TryCompleteStep1", nameof(Global.GuideStarShop), "GuideStarShop.TryCompleteStep3", null, Elsewhere),
    ];

    private readonly PropertyInfo flag = typeof(Global).GetProperty(Flag)!;

    private bool IsKnown => flag.GetValue(null) is true;

    /// <summary>From when on it may begin in the city. What the server doesn't name opens never.</summary>
    private int OpenLevel => Feature is not { } feature ? Level
        : SystemsOnOff.Instance.GetSystemOpenLevel(feature) is > 0 and var open ? Math.Max(open, Level)
        : int.MaxValue;

    /// <summary>
    /// What the player is to learn in the city now; what opened last comes first. There is one lesson at each level, and
    /// one in each visit, so that nobody gets them all in one evening.
    /// </summary>
    public static Lesson? Next(int level) => level == Global.LessonLevel
        ? null
        : all.Where(lesson => lesson.OpenLevel <= level && !lesson.IsKnown).MaxBy(static lesson => lesson.OpenLevel);

    /// <summary>Whether a new level has opened something that the player is to learn.</summary>
    public static bool ComesWith(int level) => Array.Exists(all, lesson => lesson.OpenLevel == level && !lesson.IsKnown);

    /// <summary>Whoever comes to a feature without being led there needs no lesson about it.</summary>
    /// <param name="steps">What a window calls, named as in "GuideSign.TryCompleteStep3".</param>
    public static void Arrive(ReadOnlySpan<string> steps)
    {
        if (!Global.OpenGuide || !GuideData.Instance.isGetServerData)
            return;
        var isNew = false;
        foreach (var lesson in all)
        {
            if (!steps.Contains(lesson.Arrival) || lesson.IsKnown || (lesson.Feature is { } feature && !SystemsOnOff.IsOpen(feature)))
                continue;
            lesson.flag.SetValue(null, true);
            isNew = true;
        }

        if (isNew)
            GuideData.Instance.SaveGuideData();
    }
}
