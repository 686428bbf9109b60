/*
 * Reads the numbered places and objects of a map into dictionaries and lists that the rest of the
 * battle looks up. ReadPlaces goes through the map's root objects, takes the number from each
 * child's name and stores its position, or the object itself; until it has run, the collections
 * are empty. Children whose names don't fit are passed over silently. Maps without monster groups
 * or starting points get a default, and towers are sorted into a left and a right road.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Game;

// The places that the script names by number. A map holds them as objects such as MonsterPoint/MP_1/0.
public sealed partial class DungeonManager
{
    private static readonly Vector3 defaultStart = new(-17.8f, -26, -24.9f);

    /// <summary>Where heroes begin and go on to.</summary>
    public Dictionary<int, Vector3> mDungeonPoints { get; } = [];

    /// <summary>In degrees, like all rotations here.</summary>
    public Dictionary<int, Vector3> mDungeonRotations { get; } = [];

    /// <summary>By group and number.</summary>
    public Dictionary<int, SortedDictionary<int, Vector3>> mMonsterPoints { get; } = [];

    /// <summary>
    /// Has the same groups and numbers as mMonsterPoints, because ReadGroup writes both together.
    /// </summary>
    public Dictionary<int, SortedDictionary<int, Vector3>> mMonsterRotations { get; } = [];

    public Dictionary<int, Vector3> mTriggerPoints { get; } = [];

    public Dictionary<int, Vector3> mTowerPoints { get; } = [];

    public Dictionary<int, Vector3> mRunePoints { get; } = [];

    /// <summary>What can be broken.</summary>
    public Dictionary<int, SceneObject> mDungeonWreckObject { get; } = [];

    public Dictionary<int, SceneObject> mDungeonBlocks { get; } = [];

    public Dictionary<int, SceneObject> mDungeonTraps { get; } = [];

    /// <summary>Where the camera stands for the victory; none where it stays.</summary>
    public SceneObject? mWinCameraPosition { get; private set; }

    public Dictionary<int, SceneObject> mWinRolePosition { get; } = [];

    /// <inheritdoc/>
    public List<SceneObject> mLeftTower { get; } = [];

    /// <inheritdoc/>
    public List<SceneObject> mRightTower { get; } = [];

    public List<Vector3> mFriendSafePoints { get; } = [];

    public List<Vector3> mEnemySafePoints { get; } = [];

    /// <summary>The way that a guard takes.</summary>
    public List<Vector3> mGuardWayPoints { get; internal set; } = [];

    IReadOnlyList<SceneObject> IDungeonManager.mLeftTower => mLeftTower;

    IReadOnlyList<SceneObject> IDungeonManager.mRightTower => mRightTower;

    /// <summary>
    /// Enemies get the first enemy point, all others the first friendly one; without any, the
    /// result is the zero vector.
    /// </summary>
    public Vector3 GetSafePoint(ActorType actype, Vector3 curPosition) =>
        (actype == ActorType.AT_Enemy ? mEnemySafePoints : mFriendSafePoints).FirstOrDefault();

    /// <summary>
    /// A base stands in both tower lists, so it counts for both sides here.
    /// </summary>
    public bool IsOpenTwoRoad() => Rules.Lanes > 0 && mLeftTower.Count > 0 && mRightTower.Count > 0;

    public bool IsOnTowerRoad(SceneObject target, bool isLeft) => (isLeft ? mLeftTower : mRightTower).Contains(target);

    public IReadOnlyList<Vector3> GetRoadPoint() => mGuardWayPoints;

    /// <summary>
    /// A root that the map lacks gives an empty sequence, so readers needn't check for it.
    /// </summary>
    private static IEnumerable<SceneObject> Below(string root) => Runtime.Current.Roots.Find(root)?.Children as IEnumerable<SceneObject> ?? [];

    /// <summary>What lies below an object and is called such as MP_12, by its number.</summary>
    internal static IEnumerable<(int Number, SceneObject Object)> Numbered(string root, string prefix)
    {
        foreach (var obj in Below(root))
        {
            // Both parts must fit, including case: MP_12 gives 12 for the prefix MP_, while mp_12,
            // MP_x and MP_1_2 are skipped.
            if (NumberOf(obj) is { } number && obj.Name.StartsWith(prefix, StringComparison.Ordinal))
                yield return (number, obj);
        }
    }

    /// <summary>The number behind the only underscore of a name.</summary>
    internal static int? NumberOf(SceneObject obj) => obj.Name.Split('_') is [_, var digits] ? NumberIn(digits) : null;

    /// <summary>
    /// Whole numbers only, read the same under any system language. Leading zeros vanish, so MP_3
    /// and MP_03 share a key and the later one wins.
    /// </summary>
    private static int? NumberIn(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// Meant for one run per map: a second would overwrite dictionary entries, but add the safe
    /// points and towers to their lists again.
    /// </summary>
    private void ReadPlaces()
    {
        // Traps are named by the bare number, without a prefix, so Numbered would miss them.
        foreach (var trap in Below("TrapPoint"))
        {
            if (NumberIn(trap.Name) is { } number)
                mDungeonTraps[number] = trap;
        }

        foreach (var (number, point) in Numbered("DungeonPoint", "DP_"))
            (mDungeonPoints[number], mDungeonRotations[number]) = (point.Position, point.Degrees);
        foreach (var (number, group) in Numbered("MonsterPoint", "MP_"))
            ReadGroup(number, group);
        foreach (var (number, wreck) in Numbered("Wrecks", "WR_"))
        {
            // Wrecks start hidden; the dictionary keeps them within reach for whoever shows them.
            wreck.SetActive(false);
            mDungeonWreckObject[number] = wreck;
        }

        Read("TriggerPoint", "TRP_", mTriggerPoints);
        Read("TowerPoint", "TP_", mTowerPoints);
        Read("RunePoint", "RP_", mRunePoints);
        Read("WinPoint", "WP_", mWinRolePosition);
        Read("DungeonBlock", "DB_", mDungeonBlocks);
        mWinCameraPosition = runtime.Roots.Find("WinCameraPosition");
        InitSafePoint();
        InitTowerPoint();

        // Must follow the reading of the groups. Group 1 then has one place, number 0, at the
        // origin; PlacesOf still logs an error for other groups.
        if (mMonsterPoints.Count == 0)
            (mMonsterPoints[1], mMonsterRotations[1]) = (new() { [0] = default }, new() { [0] = default });
        // Gives heroes a point 1 to start from on a map that names none.
        if (mDungeonPoints.Count == 0)
            (mDungeonPoints[1], mDungeonRotations[1]) = (defaultStart, default);
    }

    /// <summary>
    /// A group without children is itself its only place, number 0. Otherwise the children's names
    /// are the numbers, and the sorted dictionary puts them in order: children 2, 0, 1 are walked
    /// as 0, 1, 2.
    /// </summary>
    private void ReadGroup(int number, SceneObject group)
    {
        var points = mMonsterPoints[number] = [];
        var rotations = mMonsterRotations[number] = [];
        if (group.ChildCount == 0)
            (points[0], rotations[0]) = (group.Position, group.Degrees);
        foreach (var place in group.Children)
        {
            if (NumberIn(place.Name) is { } index)
                (points[index], rotations[index]) = (place.Position, place.Degrees);
        }
    }

    /// <summary>
    /// Stores the position as it is now; an object that moves later doesn't change it. The type of
    /// the dictionary selects between this and the next overload.
    /// </summary>
    private static void Read(string root, string prefix, Dictionary<int, Vector3> points)
    {
        foreach (var (number, obj) in Numbered(root, prefix))
            points[number] = obj.Position;
    }

    /// <summary>
    /// Keeps the objects themselves, so that later code can move, show or hide them.
    /// </summary>
    private static void Read(string root, string prefix, Dictionary<int, SceneObject> objects)
    {
        foreach (var (number, obj) in Numbered(root, prefix))
            objects[number] = obj;
    }

    /// <summary>
    /// Friend is tested first, so a name with both words counts as friendly; one with neither is
    /// ignored.
    /// </summary>
    private void InitSafePoint()
    {
        foreach (var point in Below("SafePoint"))
        {
            if (point.Name.Contains("Friend", StringComparison.Ordinal))
                mFriendSafePoints.Add(point.Position);
            else if (point.Name.Contains("Enemy", StringComparison.Ordinal))
                mEnemySafePoints.Add(point.Position);
        }
    }

    /// <summary>
    /// A name with Base goes into both lists. Otherwise Left wins over Right: Tower_Left goes left,
    /// Tower_Right goes right, and a name with both words only left. Buildings with none of the
    /// three words belong to no road.
    /// </summary>
    private void InitTowerPoint()
    {
        foreach (var tower in Below("Building"))
        {
            var isBase = tower.Name.Contains("Base", StringComparison.Ordinal);
            var isLeft = tower.Name.Contains("Left", StringComparison.Ordinal);
            if (isBase || isLeft)
                mLeftTower.Add(tower);
            if (isBase || !isLeft && tower.Name.Contains("Right", StringComparison.Ordinal))
                mRightTower.Add(tower);
        }
    }
}
