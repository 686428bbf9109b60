using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>A tutorial that begins in the city.</summary>
/// <param name="FirstStep">Named as in "GuideSign.TryCompleteStep1".</param>
/// <param name="IsDue">Whether it is time for it, at the player's level.</param>
internal sealed record CityTutorial(string FirstStep, Func<int, bool> IsDue)
{
    /// <summary>Waits until the player has nothing else before them.</summary>
    public bool IsLesson { get; init; }

    /// <summary>Only the first one that is due begins.</summary>
    public static IReadOnlyList<CityTutorial> All { get; } =
    [
        new("GuideStep1.startGuide", static level => Global.GuideStep == 0 && level == 1),
        new("GuideStep2.TryCompleteStep1", static level => Global.GuideStep == 1 && level == 1 && !GuideStepBase.Runs("GuidePartner")),
        new("GuideStep3.TryCompleteStep1", static level => Global.GuideStep == 2 && level == 1),
        new("GuideStep4.TryCompleteStep0", static _ => Global.GuideStep == 3),
        new("GuideStep5.TryCompleteStep1", static _ => Global.GuideStep == 4),
        new("GuideStep6.TryCompleteStep", static _ => Global.GuideStep == 5),
        new("GuideStep6.TryCompleteStep12", static _ => Global.GuideStep == 6),
        new("GuideStep7.TryCompleteStep1", static _ => Global.GuideStep == 7),
        new("GuideStep8.TryCompleteStep1", static _ => Global.GuideStep == 8),
        new("GuideStep9.TryCompleteStep1", static _ => Global.GuideStep == 9),
        new("GuideStep10.TryCompleteStep1", static _ => Global.GuideStep == 10),
        new("GuideStep11.TryCompleteStep0", static _ => Global.GuideStep == 11),
        new("GuideStep12.TryCompleteStep1", static _ => Global.GuideStep == 12),
        new("GuideStep13.TryCompleteStep1", static _ => Global.GuideStep == 13),
        new("GuideStepDailyTask.TryCompleteStep1", static level => Global.GuideStep is >= 14 and <= 16 && level > 7 && level >= OpenLevel(SOFT_Quest)) { IsLesson = true },
        new("GuideStepArena.TryCompleteStep1", static level => Global.GuideStep == 17 && level > 8 && level >= OpenLevel(SOFT_Arena)) { IsLesson = true },
        Lesson("GuideStepFriend", SOFT_Friend, 12, static () => Global.GuideAddFriend),
        Lesson("GuideSign", null, 13, static () => Global.GuideSign),
        Lesson("GuideSupport", null, 14, static () => Global.GuideSupport),
        Lesson("GuideAchieve", SOFT_Quest, 17, static () => Global.GuideAchieve),
        Lesson("GuideStepEquipRefine", SOFT_EquipRefining, 18, static () => Global.GuideNewEquipRefine),
        Lesson("GuideEndless", SOFT_EndlessTower, 18, static () => Global.GuideNewEndlessTower),
        Lesson("GuideActivityDungeon", SOFT_ActiveDungeon, 20, static () => Global.GuideActivityDungeon),
        Lesson("GuideCommonShop", SOFT_Shop, 21, static () => Global.GuideMysteriousShop),
        Lesson("GuideStepSkill", SOFT_Skill, 22, static () => Global.GuideUpgradeSkill, "TryCompleteStep4"),
        Lesson("GuideOrg", SOFT_Guild, 23, static () => Global.GuideOrg),
        Lesson("GuideActivityExp", SOFT_ActiveDungeon, 27, static () => Global.GuideActivityExp),
        Lesson("GuideHolloksExpulsion", SOFT_HolloksExpulsion, 28, static () => Global.GuideHolloksExpulsion),
        Lesson("GuideChallengeDungeon", SOFT_ChallengeDungeonOpenLevel, 30, static () => Global.GuideChallengeDungeon),
        Lesson("GuideHunt", SOFT_Mine, 33, static () => Global.GuideHunt),
        Lesson("GuideVemtRefine", SOFT_Halidom, 33, static () => Global.GuideVemtRefine),
        Lesson("GuideActivityMaterial", SOFT_ActiveDungeon, 34, static () => Global.GuideActivityMaterial),
        Lesson("GuideRecycle", SOFT_EquipReset, 36, static () => Global.GuideEquipRecycle),
        Lesson("GuideMoba", SOFT_TimeTravel, 40, static () => Global.GuideWayOfTower),
        Lesson("GuideEquipUpstar", SOFT_EquipRiseStar, 41, static () => Global.GuideEquipUpStar),
        Lesson("GuideHallOfFame", SOFT_Fame, 42, static () => Global.GuideHallOfFame),
        Lesson("GuidePVP", SOFT_PVP, 50, static () => Global.GuidePvP),
        Lesson("GuideGem", SOFT_Jewel, 50, static () => Global.GuideGem),
        Lesson("GuidePVE", SOFT_PVP_Siege, 52, static () => Global.GuidePvE),
        Lesson("GuideFeedingGroundBattle", SOFT_SummitArena, 0, static () => Global.GuideFeedingGroundBattle),
        Lesson("GuideSpecialEquip", SOFT_SpecialEquipment, 0, static () => Global.GuideSpecialEquip),
        Lesson("GuideTraining", SOFT_Training, 0, static () => Global.GuideTraining),
    ];

    /// <param name="feature">What it is about. Nobody learns of it before it opens.</param>
    /// <param name="level">The only level at which it comes; 0 for that at which the feature opens.</param>
    /// <param name="isLearnt">Whether it has begun once.</param>
    private static CityTutorial Lesson(string tutorial, ESystemOnOffType? feature, int level, Func<bool> isLearnt, string step = "TryCompleteStep1") => new(
        $"{tutorial}.{step}",
        now => now == Math.Max(level, feature is { } gate ? OpenLevel(gate) : 0) && !isLearnt()) { IsLesson = true };

    private static int OpenLevel(ESystemOnOffType feature) => SystemsOnOff.Instance.GetSystemOpenLevel(feature);
}
