using System.Diagnostics;

namespace ClientCore;

/// <summary>Signs in to an account service over HTTP.</summary>
public static class HttpLogin
{
    private const string Failed = "Failed";

    private static readonly HttpClient Http = new();

    /// <summary>The service's answer, or "Failed". Each call is a sign-in of its own.</summary>
    /// <param name="authType">The sign-in channel; every channel signs in alike.</param>
    /// <param name="uri">The service's base address, directly followed by the path.</param>
    /// <param name="username">Name of the account.</param>
    /// <param name="password">Its password, which travels in the body and so in no log of addresses.</param>
    public static async Task<string> login(AuthType authType, string uri, string username, string password)
    {
        try
        {
            using FormUrlEncodedContent form = new([new("username", username), new("password", password)]);
            using var answer = await Http.PostAsync($"{uri}loginex", form);
            string text = await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
            return text == "" ? Failed : text;
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or InvalidOperationException
            or UriFormatException)
        {
            Trace.TraceError($"Signing in: {e.Message}");
            return Failed;
        }
    }
}
