using System.Numerics;
using ClientCore;

namespace Game;

// The arrow before the player's hero, which points to the nearest enemy who is out of sight.
public sealed partial class BattleManager
{
    /// <summary>Whoever is in the picture needs no arrow either, unless he is so far away that he is small.</summary>
    private const float InPicture = 2 * NavArrow.InSight;

    private readonly NavArrow arrow = new();

    /// <inheritdoc cref="NavArrow.Way"/>
    public Vector3? Way => arrow.Way;

    private void PointAtEnemy()
    {
        if (PvPMainActor is not { } hero)
            return;
        var place = hero.Object.Position;
        arrow.Point(place, hero.mIsAlive && NearestEnemy(place) is { } enemy && !IsSeen(enemy, place) ? enemy : null);
    }

    private static bool IsSeen(Vector3 enemy, Vector3 from) =>
        Vector3.Distance(enemy, from) is var distance && (distance <= NavArrow.InSight || distance <= InPicture && CameraManager.Shows(enemy));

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
