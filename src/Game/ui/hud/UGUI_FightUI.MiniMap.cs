/*
 * Draws the small map of a tower battle by turning world positions into map positions with one
 * shared origin, scale and rotation. OpenMap switches the map on, lets initPlayerPins work out
 * those three values and pin the actors already present, then places the tower icons with the same
 * values. Afterwards pins are added and removed as actors come and go, and updatePositionPins
 * moves those held in mPlayerPins. The map must be active before pins are added, and the three
 * values must be set before OnMap is used.
 */
using System.Numerics;
using Engine;

namespace Game;

// The map of a battle over towers: who is where, and which towers still stand.
public partial class UGUI_FightUI
{
    /// <summary>How far apart the map shows the places where both sides begin.</summary>
    private const float MapLength = 200;

    /// <summary>How much of its breadth a field with two roads keeps on the map.</summary>
    private const float RoadBreadth = 0.8f;

    private SceneObject mMapObject = null!;

    /// <summary>How many heroes each side has struck down.</summary>
    private SceneObject mKillsObject = null!;
    private SceneObject mOneMapObject = null!;
    private SceneObject mTwoMapObject = null!;
    private SceneObject mPlayerRoot = null!;
    private Image mPlayerPinsTemplate = null!;
    private Image mFriendPinsTemplate = null!;
    private Image mEnemyPinsTemplate = null!;

    /// <summary>The towers by their ids.</summary>
    private Image[] mOneRoadSelfTower = null!;
    private Image[] mOneRoadEnemyTower = null!;
    private Image[] mTwoRoadSelfTower = null!;
    private Image[] mTwoRoadEnemyTower = null!;

    /// <summary>
    /// The map's origin: the first friendly safe point, or zero if there is none.
    /// </summary>
    private Vector3 mMiniMapBasePosition;
    private float mMiniMapPositionScale = 1;
    private Quaternion mMiniMapPositionRotation = Quaternion.Identity;

    /// <summary>The units on the map, by the ids of their objects.</summary>
    private readonly Dictionary<int, Image> mPlayerPins = [];

    private static bool HasTwoRoads => Lanes == 2;

