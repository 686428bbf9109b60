/*
 * Packs a recording into frames of up to 5120 samples a channel, each with a header, the state of
 * every channel's predictor and then the slices. Encode picks the step size for each slice by
 * playing through all of them on copies of the channel's Expectation. The copy that wins becomes
 * the state for the next slice, so slices must be encoded in order. The predictor learns from the
 * rounded result a player will have, never from the true sample; otherwise the two would drift
 * apart.
 */
using System.Buffers.Binary;

namespace Content;

/// <summary>
/// Writes recordings in the "Quite OK Audio" format: a fifth of a WAV file's size, and quick to unpack while it plays.
/// A slice holds twenty samples of one channel, each as its distance from what the four before it let expect.
/// </summary>
public static class QoaFile
{
    private const int SliceLength = 20;
    private const int FrameLength = 256 * SliceLength;

    private static readonly int[] Steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
    private static readonly float[] Levels = [0.75f, -0.75f, 2.5f, -2.5f, 4.5f, -4.5f, 7, -7];

    /// <summary>The level for a distance of -8 to 8 steps.</summary>
    private static readonly int[] Nearest = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    /// <summary>
    /// Rounding away from zero is part of the format, and a player has to reach the same whole
    /// numbers: step 1 gives 1, -1, 3, -3, 5, -5, 7, -7.
    /// </summary>
    private static readonly int[][] Distances =
        [.. Steps.Select(s => Levels.Select(l => (int)MathF.Round(s * l, MidpointRounding.AwayFromZero)).ToArray())];

    public static byte[] Write(Recording recording)
    {
        short[][] channels = [.. recording.Channels.Select(c => c.Select(WaveFile.Whole).ToArray())];
        Expectation[] expected = [.. channels.Select(_ => new Expectation())];
        using var stream = new MemoryStream();
        stream.Write("qoaf"u8);
        Number(stream, 4, (ulong)recording.Length);
        for (var start = 0; start < recording.Length; start += FrameLength)
        {
            var length = Math.Min(FrameLength, recording.Length - start);
            // Rounds up, so a rest of 7 samples still gets a slice.
            var slices = (length + SliceLength - 1) / SliceLength;
            Number(stream, 1, (ulong)channels.Length);
            Number(stream, 3, Recording.Rate);
            Number(stream, 2, (ulong)length);
            // The size of the frame in bytes, header included: 8 + 2 * (16 + 8 * 256) = 4136 for a
            // full one on two channels.
            Number(stream, 2, (ulong)(8 + channels.Length * (16 + 8 * slices)));
            // The state has to be written before the slices are encoded, since encoding changes
            // it.
            foreach (var one in expected)
                one.Write(stream);
            for (var slice = start; slice < start + length; slice += SliceLength)
            {
                // Slices of the channels take turns: left, right, left, right.
                for (var c = 0; c < channels.Length; c++)
                    Number(stream, 8, Encode(channels[c].AsSpan(slice, Math.Min(SliceLength, start + length - slice)), ref expected[c]));
            }
        }

        return stream.ToArray();
    }

    /// <summary>Tries every step size and keeps the one that comes closest.</summary>
    private static ulong Encode(ReadOnlySpan<short> samples, ref Expectation expected)
    {
        var (best, least, after) = (0ul, long.MaxValue, expected);
        for (var scale = 0; scale < Steps.Length; scale++)
        {
            // Each step size must start from the same state, so it learns on a copy.
            var trial = expected.Copy();
            var (slice, error) = ((ulong)scale, 0L);
            foreach (var sample in samples)
            {
                var guess = trial.Next;
                // With step 7 and a sample 20 above the guess, 20 / 7 rounds to 3, Nearest gives
                // level 2, and the distance is 18, a miss of 2.
                var steps = (int)MathF.Round((sample - guess) / (float)Steps[scale], MidpointRounding.AwayFromZero);
                var level = Nearest[Math.Clamp(steps, -8, 8) + 8];
                var distance = Distances[scale][level];
                var result = Math.Clamp(guess + distance, short.MinValue, short.MaxValue);
                long miss = sample - result;
                error += miss * miss + trial.Unrest;
                // The error can't shrink again, so this step size has lost. The unfinished slice
                // is dropped, as it fails the test after the loop.
                if (error >= least)
                    break;
                trial.Learn(result, distance);
                slice = slice << 3 | (uint)level;
            }

            if (error < least)
                (best, least, after) = (slice, error, trial);
        }

        expected = after;
        // Four bits of step size and twenty levels of three bits fill 64. A shorter slice is moved
        // up so that its step size still lies in the top four bits: 7 samples move by 39.
        return best << 3 * (SliceLength - samples.Length);
    }

    /// <summary>
    /// Writes the lowest bytes of the value, highest first; whatever doesn't fit into the size is
    /// lost.
    /// </summary>
    private static void Number(Stream stream, int size, ulong value)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, value);
        stream.Write(bytes[^size..]);
    }

    /// <summary>What the last four samples let expect of the next; it learns from every miss.</summary>
    private sealed class Expectation
    {
        private readonly int[] last = new int[4];
        /// <summary>
        /// At first the guess is twice the last sample minus the one before, which carries on a
        /// straight line: 100, 110 lets expect 120.
        /// </summary>
        private readonly int[] weights = [0, 0, -(1 << 13), 1 << 14];

        public int Next
        {
            get
            {
                var sum = 0;
                for (var i = 0; i < 4; i++)
                    sum += last[i] * weights[i];
                return sum >> 13;
            }
        }

        /// <summary>Grows when the weights run away, which would be heard as a crack.</summary>
        public long Unrest
        {
            get
            {
                var sum = 0L;
                foreach (var weight in weights)
                    sum += (long)weight * weight;
                // The starting weights give 1280, well under the limit of 2303, and cost nothing.
                // Beyond it the cost grows with the square, which turns Encode towards other step
                // sizes.
                var over = (sum >> 18) - 0x8ff;
                return over > 0 ? over * over : 0;
            }
        }

        public Expectation Copy()
        {
            var copy = new Expectation();
            last.CopyTo(copy.last, 0);
            weights.CopyTo(copy.weights, 0);
            return copy;
        }

        public void Learn(int sample, int distance)
        {
            // Each weight moves towards the sign its sample had, so this must happen before the
            // samples shift along. Distances from 0 to 15 change nothing, while -1 already gives
            // -1.
            var change = distance >> 4;
            for (var i = 0; i < 4; i++)
                weights[i] += last[i] < 0 ? -change : change;
            (last[0], last[1], last[2], last[3]) = (last[1], last[2], last[3], sample);
        }

        public void Write(Stream stream)
        {
            // Negative values go out as two's complement in 16 bits.
            foreach (var value in last)
                Number(stream, 2, (ushort)value);
            foreach (var weight in weights)
                Number(stream, 2, (ushort)weight);
        }
    }
}
