/*
 * JsonWire starts from Parse and reads each member by chaining At with Int, Float, Text or
 * Elements, so a bad step surfaces as a FormatException.
 */
using System.Globalization;
using System.Text.Json;

namespace ClientCore;

/// <summary>
/// Reads records that arrive as JSON. Numbers may stand there as numbers or as texts; whatever is missing or of
/// another kind is a <see cref="FormatException"/>.
/// </summary>
public static class JsonForm
{
    public static JsonElement Parse(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            // The clone outlives the document, whose disposal on return would invalidate its own
            // elements.
            return document.RootElement.Clone();
        }
        catch (JsonException e)
        {
            throw new FormatException(e.Message, e);
        }
    }

    public static JsonElement At(this JsonElement node, string key) =>
        node.ValueKind == JsonValueKind.Object && node.TryGetProperty(key, out var value)
            ? value
            : throw new FormatException($"There is no \"{key}\".");

    public static JsonElement At(this JsonElement node, int index) =>
        node.ValueKind == JsonValueKind.Array && index < node.GetArrayLength()
            ? node[index]
            : throw new FormatException($"There is no element {index}.");

    /// <summary>
    /// Without yield, the kind check runs at the call, not at the first enumeration.
    /// </summary>
    public static IEnumerable<JsonElement> Elements(this JsonElement node) =>
        node.ValueKind == JsonValueKind.Array ? node.EnumerateArray() : throw new FormatException("This is no array.");

    /// <summary>
    /// Going through Text lets 12 and "12" both give 12; 1.5, 1.0 and values beyond 32 bits are
    /// refused.
    /// </summary>
    public static int Int(this JsonElement node) =>
        int.TryParse(node.Text(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"{node} is no whole number.");

    public static float Float(this JsonElement node) =>
        float.Parse(node.Text(), NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Accepts every kind: a string loses its quotes, null becomes empty, an object or array yields
    /// its JSON.
    /// </summary>
    public static string Text(this JsonElement node) => node.ToString();
}
