using ClientCore;
using World;

namespace Game.Tests;

/// <summary>One stage without a world around it, fought by heroes whom nobody steers unless a test does.</summary>
internal sealed class StageFight : GameStage
{
    public const int LongestBattle = 360;

    private const int LongestWait = 3000;

    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    /// <param name="luck">Another number, another fight.</param>
    /// <param name="errand">None for a stage of the campaign.</param>
    /// <param name="level">The monsters' level; none for that of the stage.</param>
    public StageFight(int stage, IEnumerable<Card> team, int luck = 0, Errand? errand = null, int? level = null)
    {
        for (var i = 0; i < luck; i++)
            Runtime.Random.Next();
        _ = GameUpdate.Instance.Run(Global.loadSettings());
        Until(static () => Global.settingsLoaded);
        Begin(stage, team, errand, level);
    }

    public DungeonManager Run { get; private set; } = null!;

    /// <summary>Who began the fight.</summary>
    public IReadOnlyList<ActorBase> Team { get; private set; } = [];

    public int Seconds { get; private set; }

    /// <summary>In the order of the stage's conditions; none for a defeat.</summary>
    public uint Stars
    {
        get
        {
            if (!Run.mCurDungeonResult)
                return 0;
            Run.calStar(out _, out var stars);
            return stars;
        }
    }

    /// <summary>Who plays as this kind of stage wants it.</summary>
    public static Action HandFor(int stage) => TestTables.All.Of<DungeonSet>().getDungeon(stage).DungeonGameType switch
    {
        Dungeon.GameType.GT_Tower or Dungeon.GameType.GT_TwoTowers => LaneHand.Act,
        Dungeon.GameType.GT_Guard => EscortingHand.Act,
        _ => AnsweringHand.Act,
    };

    /// <summary>Begins a fight, in the place of the one before.</summary>
    /// <param name="isSteered">The first hero waits for orders.</param>
    public void Begin(int stage, IEnumerable<Card> team, Errand? errand = null, int? level = null, bool isSteered = false)
    {
        var script = content.Find<DungeonScript>($"dungeons/{stage}")!;
        var row = DungeonSet.Instance.getDungeon(stage);
        Global.isAutoFight = !isSteered;
        Global.player = new Player { Level = row.LevelLimitation, Name = "Ann" };
        Global.battleData = BattleSetup.Make("fight", row, script, team, level);
        Global.conditions = script.Stars;
        DungeonManager.Begin(row, errand ?? new StageErrand(), row.TimeLimitation);
        SceneManager.Instance.OnRealStartLoadMap(int.Parse(row.SceneUrl), DungeonManager.Instance.Errand.Map);
        Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);

        // The first enemies come with the frame after.
        Runtime.Advance();
        Run = DungeonManager.Instance;
        Team = [.. Run.mTeamRoles.Values];
    }

    /// <param name="act">Called several times a second.</param>
    public void ToItsEnd(Action? act = null)
    {
        for (; Run.dungeonState == DungeonState.DS_Start && Seconds < LongestBattle; Seconds++)
        {
            var before = Run.mDungeonTimePassed;
            for (var part = 0; part < 5 && Run.dungeonState == DungeonState.DS_Start; part++)
            {
                act?.Invoke();
                Runtime.Advance(0.2);
            }

            if (Run.mDungeonTimePassed <= before)
                CloseTalk();
        }
    }

    /// <summary>Clicks away what the fight waits for.</summary>
    public void CloseTalk()
    {
        if (Texts.Contains("Got it"))
            Click("okBtn");
        else if (UIManager.Instance.getUI("StoryDialogUI") is not null)
            Click(0, 0);
    }

    private void Until(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            if (frames == LongestWait)
                throw new TimeoutException($"The fight does not begin. The screen says: {string.Join(" / ", Texts)}");
            Runtime.Advance();
            if (UIManager.Instance.getUI("StoryDialogUI") is not null)
                Click(0, 0);
        }
    }
}
