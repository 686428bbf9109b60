using Engine;

namespace Desktop;

/// <summary>One runtime in the window: it is fed with input and time, and drawn.</summary>
internal sealed class Session : IDisposable
{
    private const int MostFramesPerPicture = 3;

    // A slow picture is no pause; a machine that slept is.
    private const double ShortestPause = 5;

    private readonly Display display;
    private readonly WindowCapture capture;
    private readonly GameProcess process;
    private double waiting;

    /// <param name="start">Puts the first things into the new runtime.</param>
    public Session(GameWindow window, Action start)
    {
        Runtime = new Runtime();
        Runtime.Provide<Clipboard>(new SystemClipboard());
        Runtime.Provide<Browser>(new SystemBrowser());
        Runtime.Provide<ScreenCapture>(capture = new WindowCapture(window));
        process = Runtime.Single<GameProcess>();
        display = Runtime.Single<Display>();
        Hands = new Hands(window, Runtime.Single<Input>());
        start();
        Runtime.Advance();
    }

    public Runtime Runtime { get; }

    public Hands Hands { get; }

    /// <summary>True once the game asked to end.</summary>
    public bool IsOver => process.IsQuitting;

    /// <summary>
    /// The moment of game time to draw: about one frame late, so that it lies between poses that are known.
    /// </summary>
    private double DrawnTime => Runtime.Clock.Time - Runtime.Clock.Delta * (1 - waiting / Clock.FrameLength);

    /// <summary>Lets the game catch up with the time that passed; what a stall left behind is dropped.</summary>
    public void Advance(double seconds)
    {
        if (seconds > ShortestPause)
        {
            process.SetPaused(true);
            process.SetPaused(false);
        }

        waiting += seconds;
        for (var i = 0; waiting >= Clock.FrameLength; i++)
        {
            if (i == MostFramesPerPicture)
            {
                waiting = 0;
                break;
            }

            waiting -= Clock.FrameLength;
            Runtime.Advance();
        }
    }

    public void Draw(Artist artist, (int X, int Y, int Width, int Height) area)
    {
        display.Resize(area.Width, area.Height);
        artist.Draw(Runtime, DrawnTime, area.Height);
        capture.Update();
    }

    public void Play(Loudspeaker loudspeaker) => loudspeaker.Update(Runtime.Single<SoundStage>());

    public void Dispose() => Runtime.Dispose();
}
