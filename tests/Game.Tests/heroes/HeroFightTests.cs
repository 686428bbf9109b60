/*
 * Lets mixed teams of heroes of one grade fight each other, half of the fights with early growth
 * and half with late. Each fight takes its place in the list as seed. First no fight may have
 * failed, then each hero's results are gathered.
 */
using Bench;
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>A small sample of what <c>dotnet run -c Release --project bench heroes</c> measures.</summary>
public sealed class HeroFightTests
{
    private const int Fights = 16;

    private static readonly WorldContent content = TestWorld.Content;

    public static TheoryData<int> Grades => [.. Enumerable.Range(0, 6)];

    [Theory]
    [MemberData(nameof(Grades))]
    public void EveryFightEndsAndNobodyAlwaysWinsOrLosesAmongHisEquals(int grade)
    {
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, share: ContentFiles.Share);
        var heroes = content.Fighters.Where(hero => Card.GetCardAptitudeInt(hero.Qualifications) == grade).ToDictionary(static hero => hero.ID, static hero => hero.Name);
        var fights = MixedTeams.Among(heroes.Keys, Fights, grade)
            .Select((teams, seed) => ground.Fight(teams, seed % 2 == 0 ? Growth.Early : Growth.Late, seed)).ToArray();
        Assert.All(fights, static fight => Assert.Null(fight.Failure));
        Assert.All(heroes, hero =>
        {
            var results = fights.Where(fight => fight.Heroes.Contains(hero.Key)).Select(fight => fight.IsWonBy(fight.Heroes.IndexOf(hero.Key)));
            // Both outcomes must occur at least once. A hero who was in none of the fights fails
            // as well, since his list is empty.
            Assert.Equal([false, true], results.Distinct().Order());
        });
    }
}
