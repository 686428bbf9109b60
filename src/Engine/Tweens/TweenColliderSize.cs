/*
 * Moves the size of an object's box collider between two vectors; without a collider it reads zero
 * and writes nothing.
 */
using System.Numerics;

namespace Engine;

/// <summary>Changes the size of the box collider of its object.</summary>
public sealed class TweenColliderSize : ValueTween<Vector3>
{
    public Vector3 colliderSize
    {
        get => Get<BoxCollider>()?.Size ?? Vector3.Zero;
        set
        {
            if (Get<BoxCollider>() is { } box)
                box.Size = value;
        }
    }

    protected override Vector3 Current
    {
        get => colliderSize;
        set => colliderSize = value;
    }

    public static TweenColliderSize Begin(SceneObject obj, float duration, Vector3 size) =>
        Begin<TweenColliderSize>(obj, duration, size);

    /// <summary>
    /// Lerp does not clamp, so a factor above 1 goes beyond the end value.
    /// </summary>
    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
