using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using ClientCore;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace World;

/// <summary>
/// The whole world behind the game: accounts, players and those they meet. All of it happens inside
/// <see cref="Pump"/> and the direct calls, on one thread at a time. Nobody hears of anything before it is kept.
/// </summary>
public sealed partial class World : Announcer, IDisposable
{
    /// <summary>A game that starts beside the world needs the machine for itself until its player can sign in.</summary>
    internal static readonly TimeSpan QuietStart = TimeSpan.FromSeconds(1.5);

    private static readonly TimeSpan PauseBetweenWords = TimeSpan.FromSeconds(20);

    private readonly Connector connector;
    private readonly Dictionary<string, Resident> residents = [];
    private readonly PriorityQueue<Action, (TimeSpan Time, long Order)> plans = new();
    private readonly ConcurrentQueue<Action> told = new();
    private long planned;
    private bool isBehind;
    private TimeSpan nextWord;
    private bool isUpToDate;

    /// <param name="clock">The time, wherever it comes from; the world shows it as the city's.</param>
    /// <param name="random">Decides draws, drops and what others do.</param>
    /// <param name="content">The tables and the world's own data.</param>
    /// <param name="stateFile">Where the world is kept; without it, it is new every time.</param>
    /// <param name="zone">Where the city lies, if its players are to find their own time there.</param>
    /// <exception cref="WorldException">The saved world cannot be read.</exception>
    public World(TimeProvider clock, Random random, WorldContent content, string? stateFile = null, TimeZoneInfo? zone = null)
    {
        Clock = new WorldClock(clock, zone);
        Random = random;
        Content = content;
        Levels = content.Get<LevelTable>("levels");
        State = new StateFile(stateFile);
        Clock.Recall(awake = State.Look<WorldState>("")?.Now ?? default);
        foreach (var account in State.KeysOf<PlayerState>())
            residents[account] = new Resident(this, account);
        Accounts = new AccountBook(State);
        var known = State.Get<WorldState>();
        connector = OpenAgain(known.Port, port => new Connector(Accounts.AccountOf, port, Clock));
        known.Port = connector.Port;
        connector.Failed += Fail;
        connector.OnSignedIn += SignIn;
        connector.OnRequest += Answer;
        Battleground = new Battleground(this);
        Battleground.Failed += Fail;
        Commands = new Commands(this);
        After(QuietStart, EveryMinute);
    }

    public WorldClock Clock { get; }

    public Random Random { get; set; }

    public WorldContent Content { get; }

    public LevelTable Levels { get; }

    public AccountBook Accounts { get; }

    /// <summary>The game server's port.</summary>
    public int Port => connector.Port;

    /// <summary>The life that a new account begins with: the name of a file in <c>states</c>. Without one, players name themselves first.</summary>
    public string? StartState { get; set; } = "campaign";

    /// <summary>Everybody who lives here, present or not.</summary>
    public IEnumerable<Resident> Residents => residents.Values;

    /// <summary>What players share. Each of them has a <see cref="Resident.State"/> of their own.</summary>
    public StateFile State { get; }

    /// <summary>The people whom players meet, as they are today.</summary>
    public Neighbours Neighbours
    {
        get
        {
            var today = Clock.Today;
            var state = State.Get<WorldState>();
            if (state.FirstDay == default)
                state.FirstDay = today;

            // In a time zone further west, the first day may not have come yet.
            var age = Math.Max(0, today.DayNumber - state.FirstDay.DayNumber);
            if (field?.Age != age)
                Guilds.Settle((field = new Neighbours(Content, age)).All);
            return field;
        }
    }

    public Guilds Guilds => field ??= new Guilds(this);

    /// <summary>Where players fight each other at the same time. It lives by its own <see cref="Battleground.Pump"/>.</summary>
    public Battleground Battleground { get; }

    public Lobby Lobby => field ??= new Lobby(this);

    /// <summary>A player or a neighbour, as others meet them.</summary>
    public Neighbour? FindAnybody(string uuid) => Neighbours.Find(uuid) ?? (FindPlayer(uuid) is { } player ? Ladder.Describe(player) : null);

