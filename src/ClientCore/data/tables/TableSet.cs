namespace ClientCore;

/// <summary>
/// The rows of one kind of table, in file order. Every load publishes finished rows and lookups at once, so any thread
/// may read at any time.
/// </summary>
/// <param name="read">Builds a row from a line of the table.</param>
/// <param name="streaming">Whether a line of blanks counts as a row, and whether the binary form is accepted.</param>
public abstract class TableSet<TSet, TRow>(Func<TabFile, int, TRow> read, bool streaming = false)
    where TSet : TableSet<TSet, TRow>, new()
{
    private readonly Lock loading = new();

    /// <summary>The one of this thread's game or world.</summary>
    public static TSet Instance => Tables.Current.Of<TSet>();

    protected IReadOnlyList<TRow> Rows { get; private set; } = [];

    /// <summary>Adds the rows of a table text to those already there.</summary>
    public void loadConfig(string txt) => Add(Read(txt));

    /// <summary>Adds the rows of a table in its binary form, which has no header.</summary>
    public void loadConfig(byte[] data)
    {
        if (!streaming)
            throw new NotSupportedException($"{typeof(TSet).Name} is read from text only.");
        Wire reader = new(data);
        Add(Stream(table => table.processOneLineEx(reader)));
    }

    /// <summary>The rows of a table text.</summary>
    protected IEnumerable<TRow> Read(string txt)
    {
        if (!streaming)
        {
            TabFile whole = new(txt);
            return Enumerable.Range(0, whole.RowNum).Select(row => read(whole, row));
        }
        StringReader reader = new(txt);
        reader.ReadLine();
        return Stream(table => table.processOneLineEx(reader));
    }

    /// <summary>Rebuilds what lookups need from all rows; assigns each finished map in one step.</summary>
    protected virtual void Index(IReadOnlyList<TRow> rows)
    {
    }

    /// <summary>A lookup in which a later row replaces an earlier one of the same key.</summary>
    protected static IReadOnlyDictionary<TKey, TRow> LastOfEach<TKey>(IEnumerable<TRow> rows, Func<TRow, TKey> key)
        where TKey : notnull
    {
        OrderedDictionary<TKey, TRow> map = [];
        foreach (var row in rows)
            map[key(row)] = row;
        return map;
    }

    /// <summary>Publishes further rows.</summary>
    protected void Add(IEnumerable<TRow> rows)
    {
        lock (loading)
        {
            TRow[] all = [.. Rows, .. rows];
            Index(all);
            Rows = all;
        }
    }

    private IEnumerable<TRow> Stream(Func<TabFile, bool> next)
    {
        TabFile table = new();
        while (next(table))
            yield return read(table, 0);
    }
}
