using System.Reflection;
using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>Introduces a feature to players who haven't found it by themselves.</summary>
/// <param name="FirstStep">Named as in "GuideSign.TryCompleteStep1".</param>
/// <param name="Flag">Marks the feature as known, in <see cref="Global"/>, from the lesson's beginning on.</param>
/// <param name="Arrival">The step that a window calls once the player is there; none where the way leads to no place of its own.</param>
/// <param name="Gate">Nobody hears of the feature before it opens; none for what is there from the first day on.</param>
/// <param name="Level">From when on the way there is open, where that is later.</param>
internal sealed record Lesson(string FirstStep, string Flag, string? Arrival, FeatureGate? Gate, int Level = 0)
{
    /// <summary>Its own window begins it.</summary>
    private const int Elsewhere = int.MaxValue;

    /// <summary>Whoever has done something else first so often knows where it is.</summary>
    private const int MostTimes = 3;

    /// <summary>Names the lessons for which players had no time, once for each time.</summary>
    private const string PutOffFile = "_PutOffLessons.txt";

    /// <summary>From then on none of the events for one role is locked, whichever the day brings.</summary>
    private const int RoleEventsLevel = 26;

    private static readonly Lesson[] all =
    [
        new("GuideStepFriend.TryCompleteStep1", nameof(Global.GuideAddFriend), "GuideStepFriend.TryCompleteStep3", FeatureGate.Friends) { Place = "FriendUI" },
        new("GuideSign.TryCompleteStep1", nameof(Global.GuideSign), "GuideSign.TryCompleteStep3", null, 13),
        new("GuideSupport.TryCompleteStep1", nameof(Global.GuideSupport), "GuideSupport.TryCompleteStep6", null, 14) { CanBeFollowed = static () => UGUI_FormationMainUI.HasReserves },
        new("GuideAchieve.TryCompleteStep1", nameof(Global.GuideAchieve), "GuideAchieve.TryCompleteStep3", FeatureGate.Quests, UGUI_MainUI.AchievementsLevel),
        new("GuideStepEquipRefine.TryCompleteStep1", nameof(Global.GuideNewEquipRefine), "GuideStepEquipRefine.TryCompleteStep4", FeatureGate.Refining) { CanBeFollowed = static () => UGUI_NormalRefine.HasStones },
        new("GuideEndless.TryCompleteStep1", nameof(Global.GuideNewEndlessTower), "GuideEndless.TryCompleteStep4", FeatureGate.Crusade, CityWays.EventsLevel) { Place = "OstrevandCrusadeUI" },
        new("GuideActivityDungeon.TryCompleteStep1", nameof(Global.GuideActivityDungeon), "GuideActivityDungeon.TryCompleteStep4", FeatureGate.Events, CityWays.EventsLevel) { Place = "ActiveDungeonUI" },
        new("GuideCommonShop.TryCompleteStep1", nameof(Global.GuideMysteriousShop), "GuideCommonShop.TryCompleteStep4", FeatureGate.Shop, CityWays.EventsLevel) { Place = "ShopUI" },
        new("GuideStepSkill.TryCompleteStep4", nameof(Global.GuideUpgradeSkill), "GuideStepSkill.TryCompleteStep10", FeatureGate.Skills) { Deed = WhatCanDoType.WCDT_CardUpgradeSkill },
        new("GuideOrg.TryCompleteStep1", nameof(Global.GuideOrg), "GuideOrg.TryCompleteStep3", FeatureGate.Guild) { Place = "GuildUI" },
        new("GuideActivityExp.TryCompleteStep1", nameof(Global.GuideActivityExp), "GuideActivityExp.TryCompleteStep4", FeatureGate.Events, CityWays.EventsLevel) { Place = "ActiveDungeonUI" },
        new("GuideHolloksExpulsion.TryCompleteStep1", nameof(Global.GuideHolloksExpulsion), "GuideHolloksExpulsion.TryCompleteStep4", FeatureGate.Expulsion, CityWays.EventsLevel) { Place = "HolloksExpulsionUI" },
        new("GuideChallengeDungeon.TryCompleteStep1", nameof(Global.GuideChallengeDungeon), "GuideChallengeDungeon.TryCompleteStep5", FeatureGate.Challenges),
        new("GuideHunt.TryCompleteStep1", nameof(Global.GuideHunt), "GuideHunt.TryCompleteStep4", FeatureGate.Mines, CityWays.EventsLevel) { Place = "MineMainUI" },
        new("GuideVemtRefine.TryCompleteStep1", nameof(Global.GuideVemtRefine), null, FeatureGate.Artifacts) { CanBeFollowed = static () => ClientData.BagData.GetFinalHalidoms().Count > 0 },
        new("GuideActivityMaterial.TryCompleteStep1", nameof(Global.GuideActivityMaterial), "GuideActivityMaterial.TryCompleteStep4", FeatureGate.Events, RoleEventsLevel) { Place = "ActiveDungeonUI" },
        new("GuideRecycle.TryCompleteStep1", nameof(Global.GuideEquipRecycle), "GuideRecycle.TryCompleteStep3", new(SOFT_EquipReset)),
        new("GuideMoba.TryCompleteStep1", nameof(Global.GuideWayOfTower), "GuideMoba.TryCompleteStep4", FeatureGate.Tower, CityWays.EventsLevel) { Place = "WayOfTower" },
        new("GuideEquipUpstar.TryCompleteStep1", nameof(Global.GuideEquipUpStar), "GuideEquipUpstar.TryCompleteStep3", FeatureGate.Stars),
        new("GuideHallOfFame.TryCompleteStep1", nameof(Global.GuideHallOfFame), "GuideHallOfFame.TryCompleteStep4", FeatureGate.Fame),
        new("GuidePVP.TryCompleteStep1", nameof(Global.GuidePvP), "GuidePVP.TryCompleteStep4", FeatureGate.Battles, CityWays.EventsLevel),
        new("GuideGem.TryCompleteStep1", nameof(Global.GuideGem), "GuideGem.TryCompleteStep3", FeatureGate.Jewels) { Place = "JewelUI" },
        new("GuidePVE.TryCompleteStep1", nameof(Global.GuidePvE), "GuidePVE.TryCompleteStep4", FeatureGate.Machines, CityWays.EventsLevel),
        new("GuideFeedingGroundBattle.TryCompleteStep1", nameof(Global.GuideFeedingGroundBattle), "GuideFeedingGroundBattle.TryCompleteStep5", FeatureGate.Summit) { Place = "FeedingGroundBattleUI" },
        new("GuideSpecialEquip.TryCompleteStep1", nameof(Global.GuideSpecialEquip), "GuideSpecialEquip.TryCompleteStep5", FeatureGate.SpecialEquipment),
        new("GuideTraining.TryCompleteStep1", nameof(Global.GuideTraining), "GuideTraining.TryCompleteStep5", FeatureGate.Training),
        new("GuideHeroDungeon.TryCompleteStep1", nameof(Global.GuideHeroDungeon), "GuideHeroDungeon.TryCompleteStep4", null, Elsewhere),
        new("GuideStarShop.TryCompleteStep1", nameof(Global.GuideStarShop), "GuideStarShop.TryCompleteStep3", null, Elsewhere),
        new("GuideSweep.TryCompleteStep1", nameof(Global.GuideSweep), null, null, Elsewhere),
    ];

