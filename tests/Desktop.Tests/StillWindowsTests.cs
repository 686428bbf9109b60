/*
 * Checks that an Artist which lives through many pictures shows windows exactly as a new one does,
 * and that it draws no triangles at all once nothing visible changes. Draw builds a page in front
 * of a small scene, changes one thing at a time and calls Compare. Compare advances the runtime,
 * shows the moment with both artists and counts the pixels that differ. Afterwards it looks at the
 * triangles of the old artist's last picture.
 */
using System.Numerics;
using Engine;
using Raylib_cs;
using Color = Engine.Color;
using Image = Engine.Image;

namespace Desktop.Tests;

public sealed class StillWindowsTests
{
    private const int Width = 640;
    private const int Height = 360;

    /// <summary>After so many, windows in which nothing moves are kept.</summary>
    private const int Pictures = 4;

    /// <summary>
    /// The clock comes before the ground, which is opaque and fills the page, so it is drawn below
    /// and can't be seen. That is why a change of its text must cost no triangles.
    /// </summary>
    private const string Page = """
        window page size=1280,720
          text clock "12:00" size=400,60 font=40 color=ffffff
          panel ground inset=0 color=203050
          image hero at=-300,0 size=200,200
          text words "Claim" at=200,0 size=400,60 font=40 color=ffd060
        """;

    [WindowFact]
    public void WindowsLookAsIfEachPictureWereDrawnAnew()
    {
        using VirtualScreen screen = new() { Program = Program.File };
        // The class name tells the program which drawing is wanted; StillPictureTests gives no
        // argument.
        Assert.Equal((0, ""), screen.Run(nameof(StillWindowsTests)));
    }

    internal static void Draw()
    {
        using var window = new GameWindow("still", Width, Height);
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        using var artist = new Artist();
        var lines = NodeReader.Read(Page, "page");
        var root = CanvasRoot.Current.Object;
        new TemplateReader(runtime, path => path == "page" ? lines : null).Read("page")!.Clone(root);
        var (clock, words) = (Find<Label>("clock"), Find<Label>("words"));
        var (ground, hero) = (Find<Image>("ground"), Find<Image>("hero"));

        var models = new ModelReader(static path => path == "models/box.txt" ? "model box\n  box all size=1,2,1 color=c04040" : null);
        var box = new SceneObject("box") { Position = new Vector3(0, 0, 5) };
        box.Add(new ModelRenderer { Model = models.Read("box") });
        new SceneObject("eye").Add(new Camera());
        // This second camera takes pictures of 200 by 200, the size of the hero's image, which
        // shows them only once film is set as its picture.
        var film = new SceneObject("mirror").Add(new Camera { Background = Color.White }).TakePictures(200, 200);

        var area = (0, 0, Width, Height);
        Compare("nothing moves", isStill: true);
        // Four pictures turn the hidden text from "12:00" into "12:000000".
        Compare("something moves below the page", () => clock.Text += "0", isStill: true);
        words.Text = "Claimed";
        Compare("a word is another", isStill: true);
        area = (80, 40, Width - 160, Height - 90);
        Compare("the window has another size", isStill: true);
        hero.Picture = film;
        Compare("a hero moves in the page", Walk);
        hero.Picture = null;
        // Through a ground of half strength the walking box behind the page can be seen, so the
        // page must be drawn again.
        ground.Color = ground.Color.WithAlpha(0.5f);
        Compare("the page is fading", Walk);
        ground.Color = ground.Color.WithAlpha(1);
        // The ground is opaque again, but turned by one degree it leaves its corners uncovered.
        ground.Object.LocalRotation = Turn.FromDegrees(0, 0, 1);
        Compare("the page is turned", Walk);

        T Find<T>(string name) where T : Component => root.GetInChildren<T>().First(part => part.Object.Name == name);

        void Walk() => box.Position += new Vector3(0.03f, 0, 0);

        void Compare(string when, Action? move = null, bool isStill = false)
        {
            for (var picture = 0; picture < Pictures; picture++)
            {
                move?.Invoke();
                runtime.Advance();
                using var other = new Artist();
                // No pixel may differ here, whereas StillPictureTests allows a few on edges.
                var different = Show(artist).Zip(Show(other)).Count(static pixel => pixel.First != pixel.Second);
                Assert.True(different == 0, $"When {when}, {different} pixels of picture {picture} are different.");
            }

            // Read as (count == 0) == isStill: a still page must end with 0 triangles, a moving
            // one with more than 0. The loop has given the artist four pictures to get there.
            Assert.True(!Fence.IsNeeded || artist.TriangleCount == 0 == isStill, $"When {when}, {artist.TriangleCount} triangles are drawn.");
        }

        unsafe uint[] Show(Artist shown)
        {
            window.BeginPicture();
            shown.Draw(runtime, runtime.Clock.DrawnTime(0), area, static () => { });
            var pixels = Rlgl.ReadScreenPixels(Width, Height);
            var copy = new ReadOnlySpan<uint>(pixels, Width * Height).ToArray();
            Raylib.MemFree(pixels);
            window.EndPicture();
            return copy;
        }
    }
}
