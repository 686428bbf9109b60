/*
 * Loads a map as a FightingGround, without any fight, and asks its navigation for a path from the
 * first child of DungeonPoint to each spot below the five named roots.
 */
using System.Numerics;
using Bench;
using Engine;
using World;

namespace Game.Tests;

/// <summary>A new place to fight is a few texts: all that scripts and the wounded look for there must stand on its ground, within reach of the heroes.</summary>
public sealed class BattlePlaceTests
{
    private static readonly string[] kinds = ["DungeonPoint", "MonsterPoint", "RunePoint", "SafePoint", "WinPoint"];

    private static readonly WorldContent content = TestWorld.Content;

    [Theory]
    [ClassData(typeof(CampaignPlaces))]
    [InlineData("map072")]
    public void HeroesGetToEveryPlaceThatABattleNeeds(string map)
    {
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, map, ContentFiles.Share);
        var roots = Runtime.Current.Roots;
        var navigation = Runtime.Current.Single<Navigation>();
        var start = roots.Find("DungeonPoint")!.Children.First().Position;
        List<Vector3> way = [];
        Assert.All(kinds, kind => Assert.NotNull(roots.Find(kind)));
        // A child of MonsterPoint that has children is a group, so these are the spots to reach.
        // Elsewhere the child itself is the spot.
        var places = (from kind in kinds
                      from place in roots.Find(kind)!.Children.ToList()
                      from spot in place.ChildCount > 0 && kind == "MonsterPoint" ? place.Children.ToList() : [place]
                      select spot).ToList();
        // A path may be found and still end short, so its last point must lie within 0.8 of the
        // spot. Both steps run place by place, so the message shows the way just found.
        Assert.Empty(places.Where(place => !navigation.FindPath(start, place.Position, way) || Vector3.Distance(way[^1], place.Position) > 0.8f)
            .Select(place => $"{place.Parent?.Name}/{place.Name} at {place.Position}, reached {way.LastOrDefault()}"));
    }
}
