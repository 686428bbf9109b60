/*
 * Checks the flat shadow mesh that a thing throws on a ground. Each test writes a ground and a
 * thing as model text; Make reads both, places the thing by a pose and hands the meshes to
 * GroundShadow. The tests then look at the corners of the result, or at its absence.
 */
using System.Numerics;

namespace Engine.Tests;

public class GroundShadowTests
{
    private const string Flat = "ground root size=30,30 color=808080 marks=none";
    private const string Post = "box root size=1,2,1 at=0,1,0 soft=0 color=ff0000";

    /// <summary>However a thing is turned, its shadow lies to the same side, right on the ground.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void AllShadowsLieToTheSameSide(float turn)
    {
        // The post is square, so quarter turns leave its footprint alone and one expectation
        // serves all three cases.
        var shadow = Make(Flat, Post, new Pose(new Vector3(3, 0, 4), Turn.FromDegrees(0, turn, 0), Vector3.One))!;

        var (low, high) = (shadow.Positions.Aggregate(Vector3.Min), shadow.Positions.Aggregate(Vector3.Max));
        // The post is 1 wide around (3, 4), so its near corner stays at (2.5, 3.5); the far one
        // moves by Reach for each of its 2 units of height.
        Assert.Equal(new Vector2(2.5f, 3.5f), new Vector2(low.X, low.Z), (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.Equal(new Vector2(3.5f, 4.5f) + GroundShadow.Reach * 2, new Vector2(high.X, high.Z), (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.InRange(low.Y, 0.001f, 0.03f);
        Assert.Equal(low.Y, high.Y);
    }

    [Fact]
    public void AShadowFollowsASlopeAndDoesNotFallFromAnEdge()
    {
        // The way climbs to the right by half a metre; the floor hangs over the ground and ends beside the post.
        var slope = Make(Flat + "\n    stroke path=6,-20/6,20 width=6 soft=4 rise=0.5", Post, Pose.Identity with { Position = new Vector3(1.5f, 0, 0) })!;
        // The floor's top is at 2.9 + 0.1 = 3 and its edge at x = 2. The shadow has to stop there
        // and not drop to the ground below.
        var floor = Make(Flat + "\n  box root size=4,0.2,4 at=0,2.9,0 soft=0 color=808080", Post, Pose.Identity with { Position = new Vector3(1, 3, 0) })!;

        Assert.True(slope.Positions.Max(p => p.Y) > 0.2f);
        Assert.All(floor.Positions, p => Assert.Equal(3, p.Y, 0.05f));
        Assert.Equal(2, floor.Positions.Max(p => p.X), 0.01f);
    }

    [Fact]
    public void WhatLiesLowThrowsNone() =>
        Assert.Null(Make(Flat, "box root size=2,0.2,2 at=0,0.1,0 soft=0 color=ff0000", Pose.Identity));

    private static Mesh? Make(string ground, string thing, Pose pose)
    {
        var reader = new ModelReader(path => path switch
        {
            "models/ground.txt" => $"model ground\n  {ground}",
            "models/thing.txt" => $"model thing\n  {thing}",
            _ => null,
        });
        // Null comes back when nothing throws a shadow.
        return GroundShadow.Make(reader.Read("ground").Mesh, [(reader.Read("thing").Mesh, pose)]);
    }
}
