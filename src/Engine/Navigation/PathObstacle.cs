using System.Numerics;

namespace Engine;

/// <summary>A box that paths lead around. It stops nobody by itself: a collider does that.</summary>
public sealed class PathObstacle : Component
{
    /// <summary>The middle of the box, as seen from the object.</summary>
    public Vector3 Center
    {
        get => Shape.Center;
        set => Shape.Center = value;
    }

    public Vector3 Size
    {
        get => Shape.Size;
        set => Shape.Size = value;
    }

    internal BoxCollider Shape { get; } = new();

    protected internal override void OnEnable() => Runtime.Single<Navigation>().Obstacles.Add(this);

    protected internal override void OnDisable() => Runtime.Single<Navigation>().Obstacles.Remove(this);
}
