using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Knows all colliders that are switched on. Searches see every pose as it is when they ask, also one that was set a
/// moment ago; contacts are found and told after each physics step.
/// </summary>
public sealed class Physics
{
    private readonly List<Collider> solids = [];
    private readonly List<Collider> triggers = [];
    private readonly List<CharacterController> walkers = [];
    private readonly List<Collider> obstacles = [];
    private readonly Contacts contacts = new();

    public Physics()
    {
        Runtime.Current.Stepped += () => contacts.Refresh(triggers, solids);
    }

    /// <summary>The layers whose solid colliders stop character controllers and paths. Units never stop each other.</summary>
    public int ObstacleMask { get; set; } = ~0;

    /// <summary>All character controllers that are switched on.</summary>
    internal List<CharacterController> Walkers => walkers;

    /// <summary>What stands in the way of character controllers, ground included, whatever its layer.</summary>
    internal List<Collider> Obstacles => obstacles;

    /// <summary>Grows whenever an obstacle comes or goes.</summary>
    internal int ObstacleChanges { get; private set; }

    /// <summary>
    /// Finds the objects on the layers of the mask whose solid colliders reach into a ball, each once, in ascending
    /// order of their ids.
    /// </summary>
    /// <param name="found">Is emptied first. Keep it for the next search to leave no garbage.</param>
    public void Overlap(Vector3 middle, float radius, int mask, List<SceneObject> found)
    {
        found.Clear();
        SceneObject? last = null;
        foreach (var collider in CollectionsMarshal.AsSpan(solids))
        {
            var obj = collider.Owner;
            if ((mask >> obj.Layer & 1) == 0)
                continue;
            collider.Place();
            if (!collider.Touches(middle, radius) || obj == last || collider.IsDestroyed)
                continue;
            found.Add(obj);
            last = obj;
        }
    }

    /// <summary>Finds the first solid collider on the layers of the mask that a ray meets.</summary>
    /// <param name="direction">Of any length but zero.</param>
    public bool Cast(Vector3 from, Vector3 direction, float length, int mask, out RayHit hit) =>
        Cast(solids, from, direction, length, mask, out hit);

    internal static bool Cast(
        List<Collider> among, Vector3 from, Vector3 direction, float length, int mask, out RayHit hit)
    {
        hit = default;
        direction = direction.Unit();
        if (direction == Vector3.Zero)
            return false;
        Collider? nearest = null;
        foreach (var collider in CollectionsMarshal.AsSpan(among))
        {
            if ((mask >> collider.Owner.Layer & 1) == 0 || collider.IsDestroyed)
                continue;
            collider.Place();
            var offset = collider.Middle - from;
            var along = Vector3.Dot(offset, direction);
            if (along < -collider.Reach || along - collider.Reach > length ||
                offset.LengthSquared() - along * along > collider.Reach * collider.Reach ||
                !collider.Meets(from, direction, length, out var distance, out var normal))
                continue;
            nearest = collider;
            length = distance;
            hit = new RayHit(collider.Owner, from + direction * distance, normal, distance);
        }

        return nearest is not null;
    }

    internal void Add(Collider collider)
    {
        if (collider.IsTrigger)
        {
            Insert(triggers, collider);
            return;
        }

        Insert(solids, collider);
        if (collider is CharacterController walker)
        {
            Insert(walkers, walker);
            return;
        }

        Insert(obstacles, collider);
        ObstacleChanges++;
    }

    internal void Remove(Collider collider)
    {
        triggers.Remove(collider);
        solids.Remove(collider);
        if (collider is CharacterController walker)
            walkers.Remove(walker);
        else if (obstacles.Remove(collider))
            ObstacleChanges++;
    }

    private static void Insert<T>(List<T> list, T collider) where T : Collider
    {
        var index = list.Count;
        while (index > 0 && list[index - 1].Owner.Id > collider.Owner.Id)
            index--;
        list.Insert(index, collider);
    }
}
