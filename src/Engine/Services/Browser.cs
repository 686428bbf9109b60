namespace Engine;

/// <summary>Opens pages of the web outside the game. A host that can provides its own.</summary>
public class Browser
{
    /// <summary>Opens an address of the web; any other could start a program and is refused.</summary>
    /// <returns>False where nothing opens.</returns>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning($"\"{address}\" is no address of the web");
            return false;
        }

        return Show(uri);
    }

    /// <returns>False without a browser.</returns>
    protected virtual bool Show(Uri address)
    {
        Log.Info($"to be read in a browser: {address}");
        return true;
    }
}
