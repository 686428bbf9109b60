/*
 * Animates an image's fill amount, from the present one when started by Begin, otherwise between
 * ends that both default to 1.
 */
namespace Engine;

/// <summary>Fills the image that its object must have.</summary>
public sealed class TweenSpriteProcess : ValueTween<float>
{
    public TweenSpriteProcess() => from = to = 1;

    /// <summary>
    /// Looked up at each access; Begin reads the present value, so a missing image throws there
    /// already.
    /// </summary>
    private Image Image => Get<Image>() ?? throw new InvalidOperationException($"{Object} has no image to fill.");

    public float process
    {
        get => Image.FillAmount;
        set => Image.FillAmount = value;
    }

    protected override float Current
    {
        get => process;
        set => process = value;
    }

    public static TweenSpriteProcess Begin(SceneObject obj, float duration, float pro) =>
        Begin<TweenSpriteProcess>(obj, duration, pro);

    protected override float Between(float factor) => from + (to - from) * factor;
}
