using System.Numerics;
using Bench;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Every hero finds his way to an enemy on every battle map, and does so again after he has fallen and come back.</summary>
public sealed class EveryMapTests
{
    private const int TeamSize = 5;

    /// <summary>In seconds, from one end of a fight to the other.</summary>
    private const int LongestWay = 20;

    private static readonly WorldContent content = TestWorld.Content;

    /// <summary>Those on which heroes fight; where they begin has a name.</summary>
    public static TheoryData<string> Maps => [.. Directory.GetFiles(Path.Combine(ContentFiles.Folder, "map"), "map*.txt")
        .Select(static file => Path.GetFileNameWithoutExtension(file)).Except(["map000", "map001", "map090"]).Order()];

    /// <summary>Whoever dashes into a gap or is pushed there would not get out again. What is larger lies behind a wall.</summary>
    [Theory]
    [MemberData(nameof(Maps))]
    public void NobodyIsCaughtBetweenTwoThings(string map)
    {
        const float Cell = 0.5f, Near = 0.05f;
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, map, ContentFiles.Share);
        var runtime = Runtime.Current;
        var paths = runtime.Single<Navigation>();
        var start = (runtime.Roots.Find("DungeonPoint") ?? runtime.Roots.Find("ArenaPoint"))!.Children.First().Position;
        List<Vector3> cutOff = [];
        for (var x = -60 + Cell / 2; x < 60; x += Cell)
        {
            for (var z = -60 + Cell / 2; z < 60; z += Cell)
            {
                if (paths.NearestPlace(new(x, 0, z), Near, out var place) && !paths.NearestPlace(place, Near, out _, start))
                    cutOff.Add(place);
            }
        }

        Assert.DoesNotContain(cutOff, place => cutOff.Count(other => Vector3.Distance(place, other) < 5) < 8);
    }

    [Theory]
    [ClassData(typeof(CampaignPlaces))]
    [InlineData("map003")]
    [InlineData("map006")]
    [InlineData("map007")]
    [InlineData("map008")]
    [InlineData("map009")]
    [InlineData("map020")]
    [InlineData("map021")]
    [InlineData("map024")]
    [InlineData("map025")]
    [InlineData("map026")]
    [InlineData("map027")]
    [InlineData("map028")]
    [InlineData("map033")]
    [InlineData("map034")]
    public void EveryHeroHitsSomebodyInEachOfHisLives(string map)
    {
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, map, ContentFiles.Share);
        var runtime = Runtime.Current;
        var groups = runtime.Roots.Find("MonsterPoint")!.Children.Select(static group => (group.Children.FirstOrDefault() ?? group).Position).ToArray();
        var starts = runtime.Roots.Find("DungeonPoint")!.Children.Select(static point => point.Position).ToArray();

        // Nobody gets out of one that isn't his.
        foreach (var spring in runtime.Roots.SelectMany(static root => root.GetInChildren<Spring>()))
            spring.Object.SetActive(false);
        List<string> idle = [];
        List<Vector3> way = [];
        foreach (var (index, heroes) in content.Fighters.Select(static hero => hero.ID).Chunk(2 * TeamSize).Index())
        {
            var battle = Battle.Begin();
            var goal = groups[index % groups.Length];
            var start = starts.MinBy(point => Vector3.Distance(point, goal));

            // Some monsters stand where only they get to.
            Assert.True(runtime.Single<Navigation>().FindPath(start, goal, way));
            goal = way[^1];
            HashSet<ActorBase> waiting = [];
            HashSet<ActorBase> risen = [];
            battle.Told += deed =>
            {
                if (deed.Kind == DeedKind.Hits)
                    waiting.Remove(deed.Actor!);
                else if (deed.Kind == DeedKind.Rises)
                    risen.Add(deed.Actor!);
            };
            var units = FightingGround.Meet(heroes, Growth.Early, [.. heroes.Select((_, i) => (i < heroes.Length / 2 ? start : goal) + Vector3.UnitX * (i % TeamSize - 2))]);
            battle.mainCharacter = units[0].Object;

            // Whoever falls rises again, also where one great blow takes all of his life.
            battle.Dungeon = Witness.Of<IDungeonManager>([], (nameof(IDungeonManager.CheckHaveRebrith), true));
            Fight("first");
            risen.Clear();
            foreach (var unit in units)
            {
                // Some don't fall at the first blow, or hide in a shell for a while.
                for (var blows = 0; blows < 30 && !risen.Contains(unit); blows++)
                {
                    unit.onHitIgnoreImmune(null, -1, false, int.MaxValue / 2, false, false, 0, false);
                    if (!risen.Contains(unit))
                        runtime.Advance(0.4);
                }
            }

            Assert.Equal([], units.Except(risen).Select(static unit => unit.Info.Name));
            Fight("second");
            battle.End();
            ActorManager.Instance.removeAllActor();
            runtime.Advance();

            void Fight(string life)
            {
                waiting.UnionWith(units);
                for (var end = runtime.Clock.Time + LongestWay; waiting.Count > 0 && runtime.Clock.Time < end;)
                {
                    foreach (var unit in units)
                        unit.Info.Life = unit.Info.MaxLife;
                    runtime.Advance();
                }

                idle.AddRange(waiting.Select(unit => $"{unit.Info.Name} in his {life} life, at {unit.Object.Position}"));
            }
        }

        Assert.Empty(idle);
    }
}
