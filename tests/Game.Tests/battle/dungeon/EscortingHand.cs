using System.Numerics;

namespace Game.Tests;

/// <summary>Plays like somebody who stays with the cart: fights those who threaten it, and else walks beside it with all others.</summary>
internal static class EscortingHand
{
    /// <summary>How far from the cart somebody is let be.</summary>
    private const float Threat = 10;

    /// <summary>How far ahead of the cart the heroes walk.</summary>
    private const float Ahead = 3;

    /// <summary>Seconds that an order lasts.</summary>
    private const float Moment = 0.5f;

    public static void Act()
    {
        if (DungeonGuardType.Instance?.Charge is not { } cart || PlayerAIControlInterface.Instance.GetCurPlayerActor()?.Get<AIOnCharacter>() is not { } ai)
            return;
        ai.LockedAttackTarget = LiveUnits.Current.Where(unit => unit is { IsPlayerSide: false, mIsAlive: true, mCanAttach: true } && GapTo(unit) < Threat)
            .OrderBy(static unit => unit.mForceAttackGuard is null).ThenBy(GapTo).FirstOrDefault();
        if (ai.LockedAttackTarget is not null)
            return;
        ai.AIMove(cart.Position + cart.Forward * Ahead);
        ai.SetAIActionCD(Moment / 2);
        PlayerAIControlInterface.Instance.StartFollowMode(Moment);

        float GapTo(ActorBase unit) => Vector3.Distance(unit.Object.Position, cart.Position);
    }
}
