using System.Collections.Frozen;
using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>
/// All messages of one kind and their ids. A message belongs to the id whose name its class bears, so writing
/// the class is all it takes to add one. The id travels in as many bytes as its enumeration has.
/// </summary>
public sealed class MessageTable<TMessage, TId> where TMessage : class, IRecord where TId : struct, Enum
{
    private readonly FrozenDictionary<TId, Type> types;
    private readonly FrozenDictionary<Type, TId> ids;

    public MessageTable()
    {
        types = typeof(TMessage).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(TMessage)) && !type.IsAbstract)
            .ToFrozenDictionary(type => Enum.Parse<TId>(type.Name));
        ids = types.ToFrozenDictionary(entry => entry.Value, entry => entry.Key);
    }

    public IEnumerable<TId> Ids => types.Keys;

    public TId IdOf(TMessage message) => ids[message.GetType()];

    /// <summary>A new message of this id with nothing filled in, or null when the id has none.</summary>
    public TMessage? Create(TId id) =>
        types.TryGetValue(id, out var type) ? (TMessage)Activator.CreateInstance(type)! : null;

    /// <summary>Writes the message's id and body.</summary>
    public void Write(Wire w, TMessage message)
    {
        var id = Convert.ToInt32(IdOf(message));
        SyncId(w, ref id);
        message.Sync(w);
    }

    /// <summary>Reads a message's id and body; null when no message has this id.</summary>
    public TMessage? Read(Wire w)
    {
        var id = 0;
        SyncId(w, ref id);
        var message = Create((TId)Enum.ToObject(typeof(TId), id));
        message?.Sync(w);
        return message;
    }

    private static void SyncId(Wire w, ref int id)
    {
        if (Unsafe.SizeOf<TId>() == 1)
            w.Byte(ref id);
        else
            w.UInt16(ref id);
    }
}
