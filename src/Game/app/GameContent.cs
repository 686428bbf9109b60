using ClientCore;
using Engine;

namespace Game;

/// <summary>Makes the game's classes and its content known.</summary>
public static class GameContent
{
    internal const string Settings = "settings";

    /// <param name="folders">Where the packages are; the first folder that has one wins.</param>
    public static void Open(params ReadOnlySpan<string> folders)
    {
        Tables.Current = new Tables();
        Runtime.Current.Single<Kinds>().AddClasses(typeof(GameContent));
        var packages = Runtime.Current.Single<Packages>();
        packages.AddFrame(Settings, SettingsPackage.Unwrap);
        foreach (var folder in folders)
            packages.AddFolder(folder);
    }

    /// <summary>Reads what templates refer to by name, unless that was done before: once newer content has arrived.</summary>
    public static void ReadLibraries()
    {
        var runtime = Runtime.Current;
        var libraries = runtime.Single<Libraries>();
        if (libraries.AreRead)
            return;
        libraries.AreRead = true;
        var packages = runtime.Single<Packages>();
        runtime.Single<AnimatorLibrary>().Add(packages.ReadAll("animators"));
        var effects = runtime.Single<EffectLibrary>();
        if (effects.IsEmpty)
            effects.Add(packages.ReadAll("effects"));
    }

    private sealed class Libraries
    {
        public bool AreRead;
    }
}
