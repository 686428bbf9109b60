/*
 * Makes a hero run as if a key were held: RunTo is called anew before each step of the runtime.
 * One test sends him across real maps, the other against a wall.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class WalkTests
{
    /// <summary>Rocks, posts and carts stand on these maps. None of them may stop a player who only holds a key.</summary>
    [Theory]
    [InlineData("map002")]
    [InlineData("map003")]
    [InlineData("map004")]
    [InlineData("map010")]
    [InlineData("map076")]
    public void WhoeverHoldsAKeyGetsAroundWhatStandsInTheWay(string map)
    {
        using var arena = new Arena();
        arena.Runtime.Single<AnimatorLibrary>().Add(NodeReader.Read(ContentFiles.Read("animators/places.graph"), "places.graph"));
        arena.Runtime.Single<Packages>().Resource<SceneObject>($"map/{map}")!.Clone();
        var hero = arena.Place<ActorBase>("Axe", ActorType.AT_Self, Vector3.Zero, static card => card.MoveSpeed = 8);
        // One hero is set back to each of 19 starting points. The straight way from Z -39 to 40 is
        // 79 units, just under 10 seconds at speed 8, and 450 steps must be enough with all
        // detours.
        for (var x = -9; x <= 9; x++)
        {
            hero.Object.Position = new Vector3(x, 0, -39);
            for (var i = 0; i < 450 && hero.Object.Position.Z < 40; i++)
            {
                hero.RunTo(Vector3.UnitZ);
                arena.Runtime.Advance();
            }

            Assert.True(hero.Object.Position.Z >= 40, $"from {x} he got no further than {hero.Object.Position}");
        }
    }

    [Fact]
    public void AWallStaysAWall()
    {
        using var arena = new Arena();
        // The wall is 1 deep around Z 3, so its near face lies at 2.5. The hero must stop at 2.2
        // and must not slide aside along X.
        new SceneObject("wall") { Position = new Vector3(0, 1, 3) }.Add(new BoxCollider { Size = new Vector3(9, 4, 1) });
        var hero = arena.Place<ActorBase>("Axe", ActorType.AT_Self, Vector3.Zero);
        for (var i = 0; i < 90; i++)
        {
            hero.RunTo(Vector3.UnitZ);
            arena.Runtime.Advance();
        }

        Assert.Equal((0, 2.2f), (hero.Object.Position.X, MathF.Round(hero.Object.Position.Z, 1)));
    }
}
