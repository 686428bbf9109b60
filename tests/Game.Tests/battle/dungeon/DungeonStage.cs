using System.Numerics;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>
/// A small map for battles against the environment. A test is the game server: it sends the script and reads the
/// results. All units fight like footmen.
/// </summary>
internal sealed class DungeonStage : SessionStage
{
    public const int Hero = 100021;
    public const int OtherHero = 100024;
    public const int ThirdHero = 100061;
    public const int Footman = 200001;
    public const int Boss = 200003;

    private const string Map = """
        node map002
          node floor
            ground size=80,80
          node places
            node DungeonPoint
              node DP_1 at=0,0,-36
              node DP_2 at=5,0,-30
            node MonsterPoint
              node MP_1 at=0,0,-10
                node 0
                node 1 at=2,0,0
                node 2 at=4,0,0
              node MP_2 at=0,0,10
                node 0
              node MP_3 at=0,0,20
            node TriggerPoint
              node TRP_1 at=0,1,-20
                TriggerPoint
                collider box size=10,2,2 trigger=yes
              node TRP_2 at=0,1,0
                TriggerPoint
                collider box size=10,2,2 trigger=yes
            node Wrecks
              node WR_0 at=8,0,0
                WreckObject
              node WR_1 at=8,0,4
                WreckObject
              node WR_2 at=8,0,8
                WreckObject
            node DungeonBlock
              node DB_5
              node DB_6
              node DB_7
          node GameCamera
            GameCamera
            node eye tag=MainCamera bind=mCameraList
              camera
        """;

    private static readonly string units = MakeUnits();
    private static readonly string maps = MakeMaps();

    private int battles;

    /// <param name="isOnGameMaps">On the maps of the game in place of the small one.</param>
    public DungeonStage(bool isOnGameMaps = false) : base(isOnGameMaps ? [units] : [units, maps])
    {
        AddTestWindows("FightUI", "FightFontUI", "BossWarningUI", "StoryDialogUI", "DungeonSceneUI");
        Global.settingsLoaded = true;
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(
            Shown, (nameof(IFightUI.showSpecialQuest), Nothing()), (nameof(IFightUI.onScreenBlack), Nothing()), (nameof(IFightUI.showReadyCount), Nothing()),
            (nameof(IFightUI.showReadyRound), Nothing()), (nameof(IFightUI.showSummitRoundResult), Nothing()));
        SignIn();
    }

    /// <summary>What the battle screen was told.</summary>
    public List<string> Shown { get; } = [];

    public DungeonManager Run => DungeonManager.Instance;

    public IEnumerable<C2S_FinishDungeon> Results => Requests.OfType<C2S_FinishDungeon>();

    public IReadOnlyList<ActorBase> Heroes => [.. Run.mTeamRoles.Values];

    public IReadOnlyList<ActorBase> Monsters => [.. Run.mMonstersDict.Values];

    /// <summary>Lets units behave by the rules of the game. Otherwise they know no road.</summary>
    public void LoadRules()
    {
        Global.settingsLoaded = false;
        _ = GameUpdate.Instance.Run(Global.loadSettings());
        Until(static () => Global.settingsLoaded);
    }

    /// <summary>Sends the set-up of a battle, which begins once the heroes are there.</summary>
    public BattleData Start(params Dungeon.Action[] script) => Start([Hero, OtherHero], script);

    /// <param name="team">The heroes; those who have fallen before with a minus sign.</param>
    public BattleData Start(IEnumerable<int> team, params Dungeon.Action[] script) => Start(Make(team, script));

    /// <summary>The set-up of a battle that a test sends by itself.</summary>
    /// <inheritdoc cref="Start(IEnumerable{int}, Dungeon.Action[])"/>
    public BattleData Make(IEnumerable<int> team, params Dungeon.Action[] script) => new()
    {
        UUID = $"battle {++battles}", MapID = 2, Actions = [.. script], Team = [.. team.Select(MakeHero)],
        Monsters = new() { [Footman] = HeroBook.Make(Footman, 1), [Boss] = HeroBook.Make(Boss, 1) },
    };