    private readonly PropertyInfo flag = typeof(Global).GetProperty(Flag)!;

    /// <summary>Whether the player's level has brought something that is taught in the city.</summary>
    public static bool ComesWithLevel =>
        Next is not null && (EndOfMain is not null || Array.Exists(all, static lesson => lesson.OpenLevel == PlayerLevel && lesson.IsNews));

    /// <summary>What the player must be able to do at that moment; none where there is always something to see.</summary>
    public WhatCanDoType Deed { get; init; }

    /// <summary>Whether the player has what it is about. Until then it waits.</summary>
    public Func<bool> CanBeFollowed { get; init; } = static () => true;

    /// <summary>The window that it leads to, where quests and other ways lead there as well.</summary>
    public string? Place { get; init; }

    public bool IsKnown => flag.GetValue(null) is true;

    /// <summary>The player doesn't know it yet, and can try it at once.</summary>
    public bool IsNews => !IsKnown && ((WhatCanDoType)Global.mWCDType).HasFlag(Deed) && CanBeFollowed();

    private static int PlayerLevel => Global.player?.Level ?? 0;

    /// <summary>The last parts of the main tutorial come before all other lessons.</summary>
    private static (string FirstStep, string Arrival, int Known)? EndOfMain => Global.GuideStep switch
    {
        >= 14 and <= 16 when PlayerLevel > 7 && FeatureGate.Quests.IsOpen => ("GuideStepDailyTask.TryCompleteStep1", "GuideStepDailyTask.TryCompleteStep3", 17),
        17 when PlayerLevel > 8 && FeatureGate.Arena.IsOpen => ("GuideStepArena.TryCompleteStep1", "GuideStepArena.TryCompleteStep3", 18),
        _ => null,
    };

