/*
 * Moves the colour of an object's graphic, or else of its renderer, between two colours.
 */
namespace Engine;

/// <summary>Colours the graphic of its object, or its model when it has none.</summary>
public sealed class TweenColor : ValueTween<Color>
{
    public TweenColor() => from = to = Color.White;

    public Color color
    {
        get => Object.Rect?.Graphic?.Color ?? Get<Renderer>()?.DrawnLook.Color ?? Color.White;
        // Replaces the whole colour with its alpha, so a TweenAlpha running on the same graphic
        // without a Fade would be overwritten.
        set
        {
            if (Object.Rect?.Graphic is { } graphic)
                graphic.Color = value;
            else if (Get<Renderer>() is { } renderer)
                renderer.Look.Color = value;
        }
    }

    protected override Color Current
    {
        get => color;
        set => color = value;
    }

    public static TweenColor Begin(SceneObject obj, float duration, Color color) =>
        Begin<TweenColor>(obj, duration, color);

    protected override Color Between(float factor) => Color.Between(from, to, factor);
}
