/*
 * Gets the map's camps, towers and runes ready and brings them to life as the server's messages
 * come in. ShowCamps and FindTowers run when the map is entered. FindTowers has to come before the
 * first onCreateTower, which looks into mBuildinTowers to choose between waking a tower of the map
 * and building a new actor. Either way the tower is entered in units under its actor index. A
 * rune's object is made at the first refresh of its point and kept in mRuneDict, so eating a rune
 * only empties the place.
 */
using System.Numerics;
using Engine;

namespace Game;

// Towers and runes of the map. The server says when they are there.
public sealed partial class BattleManager
{
    /// <summary>
    /// Seconds that a RT_Recover rune shows its effect, in place of the time the server sends
    /// along.
    /// </summary>
    private const float HealingTime = 3;

    /// <summary>The towers of the map's own side and of the other one, by their ids.</summary>
    private readonly Dictionary<int, Dictionary<int, DungeonTower>> mBuildinTowers = [];
    private readonly Dictionary<int, SceneObject> mRuneDict = [];

    /// <summary>Where the map has camps, the player's own is blue, wherever he begins.</summary>
    private void ShowCamps()
    {
        if (runtime.Roots.Find("Camps") is not { } camps)
            return;
        // The order of the children under "Camps" matters: the child at position 0 belongs to camp
        // 0, the next to camp 1.
        foreach (var (side, look) in camps.Children.Index())
            look.SetActive(side == mSelfCampID);
    }

    /// <summary>Hides the towers until the server sends them.</summary>
    private void FindTowers()
    {
        // Cleared before the first return, so that a map without "Building" has no entry for
        // either camp and onCreateTower builds each tower itself.
        mBuildinTowers.Clear();
        if (runtime.Roots.Find("Building") is not { } building)
            return;
        if (building.Get<LaneElement>() is { } lanes)
        {
            Add(0, [lanes.mSelfBase, .. lanes.TowersOf(isEnemy: false)]);
            Add(1, [lanes.mEnemeyBase, .. lanes.TowersOf(isEnemy: true)]);
        }
        else if (building.Get<DefenseTypeElement>() is { } defence)
        {
            // Only camp 0 gets an entry here, so towers of camp 1 are built as new actors.
            Add(0, [defence.mSelfBase, defence.mSelfTowerLeft, defence.mSelfTowerRight]);
        }

        // The base comes first, and its id is 0.
        void Add(int camp, IEnumerable<DungeonTower?> towers)
        {
            mBuildinTowers[camp] = [];
            foreach (var (id, tower) in towers.Index())
            {
                // A missing tower still uses up its number: base, none, right gives the ids 0 and
                // 2.
                if (tower is null)
                    continue;
                tower.Object.SetActive(false);
                mBuildinTowers[camp][tower.mID = id] = tower;
            }
        }
    }

    [Hears(nameof(battleClient.OnCreateTower))]
    private void onCreateTower(
        int infoIndex, int actorIndex, int towerID, int campID, int curLife, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        if (StatisticsOf(infoIndex) is not { } info)
            return;
        // Camp and side are two things. For a player of camp 1, the map's mEnemeyBase (camp 1, id
        // 0) becomes AT_SelfTower and looks like "heroes/Base_self".
        var isOwn = campID == mSelfCampID;
        var sheet = new ActorInfo(info) { Life = curLife };
        var type = isOwn ? ActorType.AT_SelfTower : ActorType.AT_EnemyTower;
        var look = $"heroes/{(towerID == 0 ? "Base" : "Tower")}_{(isOwn ? "self" : "enemy")}";
        if (mBuildinTowers.TryGetValue(campID, out var towers))
        {
            // Once a camp has an entry, an id that it lacks is passed over; nothing is built in
            // its stead.
            if (!towers.TryGetValue(towerID, out var tower) || !tower.Exists())
                return;
            if (tower.Object.Get<ModelRenderer>() is { } figure)
                figure.Model = runtime.Single<ModelLibrary>().Find(look);
            // The tower stays where the map has it; the position and direction sent are used only
            // for a tower built below.
            tower.Object.SetActive(true);
            (tower.Info, tower.mType, tower.mCardID, tower.mIsHero) = (sheet, type, info.ID, false);
            tower.startAttack();
            ActorManager.Instance.addActorToDict(tower.Object.Id, tower);
            units[actorIndex] = new OnlineUnit(tower);
            return;
        }

        var row = ClientCore.CardTemplateSet.Instance.getCardTemplate(info.ID);
        var built = ActorManager.Instance.AddActor(
            look, "", $"{info.ID}_-1", new Vector3(x, y, z), info.HalidomEffect, sheet, row.IsHero, row.IsBoss, type, null);
        if (built is null)
            return;
        units[actorIndex] = new OnlineUnit(built);
        // LookAt wants a point, so the direction is added to the place where the tower stands.
        built.Object.LookAt(built.Object.Position + new Vector3(oriX, oriY, oriZ));
    }

    [Hears(nameof(battleClient.OnRuneRefresh))]
    private void onRuneRefresh(int runePointIndex, int runetype, float posX, float posY, float posZ)
    {
        var kind = (RuneType)runetype;
        Screen?.ShowRuneRefreshText($"{DungeonManager.GetRuneNameByType(kind)} refreshed");
        // A known point only changes what it shows. Where no object could be made, nothing is
        // stored, and the next refresh tries again.
        if (mRuneDict.TryGetValue(runePointIndex, out var place))
            RuneTrigger.Show(place, kind);
        else if (DungeonManager.Instance.PvPInitDungeonRunePoint(kind, OnGround(posX, posZ)) is { } made)
            mRuneDict[runePointIndex] = made;
    }

    [Hears(nameof(battleClient.OnRuneEat))]
    private void onRuneEat(int actorIndex, int runePointIndex, int runetype)
    {
        if (mRuneDict.TryGetValue(runePointIndex, out var place))
            RuneTrigger.Show(place, RuneType.RT_None);
    }

    /// <param name="effect">Without effect: the server does what the rune promises.</param>
    /// <param name="lastTime">In seconds.</param>
    [Hears(nameof(battleClient.OnRuneUse))]
    private void onRuneUse(int actorIndex, int runetype, int effect, int lastTime)
    {
        if (Find(actorIndex) is not { } actor)
            return;
        var kind = (RuneType)runetype;
        if (kind == RuneType.RT_Rebirth)
            actor.addBuffNoTime(ActorBase.RebirthRuneSkill, 1);
        else
            DungeonManager.Instance.SetRuneEffect(null, actor, kind == RuneType.RT_Recover ? HealingTime : lastTime, kind);
    }
}
