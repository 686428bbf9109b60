/*
 * Fixes the conventions of poses: the sense of turns in degrees, what survives a change of parent,
 * and that invalid numbers leave a pose as it was.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class PoseTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(0, 180, 0, 0, 0, -1)]
    [InlineData(-30, 0, 0, 0, 0.5, 0.866)]
    public void DegreesTurnTheWayThatPeopleWriteThem(float x, float y, float z, float forwardX, float forwardY, float forwardZ)
    {
        // Zero degrees look along +Z. A turn of 90 about Y looks along +X, and a positive turn
        // about X looks down, so -30 gives a rise of sin 30° = 0.5.
        var obj = new SceneObject("unit") { Degrees = new Vector3(x, y, z) };
        AssertNear(new Vector3(forwardX, forwardY, forwardZ), obj.Forward);
        // Directions are compared, not angles, because different angles can describe the same
        // rotation.
        AssertNear(Vector3.Transform(Vector3.UnitZ, obj.Rotation), Vector3.Transform(Vector3.UnitZ, Turn.FromDegrees(obj.Degrees)));
    }

    [Fact]
    public void ReparentingKeepsOneOfBothPoses()
    {
        var parent = new SceneObject("parent") { Position = new Vector3(10, 0, 0), Degrees = new Vector3(0, 90, 0), LocalScale = new Vector3(2) };
        var stays = new SceneObject("stays") { Position = new Vector3(1, 2, 3) };
        stays.SetParent(parent);
        AssertNear(new Vector3(1, 2, 3), stays.Position);
        AssertNear(Vector3.UnitZ, stays.Forward);

        // Here the pose counts as local: 1 along Z is doubled by the scale, turned to +X and added
        // to 10, which makes 12.
        var follows = new SceneObject("follows") { Position = new Vector3(0, 0, 1) };
        follows.SetParent(parent, keepWorldPose: false);
        AssertNear(new Vector3(12, 0, 0), follows.Position);
        parent.Position = Vector3.Zero;
        AssertNear(new Vector3(2, 0, 0), follows.Position);
        // Follows is already a child of parent, so this would close a circle.
        Assert.Throws<ArgumentException>(() => parent.SetParent(follows));
    }

    [Fact]
    public void NoNumberThatIsNoneSpreads()
    {
        var unit = new SceneObject("unit") { Position = Vector3.One, Degrees = new Vector3(0, 40, 0) };
        var before = unit.WorldPose;
        // There is no direction to one's own place, and a zero vector has no length to divide by.
        // Neither may bring NaN into the pose, and the two invalid assignments below are ignored.
        unit.LookAt(unit.Position);
        unit.Position += Vector3.Zero.Unit();
        unit.Position = new Vector3(float.NaN, 0, 0);
        unit.LocalScale = new Vector3(float.PositiveInfinity);
        Assert.Equal(before, unit.WorldPose);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} instead of {expected}");
}
