/*
 * Checks how much of a view is certain to be filled by land, so that the sky behind it can be left
 * out. Read turns a model text into a mesh, Land.Of accepts or refuses it, and Look builds the
 * view that Fill measures. Fill's result is a height in the view, where 1 is the top edge.
 */
using System.Numerics;
using Engine;

namespace Desktop.Tests;

public sealed class LandTests
{
    /// <summary>
    /// The ground is 60 by 60 around the origin, so its edges lie 30 away from the middle.
    /// </summary>
    private const string Ground = "model field\n  ground size=60,60 color=808080\n    stroke hill path=20,20 width=9 rise=2";

    /// <summary>The sky is spared only where no line of sight passes the land's edge, goes below it or rises.</summary>
    [Theory]
    [InlineData(0, 6, -20, 40, true)]
    [InlineData(0, 6, -20, 15, false)]
    [InlineData(0, 6, 15, 40, false)]
    [InlineData(0, 6, -31, 40, false)]
    [InlineData(0, 1, -10, 40, true)]
    [InlineData(0, -0.1f, -10, 40, false)]
    [InlineData(20, 1, 20, 60, false)]
    public void WhoeverLooksDownOnLandSeesNoSky(float x, float height, float z, float slope, bool isFilled)
    {
        using var runtime = new Runtime();

        // Looking 40 degrees down with a field of 40, the top edge still points 20 down and meets
        // the ground 6 / tan 20 = 16.5 ahead. From z = -20 that is -3.5, on the land; from z = 15
        // it is 31.5, past the edge.
        Assert.Equal(isFilled, Land.Of(Read(Ground))!.Fill(Look(new Vector3(x, height, z), slope), Pose.Identity) >= 1);
    }

    [Fact]
    public void SkyIsDrawnFromTheLandsEdgeOn()
    {
        using var runtime = new Runtime();
        var view = Look(new Vector3(0, 6, -20), 15);
        var filled = Land.Of(Read(Ground))!.Fill(view, Pose.Identity);

        // The line that Fill returns must still end on the land, and one just 0.03 higher must
        // not, so the result is neither too high nor much too low.
        Assert.InRange(Extent(filled), 0, 30);
        Assert.False(Extent(filled + 0.03f) <= 30);

        // How far from the land's middle a corner of the view at that height meets the ground.
        float Extent(float height)
        {
            var way = view.Way(new Vector2(1, height));
            // Follows the line of sight from the eye down to height zero.
            var end = view.Eye.Position - way * (view.Eye.Position.Y / way.Y);
            return MathF.Max(MathF.Abs(end.X), MathF.Abs(end.Z));
        }
    }

    [Fact]
    public void LandWithSomethingOnItOrMissingIsNone()
    {
        var land = Read(Ground);
        // Without the first six entries of Triangles the ground has a hole, through which sky
        // could be seen.
        var torn = new Mesh
        {
            Positions = land.Positions, Normals = land.Normals, Colors = land.Colors, Bones = land.Bones, Triangles = land.Triangles[6..],
        };

        Assert.Null(Land.Of(torn));
        Assert.Null(Land.Of(Read(Ground + "\n  box house size=4,4,4 color=808080")));
    }

    private static View Look(Vector3 from, float slope)
    {
        var eye = new SceneObject("eye") { Position = from, Rotation = Turn.FromDegrees(slope, 0, 0) };
        return new View(eye.Add(new Camera { FieldOfView = 40 }), 0);
    }

    private static Mesh Read(string model) => new ModelReader(path => path == "models/field.txt" ? model : null).Read("field").Mesh;
}
