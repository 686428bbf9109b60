/*
 * Signs players in and reports the outcome as one JSON text through Tell and _OnLogin. login,
 * quickLogin and register take their options as JSON and use AuthType to choose between
 * OwnAccounts, the coroutines here and the host's "authLogin" operation. Quick login and
 * registration first obtain a name and password, then both run through kestlinLogin, which asks
 * for the token and tells the result. The user id, the token and the quick account are kept in
 * Secrets.
 */
using System.Text;
using ClientCore;
using Engine;

namespace Game;

// Signing in: with the game's own accounts, with those of the developer, or through the host.
public sealed partial class NtModule
{
    /// <summary>
    /// The entry under this key has the form name|password|uid, written and taken apart in
    /// kestlinQuickLogin.
    /// </summary>
    private const string QuickLogin = "QuickLogin";
    private const string KestlinUserID = "kestlinUserID";
    private const string KestlinToken = "kestlinToken";

    private string DeviceID => Runtime.Single<Machine>().Identifier;

    /// <summary>Signs in. The answer comes with <see cref="OnLogin"/>, whichever way it went.</summary>
    /// <param name="options">A JSON object; "AuthType" says which way.</param>
    public void login(string options)
    {
        var wanted = Json.Parse(options);
        var (name, password) = (wanted["Username"].Text, wanted["Password"].Text);
        // The callback passes the code first and the error second, while Tell takes the error
        // first.
        if (wanted["AuthType"].Text == nameof(AuthType.AT_Internal))
            OwnAccounts.SignIn(wanted["AuthUrl"].Text, name, password, (code, error) => Tell(error, code, name, password));
        else if (IsKestlin(wanted))
            Run(kestlinLogin(name, password));
        else
            host.Call("authLogin", options);
    }

    /// <summary>Signs in without asking for a name, with an account that belongs to this machine.</summary>
    /// <inheritdoc cref="login"/>
    public void quickLogin(string options)
    {
        var wanted = Json.Parse(options);
        if (IsKestlin(wanted))
        {
            Run(kestlinQuickLogin());
            return;
        }

        // Written into the parsed options, so that the host gets the caller's other values along
        // with it.
        wanted["Platform"] = "Guest";
        host.Call("authLogin", wanted.ToString());
    }

    /// <summary>Makes an account and signs in with it.</summary>
    /// <inheritdoc cref="login"/>
    public void register(string options)
    {
        var wanted = Json.Parse(options);
        if (IsKestlin(wanted))
            Run(kestlinRegister(wanted["Username"].Text, wanted["Password"].Text));
    }

    public IEnumerator<Wait?> kestlinLogin(string username, string password)
    {
        // Cleared before the request, so that a failed sign-in doesn't leave the id and token of
        // an earlier one behind.
        Secrets.Set(KestlinUserID, "");
        Secrets.Set(KestlinToken, "");
        var request = Ask("/User/login", ("uname", username), ("password", password));
        yield return request;
        if (ErrorOf(request, out var content) is { } error)
        {
            Tell(error, "", username, password);
            yield break;
        }

        var (userID, token) = (content["uid"].Text, content["token"].Text);
        Secrets.Set(KestlinUserID, userID);
        Secrets.Set(KestlinToken, token);
        // Six parts joined by colons, then turned to UTF-8 and Base64. The result travels as the
        // SessionID of the answer.
        var code = $"kestlin:{userID}:{token}:{getAppID("")}:{registerChannel()}:{DeviceID}";
        Tell("", Convert.ToBase64String(Encoding.UTF8.GetBytes(code)), username, password);
    }

