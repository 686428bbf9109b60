using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>
/// Rewards stand in a text, as in the tables: <c>"0,500;8,5,1001007,2"</c> is 500 gold and two of an item. Many of them
/// stand in a list of such texts.
/// </summary>
internal sealed class RewardsForm : JsonConverter<List<Reward>>
{
    public override List<Reward> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var text = reader.TokenType == JsonTokenType.StartArray
            ? string.Join(';', TextsOf(ref reader))
            : reader.GetString() ?? "";
        List<Reward> rewards = [.. Reward.ParseList(text)];
        return rewards.Count == text.Split(';', StringSplitOptions.RemoveEmptyEntries).Length
            ? rewards
            : throw new JsonException($"\"{text}\" is no list of rewards.");
    }

    public override void Write(Utf8JsonWriter writer, List<Reward> value, JsonSerializerOptions options) =>
        writer.WriteStringValue(string.Join(';', value.Select(reward => string.Join(',', reward.ToJson()))));

    // Read in place, so that a mistake is told with its line in the file.
    private static List<string?> TextsOf(ref Utf8JsonReader reader)
    {
        List<string?> texts = [];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            texts.Add(reader.GetString());
        return texts;
    }
}
