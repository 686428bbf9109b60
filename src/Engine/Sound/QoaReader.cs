using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// Unpacks music in the "Quite OK Audio" format while it plays. A slice holds twenty samples of one channel, each as its
/// distance from what the four before it let expect.
/// </summary>
public sealed class QoaReader
{
    private const int FirstFrame = 8;
    private const int HeadLength = 8;
    private const int SliceLength = 20;

    private static readonly int[] steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
    private static readonly float[] levels = [0.75f, -0.75f, 2.5f, -2.5f, 4.5f, -4.5f, 7, -7];

    private static readonly int[][] distances =
        [.. steps.Select(s => levels.Select(l => (int)MathF.Round(s * l, MidpointRounding.AwayFromZero)).ToArray())];

    private readonly ReadOnlyMemory<byte> file;
    private short[] unpacked = [];
    private int next;
    private int end;
    private int place = FirstFrame;

    /// <param name="file">A file whose head <see cref="AudioClip.Read"/> understood.</param>
    public QoaReader(ReadOnlyMemory<byte> file)
    {
        this.file = file;
        Channels = Math.Max(1, (int)file.Span[FirstFrame]);
        Rate = BinaryPrimitives.ReadInt32BigEndian(file.Span[FirstFrame..]) & 0xffffff;
    }

    public int Channels { get; }

    /// <summary>Samples a second.</summary>
    public int Rate { get; }

    /// <summary>Unpacks what comes next, the channels in turns.</summary>
    /// <param name="loops">Goes on from the start when the music is over.</param>
    /// <returns>How many samples there were. Only at the end are they fewer than there is room for.</returns>
    public int Read(Span<short> samples, bool loops = false)
    {
        var filled = 0;
        while (filled < samples.Length)
        {
            if (next == end && !TryUnpack())
            {
                // Where even the first part is damaged there is nothing to go on with.
                if (!loops || place == FirstFrame)
                    break;
                place = FirstFrame;
                continue;
            }

            var count = Math.Min(end - next, samples.Length - filled);
            unpacked.AsSpan(next, count).CopyTo(samples[filled..]);
            next += count;
            filled += count;
        }

        return filled;
    }

    /// <returns>False at the end, and where the file is damaged.</returns>
    private bool TryUnpack()
    {
        var frame = file.Span[place..];
        if (frame.Length < HeadLength)
            return false;
        var length = BinaryPrimitives.ReadUInt16BigEndian(frame[4..]);
        var size = HeadLength + Channels * (16 + 8 * ((length + SliceLength - 1) / SliceLength));
        if (frame[0] != Channels || length == 0 || size > frame.Length)
            return false;
        (next, end) = (0, length * Channels);
        if (unpacked.Length < end)
            unpacked = new short[end];
        for (var channel = 0; channel < Channels; channel++)
            Unpack(frame, length, channel);
        place += size;
        return true;
    }

    private void Unpack(ReadOnlySpan<byte> frame, int length, int channel)
    {
        Span<int> last = stackalloc int[4];
        Span<int> weights = stackalloc int[4];
        for (var i = 0; i < 4; i++)
        {
            last[i] = BinaryPrimitives.ReadInt16BigEndian(frame[(HeadLength + 16 * channel + 2 * i)..]);
            weights[i] = BinaryPrimitives.ReadInt16BigEndian(frame[(HeadLength + 16 * channel + 8 + 2 * i)..]);
        }

        var slices = frame[(HeadLength + 16 * Channels)..];
        for (var i = 0; i < length; i++)
        {
            var slice = BinaryPrimitives.ReadUInt64BigEndian(slices[(8 * (i / SliceLength * Channels + channel))..]);
            var distance = distances[slice >> 60][slice >> 57 - 3 * (i % SliceLength) & 7];
            var expected = last[0] * weights[0] + last[1] * weights[1] + last[2] * weights[2] + last[3] * weights[3] >> 13;
            var sample = Math.Clamp(expected + distance, short.MinValue, short.MaxValue);
            for (var k = 0; k < 4; k++)
                weights[k] += last[k] < 0 ? -(distance >> 4) : distance >> 4;
            (last[0], last[1], last[2], last[3]) = (last[1], last[2], last[3], sample);
            unpacked[i * Channels + channel] = (short)sample;
        }
    }
}
