/*
 * Checks that a SceneDrawer which lives through many pictures shows the same as one made anew for
 * each picture, and that it draws far fewer triangles once things stand still. The test starts a
 * program on a virtual screen and wants exit code 0 and no errors; Draw holds the scene and the
 * comparisons. Between comparisons Draw changes one thing, and Compare then shows each moment
 * twice through Show, once with either drawer. The local variable area is shared: Show reads it
 * anew at each call.
 */
using System.Numerics;
using Engine;
using Raylib_cs;
using Color = Engine.Color;

namespace Desktop.Tests;

public sealed class StillPictureTests
{
    private const int Width = 640;
    private const int Height = 360;

    /// <summary>After so many, something is kept.</summary>
    private const int Pictures = 6;

    /// <summary>Where two surfaces cut each other, either may be seen.</summary>
    private const int MostOnEdges = 5;

    /// <summary>
    /// Models and rigs come from these strings instead of files. Any other path gives null.
    /// </summary>
    private static readonly ModelReader models = new(static path => path switch
    {
        "models/land.txt" => "model land\n  ground size=60,60 color=70a050\n    stroke hill path=2,-4 width=3 rise=1.2",
        "models/barrel.txt" => "model barrel\n  box barrel size=1,2,1 color=a07040",
        "models/figure.txt" => "model figure rig=post height=2\n  ball body size=0.8,1.6,0.8 color=c04040\n  ball root size=0.6,0.6,0.6 color=4040c0",
        "rigs/post.txt" => "rig post sole=root top=body over=1\n  bone root\n  bone body root at=0,1,0\nbuild wide body=1,1,1",
        "rigs/post/common.txt" => "clip stand length=1\nclip run length=1",
        _ => null,
    });

    [WindowFact]
    public void PicturesLookAsIfNothingWasKeptOfTheLastOnes()
    {
        using VirtualScreen screen = new() { Program = Program.File };
        Assert.Equal((0, ""), screen.Run());
    }

    internal static void Draw()
    {
        using var window = new GameWindow("still", Width, Height);
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        using var drawer = new SceneDrawer();
        var eye = new SceneObject("eye") { Position = new Vector3(0, 3, -12), Rotation = Turn.FromDegrees(12, 0, 0) };
        var camera = eye.Add(new Camera { FieldOfView = 40 });
        Place("land", Vector3.Zero);
        var barrel = Place("barrel", new Vector3(-3, 0, -4));
        var chest = Place("barrel", new Vector3(-1, 0, 2));
        var walker = Place("figure", new Vector3(0, 0, -5));

        // One stands in the ground behind the walker and the barrel, one behind the hill, and each is hidden by somebody, too.
        Place("figure", new Vector3(0.4f, -0.3f, -2)).Look.Colors[Look.WhenHidden] = Color.White;
        Place("figure", new Vector3(2, -0.2f, -1)).Look.Colors[Look.WhenHidden] = Color.White;
        Place("figure", new Vector3(2.4f, 0, -7));

        // Show captures this variable, so a new value holds from the next picture on. The smaller
        // area set below is 480 by 270, which keeps the shape of 16 to 9.
        var area = (0, 0, Width, Height);
        Compare("somebody walks");
        chest.Look.Floats["grey"] = 1;
        Compare("a look has changed in place");
        barrel.Object.Destroy();
        Compare("a barrel is gone");
        camera.Sky = new Engine.Sky(new Color(0.1f, 0.1f, 0.3f), new Color(0.5f, 0.5f, 0.9f));
        Compare("night falls");
        area = (80, 40, Width - 160, Height - 90);
        Compare("the window has another size");
        // The eye moves once, before the six pictures, and not between them. So the drawer has
        // time to keep things again before the last picture is checked.
        eye.Position += new Vector3(0.01f, 0, 0);
        Compare("the view moves");

        // Whoever shows through figures shows through nothing else that is in front of him.
        area = (0, 0, Width, Height);
        Place("barrel", new Vector3(0, 1, -7));
        var hidden = Place("figure", new Vector3(0, 0.5f, -2));
        // Taken before the figure gets its colour for hidden parts, so that the colour is the only
        // difference between the two results. The barrel at z -7 is nearer to the eye at z -12
        // than the figure at z -2.
        var whole = Middle();
        hidden.Look.Colors[Look.WhenHidden] = Color.White;
        Assert.Equal(whole, Middle());

        ModelRenderer Place(string model, Vector3 position) =>
            new SceneObject(model) { Position = position }.Add(new ModelRenderer { Model = models.Read(model) });

        // Gives the pixels less than 12 from the middle to each side, 23 by 23 or 529 of them. The
        // index counts along the rows, so the remainder by Width is the column and the quotient is
        // the row. A new drawer is used, so nothing kept earlier plays a part.
        uint[] Middle()
        {
            runtime.Advance();
            using var other = new SceneDrawer();
            return [.. Show(other).Where(static (_, pixel) => Math.Abs(pixel % Width - Width / 2) < 12 && Math.Abs(pixel / Width - Height / 2) < 12)];
        }

        void Compare(string when)
        {
            for (var picture = 0; picture < Pictures; picture++)
            {
                // The walker moves before each picture, so what is kept must never include him.
                // After six comparisons of six pictures he has gone 1.08 to the right.
                walker.Object.Position += new Vector3(0.03f, 0, 0);
                runtime.Advance();
                using var other = new SceneDrawer();
                // Both drawers show the same moment, because the runtime advances only once for
                // the two.
                var different = Show(drawer).Zip(Show(other)).Count(static pixel => pixel.First != pixel.Second);
                Assert.True(different <= MostOnEdges, $"When {when}, {different} pixels of picture {picture} are different.");
                // Only the last picture is checked for this, as the ones before give the drawer
                // time. If a new drawer needs 1000 triangles, the old one must stay below 500.
                Assert.True(picture < Pictures - 1 || !Fence.IsNeeded || drawer.TriangleCount < other.TriangleCount / 2, $"When {when}, nothing is kept.");
            }
        }

        unsafe uint[] Show(SceneDrawer shown)
        {
            window.BeginPicture();
            Rlgl.Viewport(area.Item1, area.Item2, area.Item3, area.Item4);
            shown.BeginPicture(runtime);
            shown.Draw(runtime, runtime.Clock.DrawnTime(0), area);
            var pixels = Rlgl.ReadScreenPixels(Width, Height);
            // The pixels lie in memory that raylib allocated, so they are copied before it is
            // freed.
            var copy = new ReadOnlySpan<uint>(pixels, Width * Height).ToArray();
            Raylib.MemFree(pixels);
            window.EndPicture();
            return copy;
        }
    }
}
