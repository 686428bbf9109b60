using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads the size of a picture from the beginning of its file, without its pixels.</summary>
internal static class PictureFile
{
    /// <returns>None when it is neither a PNG nor a JPEG file.</returns>
    public static (int Width, int Height)? SizeOf(ReadOnlySpan<byte> file)
    {
        if (file.Length >= 24 && file.StartsWith((ReadOnlySpan<byte>)[0x89, (byte)'P', (byte)'N', (byte)'G']))
            return Size(BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));
        if (!file.StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8]))
            return null;

        // A JPEG file is a row of segments; the one that begins a frame tells its size.
        for (var at = 2; at + 9 <= file.Length && file[at] == 0xff;)
        {
            var kind = file[at + 1];
            if (kind == 0xff)
            {
                at++;
                continue;
            }

            if (kind is >= 0xc0 and <= 0xcf and not (0xc4 or 0xc8 or 0xcc))
                return Size(BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
        }

        return null;
    }

    private static (int, int)? Size(int width, int height) => width > 0 && height > 0 ? (width, height) : null;
}
