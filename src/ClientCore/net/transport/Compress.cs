using System.Buffers.Binary;

namespace ClientCore;

/// <summary>
/// The compression of everything that servers send: LZW with codes of 12 bits, whose dictionary lives as long as the
/// connection. A full dictionary keeps the entries that were used since it was last full.
/// </summary>
/// <remarks>
/// One object serves one direction of one connection and must see every message, in order. After a failure both
/// sides no longer agree, so the connection has to end.
/// </remarks>
public sealed class Compress
{
    /// <summary>No message is longer than this when it is decompressed.</summary>
    public const int MaxMessage = (1 << 24) - 1;

    private const int MinCode = 257;
    private const int MaxCode = 4094;
    private const int MaxValue = 4095;
    private const int None = -1;
    private const int Chunk = sizeof(ulong);

    // Grows when it is used: most strangers who come to a server hear no more than a greeting.
    private Entry[] entries = new Entry[512];
    private readonly byte[] mUsed = new byte[MaxValue];
    private int mNextCode = MinCode;

    // Only for encoding: the entry that stands for another one and a further byte.
    private Dictionary<int, int>? longer;

    public Compress()
    {
        for (var c = 0; c <= byte.MaxValue; c++)
            entries[c] = new Entry { First = (byte)c, Last = (byte)c, Length = 1, LastChunk = (ulong)c };
    }

    /// <summary>
    /// Decodes one message and returns its length, or -1 when <paramref name="src"/> is no message of this connection.
    /// <paramref name="dst"/> grows as needed.
    /// </summary>
    public int decompress(ReadOnlySpan<byte> src, ref byte[] dst)
    {
        if (entries.Length < MaxValue)
            Array.Resize(ref entries, MaxValue);
        var written = 0;
        var previous = None;
        for (var position = 0; ; position++)
        {
            var code = inputCode(src, position);
            if (code == MaxValue)
                return written;
            if (code == None)
                return -1;
            if (previous != None)
                AddEntry(previous, entries[code == mNextCode ? previous : code].First);
            if (code >= mNextCode || code == MinCode - 1)
                return -1;

            var end = written + entries[code].Length;
            if (end > MaxMessage)
                return -1;
            if (end + Chunk > dst.Length)
                Array.Resize(ref dst, Math.Max(end + Chunk, dst.Length * 2));
            decodeString(dst.AsSpan(written), code);
            written = end;
            mUsed[code] = 1;
            previous = code;
            if (mNextCode > MaxCode)
            {
                rebuildDictTable();
                previous = None;
            }
        }
    }

    /// <summary>
    /// Encodes one message of at least one byte and returns the number of bytes written, or -1 when
    /// <paramref name="dst"/> is too small.
    /// </summary>
    public int compress(ReadOnlySpan<byte> src, Span<byte> dst)
    {
        longer ??= [];
        var position = 0;
        int text = src[0];
        foreach (var next in src[1..])
        {
            if (longer.TryGetValue(text << 8 | next, out var code))
            {
                text = code;
                continue;
            }
            mUsed[text] = 1;
            if (!outputCode(dst, position++, text))
                return -1;
            if (mNextCode > MaxCode)
                rebuildDictTable();
            else
                AddEntry(text, next);
            text = next;
        }
        mUsed[text] = 1;
        if (!outputCode(dst, position++, text) || !outputCode(dst, position++, MaxValue))
            return -1;
        if (mNextCode > MaxCode)
            rebuildDictTable();
        var bytes = (position + 1) * 3 / 2;
        if (bytes > dst.Length)
            return -1;
        dst[bytes - 1] = 0;
        return bytes;
    }

    private static int inputCode(ReadOnlySpan<byte> src, int position)
    {
        var start = position * 3 / 2;
        if (start + 1 >= src.Length)
            return None;
        return position % 2 == 0
            ? src[start] << 4 | src[start + 1] >> 4
            : (src[start] & 15) << 8 | src[start + 1];
    }

    private static bool outputCode(Span<byte> dst, int position, int code)
    {
        var start = position * 3 / 2;
        if (start + 1 >= dst.Length)
            return false;
        if (position % 2 == 0)
        {
            dst[start] = (byte)(code >> 4);
            dst[start + 1] = (byte)(code << 4);
        }
        else
        {
            dst[start] |= (byte)(code >> 8);
            dst[start + 1] = (byte)code;
        }
        return true;
    }

    /// <summary>Writes the text of an entry, and up to seven bytes behind it that the next text covers.</summary>
    private void decodeString(Span<byte> dst, int code)
    {
        for (var start = (entries[code].Length - 1) & -Chunk; start >= 0; start -= Chunk)
        {
            ref var entry = ref entries[code];
            BinaryPrimitives.WriteUInt64LittleEndian(dst[start..], entry.LastChunk);
            code = entry.ChunkBefore;
        }
    }

    private void AddEntry(int prefix, byte last)
    {
        var before = entries[prefix];
        var inChunk = before.Length % Chunk;
        var code = mNextCode++;
        if (code == entries.Length)
            Array.Resize(ref entries, MaxValue);
        entries[code] = new Entry
        {
            LastChunk = inChunk == 0 ? last : before.LastChunk | (ulong)last << 8 * inChunk,
            ChunkBefore = inChunk == 0 ? (ushort)prefix : before.ChunkBefore,
            Prefix = (ushort)prefix,
            Length = (ushort)(before.Length + 1),
            First = before.First,
            Last = last
        };
        longer?.Add(prefix << 8 | last, code);
    }

    /// <summary>
    /// Numbers the used entries anew, in their old order. When all were used the dictionary stays full; then both
    /// sides do the same again after the next code.
    /// </summary>
    private void rebuildDictTable()
    {
        for (var code = MaxCode; code >= MinCode; code--)
            mUsed[entries[code].Prefix] |= mUsed[code];

        Span<ushort> kept = stackalloc ushort[MaxValue];
        var count = 0;
        for (var code = MinCode; code <= MaxCode; code++)
        {
            kept[count] = (ushort)code;
            count += mUsed[code];
        }

        Span<ushort> renumbered = stackalloc ushort[MaxValue];
        for (var code = 0; code <= byte.MaxValue; code++)
            renumbered[code] = (ushort)code;
        longer?.Clear();
        mNextCode = MinCode;
        foreach (var code in kept[..count])
        {
            renumbered[code] = (ushort)mNextCode;
            AddEntry(renumbered[entries[code].Prefix], entries[code].Last);
        }
        Array.Clear(mUsed);
    }

    /// <summary>
    /// Stands for the text of another entry and one more byte. The text is kept in chunks of eight bytes: the last,
    /// maybe unfinished one here, those before in the entry that ends with them.
    /// </summary>
    private struct Entry
    {
        public ulong LastChunk;
        public ushort ChunkBefore;
        public ushort Prefix;
        public ushort Length;
        public byte First;
        public byte Last;
    }
}
