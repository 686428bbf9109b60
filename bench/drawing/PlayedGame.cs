using System.Diagnostics;
using ClientCore;
using Desktop;
using Engine;
using Game;
using Game.Tests;
using World;
using Session = Desktop.Session;

namespace Bench;

/// <summary>The whole game in its window, against a world of its own: a player with three heroes who has come as far as a stage.</summary>
internal sealed class PlayedGame : IDisposable
{
    private const string Account = "bench";
    private const int FirstStage = 1001001;
    private const double LongestWait = 60;

    /// <summary>Nobody presses a button within the instant in which it appears.</summary>
    private const int FramesOfThought = 30;

    /// <summary>All games read the same, and nobody changes it.</summary>
    private static readonly WorldContent content = WorldContent.FromPackages(BuiltContent.Here.Folder);

    private readonly GameWindow window = BenchWindow.Shared;
    private readonly Artist artist = new();
    private readonly WorldHost world = new(content);
    private readonly Session session;

    /// <param name="onSignInPage">Called when the player could sign in.</param>
    public PlayedGame(int stage, Action? onSignInPage = null)
    {
        session = Begin();
        Until(static () => UIManager.Instance.getUI("LoginUI") is not null);
        onSignInPage?.Invoke();
        SignIn();
        _ = world.Ask(w =>
        {
            foreach (var cleared in DungeonsBefore(stage))
                w.ResidentOf(Account).State.Stars[cleared] = 7;
            var player = w.ResidentOf(Account).State.Player;
            player.Vitality = 10_000;
            player.Level = Math.Max(player.Level, DungeonSet.Instance.getDungeon(stage).LevelLimitation);
            return true;
        }).Result;
        EnterCity();
    }

    /// <param name="life">One of the world's states.</param>
    /// <param name="seed">Makes repeatable what happens there.</param>
    public PlayedGame(string life, int seed)
    {
        session = Begin();
        Runtime.FrameBegan += AwaitAnswers();
        _ = world.Ask(w =>
        {
            w.Random = new Random(seed);
            w.Begin(w.ResidentOf(Account), Account, life);
            return true;
        }).Result;
        Until(static () => UIManager.Instance.getUI("LoginUI") is not null);
        SignIn();
        EnterCity();
    }

    public Runtime Runtime => session.Runtime;

    public int TriangleCount => artist.TriangleCount;

    /// <summary>Lets time pass and shows a picture.</summary>
    public void Draw(double seconds)
    {
        session.Advance(seconds);
        Draw();
    }

    private void Draw()
    {
        window.BeginPicture();
        session.Draw(artist, window.Area);
        window.EndPicture();
    }

    /// <summary>Plays in real time until something is so.</summary>
    /// <returns>The seconds that it took.</returns>
    public double Until(Func<bool> isSo)
    {
        var start = Stopwatch.GetTimestamp();
        for (var last = start; !isSo();)
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > LongestWait)
                throw new TimeoutException($"The game does not go on. Open are {string.Join(", ", UIManager.Instance.MLoadedUI.Keys)}.");
            var now = Stopwatch.GetTimestamp();
            session.Advance(Extent.IsGlance ? Clock.FrameLength : Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (Extent.IsGlance)
                continue;
            if (session.WantsPicture)
                Draw();
            else
                Thread.Sleep(1);
        }

        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>Begins a battle in which the heroes fight by themselves.</summary>
    /// <returns>The seconds until the loading bar shows, and those behind it.</returns>
    public (double Answer, double Way) Fight(int stage)
    {
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = stage } });
        Until(() => UGUI_DungeonInfoUI.mDungeonDetailInfo?.ID == stage);
        Until(static () => UIManager.Instance.mWaitingUI?.Object.IsActive == false);

        // The new level may have brought an offer that lies above all others.
        UIManager.Instance.CloseUI("LevelTimeLimitUI");
        for (var i = 0; i < FramesOfThought; i++)
            Draw(Clock.FrameLength);
        Click("challengeBtn");
        var cover = UIManager.Instance.mLoadingUI!.Object;
        var times = (Until(() => cover.IsActive), Until(() => !cover.IsActive));
        Until(static () => UIManager.Instance.getUI("FightUI") is not null && DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        if (!Global.isAutoFight)
            UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!.switchAutoFight();
        return times;
    }

    /// <summary>Gives the battle up.</summary>
    public void GoHome()
    {
        DungeonManager.Instance.onLeaveDungeon();
        AwaitCity();
    }

    /// <summary>Presses a button as a player does.</summary>
    public void Click(string name)
    {
        var button = Runtime.Single<CanvasRoot>().Object.GetInChildren<Rect>().First(rect => rect.Object.Name == name);
        var place = Runtime.Single<Display>().ToPixel(button.PointToCanvas(button.Area.Center));
        Runtime.Single<Input>().Press(MouseButton.Left, place);
        Runtime.Single<Input>().Release(MouseButton.Left, place);
    }

    public void Dispose()
    {
        session.Dispose();
        world.Dispose();
        artist.Dispose();
    }

    /// <summary>All answers are there before the next frame. However fast the machine is, the same then happens again.</summary>
    private static Action AwaitAnswers()
    {
        Talk? talk = null;
        return () =>
        {
            if (GameUpdate.Instance.Client is not { } client)
                return;
            if (talk?.Client != client)
                talk = new Talk(client);
            while (!talk.IsOver)
                client.update();
        };
    }

    private Session Begin() => new(window, () =>
    {
        Utils.WriteFile(Utils.GetDocumentPath() + "TermsofService.txt", []);
        Launch.Begin(new LaunchSettings { ContentFolder = BuiltContent.Here.Folder, WebApiUrl = world.WebAddress });
    }, hasFilms: false);

    private void EnterCity()
    {
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        AwaitCity();
    }

    private void AwaitCity() =>
        Until(static () => UIManager.Instance.getUI("MainUI") is not null && UIManager.Instance.mLoadingUI?.Object.IsActive == false);

    /// <summary>All of the campaign that leads there.</summary>
    private static IEnumerable<int> DungeonsBefore(int stage) => DungeonSet.Instance.Dungeons.Keys.Where(id => id >= FirstStage && id < stage);

    private void SignIn()
    {
        var code = Fetch($"loginex?username={Account}&password=secret");
        var server = Fetch("svrlists").Split('\n')[1].Split('\t');
        (Global.svrHostname, Global.svrHostport) = (server[2], int.Parse(server[3]));
        GameUpdate.Instance.StartNetwork();
        var client = GameUpdate.Instance.Client!;
        client.OnLoginToConnector += static (_, _, id) => Global.sessionID = id;
        Until(client.isOk);
        client.login(code, Global.authType, int.Parse(server[0]), Device.getDeviceDescription());
        Until(static () => Global.player is not null);
    }

    private string Fetch(string page)
    {
        var request = Runtime.Single<Web>().Get(Global.webApiUrl + page);
        Until(() => request.IsOver);
        return request.Text;
    }
}
