/*
 * Read walks over the frames of a two-channel QOA file and hands each slice of up to 20 samples to
 * ReadSlice, which guesses a sample from the four before it and adds the stored distance. Each
 * frame brings fresh state, eight numbers for each channel, and ReadSlice changes it as it goes,
 * so the slices of a channel must be read in order.
 */
using System.Buffers.Binary;

namespace Content.Tests;

/// <summary>Unpacks music as players do, to see that they can.</summary>
public static class QoaReader
{
    private static readonly double[] Levels = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];

    public static short[][] Read(ReadOnlySpan<byte> file)
    {
        Assert.Equal("qoaf"u8.ToArray(), file[..4].ToArray());
        var length = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        short[][] channels = [new short[length], new short[length]];
        file = file[8..];
        for (var start = 0; start < length;)
        {
            var count = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
            var size = BinaryPrimitives.ReadUInt16BigEndian(file[6..]);
            var state = new int[16];
            for (var i = 0; i < 16; i++)
                state[i] = BinaryPrimitives.ReadInt16BigEndian(file[(8 + 2 * i)..]);
            // The slices start after 8 bytes of frame header and 16 numbers of two bytes, at 40.
            // The channels take turns, 8 bytes each.
            for (var (at, place) = (40, 0); at < size; at += 16, place += 20)
            {
                for (var c = 0; c < 2; c++)
                    ReadSlice(BinaryPrimitives.ReadUInt64BigEndian(file[(at + 8 * c)..]), state.AsSpan(8 * c, 8),
                        channels[c].AsSpan(start + place, Math.Min(20, count - place)));
            }

            start += count;
            file = file[size..];
        }

        return channels;
    }

    private static void ReadSlice(ulong slice, Span<int> state, Span<short> samples)
    {
        // The top four bits choose the step: 0 gives 1, and 1 gives 2 to the power of 2.75,
        // rounded to 7.
        var step = Math.Round(Math.Pow((slice >> 60) + 1, 2.75));
        for (var i = 0; i < samples.Length; i++)
        {
            // Three bits for each sample, from bit 57 down to bit 0 for the twentieth.
            var distance = (int)Math.Round(step * Levels[slice >> 57 - 3 * i & 7], MidpointRounding.AwayFromZero);
            var guess = 0;
            for (var k = 0; k < 4; k++)
                guess += state[k] * state[k + 4];
            samples[i] = (short)Math.Clamp((guess >> 13) + distance, short.MinValue, short.MaxValue);
            // The weights must learn from the old samples, before these move up by one.
            for (var k = 0; k < 4; k++)
                state[k + 4] += state[k] < 0 ? -(distance >> 4) : distance >> 4;
            state[1..4].CopyTo(state);
            state[3] = samples[i];
        }
    }
}
