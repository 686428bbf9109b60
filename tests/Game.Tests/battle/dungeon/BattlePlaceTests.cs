using System.Numerics;
using Bench;
using Engine;
using World;

namespace Game.Tests;

/// <summary>A new place to fight is a few texts: all that scripts find there by a number must stand on its ground, within reach of the heroes.</summary>
public sealed class BattlePlaceTests
{
    private static readonly WorldContent content = TestWorld.Content;

    [Theory]
    [ClassData(typeof(CampaignPlaces))]
    [InlineData("map072")]
    public void HeroesGetToEveryPlaceThatScriptsName(string map)
    {
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, map, ContentFiles.Share);
        var roots = Runtime.Current.Roots;
        var navigation = Runtime.Current.Single<Navigation>();
        var start = roots.Find("DungeonPoint")!.Children.First().Position;
        List<Vector3> way = [];
        var places = (from kind in (string[])["DungeonPoint", "MonsterPoint", "RunePoint", "WinPoint"]
                      from place in roots.Find(kind)?.Children.ToList() ?? []
                      from spot in place.ChildCount > 0 && kind == "MonsterPoint" ? place.Children.ToList() : [place]
                      select spot).ToList();
        Assert.Empty(places.Where(place => !navigation.FindPath(start, place.Position, way) || Vector3.Distance(way[^1], place.Position) > 0.8f)
            .Select(place => $"{place.Parent?.Name}/{place.Name} at {place.Position}, reached {way.LastOrDefault()}"));
    }
}
