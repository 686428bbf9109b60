using System.Buffers.Binary;

namespace Engine;

/// <summary>A sound or a piece of music: a name, a length and the file that a host plays.</summary>
/// <param name="Length">In seconds.</param>
/// <param name="File">A WAV or QOA file; empty for a clip that nobody hears, as in tests.</param>
public sealed record AudioClip(string Name, double Length, ReadOnlyMemory<byte> File = default)
{
    /// <summary>Reads the length from the head of a file.</summary>
    /// <returns>None when it is neither a WAV nor a QOA file.</returns>
    public static AudioClip? Read(string name, byte[] file) => LengthOf(file) is { } length ? new AudioClip(name, length, file) : null;

    private static double? LengthOf(ReadOnlySpan<byte> file)
    {
        if (file.Length >= 16 && file.StartsWith("qoaf"u8))
        {
            var rate = BinaryPrimitives.ReadUInt32BigEndian(file[8..]) & 0xffffff;
            return rate > 0 ? (double)BinaryPrimitives.ReadUInt32BigEndian(file[4..]) / rate : null;
        }

        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            return null;
        var bytesPerSecond = 0u;
        for (var at = 12L; at + 8 <= file.Length;)
        {
            var part = file[(int)at..];
            var size = BinaryPrimitives.ReadUInt32LittleEndian(part[4..]);
            if (part.StartsWith("fmt "u8) && part.Length >= 20)
                bytesPerSecond = BinaryPrimitives.ReadUInt32LittleEndian(part[16..]);
            else if (part.StartsWith("data"u8))
                return bytesPerSecond > 0 ? (double)Math.Min(size, (uint)part.Length - 8) / bytesPerSecond : null;
            at += 8L + size + (size & 1);
        }

        return null;
    }
}
