using System.Numerics;

namespace Engine;

/// <summary>Turns its object as seen from its parent, by degrees around each axis.</summary>
public sealed class TweenRotation : ValueTween<Vector3>
{
    public Vector3 rotation
    {
        get => Object.LocalDegrees;
        set => Object.LocalDegrees = value;
    }

    protected override Vector3 Current
    {
        get => rotation;
        set => rotation = value;
    }

    public static TweenRotation Begin(SceneObject obj, float duration, Vector3 degrees) =>
        Begin<TweenRotation>(obj, duration, degrees);

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
