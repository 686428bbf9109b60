using Engine;

namespace Game;

/// <summary>
/// The running battle: units and their effects live below its object, and everything that must not outlive it runs
/// on it or stands in its scope.
/// </summary>
public sealed class Battle : Component
{
    private readonly Dictionary<Type, object> singles = [];
    private readonly List<BattlePause> pauses = [];
    private double beginning;
    private IDisposable? standstill;

    /// <summary>None before a battle map is ready and after the battle has ended.</summary>
    public static Battle? Current => Runtime.Current.Single<Place>().Battle.OrNone();

    /// <summary>The object of the running battle, or none.</summary>
    public static SceneObject? Root => Current?.Object;

    /// <summary>
    /// Whether what happens here changes units. On the battle server only what that tells does: the rest of a replayed cast is
    /// there to be seen.
    /// </summary>
    public static bool IsDecidedHere => !Global.isPvPBattle || Current?.Online?.IsTelling == true;

    /// <summary>Tells who does what to whom, for traces and tests. Without a listener it costs nothing.</summary>
    public event Action<Deed>? Told;

    /// <summary>The hero that the player steers; none while it is dead.</summary>
    public SceneObject? mainCharacter { get; set; }

    /// <summary>The id of the scene object of the hero that the player steered last.</summary>
    public int PlayerInstanceID { get; set; }

    /// <summary>The player's heroes, in the order in which they were added.</summary>
    public List<ActorBase> Roles { get; } = [];

    /// <summary>The marks on the ground that show where the player aims and what a boss threatens.</summary>
    public SkillMarks Marks { get; } = new();

    /// <summary>What a story dialogue calls when it closes: that of the unit which took it last.</summary>
    public Action? mCallBackToHero { get; set; }

    public IDungeonManager? Dungeon { get; set; }

    public IDungeonTowerType? Towers { get; set; }

    public IDungeonGuardType? Guard { get; set; }

    /// <summary>Set while the team of another player is fought.</summary>
    public ITeamFight? TeamFight { get; set; }

    /// <summary>Set while a battle on the battle server is shown.</summary>
    public IBattleManager? Online { get; set; }

    public Ending Ending { get; set; } = new();

    /// <summary>For whom the battle is fought.</summary>
    public Errand Errand { get; set; } = new StageErrand();

    /// <summary>The endless tower, where the battle is one of its floors.</summary>
    public IEndlessTower? EndlessTower => (Errand as EndlessTowerErrand)?.Run;

    /// <summary>The guild's fight, where the battle is a part of it.</summary>
    public IGuildDungeon? GuildDungeon => (Errand as GuildBossErrand)?.Run;

    /// <summary>Set while the scripted first battle runs.</summary>
    public IGuideFight? GuideFight { get; set; }

    /// <summary>True while it waits for something that is shown.</summary>
    public bool IsPaused => IsHeldBy(static pause => pause.StopsBlows);

    /// <summary>Nobody acts, for a story or something else that is shown.</summary>
    public bool IsHeldUp => IsHeldBy(static _ => true);

    /// <summary>Something lies over everything and takes all presses.</summary>
    private bool IsCovered => Online is null && Runtime.Single<Place>().Pauses.Exists(static pause => pause.IsKept);

    /// <summary>Begins a battle, in place of one that may still run.</summary>
    public static Battle Begin()
    {
        Current?.End();
        var battle = new SceneObject("DungeonRoot").Add<Battle>();
        battle.Runtime.Single<Place>().Battle = battle;
        return battle;
    }

    /// <summary>
    /// The one <typeparamref name="T"/> of the running battle, made when first asked for. Without a battle there is
    /// nothing to keep, and each is a new one.
    /// </summary>
    public static T Single<T>() where T : class, new()
    {
        if (Current is not { } battle)
            return new T();
        if (!battle.singles.TryGetValue(typeof(T), out var found))
            battle.singles[typeof(T)] = found = new T();
        return (T)found;
    }

    /// <summary>Lets everybody wait, and the clock of a dungeon, until it is disposed of or its owner goes. Several may hold the battle.</summary>
    /// <param name="stopsBlows">What is under way already hurts nobody.</param>
    public IDisposable Pause(Component owner, bool stopsBlows = true) => Add(pauses, owner, stopsBlows);

    /// <summary>
    /// For what lies over everything and takes all presses: time stands still in the running battle, and in any that begins meanwhile.
    /// The battle server waits for nobody.
    /// </summary>
    public static IDisposable PauseAny(Component owner) => Add(Runtime.Current.Single<Place>().Pauses, owner, stopsBlows: true);

    /// <summary>Ends the battle with all its units, effects, routines and subscriptions.</summary>
    public void End() => Object.DestroyNow();

    /// <summary>Tells the running battle's listeners what a unit did.</summary>
    public static void Tell(
        ActorBase? actor, DeedKind kind, ActorBase? target = null, float amount = 0, string? detail = null)
    {
        if (Current is { } battle && battle.Told is { } told)
            told(new Deed(battle.Clock.Time - battle.beginning, actor, kind, target, amount, detail));
    }

    protected override void OnCreate() => beginning = Clock.Time;

    protected override void OnFrame()
    {
        if (IsCovered)
        {
            standstill ??= Clock.Hold(this);
        }
        else
        {
            standstill?.Dispose();
            standstill = null;
        }
    }

    private static BattlePause Add(List<BattlePause> pauses, Component owner, bool stopsBlows)
    {
        pauses.RemoveAll(static pause => !pause.IsKept);
        var added = new BattlePause(owner, stopsBlows);
        pauses.Add(added);
        return added;
    }

    private bool IsHeldBy(Predicate<BattlePause> kind)
    {
        foreach (var pause in pauses)
        {
            if (pause.IsKept && kind(pause))
                return true;
        }

        return IsCovered;
    }

    private sealed class Place
    {
        public Battle? Battle;

        public List<BattlePause> Pauses { get; } = [];
    }
}
