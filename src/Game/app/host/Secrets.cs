using Engine;

namespace Game;

/// <summary>What a player signs in with, remembered where only they can read it.</summary>
public static class Secrets
{
    /// <summary>Empty for a key that nothing was remembered for, or that can't be read now.</summary>
    public static string Get(string key) => TryGet(key, out var secret, out _) ? secret : "";

    /// <summary>The same for whoever makes a new secret where there is none.</summary>
    /// <param name="trouble">What to tell the player when it can't be read now. Nothing may take its place then.</param>
    public static bool TryGet(string key, out string secret, out string trouble)
    {
        (secret, trouble) = ("", "");
        try
        {
            var credentials = Runtime.Current.Single<Credentials>();

            // Earlier versions kept them in the open.
            var preferences = Runtime.Current.Single<Preferences>();
            if (preferences.Has(key))
            {
                if (credentials.Find(key) is null)
                    credentials.Set(key, preferences.Text(key));
                preferences.Delete(key);
                preferences.Flush();
            }

            secret = credentials.Find(key) ?? "";
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            trouble = $"Your saved sign-in can't be read. {e.Message}\nPut that right and try again, or move the file away to begin as a new player.";
            Log.Error(trouble);
            return false;
        }
    }

    /// <returns>False when nothing can be written now; the next sign-in then asks again.</returns>
    public static bool Set(string key, string secret)
    {
        try
        {
            Runtime.Current.Single<Credentials>().Set(key, secret);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A sign-in can't be remembered: {e.Message}");
            return false;
        }

        Runtime.Current.Single<Preferences>().Delete(key);
        return true;
    }
}
