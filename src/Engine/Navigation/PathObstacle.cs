using System.Numerics;

namespace Engine;

/// <summary>A box that paths lead around. It stops nobody by itself: a collider does that.</summary>
public sealed class PathObstacle : Component
{
    private readonly BoxCollider shape = new();

    /// <summary>The middle of the box, as seen from the object.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    internal BoxCollider Shape
    {
        get
        {
            shape.Center = Center;
            shape.Size = Size;
            return shape;
        }
    }

    protected internal override void OnEnable() => Runtime.Single<Navigation>().Obstacles.Add(this);

    protected internal override void OnDisable() => Runtime.Single<Navigation>().Obstacles.Remove(this);
}
