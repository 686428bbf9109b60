/*
 * Answers the client's pages in two stages. Prepare takes address and form apart and hashes a
 * password at once; the delegate that it returns picks the page and does the rest, unlocked, on
 * the world's own thread. Answer runs both in a row. The pages under User/ share one envelope of
 * status, content and message, and a paid order is looked up and delivered here. An unknown page,
 * or one whose condition isn't met, ends as 404.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>
/// The pages that the client asks for over HTTP: servers, accounts, notices, rankings. It only answers; listening is
/// <see cref="WebServer"/>'s.
/// </summary>
public sealed class WebInterface(World world)
{
    /// <summary>The number of this world among others; it stands behind players' names.</summary>
    internal const int ServerID = 1;

    /// <summary>
    /// Minor and build must stay below 100 each for the parts of Version to remain apart.
    /// </summary>
    private static readonly Version program = typeof(WebInterface).Assembly.GetName().Version!;

    /// <summary>Two digits a part, so that 10203 is 1.2.3.</summary>
    private static int Version => (program.Major * 100 + program.Minor) * 100 + program.Build;

    /// <summary>Where clients reach these pages.</summary>
    public string Address { get; init; } = "";

    /// <summary>Whether whoever posts a command has it carried out.</summary>
    public bool Obeys { get; init; }

    private Notices Notices => world.Content.Get<Notices>("notices");

    /// <param name="address">Path and query.</param>
    /// <param name="form">The body of a form; none where nothing was posted.</param>
    public WebResponse Answer(string address, string? form = null) => Prepare(address, form)();

    /// <summary>Does what takes long about a question, on any thread. What comes back answers it, on the world's own.</summary>
    /// <inheritdoc cref="Answer"/>
    public Func<WebResponse> Prepare(string address, string? form = null)
    {
        Uri uri = new(new Uri("http://world/"), address);
        var query = Fields(form ?? "");
        // The form's fields are in already and TryAdd keeps them, so a field that comes both ways
        // has the form's value.
        foreach ((var key, var value) in Fields(uri.Query.TrimStart('?')))
            query.TryAdd(key, value);
        string Field(string name) => query.GetValueOrDefault(name, "");

        var page = uri.AbsolutePath.Trim('/');
        // A password that is null marks a page without sign-in. A password field that is merely
        // missing reads as empty text, and is hashed like another.
        var (name, password) = page switch
        {
            "loginex" => (Field("username"), Field("password")),
            "User/login" or "User/reg" => (Field("uname"), Field("password")),
            "User/quickReg" => world.Accounts.InventGuest(),
            _ => ("", null)
        };
        // Done here to keep the slow hashing off the world's thread. The hash is set for just the
        // four pages whose arms below use it with an exclamation mark.
        var hash = password is null ? null : world.Accounts.Hash(name, password);
        // Nothing from here on runs before the delegate is called. An arm whose condition fails
        // falls through to the last: ranks with t=x is a 404, as is debug without a posted form.
        return () => page switch
        {
            "StartupConfig.json" => WebResponse.Json(new { WebApiUrl = Address, AuthType = "AT_Internal" }),
            "productname" => WebResponse.Plain("Vesmar"),
            "update" => WebResponse.Json(new { NeedUpdate = false, UpdateUrl = "", CurVersion = Version }),
            "updateRes" => WebResponse.Json(new { CurVersion = Version, NeedUpdate = false, UpdateUrls = Array.Empty<string>() }),
            "updatePatch" => WebResponse.Json(new { UpdateUrls = Array.Empty<string>() }),
            "annouce" => WebResponse.Json(new { Articles = Notices.For(Field("svrid")) }),
            "popup/service/undefined" => WebResponse.Plain(Notices.Terms),
            "popup/policy/undefined" => WebResponse.Plain(Notices.Privacy),
            "default/announcement" => WebResponse.Plain(string.Join("\n\n\n", Notices.Articles.Select(news => $"{news.Title}\n\n{news.Content}"))),
            "svrlists" => WebResponse.Plain(ServerList()),
            "permission" => WebResponse.Json(new { CanLogin = true }),
            "loginex" => WebResponse.Plain(world.Accounts.SignIn(name, hash!) ?? ""),
            "User/login" => SignIn(name, hash!),
            "User/reg" => Register(name, hash!),
            "User/quickReg" => RegisterGuest(name, password!, hash!),
            "check_player_created" => WebResponse.Json(new
            {
                Servers = world.HasPlayer(Field("acc")) ? [$"{ServerID}"] : Array.Empty<string>(),
                HasAccount = world.Accounts.NumberOf(Field("acc")) > 0,
                Player = world.NameOf(Field("acc"))
            }),
            "ranks" when int.TryParse(Field("t"), out var kind) => WebResponse.Json(new Ladder(world, (RankSystem.RankType)kind).ToPage(Field("k"))),
            "lvlup" when int.TryParse(Field("l"), out var level) =>
                WebResponse.Plain(string.Join('\n', world.Content.Get<Unlocks>("unlocks").NewsAt(level, Player.MaxVitalityAt(level)))),
            "paynotify/0" => Pay(Field("data")),
            "analytics/event" => WebResponse.Plain(""),
            "debug" when Obeys && form is not null => WebResponse.Plain(world.Commands.Run(Field("c"))),
            _ => WebResponse.NotFound
        };
    }

    /// <summary>
    /// The argument's type chooses the overload: a string is a problem with status 0, anything else
    /// is the content of a success.
    /// </summary>
    private static WebResponse AccountAnswer(object content) => WebResponse.Json(new { status = 1, content, msg = "" });

    private static WebResponse AccountAnswer(string problem) => WebResponse.Json(new { status = 0, content = new { }, msg = problem });

    /// <summary>
    /// Register relies on SignIn to give a new name its number, so the number is checked first
    /// here: a mistyped name is refused and not registered.
    /// </summary>
    private WebResponse SignIn(string name, PasswordHash password) =>
        world.Accounts.NumberOf(name) is > 0 and var uid && world.Accounts.SignIn(name, password) is { } token
            ? AccountAnswer(new { uid, token })
            : AccountAnswer("The name or the password is wrong.");

    /// <summary>
    /// A taken name has to be refused before SignIn, and the number is read only after it, as a new
    /// name has none until then.
    /// </summary>
    private WebResponse Register(string name, PasswordHash password) =>
        world.Accounts.NumberOf(name) > 0 ? AccountAnswer("Somebody has this name already.")
        : world.Accounts.SignIn(name, password) is null ? AccountAnswer("This name can't be used.")
        : AccountAnswer(new { uid = world.Accounts.NumberOf(name) });

    /// <summary>
    /// InventGuest made up name and password in Prepare. The client can't know them, so both go
    /// back in the answer, the password as it is.
    /// </summary>
    private WebResponse RegisterGuest(string uname, string password, PasswordHash hash)
    {
        world.Accounts.SignIn(uname, hash);
        return AccountAnswer(new { uname, password, uid = world.Accounts.NumberOf(uname) });
    }

    /// <summary>The client told the shop that it has paid.</summary>
    private WebResponse Pay(string data)
    {
        try
        {
            // The text came into the address as it is, where a plus reads as a blank.
            var told = JsonDocument.Parse(Convert.FromBase64String(data.Replace(' ', '+'))).RootElement;
            var serial = told.GetProperty("OrderSerial").GetString() ?? "";
            // What the client says only finds the order and must name the same product; the
            // account that receives the goods comes from the order itself.
            if (world.State.Find<Order>(serial) is not { } order || order.ProductID != told.GetProperty("ProductID").GetString())
                return WebResponse.Plain("unknown order");
            world.ResidentOf(order.Account).Feature<Store>().Deliver(order);
            return WebResponse.Plain("ok");
        }
        catch (Exception e) when (e is FormatException or JsonException or KeyNotFoundException or InvalidOperationException)
        {
            // Bad Base64, bad JSON, a missing property and one that is no string each raise one of
            // the caught exceptions.
            return WebResponse.Plain("unreadable");
        }
    }

    /// <summary>The first line says what the columns are; the client leaves it out.</summary>
    private string ServerList()
    {
        var server = Notices.Server;
        // Both lines have nine columns, the fifth without a name. A change to one line needs the
        // same in the other.
        return $"id\tname\thost\tport\t\tstate\tversion\tbase\tarea\n" + string.Join('\t',
            ServerID, server.Name, "127.0.0.1", world.Port, "", server.State, "", ServerID, ServerID);
    }

    /// <summary>
    /// Only the first equals sign parts name and value, so Base64 padding survives. A repeated name
    /// keeps its last value: a=1&amp;a=2 gives 2.
    /// </summary>
    private static Dictionary<string, string> Fields(string form) => form
        .Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=', 2))
        .GroupBy(field => Decode(field[0]), field => field.Length > 1 ? Decode(field[1]) : "")
        .ToDictionary(field => field.Key, field => field.Last());

    /// <summary>
    /// Pluses turn into blanks before unescaping, or an escaped plus would be lost too: a+b%2Bc
    /// becomes "a b+c".
    /// </summary>
    private static string Decode(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));
}
