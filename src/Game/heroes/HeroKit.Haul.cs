using System.Numerics;
using Engine;

namespace Game;

// Enemies whom the unit draws along while a skill goes on.
public abstract partial class HeroKit
{
    private readonly List<PlacedActor> hauled = [];
    private Vector3 haulGoal;
    private Vector3? haulWay;
    private float haulSpeed;
    private float haulRoom;
    private float haulEnd;

    /// <summary>Whom the current skill has drawn along.</summary>
    protected List<ActorBase> Hauled => [.. hauled.Select(static enemy => enemy.Actor).OfType<ActorBase>()];

    /// <summary>Draws enemies to a point, no longer than the skill goes on.</summary>
    /// <param name="room">How near to the point they stop.</param>
    /// <param name="way">All of them go that way instead of straight to the point.</param>
    protected void Haul(
        List<ActorBase> enemies, Vector3 goal, float room, float seconds = float.PositiveInfinity, float speed = 20, Vector3? way = null)
    {
        hauled.Clear();
        hauled.AddRange(enemies.Select(static enemy => new PlacedActor(enemy)));
        (haulGoal, haulRoom, haulEnd, haulSpeed, haulWay) = (goal, room, Now + seconds, speed, way);
    }

    private void DrawAlong()
    {
        const float Lost = 10;
        if (Now > haulEnd || !Battle.IsDecidedHere)
            return;
        foreach (var one in hauled)
        {
            if (one.Actor is not { mType: not ActorType.AT_Wreck } enemy)
                continue;
            var way = haulGoal - enemy.Object.Position;
            if (way.Length() <= haulRoom || way.Length() >= Lost)
                continue;
            enemy.mController?.MoveAt((haulWay ?? way.Unit()) * haulSpeed);
            enemy.LookAtTarget(Object.Position);
        }
    }
}