    /// <summary>
    /// The first step of what begins in the city now; what opened last comes first. There is one lesson at each level,
    /// and one in each visit, so that nobody gets them all in one evening.
    /// </summary>
    private static string? Next => PlayerLevel == Global.LessonLevel
        ? null
        : EndOfMain?.FirstStep ?? all.Where(static lesson => lesson.OpenLevel <= PlayerLevel && lesson.IsNews).MaxBy(static lesson => lesson.OpenLevel)?.FirstStep;

    /// <summary>From when on it may begin in the city. What the server doesn't name opens never.</summary>
    private int OpenLevel => Gate is null ? Level : Gate.Level > 0 ? Math.Max(Gate.Level, Level) : int.MaxValue;

    public static Lesson? Of(string tutorial) => Array.Find(all, lesson => lesson.FirstStep.StartsWith($"{tutorial}.", StringComparison.Ordinal));

    /// <summary>Begins what the player is to learn in the city now.</summary>
    public static void BeginNext()
    {
        if (Next is not { } step)
            return;
        Global.LessonLevel = PlayerLevel;
        GuideStepBase.BeginOnce(step);
    }

    /// <summary>Whoever comes to a feature without being led there needs no lesson about it.</summary>
    /// <param name="steps">What a window calls, named as in "GuideSign.TryCompleteStep3".</param>
    public static void Arrive(ReadOnlySpan<string> steps)
    {
        if (!Global.OpenGuide || !GuideData.Instance.isGetServerData)
            return;
        if (EndOfMain is { } last && steps.Contains(last.Arrival))
        {
            Global.GuideStep = last.Known;
            GuideData.Instance.SaveGuideData();
        }

        foreach (var lesson in all)
        {
            if (steps.Contains(lesson.Arrival) && !lesson.IsKnown && lesson.Gate?.IsOpen != false)
                lesson.Remember();
        }
    }

    /// <summary>The same for whoever comes into its window, by whatever way.</summary>
    public static void Enter(string window)
    {
        var about = Array.FindAll(all, lesson => lesson.Place == window);

        // Who is led to one event is still to hear of the others.
        if (about.Length > 0 && !Array.Exists(about, static lesson => GuideStepBase.Runs(lesson.FirstStep)))
            Arrive([.. about.Select(static lesson => lesson.Arrival!)]);
    }

    /// <summary>Whether a step is called where a lesson leads to.</summary>
    public static bool IsArrival(string step) => EndOfMain?.Arrival == step || Array.Exists(all, lesson => lesson.Arrival == step);

    /// <summary>The player does something else first. What was to be taught in the city comes again, at another level or in another visit.</summary>
    /// <returns>False when the player is not led there again.</returns>
    public static bool PutOff(string tutorial)
    {
        var lesson = Of(tutorial);
        if (lesson is { Level: Elsewhere } || (lesson is null && EndOfMain?.FirstStep.StartsWith($"{tutorial}.", StringComparison.Ordinal) != true))
            return false;
        var times = $"{PlayerFile.Read(PutOffFile)}{tutorial} ";
        PlayerFile.Write(PutOffFile, times);
        if (times.Split(' ').Count(tutorial.Equals) >= MostTimes)
            return false;
        lesson?.Remember(false);
        return true;
    }

    /// <summary>The player isn't led there again.</summary>
    public void Remember(bool isKnown = true)
    {
        flag.SetValue(null, isKnown);
        GuideData.Instance.SaveGuideData();
    }
}
