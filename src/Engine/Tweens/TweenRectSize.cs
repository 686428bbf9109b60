using System.Numerics;

namespace Engine;

/// <summary>Changes the size of its rectangle.</summary>
public sealed class TweenRectSize : ValueTween<Vector2>
{
    /// <summary>1 for an axis that follows the tween, 0 for one that keeps the value it has.</summary>
    public Vector2 tweenMask { get; set; } = Vector2.One;

    public Vector2 size
    {
        get => Rect.Of(Object).SizeOffset;
        set => Rect.Of(Object).SizeOffset = value;
    }

    protected override Vector2 Current
    {
        get => size;
        set => size = value;
    }

    public static TweenRectSize Begin(SceneObject obj, float duration, Vector2 size) =>
        Begin<TweenRectSize>(obj, duration, size);

    protected override Vector2 Between(float factor) =>
        tweenMask * Vector2.Lerp(from, to, factor) + (Vector2.One - tweenMask) * Current;
}