    public IEnumerator<Wait?> kestlinQuickLogin()
    {
        // When the secret can't be read, the attempt ends here. Going on would register a new
        // account and write it over the saved one.
        if (!Secrets.TryGet(QuickLogin, out var saved, out var trouble))
        {
            Tell(trouble, "", "", "");
            yield break;
        }

        // The name and the number hold no "|"; the password may.
        var (first, last) = (saved.IndexOf('|'), saved.LastIndexOf('|'));
        // For "ann|p|q|42" the bars are found at 3 and 7, which gives the name "ann" and the
        // password "p|q". An empty text gives -1 for both, so a new account is requested.
        var (username, password) = first < last ? (saved[..first], saved[(first + 1)..last]) : ("", "");
        if (first >= last)
        {
            var request = Ask("/User/quickReg", ("app_id", getAppID("")), ("channel_id", registerChannel()), ("uuid", DeviceID));
            yield return request;
            if (ErrorOf(request, out var content) is null)
            {
                (username, password) = (content["uname"].Text, content["password"].Text);
                // Saved before the sign-in below, so that the next quick login finds this account
                // even if that sign-in fails.
                Secrets.Set(QuickLogin, $"{username}|{password}|{content["uid"].Text}");
            }
        }

        // Stepped by hand, so that the waits inside kestlinLogin reach whoever runs this
        // coroutine. The answer is told in there.
        for (var steps = kestlinLogin(username, password); steps.MoveNext();)
            yield return steps.Current;
    }

    public IEnumerator<Wait?> kestlinRegister(string username, string password)
    {
        var request = Ask(
            "/User/reg", ("uname", username), ("password", password), ("app_id", getAppID("")), ("channel_id", registerChannel()), ("uuid", DeviceID));
        yield return request;
        // Only a failure is told here. After a success kestlinLogin tells the outcome, so the
        // caller gets a single answer.
        if (ErrorOf(request, out _) is { } error)
        {
            Tell(error, "", username, password);
            yield break;
        }

        for (var steps = kestlinLogin(username, password); steps.MoveNext();)
            yield return steps.Current;
    }

    private static bool IsKestlin(Json options) =>
        options["AuthType"].Text is nameof(AuthType.AT_Kestlin) or nameof(AuthType.AT_KestlinCN);

    /// <summary>Where the build names no service for accounts, the web interface has them.</summary>
    private WebRequest Ask(string path, params ReadOnlySpan<(string Key, string Value)> fields)
    {
        // The paths begin with a slash, so the one that ends webApiUrl is trimmed to avoid a
        // double one. The address from ServiceKeys is used as it stands.
        var service = Runtime.Single<ServiceKeys>().AccountService;
        return Runtime.Single<Web>().Get($"{(service.Length > 0 ? service : Global.webApiUrl.TrimEnd('/'))}{path}?{Query(fields)}");
    }

    private static string Query(params ReadOnlySpan<(string Key, string Value)> fields)
    {
        var query = new StringBuilder();
        // Only values are escaped, so keys have to be plain text. The fields uname "a b" and
        // password "c&d" become uname=a%20b&password=c%26d.
        foreach (var (key, value) in fields)
            query.Append(query.Length > 0 ? "&" : "").Append(key).Append('=').Append(Uri.EscapeDataString(value));
        return query.ToString();
    }

    /// <summary>What to tell the player; none when the service did what it was asked for.</summary>
    private static string? ErrorOf(WebRequest request, out Json content)
    {
        var answer = Json.Parse(request.Text);
        content = answer["content"];
        // The order matters: a failed request counts as a network error whatever its text holds.
        // After that, status "1" means success, and otherwise the service's own message is used if
        // it has one.
        return request.Error != WebError.None ? "Network error"
            : answer["status"].Text == "1" ? null
            : answer["msg"].Text is { Length: > 0 } reason ? reason : "Failed";
    }

    /// <summary>
    /// An empty error marks success. Platform, UserID and OpenID are the same in every answer made
    /// here.
    /// </summary>
    private void Tell(string error, string sessionID, string username, string password) => _OnLogin(Json.Object(
        ("Error", error), ("SessionID", sessionID), ("Platform", 0), ("UserID", ""), ("OpenID", ""),
        ("Username", username), ("Password", password)).ToString());
}
