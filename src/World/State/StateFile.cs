using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>Keeps the world's state in one readable file that only its owner may open.</summary>
/// <remarks>From <see cref="Load"/> on it belongs to one world alone; a second one would undo what the first one keeps.</remarks>
public sealed class StateFile(string path) : IDisposable
{
    private static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        WriteIndented = true,
        Converters = { new ItemForm(), new RewardForm(), new JsonStringEnumConverter() }
    };

    private byte[] saved = [];
    private FileStream? ownership;

    /// <exception cref="WorldException">Another world has the file, or it cannot be read.</exception>
    public WorldState Load()
    {
        ownership = Own();
        if (!File.Exists(path))
            return new WorldState();
        try
        {
            saved = File.ReadAllBytes(path);
            return JsonSerializer.Deserialize<WorldState>(saved, Form) ?? new WorldState();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new WorldException($"The saved world cannot be read: {e.Message}");
        }
        catch (Exception e)
        {
            throw new WorldException($"The saved world in {path} is damaged: {e.Message} Move it away to start anew.");
        }
    }

    public void Dispose() => ownership?.Dispose();

    /// <summary>Writes what has changed; whoever reads the file finds the old state or the new one, never a part.</summary>
    public void Save(WorldState state)
    {
        byte[] text = JsonSerializer.SerializeToUtf8Bytes(state, Form);
        if (text.AsSpan().SequenceEqual(saved))
            return;
        string partial = path + ".new";
        File.Delete(partial);
        FileStreamOptions options = new() { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (FileStream file = new(partial, options))
            file.Write(text);
        File.Move(partial, path, overwrite: true);
        saved = text;
    }

    private FileStream Own()
    {
        string folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new WorldException($"A game that is running already uses {folder}, or nothing can be kept there. "
                + $"Close that game, or choose another folder with --data. ({e.Message})");
        }
    }

    private sealed class RewardForm : JsonConverter<Reward>
    {
        public override Reward Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using JsonDocument entry = JsonDocument.ParseValue(ref reader);
            return Reward.build(entry.RootElement);
        }

        public override void Write(Utf8JsonWriter writer, Reward value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.ToJson(), options);
    }

    private sealed class ItemForm : JsonConverter<Item>
    {
        public override Item Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var kept = JsonSerializer.Deserialize<Kept>(ref reader, options);
            Item item = new(kept.Type, kept.ID, kept.Num, kept.Index, kept.Star, kept.EnchantLevel, kept.RefiningLevel,
                kept.Experience, 0, false);
            if (kept.Attributes is not null)
                item.Attributes = kept.Attributes;
            return item;
        }

        public override void Write(Utf8JsonWriter writer, Item item, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Kept(item.Index, item.ItemType, item.ID, item.Num, item.Star,
                item.EnchantLevel, item.RefiningLevel, item.Experience,
                item.Attributes.SequenceEqual(item.Template.Attributes) ? null : item.Attributes), options);

        /// <param name="Attributes">Null while they are those of the item's row.</param>
        private readonly record struct Kept(int Index, Item.Type Type, int ID, int Num, int Star, int EnchantLevel,
            int RefiningLevel, int Experience,
            [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] OrderedDictionary<MagicAttribute, int>? Attributes);
    }
}
