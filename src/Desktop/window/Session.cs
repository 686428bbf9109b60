using System.Diagnostics;
using Engine;
using Game;

namespace Desktop;

/// <summary>One runtime in the window: it is fed with input and time, drawn and heard.</summary>
internal sealed class Session : IDisposable
{
    /// <summary>The game goes on by no more than this many seconds from one picture to the next.</summary>
    public const double LongestStep = MostFramesPerPicture * Clock.FrameLength;

    private const int MostFramesPerPicture = 3;

    // Shorter stalls leave the connections alone.
    private const double SecondsOfPause = 10;

    // A start takes some thirty, a way to a map fewer; the rest is for waiting. Whoever is asked something on the way sees the usual ones after these.
    private const int MostHurriedFrames = 300;

    private const double LongestHurry = 0.3;

    private readonly Display display;
    private readonly WindowCapture capture;
    private double waiting;
    private int hurriedFrames;
    private long shown;

    /// <param name="start">Puts the first things into the new runtime.</param>
    /// <param name="options">None for a runtime that keeps nothing.</param>
    /// <param name="hasFilms">Otherwise they count as seen.</param>
    /// <param name="models">Those of the opening film.</param>
    public Session(GameWindow window, Action start, RuntimeOptions? options = null, bool hasFilms = true, Task<ModelLibrary>? models = null)
    {
        Runtime = new Runtime(options);
        Runtime.Provide<Clipboard>(new SystemClipboard());
        Runtime.Provide<Browser>(new SystemBrowser());
        Runtime.Provide<ScreenCapture>(capture = new WindowCapture(window));
        if (hasFilms)
            Runtime.Provide<Movies>(new Cinema(models));
        display = Runtime.Single<Display>();
        Runtime.Single<CanvasRoot>().FadesOut = true;
        Hands = new Hands(window, () => Seen.Single<Input>());
        Runtime.Provide<Host>(new StandInHost());
        start();
        Runtime.Advance();
    }

    public Runtime Runtime { get; }

    /// <summary>The game itself, or the movie in front of it.</summary>
    private Runtime Seen => Runtime.Single<Movies>().Screen ?? Runtime;

    /// <summary>True while nobody can do anything: frames then follow each other at once.</summary>
    public bool IsHurried => Seen.Single<GameProcess>().IsHurried && hurriedFrames < MostHurriedFrames;

    /// <summary>False where a picture would only hold up the next frame.</summary>
    public bool WantsPicture => !IsHurried || Stopwatch.GetElapsedTime(shown).TotalSeconds >= LongestHurry;

    public Hands Hands { get; }

    /// <summary>True once the game itself asked to end.</summary>
    public bool IsOver => Runtime.Single<GameProcess>().IsQuitting;

    /// <summary>
    /// Lets the game catch up with the time that passed. What a stall left behind is real time without frames, and a
    /// long one is told as a pause.
    /// </summary>
    public void Advance(double seconds)
    {
        if (IsHurried)
        {
            hurriedFrames++;
            Runtime.Clock.Miss(seconds - Clock.FrameLength);
            Runtime.Advance();
            Hands.LookAgain();
            return;
        }

        if (!Runtime.Single<GameProcess>().IsHurried)
            hurriedFrames = 0;
        waiting += seconds;
        for (var i = 0; waiting >= Clock.FrameLength; i++)
        {
            if (i == MostFramesPerPicture)
            {
                Miss(waiting);
                waiting = 0;
                break;
            }

            waiting -= Clock.FrameLength;
            Runtime.Advance();
            Hands.LookAgain();
        }
    }

    /// <returns>False when the picture before is to stay.</returns>
    public bool Draw(Artist artist, (int X, int Y, int Width, int Height) area)
    {
        shown = Stopwatch.GetTimestamp();
        display.Resize(area.Width, area.Height);
        var seen = Seen;
        seen.Resume();
        seen.Single<Display>().Resize(area.Width, area.Height);
        var isDrawn = artist.Draw(seen, seen.Clock.DrawnTime(waiting), area, Hands.LookAgain, next: seen == Runtime ? null : Runtime, IsHurried);
        Runtime.Resume();
        if (!isDrawn)
            return false;
        if (artist.HasWaitedForGround)
            Hands.ForgetPresses();
        capture.Update();
        Heap.Tidy();
        return true;
    }

    public void Play(Loudspeaker loudspeaker) =>
        loudspeaker.Update(Runtime.Single<SoundStage>(), Runtime.Single<Movies>().Screen?.Single<SoundStage>());

    public void Dispose() => Runtime.Dispose();

    private void Miss(double seconds)
    {
        Runtime.Clock.Miss(seconds);
        if (seconds < SecondsOfPause)
            return;
        Runtime.Single<GameProcess>().SetPaused(true);
        Runtime.Single<GameProcess>().SetPaused(false);
    }
}
