/*
 * Animates an object's local position: Begin takes the present position as the start through
 * Current, and each update writes the linear blend of both ends back through it.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves its object as seen from its parent.</summary>
public sealed class TweenPosition : ValueTween<Vector3>
{
    public Vector3 position
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    protected override Vector3 Current
    {
        get => position;
        set => position = value;
    }

    public static TweenPosition Begin(SceneObject obj, float duration, Vector3 pos) =>
        Begin<TweenPosition>(obj, duration, pos);

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
