/*
 * Compares the towers and springs in the server's battlefield data with the components found in
 * each loaded map. Both sides are turned into tuples of place and size and sorted, so the order in
 * which they are listed doesn't matter, but a missing or extra one does.
 */
using Bench;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The battle server has towers and springs where players see them, and as large.</summary>
public sealed class BattlefieldTests
{
    /// <summary>
    /// Has to stand above fields, as static fields are set in the order of the text.
    /// </summary>
    private static readonly WorldContent content = TestWorld.Content;
    private static readonly Dictionary<int, Battlefield> fields = content.Get<Dictionary<int, Battlefield>>("battlefields");

    /// <summary>
    /// One run of the test for each map that the server knows.
    /// </summary>
    public static TheoryData<int> Maps => [.. fields.Keys];

    [Theory]
    [MemberData(nameof(Maps))]
    public void WhatStandsOnAMapStandsThereForTheServer(int map)
    {
        using FightingGround ground = new(ContentFiles.Folder, content.Tables, $"map{map:000}", ContentFiles.Share);
        Runtime.Current.Advance();
        Assert.Equal(fields[map].Towers.Select(static tower => (tower.X, tower.Z, tower.Radius)).Order(), All<DungeonTower>().Select(PlaceOf).Order());
        Assert.Equal(
            fields[map].Springs.Select(static spring => ((spring.X, spring.Z, spring.Radius), spring.Reach)).Order(),
            All<Spring>().Select(static spring => (PlaceOf(spring), spring.Info.AttackRange)).Order());

        // Inactive objects are searched too, so a tower that is switched off still counts.
        static IEnumerable<T> All<T>() where T : Component => Runtime.Current.Roots.SelectMany(static root => root.GetInChildren<T>(withInactive: true));

        // What heroes are seen through, on layer 15, ends no walk that the player orders.
        static (float X, float Z, float Radius) PlaceOf(Component thing) =>
            (thing.Object.Position.X, thing.Object.Position.Z,
                thing.Object.GetInChildren<CapsuleCollider>(withInactive: true).First(static wall => wall.Object.Layer != 15).Radius);
    }
}
