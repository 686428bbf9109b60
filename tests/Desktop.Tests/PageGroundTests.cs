/*
 * Checks that drawing waits for the picture behind a page, but not for ever. The test starts this
 * assembly as a program on a virtual screen, and Draw does the work there. It first draws a plain
 * red ground and captures it, then offers that capture through a named pipe as a picture that
 * comes late, and at last asks for one that never comes. Each step goes through Show, which
 * advances the runtime before it draws.
 */
using System.Diagnostics;
using Engine;
using Raylib_cs;
using Color = Engine.Color;
using Image = Engine.Image;

namespace Desktop.Tests;

/// <summary>The picture that a page stands on may come late, or never.</summary>
public sealed class PageGroundTests
{
    private const int Width = 320;
    private const int Height = 180;

    /// <summary>Longer than the wait for other pictures.</summary>
    private const double Delay = 0.4;

    /// <summary>
    /// Pixels are read as red, green, blue and alpha bytes, so red is the lowest byte of the
    /// number.
    /// </summary>
    private const uint Red = 0xff0000ff;

    [WindowFact]
    public void NoPageIsSeenBeforeItsGround()
    {
        using VirtualScreen screen = new() { Program = Program.File };
        Assert.Equal((0, ""), screen.Run(nameof(PageGroundTests)));
    }

    internal static void Draw()
    {
        using var window = new GameWindow("ground", Width, Height);
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        using var artist = new Artist();
        var ground = new SceneObject("ground", CanvasRoot.Current.Object).Add(new Image { IsPlain = true, Color = new Color(1, 0, 0) });
        ground.Rect.Fill();
        Assert.True(Show(static () => { }));
        // These bytes are what the late pipe delivers further down.
        var file = window.Capture();

        // Whoever reads a pipe waits for whoever writes.
        var folder = Directory.CreateTempSubdirectory("vesmar-ground");
        var images = folder.CreateSubdirectory("images").FullName;
        var (late, lost) = (Path.Combine(images, "late.png"), Path.Combine(images, "lost.png"));
        Process.Start("mkfifo", [late, lost]).WaitForExit();
        runtime.Single<Packages>().AddFolder(folder.FullName);
        runtime.Single<Packages>().Load("images");

        ground.Color = Color.White;
        ground.Picture = new Picture("images/late", 1280, 720);
        // A hurried drawing does not wait, so it returns false while the ground is missing.
        Assert.False(Show(static () => { }, isHurried: true));
        Task? writing = null;
        var start = Stopwatch.GetTimestamp();
        // The artist calls this while it waits. Nothing is written until the delay is over, and
        // ??= sees to it that the writing starts just once.
        Assert.True(Show(() => writing ??= Stopwatch.GetElapsedTime(start).TotalSeconds > Delay ? Task.Run(() => File.WriteAllBytes(late, file)) : null));
        // The ground's own colour is white by now, so red in the middle must come from the late
        // picture.
        Assert.Equal((true, Red), (artist.HasWaitedForGround, Middle()));
        Assert.True(Show(static () => { }));
        Assert.False(artist.HasWaitedForGround);

        ground.Picture = new Picture("images/lost", 1280, 720);
        // Nobody writes to this pipe, so the drawing has to give up waiting and still succeed.
        Assert.True(Show(static () => { }));
        folder.Delete(recursive: true);

        bool Show(Action meanwhile, bool isHurried = false)
        {
            runtime.Advance();
            window.BeginPicture();
            return artist.Draw(runtime, runtime.Clock.DrawnTime(0), (0, 0, Width, Height), meanwhile, isHurried: isHurried);
        }

        static unsafe uint Middle()
        {
            var pixels = Rlgl.ReadScreenPixels(Width, Height);
            var middle = ((uint*)pixels)[Width * Height / 2 + Width / 2];
            // The pixels lie in memory that raylib allocated, so they are freed by raylib, and
            // only after the middle has been read.
            Raylib.MemFree(pixels);
            return middle;
        }
    }
}
