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

    private readonly ushort[] mPrefixCode = new ushort[MaxValue];
    private readonly byte[] mAppendChar = new byte[MaxValue];
    private readonly bool[] mUsed = new bool[MaxValue];
    private int mNextCode = MinCode;

    // For decoding: the text of an entry in chunks of eight bytes. An entry holds its last, maybe unfinished chunk and
    // the entry that ends with the chunk before.
    private readonly byte[] firstChar = new byte[MaxValue];
    private readonly ushort[] length = new ushort[MaxValue];
    private readonly ulong[] lastChunk = new ulong[MaxValue];
    private readonly ushort[] chunkBefore = new ushort[MaxValue];

    // Only for encoding: the entry that stands for another one and a further byte.
    private Dictionary<int, int>? longer;

    public Compress()
    {
        for (int c = 0; c <= byte.MaxValue; c++)
        {
            firstChar[c] = mAppendChar[c] = (byte)c;
            length[c] = 1;
            lastChunk[c] = (ulong)c;
        }
    }

    /// <summary>
    /// Decodes one message and returns its length, or -1 when <paramref name="src"/> is no message of this connection.
    /// <paramref name="dst"/> grows as needed.
    /// </summary>
    public int decompress(ReadOnlySpan<byte> src, ref byte[] dst)
    {
        int written = 0;
        int previous = None;
        for (int position = 0; ; position++)
        {
            int code = inputCode(src, position);
            if (code == MaxValue)
                return written;
            if (code == None)
                return -1;
            if (previous != None)
                AddEntry(previous, firstChar[code == mNextCode ? previous : code]);
            if (code >= mNextCode || code == MinCode - 1)
                return -1;

            int end = written + length[code];
            if (end > MaxMessage)
                return -1;
            if (end + Chunk > dst.Length)
                Array.Resize(ref dst, Math.Max(end + Chunk, dst.Length * 2));
            decodeString(dst.AsSpan(written), code);
            written = end;
            mUsed[code] = true;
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
        int position = 0;
        int text = src[0];
        foreach (byte next in src[1..])
        {
            if (longer.TryGetValue(text << 8 | next, out int code))
            {
                text = code;
                continue;
            }
            mUsed[text] = true;
            if (!outputCode(dst, position++, text))
                return -1;
            if (mNextCode > MaxCode)
                rebuildDictTable();
            else
                AddEntry(text, next);
            text = next;
        }
        mUsed[text] = true;
        if (!outputCode(dst, position++, text) || !outputCode(dst, position++, MaxValue))
            return -1;
        if (mNextCode > MaxCode)
            rebuildDictTable();
        int bytes = (position + 1) * 3 / 2;
        if (bytes > dst.Length)
            return -1;
        dst[bytes - 1] = 0;
        return bytes;
    }

    private static int inputCode(ReadOnlySpan<byte> src, int position)
    {
        int start = position * 3 / 2;
        if (start + 1 >= src.Length)
            return None;
        return position % 2 == 0
            ? src[start] << 4 | src[start + 1] >> 4
            : (src[start] & 15) << 8 | src[start + 1];
    }

    private static bool outputCode(Span<byte> dst, int position, int code)
    {
        int start = position * 3 / 2;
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
        for (int start = (length[code] - 1) & -Chunk; start >= 0; start -= Chunk)
        {
            BinaryPrimitives.WriteUInt64LittleEndian(dst[start..], lastChunk[code]);
            code = chunkBefore[code];
        }
    }

    private void AddEntry(int prefix, byte last)
    {
        int code = mNextCode++;
        mPrefixCode[code] = (ushort)prefix;
        mAppendChar[code] = last;
        longer?.Add(prefix << 8 | last, code);

        int inChunk = length[prefix] % Chunk;
        firstChar[code] = firstChar[prefix];
        length[code] = (ushort)(length[prefix] + 1);
        lastChunk[code] = inChunk == 0 ? last : lastChunk[prefix] | (ulong)last << 8 * inChunk;
        chunkBefore[code] = inChunk == 0 ? (ushort)prefix : chunkBefore[prefix];
    }

    /// <summary>
    /// Numbers the used entries anew, in their old order. When all were used the dictionary stays full; then both
    /// sides do the same again after the next code.
    /// </summary>
    private void rebuildDictTable()
    {
        for (int code = MaxCode; code >= MinCode; code--)
        {
            if (mUsed[code])
                mUsed[mPrefixCode[code]] = true;
        }

        Span<ushort> renumbered = stackalloc ushort[MaxValue];
        for (int code = 0; code <= byte.MaxValue; code++)
            renumbered[code] = (ushort)code;
        longer?.Clear();
        mNextCode = MinCode;
        for (int code = MinCode; code <= MaxCode; code++)
        {
            if (!mUsed[code])
                continue;
            renumbered[code] = (ushort)mNextCode;
            AddEntry(renumbered[mPrefixCode[code]], mAppendChar[code]);
        }
        Array.Clear(mUsed);
    }
}
