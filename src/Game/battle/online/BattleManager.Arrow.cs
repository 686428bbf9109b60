using System.Numerics;
using ClientCore;

namespace Game;

// The arrow before the player's hero, which points to the nearest enemy who is out of sight.
public sealed partial class BattleManager
{
    private readonly NavArrow arrow = new();

    /// <inheritdoc cref="NavArrow.Way"/>
    public Vector3? Way => arrow.Way;

    private void PointAtEnemy()
    {
        if (PvPMainActor is not { } hero)
            return;
        var place = hero.Object.Position;
        arrow.Point(place, hero.mIsAlive && NearestEnemy(place) is { } enemy && Vector3.Distance(enemy, place) > NavArrow.InSight ? enemy : null);
    }

    private Vector3? NearestEnemy(Vector3 from)
    {
        Vector3? nearest = null;
        foreach (var unit in units.Values)
        {
            if (unit.Actor is { mType: ActorType.AT_Enemy or ActorType.AT_EnemyTower, mIsAlive: true, Info.Life: > 0 } actor &&
                (nearest is not { } known || Vector3.DistanceSquared(actor.Object.Position, from) < Vector3.DistanceSquared(known, from)))
                nearest = actor.Object.Position;
        }

        return nearest;
    }
}
