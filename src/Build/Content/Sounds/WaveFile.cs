/*
 * Lays out a recording as a complete stereo WAV file in memory: a header of 44 bytes, then the
 * left and right sample of each frame in turn.
 */
namespace Content;

/// <summary>Writes recordings as WAV files of 16 bits.</summary>
public static class WaveFile
{
    public static byte[] Write(Recording recording)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        var size = recording.Length * 4;
        writer.Write("RIFF"u8);
        // The size counts what follows it: the 44 bytes of header less the first 8, and the
        // samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Recording.Rate);
        writer.Write(Recording.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (var i = 0; i < recording.Length; i++)
        {
            writer.Write(Whole(recording.Left[i]));
            writer.Write(Whole(recording.Right[i]));
        }

        return stream.ToArray();
    }

    /// <summary>
    /// Clamping keeps loud samples from wrapping round: 2 gives 65534, which becomes 32767.
    /// </summary>
    public static short Whole(float sample) => (short)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);
}
