/*
 * Checks the mesh made from a ground and the strokes painted on it. Strokes are written in a short
 * form that Lines turns into model text, Read makes the mesh, and Triangles walks its surface
 * without the marks. The tests then measure area, edges and roundness, or compare corner positions
 * of two grounds that should come out alike.
 */
using System.Numerics;

namespace Engine.Tests;

public class GroundTests
{
    private const string Plain = "model field\n  ground root size=40,30 color=808080";

    /// <summary>
    /// Each string holds the strokes of one ground, parted by "/path". They run from no stroke at
    /// all through a tiny dot to ways that leave the ground, cover one another exactly or cross.
    /// </summary>
    public static TheoryData<string> Strokes => new(
        "",
        "path=0,0 width=7 soft=0.1 color=ff0000",
        "path=3.1,2.2 width=0.6 soft=0.1 color=ff0000",
        "path=-20,3/-4,2/5,-6/20,-5 width=5 soft=8 color=ff0000 rise=2/path=0,-15/1,15 width=3 soft=3 color=00ff00",
        "path=-25,0/-3,0/-2,5/-1,0/25,0 width=2 soft=2 color=ff0000/path=-25,0/-3,0/-2,5/-1,0/25,0 width=2 soft=2 color=00ff00",
        "path=-25,15/25,15 width=4 soft=0.1 color=ff0000/path=-8,-8/8,-8/8,8/-8,8/-8,-8 width=1 soft=0.1 color=0000ff rise=1");

    /// <summary>A gap shows the sky, and so does an edge whose one side has a corner that the other lacks.</summary>
    [Theory]
    [MemberData(nameof(Strokes))]
    public void GroundHasNoCracks(string strokes)
    {
        var mesh = Read(Plain + Lines(strokes));

        // Edges are kept with their direction, and their ends must match to the last bit.
        // Neighbours with the same winding run along a shared edge in opposite directions, so a
        // missing reverse edge betrays a crack.
        var edges = new Dictionary<(Vector3, Vector3), int>();
        var area = 0f;
        foreach (var (a, b, c) in Triangles(mesh))
        {
            // This is the area seen from above, so slopes do not enlarge it. Corners (0, 0), (1,
            // 0), (0, 1) in x and z give +0.5; a triangle facing down would be subtracted.
            area += Vector3.Cross(c - a, b - a).Y / 2;
            foreach (var edge in new[] { (a, b), (b, c), (c, a) })
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
        }

        Assert.Equal(40 * 30, area, 0.5f);
        Assert.All(edges, edge =>
        {
            var ((from, to), count) = edge;
            // The ground is 40 by 30 around the origin, so its rim lies at x = ±20 and z = ±15.
            // Edges there have no neighbour.
            var isRim = from.X == to.X && MathF.Abs(from.X) == 20 || from.Z == to.Z && MathF.Abs(from.Z) == 15;
            Assert.Equal(isRim ? 0 : 1, edges.GetValueOrDefault((to, from)));
            Assert.Equal(1, count);
        });
    }

    [Fact]
    public void ARoundPlaceIsRoundAndWhatIsEvenNeedsFewTriangles()
    {
        var mesh = Read(Plain + Lines("path=1,2 width=6 soft=0.1 color=ff0000 marks=none"));

        // Grey has green in it and pure red has none, which picks the triangles of the stroke. An
        // edge inside the patch gives its middle twice, once from either side, so a middle found
        // once belongs to the rim.
        var red = Triangles(mesh, color => (color & 0xff00) == 0).SelectMany(t => new[] { (t.A + t.B) / 2, (t.B + t.C) / 2, (t.C + t.A) / 2 }).ToList();
        var rim = red.Where(p => red.Count(other => other == p) == 1).ToList();
        Assert.True(rim.Count >= 10);
        // Width 6 means a radius of 3, but the middle of a straight edge lies a little further in:
        // with ten sides at 3 · cos 18° ≈ 2.85.
        Assert.All(rim, p => Assert.InRange(Vector2.Distance(new Vector2(p.X, p.Z), new Vector2(1, 2)), 2.85f, 3.05f));
        Assert.InRange(Triangles(mesh).Count(), 20, 120);
    }