    /// <summary>The same by the number that friends and chats use.</summary>
    public Neighbour? FindAnybody(int index) => Neighbours.All.FirstOrDefault(neighbour => neighbour.Index == index)
        ?? (residents.Values.FirstOrDefault(player => player.Exists && player.Seen.Player.Index == index) is { } known ? Ladder.Describe(known) : null);

    /// <summary>How long ago somebody left; nothing while they are here.</summary>
    public TimeSpan AwayOf(Neighbour who) => FindPlayer(who.UUID) switch
    {
        null => who.AwayAt(Clock.Now),
        { IsPresent: true } => TimeSpan.Zero,
        var player => Clock.Now - player.Seen.LastHere
    };

    public Resident? FindPlayer(string uuid) => residents.Values.FirstOrDefault(player => player.Exists && player.Seen.Player.UUID == uuid);

    public Commands Commands { get; }

    /// <summary>What was asked for by command, for the features that look for it.</summary>
    public Dictionary<string, string> Wishes { get; } = [];

    /// <summary>How much later than possible requests are answered.</summary>
    internal TimeSpan Delay { get; set; }

    internal bool SendsPings { set => connector.SendsPings = value; }

    /// <summary>Requests to refuse, with the result code and how often.</summary>
    internal Dictionary<C2SProtocol, (int Code, int Times)> Failures { get; } = [];

    /// <summary>Requests behind whose next one the player is cut off: all is done, and the answer is lost.</summary>
    internal HashSet<C2SProtocol> Losses { get; } = [];

    /// <summary>Waits until something arrives, at most as long as given, and handles all that has arrived or is due.</summary>
    /// <returns>Whether all that was done is kept; only then may others be told of it.</returns>
    public bool Pump(TimeSpan wait = default)
    {
        WatchClock();
        return connector.Pump(wait, Settle);
    }

    /// <summary>Ends a wait of <see cref="Pump"/>. Any thread may call it.</summary>
    public void Wake() => connector.Wake();

    /// <summary>Does something later, as others do who take their time.</summary>
    public void After(TimeSpan delay, Action action) => plans.Enqueue(action, (Clock.Passed + delay, planned++));

    /// <summary>A text that names nothing else in this world.</summary>
    public string NewUUID(string kind) => $"{kind}-{++State.Get<WorldState>().LastNumber:x}-{Random.Next():x8}";

    /// <summary>The player of an account, present or not.</summary>
    public Resident ResidentOf(string account)
    {
        if (!residents.TryGetValue(account, out var resident))
            residents[account] = resident = new Resident(this, account);
        return resident;
    }

    public void Dispose()
    {
        connector.Dispose();
        Battleground.Dispose();

        // What has been told of battles still counts; whoever is in one gives it up.
        Settle();
        Lobby.End();
        State.Get<WorldState>().Now = awake;
        Save();
        State.Dispose();
    }

    /// <summary>Has something done with the next <see cref="Pump"/>. Any thread may call it.</summary>
    internal void Tell(Action news)
    {
        told.Enqueue(news);
        connector.Wake();
    }

    /// <summary>Games that go on while the world starts again call it where it was before. Somebody else may have the port now.</summary>
    internal static T OpenAgain<T>(int port, Func<int, T> open)
    {
        try
        {
            return open(port);
        }
        catch (Exception e) when (e is SocketException or WorldException)
        {
            return open(0);
        }
    }

    private bool Settle()
    {
        while (told.TryDequeue(out var news))
            Tell(news, tell => tell());
        while (plans.TryPeek(out _, out (TimeSpan Time, long) due) && due.Time <= Clock.Passed)
            Tell(plans.Dequeue(), plan => plan());
        return Save();
    }

    private bool Save()
    {
        try
        {
            if (State.Save())
            {
                const string news = "The saved game was deleted while it ran. It has been written anew.";
                Trace.TraceWarning(news);
                TellTrouble(news);
            }
            isBehind = false;
        }
        catch (Exception e) when (e is SqliteException or WorldException or IOException or UnauthorizedAccessException)
        {
            if (!isBehind)
                Trace.TraceError($"Nobody gets an answer until the world can be saved: {e.Message}");
            isBehind = true;

            // Whoever waits for an answer reads now and then why there is none.
            if (Clock.Passed >= nextWord)
            {
                TellTrouble(e is SqliteException { SqliteErrorCode: raw.SQLITE_FULL } ? "There is no room left on the disk. The game goes on as soon as it can be saved."
                    : $"The game can't be saved, and goes on as soon as it can: {e.Message}");
            }
        }
        catch (AggregateException e)
        {
            Fail(e);
        }
        return !isBehind;
    }

