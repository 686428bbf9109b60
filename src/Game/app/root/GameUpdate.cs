using ClientCore;
using Engine;

namespace Game;

/// <summary>The root of the running game: it owns the connection to the game server and drives all that runs by itself.</summary>
public sealed partial class GameUpdate : Component
{
    private const int LeftByEndOfGame = 3;

    /// <summary>Raised when the player has signed out: whoever keeps something of theirs forgets it.</summary>
    public event Action? SignedOut;

    /// <summary>The one root, made when first asked for.</summary>
    public static GameUpdate Instance => Find() ?? new SceneObject("GameUpdate") { SurvivesScenes = true }.Add<GameUpdate>();

    /// <summary>The game server's client; none while no session runs.</summary>
    public Client? Client { get; private set; }

    /// <summary>The way to the program around the game; start-up sets it once.</summary>
    public NtModule? NtModule
    {
        get;
        set
        {
            field = value;
            if (value is null)
                return;
            value.OnNeedQuit += onNeedQuit;
            value.OnLogout += onLogout;
            value.OnBuyProduct += onBuyProduct;
            value.OnPurchased += onPurchased;
        }
    }

    /// <summary>A lost connection is being mended.</summary>
    public bool Reconnecting => mending is { IsOver: false };

    /// <summary>Where the parts of the game take their turn in every frame.</summary>
    public Turns<FrameTurn> Frames { get; } = new();

    /// <summary>Where the parts of the game take their turn in every physics step.</summary>
    public Turns<StepTurn> Steps { get; } = new();

    /// <summary>The root if there is one.</summary>
    internal static GameUpdate? Find() => Runtime.Current.Single<Place>().Root.OrNone();

    protected override void OnCreate()
    {
        Runtime.Single<Place>().Root = this;
        Global.luaEnv = new LuaEnv();
        Steps.Add(StepTurn.Dungeon, static () => DungeonManager.Instance.update());
        Steps.Add(StepTurn.Camera, CameraManager.Instance.FixedUpdate);
        Steps.Add(StepTurn.RealTimeBattle, static () => BattleManager.Instance.Update());
        Steps.Add(StepTurn.Caches, ClientData.FixedUpdate);
        Frames.Add(FrameTurn.Camera, CameraManager.Instance.Update);
        var process = Runtime.Single<GameProcess>();
        Scope.Add(() => process.Paused += OnPaused, () => process.Paused -= OnPaused);
        Run(UpdatePerSecond());
    }

    protected override void OnDestroy()
    {
        TellDungeonLeft(LeftByEndOfGame);
        Global.luaUnFix?.Invoke();
        Global.luaUnFix = null;
        Global.luaEnv?.Dispose();
        Global.luaEnv = null;
        Client?.close();
    }

    internal void TellDungeonLeft(int reason)
    {
        if (Global.curDungeonID <= 0)
            return;
        NtModule?.dungeonFinish(Global.curDungeonID, reason);
        Global.curDungeonID = -1;
    }

    private sealed class Place
    {
        public GameUpdate? Root;
    }
}
