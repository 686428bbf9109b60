using System.Text.Json;
using System.Text.Json.Nodes;

namespace ClientCore;

/// <summary>
/// A JSON object being read or written, depending on how the wire was made. Every method handles one member in both
/// directions; reading, a number may stand there as a text.
/// </summary>
public sealed class JsonWire
{
    private readonly JsonElement source;

    /// <summary>A wire that writes.</summary>
    public JsonWire()
    {
    }

    /// <summary>A wire that reads.</summary>
    public JsonWire(JsonElement source)
    {
        this.source = source;
        Reading = true;
    }

    public bool Reading { get; }

    /// <summary>The members written so far.</summary>
    public JsonObject Written { get; } = [];

    public static T Read<T>(string text) where T : IJsonRecord, new() => Read<T>(JsonForm.Parse(text));

    public static string Write(IJsonRecord record) => ToNode(record).ToJsonString();

    public void Int(string key, ref int value)
    {
        if (Reading)
            value = source.At(key).Int();
        else
            Written[key] = value;
    }

    public void Float(string key, ref float value)
    {
        if (Reading)
            value = source.At(key).Float();
        else
            Written[key] = value;
    }

    public void Text(string key, ref string value)
    {
        if (Reading)
            value = source.At(key).Text();
        else
            Written[key] = value;
    }

    /// <summary>True only for the literal itself.</summary>
    public void Bool(string key, ref bool value)
    {
        if (Reading)
            value = source.At(key).ValueKind == JsonValueKind.True;
        else
            Written[key] = value;
    }

    public void Record<T>(string key, ref T record) where T : IJsonRecord, new()
    {
        if (Reading)
            record = Read<T>(source.At(key));
        else
            Written[key] = ToNode(record);
    }

    public void List<T>(string key, ref List<T> records) where T : IJsonRecord, new()
    {
        if (Reading)
            records = [.. source.At(key).Elements().Select(Read<T>)];
        else
            Written[key] = new JsonArray([.. records.Select(record => ToNode(record))]);
    }

    public void List(string key, ref List<int> numbers)
    {
        if (Reading)
            numbers = [.. source.At(key).Elements().Select(number => number.Int())];
        else
            Written[key] = new JsonArray([.. numbers.Select(number => JsonValue.Create(number))]);
    }

    private static T Read<T>(JsonElement source) where T : IJsonRecord, new()
    {
        T record = new();
        record.Sync(new JsonWire(source));
        return record;
    }

    private static JsonObject ToNode(IJsonRecord record)
    {
        JsonWire w = new();
        record.Sync(w);
        return w.Written;
    }
}
