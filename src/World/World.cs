using System.Diagnostics;
using ClientCore;

namespace World;

/// <summary>
/// The whole world behind the game: accounts, players and those they meet. All of it happens inside
/// <see cref="Pump"/> and the direct calls, on one thread at a time.
/// </summary>
public sealed partial class World : IDisposable
{
    private readonly Connector connector;
    private readonly StateFile? file;
    private readonly WorldState state;
    private readonly Dictionary<string, Resident> residents = [];
    private readonly PriorityQueue<Action, (DateTimeOffset Time, long Order)> plans = new();
    private long planned;
    private bool hasChanged;

    /// <param name="clock">The time, wherever it comes from; the world shows it as the city's.</param>
    /// <param name="random">Decides draws, drops and what others do.</param>
    /// <param name="content">The tables and the world's own data.</param>
    /// <param name="stateFile">Where the world is kept; without it, it is new every time.</param>
    /// <param name="port">The game server's port on this machine; 0 takes a free one.</param>
    /// <exception cref="WorldException">The saved world cannot be read.</exception>
    public World(TimeProvider clock, Random random, WorldContent content, string? stateFile = null, int port = 0)
    {
        Clock = new WorldClock(clock);
        Random = random;
        Content = content;
        Levels = content.Get<LevelTable>("levels");
        file = stateFile is null ? null : new StateFile(stateFile);
        state = file?.Load() ?? new WorldState();
        Accounts = new AccountBook(state.Accounts);
        connector = new Connector(Accounts.AccountOf, port, Clock);
        connector.OnSignedIn += SignIn;
        connector.OnRequest += Answer;
        Commands = new Commands(this);
        EveryMinute();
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

    public IEnumerable<Resident> Residents => residents.Values;

    /// <summary>The people whom players meet.</summary>
    public Neighbours Neighbours => field ??= new Neighbours(Levels);

    public List<Order> Orders => state.Orders;

    public Commands Commands { get; }

    /// <summary>What was asked for by command, for the features that look for it.</summary>
    public Dictionary<string, string> Wishes { get; } = [];

    /// <summary>How much later than possible requests are answered.</summary>
    internal TimeSpan Delay { get; set; }

    internal bool SendsPings { set => connector.SendsPings = value; }

    /// <summary>Requests to refuse, with the result code and how often.</summary>
    internal Dictionary<C2SProtocol, (int Code, int Times)> Failures { get; } = [];

    /// <summary>Waits until something arrives, at most as long as given, and handles all that has arrived or is due.</summary>
    public void Pump(TimeSpan wait = default)
    {
        connector.Pump(wait);
        while (plans.TryPeek(out _, out (DateTimeOffset Time, long) due) && due.Time <= Clock.Now)
        {
            Carry(plans.Dequeue());
            hasChanged = true;
        }
        if (hasChanged)
            Save();
    }

    /// <summary>Ends a wait of <see cref="Pump"/>. Any thread may call it.</summary>
    public void Wake() => connector.Wake();

    /// <summary>Does something later, as others do who take their time.</summary>
    public void After(TimeSpan delay, Action action) => plans.Enqueue(action, (Clock.Now + delay, planned++));

    /// <summary>A text that names nothing else in this world.</summary>
    public string NewUUID(string kind) => $"{kind}-{++state.LastNumber:x}-{Random.Next():x8}";

    /// <summary>The player of an account, present or not.</summary>
    public Resident ResidentOf(string account)
    {
        if (residents.TryGetValue(account, out var resident))
            return resident;
        if (!state.Players.TryGetValue(account, out var known))
            state.Players[account] = known = new PlayerState();
        return residents[account] = new Resident(this, account, known);
    }

    /// <summary>Keeps the world as it is now. When that fails, the next time tries again.</summary>
    public void Save()
    {
        try
        {
            file?.Save(state);
            hasChanged = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Trace.TraceError($"The world could not be saved: {e.Message}");
        }
    }

    public void Dispose()
    {
        connector.Dispose();
        Save();
        file?.Dispose();
    }

    private static void Carry(Action plan)
    {
        try
        {
            plan();
        }
        catch (Exception e)
        {
            Trace.TraceError($"World: {e}");
        }
    }

    private void EveryMinute()
    {
        foreach (var player in residents.Values.Where(player => player.Session is not null))
        {
            player.Recover();
            player.Feature<Hints>().TellChange();
        }
        After(TimeSpan.FromMinutes(1), EveryMinute);
    }

    private void SignIn(Session session, bool resumed)
    {
        hasChanged = true;
        var player = ResidentOf(session.Account);
        player.Recover();
        player.Session = session;
        if (!player.Exists && StartState is { } life)
            Begin(player, session.Account, life);
        session.Push(new S2C_Login
        {
            Result = LoginResult.LR_Ok,
            Created = player.Exists,
            CurLevel = player.State.Player.Level,
            FullPatchLevel = byte.MaxValue
        });
        if (player.Exists && !resumed)
            player.Feature<Arrival>().Greet();
    }

    private void Answer(Session session, Request request)
    {
        // Heroes tell every blow; that changes nothing here.
        hasChanged |= request is not C2S_BattleVerify;
        if (Delay > TimeSpan.Zero)
            After(Delay, () => AnswerNow(session, request));
        else
            AnswerNow(session, request);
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
            if (FeatureTable.Answer(player, request, out var replies))
            {
                foreach (var reply in replies)
                    session.Push(reply);
                if (player.Exists && request is not C2S_BattleVerify)
                    player.Feature<Hints>().TellChange();
                return;
            }
        }
        catch (Exception e)
        {
            Trace.TraceError($"World, {request.GetType().Name} of {session.Account}: {e}");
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
