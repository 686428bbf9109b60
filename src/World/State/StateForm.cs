/*
 * Sets how StateFile turns its rows into JSON text and back, and which members Times visits when
 * it moves kept times. Short carries the converters for days, rewards and items, and Readable
 * copies it with indentation. StateFile.Save compares new text with the stored text, so equal
 * values must give equal text, and older text must stay readable.
 */
using System.Text.Encodings.Web;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>How what is kept is written.</summary>
internal static class StateForm
{
    /// <summary>
    /// The kept classes hold their data in public fields, which would be skipped without
    /// IncludeFields. Read-only properties such as OpenBattle.IsOpen are derived from them and stay
    /// out.
    /// </summary>
    public static JsonSerializerOptions Short { get; } = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new ItemForm(), new RewardForm(), new DayForm(), new JsonStringEnumConverter() }
    };

    /// <summary>The same for people.</summary>
    public static JsonSerializerOptions Readable { get; } = new(Short) { WriteIndented = true };

    /// <summary>Days were once kept by their numbers.</summary>
    private sealed class DayForm : JsonConverter<DateOnly>
    {
        public override DateOnly Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? DateOnly.FromDayNumber(reader.GetInt32()) : Parse(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, DateOnly day, JsonSerializerOptions options) => writer.WriteStringValue(Text(day));

        /// <summary>
        /// A property name is text even when it holds a number, so the token type can't tell the
        /// two forms apart. "31" parses as a day number and gives 0001-02-01; "0001-02-01" doesn't,
        /// and goes to Parse.
        /// </summary>
        public override DateOnly ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetString() is var text && int.TryParse(text, out var number) ? DateOnly.FromDayNumber(number) : Parse(text!);

        public override void WriteAsPropertyName(Utf8JsonWriter writer, DateOnly day, JsonSerializerOptions options) => writer.WritePropertyName(Text(day));

        private static string Text(DateOnly day) => day.ToString("O", CultureInfo.InvariantCulture);

        private static DateOnly Parse(string text) => DateOnly.ParseExact(text, "O", CultureInfo.InvariantCulture);
    }

    private sealed class RewardForm : JsonConverter<Reward>
    {
        public override Reward Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Reads the whole value, which leaves the reader on its last token as a converter
            // must. The document is disposed on return, after the reward is built.
            using var entry = JsonDocument.ParseValue(ref reader);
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
            // The constructor takes the index fourth, while Kept has it first; these are all
            // integers, so a mix-up would compile.
            Item item = new(kept.Type, kept.ID, kept.Num, kept.Index, kept.Star, kept.EnchantLevel, kept.RefiningLevel,
                kept.Experience, 0, false);
            // Without written attributes, the item keeps those that its constructor left it with.
            if (kept.Attributes is not null)
                item.Attributes = kept.Attributes;
            return item;
        }

        /// <summary>
        /// Attributes equal to the template's, in the same order, become null and are left out of
        /// the text.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, Item item, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Kept(item.Index, item.Told.Type, item.Told.ID, item.Num, item.Star,
                item.EnchantLevel, item.RefiningLevel, item.Experience,
                item.Attributes.SequenceEqual(item.Template.Attributes) ? null : item.Attributes), options);

        /// <param name="Attributes">Null while they are those of the item's row.</param>
        private readonly record struct Kept(int Index, Item.Type Type, int ID, int Num, int Star, int EnchantLevel,
            int RefiningLevel, int Experience,
            [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] OrderedDictionary<MagicAttribute, int>? Attributes);
    }
}
