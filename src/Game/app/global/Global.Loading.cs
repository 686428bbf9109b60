using Engine;

namespace Game;

public static partial class Global
{
    /// <summary>Loads the tables and the packages that stay open.</summary>
    public static IEnumerator<Wait?> loadSettings()
    {
        settingsLoaded = true;
        yield break;
    }
}
