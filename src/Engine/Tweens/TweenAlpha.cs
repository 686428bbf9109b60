/*
 * Moves the opacity of an object from one value to another, writing to the first of fade, graphic
 * and renderer that it finds.
 */
namespace Engine;

/// <summary>Fades its object: all below it when it has a <see cref="Fade"/>, else its graphic, else its model.</summary>
public sealed class TweenAlpha : ValueTween<float>
{
    public TweenAlpha() => from = to = 1;

    public float alpha
    {
        // Looks in the same order as the setter, so what is read is what will be changed; with
        // none of the three it gives 1.
        get => Get<Fade>() is { } fade ? fade.Alpha
            : Object.Rect?.Graphic is { } graphic ? graphic.Color.A
            : Get<Renderer>()?.DrawnLook.Color.A ?? 1;
        set
        {
            if (Get<Fade>() is { } fade)
                fade.Alpha = value;
            else if (Object.Rect?.Graphic is { } graphic)
                graphic.Color = graphic.Color.WithAlpha(value);
            else if (Get<Renderer>() is { } renderer)
                renderer.Look.Color = renderer.Look.Color.WithAlpha(value);
        }
    }

    protected override float Current
    {
        get => alpha;
        set => alpha = value;
    }

    public static TweenAlpha Begin(SceneObject obj, float duration, float alpha) =>
        Begin<TweenAlpha>(obj, duration, alpha);

    /// <summary>
    /// From 1 to 0 at a factor of 0.25 this gives 0.75.
    /// </summary>
    protected override float Between(float factor) => from + (to - from) * factor;
}
