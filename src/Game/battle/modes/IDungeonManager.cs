using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What units ask and tell the battle against the environment that runs.</summary>
public interface IDungeonManager
{
    /// <summary>None in battles without a dungeon.</summary>
    Dungeon? CurDungeon { get; }

    /// <summary>How it is fought.</summary>
    DungeonRules? Rules { get; }

    /// <summary>True while the battle waits for something that is shown.</summary>
    bool mDungeonPause { get; }

    /// <summary>The player's side's towers of a tower map.</summary>
    IReadOnlyList<SceneObject> mLeftTower { get; }

    /// <summary>The other side's towers of a tower map.</summary>
    IReadOnlyList<SceneObject> mRightTower { get; }

    /// <summary>The player's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> TeamRoles { get; }

    /// <summary>Somebody of the player's side was healed.</summary>
    bool mIsHealed { set; }

    /// <summary>Where the units of a side are safe; zero where no place is.</summary>
    /// <param name="curPosition">Without effect.</param>
    Vector3 GetSafePoint(ActorType actype, Vector3 curPosition);

    /// <summary>The way through the dungeon.</summary>
    IReadOnlyList<Vector3> GetRoadPoint();

    /// <summary>Each side has towers to take.</summary>
    bool IsOpenTwoRoad();

    /// <summary>Tells whether something is a tower of one of the two roads.</summary>
    bool IsOnTowerRoad(SceneObject target, bool isLeft);

    /// <summary>Ends a battle that is won, once its last blow has been seen.</summary>
    void onPlayDungeonWinAnim();

    void onActorCreated(ActorBase? actor);

    void onNpcCreate(ActorBase? actor);

    void onTriggerMonsterCreate(ActorBase actor);

    void onEndlessTowerChangeActorCreated(string oldActorName, ActorBase? actor);

    void onEnemyJoinFight(ActorBase actor);

    void onTriggerMonsterHp(ActorBase actor);

    void onMonitorEnemyLoseLife(ActorBase actor);

    void onStoryMoveEnd();

    void checkDungeonLastHit(ActorBase? caster, ActorBase targetScript);

    void checkHeroDead(int instanceID, ActorBase? killer);

    void onChangeOneEndlessMember(Vector3 deadpos, ActorType deadActorType, string oldActorName);

    bool CheckHaveRebrith(ActorBase actor);

    SceneObject? SetRuneEffect(SceneObject? obj, ActorBase actor, float endTime, RuneType type);
}
