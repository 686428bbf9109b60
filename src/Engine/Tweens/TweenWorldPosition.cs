using System.Numerics;

namespace Engine;

/// <summary>Moves its object in the world.</summary>
public sealed class TweenWorldPosition : ValueTween<Vector3>
{
    /// <summary>1 for an axis that follows the tween, 0 for one that keeps the value it has.</summary>
    public Vector3 tweenMask { get; set; } = Vector3.One;

    public Vector3 position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    protected override Vector3 Current
    {
        get => position;
        set => position = value;
    }

    public static TweenWorldPosition Begin(SceneObject obj, float duration, Vector3 pos) =>
        Begin<TweenWorldPosition>(obj, duration, pos);

    protected override Vector3 Between(float factor) =>
        tweenMask * Vector3.Lerp(from, to, factor) + (Vector3.One - tweenMask) * Current;
}
