using System.Text.Json;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace World;

/// <summary>
/// All that the world remembers: a row for each player, and for each thing that players share. A row is found by the class
/// of what it holds and a key. What was taken out may have changed, so <see cref="Save"/> looks at it again, and at nothing
/// else: take things out anew with every request.
/// </summary>
/// <remarks>It belongs to one world alone; a second one would undo what the first one keeps.</remarks>
public sealed class StateFile : IDisposable
{
    private readonly Dictionary<(string Kind, string Key), Row> rows = [];
    private readonly HashSet<Row> taken = [];
    private readonly string? path;
    private IDisposable? ownership;
    private SqliteConnection? database;
    private bool lacksAll;

    /// <param name="path">Made when missing. Without one, nothing is kept beyond the run.</param>
    /// <exception cref="WorldException">Another world has the file, or it cannot be read.</exception>
    public StateFile(string? path = null)
    {
        this.path = path;
        if (path is null)
            return;
        try
        {
            Load(Open(path));
            EarlierWorld.TakeOver(Path.ChangeExtension(path, ".json"), this);
        }
        catch (Exception e)
        {
            Dispose();
            throw e is WorldException ? e : Unreadable(path, e);
        }
    }

    public bool IsEmpty => rows.Count == 0;

    /// <summary>What lies under this key; something new when there is nothing yet.</summary>
    /// <exception cref="WorldException">It cannot be read.</exception>
    public T Get<T>(string key = "") where T : class, new() => Find<T>(key) ?? Put(key, new T());

    /// <summary>What lies under this key, or null.</summary>
    /// <exception cref="WorldException">It cannot be read.</exception>
    public T? Find<T>(string key) where T : class
    {
        var found = Look<T>(key);
        if (found is not null)
            taken.Add(rows[(typeof(T).Name, key)]);
        return found;
    }

    /// <summary>The same for those who change nothing: many can be looked at, and <see cref="Save"/> has no work with them.</summary>
    /// <exception cref="WorldException">It cannot be read.</exception>
    public T? Look<T>(string key) where T : class
    {
        if (!rows.TryGetValue((typeof(T).Name, key), out var row))
            return null;
        try
        {
            return (T)(row.Value ??= JsonSerializer.Deserialize<T>(row.Text, StateForm.Short)!);
        }
        catch (JsonException e)
        {
            throw Unreadable(path!, e);
        }
    }

    public T Put<T>(string key, T value) where T : class
    {
        if (!rows.TryGetValue((typeof(T).Name, key), out var row))
            rows[(typeof(T).Name, key)] = row = new Row(typeof(T).Name, key);
        row.Value = value;
        taken.Add(row);
        return value;
    }

    /// <summary>The clock has jumped, and the times in all that is kept go along.</summary>
    internal void Move(Times times)
    {
        foreach (var row in rows.Values)
        {
            row.Value ??= JsonSerializer.Deserialize(row.Text, typeof(StateFile).Assembly.GetType($"{typeof(StateFile).Namespace}.{row.Kind}")!, StateForm.Short)!;
            times.Move(row.Value);
            taken.Add(row);
        }
    }

    public IEnumerable<string> KeysOf<T>() => rows.Keys.Where(row => row.Kind == typeof(T).Name).Select(row => row.Key);

    /// <summary>Keeps for good what has changed, all of it or nothing.</summary>
    /// <returns>Whether somebody had deleted the file, so that all was written anew.</returns>
    /// <exception cref="SqliteException">Nothing could be written; the next time tries again.</exception>
    /// <exception cref="WorldException">The same, since another world has the place now, or nobody may have it.</exception>
    /// <exception cref="AggregateException">Something has no written form and stays as it was; all else is kept.</exception>
    public bool Save()
    {
        List<(Row Row, string Text)> changed = [];
        List<Exception> failures = [];
        foreach (var row in taken)
        {
            try
            {
                var text = JsonSerializer.Serialize(row.Value, StateForm.Short);
                if (text != row.Text)
                    changed.Add((row, text));
            }
            catch (Exception e)
            {
                failures.Add(new InvalidOperationException($"{row.Kind} {row.Key} cannot be kept: {e.Message}", e));
            }
        }
        var wasDeleted = false;
        if (changed.Count > 0 && path is not null)
        {
            // An open file that was deleted takes all that is written, and keeps nothing.
            if (database is null || !File.Exists(path))
            {
                lacksAll = true;
                Open(path);
            }
            if (lacksAll)
                changed.AddRange(rows.Values.Except(changed.Select(static row => row.Row)).Where(static row => row.Text != "").Select(static row => (row, row.Text)).ToList());
            Write(database!, changed);
            wasDeleted = lacksAll;
            lacksAll = false;
        }
        foreach (var (row, text) in changed)
            row.Text = text;
        taken.Clear();
        if (failures.Count > 0)
            throw new AggregateException(failures);
        return wasDeleted;
    }

