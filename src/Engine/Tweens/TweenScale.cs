/*
 * Animates an object's local scale, from the one it has when Begin is called to the one given.
 */
using System.Numerics;

namespace Engine;

/// <summary>Scales its object.</summary>
public sealed class TweenScale : ValueTween<Vector3>
{
    /// <summary>
    /// Without this both ends would default to zero, and a tween not set up by Begin would shrink
    /// its object to nothing.
    /// </summary>
    public TweenScale() => from = to = Vector3.One;

    public Vector3 scale
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    protected override Vector3 Current
    {
        get => scale;
        set => scale = value;
    }

    public static TweenScale Begin(SceneObject obj, float duration, Vector3 scale) =>
        Begin<TweenScale>(obj, duration, scale);

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
