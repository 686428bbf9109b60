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

    /// <summary>Marks lie below the shoes of whoever stands there, so no carpet may be thicker. Rails and the ends of stairs may.</summary>
    [Theory]
    [MemberData(nameof(Maps))]
    public void MarksAreSeenOnCarpets(string map)
    {
        const float Mark = 0.07f, Shoe = 0.15f, Near = 0.05f, Most = 110;
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, map, ContentFiles.Share);
        var paths = Runtime.Current.Single<Navigation>();
        // Steps rise above their slope.
        var grounds = Runtime.Current.Roots.SelectMany(static root => root.GetInChildren<GroundCollider>()).Where(static ground => ground.Object.Up.Y > 0.99f).ToArray();
        var hidden = 0f;
        foreach (var floor in Runtime.Current.Single<Scenery>().Renderers.OfType<ModelRenderer>().Where(static renderer => renderer.DrawnLook.Name == "ground"))
        {
            var place = floor.Object;
            var corners = floor.Model!.Mesh.Positions.Select(corner => place.Position + Vector3.Transform(corner * place.LocalScale, place.Rotation)).ToArray();
            foreach (var triangle in floor.Model.Mesh.Triangles.Chunk(3))
            {
                var (a, b, c) = (corners[triangle[0]], corners[triangle[1]], corners[triangle[2]]);
                var middle = (a + b + c) / 3;
                if (middle.Y - grounds.Max(feet => feet.HeightAt(middle.X, middle.Z)) is > Mark and < Shoe && paths.NearestPlace(middle, Near, out _))
                    hidden += MathF.Abs(Vector3.Cross(b - a, c - a).Y) / 2;
            }
        }

        Assert.InRange(hidden, 0, Most);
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
