using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>
/// Plays over lanes like somebody who looks around: goes with everybody to the tower that is nearest to falling, strikes it
/// together, fetches runes on the way and turns back in time. It can do no more than the keys of the battle screen.
/// </summary>
internal static class LaneHand
{
    /// <summary>Farther away, a rune isn't worth the way.</summary>
    private const float Detour = 9;

    /// <summary>Nearer enemy heroes are fought first. Whoever chases others loses the time that a tower takes.</summary>
    private const float Threat = 5;

    /// <summary>From here on a tower is struck.</summary>
    private const float Reach = 14;

    /// <summary>The share of life with which heroes go back to the spring.</summary>
    private const float Weak = 0.4f;

    public static void Act()
    {
        if (Battle.Current is not { Towers: { } towers } || Steering.Current is not { Hero: var hero, AI: var ai } steering)
            return;
        if (hero.IsEscaping || hero.Info.Life < hero.Info.MaxLife * Weak)
        {
            ai.LockedAttackTarget = null;
            PlayerAIControlInterface.Instance.Release();
            return;
        }

        var here = hero.Object.Position;
        var tower = LiveUnits.Current.Where(static unit => unit is { mType: ActorType.AT_EnemyTower, mIsAlive: true, mCanAttach: true })
            .OrderBy(unit => unit.Info.Life + Gap(unit, here)).FirstOrDefault();
        if (tower is null)
            return;
        var foe = LiveUnits.Current.Where(unit => unit is { IsPlayerSide: false, IsHero: true, mIsAlive: true, IsEscaping: false } && Gap(unit, here) < Threat)
            .OrderBy(static unit => unit.Info.Life).FirstOrDefault();
        if (foe is not null)
            steering.Strike(foe);
        else if (towers.GetActiveRunes().Select(static rune => rune.Position).Where(rune => Gap(hero, rune) < Detour).OrderBy(rune => Gap(hero, rune)).ToArray() is [var near, ..])
            Go(near);
        else if (Gap(hero, tower.Object.Position) < Reach)
            steering.Strike(tower);
        else
            Go(tower.Object.Position);

        void Go(Vector3 place)
        {
            ai.LockedAttackTarget = null;
            steering.Go(place);
        }
    }

    private static float Gap(ActorBase unit, Vector3 place) => Vector3.Distance(unit.Object.Position, place);
}
