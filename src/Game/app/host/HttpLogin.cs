using ClientCore;
using Engine;

namespace Game;

/// <summary>The game's own accounts for patch scripts, which ask in every frame until there is an answer.</summary>
public static class HttpLogin
{
    private const string Failed = "Failed";

    /// <summary>Signs in. One sign-in runs at a time: whoever asks meanwhile gets its answer.</summary>
    /// <param name="authType">Without effect: every channel signs in alike here.</param>
    /// <param name="uri">The base address of the accounts.</param>
    /// <returns>Empty for now; then the code to sign in to game servers with, or "Failed".</returns>
    public static string login(AuthType authType, string uri, string username, string password) => internalHttpLogin(uri, username, password);

    /// <inheritdoc cref="login"/>
    public static string internalHttpLogin(string uri, string username, string password)
    {
        var request = Runtime.Current.Single<LoginRequest>();
        if (request.Answer is not { } answer)
        {
            request.Answer = answer = "";
            OwnAccounts.SignIn(uri, username, password, (code, error) => request.Answer = error.Length > 0 ? Failed : code);
        }
        else if (answer.Length > 0)
        {
            request.Answer = null;
        }

        return answer;
    }

    private sealed class LoginRequest
    {
        /// <summary>None while nobody signs in; empty until the accounts answer.</summary>
        public string? Answer;
    }
}
