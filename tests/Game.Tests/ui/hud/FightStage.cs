using ClientCore;
using Engine;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

/// <summary>The battle screen over a battle without units.</summary>
internal sealed class FightStage : GameStage
{
    public FightStage()
    {
        AddTestWindows("FightFontUI", "MainUI");
        // A battle takes its steps from the game's root.
        _ = GameUpdate.Instance;
        Global.conditions =
        [
            new() { Type = SCT_FinishDungeon }, new() { Type = SCT_NoDeath }, new() { Type = SCT_TimeLimitation, Value = 30 },
        ];
    }

    public UGUI_FightUI Screen { get; private set; } = null!;

    /// <summary>The battle that was begun last.</summary>
    public static Battle Fight => Battle.Current!;

    /// <summary>Begins a battle in the place of the one before, and opens its screen.</summary>
    /// <param name="lanes">Those between the towers of two sides.</param>
    /// <param name="boss">1 for a stage with a boss at its end.</param>
    public UGUI_FightUI Begin(Errand? errand = null, int lanes = 0, Action<Battle>? prepare = null, int boss = 0)
    {
        UIManager.Instance.CloseUI("FightUI");
        var battle = Battle.Begin();
        var type = lanes switch { 1 => Dungeon.GameType.GT_Tower, 2 => Dungeon.GameType.GT_TwoTowers, _ => Dungeon.GameType.GT_Normal };
        var run = DungeonManager.Begin(new Dungeon { ID = 1001001, DungeonGameType = type, DungeonIsBoss = boss }, errand ?? new StageErrand(), 120);
        if (lanes > 0)
            run.Rules = new DungeonTowerType(run, lanes);
        (battle.Dungeon, battle.Errand, SceneManager.Instance.mMapType) = (run, run.Errand, run.Errand.Map);
        prepare?.Invoke(battle);
        return Screen = Open<UGUI_FightUI>("FightUI");
    }

    /// <summary>Puts a unit on the field that does nothing by itself.</summary>
    /// <param name="card">A hero of the tables.</param>
    public static ActorBase Place(int card, ActorType side, bool isHero = true)
    {
        const string model = "heroes/mon_01";
        GameObjectPoolMgr.Instance.Prepare(model, "mon_01");
        var sheet = new ActorInfo(card, $"{card}", ActorJob.AJ_Physics, 1000, 10, 10, 10, 4, 2, 12);
        return ActorManager.Instance.AddActor(model, "", $"{card} {side}", default, -1, sheet, isHero, false, side, null)!;
    }

    public SceneObject Find(string name) => Screen.Object.GetInChildren<Rect>(withInactive: true).First(r => r.Object.Name == name).Object;

    public bool IsSeen(string name) => Find(name).IsActive;

    public string Words(string name) => Find(name).Get<Label>()!.Text;
}
