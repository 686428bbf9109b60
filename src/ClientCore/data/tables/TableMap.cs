using System.Collections.ObjectModel;

namespace ClientCore;

/// <summary>A table whose rows are found by a key. A later row replaces an earlier one of the same key.</summary>
public abstract class TableMap<TSet, TKey, TRow>(
    Func<TabFile, int, TRow> read, Func<TRow, TKey> key, bool streaming = false)
    : TableSet<TSet, TRow>(read, streaming)
    where TSet : TableMap<TSet, TKey, TRow>, new()
    where TKey : notnull
    where TRow : class
{
    protected IReadOnlyDictionary<TKey, TRow> Map { get; private set; } = ReadOnlyDictionary<TKey, TRow>.Empty;

    protected TRow? Find(TKey id) => Map.GetValueOrDefault(id);

    protected override void Index(IReadOnlyList<TRow> rows) => Map = LastOfEach(rows, key);
}
