using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>
/// Plays over lanes like somebody who looks around: strikes towers together while they shoot at the militia, and fetches
/// runes. It can do no more than the keys of the battle screen.
/// </summary>
internal static class LaneHand
{
    /// <summary>Farther away, a rune or a tower isn't worth the way.</summary>
    private const float Detour = 14;

    /// <summary>How near the militia must be to a tower to draw its fire.</summary>
    private const float Help = 9;

    private const float Moment = 0.25f;

    public static void Act()
    {
        if (Battle.Current is not { Towers: { } towers } || PlayerAIControlInterface.Instance.GetCurPlayerActor()?.Get<ActorBase>() is not { mIsAlive: true } hero ||
            hero.Get<AIOnCharacter>() is not { } ai || hero.IsEscaping || hero.Info.Life < hero.Info.MaxLife * 0.3f)
            return;
        var here = hero.Object.Position;
        var orders = PlayerAIControlInterface.Instance;
        ai.LockedAttackTarget = WeakTower(here);
        if (ai.LockedAttackTarget is { } tower)
        {
            orders.MainTarget = tower;
            if (!orders.IsFocusModel)
                orders.StartFocusFireMode(8 * Moment);
        }
        else if (towers.GetActiveRunes().Where(rune => Vector3.Distance(rune.Position, here) < Detour).MinBy(rune => Vector3.Distance(rune.Position, here)) is { } near)
        {
            Go(near.Position);
        }

        void Go(Vector3 place)
        {
            ai.LockedAttackTarget = null;
            if (!hero.IsNoAttackAction())
                hero.onCastEnd();
            ai.AIMove(place);
            ai.SetAIActionCD(Moment);
        }
    }

    /// <summary>An open building close by that shoots at the militia.</summary>
    private static ActorBase? WeakTower(Vector3 here) => LiveUnits.Current
        .Where(unit => unit is { mType: ActorType.AT_EnemyTower, mIsAlive: true, mCanAttach: true } && Vector3.Distance(unit.Object.Position, here) < Detour && Helpers(unit) > 1)
        .MinBy(unit => Vector3.Distance(unit.Object.Position, here));

    private static int Helpers(ActorBase tower) => LiveUnits.Current.Count(unit =>
        unit is { mType: ActorType.AT_Friend, IsHero: false, mIsAlive: true } && Vector3.Distance(unit.Object.Position, tower.Object.Position) < Help);
}
