using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>A part of the main tutorial that begins in the city. Each <see cref="Lesson"/> comes after all of them.</summary>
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
    ];

    private static int OpenLevel(ESystemOnOffType feature) => SystemsOnOff.Instance.GetSystemOpenLevel(feature);
}
