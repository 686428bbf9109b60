using Game.Tests;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Game.Tests." + nameof(LongestFirst), "Game.Tests")]

namespace Game.Tests;

/// <summary>The tests of one class follow each other: those that take longest begin first, so that no core waits for them in the end.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly Type[] longest =
    [
        typeof(EveryOrderTests), typeof(MidnightTests), typeof(CampaignTests), typeof(FirstStepsTests), typeof(StageTests), typeof(WaysHomeTests),
        typeof(LessonTests), typeof(LaneFightTests), typeof(DailyEventFightTests), typeof(HeroGrowthTests), typeof(EveryUnitTests), typeof(TeamBalanceTests), typeof(LaneTests),
        typeof(ClimbBalanceTests), typeof(EscortTests), typeof(LostAnswerTests), typeof(SearchStageTests), typeof(ChapterTests), typeof(EveryMapTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(static tests => Array.Exists(longest, one => $"{tests.DisplayName} ".Contains($" {one.FullName} ", StringComparison.Ordinal)));
}
