/*
 * Checks how model text becomes a mesh with bones, and how mistakes in it are reported. Read feeds
 * the reader from strings instead of files: the text under test, one scenery box, and a small rig
 * with a build and a clip. Some tests examine the geometry directly, others the file, line and
 * word in a ContentException. Two more go through the game's own models by way of GameModels.
 */
using System.Numerics;

namespace Engine.Tests;

public class ModelReaderTests
{
    /// <summary>
    /// The pair=yes turns the one arm line into two bones, armR and armL.
    /// </summary>
    private const string Rig = """
        rig post sole=root top=body over=1
          bone root
          bone body root at=0,1,0
          bone arm body at=0.5,0.5,0 pair=yes
        build wide body=2,1,1
        """;

    public static TheoryData<string> Shapes => new(
        "ball body size=1,1,1",
        "box body size=1,2,1 soft=0.1",
        "box body size=1,2,1 soft=0",
        "tube arm path=0,0,0/0,-1,0/0.2,-1.5,0 r=0.2,0.1,0",
        "blade body outline=0,0/1,0/1,1/0.5,0.4/0,1 thick=0.1 bevel=0.02",
        "hoop body size=1,1 r=0.1",
        "loft body\n    ring root 0 1 1\n    ring 0.5 2 1 color=ff0000\n    ring 1 0 0",
        "loft body blend=yes\n    ring root 0 1 1\n    ring 0.5 2 1 color=ff0000\n    ring 1 0 0");

    /// <summary>Outlines are drawn from the inside of a larger copy, so a gap or a triangle turned inwards shows.</summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void EveryShapeIsClosedAndLooksOutwardsOnBothSides(string shape)
    {
        // The options are slipped in right after the bone's name, which keeps the ring lines below
        // a loft intact. The arm is a pair already, so both=yes goes to the body shapes alone.
        var line = shape.Replace(" body", " body both=yes color=808080").Replace(" arm", " arm color=808080");
        var mesh = Read($"model thing rig=post build=wide\n  {line}").Mesh;

        var edges = new Dictionary<(Vector3, Vector3), int>();
        var volume = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            // Each triangle spans a tetrahedron with the origin, and this adds six times its
            // signed volume. For a closed shape the parts outside cancel, and the sum is positive
            // when the triangles look outwards.
            volume += Vector3.Dot(a, Vector3.Cross(c, b));
            foreach (var edge in new[] { (a, b), (b, c), (c, a) })
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
        }

        Assert.True(volume > 0.01f);
        // An edge may occur more than once where parts touch, so the count is compared with that
        // of the reverse edge and need not be 1.
        Assert.All(edges, e => Assert.Equal(e.Value, edges.GetValueOrDefault((e.Key.Item2, e.Key.Item1))));
        Assert.All(mesh.Normals, n => Assert.Equal(1, n.Length(), 3));

