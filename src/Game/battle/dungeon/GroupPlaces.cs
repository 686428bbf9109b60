using System.Numerics;

namespace Game;

/// <summary>
/// Deals out the places of a monster group. When all are taken it begins anew, a little to the side each time, so that
/// nobody stands in somebody else.
/// </summary>
/// <param name="first">Where the group goes on that was begun before.</param>
internal struct GroupPlaces(DungeonManager map, int group, int first = 0)
{
    private const float Aside = 0.2f;

    private int next = first;
    private Vector3 position;
    private Vector3 rotation;

    public (Vector3 Position, Vector3 Rotation) Next()
    {
        if (map.mMonsterPoints.GetValueOrDefault(group) is { Count: > 0 } points)
        {
            if (!points.ContainsKey(next))
                next = 0;
            var index = points.ContainsKey(next) ? next : points.Keys.First();
            (position, rotation) = (points[index], map.mMonsterRotations[group][index]);
        }

        position.X -= Aside * next++;
        return (position, rotation);
    }
}
