/*
 * Checks the curves that things travel along: a Bezier curve pulled by its inner points, and a
 * smoothed way that passes through the points it is given.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class CurveTests
{
    [Theory]
    [InlineData(0, "0 0")]
    [InlineData(0.5f, "0.5 0.75")]
    [InlineData(1, "1 0")]
    public void AWayBendsTowardsThePointsBetweenItsEnds(float progress, string point)
    {
        // At 0.5 the four points weigh 1/8, 3/8, 3/8 and 1/8, so Y is 3/8 + 3/8 = 0.75. A single
        // point is returned for any progress, and no points give zero.
        var place = BezierCurve.Instance.PathAlgorithm(progress, [Vector3.Zero, Vector3.UnitY, new(1, 1, 0), Vector3.UnitX]);
        Assert.Equal(point, $"{place.X} {place.Y}");
        Assert.Equal(Vector3.One, BezierCurve.Instance.PathAlgorithm(progress, [Vector3.One]));
        Assert.Equal(Vector3.Zero, BezierCurve.Instance.PathAlgorithm(progress, []));
    }

    [Fact]
    public void AWayLeadsThroughAllOfItsPoints()
    {
        var way = CurvePointController.PointList([Vector3.Zero, Vector3.UnitX, 2 * Vector3.UnitX], 2);
        // Three points times 2 make six places. Index 2 is the third of six and so lies halfway.
        Assert.Equal((6, Vector3.UnitX, 2 * Vector3.UnitX), (way.Count, way[2], way[5]));

        Vector3[] closed = [Vector3.Zero, Vector3.UnitX, Vector3.UnitZ, Vector3.Zero];
        var controls = CurvePointController.PathControlPointGenerator(closed);
        // On a closed way the added outer controls wrap around: the last but one point comes first
        // and the second comes last.
        Assert.Equal((Vector3.UnitZ, Vector3.UnitX), (controls[0], controls[^1]));
    }
}
