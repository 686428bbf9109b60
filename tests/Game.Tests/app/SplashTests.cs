/*
 * Follows the start of the game from its first picture through the movie to the GameEx object. A
 * fake web server provides the picture, and recording versions of Movies and Attribution take the
 * place of the real services, so the test can see what was played and started.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class SplashTests : IDisposable
{
    private readonly FakeWeb web = new();
    private readonly HeadlessGame game;
    private readonly RecordingMovies movies = new();
    private readonly RecordingServices services = new();

    public SplashTests()
    {
        game = new HeadlessGame(web.Address, web.Address);
        // Both are put in before the first frame is made, so the start-up finds them.
        game.Runtime.Provide<Movies>(movies);
        game.Runtime.Provide<Attribution>(services);
    }

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Fact]
    public void PicturesFadeInAndOutBeforeTheMovie()
    {
        // Just the beginning of a PNG without any pixels, under a name that ends in "jpg".
        web.Put("splash3.jpg", [0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 4, 0, 0, 0, 2, 0]);
        game.Until(() => Splash is { Color.A: > 0 });
        Assert.Equal(new Vector2(1440, 720), Splash!.Rect.Size);
        Assert.Empty(movies.Played);
        var steps = new List<float>();
        for (; Splash.Color.A > 0; game.Runtime.Advance())
        {
            // Frames that leave the alpha unchanged are skipped, so only distinct steps count: 51
            // rising ones, of which the last, at index 50, is 1, and then 24 falling ones. The
            // final 0 ends the loop and is not counted.
            if (steps.Count == 0 || steps[^1] != Splash.Color.A)
                steps.Add(Splash.Color.A);
        }

        Assert.Equal(51 + 24, steps.Count);
        Assert.Equal(1, steps[50]);
        game.Until(() => game.Runtime.Roots.Find("GameEx") is not null);
        Assert.Equal([web.Address + "splash.mp4"], movies.Played);
        Assert.Equal(1, services.Starts);
        Assert.Null(Splash);
    }

    private Image? Splash => CanvasRoot.Current.Object.Find("splash")?.Get<Image>();

    private sealed class RecordingMovies : Movies
    {
        public List<string> Played { get; } = [];

        public override Wait? Play(string address)
        {
            // Returning null gives the caller nothing to wait for, so the start goes on at once.
            Played.Add(address);
            return null;
        }
    }

    private sealed class RecordingServices : Attribution
    {
        public int Starts { get; private set; }

        public override void Start(string developerKey, string applicationId) => Starts++;
    }
}
