/*
 * Moves the fill amount of an object's image between two numbers.
 */
namespace Engine;

/// <summary>Fills the image of its object; without an image it moves nothing.</summary>
public sealed class TweenImageProcess : ValueTween<float>
{
    /// <summary>
    /// Both ends start at 1, so a tween whose ends are not set gives a full image.
    /// </summary>
    public TweenImageProcess() => from = to = 1;

    public float process
    {
        get => Get<Image>()?.FillAmount ?? 0;
        set
        {
            if (Get<Image>() is { } image)
                image.FillAmount = value;
        }
    }

    protected override float Current
    {
        get => process;
        set => process = value;
    }

    public static TweenImageProcess Begin(SceneObject obj, float duration, float pro) =>
        Begin<TweenImageProcess>(obj, duration, pro);

    protected override float Between(float factor) => from + (to - from) * factor;
}