    public void Dispose()
    {
        database?.Dispose();
        database = null;
        ownership?.Dispose();
        ownership = null;
    }

    private static void Write(SqliteConnection database, List<(Row Row, string Text)> changed)
    {
        using var transaction = database.BeginTransaction();
        using var command = database.CreateCommand();
        command.CommandText = "INSERT INTO kept (kind, key, text) VALUES ($kind, $key, $text) ON CONFLICT DO UPDATE SET text = excluded.text";
        var (kind, key, text) = (command.Parameters.Add("$kind", SqliteType.Text), command.Parameters.Add("$key", SqliteType.Text),
            command.Parameters.Add("$text", SqliteType.Text));
        foreach (var (row, now) in changed)
        {
            (kind.Value, key.Value, text.Value) = (row.Kind, row.Key, now);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    private SqliteConnection Open(string path)
    {
        Dispose();
        ownership = Ownership.Take(path);

        // Only its owner may read it, nor the files that SQLite puts beside it: these get the same rights.
        if (!OperatingSystem.IsWindows())
        {
            new FileStream(path, new FileStreamOptions
            {
                Mode = FileMode.OpenOrCreate,
                Access = FileAccess.ReadWrite,
                Share = FileShare.ReadWrite,
                UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite
            }).Dispose();
        }

        SqliteConnection opening = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ConnectionString);
        opening.Open();
        using var command = opening.CreateCommand();
        command.CommandText = """
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = FULL;
            CREATE TABLE IF NOT EXISTS kept (kind TEXT, key TEXT, text TEXT NOT NULL, PRIMARY KEY (kind, key));
            """;
        try
        {
            command.ExecuteNonQuery();

            // Whatever stands against writing shows now, and not when somebody waits for an answer.
            command.CommandText = "BEGIN; INSERT INTO kept (kind, key, text) VALUES ('', '', ''); ROLLBACK";
            command.ExecuteNonQuery();
        }
        catch
        {
            opening.Dispose();
            throw;
        }
        return database = opening;
    }

    private void Load(SqliteConnection database)
    {
        using var command = database.CreateCommand();
        command.CommandText = "SELECT kind, key, text FROM kept ORDER BY rowid";
        using var reader = command.ExecuteReader();
        while (reader.Read())
        {
            Row row = new(reader.GetString(0), reader.GetString(1)) { Text = reader.GetString(2) };
            rows[(row.Kind, row.Key)] = row;
        }
    }

    /// <summary>Nobody is told to part with a world that is only out of reach, or that a newer game has kept.</summary>
    private static WorldException Unreadable(string path, Exception e) => new($"The saved world in {path} can't be read: {e.Message} " + e switch
    {
        JsonException or SqliteException { SqliteErrorCode: raw.SQLITE_CONSTRAINT } =>
            "It comes from a newer version of the game, or is damaged. Use that version, or move the file away to start anew.",
        SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB } => "It is damaged. Move it away to start anew.",
        _ => "Make sure that there is room on the disk and that no other program uses the file, and start again."
    });

    private sealed class Row(string kind, string key)
    {
        public string Kind => kind;
        public string Key => key;

        /// <summary>As it is in the file.</summary>
        public string Text = "";

        /// <summary>Null until somebody asks for it.</summary>
        public object? Value;
    }
}
