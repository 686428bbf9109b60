/*
 * Filters one sample at a time from two remembered values, so each stream needs its own instance,
 * and Tune must come before Next: until then scale is 0 and only silence comes out.
 */
namespace Content;

/// <summary>Takes away what lies above a frequency, which may move.</summary>
public struct LowPass(float resonance)
{
    private readonly float damping = 2 - 1.9f * Math.Clamp(resonance, 0, 1);
    private float g;
    private float scale;
    private float band;
    private float low;

    public void Tune(float frequency)
    {
        // The limit of 20000 stays below half the rate, 22050, where the tangent has its pole.
        g = MathF.Tan(MathF.PI * Math.Clamp(frequency, 20, 20000) / Recording.Rate);
        scale = 1 / (1 + g * (g + damping));
    }

    public float Next(float sample)
    {
        var high = (sample - (damping + g) * band - low) * scale;
        var middle = g * high + band;
        var result = g * middle + low;
        band = g * high + middle;
        low = g * middle + result;
        return result;
    }
}
