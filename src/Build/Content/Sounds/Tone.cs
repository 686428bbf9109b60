namespace Content;

/// <summary>The bare wave of a voice, sample by sample.</summary>
/// <param name="noise">How much breath is mixed in.</param>
public struct Tone(Wave wave, int seed, float noise)
{
    private readonly Random random = new(seed);
    private readonly float[]? text = wave == Wave.Pluck ? new float[2048] : null;
    private float phase;
    private float ringPhase;
    private int written = -1;
    private float last;

    /// <param name="ratio">How much faster than the tone another wave bends it, as in bells.</param>
    public float Next(float frequency, float ratio, float strength)
    {
        var step = frequency / Recording.Rate;
        if (text is not null)
            return Pluck(step);
        ringPhase += step * ratio;
        ringPhase -= MathF.Floor(ringPhase);
        phase += step;
        phase -= MathF.Floor(phase);
        var place = strength > 0 ? phase + strength * MathF.Sin(MathF.Tau * ringPhase) / MathF.Tau : phase;
        place -= MathF.Floor(place);
        var sample = wave switch
        {
            Wave.Sine => MathF.Sin(MathF.Tau * place),
            Wave.Triangle => 1 - 4 * MathF.Abs(place - 0.5f),
            Wave.Square => (place < 0.5f ? 0.6f : -0.6f) + 0.6f * (Round(place, step) - Round((place + 0.5f) % 1, step)),
            Wave.Saw => (2 * place - 1 - Round(place, step)) * 0.7f,
            _ => random.NextSingle() * 2 - 1,
        };
        return noise > 0 ? sample * (1 - noise) + (random.NextSingle() * 2 - 1) * noise : sample;
    }

    /// <summary>Rounds the jump of a wave, which would otherwise sound of glass.</summary>
    private static float Round(float place, float step)
    {
        if (place < step)
        {
            var t = place / step;
            return t + t - t * t - 1;
        }

        if (place > 1 - step)
        {
            var t = (place - 1) / step;
            return t * t + t + t + 1;
        }

        return 0;
    }

    /// <summary>A string: noise that runs in a loop as long as the wave and grows softer each time.</summary>
    private float Pluck(float step)
    {
        var loop = text!;
        var length = Math.Clamp(1 / step - 0.5f, 2, loop.Length - 2);
        if (written < 0)
            Strike(loop, (int)length);
        var from = written - length + loop.Length;
        var index = (int)from;
        var share = from - index;
        var sample = loop[index % loop.Length] * (1 - share) + loop[(index + 1) % loop.Length] * share;
        loop[written] = 0.998f * (0.5f * sample + 0.5f * last);
        last = sample;
        written = (written + 1) % loop.Length;
        return sample * 2.2f;
    }

    private void Strike(float[] loop, int length)
    {
        var wave = loop.AsSpan(loop.Length - length - 1);
        var (soft, sum) = (0f, 0f);
        foreach (ref var sample in wave)
            sum += sample = soft += 0.45f * (random.NextSingle() * 2 - 1 - soft);

        // Whatever is not around zero would ring on as a push without a tone.
        foreach (ref var sample in wave)
            sample -= sum / wave.Length;
        written = 0;
    }
}
