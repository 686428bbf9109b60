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
    public void A_part_of_a_thing_is_in_view_where_it_stands(float x, float z, bool isSeen)
    {
        using var runtime = new Runtime();
        var camera = new SceneObject("eye").Add(new Camera { FieldOfView = 60 });
        var pose = new Pose(new Vector3(0, 0, 50), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2), new Vector3(2));
        Assert.Equal(isSeen, new View(camera, 0).Holds(pose, new Vector3(x, 0, z), 2));
    }
}