        Vector3 At(int corner) => mesh.Positions[mesh.Triangles[corner]];
    }

    [Fact]
    public void ABuildMovesTheArmsOutwardsAndKeepsTheSolesOnTheGround()
    {
        var model = Read("model thing rig=post build=wide height=4\n  ball arm size=1,1,1 color=808080");

        var right = model.Bones.Single(b => b.Name == "armR");
        var left = model.Bones.Single(b => b.Name == "armL");
        // Body at 1 plus over=1 makes the rig 2 high, so height=4 doubles it. The arm's x is 0.5 ·
        // 2 for the build · 2 = 2, its y 0.5 · 2 = 1, both measured from the body.
        Assert.Equal(new Vector3(2, 1, 0), right.Rest.Position);
        Assert.Equal(new Vector3(-2, 1, 0), left.Rest.Position);
        // The tolerance is 1, so the outermost corner may lie anywhere from x = 2 to 4.
        Assert.Equal(2f, model.Mesh.Positions.Where(p => p.X > 0).Max(p => p.X) - 1, 1f);
    }

    /// <summary>
    /// Lines count from 1. The last outline goes 0,0 to 1,1 to 1,0 to 0,1 and so crosses itself,
    /// which leaves no clear inside to fill.
    /// </summary>
    [Theory]
    [InlineData("model thing rig=post\n  ball nose", "models/thing.txt(2)", "bone")]
    [InlineData("model thing rig=post\n  ball body color=blurple", "models/thing.txt(2)", "blurple")]
    [InlineData("model thing rig=post\n  colors red=c00000\n  colors red=d00000\n  ball body color=red", "models/thing.txt(3)", "red")]
    [InlineData("model thing rig=post\n  ball body siz=1,1,1", "models/thing.txt(2)", "siz")]
    [InlineData("model thing rig=post\n  hat tall", "models/thing.txt(2)", "hat")]
    [InlineData("model thing rig=gone", "models/thing.txt(1)", "gone")]
    [InlineData("model thing rig=post build=tiny", "models/thing.txt(1)", "tiny")]
    [InlineData("model thing rig=post\n  blade body color=808080 outline=0,0/1,1/1,0/0,1", "models/thing.txt(2)", "outline")]
    public void AMistakeNamesItsLine(string text, string place, string word)
    {
        var mistake = Assert.Throws<ContentException>(() => Read(text));
        Assert.StartsWith(place, mistake.Message, StringComparison.Ordinal);
        Assert.Contains(word, mistake.Reason, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("models/parts/hat.txt", "part tall red=c00000\n  colors red=d00000\n  ball root color=red")]
    [InlineData("models/colors.txt", "colors red=c00000\ncolors red=d00000")]
    public void AColourGivenTwiceNamesItsLineWhereverItIs(string file, string text)
    {
        // The message must name the file with the mistake, not the model that led there. In the
        // second case hat.txt is missing, so the colours have to be read before the hat is looked
        // for, or the error would point to thing.txt.
        var reader = new ModelReader(path => path == file ? text : path == "models/thing.txt" ? "model thing\n  hat tall" : null);
        var mistake = Assert.Throws<ContentException>(() => reader.Read("thing"));
        Assert.StartsWith($"{file}(2)", mistake.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void AllModelsOfTheGameCanBeMade()
    {
        foreach (var model in new[] { "heroes", "scenery" }.SelectMany(GameModels.All))
            Assert.True(model.Mesh.Triangles.Length / 3 is >= 10 and <= 1700, $"{model.Name} has {model.Mesh.Triangles.Length / 3} triangles");
    }

    [Fact]
    public void NobodyInTheGameLacksAnArm()
    {
        foreach (var model in GameModels.All("heroes"))
        {
            // The rig gives a figure its hand bones whether or not a shape hangs on them, so the
            // test asks if any corner of the mesh is bound to the bone.
            foreach (var (i, bone) in model.Bones.Index().Where(static part => part.Item.Name is "handR" or "handL"))
                Assert.True(model.Mesh.Bones.Contains((byte)i), $"{model.Name} lacks {bone.Name}");
        }
    }

    [Theory]
    [InlineData("", "blue red")]
    [InlineData("blend=yes", "blue")]
    public void ARingsColourReachesUpToTheNextUnlessTheyBlend(string blend, string colors)
    {
        var mesh = Read($"model thing\n  loft root {blend} color=ff0000\n    ring 0 1\n    ring 1 1 color=0000ff\n    ring 2 1").Mesh;
        // Mesh colours carry red in the lowest byte, though the text writes it first. At height 1
        // an unblended loft has corners of both colours, red closing the lower stretch and blue
        // opening the upper; a blended one has blue corners alone.
        var seen = mesh.Colors.Where((_, corner) => mesh.Positions[corner].Y == 1).Select(static color => (color & 255) > 128 ? "red" : "blue");
        Assert.Equal(colors, string.Join(' ', seen.Distinct().Order()));
    }

    /// <summary>
    /// A plain box has 6 · 2 = 12 triangles. The same soft=0.02 is dropped on scenery at its own
    /// size, kept when scale 3 makes it 0.06, and kept on a model's own box.
    /// </summary>
    [Theory]
    [InlineData("scenery box at=4,0,0", 12)]
    [InlineData("scenery box at=4,0,0 scale=3,3,3", 60)]
    [InlineData("box root soft=0.02 size=1,1,1 color=808080", 60)]
    public void NarrowEdgesAreCutOnlyWhereOneComesNearThem(string line, int triangles) =>
        Assert.Equal(triangles, Read($"model thing\n  {line}").Mesh.Triangles.Length / 3);

    /// <summary>
    /// Null tells the reader that there is no such file, which is how "gone" and the missing hat
    /// become mistakes.
    /// </summary>
    private static Model Read(string text) => new ModelReader(path => path switch
    {
        "models/thing.txt" => text,
        "models/scenery/box.txt" => "model box\n  box root soft=0.02 size=1,1,1 color=808080",
        "rigs/post.txt" => Rig,
        "rigs/post/common.txt" => "clip stand length=1",
        _ => null,
    }).Read("thing");
}
