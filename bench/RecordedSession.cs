/*
 * Builds a reproducible session of random replies, both compressed and plain, for the decoding
 * benchmark. The constructor first finds out which kinds of reply can be written and read back,
 * then draws from those until enough messages are there. Frame creates a reply and has Fill set
 * its public fields by reflection; Fill and Value call each other for nested records, and the
 * depth keeps that finite. All draws come from one seeded generator, so a change in their order
 * changes the whole session.
 */
using System.Collections;
using System.Reflection;
using ClientCore;

namespace Bench;

/// <summary>What a server sends in a long session: every kind of reply, again and again, with changing content.</summary>
public sealed class RecordedSession
{
    private static readonly string[] Words =
        ["Guardian", "of", "the", "northern", "gate", "Reward", "for", "season", "level", "你好", "{}", "battle", "won"];

    private readonly Random random = new(1);

    public RecordedSession(int messages)
    {
        Compress compression = new();
        var compressed = new byte[Connection.MaxPayload];
        // One trial for each kind sorts out those whose layout refuses random content, which might
        // otherwise be drawn in vain again and again.
        List<S2CProtocol> ids = [.. Messages.Replies.Ids.Order().Where(id => Frame(id, 0) is not null)];
        while (Frames.Count < messages)
        {
            // A kind that passed its trial can still refuse other content. The serial is the count
            // of frames kept, so a refusal leaves no gap in the numbers.
            if (Frame(ids[random.Next(ids.Count)], Frames.Count) is not { } frame)
                continue;
            Plain.Write(frame);
            // The range makes a new array, which it must, since the buffer is overwritten by the
            // next message.
            Frames.Add(compressed[..compression.compress(frame, compressed)]);
        }
    }

    /// <summary>The messages as they travel.</summary>
    public List<byte[]> Frames { get; } = [];

    /// <summary>The same messages before compression, one behind the other.</summary>
    public MemoryStream Plain { get; } = new();

    /// <summary>A message with random content, or null when its layout refuses that content.</summary>
    private byte[]? Frame(S2CProtocol id, int serial)
    {
        var reply = Messages.Replies.Create(id)!;
        Fill(reply, 0);
        try
        {
            Wire message = new();
            Messages.Replies.Write(message, reply);
            // Reading it back is a test only: content that can be written but not read throws here
            // and is refused.
            Messages.Replies.Read(new Wire(message.Written.ToArray()));
            Wire frame = new();
            ConnectorFrames.Replies.Write(frame, new CS2C_Proxy { Serial = serial, Message = message.Written.ToArray() });
            return frame.Written.ToArray();
        }
        catch (Exception e) when (e is WireException or FormatException)
        {
            return null;
        }
    }

    private void Fill(object record, int depth)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var content = field.GetValue(record);
            if (content is IDictionary map)
            {
                var types = field.FieldType.GetGenericArguments();
                // Collections shrink with depth: up to 11 entries at depth 0, 5 at depth 1, 2 at
                // depth 2 and none at depth 3. A repeated key overwrites its entry, so a map may
                // end up smaller.
                for (var count = random.Next(12 >> depth); count > 0; count--)
                {
                    if (Value(types[0], depth + 1) is { } key && Value(types[1], depth + 1) is { } value)
                        map[key] = value;
                }
            }
            else if (content is IList list && !field.FieldType.IsArray)
            {
                for (var count = random.Next(12 >> depth); count > 0; count--)
                {
                    if (Value(field.FieldType.GetGenericArguments()[0], depth + 1) is { } item)
                        list.Add(item);
                }
            }
            else if (!field.IsInitOnly && Value(field.FieldType, depth + 1) is { } single)
            {
                field.SetValue(record, single);
            }
        }
    }

    private object? Value(Type type, int depth)
    {
        if (type == typeof(int))
            return random.Next(4) == 0 ? random.Next(100_000) : random.Next(100);
        if (type == typeof(float))
            return random.Next(100) / 4f;
        if (type == typeof(bool))
            return random.Next(2) == 0;
        if (type == typeof(string))
            return string.Join(' ', random.GetItems(Words, random.Next(6)));
        if (type.IsEnum)
            return random.GetItems((object[])[.. Enum.GetValues(type)], 1)[0];
        // Null leaves a field as its constructor set it. This holds for arrays, types that aren't
        // records and whatever lies deeper than three levels.
        if (!type.IsAssignableTo(typeof(IRecord)) || type.GetConstructor([]) is null || type.IsAbstract || depth > 3)
            return null;
        var record = Activator.CreateInstance(type)!;
        Fill(record, depth);
        return record;
    }
}
