using System.Text.Json;
using System.Text.Json.Serialization;

namespace ClientCore;

/// <summary>The settings of a build.</summary>
public sealed class StartupConfig
{
    private static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString
    };

    /// <summary>Name of the sign-in channel.</summary>
    public string AuthType = "";

    /// <summary>Base address of the web interface.</summary>
    public string WebApiUrl = "";

    /// <summary>The build carries all resources itself.</summary>
    public bool BigPackage;

    /// <summary>The resources come in the store's expansion file.</summary>
    public bool UseObb;

    /// <summary>Name of the sign-in method.</summary>
    public string AuthMethod = "";

    public string PayMethod = "";
    public int GameID;
    public string AFChannel = "";

    /// <summary>Reads the settings that the text names; the others keep their defaults.</summary>
    /// <exception cref="JsonException">The text is not a JSON object, or a setting is of the wrong kind.</exception>
    public static StartupConfig CreateFromJSON(string jsonString)
    {
        var told = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(jsonString) ?? throw new JsonException("There are no settings.");

        // What is null says no more than what is missing.
        var settings = told.Where(static setting => setting.Value.ValueKind != JsonValueKind.Null).ToDictionary();
        return JsonSerializer.SerializeToElement(settings).Deserialize<StartupConfig>(Form)!;
    }
}
