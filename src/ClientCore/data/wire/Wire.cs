using System.Buffers.Binary;
using System.Collections.ObjectModel;
using System.Runtime.CompilerServices;
using System.Text;

namespace ClientCore;

/// <summary>
/// A body being read or written, depending on how the wire was made. Every method handles one field in both
/// directions: it fills the field from the body, or appends the field's value. Numbers are little-endian.
/// </summary>
/// <remarks>
/// A value, text or count that does not fit its field is refused with a <see cref="WireException"/>, and so is
/// reading past the end. Counts and text lengths are separate calls, because many layouts hold them ahead of
/// what they count: <c>int n = w.Count8(Skills); … w.List(Skills, n);</c>
/// </remarks>
public sealed class Wire
{
    private byte[] buffer;
    private int end;

    /// <summary>A wire that writes to a growing buffer.</summary>
    public Wire() => buffer = new byte[64];

    /// <summary>A wire that reads a whole body.</summary>
    public Wire(byte[] body) : this(body, 0, body.Length)
    {
    }

    /// <summary>A wire that reads a part of a frame.</summary>
    public Wire(byte[] frame, int start, int length)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(start);
        ArgumentOutOfRangeException.ThrowIfNegative(length);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(length, frame.Length - start);
        buffer = frame;
        Position = start;
        end = start + length;
        Reading = true;
    }

    public delegate void Element<T>(Wire w, ref T value);

    public bool Reading { get; }

    public int Position { get; private set; }

    /// <summary>Whether a body being read has been consumed to its last byte.</summary>
    public bool AtEnd => Position == end;

    /// <summary>The number of bytes of a body that are still unread.</summary>
    public int Left => end - Position;

    /// <summary>The monsters that the body has told so far; its later records name them by their id alone.</summary>
    internal IReadOnlyDictionary<int, Card> Monsters { get; set; } = ReadOnlyDictionary<int, Card>.Empty;

    /// <summary>The bytes written so far; valid until the next write.</summary>
    public ReadOnlySpan<byte> Written => buffer.AsSpan(0, Position);

    /// <summary>The bytes of one record.</summary>
    public static byte[] BytesOf(IRecord record)
    {
        Wire w = new();
        record.Sync(w);
        return w.Written.ToArray();
    }

    public void Int32(ref int value)
    {
        var field = Take(4);
        if (Reading)
            value = BinaryPrimitives.ReadInt32LittleEndian(field);
        else
            BinaryPrimitives.WriteInt32LittleEndian(field, value);
    }

    public void UInt32(ref uint value)
    {
        var field = Take(4);
        if (Reading)
            value = BinaryPrimitives.ReadUInt32LittleEndian(field);
        else
            BinaryPrimitives.WriteUInt32LittleEndian(field, value);
    }

    public void Int64(ref long value)
    {
        var field = Take(8);
        if (Reading)
            value = BinaryPrimitives.ReadInt64LittleEndian(field);
        else
            BinaryPrimitives.WriteInt64LittleEndian(field, value);
    }

    public void Float(ref float value)
    {
        var field = Take(4);
        if (Reading)
            value = BinaryPrimitives.ReadSingleLittleEndian(field);
        else
            BinaryPrimitives.WriteSingleLittleEndian(field, value);
    }

    /// <summary>A place or a direction: three floats.</summary>
    public void Vector(ref float x, ref float y, ref float z)
    {
        Float(ref x);
        Float(ref y);
        Float(ref z);
    }

    /// <summary>Two bytes, -32,768 to 32,767.</summary>
    public void Int16(ref int value)
    {
        var field = Take(2);
        if (Reading)
            value = BinaryPrimitives.ReadInt16LittleEndian(field);
        else
            BinaryPrimitives.WriteInt16LittleEndian(field, (short)Fit(value, short.MinValue, short.MaxValue));
    }

    /// <summary>Two bytes, 0 to 65,535.</summary>
    public void UInt16(ref int value)
    {
        var field = Take(2);
        if (Reading)
            value = BinaryPrimitives.ReadUInt16LittleEndian(field);
        else
            BinaryPrimitives.WriteUInt16LittleEndian(field, (ushort)Fit(value, 0, ushort.MaxValue));
    }

    /// <summary>One byte, 0 to 255.</summary>
    public void Byte(ref int value)
    {
        var field = Take(1);
        if (Reading)
            value = field[0];
        else
            field[0] = (byte)Fit(value, 0, byte.MaxValue);
    }

    /// <summary>One byte, -128 to 127.</summary>
    public void SByte(ref int value)
    {
        var field = Take(1);
        if (Reading)
            value = (sbyte)field[0];
        else
            field[0] = (byte)Fit(value, sbyte.MinValue, sbyte.MaxValue);
    }

    /// <summary>One byte, true only when it is 1.</summary>
    public void Bool(ref bool value)
    {
        var field = Take(1);
        if (Reading)
            value = field[0] == 1;
        else
            field[0] = value ? (byte)1 : (byte)0;
    }

    /// <summary>One byte, true when it is anything but 0.</summary>
    public void BoolNonZero(ref bool value)
    {
        var field = Take(1);
        if (Reading)
            value = field[0] != 0;
        else
            field[0] = value ? (byte)1 : (byte)0;
    }

    /// <summary>An enumeration in one unsigned byte; -1 travels as 255 and arrives as 255.</summary>
    public void Enum8<T>(ref T value) where T : struct, Enum
    {
        var field = Take(1);
        if (Reading)
            AsInt(ref value) = field[0];
        else
            field[0] = (byte)AsInt(ref value);
    }

    /// <summary>An enumeration in one byte that can be negative, from -127 to 128; -1 arrives as -1.</summary>
    public void EnumS8<T>(ref T value) where T : struct, Enum
    {
        var field = Take(1);
        if (Reading)
            AsInt(ref value) = field[0] > 128 ? field[0] - 256 : field[0];
        else
            field[0] = (byte)AsInt(ref value);
    }

    /// <summary>An enumeration in four bytes.</summary>
    public void Enum32<T>(ref T value) where T : struct, Enum => Int32(ref AsInt(ref value));

    /// <summary>The one-byte count of a list or map that follows later.</summary>
    public int Count8<T>(ICollection<T>? items) => CountOrLength(items?.Count ?? 0, 1);

    /// <inheritdoc cref="Count8{T}"/>
    public int Count16<T>(ICollection<T>? items) => CountOrLength(items?.Count ?? 0, 2);

    /// <inheritdoc cref="Count8{T}"/>
    public int Count32<T>(ICollection<T>? items) => CountOrLength(items?.Count ?? 0, 4);

    /// <summary>The one-byte length of a text that follows later.</summary>
    public int Length8(string text) => CountOrLength(Reading ? 0 : Encoding.UTF8.GetByteCount(text), 1);

    /// <inheritdoc cref="Length8"/>
    public int Length16(string text) => CountOrLength(Reading ? 0 : Encoding.UTF8.GetByteCount(text), 2);

    /// <inheritdoc cref="Length8"/>
    public int Length32(string text) => CountOrLength(Reading ? 0 : Encoding.UTF8.GetByteCount(text), 4);

    /// <summary>A text whose length was handled before.</summary>
    public void Text(ref string text, int length)
    {
        var field = Take(length);
        if (Reading)
            text = Encoding.UTF8.GetString(field);
        else if (!Encoding.UTF8.TryGetBytes(text, field, out var written) || written != length)
            throw new WireException("The text is not the one whose length was written.");
    }

    /// <summary>A text directly behind its one-byte length.</summary>
    public void Text8(ref string text) => Text(ref text, Length8(text));

    /// <summary>A text directly behind its two-byte length.</summary>
    public void Text16(ref string text) => Text(ref text, Length16(text));

    /// <summary>A text directly behind its four-byte length.</summary>
    public void Text32(ref string text) => Text(ref text, Length32(text));

    /// <summary>A text in a field of fixed size, filled up with zeros.</summary>
    public void FixedText(ref string text, int size = 64)
    {
        if (!Reading && Encoding.UTF8.GetByteCount(text) > size)
            throw new WireException($"The text is longer than {size} bytes.");
        var field = Take(size);
        if (Reading)
            text = Encoding.UTF8.GetString(field).Replace("\0", "");
        else
            Encoding.UTF8.GetBytes(text, field);
    }

    /// <summary>Bytes whose number was handled before.</summary>
    public void Bytes(ref byte[] bytes, int count)
    {
        var field = Take(count);
        if (Reading)
            bytes = field.ToArray();
        else
            bytes.CopyTo(field);
    }

    /// <summary>Bytes that nobody reads; zeros when written.</summary>
    public void Skip(int count) => Take(count);

    /// <summary>A record that is always there.</summary>
    public void Record<T>(ref T record) where T : class, IRecord, new()
    {
        if (Reading)
            record = new T();
        record.Sync(this);
    }

    /// <summary>The presence byte of a record that may be missing; the record itself may follow later.</summary>
    public bool Has(IRecord? record)
    {
        var present = record is not null;
        Bool(ref present);
        return present;
    }

    /// <summary>A record that is there only when <paramref name="present"/> says so, else null.</summary>
    public void Record<T>(ref T? record, bool present) where T : class, IRecord, new()
    {
        if (!present)
        {
            if (Reading)
                record = null;
            return;
        }
        if (Reading)
            record = new T();
        (record ?? throw new WireException($"The {typeof(T).Name} is missing.")).Sync(this);
    }

    /// <summary>A list of records whose count was handled before.</summary>
    public void List<T>(List<T> items, int count) where T : class, IRecord, new() =>
        List(items, count, static (Wire w, ref T item) => w.Record(ref item));

    /// <summary>Some of many records behind their four-byte count; null, which travels as -1, ends them.</summary>
    public void Part<T>(ref List<T>? items) where T : class, IRecord, new()
    {
        var count = items?.Count ?? -1;
        Int32(ref count);
        if (Reading)
            items = count == -1 ? null : [];
        if (items is not null)
            List(items, count);
    }

    /// <summary>A list of plain numbers whose count was handled before.</summary>
    public void List(List<int> items, int count) =>
        List(items, count, static (Wire w, ref int item) => w.Int32(ref item));

    /// <summary>A list of anything else: <c>w.List(Names, n, (w, ref name) => w.Text8(ref name));</c></summary>
    public void List<T>(List<T> items, int count, Element<T> element)
    {
        if (!Reading)
        {
            CheckCount(items.Count, count);
            foreach (var item in items)
            {
                var value = item;
                element(this, ref value);
            }
            return;
        }
        items.Clear();
        for (var i = 0; i < count; i++)
        {
            T value = default!;
            element(this, ref value);
            items.Add(value);
        }
    }

    /// <summary>Records kept under one of their own fields; a later one replaces an earlier one of the same key.</summary>
    public void Map<TKey, T>(IDictionary<TKey, T> items, int count, Func<T, TKey> key) where T : class, IRecord, new()
    {
        if (!Reading)
        {
            CheckCount(items.Count, count);
            foreach (var item in items.Values)
                item.Sync(this);
            return;
        }
        items.Clear();
        for (var i = 0; i < count; i++)
        {
            T item = new();
            item.Sync(this);
            items[key(item)] = item;
        }
    }

    /// <summary>Pairs of key and value; a repeated key keeps its last value.</summary>
    public void Pairs<TKey, T>(IDictionary<TKey, T> items, int count, Element<TKey> key, Element<T> value)
    {
        if (!Reading)
        {
            CheckCount(items.Count, count);
            foreach ((var k, var v) in items)
            {
                (var k2, var v2) = (k, v);
                key(this, ref k2);
                value(this, ref v2);
            }
            return;
        }
        items.Clear();
        for (var i = 0; i < count; i++)
        {
            (TKey k, T v) = (default!, default!);
            key(this, ref k);
            value(this, ref v);
            items[k] = v;
        }
    }

    /// <summary>Two maps over the same keys that travel side by side: the key, then a value of each.</summary>
    public void Pairs<TKey, T1, T2>(IDictionary<TKey, T1> first, IDictionary<TKey, T2> second, int count,
        Element<TKey> key, Element<T1> value1, Element<T2> value2)
    {
        if (!Reading)
        {
            CheckCount(first.Count, count);
            CheckCount(second.Count, count);
            foreach ((var k, var v) in first)
            {
                if (!second.TryGetValue(k, out var v2))
                    throw new WireException($"Only one of two maps has the key {k}.");
                (var k1, var v1) = (k, v);
                key(this, ref k1);
                value1(this, ref v1);
                value2(this, ref v2);
            }
            return;
        }
        first.Clear();
        second.Clear();
        for (var i = 0; i < count; i++)
        {
            (TKey k, T1 v1, T2 v2) = (default!, default!, default!);
            key(this, ref k);
            value1(this, ref v1);
            value2(this, ref v2);
            first[k] = v1;
            second[k] = v2;
        }
    }

    private static ref int AsInt<T>(ref T value) where T : struct, Enum
    {
        if (Unsafe.SizeOf<T>() != sizeof(int))
            throw new NotSupportedException($"{typeof(T).Name} is not a 32-bit enumeration.");
        return ref Unsafe.As<T, int>(ref value);
    }

    private static int Fit(int value, int min, int max) => value >= min && value <= max
        ? value
        : throw new WireException($"{value} does not fit a field of {min} to {max}.");

    private static void CheckCount(int actual, int written)
    {
        if (actual != written)
            throw new WireException($"A list of {actual} follows a count of {written}.");
    }

    private int CountOrLength(int value, int width)
    {
        switch (width)
        {
            case 1:
                Byte(ref value);
                break;
            case 2:
                Int16(ref value);
                break;
            default:
                Int32(ref value);
                break;
        }
        return value;
    }

    private Span<byte> Take(int count)
    {
        if (count < 0)
            throw new WireException($"A length of {count} is impossible.");
        var start = Position;
        if (Reading)
        {
            if (count > end - start)
                throw new WireException($"The body ends {count - (end - start)} bytes too early.");
        }
        else if (count > buffer.Length - start)
        {
            Array.Resize(ref buffer, Math.Max(buffer.Length * 2, start + count));
        }
        Position = start + count;
        return buffer.AsSpan(start, count);
    }
}
