using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Keeps what was made for drawing for as long as it is drawn now and then.</summary>
internal sealed class ExpiringCache<TKey, TValue>(Func<TKey, TValue> make) : IDisposable
    where TKey : notnull
    where TValue : class
{
    // Ten seconds, so that nothing is made anew when the player comes back to a window, and little of the last battle is left in the next.
    private const long PicturesKept = 600;
    private const long PicturesBetweenSweeps = 120;

    private readonly Dictionary<TKey, Entry> entries = [];
    private long picture;

    public TValue this[TKey key]
    {
        get
        {
            ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(entries, key, out var isThere);
            if (!isThere)
                entry.Value = make(key);
            entry.LastUse = picture;
            return entry.Value;
        }
    }

    /// <summary>Called with every picture.</summary>
    public void BeginPicture()
    {
        if (++picture % PicturesBetweenSweeps != 0)
            return;
        foreach (var (key, entry) in entries)
        {
            if (picture - entry.LastUse > PicturesKept)
                Remove(key);
        }
    }

    /// <summary>Lets go of one value, which is made anew when it is asked for again.</summary>
    public void Remove(TKey key)
    {
        if (entries.Remove(key, out var entry))
            (entry.Value as IDisposable)?.Dispose();
    }

    public void Dispose()
    {
        foreach (var key in entries.Keys)
            Remove(key);
    }

    private record struct Entry(TValue Value, long LastUse);
}