    public BattleData Start(BattleData battle, int stage = 1001001)
    {
        new StageErrand { Stage = stage }.Start(Client, []);
        Send(new S2C_StartDungeon
        {
            Result = Dungeon.StartResult.SR_Ok, DungeonID = stage, TimeLimitation = 60, BattleData = battle,
            Conditions = [new() { Type = Dungeon.StarConditionType.SCT_NoDeath }, new() { Type = Dungeon.StarConditionType.SCT_FinishDungeon }],
        });
        return battle;
    }

    /// <summary>Begins a battle and waits for the fight.</summary>
    public BattleData Fight(params Dungeon.Action[] script)
    {
        var battle = Start(script);
        UntilFight();
        return battle;
    }

    /// <summary>Makes frames until the fight has begun.</summary>
    public void UntilFight() => Until(() => Run.dungeonState == DungeonState.DS_Start);

    /// <summary>Answers the last result.</summary>
    public void Answer(bool ok = true, string? uuid = null) => Receive(new S2C_FinishDungeon
    {
        Ok = ok, Win = Results.LastOrDefault()?.Win == true, BattleUUID = uuid ?? Global.battleData!.UUID, Settlement = new(),
    });

    /// <summary>Lets the player read the story that is told.</summary>
    public void EndStory()
    {
        var callback = StoryDialogUI.mCallback;
        StoryDialogUI.mCallback = null;
        UIManager.Instance.CloseUI("StoryDialogUI");
        Global.EndDungeonAnimationID = -1;
        callback!();
    }

    /// <summary>Waits for what was sent to the server, during which no time passes in the game.</summary>
    public void Settle()
    {
        var mark = Requests.Count;
        Client.getMailList();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Meanwhile!();
            return Requests.Skip(mark).Any(static r => r is C2S_GetMailList);
        }, TimeSpan.FromSeconds(60)));
    }

    /// <summary>Makes frames until the result is there, which may come again while the server is slow.</summary>
    public C2S_FinishDungeon UntilResult()
    {
        Until(() => Results.Any());
        return Results.First();
    }

    public static Dungeon.DAMonster Group(int group, params int[] cards) => new() { GroupID = group, Monsters = Units(cards) };

    public static List<Dungeon.Monster> Units(params int[] cards) => [.. cards.Select(static card => new Dungeon.Monster { CardID = card })];

    /// <summary>Lets a unit die of one blow of somebody, or of nobody.</summary>
    public static void Kill(ActorBase unit, ActorBase? killer = null) => unit.onHitIgnoreImmune(killer, -1, false, 10_000_000, false, false, 0, false);

    public void KillAll(ActorBase? killer = null)
    {
        foreach (var monster in Monsters)
            Kill(monster, killer);
    }

    /// <summary>Lets everybody of one side die who is on the field.</summary>
    public static void KillAll(StoredTeamFight fight, bool isOwn)
    {
        foreach (var unit in (isOwn ? fight.mSelfDict : fight.mEnemyDict).Values.ToArray())
            Kill(unit);
    }

    private static IEnumerator<Wait?> Nothing()
    {
        yield break;
    }

    private static Card MakeHero(int id)
    {
        var hero = HeroBook.Make(Math.Abs(id), 1);
        if (id < 0)
            hero.CurLife = 0;
        return hero;
    }

    private static string MakeUnits() => MakeContent(TestTables.All.Of<CardTemplateSet>().Cards.Values
        .Select(static card => card.ModelUrl).Where(static url => url.Length > 0).Distinct()
        .Select(static model => (model, "use units/unit unit\n  mon_01\n  model heroes/mon_01\n  animator graph=unit timeline=unit")));

    private static string MakeMaps() => MakeContent([("map/blank", "node blank"), ("map/map001", "node map001"), ("map/map002", Map)]);

    private static string MakeContent(IEnumerable<(string Path, string Lines)> templates)
    {
        var content = Directory.CreateTempSubdirectory("dungeon").FullName;
        foreach (var (path, lines) in templates)
        {
            var file = Path.Combine(content, path + ".txt");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, lines);
        }

        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(content, true);
        return content;
    }
}
