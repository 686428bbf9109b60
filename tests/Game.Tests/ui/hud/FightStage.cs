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
        Global.conditions =
        [
            new() { Type = SCT_FinishDungeon }, new() { Type = SCT_NoDeath }, new() { Type = SCT_TimeLimitation, Value = 30 },
        ];
    }

    public UGUI_FightUI Screen { get; private set; } = null!;

    /// <summary>The battle that was begun last.</summary>
    public static Battle Fight => Battle.Current!;

    /// <summary>Begins a battle in the place of the one before, and opens its screen.</summary>
    public UGUI_FightUI Begin(Dungeon? dungeon = null, MapType map = MapType.MT_Dungeon, Action<Battle>? prepare = null)
    {
        UIManager.Instance.CloseUI("FightUI");
        var battle = Battle.Begin();
        battle.Dungeon = DungeonManager.Begin(dungeon ?? new Dungeon { ID = 1001001 }, 120);
        prepare?.Invoke(battle);
        UGUI_FightUI.fightMapType = SceneManager.Instance.mMapType = map;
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
