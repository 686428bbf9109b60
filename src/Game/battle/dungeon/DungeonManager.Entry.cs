/*
 * Leads from a loaded map to the moment when the heroes are sent out. ShowVSByType checks that
 * there is a battle and calls onEnterDungeon, at once or after a countdown. That sets up the
 * Battle and then either brings the heroes or first plays an opening scene, whose end leads
 * through onFirstDialogFinished to the same step. CurDungeon and Global.battleData must be set
 * before.
 */
using ClientCore;
using Engine;

namespace Game;

// From the map that is there to the heroes on it.
public sealed partial class DungeonManager
{
    private const int FirstChapter = 1;
    private const int StageWithFirstLesson = 1001002;

    /// <summary>The heroes and monsters whose models the battle needs.</summary>
    internal static IEnumerable<int> Cards()
    {
        if (Global.battleData is not { } battle)
            return [];
        var inScript = battle.Actions.SelectMany(static action => action switch
        {
            Dungeon.DAStoryNpc npc => [npc.CardID],
            Dungeon.DAPatrolMonster patrol => patrol.Monsters.Select(static m => m.CardID),
            _ => [],
        });

        // The map brings its buildings along.
        var buildings = battle.Actions.SelectMany(static action => action switch
        {
            Dungeon.DABase main => main.Towers,
            Dungeon.DATower towers => towers.Towers,
            _ => [],
        });
        // Except drops the buildings' cards and repeated keys from the monsters only. A card may
        // still occur twice, for instance in the team and in the script.
        return [.. battle.Team.Select(static card => card.ID), .. battle.Monsters.Keys.Except(buildings.Select(static m => m.CardID)), .. inScript];
    }

    /// <summary>Begins the battle on the map that is there now.</summary>
    public void ShowVSByType()
    {
        if (CurDungeon is null || Global.battleData is null)
        {
            Log.Error("There is no battle for this map");
            onLeaveDungeon();
            return;
        }

        GameManager.Instance.clearSingleRecord();
        Global.isPvPBattle = false;
        CameraManager.Instance.InitCameraSet();
        CameraManager.Instance.mCameraFollow = true;
        if (Rules.Lanes == 0)
            onEnterDungeon();
        else
            UIManager.Instance.OpenUIAsync("VSUI", (_, window) => ((UGUI_VSUI)window!).ShowBattleCountDownPageByTower(onEnterDungeon));
    }

    public void onEnterDungeon()
    {
        // Has to come first: the start point is looked up below among the places of the map.
        dungeonPerpare();
        UIManager.Instance.PreLoadUI("FightUI");
        UIManager.Instance.OpenUIAsync("FightFontUI");
        if (CurDungeon is { GroupID: FirstChapter, ID: StageWithFirstLesson })
            GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_STRING_TRIGGER, 0, "EnterPlayerGuide");

        var actions = Global.battleData!.Actions;
        // The opening scene may stand first or right behind an obstacle's destruction: [obstacle,
        // animation] gives 1, [animation] gives 0. With anything else, or an empty script, the
        // heroes come at once.
        var opening = actions is [Dungeon.DADestroyObstacle, Dungeon.DAAnimation, ..] ? 1 : 0;
        if (actions.ElementAtOrDefault(opening) is not Dungeon.DAAnimation story)
        {
            Rules.EnterDungeonCreateHero(enterDungeonByType());
            return;
        }

        // Taken out of the battle's own list before loadDungeonAction reads it, or the scene would
        // be part of the script again. The camera is set here too, since enterDungeonByType runs
        // only after the scene.
        actions.RemoveAt(opening);
        CameraManager.Instance.setCameraPosition(mDungeonPoints[StartPoint()]);
        OnDealAnimation(story.AnimationID, onFirstDialogFinished);
    }

    /// <summary>Reads the script and looks at the place where the heroes begin.</summary>
    /// <returns>The number of that place.</returns>
    public int enterDungeonByType()
    {
        loadDungeonAction();
        var start = StartPoint();
        CameraManager.Instance.setCameraPosition(mDungeonPoints[start]);
        return start;
    }

    public void onFirstDialogFinished() => Rules.EnterDungeonCreateHero(enterDungeonByType());

    private void dungeonPerpare()
    {
        // Towers stays null unless the rules implement IDungeonTowerType, and checkHeroDead does
        // nothing then.
        var battle = Battle.Begin();
        (battle.Dungeon, battle.Ending, battle.Errand, battle.Towers) = (this, ending, Errand, Rules as IDungeonTowerType);
        Listen(battle.Scope);
        runtime.Clock.TimeScale = 1;
        GameManager.Instance.DungeonFight.Clear();
        ReadPlaces();
    }

    private int StartPoint()
    {
        // A script without a start point means point 1. If the map lacks the wanted point, the
        // lowest number serves: with points 2 and 5, a wanted 1 becomes 2. The map needs at least
        // one point, as Min throws on none.
        var wanted = Global.battleData!.Actions.OfType<Dungeon.DAStartPoint>().FirstOrDefault()?.PointID ?? 1;
        if (mDungeonPoints.ContainsKey(wanted))
            return wanted;
        Log.Error($"The map has no start point {wanted}");
        return mDungeonPoints.Keys.Min();
    }
}
