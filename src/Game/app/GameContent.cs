using ClientCore;
using Engine;

namespace Game;

/// <summary>Makes the game's classes and its content known.</summary>
public static class GameContent
{
    internal const string Tables = "settings";

    /// <param name="folders">Where the packages are; the first folder that has one wins.</param>
    public static void Open(params ReadOnlySpan<string> folders)
    {
        Runtime.Current.Single<Kinds>().AddClasses(typeof(GameContent).Assembly);
        var packages = Runtime.Current.Single<Packages>();
        packages.AddFrame(Tables, SettingsPackage.Unwrap);
        foreach (var folder in folders)
            packages.AddFolder(folder);
    }

    /// <summary>Reads what templates refer to by name, unless that was done before: once newer content has arrived.</summary>
    public static void ReadLibraries() => Runtime.Current.Single<Libraries>();

    private sealed class Libraries
    {
        public Libraries()
        {
            var packages = Runtime.Current.Single<Packages>();
            Runtime.Current.Single<AnimatorLibrary>().Add(packages.ReadAll("animators"));
            Runtime.Current.Single<EffectLibrary>().Add(packages.ReadAll("effects"));
        }
    }
}
