using System.Numerics;

namespace Engine;

/// <summary>
/// A shape that searches and rays find. A solid one stops character controllers; a trigger reports what enters it,
/// stays in it and leaves it to the components of both objects.
/// </summary>
public abstract class Collider : Component
{
    private int placedVersion = -1;
    private int placements;
    private int notedPlacements = -1;
    private Vector3 center;
    private bool isTrigger;

    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger == value)
                return;
            if (IsRunning)
                Runtime.Single<Physics>().Remove(this);
            isTrigger = value;
            notedPlacements = -1;
            if (IsRunning)
                Runtime.Single<Physics>().Add(this);
        }
    }

    /// <summary>The middle of the shape, as seen from the object.</summary>
    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            Reshape();
        }
    }

    /// <summary>The middle of the shape in the world, as of the last <see cref="Place()"/>.</summary>
    internal Vector3 Middle { get; private protected set; }

    /// <summary>The radius of a ball around <see cref="Middle"/> that holds the whole shape.</summary>
    internal float Reach { get; private protected set; }

    /// <summary>The object, for searches that ask for it very often.</summary>
    internal SceneObject Owner { get; private set; } = null!;

    /// <summary>True when it stood still, as it is, between the last two calls of <see cref="NoteRest"/>.</summary>
    internal bool Rests { get; private set; }

    /// <summary>Brings the shape to where its object is now.</summary>
    internal void Place()
    {
        if (Owner.PoseVersion != placedVersion)
            PlaceAnew();
    }

    /// <summary>Brings the shape to where its object is, and notes whether that is news.</summary>
    internal void NoteRest()
    {
        Place();
        Rests = placements == notedPlacements;
        notedPlacements = placements;
    }

    /// <summary>The point of the shape that is nearest to a point; the point itself when it lies inside.</summary>
    internal abstract Vector3 Nearest(Vector3 point);

    /// <summary>Finds where a ray enters the shape. A ray that begins inside does not meet it.</summary>
    /// <param name="direction">Of length one.</param>
    internal abstract bool Meets(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal);

    internal override void OnAttach() => Owner = Object;

    protected internal override void OnEnable()
    {
        notedPlacements = -1;
        Runtime.Single<Physics>().Add(this);
    }

    protected internal override void OnDisable() => Runtime.Single<Physics>().Remove(this);

    internal abstract void Place(in Pose pose);

    private void PlaceAnew()
    {
        Place(Owner.WorldPose);
        placedVersion = Owner.PoseVersion;
        placements++;
    }

    /// <summary>Forgets the placement after a change of the shape itself.</summary>
    private protected void Reshape() => placedVersion = -1;

    /// <summary>The point of the shape that is nearest to an upright line.</summary>
    /// <param name="onLine">Any point of the line; becomes its nearest one.</param>
    internal Vector3 NearestToLine(ref Vector3 onLine, float low, float high)
    {
        onLine.Y = Math.Clamp(Middle.Y, low, high);
        var nearest = Nearest(onLine);
        for (var i = 0; i < 3; i++)
        {
            onLine.Y = Math.Clamp(nearest.Y, low, high);
            nearest = Nearest(onLine);
        }

        return nearest;
    }

    internal bool Touches(Vector3 ballMiddle, float ballRadius)
    {
        var reach = ballRadius + Reach;
        return Vector3.DistanceSquared(ballMiddle, Middle) <= reach * reach &&
            Vector3.DistanceSquared(Nearest(ballMiddle), ballMiddle) <= ballRadius * ballRadius;
    }

    /// <summary>False when the two are too far apart to touch, whatever their shapes.</summary>
    internal bool IsNear(Collider other)
    {
        var reach = other.Reach + Reach;
        return Vector3.DistanceSquared(other.Middle, Middle) <= reach * reach;
    }

    internal bool Touches(Collider other)
    {
        if (!IsNear(other))
            return false;

        // Going back and forth between two rounded-out shapes ends at their nearest points.
        var mine = Nearest(other.Middle);
        for (var i = 0; i < 6; i++)
        {
            var theirs = other.Nearest(mine);
            if (Vector3.DistanceSquared(mine, theirs) < 1e-6f)
                return true;
            mine = Nearest(theirs);
        }

        return Vector3.DistanceSquared(mine, other.Nearest(mine)) < 1e-4f;
    }
}
