using Game.Tests;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Game.Tests." + nameof(LongestFirst), "Game.Tests")]

namespace Game.Tests;

/// <summary>The tests of one class follow each other: those that take longest begin first, so that no core waits for them in the end.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly Type[] longest =
    [
        typeof(EveryMapTests), typeof(StageTests), typeof(DailyEventFightTests), typeof(LessonTests), typeof(EveryUnitTests), typeof(FirstStepsTests),
        typeof(LaneFightTests), typeof(ClimbBalanceTests), typeof(CampaignTests), typeof(EscortTests), typeof(SearchStageTests), typeof(KitSkillTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(static tests => Array.Exists(longest, one => $"{tests.DisplayName} ".Contains($" {one.FullName} ", StringComparison.Ordinal)));
}
