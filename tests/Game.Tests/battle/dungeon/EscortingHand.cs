using System.Numerics;

namespace Game.Tests;

/// <summary>
/// Plays like somebody who stands between the carts and whoever comes for them: strikes the nearest to a cart who still goes for
/// it, and a keg runner while he is far away from it.
/// </summary>
internal static class EscortingHand
{
    private const int Keg = 200020;

    public static void Act()
    {
        if (DungeonGuardType.Instance?.Charge is not { } cart || PlayerAIControlInterface.Instance.GetCurPlayerActor()?.Get<AIOnCharacter>() is not { } ai)
            return;
        var raiders = LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: false, mIsAlive: true, mCanAttach: true } && unit.Object.IsActive).ToList();
        ai.LockedAttackTarget = raiders.Where(static unit => unit.mForceAttackGuard is not null)
            .OrderByDescending(static unit => unit.Info.ID == Keg).ThenBy(unit => Vector3.Distance(unit.Object.Position, cart.Position)).FirstOrDefault();
    }
}