    /// <summary>Lays the map out between the places where the sides begin, and shows everybody on it.</summary>
    public void initPlayerPins()
    {
        var dungeon = DungeonManager.Instance;
        mMiniMapBasePosition = dungeon.mFriendSafePoints.FirstOrDefault();
        var way = dungeon.mEnemySafePoints.FirstOrDefault() - mMiniMapBasePosition;
        // If both sides begin at the same point, or neither has a safe point, the scale stays 1
        // instead of dividing by zero.
        mMiniMapPositionScale = way == Vector3.Zero ? 1 : MapLength / way.Length();
        // Turns the line between the sides onto the map's X axis. With bases at (10, 0, 0) and
        // (10, 0, 50) the scale is 200 / 50 = 4 and the angle -90 degrees, so the enemy base goes
        // from (0, 200) to (200, 0).
        mMiniMapPositionRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.Atan2(way.Z, way.X));
        foreach (var actor in ActorManager.Instance.GetAllActors().Values)
            addPlayerPins(actor);
    }

    [Hears(nameof(ActorManager.Instance.OnActorCreated))]
    public void addPlayerPins(ActorBase? actor)
    {
        var template = actor?.mType switch
        {
            ActorType.AT_Self => mPlayerPinsTemplate,
            ActorType.AT_Friend => mFriendPinsTemplate,
            ActorType.AT_Enemy => mEnemyPinsTemplate,
            _ => null,
        };
        // A null actor or another type has no template and gets no pin. Past this check the actor
        // can't be null.
        if (template is null || !mMapObject.IsActive)
            return;
        var id = actor!.Object.Id;
        // Drops a pin already held for this id. Overwriting the entry alone would leave the old
        // pin on the map with nothing to remove it.
        onActorDestroied(id);
        var pin = AddPin(template, $"{id}", actor.IsHero ? 1 : 0.5f);
        mPlayerPins[id] = pin;
        Place(pin, actor);
    }

    public void removePlayerPins(ActorBase actor) => onActorDestroied(actor.Object.Id);

    [Hears(nameof(ActorManager.Instance.OnActorDestroied))]
    public void onActorDestroied(int instanceID)
    {
        if (mPlayerPins.Remove(instanceID, out var pin))
            pin.Object.Destroy();
    }

    /// <summary>
    /// Keeps the entry in mPlayerPins, so Place shows the pin again at the next update if the actor
    /// is alive.
    /// </summary>
    public void HeroDeadHidePin(int instanceId) => mPlayerPins.GetValueOrDefault(instanceId)?.SetActive(false);

    public void updatePositionPins()
    {
        if (!IsTowerMap)
            return;
        foreach (var (id, actor) in ActorManager.Instance.GetAllActors())
        {
            if (mPlayerPins.TryGetValue(id, out var pin))
                Place(pin, actor);
        }
    }

    public void clearAllPlayerPins()
    {
        foreach (var pin in mPlayerPins.Values)
            pin.Object.Destroy();
        mPlayerPins.Clear();
    }

    public void HideTowerOneWay(int mID, bool isSelf) => HideTower(isSelf ? mOneRoadSelfTower : mOneRoadEnemyTower, mID);

    public void HideTowerTwoWay(int mID, bool isSelf) => HideTower(isSelf ? mTwoRoadSelfTower : mTwoRoadEnemyTower, mID);

    /// <summary>
    /// An id outside the array, negative ones included, has no effect.
    /// </summary>
    private static void HideTower(Image[] towers, int id) => towers.ElementAtOrDefault(id)?.SetActive(false);

    /// <summary>Every opening: no map, until the kind of battle asks for it.</summary>
    private void RestMap()
    {
        mMapObject.SetActive(false);
        mKillsObject.SetActive(false);
        WhileOpen.Add(clearAllPlayerPins);
    }

    private void OpenMap()
    {
        mMapObject.SetActive(true);
        mKillsObject.SetActive(true);
        mOneMapObject.SetActive(!HasTwoRoads);
        mTwoMapObject.SetActive(HasTwoRoads);
        // Icons switched off in an earlier battle come back first. PlaceTowers then decides anew,
        // but only for the road layout in use and only under tower rules.
        foreach (var tower in (ReadOnlySpan<Image>)[.. mOneRoadSelfTower, .. mOneRoadEnemyTower, .. mTwoRoadSelfTower, .. mTwoRoadEnemyTower])
            tower.SetActive(true);
        HidRuneMinimap();
        // Comes after the map is switched on, or no pin would be added, and before PlaceTowers,
        // which needs the scale and rotation set here.
        initPlayerPins();
        if (Fight?.Dungeon?.Rules is not DungeonTowerType lanes)
            return;
        PlaceTowers(HasTwoRoads ? mTwoRoadSelfTower : mOneRoadSelfTower, lanes.mSelfTowerDict);
        PlaceTowers(HasTwoRoads ? mTwoRoadEnemyTower : mOneRoadEnemyTower, lanes.mEnemyTowerDict);
    }

    /// <summary>Shows the towers that still stand where they do.</summary>
    private void PlaceTowers(Image[] icons, IReadOnlyDictionary<int, DungeonTower> towers)
    {
        // The place in the array is the tower's id. An icon without a tower is hidden and stays
        // where it was.
        foreach (var (id, icon) in icons.Index())
        {
            var tower = towers.GetValueOrDefault(id).OrNone();
            icon.SetActive(tower is { mIsAlive: true });
            // Pins are cloned under mPlayerRoot, while these icons need the root's own position
            // added to line up with them.
            if (tower is not null)
                icon.Object.LocalPosition = mPlayerRoot.LocalPosition + OnMap(tower.Object.Position);
        }
    }

    private Image AddPin(Image template, string name, float scale)
    {
        var pin = template.Object.Clone(mPlayerRoot);
        pin.Name = name;
        pin.LocalScale = new Vector3(scale);
        pin.SetActive(true);
        return pin.Get<Image>()!;
    }

    private void Place(Image pin, ActorBase actor)
    {
        pin.SetActive(actor.mIsAlive);
        pin.Color = actor.mType switch
        {
            ActorType.AT_Self => new Color(0, 1, 0),
            ActorType.AT_Friend => new Color(0, 1, 1),
            ActorType.AT_Enemy => new Color(1, 0, 0),
            _ => Color.White,
        };
        pin.Object.LocalPosition = OnMap(actor.Object.Position);
    }

    /// <summary>
    /// Leaves height out: world X and Z become map X and Y. With two roads, a point 50 off the
    /// middle line ends up at 50 * 0.8 = 40.
    /// </summary>
    private Vector3 OnMap(Vector3 place)
    {
        var way = (place - mMiniMapBasePosition) * mMiniMapPositionScale;
        var point = Vector3.Transform(new Vector3(way.X, way.Z, 0), mMiniMapPositionRotation);
        return HasTwoRoads ? point with { Y = point.Y * RoadBreadth } : point;
    }
}
