/*
 * Checks that films cut, show their instants and end on the exact frame, and that a shot is
 * complete in its first picture. The tests write a film as text, have Read turn it into an object
 * below the canvas root, and advance a runtime of their own by frames of a thirtieth of a second.
 * A shot of 0.1 seconds therefore lasts three frames.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class FilmTests
{
    /// <summary>One letter a frame: what is there at that instant.</summary>
    [Fact]
    public void ShotsFollowEachOtherToTheFrameAndInstantsKeepTheirTimes()
    {
        using Runtime runtime = new(new RuntimeOptions { FailFast = true });
        var film = Read(runtime, """
            film
              scene
                node tree
                shot 0.1
                  eye from=0,0,0 to=3,0,0 look=0,0,9 lookto=3,0,9 easing=linear
                  at 0.03333
                    node a
                shot 0.2
                  eye from=0,0,0 look=0,0,9
                  at 0.06667 time=0.06667
                    node b
              scene
                shot 0.1
                  eye from=0,0,0 look=0,0,9
                  at 0
                    node c
            """);
        var isOver = false;
        film.Get<Film>()!.Ended += () => isOver = true;
        var seen = "";
        while (!isOver)
        {
            runtime.Advance();
            // A frame without an instant adds a dash, so the length of the string is also the
            // number of frames so far.
            seen += string.Concat(film.GetInChildren<Instant>().Select(static i => i.Object.Child(0).Name).DefaultIfEmpty("-"));
            // The first scene lasts 0.1 + 0.2 seconds, which is nine frames; its tree must be gone
            // in the tenth.
            Assert.Equal(seen.Length is <= 9, film.Find("tree")!.IsActive);
            if (seen.Length == 2)
                Assert.Equal(1, film.GetInChildren<Eye>().Single().Object.Position.X, 0.01f);
        }

        // The instant with a time of 0.06667 stays for two frames, the others until their shot
        // ends. The last letter belongs to the frame in which the film reports its end.
        Assert.Equal("-aa--bb--cccc", seen);
    }

    /// <summary>What is drawn right after the cut is neither the scene before it nor one without its lamps.</summary>
    [Fact]
    public void AShotIsReadyForItsFirstPicture()
    {
        using Runtime runtime = new(new RuntimeOptions { FailFast = true });
        runtime.Single<EffectLibrary>().Add(NodeReader.Read("effect lamp\n  glow", "effects"));
        var film = Read(runtime, """
            film
              scene
                shot 0.1
                  eye from=0,0,-9 look=0,0,0
                shot 0.1
                  eye from=0,0,-5 look=0,0,0
                  at 0
                    effect lamp
                    panel dark color=000000
                      tween alpha from=0 to=0.1 play=yes
                  at 0.03333
                    panel darker color=000000
                      tween alpha from=0 to=0.1 play=yes
            """);
        // Four frames: three for the first shot and the first one of the second.
        runtime.Advance(0.4 / 3);
        var drawn = runtime.Clock.DrawnTime(0);
        var camera = film.GetInChildren<Camera>().Single();
        // Read at the moment drawn, where a pose blended across the cut would lie between -9 and
        // -5.
        Assert.Equal(-5, camera.Object.DrawnPose(drawn).Position.Z);
        Assert.Single(runtime.Single<EffectStage>().Pieces(camera, drawn).ToArray());
        // The panel must already have the low alpha from the start of its tween and not flash up
        // in full for a frame.
        Assert.InRange(film.Find("dark")!.Get<Graphic>()!.Color.A, 0, 0.1);
        runtime.Advance();
        Assert.InRange(film.Find("darker")!.Get<Graphic>()!.Color.A, 0, 0.1);
    }

    /// <summary>
    /// The reader finds the text under the name "film" and gets null for other names. Its result is
    /// a template, so a clone is what plays.
    /// </summary>
    private static SceneObject Read(Runtime runtime, string text) =>
        new TemplateReader(runtime, path => path == "film" ? NodeReader.Read(text, path) : null).Read("film")!.Clone(runtime.Single<CanvasRoot>().Object);
}
