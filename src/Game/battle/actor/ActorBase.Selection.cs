using System.Numerics;
using Engine;

namespace Game;

// Who is whose enemy, and how units find each other. The masks are without effect: TargetSearch knows the layers.
public partial class ActorBase
{
    /// <summary>How far the unit's body reaches from its middle.</summary>
    public virtual float BodyRadius => mController.Exists() ? mController.Radius : 0;

    /// <summary>Wrecks are enemies of the player's side and nobody else's; guards are everybody's.</summary>
    public static bool isEnemy(ActorType selfType, ActorType targetType) => selfType switch
    {
        ActorType.AT_Self or ActorType.AT_Friend or ActorType.AT_SelfTower => !IsOfPlayer(targetType),
        ActorType.AT_Enemy or ActorType.AT_EnemyTower or ActorType.AT_Wreck => !IsOfEnemy(targetType),
        _ => true,
    };

    public bool IsSameTeam(ActorBase other) =>
        IsOfPlayer(mType) && IsOfPlayer(other.mType) ||
        IsOfEnemy(mType) && (IsOfEnemy(other.mType) || other.mType == ActorType.AT_Wreck);

    /// <summary>An idle unit takes up the fight with another one.</summary>
    public void TrySetTarget(ActorBase? actor)
    {
        if (actor.Exists() && mType != ActorType.AT_Self && !IsJoinFight())
            mAttackTarget = actor.Object;
    }

    public void LookAtTarget(Vector3 targetPos) => Object.LookAt(targetPos with { Y = Object.Position.Y });

    /// <summary>The enemies around a caster, or with no area the nearest of them.</summary>
    public static List<SceneObject> onSelectTarget(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool bFindInvisible, bool bFindTower) =>
        gCaster.Get<ActorBase>() is { } caster
            ? Select(EnemiesOf(gCaster, caster.mType, radius, angleDegree, bFindInvisible, bFindTower), bArea, prefersHeroes: true)
            : [];

    /// <summary>The same within a distance that leaves out the height.</summary>
    public static List<SceneObject> onSelectTarget2D(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool bFindInvisible, bool bFindTower) =>
        gCaster.Get<ActorBase>() is { } caster
            ? Select(
                EnemiesOf(gCaster, caster.mType, radius, angleDegree, bFindInvisible, bFindTower) with { IsLevel = true },
                bArea, prefersHeroes: true)
            : [];

    /// <summary>The enemies of a side around any object.</summary>
    public static List<SceneObject> onSelectTargetByType(
        SceneObject gCasterObj, ActorType aType, float radius, int mask, bool bArea, float angleDegree,
        bool bFindInvisible, bool bFindTower, bool containCaster) => Select(
            EnemiesOf(gCasterObj, aType, radius, angleDegree, bFindInvisible, bFindTower) with
            {
                WithCenter = containCaster && bArea,
            }, bArea);

    /// <summary>Everyone who is no enemy of a side, but for some.</summary>
    public static List<SceneObject> onSelectTargetsByTypeAndIgnoreSomeTargets(
        SceneObject gCasterObj, ActorType aType, List<SceneObject>? ignoreTargets, float radius, int mask, bool bArea,
        float angleDegree, bool bFindInvisible, bool bFindTower) => Select(
            new TargetSearch(gCasterObj, radius)
            {
                Side = aType, Wanted = TargetKind.Friends, Angle = angleDegree, OnlyTargets = true,
                WithInvisible = bFindInvisible, WithTowers = bFindTower, WithCenter = bArea, Ignored = ignoreTargets,
            }, bArea);

    public static List<SceneObject> onSelectFriend(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool containSelf, bool findTower) =>
        gCaster.Get<ActorBase>() is { } caster && caster.mType != ActorType.AT_Wreck
            ? onSelectFriendByType(gCaster, caster.mType, radius, mask, bArea, angleDegree, containSelf, findTower)
            : [];

    public static List<SceneObject> onSelectFriendByType(
        SceneObject gCasterObj, ActorType aType, float radius, int mask, bool bArea, float angleDegree, bool containSelf,
        bool findTower) => Select(
            new TargetSearch(gCasterObj, radius)
            {
                Side = aType, Wanted = TargetKind.Friends, Angle = angleDegree, WithTowers = findTower,
                WithCenter = containSelf,
            }, bArea);

    public static List<SceneObject> onSelectAll(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree) =>
        Select(new TargetSearch(gCaster, radius) { Angle = angleDegree }, bArea);

    /// <summary>The nearest enemy in any direction, towers among them.</summary>
    public static SceneObject? onFindTarget(
        SceneObject gCaster, float radius, int mask, bool bArea, bool bFindInvisible) =>
        gCaster.Get<ActorBase>() is { } caster
            ? EnemiesOf(gCaster, caster.mType, radius, 360, bFindInvisible, true).Nearest()?.Object
            : null;

    public static List<SceneObject> onSelectWreckObject(SceneObject gCaster, float radius, int mask) =>
        new TargetSearch(gCaster, radius) { Wanted = TargetKind.Wrecks }.All();

    /// <summary>So many of the targets, those with the least life first.</summary>
    protected List<SceneObject> sortByLife(List<SceneObject> targetList, int nNeedCount, bool findSkillImm) =>
    [
        .. targetList.Select(static t => t.Get<ActorBase>()).OfType<ActorBase>()
            .Where(u => findSkillImm || !u.mIsSkillImmune).OrderBy(static u => u.Info.Life).Take(nNeedCount)
            .Select(static u => u.Object),
    ];

    /// <summary>The nearest enemy, heroes first, found without garbage.</summary>
    protected internal ActorBase? FindEnemy(float radius, float angle, bool withInvisible, bool withTowers) =>
        EnemiesOf(Object, mType, radius, angle, withInvisible, withTowers).Nearest(prefersHeroes: true);

    private static bool IsOfPlayer(ActorType side) =>
        side is ActorType.AT_Self or ActorType.AT_Friend or ActorType.AT_SelfTower;

    private static bool IsOfEnemy(ActorType side) => side is ActorType.AT_Enemy or ActorType.AT_EnemyTower;

    private protected static TargetSearch EnemiesOf(
        SceneObject center, ActorType side, float radius, float angle, bool withInvisible, bool withTowers) =>
        new(center, radius)
        {
            Side = side, Wanted = TargetKind.Enemies, Angle = angle, OnlyTargets = true, WithInvisible = withInvisible,
            WithTowers = withTowers,
        };

    private static List<SceneObject> Select(in TargetSearch search, bool all, bool prefersHeroes = false) =>
        all ? search.All() : search.Nearest(prefersHeroes) is { } unit ? [unit.Object] : [];
}
