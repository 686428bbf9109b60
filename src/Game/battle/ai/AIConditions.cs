/*
 * Answers whether one condition of a behaviour rule is met in a given situation. Holds is the way
 * in: it looks the condition's number up in a table of small tests and runs the one it finds on
 * the situation, which brings the deciding unit, the unit looked at, those around and the rule's
 * number. The tests keep nothing between calls, so the answer rests on the situation and the state
 * of the battle at that moment. Only the question about towers needs more than one expression and
 * has its own method.
 */
using System.Numerics;
using Engine;
using static Game.AIDefine;
using static Game.AIDefine.AIConditionElementType;

namespace Game;

/// <summary>All conditions that rules of behaviour can name. A number without a row never holds.</summary>
internal static class AIConditions
{
    /// <summary>From here on a unit counts as one that attacks from afar.</summary>
    private const float FarReach = 4;

    /// <summary>
    /// Limits differ in whether they include equality: with life exactly at the share, neither test
    /// of the unit's own life holds, but both tests of the target's do. Likewise 3 enemies against
    /// a parameter of 3 are neither less nor more, while 3 fighting heroes satisfy both hero tests.
    /// Reach counts without the unit's width: range 5.5 less width 1.5 gives 4, still melee.
    /// </summary>
    private static readonly Dictionary<AIConditionElementType, Test> tests = new()
    {
        [AICE_ANYONE] = static (in _) => true,
        [AICE_SELF_LESS_THAN_HP] = static (in s) => s.SelfLife < s.Share,
        [AICE_SELF_MORE_THAN_HP] = static (in s) => s.SelfLife > s.Share,
        [AICE_WHEN_CASTING] = static (in s) => s.Target.IsCasting(),
        [AICE_ISHERO] = static (in s) => s.Target.IsHero,
        [AICE_SELF_BE_ATTACKING_BY_TOWER] = static (in s) => s.Self.IsBeAttackedByTower,
        [AICE_LESS_THAN_HP] = static (in s) => s.TargetLife <= s.Share,
        [AICE_MORE_THAN_HP] = static (in s) => s.TargetLife >= s.Share,
        [AICE_LESS_ENEMY_AROUND] = static (in s) => s.Enemies.Count < s.Param,
        [AICE_MORE_ENEMY_AROUND] = static (in s) => s.Enemies.Count > s.Param,
        [AICE_SELF_NO_LOSE_LIFE] = static (in s) => s.Self.HowLongNoLoseLife() > s.Param,
        [AICE_SELF_IS_ESCAPING] = static (in s) => s.Self.IsEscaping,
        [AICE_LESS_ENEMY_HERO_AROUND] = static (in s) => AISituation.Heroes(s.Enemies) < s.Param,
        [AICE_MORE_ENEMY_HERO_AROUND] = static (in s) => AISituation.Heroes(s.Enemies) > s.Param,
        [AICE_LESS_OR_EQUAL_FRIEND_HERO_AROUND] = static (in s) => s.FightingHeroes() <= s.Param,
        [AICE_MORE_OR_EQUAL_FRIEND_HERO_AROUND] = static (in s) => s.FightingHeroes() >= s.Param,
        [AICE_SELF_RANGED] = static (in s) => s.Self.Info.AttackRange - s.Self.ActorWidth > FarReach,
        [AICE_SELF_MELEE] = static (in s) => s.Self.Info.AttackRange - s.Self.ActorWidth <= FarReach,
        [AICE_SELF_FIGHT_STATE] = static (in s) => s.AI.IsFighting(),
        [AICE_IS_BUILDING] = static (in s) => s.Target.IsBuilding,
        [AICE_IS_NOT_SOLDIER] = static (in s) => s.Target.IsBuilding || s.Target.IsHero,
        [AICE_BE_ATTACKING_BY_TOWER] = static (in s) => s.Target.IsBeAttackedByTower,
        [AICE_IS_PLAYER] = static (in s) => s.Target.mType == ActorType.AT_Self,
        [AICE_SELF_IS_PLAYER] = static (in s) => s.Self.mType == ActorType.AT_Self,
        [AICE_LESS_HP_FRIEND_HERO_AROUND] = static (in s) => s.Friends.Count > 0 && s.LifeOfFriends() < s.Share,
        [AICE_IS_SOLDIER] = static (in s) => !s.Target.IsBuilding && !s.Target.IsHero,
        [AICE_IS_ESCAPING] = static (in s) => s.Target.IsEscaping,
        [AICE_IS_STUN] = static (in s) => s.Target.IsStunsState,
        [AICE_NO_TOWER_NEAR] = static (in s) => IsNearOwnTower(s.Target, s.Param),
        [AICE_MORE_FRIEND_AROUND] = static (in s) => s.Friends.Count > s.Param,
        [AICE_LESS_FRIEND_AROUND] = static (in s) => s.Friends.Count < s.Param,
        [AICE_SELF_IS_GO_AWAY_FROM_TOWER] = static (in s) => s.AI.mAIState == AIOnCharacter.EAIState.AS_BACK_FROM_TOWER,
        [AICE_IS_BOSS] = static (in s) => s.Target.mIsBoss,
    };

    /// <summary>
    /// A delegate of its own, since Func can't take its argument by "in", which hands the situation
    /// over by reference.
    /// </summary>
    private delegate bool Test(in AISituation situation);

    /// <summary>
    /// Rule files are read by casting any integer to the type, so undefined numbers can arrive
    /// here; the lookup turns them into false instead of throwing.
    /// </summary>
    public static bool Holds(AIConditionElementType type, in AISituation situation) =>
        tests.TryGetValue(type, out var test) && test(situation);

    /// <summary>Towers look after units, not after each other.</summary>
    private static bool IsNearOwnTower(ActorBase unit, int distance)
    {
        // Without a current battle or dungeon the answer is false. Both sides' towers are
        // searched, as the team check below picks out the unit's own.
        return unit.mType is ActorType.AT_Self or ActorType.AT_Friend or ActorType.AT_Enemy &&
            Battle.Current?.Dungeon is { } dungeon && (IsAmong(dungeon.mLeftTower) || IsAmong(dungeon.mRightTower));

        bool IsAmong(IReadOnlyList<SceneObject> towers)
        {
            for (var i = 0; i < towers.Count; i++)
            {
                // Existence is checked before the position is read. The distance includes height
                // and must be strictly smaller: at a limit of 10, a tower exactly 10 away doesn't
                // count.
                if (towers[i].Exists() && Vector3.Distance(towers[i].Position, unit.Object.Position) < distance &&
                    towers[i].Get<DungeonTower>()?.IsSameTeam(unit) == true)
                    return true;
            }

            return false;
        }
    }
}
