using Engine;

namespace Game;

/// <summary>The game's own accounts, which the web interface keeps. A name that nobody has becomes a new account.</summary>
internal static class OwnAccounts
{
    /// <param name="address">The base address of the web interface.</param>
    /// <param name="answered">Gets the code to sign in to game servers with, or what to tell the player.</param>
    public static void SignIn(string address, string username, string password, Action<string, string> answered)
    {
        if (!IsSafe(address))
        {
            answered("", "The connection to the accounts is not safe.");
            return;
        }

        var request = Runtime.Current.Single<Web>().Get(
            $"{address}loginex?username={Uri.EscapeDataString(username)}&password={Uri.EscapeDataString(password)}");
        request.Then(() => answered(request.Text, request.Text.Length > 0 ? "" : "Failed"));
    }

    /// <summary>Passwords travel enciphered, or within this machine.</summary>
    private static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri is { IsLoopback: true, IsFile: false });
}
