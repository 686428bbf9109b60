namespace Content;

/// <summary>Brings every sound to the loudness that was meant for it, as ears weigh it, and keeps peaks soft.</summary>
public static class Mastering
{
    private const float Ceiling = 0.84f;

    /// <summary>The loudness in decibels: of the loudest 0.4 seconds for a short sound, of all that is no pause for a long one.</summary>
    public static float Loudness(Recording recording)
    {
        const int window = Recording.Rate * 2 / 5;
        var powers = new double[Math.Max(1, recording.Length * 4 / window)];
        foreach (var channel in recording.Channels)
        {
            var weighted = Weigh(channel);
            for (var block = 0; block < powers.Length; block++)
            {
                var start = block * window / 4;
                for (var i = start; i < Math.Min(start + window, weighted.Length); i++)
                    powers[block] += weighted[i] * weighted[i] / window;
            }
        }

        var loudest = powers.Max();
        if (recording.Length > Recording.Rate * 5)
        {
            var mean = powers.Where(p => p > 1e-7).DefaultIfEmpty(1e-7).Average();
            loudest = powers.Where(p => p > mean / 10).DefaultIfEmpty(mean).Average();
        }

        return (float)(-0.691 + 10 * Math.Log10(Math.Max(1e-10, loudest)));
    }

    /// <param name="loops">The sound goes on from its end to its start.</param>
    public static void Finish(Recording recording, float loudness, bool loops)
    {
        foreach (var channel in recording.Channels)
            Center(channel, loops);
        // Soft peaks take a little away, so the second round makes up for it.
        for (var round = 0; round < 2; round++)
        {
            recording.Amplify(MathF.Pow(10, (loudness - Loudness(recording)) / 20));
            foreach (var channel in recording.Channels)
            {
                for (var i = 0; i < channel.Length; i++)
                    channel[i] = Soften(channel[i]);
            }
        }
    }

    /// <summary>Takes away what is too slow to be heard and only uses up room.</summary>
    private static void Center(float[] samples, bool loops)
    {
        var middle = 0f;
        for (var i = loops ? -samples.Length : 0; i < samples.Length; i++)
        {
            var sample = samples[i < 0 ? i + samples.Length : i];
            middle += 0.003f * (sample - middle);
            if (i >= 0)
                samples[i] = sample - middle;
        }
    }

    /// <summary>Leaves quiet samples as they are and bends loud ones below the ceiling.</summary>
    private static float Soften(float sample)
    {
        const float knee = 0.6f;
        var size = MathF.Abs(sample);
        return size <= knee ? sample : MathF.Sign(sample) * (knee + (Ceiling - knee) * MathF.Tanh((size - knee) / (Ceiling - knee)));
    }

    /// <summary>Ears hear less of low tones and more of high ones.</summary>
    private static float[] Weigh(float[] samples)
    {
        var result = new float[samples.Length];
        var (slow, low, bright) = (0f, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            slow += 0.0086f * (samples[i] - slow);
            low += 0.0086f * (samples[i] - slow - low);
            var rest = samples[i] - slow - low;
            bright += 0.19f * (rest - bright);
            result[i] = rest + 0.58f * (rest - bright);
        }

        return result;
    }
}
