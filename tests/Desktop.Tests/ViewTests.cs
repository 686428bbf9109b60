using System.Numerics;
using Engine;

namespace Desktop.Tests;

public sealed class ViewTests
{
    /// <summary>A thing fifty metres ahead, turned to the right and twice its size; the view is 51 metres wide there to each side.</summary>
    [Theory]
    [InlineData(20, 0, true)]
    [InlineData(0, 20, true)]
    [InlineData(0, 40, false)]
    [InlineData(40, 0, false)]
    public void APartOfAThingIsInViewWhereItStands(float x, float z, bool isSeen)
    {
        using var runtime = new Runtime();
        var camera = new SceneObject("eye").Add(new Camera { FieldOfView = 60 });
        var pose = new Pose(new Vector3(0, 0, 50), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2), new Vector3(2));
        Assert.Equal(isSeen, new View(camera, 0).Holds(pose, new Vector3(x, 0, z), 2));
    }

    /// <summary>A ring on the ground covers the ground, but not the shoes that stand on it.</summary>
    [Theory]
    [InlineData(5, 0.01f, true)]
    [InlineData(12, 0.03f, true)]
    [InlineData(12, 0.12f, false)]
    [InlineData(20, 0.2f, false)]
    public void LightCoversNothingThatIsWellInFrontOfIt(float distance, float behind, bool isSeen)
    {
        using var runtime = new Runtime();
        var view = new View(new SceneObject("eye").Add(new Camera()), 0);
        Assert.Equal(isSeen, DepthOf(distance + behind, view.MatrixInFront) < DepthOf(distance, view.Matrix));

        static float DepthOf(float distance, Matrix4x4 matrix)
        {
            var place = Vector4.Transform(new Vector3(0, 0, distance), matrix);
            return place.Z / place.W;
        }
    }

    /// <summary>The same thing and view. What is behind the eye can't be seen, however large it is.</summary>
    [Theory]
    [InlineData(0, 29, 2, 1, 1, false)]
    [InlineData(0, 29, 1, 1, 4, true)]
    [InlineData(0, 0, 1, 1, 1, true)]
    [InlineData(28, 0, 1, 9, 1, false)]
    public void AFlatPartIsInViewAsFarAsItReaches(float x, float z, float wide, float high, float deep, bool isSeen)
    {
        using var runtime = new Runtime();
        var camera = new SceneObject("eye").Add(new Camera { FieldOfView = 60 });
        var pose = new Pose(new Vector3(0, 0, 50), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2), new Vector3(2));
        Assert.Equal(isSeen, new Frustum(new View(camera, 0), pose).Holds(new Vector3(x, 0, z), new Vector3(wide, high, deep)));
    }
}
