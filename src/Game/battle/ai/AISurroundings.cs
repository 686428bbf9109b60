using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using static Game.AIDefine;

namespace Game;

/// <summary>Whom an AI sees while it decides, the nearest first. One serves all, as they decide one after the other.</summary>
internal sealed class AISurroundings
{
    private readonly List<ActorBase> units = [];

    // The units by their places in that list, the nearest first.
    private readonly List<(float Distance, int Unit, bool IsFriend)> seen = [];

    /// <summary>All enemies, however far away.</summary>
    public List<ActorBase> AllEnemies { get; } = [];

    /// <summary>The enemies as far as the present rule looks.</summary>
    public List<ActorBase> Enemies { get; } = [];

    /// <summary>The friends as far as the present rule looks, the unit itself among them.</summary>
    public List<ActorBase> Friends { get; } = [];

    /// <summary>Whom the present rule is about.</summary>
    public List<ActorBase> Targets { get; } = [];

    public void Look(ActorBase self)
    {
        units.Clear();
        seen.Clear();
        AllEnemies.Clear();
        if (self.mCanAttach)
            Insert(self, 0, true);
        var place = self.Object.Position;
        var rules = self is { IsPlayerSide: true, mIsGuardNpc: false } ? Battle.Current?.Dungeon?.Rules : null;
        var charge = rules?.ChargeOf(self.Object);
        var isSpared = !self.IsPlayerSide && Battle.Current?.Dungeon is DungeonManager run && run.IsKeptForTheEnd(self);
        var leader = !Global.isAutoFight && Battle.Current is { Dungeon.Rules.WaitsForPlayer: true } battle ? battle.mainCharacter.OrNone() : null;
        foreach (var unit in ActorManager.Instance.GetAllActors().Values)
        {
            if (unit.IsDestroyed || !unit.mCanAttach || !unit.mIsAlive || unit.mGhostState || unit == self || !unit.Object.IsActive)
                continue;
            var isFriend = self.IsSameTeam(unit);
            if (!isFriend && (rules?.IsLetBe(unit, charge) == true || isSpared && unit.mType == ActorType.AT_Friend || leader is not null && Awaits(leader, self, unit)))
                continue;
            Insert(unit, Vector3.Distance(place, unit.Object.Position), isFriend);
            if (!isFriend)
                AllEnemies.Add(unit);
        }
    }

    public void Choose(AIConditionRecord rule, ActorBase self)
    {
        Friends.Clear();
        Enemies.Clear();
        Targets.Clear();
        var (seesFriends, seesEnemies) = rule.mTargetType switch
        {
            AIConditionTeamFlag.AICTF_ENEMY => (false, true),
            AIConditionTeamFlag.AICTF_FRIEND => (true, false),
            AIConditionTeamFlag.AICTF_ALL => (true, true),
            _ => (false, false),
        };
        if (rule.mTargetType is AIConditionTeamFlag.AICTF_SELF or AIConditionTeamFlag.AICTF_ALL)
            Targets.Add(self);

        // A guard does not go for whom it cannot see.
        var enemySight = self.mIsGuardNpc && rule.mTargetType != AIConditionTeamFlag.AICTF_FRIEND ? self.Info.ViewRange : float.MaxValue;
        foreach (var (distance, index, isFriend) in seen)
        {
            if (distance > rule.mDistance)
                break;
            if (!isFriend && distance > enemySight)
                continue;
            var unit = units[index];
            (isFriend ? Friends : Enemies).Add(unit);
            if (isFriend ? seesFriends : seesEnemies)
                Targets.Add(unit);
        }
    }

    /// <summary>Whether one of the two is a friend of the player's hero, and the other hasn't seen that hero yet.</summary>
    private static bool Awaits(SceneObject leader, ActorBase self, ActorBase other)
    {
        var (friend, enemy) = self.IsPlayerSide ? (self, other) : (other, self);
        return friend is { mType: ActorType.AT_Friend, mIsGuardNpc: false } && enemy.Info.Life == enemy.Info.MaxLife &&
            Vector3.Distance(enemy.Object.Position, leader.Position) > enemy.Info.ViewRange && enemy.Get<AIOnCharacter>()?.IsFighting() == false;
    }

    private void Insert(ActorBase unit, float distance, bool isFriend)
    {
        var added = (distance, units.Count, isFriend);
        units.Add(unit);
        seen.Add(added);
        var sorted = CollectionsMarshal.AsSpan(seen);
        var index = sorted.Length - 1;
        for (; index > 0 && sorted[index - 1].Distance > distance; index--)
            sorted[index] = sorted[index - 1];
        sorted[index] = added;
    }
}
