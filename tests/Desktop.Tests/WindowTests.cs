/*
 * Checks the game's window mostly from outside: a test starts the program on a virtual screen,
 * lets it save a picture or end, and looks at the exit code, the errors and the files left behind.
 * Run waits for the end, while Start leaves the program running so that a test can act on it. Two
 * tests ask GameWindow directly for its first place and its drawing area and need no screen.
 * Folders and files are made for each test and deleted in it.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using Game;

namespace Desktop.Tests;

public sealed class WindowTests
{
    /// <summary>
    /// Needs no virtual screen, as the program is started without DISPLAY and WAYLAND_DISPLAY.
    /// </summary>
    [Fact]
    public void SaysInOneSentenceThatThereIsNoScreen()
    {
        var (code, errors) = VirtualScreen.Run(display: null, "--gallery");
        Assert.Equal(1, code);
        Assert.Equal(GameWindow.NoScreen, errors.Trim());
    }

    [WindowFact]
    public void SaysInOneSentenceThatThereIsNoOpenGL()
    {
        // The X server runs, but without GLX, through which OpenGL reaches it.
        using var screen = new VirtualScreen("-extension", "GLX");
        var (code, errors) = screen.Run("--gallery");
        Assert.Equal(1, code);
        Assert.Equal(GameWindow.NoScreen, errors.Trim());
    }

    [WindowFact]
    public void SavesAPictureOfAnExhibitWithoutTheBars()
    {
        using var screen = new VirtualScreen();
        var folder = Directory.CreateTempSubdirectory("vesmar-pictures");
        // The folder "new" isn't there yet, so the program has to make it.
        var file = Path.Combine(folder.FullName, "new", "axe.png");
        var (code, errors) = screen.Run("--gallery", "axe", "--size", "800x700", "--after", "0.2", "--capture", file);
        Assert.Equal((0, ""), (code, errors));
        var bytes = File.ReadAllBytes(file);
        folder.Delete(recursive: true);
        // A PNG has its width at byte 16 and its height at byte 20, after 8 bytes of signature and
        // 8 of the first chunk's length and name. Of the 800 by 700 window only 800 by 450 are
        // saved, without the bars of 125 above and below.
        Assert.Equal((800, 450), (BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(20))));
    }

    [WindowFact]
    public void ShowsWhatACameraSeesInFrontOfAWindow()
    {
        using var screen = new VirtualScreen();
        var file = Path.GetTempFileName();
        // The hero leaps when he comes, and on a busy machine he comes late.
        Assert.Equal((0, ""), screen.Run("--gallery", HeroModelExhibits.Preview, "--after", "6", "--capture", file));
        using var picture = Pixels.Read(File.ReadAllBytes(file))!;
        File.Delete(file);

        // Boots below, a steel helmet above, and nothing but the window's own sky to the left.
        Assert.True(Warmth(560, 600) > 0.3);
        Assert.True(Warmth(560, 262) < 0.3);
        Assert.Equal(0, Warmth(100, 110));

        // Gives the share, from 0 to 1, of pixels in a block 160 wide and 50 high whose red is
        // more than 1.3 times their blue. For i = 161 it reads row 1, column 1 of the block. A
        // result above 0.3 means more than 2400 of the 8000 pixels.
        double Warmth(int left, int top) => Enumerable.Range(0, 160 * 50)
            .Select(i => picture.Values[(top + i / 160) * picture.Width + left + i % 160])
            .Average(static color => (color & 255) > (color >> 16 & 255) * 1.3 ? 1 : 0);
    }

    [WindowFact]
    public void AHerosShadowEndsBeforeHisPicture()
    {
        using var screen = new VirtualScreen();
        var file = Path.GetTempFileName();
        Assert.Equal((0, ""), screen.Run("--gallery", "HeroDetailInfoUI", "--after", "3", "--capture", file));
        using var picture = Pixels.Read(File.ReadAllBytes(file))!;
        File.Delete(file);

        // The picture begins 38 pixels from the left. Nothing but sky is there behind the shadow.
        Assert.All(Enumerable.Range(515, 22), row => Assert.InRange(Blue(39, row) - Blue(36, row), -8, 8));

        // Blue is the third byte of a pixel. Column 36 lies just before the picture and 39 within
        // it, so a shadow reaching too far would make them differ by more than 8 in some of the
        // rows 515 to 536.
        int Blue(int left, int row) => (int)(picture.Values[row * picture.Width + left] >> 16 & 255);
    }

    /// <param name="loudspeaker">One that takes everything, or one that takes the beginning and then nothing more.</param>
    [WindowTheory]
    [InlineData("type null")]
    [InlineData("""type file; format raw; slave.pcm nobody; file "|exec sleep 60 > /dev/null 2>&1" """)]
    public void PlaysMusicAndEndsWhateverTheLoudspeakerDoes(string loudspeaker)
    {
        var folder = Directory.CreateTempSubdirectory("vesmar-sound").FullName;
        var settings = Path.Combine(folder, "settings");
        // The exclamation mark replaces ALSA's default device instead of adding to it. In the
        // second case sound goes into a pipe to a sleeping program that reads nothing, so writing
        // stalls once the pipe is full.
        File.WriteAllText(settings, $"pcm.nobody {{ type null }}\npcm.!default {{ {loudspeaker} }}");
        using var screen = new VirtualScreen { SoundSettings = settings };
        var start = Stopwatch.GetTimestamp();
        Assert.Equal((0, ""), screen.Run("--gallery", "music boss", "--after", "2", "--capture", Path.Combine(folder, "a.png")));
        // The limit lies below the 60 seconds of sleep, so a program that waits for the sleeper to
        // end fails here.
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 50);
        Directory.Delete(folder, recursive: true);
    }

    [WindowFact]
    public void KnowsBehindAFullScreenHowItComesBack()
    {
        using var screen = new VirtualScreen();
        var folder = Directory.CreateTempSubdirectory("vesmar-place").FullName;
        WindowPlace place = new(100, 50, 800, 450, FillsScreen: true);
        place.Keep(folder);
        Assert.Equal((0, ""), screen.Run("--data", folder, "--capture", Path.Combine(folder, "a.png"), "--after", "0.2"));
        // The size for later, 800 by 450, must survive although the window filled a screen of 1280
        // by 720.
        Assert.Equal(place, WindowPlace.Read(folder));
        Directory.Delete(folder, recursive: true);
    }

    [WindowFact]
    public void TakesTwoThirdsOfALargeScreenWhenItComesFirst()
    {
        // This comes after VirtualScreen's own size for screen 0 and replaces it.
        using var screen = new VirtualScreen("-screen", "0", "2560x1440x24");
        var folder = Directory.CreateTempSubdirectory("vesmar-place").FullName;
        Assert.Equal((0, ""), screen.Run("--data", folder, "--capture", Path.Combine(folder, "a.png"), "--after", "0.2"));
        // Two thirds of 2560 by 1440 are 1706 by 960, rounded down, and a sixth on the left and
        // above gives 426 and 240.
        Assert.Equal(new WindowPlace(426, 240, 1706, 960, FillsScreen: false), WindowPlace.Read(folder));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Windows leaves a window where it is put, with its title above a small screen.</summary>
    [Theory]
    [InlineData(1366, 768, true, 113, 64, 1137, 640)]
    [InlineData(1280, 720, true, 106, 60, 1066, 600)]
    [InlineData(1280, 720, false)]
    [InlineData(1600, 900, true)]
    [InlineData(1920, 1080, true)]
    public void LeavesRoomForItsTitleOnASmallScreen(int width, int height, bool isWindows, params int[] place)
    {
        var found = GameWindow.FindFirstPlace(720, width, height, isWindows);
        // Cases without four numbers expect null. On 1366 by 768 the height is five sixths, 640,
        // with a twelfth, 64, above it.
        Assert.Equal(place is [var x, var y, var wide, var tall] ? (x, y, wide, tall) : null, found);
    }

    [WindowFact]
    public async Task EndsWhenItsWindowIsClosed()
    {
        using var screen = new VirtualScreen();
        var run = Task.Run(() => screen.Run("--gallery", "axe"));
        // Tries again until a window was there to be asked, or stops if the program has already
        // ended.
        while (!run.IsCompleted && !WindowCloser.Close(screen.Name))
            await Task.Delay(TimeSpan.FromSeconds(0.2));
        // The race against 20 seconds turns a program that ignores the message into a failed
        // assertion instead of an endless wait.
        Assert.Equal(run, await Task.WhenAny(run, Task.Delay(TimeSpan.FromSeconds(20))));
        Assert.Equal((0, ""), await run);
    }

    /// <summary>Whoever copies the world's file afterwards has all of it. Where a whole system ends, the game is told twice.</summary>
    [WindowFact]
    public async Task PutsEverythingAwayWhenTheSystemEndsIt()
    {
        var folder = Directory.CreateTempSubdirectory("vesmar-end").FullName;
        using var screen = new VirtualScreen();
        using var game = screen.Start("--data", folder);
        // The preferences file shows that the game has come far enough to be ended.
        while (!game.HasExited && !File.Exists(Path.Combine(folder, "player", "preferences.json")))
            await Task.Delay(TimeSpan.FromSeconds(0.2));
        // One shell sends SIGTERM and SIGHUP right after each other, so the second may arrive
        // while the game is still putting things away.
        Process.Start("sh", ["-c", $"kill {game.Id}; kill -HUP {game.Id}"]).Dispose();
        await game.WaitForExitAsync();
        Assert.Equal(0, game.ExitCode);
        // Any further file named after the world would make the list longer and fail. It is sorted
        // because a folder's files come in no fixed order.
        Assert.Equal(["world.db", "world.db.lock"], Directory.GetFiles(folder, "world.*").Select(Path.GetFileName).Order());
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The area keeps 16 to 9 and sits in the middle: 800 wide allows a height of 450, and half of
    /// the 250 left over gives y = 125.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0, 0, 1280, 720)]
    [InlineData(1600, 720, 160, 0, 1280, 720)]
    [InlineData(800, 700, 0, 125, 800, 450)]
    public void KeepsTheDrawingAreaInShape(int width, int height, int x, int y, int wide, int tall) =>
        Assert.Equal((x, y, wide, tall), GameWindow.Fit(width, height));
}
