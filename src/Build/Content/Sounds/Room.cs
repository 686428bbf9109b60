/*
 * Adds an echo to each channel in place. Eight Combs read the dry channel side by side and sum
 * into one buffer, then four Passes blur that buffer one after another, and only then is it mixed
 * in.
 */
namespace Content;

/// <summary>The echo of a room: many short ones that run into each other.</summary>
public static class Room
{
    private static readonly int[] Combs = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
    private static readonly int[] Passes = [556, 441, 341, 225];

    /// <param name="size">From 0, a chamber, to 1, a hall.</param>
    /// <param name="loops">Lets the echo of the end sound on at the start.</param>
    public static void Add(Recording recording, float share, float size, bool loops)
    {
        var side = 0;
        foreach (var channel in recording.Channels)
        {
            var echo = new float[channel.Length];
            // The feedback runs from 0.72 to 0.97; it must stay below 1 for the echo to die away.
            foreach (var length in Combs)
                Comb(channel, echo, length + side, 0.72f + 0.25f * size, loops);
            foreach (var length in Passes)
                Pass(echo, length + side, loops);
            for (var i = 0; i < channel.Length; i++)
                channel[i] = channel[i] * (1 - share * 0.4f) + echo[i] * share * 0.12f;
            // Longer delays on the second channel make its echo differ from the first.
            side += 23;
        }
    }

    private static void Comb(float[] input, float[] output, int length, float feedback, bool loops)
    {
        var line = new float[length];
        var (at, soft) = (0, 0f);
        // For a loop, round 0 only fills the delay line, so round 1 starts with the echo of the
        // end.
        for (var round = loops ? 0 : 1; round < 2; round++)
        {
            for (var i = 0; i < input.Length; i++)
            {
                var sample = line[at];
                // Smoothing inside the feedback dulls the echo more with each trip.
                soft = sample * 0.75f + soft * 0.25f;
                line[at] = input[i] + soft * feedback;
                at = (at + 1) % length;
                if (round == 1)
                    output[i] += sample;
            }
        }
    }

    private static void Pass(float[] samples, int length, bool loops)
    {
        var line = new float[length];
        var at = 0;
        // A loop warms up on at most its last second. Nothing is written while the index is
        // negative, so those samples are still unchanged when their turn comes.
        for (var i = loops ? -Math.Min(samples.Length, Recording.Rate) : 0; i < samples.Length; i++)
        {
            var input = samples[i < 0 ? i + samples.Length : i];
            var delayed = line[at];
            line[at] = input + delayed * 0.5f;
            at = (at + 1) % length;
            if (i >= 0)
                samples[i] = delayed - input * 0.5f;
        }
    }
}
