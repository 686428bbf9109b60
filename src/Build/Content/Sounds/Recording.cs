/*
 * Holds two arrays of equal length that voices mix into and later steps change in place. Samples
 * may pass 1 while tones add up, as nothing is clipped here.
 */
namespace Content;

/// <summary>Sound on two channels, each sample from -1 to 1.</summary>
public sealed class Recording(int length)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => Left.Length;

    /// <summary>
    /// These are the arrays themselves, not copies, so writing to them changes the recording.
    /// </summary>
    public IEnumerable<float[]> Channels => [Left, Right];

    /// <param name="pan">From -1, left, to 1, right.</param>
    public void Add(int at, float sample, float pan)
    {
        // The middle leaves both sides at full strength; a pan of 0.5 halves the left and keeps
        // the right.
        Left[at] += sample * MathF.Min(1, 1 - pan);
        Right[at] += sample * MathF.Min(1, 1 + pan);
    }

    public void Amplify(float factor)
    {
        foreach (var channel in Channels)
        {
            for (var i = 0; i < channel.Length; i++)
                channel[i] *= factor;
        }
    }

    /// <summary>Leaves off the end that no one hears.</summary>
    public Recording Trimmed()
    {
        const float silence = 0.0015f;
        const int fade = Rate / 50;
        var end = Length;
        // Both channels must be quiet. The fade then gets up to 882 samples of the quiet end back,
        // so it rarely touches what can be heard.
        while (end > fade && MathF.Abs(Left[end - 1]) < silence && MathF.Abs(Right[end - 1]) < silence)
            end--;
        end = Math.Min(Length, end + fade);
        var result = new Recording(end);
        for (var i = 0; i < end; i++)
        {
            var share = MathF.Min(1, (end - i) / (float)fade);
            (result.Left[i], result.Right[i]) = (Left[i] * share, Right[i] * share);
        }

        return result;
    }
}
