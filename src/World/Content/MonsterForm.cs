using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>A unit of a battle's script is named by its card alone.</summary>
internal sealed class MonsterForm : JsonConverter<Dungeon.Monster>
{
    public override Dungeon.Monster Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        new() { CardID = reader.GetInt32() };

    public override void Write(Utf8JsonWriter writer, Dungeon.Monster value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
