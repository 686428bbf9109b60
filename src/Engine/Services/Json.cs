using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// A JSON value that is easy on its readers: what is missing reads as nothing, 0 or an empty text, and a number is the
/// same whether it stands there as a number or as a text. Members keep their order.
/// </summary>
public sealed class Json : IEnumerable<Json>
{
    /// <summary>What a missing member or element reads as.</summary>
    public static readonly Json None = new(null);

    private static readonly JsonWriterOptions writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly JsonDocumentOptions reading = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    private readonly object? value;

    private Json(object? value) => this.value = value;

    /// <summary>False for what is missing or null.</summary>
    public bool Exists => value is not null;

    public bool IsObject => value is OrderedDictionary<string, Json>;

    public bool IsArray => value is List<Json>;

    /// <summary>The number of members or elements.</summary>
    public int Count => value switch
    {
        OrderedDictionary<string, Json> members => members.Count,
        List<Json> elements => elements.Count,
        _ => 0,
    };

    /// <summary>The names of the members in their order.</summary>
    public IEnumerable<string> Keys => value is OrderedDictionary<string, Json> members ? members.Keys : [];

    /// <summary>The text of a text, number or truth value; the JSON text of an object or array.</summary>
    public string Text => value switch
    {
        null => "",
        string text => text,
        bool truth => truth ? "true" : "false",
        Number number => number.Text,
        _ => ToString(),
    };

    /// <summary>The whole number that stands here, without what follows its decimal point; else 0.</summary>
    public int Int => (int)Math.Clamp(Long, int.MinValue, int.MaxValue);

    /// <inheritdoc cref="Int"/>
    public long Long =>
        long.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : (long)Double;

    public float Float => (float)Double;

    public double Double => value is bool truth ? truth ? 1 : 0
        : double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : 0;

    /// <summary>True for true, for its text and for every number but 0.</summary>
    public bool Bool => value is true || Text.Equals("true", StringComparison.OrdinalIgnoreCase) || Double != 0;

    /// <summary>The member of that name, or <see cref="None"/>.</summary>
    /// <exception cref="InvalidOperationException">A member is set in what is no object.</exception>
    public Json this[string key]
    {
        get => value is OrderedDictionary<string, Json> members && members.TryGetValue(key, out var member) ? member : None;
        set => (this.value as OrderedDictionary<string, Json> ?? throw new InvalidOperationException("This is no object."))[key] = value;
    }

    /// <summary>The element at that place, or <see cref="None"/>.</summary>
    public Json this[int index] =>
        value is List<Json> elements && index >= 0 && index < elements.Count ? elements[index] : None;

    public static implicit operator Json(string? text) => text is null ? None : new Json(text);

    public static implicit operator Json(int number) => (long)number;

    public static implicit operator Json(long number) => new(new Number(number.ToString(CultureInfo.InvariantCulture)));

    public static implicit operator Json(float number) => new(new Number(Finite(number).ToString(CultureInfo.InvariantCulture)));

    public static implicit operator Json(bool truth) => new(truth);

    /// <summary>Makes an object with the given members.</summary>
    public static Json Object(params ReadOnlySpan<(string Key, Json Value)> members)
    {
        var made = new OrderedDictionary<string, Json>();
        foreach (var (key, member) in members)
            made[key] = member;
        return new Json(made);
    }

    /// <summary>Makes an array of the given elements.</summary>
    public static Json Array(params IEnumerable<Json> elements) => new(elements.ToList());

    /// <summary>Reads a text; one that is no JSON gives <see cref="None"/>.</summary>
    public static Json Parse(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return None;
        try
        {
            using var document = JsonDocument.Parse(text, reading);
            return From(document.RootElement);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            // The second kind tells of texts that are no valid Unicode.
            return None;
        }
    }

    public bool Has(string key) => value is OrderedDictionary<string, Json> members && members.ContainsKey(key);

    /// <summary>Appends an element.</summary>
    /// <exception cref="InvalidOperationException">This is no array.</exception>
    public void Add(Json element) =>
        (value as List<Json> ?? throw new InvalidOperationException("This is no array.")).Add(element);

    public bool Remove(string key) => value is OrderedDictionary<string, Json> members && members.Remove(key);

    /// <summary>The elements of an array or the values of an object's members; nothing for all else.</summary>
    public IEnumerator<Json> GetEnumerator() => value switch
    {
        List<Json> elements => elements.GetEnumerator(),
        OrderedDictionary<string, Json> members => members.Values.GetEnumerator(),
        _ => Enumerable.Empty<Json>().GetEnumerator(),
    };

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The JSON text, without blanks between its parts.</summary>
    public override string ToString()
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, writing))
            Write(writer);
        return Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    private static float Finite(float number) => float.IsFinite(number) ? number : 0;

    private static Json From(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var members = new OrderedDictionary<string, Json>();
                foreach (var member in element.EnumerateObject())
                    members[member.Name] = From(member.Value);
                return new Json(members);
            case JsonValueKind.Array:
                return new Json(element.EnumerateArray().Select(From).ToList());
            case JsonValueKind.String:
                return new Json(element.GetString());
            case JsonValueKind.Number:
                return new Json(new Number(element.GetRawText()));
            case JsonValueKind.True or JsonValueKind.False:
                return new Json(element.GetBoolean());
            default:
                return None;
        }
    }

    private void Write(Utf8JsonWriter writer)
    {
        switch (value)
        {
            case null:
                writer.WriteNullValue();
                break;
            case string text:
                writer.WriteStringValue(text);
                break;
            case bool truth:
                writer.WriteBooleanValue(truth);
                break;
            case Number number:
                writer.WriteRawValue(number.Text);
                break;
            case List<Json> elements:
                writer.WriteStartArray();
                foreach (var element in elements)
                    element.Write(writer);
                writer.WriteEndArray();
                break;
            case OrderedDictionary<string, Json> members:
                writer.WriteStartObject();
                foreach (var (key, member) in members)
                {
                    writer.WritePropertyName(key);
                    member.Write(writer);
                }

                writer.WriteEndObject();
                break;
        }
    }

    /// <summary>A number as it was written, so that it goes out as it came in.</summary>
    private sealed record Number(string Text);
}