    [Fact]
    public void AGroundWithoutAColorIsNothingButItsStrokes()
    {
        var mesh = Read("model field\n  ground root size=20,20 color=none" + Lines("path=0,0 width=12 soft=0.1 color=ff0000/path=0,0 width=4 soft=0.1 color=00ff00"));

        // The wide disc has radius 6 and thus an area of 36π ≈ 113. The small one must replace
        // what it covers: lying on top as a second layer, it would add 4π ≈ 12.6, far beyond the
        // tolerance.
        Assert.Equal(MathF.PI * 36, Triangles(mesh).Sum(t => Vector3.Cross(t.C - t.A, t.B - t.A).Y / 2), 2f);
    }

    [Fact]
    public void AWayIsWrittenOnceAndPaintedAgain()
    {
        const string Way = "path=-20,3/-4,2/5,-6 width=5 soft=1 color=ff0000";
        const string Again = "width=3 soft=1 color=00ff00";

        Assert.Equal(Read(Plain + Lines($"{Way}/path=-20,3/-4,2/5,-6 {Again}")).Positions, Read(Plain + Lines($"{Way} as=road/path=road {Again}")).Positions);
        // Model, ground and first stroke take three lines, so the misspelt name stands in the
        // fourth.
        var mistake = Assert.Throws<ContentException>(() => Read(Plain + Lines($"{Way} as=road/path=raod {Again}")));
        Assert.Equal("models/field.txt(4): error: \"raod\" is no point of the ground", mistake.Message);
    }

    /// <summary>Roads of another kind of colour have marks of their own, patches of the same kind those of the ground.</summary>
    [Theory]
    [InlineData("ground root size=9,9 color=40a040", "", "ground root size=9,9 color=40a040 marks=blades")]
    [InlineData("ground root size=9,9 color=40a040 marks=leaves", "color=308030", "ground root size=9,9 color=308030 marks=leaves")]
    [InlineData("ground root size=9,9 color=40a040 marks=leaves", "color=c0a060", "ground root size=9,9 color=c0a060 marks=pebbles")]
    [InlineData("ground root size=9,9 color=40a040", "color=3080c0", "ground root size=9,9 color=3080c0 marks=glints")]
    [InlineData("ground root size=9,9 color=40a040", "color=3080c0 marks=none", "ground root size=9,9 color=3080c0 marks=none")]
    public void AColorSuggestsItsMarks(string ground, string stroke, string same)
    {
        // A stroke 60 wide covers the whole ground of 9 by 9, so the result must have the same
        // corners, marks included, as a ground that has the stroke's colour from the start.
        var line = stroke.Length > 0 ? $"\n    stroke path=0,0 width=60 soft=0.1 {stroke}" : "";

        Assert.Equal(Read("model field\n  " + same).Positions, Read($"model field\n  {ground}{line}").Positions);
    }

    [Fact]
    public void WhoeverTakesAGroundOverCanChangeItsMarks()
    {
        const string Ground = "ground root size=9,9 color=grass marks=blades";
        var text = $"model meadow\n  colors grass=40a040\n  {Ground}";
        var reader = new ModelReader(path => path switch
        {
            "models/maps/meadow.txt" => text,
            "models/maps/snow.txt" => "model snow\n  maps meadow grass=f0f0ff marks=none",
            _ => null,
        });

        Assert.Equal(0, reader.Read("maps/snow").Mesh.MarkCount);
        Assert.NotEqual(0, reader.Read("maps/meadow").Mesh.MarkCount);
    }

    /// <summary>
    /// Splitting takes "path" away from every stroke but the first, so it is put back: "path=0,0
    /// width=1/path=2,2 width=1" becomes two stroke lines. An empty string gives no line.
    /// </summary>
    private static string Lines(string strokes) =>
        string.Concat(strokes.Split("/path", StringSplitOptions.RemoveEmptyEntries).Select((s, i) => $"\n    stroke {(i == 0 ? s : "path" + s)}"));

    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangles(Mesh mesh, Func<uint, bool>? isMeant = null)
    {
        // The marks are the last MarkCount triangles of the mesh. They lie on the surface and
        // would spoil areas and edge counts.
        for (var i = 0; i < mesh.Triangles.Length - mesh.MarkCount * 3; i += 3)
        {
            // The first corner's colour stands for the triangle. Without a filter the call gives
            // null, which is not false, so the triangle counts.
            if (isMeant?.Invoke(mesh.Colors[mesh.Triangles[i]]) != false)
                yield return (mesh.Positions[mesh.Triangles[i]], mesh.Positions[mesh.Triangles[i + 1]], mesh.Positions[mesh.Triangles[i + 2]]);
        }
    }

    private static Mesh Read(string model) => new ModelReader(path => path == "models/field.txt" ? model : null).Read("field").Mesh;
}
