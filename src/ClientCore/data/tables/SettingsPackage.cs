using System.Buffers.Binary;

namespace ClientCore;

/// <summary>The file that brings all game tables: a frame around a package of texts, and as many bytes again.</summary>
public static class SettingsPackage
{
    private const uint Magic = 0xFDAFFDA4;

    public static byte[] Wrap(byte[] tables)
    {
        var file = new byte[12 + 2 * tables.Length];
        BinaryPrimitives.WriteUInt32LittleEndian(file, Magic);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), tables.Length);
        tables.CopyTo(file, 8);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(8 + tables.Length), tables.Length);
        return file;
    }

    /// <summary>The package of texts, or null when the file is no settings package or incomplete.</summary>
    public static byte[]? Unwrap(byte[] file)
    {
        if (file.Length < 12 || BinaryPrimitives.ReadUInt32LittleEndian(file) != Magic)
            return null;
        var length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(4));
        var second = (file.Length - 4) / 2 + 4;
        return length == second - 8 && BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(second)) == length
            ? file[8..second]
            : null;
    }
}
