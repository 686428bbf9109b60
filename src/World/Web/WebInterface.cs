using System.Globalization;
using System.Text;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>
/// The pages that the client asks for over HTTP: servers, accounts, notices, rankings. It only answers; listening is
/// <see cref="WebServer"/>'s.
/// </summary>
public sealed class WebInterface(World world)
{
    private const int ServerID = 1;
    private const int Version = 10203;

    /// <param name="address">Path and query.</param>
    /// <param name="form">The body of a form that was posted.</param>
    public WebAnswer Answer(string address, string form = "")
    {
        Uri uri = new(new Uri("http://world/"), address);
        Dictionary<string, string> query = Fields(form);
        foreach ((string key, string value) in Fields(uri.Query.TrimStart('?')))
            query.TryAdd(key, value);
        string Field(string name) => query.GetValueOrDefault(name, "");

        switch (uri.AbsolutePath.Trim('/'))
        {
            case "productname":
                return WebAnswer.Plain("Vesmar");
            case "update":
                return WebAnswer.Json(new { NeedUpdate = false, UpdateUrl = "", CurVersion = Version });
            case "updateRes":
                return WebAnswer.Json(new { CurVersion = Version, NeedUpdate = false, UpdateUrls = Array.Empty<string>() });
            case "updatePatch":
                return WebAnswer.Json(new { UpdateUrls = Array.Empty<string>() });
            case "annouce":
                return WebAnswer.Json(new { Articles = world.Content.Get<Notices>("notices").For(Field("svrid")) });
            case "svrlists":
                return WebAnswer.Plain(ServerList());
            case "permission":
                return WebAnswer.Json(new { CanLogin = true });
            case "loginex":
                return WebAnswer.Plain(world.Accounts.SignIn(Field("username"), Field("password")) ?? "");
            case "check_player_created":
                return WebAnswer.Json(new { Servers = world.HasPlayer(Field("acc")) ? [$"{ServerID}"] : Array.Empty<string>() });
            case "analytics/event":
                return WebAnswer.Plain("");
            default:
                return WebAnswer.NotFound;
        }
    }

    /// <summary>The first line says what the columns are; the client leaves it out.</summary>
    private string ServerList()
    {
        ServerEntry server = world.Content.Get<Notices>("notices").Server;
        return $"id\tname\thost\tport\t\tstate\tversion\tbase\tarea\n" + string.Join('\t',
            ServerID, server.Name, "127.0.0.1", world.Port, "", server.State, "", ServerID, ServerID);
    }

    private static Dictionary<string, string> Fields(string form) => form
        .Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=', 2))
        .GroupBy(field => Decode(field[0]), field => field.Length > 1 ? Decode(field[1]) : "")
        .ToDictionary(field => field.Key, field => field.Last());

    private static string Decode(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));
}
