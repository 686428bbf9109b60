namespace Engine;

/// <summary>Shows pages of the web outside the game. A host provides one that has a browser at hand.</summary>
public class Browser
{
    /// <summary>Opens an address that begins with "http://" or "https://"; anything else might start a program.</summary>
    /// <returns>False for any other address.</returns>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Log.Warning($"\"{address}\" is no address of the web and was not opened.");
            return false;
        }

        Show(page);
        return true;
    }

    protected virtual void Show(Uri page)
    {
    }
}
