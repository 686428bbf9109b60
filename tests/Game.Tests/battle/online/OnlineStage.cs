using System.Net;
using System.Net.Sockets;
using System.Numerics;
using ClientCore;
using World;
using static ClientCore.BattleClient;

namespace Game.Tests;

/// <summary>A battle whose server is the test: it says what happens, and reads what the player's game asks for.</summary>
internal sealed class OnlineStage : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Queue<(double Time, BattleReply Message)> underWay = [];
    private Connection? link;
    private Compress compression = new();

    /// <param name="others">The heroes of another player, who comes second.</param>
    /// <param name="map">A map of the game, in place of the small one of tests.</param>
    public OnlineStage(BattleGame.GameType kind = BattleGame.GameType.GT_Normal, int[]? team = null, int[]? others = null, int? map = null)
    {
        Game = new DungeonStage(isOnGameMaps: map is not null);
        listener.Start();
        Game.Meanwhile += Pump;
        team ??= [DungeonStage.Hero];
        others ??= [DungeonStage.OtherHero];
        Info = new BattleGame.GameInfo
        {
            GameType = kind, MapID = map ?? 2, GameIndex = 5, GameStatus = BattleGame.enumGameStatus.S_Play,
            FighterInfos =
            [
                new() { Name = "Me", UUID = "me-1", ActorInfoIndex = [.. Enumerable.Range(0, team.Length)] },
                new() { Name = "Anna", UUID = "anna", ActorInfoIndex = [.. Enumerable.Range(team.Length, others.Length)] },
            ],
        };
        Units = [.. team.Concat(others).Select(static id => new BattleGame.ActorInfo
        {
            ID = id, Life = 1000, Attack = 100, MoveSpeed = 4, AttackRange = 2, ViewRange = 12, Skills = [new Skill(1, 1, 8, 3), new Skill(2, 1, 12, 4)],
        })];
        Game.Receive(new S2C_GetPlayer { Player = new Player { Index = 42, Name = "Me", UUID = "me-1", Level = 30 } });
    }

    public DungeonStage Game { get; }

    /// <summary>Where the player begins.</summary>
    public int Side { get; init; }

    public BattleGame.GameInfo Info { get; }

    public List<BattleGame.ActorInfo> Units { get; }

    /// <summary>What the game asked for.</summary>
    public List<BattleRequest> Orders { get; } = [];

    /// <summary>How long a message takes, there or back.</summary>
    public double Delay { get; set; }

    /// <summary>How often somebody has connected.</summary>
    public int Connections { get; private set; }

    public BattleManager Battle => BattleManager.Instance;

    public double Now => Game.Runtime.Clock.Time;

    public ActorBase Unit(int index) => Battle.AllActors[index];

    /// <summary>Comes from the lobby to the battle, where each player's heroes stand by now: 10 and on, and 20 and on.</summary>
    public void Begin()
    {
        Arrive();
        Send(new S2C_GameStart());
        SendHeroes();
        Settle();
    }

    /// <summary>Comes from the lobby to the battle, which hasn't begun.</summary>
    public void Arrive()
    {
        SetOut();
        Until<C2S_GameLoaded>();
    }

    /// <summary>Comes from the lobby to where the battle's map is loading.</summary>
    public void SetOut()
    {
        (Global.svrBattleHostname, Global.svrBattleHostport, Global.battleGameIndex, Global.mBattleGameMapID) =
            ("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, 5, Info.MapID);
        Battle.StartBattleNetWork();
        Until<C2S_Login>();
        SetUp();
        Game.Until(static () => SceneManager.Instance.IsAway);
    }

    /// <summary>Tells a player who has signed in what the battle is about.</summary>
    public void SetUp()
    {
        Send(new BattleClient.S2C_Login { Ok = true, Index = Side, CampID = Side }, new S2C_GameInit { Info = Info }, new S2C_GameInitActorInfo { ListInfo = Units }, new S2C_GameInitActorInfo());
    }

    public void SendHeroes()
    {
        foreach (var (side, fighter) in Info.FighterInfos.Index())
        {
            foreach (var (place, info) in fighter.ActorInfoIndex.Index())
                Place(10 * (side + 1) + place, info, side, new Vector3(2 * place, 0, 6 * side));
        }
    }

    public void Place(int index, int info, int side, Vector3 at) => Send(new S2C_CreateActor
    {
        ActorIndex = index, InfoIndex = info, PlayerIndex = side, CampID = side, CurLife = 1000, Hero = true, X = at.X, Z = at.Z, OriZ = 1,
    });

    public void Send(params BattleReply[] messages)
    {
        foreach (var message in messages)
            underWay.Enqueue((Now + Delay, message));
    }

    /// <summary>Makes frames until the game has asked for something.</summary>
    public T Until<T>() where T : BattleRequest
    {
        Game.Until(() => Orders.OfType<T>().Any());
        var order = Orders.OfType<T>().First();
        Orders.Clear();
        return order;
    }

    /// <summary>Makes one frame. All that the game asks for in it arrives, and all that is due is heard, however slow the machine is.</summary>
    public void Advance()
    {
        const int mark = 255;
        Game.Runtime.Advance();
        if (link is null)
        {
            Receive();
            return;
        }

        // However long the frames take, this server isn't silent.
        Battle.battleClient!.Raise(new S2C_Ping());
        Battle.battleClient.changeActor(mark);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Receive();
            return Orders.RemoveAll(static order => order is C2S_ChangeActor { Index: mark }) > 0;
        }, TimeSpan.FromSeconds(60)));
        Orders.RemoveAll(static order => order is C2S_Ping);
        while (Due is { } message)
            Battle.battleClient.Raise(message);
    }

    /// <summary>Makes frames until the game has heard all that was sent. However long that travels, nothing that is shown for some seconds is over by then.</summary>
    public void Settle()
    {
        Orders.Clear();
        Send(new S2C_Ping());
        Game.Until(() => underWay.Count == 0);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Battle.battleClient!.update();
            Receive();
            return Orders.OfType<C2S_Ping>().Any();
        }, TimeSpan.FromSeconds(60)));
        Orders.Clear();
        Game.Runtime.Advance();
    }

    /// <summary>Ends the connection.</summary>
    public void Cut()
    {
        link?.Dispose();
        link = null;
    }

    /// <summary>Ends the server.</summary>
    public void Close()
    {
        Cut();
        Game.Meanwhile -= Pump;
        listener.Stop();
    }

    public void Dispose()
    {
        Cut();
        Game.Dispose();
        listener.Dispose();
    }

    private BattleReply? Due => underWay.TryPeek(out var next) && next.Time <= Now ? underWay.Dequeue().Message : null;

    private void Pump()
    {
        Receive();
        while (link is not null && Due is { } message)
        {
            Wire writer = new();
            BattleMessages.Replies.Write(writer, message);
            var frame = new byte[Connection.MaxPayload];
            link.Send(frame[..compression.compress(writer.Written, frame)]);
        }
    }

    private void Receive()
    {
        if (listener.Pending())
        {
            link = new Connection(listener.AcceptSocket(), static () => { });
            compression = new Compress();
            underWay.Clear();
            Connections++;
        }

        while (link is { } player && player.TryTake(out var message, out var isSent))
        {
            if (!isSent && BattleMessages.Requests.Read(new Wire(message)) is { } order)
                Orders.Add(order);
        }
    }
}
