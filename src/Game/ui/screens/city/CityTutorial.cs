using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>A tutorial that begins in the city.</summary>
/// <param name="FirstStep">Named as in "GuideSign.TryCompleteStep1".</param>
/// <param name="IsDue">Whether it is time for it, at the player's level.</param>
internal sealed record CityTutorial(string FirstStep, Func<int, bool> IsDue)
{
    /// <summary>The first step comes again while the tutorial runs.</summary>
    public bool BeginsAgain { get; init; }

    /// <summary>Only the first one that is due begins.</summary>
    public static IReadOnlyList<CityTutorial> All { get; } =
    [
        new("GuideStep1.startGuide", static level => Global.GuideStep == 0 && level == 1),
        new("GuideStep2.TryCompleteStep1", static level => Global.GuideStep == 1 && level == 1),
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
        new("GuideStepDailyTask.TryCompleteStep1", static level => Global.GuideStep is >= 14 and <= 16 && level > 7),
        new("GuideStepArena.TryCompleteStep1", static level => Global.GuideStep == 17 && level > 8),
        new("GuideStepFriend.TryCompleteStep1", static level => !Global.GuideAddFriend && level == 12),
        new("GuideSign.TryCompleteStep1", static level => !Global.GuideSign && level == 13) { BeginsAgain = true },
        new("GuideSupport.TryCompleteStep1", static level => !Global.GuideSupport && level == 14) { BeginsAgain = true },
        new("GuideAchieve.TryCompleteStep1", static level => !Global.GuideAchieve && level == 17) { BeginsAgain = true },
        new("GuideStepEquipRefine.TryCompleteStep1", static level => !Global.GuideNewEquipRefine && level == 18),
        new("GuideEndless.TryCompleteStep1", static level => !Global.GuideNewEndlessTower && level == 18) { BeginsAgain = true },
        new("GuideActivityDungeon.TryCompleteStep1", static level => !Global.GuideActivityDungeon && level == 20) { BeginsAgain = true },
        new("GuideCommonShop.TryCompleteStep1", static level => !Global.GuideMysteriousShop && level == 21) { BeginsAgain = true },
        new("GuideStepSkill.TryCompleteStep4", static level => !Global.GuideUpgradeSkill && level == 22),
        new("GuideOrg.TryCompleteStep1", static level => !Global.GuideOrg && level == 23) { BeginsAgain = true },
        new("GuideActivityExp.TryCompleteStep1", static level => !Global.GuideActivityExp && level == 27) { BeginsAgain = true },
        new("GuideHolloksExpulsion.TryCompleteStep1", static level => !Global.GuideHolloksExpulsion && level == 28) { BeginsAgain = true },
        new("GuideChallengeDungeon.TryCompleteStep1", static level => !Global.GuideChallengeDungeon && level == 30) { BeginsAgain = true },
        new("GuideHunt.TryCompleteStep1", static level => !Global.GuideHunt && level == 33) { BeginsAgain = true },
        new("GuideVemtRefine.TryCompleteStep1", static level => !Global.GuideVemtRefine && level == 33) { BeginsAgain = true },
        new("GuideActivityMaterial.TryCompleteStep1", static level => !Global.GuideActivityMaterial && level == 34) { BeginsAgain = true },
        new("GuideRecycle.TryCompleteStep1", static level => !Global.GuideEquipRecycle && level == 36) { BeginsAgain = true },
        new("GuideMoba.TryCompleteStep1", static level => !Global.GuideWayOfTower && level == 40) { BeginsAgain = true },
        new("GuideEquipUpstar.TryCompleteStep1", static level => !Global.GuideEquipUpStar && level == 41) { BeginsAgain = true },
        new("GuideHallOfFame.TryCompleteStep1", static level => !Global.GuideHallOfFame && level == 42) { BeginsAgain = true },
        new("GuidePVP.TryCompleteStep1", static level => !Global.GuidePvP && level == 50) { BeginsAgain = true },
        new("GuideGem.TryCompleteStep1", static level => !Global.GuideGem && level == 50) { BeginsAgain = true },
        new("GuidePVE.TryCompleteStep1", static level => !Global.GuidePvE && level == 52) { BeginsAgain = true },
        new("GuideFeedingGroundBattle.TryCompleteStep1",
            static level => !Global.GuideFeedingGroundBattle && level == OpenLevel(ESystemOnOffType.SOFT_SummitArena)) { BeginsAgain = true },
        new("GuideSpecialEquip.TryCompleteStep1",
            static level => !Global.GuideSpecialEquip && level == OpenLevel(ESystemOnOffType.SOFT_SpecialEquipment)) { BeginsAgain = true },
        new("GuideTraining.TryCompleteStep1", static level => !Global.GuideTraining && level == OpenLevel(ESystemOnOffType.SOFT_Training)) { BeginsAgain = true },
    ];

    public void Begin()
    {
        if (BeginsAgain || !GuideStepBase.Runs(FirstStep[..FirstStep.IndexOf('.')]))
            GuideStepBase.Begin(FirstStep);
    }

    private static int OpenLevel(ESystemOnOffType feature) => SystemsOnOff.Instance.GetSystemOpenLevel(feature);
}