    /// <summary>Says to everybody what is wrong with the saved world, even if nobody may hear anything else.</summary>
    private void TellTrouble(string text)
    {
        nextWord = Clock.Passed + PauseBetweenWords;
        TextProtocol word = new("S2C_Trouble");
        word.push(text);
        connector.TellAll(new S2C_TextProtocol { Data = word });
    }

    private void EveryMinute()
    {
        After(TimeSpan.FromMinutes(1), EveryMinute);
        CatchUp();
        State.Get<WorldState>().Now = awake;
        foreach (var player in residents.Values.Where(static player => player.Session is not null && player.Exists))
        {
            player.Recover();
            if (player.IsPresent)
            {
                player.Visit();
                player.Feature<Friendships>().CatchUp();
                player.Feature<ChallengeDungeons>().SendRewards();
            }

            player.Feature<Hints>().TellChange();
        }
    }

    /// <summary>Ends and pays whatever has come to its end.</summary>
    private void CatchUp()
    {
        isUpToDate = true;
        Contest.EndRounds(this);
        Wheel.CatchUp(this);
        WorldEvents.EndDays(this);
        BossFight.EndDays(this);
        ArenaDays.CatchUp(this);
        SummitDays.CatchUp(this);
        MineRaids.CatchUp(this);
        GuildLife.CatchUp(this);
    }

    private void SignIn(Session session, bool resumed)
    {
        if (!isUpToDate)
            CatchUp();
        var player = ResidentOf(session.Account);
        player.Recover();
        // A hero's row may have changed since his values were saved.
        if (player.Exists && !resumed)
            player.RefreshAll();
        player.Session = session;
        if (!player.Exists && StartState is { } life)
            Begin(player, session.Account, life);
        player.Visit(wasAway: true);
        session.Push(new S2C_Login
        {
            Result = LoginResult.LR_Ok,
            Created = player.Exists,
            CurLevel = player.State.Player.Level,
            FullPatchLevel = byte.MaxValue
        });
        if (!player.Exists)
            return;
        if (resumed)
            player.Feature<Arrival>().WelcomeBack();
        else
            player.Feature<Arrival>().Greet();
    }

    private void Answer(Session session, Request request)
    {
        // Heroes tell every blow. This world believes its players.
        if (request is C2S_BattleVerify)
            return;
        if (Delay > TimeSpan.Zero)
            After(Delay, () => AnswerNow(session, request));
        else
            AnswerNow(session, request);
        if (Losses.Remove(Messages.Requests.IdOf(request)))
            session.Drop();
    }

    private void AnswerNow(Session session, Request request)
    {
        var player = ResidentOf(session.Account);
        player.Recover();
        try
        {
            if (IsRefused(request) is { } code)
            {
                if (DefaultAnswer.To(request, code) is { } failure)
                    session.Push(failure);
                return;
            }
            // Whoever has no name yet can do nothing but choose one.
            if ((player.Exists || request is C2S_Create) && FeatureTable.Answer(player, request, out var replies))
            {
                foreach (var reply in replies)
                    session.Push(reply);
                if (player.Exists)
                    player.Feature<Hints>().TellChange();
                return;
            }
        }
        catch (Exception e)
        {
            Fail(new InvalidOperationException($"{request.GetType().Name} of {session.Account}: {e.Message}", e));
        }
        // Without an answer, the player's buttons would stay locked.
        if (DefaultAnswer.To(request) is { } refusal)
            session.Push(refusal);
    }

    private int? IsRefused(Request request)
    {
        var id = Messages.Requests.IdOf(request);
        if (!Failures.TryGetValue(id, out var failure) || failure.Times == 0)
            return null;
        Failures[id] = (failure.Code, failure.Times - 1);
        return failure.Code;
    }
}
