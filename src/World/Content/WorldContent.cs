using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>What the world reads: the game tables and its own data, as <c>content/world</c> has them.</summary>
public sealed class WorldContent
{
    /// <summary>How the world's own data is written: as the records are, with rewards as in the tables.</summary>
    internal static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(), new RewardsForm(), new ActionForm(), new MonsterForm() }
    };

    private readonly Func<string, string?> read;
    private readonly Func<string, IEnumerable<string>> names;
    private readonly ConcurrentDictionary<(Type, string), object> known = [];
    private readonly Lazy<CampaignBook> campaign;

    /// <param name="names">Tells the files of a folder.</param>
    /// <param name="units">The names of those who have what it takes to fight.</param>
    private WorldContent(Func<string, string?> read, Func<string, IEnumerable<string>> names, Tables tables, IEnumerable<string> units)
    {
        (this.read, this.names) = (read, names);
        Tables = tables;
        var models = units.Select(unit => $"heroes/{Path.GetFileNameWithoutExtension(unit)}").ToHashSet(StringComparer.OrdinalIgnoreCase);
        campaign = new Lazy<CampaignBook>(ReadCampaign);
        Fighters = [.. tables.Of<CardsOutputSet>().CardsOutput.Keys.Select(tables.Of<CardTemplateSet>().getCardTemplate).Where(hero => models.Contains(hero.ModelUrl))];
    }

    /// <summary>The world's own. They must be current wherever something happens in it.</summary>
    public Tables Tables { get; }

    /// <summary>Read when it is first asked for: that takes longer than all else, and players can sign in without it.</summary>
    public CampaignBook Campaign => campaign.Value;

    /// <summary>The heroes whom players can get: all that <c>content/heroes</c> can send into a fight.</summary>
    public IReadOnlyList<CardTemplate> Fighters { get; }

    /// <summary>Reads the content folder as it is written by hand.</summary>
    /// <param name="tables">Tables that are known already; none for the folder's own.</param>
    public static WorldContent FromFolder(string folder, Tables? tables = null) => new(
        name => TextOf(Path.Combine(folder, "world", name)),
        inner => FilesOf(Path.Combine(folder, "world", inner)).Select(Path.GetFileNameWithoutExtension)!,
        tables ?? Tables.Load(name => TableOf(folder, name)),
        FilesOf(Path.Combine(folder, "heroes")));

    /// <summary>Reads a text that is written as the world's own data is.</summary>
    /// <exception cref="JsonException">It isn't.</exception>
    public static T Parse<T>(string text) where T : class => JsonSerializer.Deserialize<T>(text, Form)!;

    /// <summary>A table of the content folder as it is packed, with the rows that the chapters stand for; empty for one that is missing.</summary>
    public static string TableOf(string folder, string name)
    {
        var text = TextOf(Path.Combine(folder, "settings", name + ".tsv")) ?? "";
        return name != CampaignBook.Table ? text
            : new CampaignBook(FilesOf(Path.Combine(folder, "world", CampaignBook.Folder)).Select(file => Parse<Chapter>(File.ReadAllText(file)))).AddTo(text);
    }

    /// <summary>Reads the packages that lie beside the program.</summary>
    /// <exception cref="WorldException">A package is missing or broken.</exception>
    public static WorldContent FromPackages(string folder)
    {
        var texts = TextPackage.Read(folder, "settings");
        var own = TextPackage.Read(folder, "world");
        return new WorldContent(name => own.GetValueOrDefault(name.ToLowerInvariant()),
            inner => own.Keys.Where(name => Path.GetDirectoryName(name) == inner).Select(Path.GetFileNameWithoutExtension)!,
            Tables.Load(name => texts.GetValueOrDefault(name.ToLowerInvariant() + ".tsv", "")), TextPackage.Read(folder, "heroes").Keys);
    }

    /// <summary>A file of the world's own data, or null when there is none. Each is read once and never changed.</summary>
    public T? Find<T>(string name) where T : class
    {
        // Its stages have no files of their own.
        if (typeof(T) == typeof(DungeonScript))
            _ = Campaign;
        if (known.TryGetValue((typeof(T), name), out var value))
            return (T)value;
        if (read(name + ".json") is not { } text)
            return null;
        try
        {
            return (T)known.GetOrAdd((typeof(T), name), Parse<T>(text));
        }
        catch (JsonException e)
        {
            throw new WorldException($"world/{name}.json: {e.Message}");
        }
    }

    /// <summary>A file that the world cannot do without.</summary>
    public T Get<T>(string name) where T : class =>
        Find<T>(name) ?? throw new WorldException($"world/{name}.json is missing.");

    /// <summary>All files of a folder of the world's own data.</summary>
    public IReadOnlyList<T> All<T>(string folder) where T : class =>
        (IReadOnlyList<T>)known.GetOrAdd((typeof(T), folder), _ => names(folder).Order(StringComparer.Ordinal).Select(name => Get<T>($"{folder}/{name}")).ToArray());

    private CampaignBook ReadCampaign()
    {
        var book = new CampaignBook(All<Chapter>(CampaignBook.Folder));
        foreach (var stage in book.Stages)
            known[(typeof(DungeonScript), $"dungeons/{stage.ID}")] = stage.ToScript();
        return book;
    }

    private static IEnumerable<string> FilesOf(string folder) => Directory.Exists(folder) ? Directory.EnumerateFiles(folder) : [];

    private static string? TextOf(string file) => File.Exists(file) ? File.ReadAllText(file) : null;
}
