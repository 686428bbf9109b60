using System.Numerics;
using Engine;

namespace Game;

// Who is whose enemy, and how units find each other.
public partial class ActorBase
{
    public static bool isEnemy(ActorType selfType, ActorType targetType) => false;

    public bool IsSameTeam(ActorBase other) => false;

    /// <summary>An idle unit takes up the fight with another one.</summary>
    public void TrySetTarget(ActorBase? actor)
    {
    }

    public void LookAtTarget(Vector3 targetPos) => Object.LookAt(targetPos with { Y = Object.Position.Y });

    /// <summary>The enemies around a caster, or with no area the nearest of them.</summary>
    public static List<SceneObject> onSelectTarget(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool bFindInvisible, bool bFindTower) => [];

    public static List<SceneObject> onSelectTarget2D(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool bFindInvisible, bool bFindTower) => [];

    public static List<SceneObject> onSelectTargetByType(
        SceneObject gCasterObj, ActorType aType, float radius, int mask, bool bArea, float angleDegree,
        bool bFindInvisible, bool bFindTower, bool containCaster) => [];

    public static List<SceneObject> onSelectTargetsByTypeAndIgnoreSomeTargets(
        SceneObject gCasterObj, ActorType aType, List<SceneObject>? ignoreTargets, float radius, int mask, bool bArea,
        float angleDegree, bool bFindInvisible, bool bFindTower) => [];

    public static List<SceneObject> onSelectFriend(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree, bool containSelf, bool findTower) => [];

    public static List<SceneObject> onSelectFriendByType(
        SceneObject gCasterObj, ActorType aType, float radius, int mask, bool bArea, float angleDegree, bool containSelf,
        bool findTower) => [];

    public static List<SceneObject> onSelectAll(
        SceneObject gCaster, float radius, int mask, bool bArea, float angleDegree) => [];

    public static SceneObject? onFindTarget(
        SceneObject gCaster, float radius, int mask, bool bArea, bool bFindInvisible) => null;

    public static List<SceneObject> onSelectWreckObject(SceneObject gCaster, float radius, int mask) => [];

    protected List<SceneObject> sortByLife(List<SceneObject> targetList, int nNeedCount, bool findSkillImm) => [];
}
