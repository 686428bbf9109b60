using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>
/// A step of a battle's script names its kind and then its fields:
/// <c>{ "Monster": { "GroupID": 1, "Monsters": [1004, 1004] } }</c>
/// </summary>
internal sealed class ActionForm : JsonConverter<Dungeon.Action>
{
    public override Dungeon.Action Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using var step = JsonDocument.ParseValue(ref reader);
        if (step.RootElement.EnumerateObject().ToList() is not [{ } kind])
            throw new JsonException("A step names one kind.");
        var action = typeof(Dungeon).GetNestedType("DA" + kind.Name) ?? throw new JsonException($"{kind.Name} is no kind of step.");
        try
        {
            return (Dungeon.Action)kind.Value.Deserialize(action, options)!;
        }
        catch (JsonException e)
        {
            // It counts lines from the step on. Whoever reads the whole file tells where that is.
            throw new JsonException(e.Message.Split(" Path: ")[0], e);
        }
    }

    public override void Write(Utf8JsonWriter writer, Dungeon.Action value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
