using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The way of one battle against the environment, from the reply that starts it to its result. Each battle has one of
/// its own, so nothing of an earlier one can show.
/// </summary>
public sealed partial class DungeonManager : IDungeonManager
{
    private readonly Runtime runtime = Runtime.Current;

    public DungeonManager() => Rules = new DungeonRules(this);

    /// <summary>The battle that runs, is on its way, or was left last.</summary>
    public static DungeonManager Instance => Runtime.Current.Single<Place>().Manager;

    /// <summary>None before the first battle and once this one was left.</summary>
    public Dungeon? CurDungeon { get; private set; }

    /// <summary>How the battle is fought.</summary>
    public DungeonRules Rules { get; set; }

    /// <summary>For whom it is fought.</summary>
    public Errand Errand { get; private init; } = new StageErrand();

    public DungeonState dungeonState { get; set; } = DungeonState.DS_End;

    /// <inheritdoc cref="Battle.mainCharacter"/>
    public SceneObject? mainCharacter
    {
        get => Battle.Current?.mainCharacter;
        set
        {
            if (Battle.Current is { } battle)
                battle.mainCharacter = value;
        }
    }

    /// <inheritdoc cref="Battle.PlayerInstanceID"/>
    public int PlayerInstanceID => Battle.Current?.PlayerInstanceID ?? 0;

    private double Now => runtime.Clock.Time;

    private static bool IsStoryTold => UIManager.Instance.getUI("StoryDialogUI") is not null;

    /// <summary>Begins the way to a battle; <see cref="ShowVSByType"/> follows once its map is there.</summary>
    /// <param name="timeLimitation">In seconds.</param>
    public static DungeonManager Begin(Dungeon dungeon, Errand errand, int timeLimitation)
    {
        var run = new DungeonManager
        {
            CurDungeon = dungeon,
            Errand = errand,
            dungeonState = DungeonState.DS_Enter,
            mDungeonTimeLimitation = timeLimitation,
            mCurDungeonTime = timeLimitation,
        };
        run.Rules = DungeonRules.Of(dungeon.DungeonGameType, run);
        return Runtime.Current.Single<Place>().Manager = run;
    }

    /// <summary>For the end of a sign-in.</summary>
    internal static void Forget() => Runtime.Current.Single<Place>().Manager = new DungeonManager();

    private sealed class Place
    {
        public DungeonManager Manager = new();
    }
}
