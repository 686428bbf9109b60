using Engine;

namespace Game;

/// <summary>What a player signs in with, remembered where only they can read it.</summary>
public static class Secrets
{
    /// <summary>Empty for a key that nothing was remembered for.</summary>
    public static string Get(string key)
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

        return credentials.Find(key) ?? "";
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
