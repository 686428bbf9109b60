using System.Numerics;

namespace Engine;

/// <summary>Moves its rectangle on the canvas.</summary>
public sealed class TweenRectPosition : ValueTween<Vector2>
{
    /// <summary>1 for an axis that follows the tween, 0 for one that keeps the value it has.</summary>
    public Vector2 tweenMask { get; set; } = Vector2.One;

    public Vector2 position
    {
        get => Rect.Of(Object).Position;
        set => Rect.Of(Object).Position = value;
    }

    protected override Vector2 Current
    {
        get => position;
        set => position = value;
    }

    public static TweenRectPosition Begin(SceneObject obj, float duration, Vector2 pos) =>
        Begin<TweenRectPosition>(obj, duration, pos);

    protected override Vector2 Between(float factor) =>
        tweenMask * Vector2.Lerp(from, to, factor) + (Vector2.One - tweenMask) * Current;
}
