using Engine;

namespace Game;

/// <summary>Begins the game in a new runtime.</summary>
public static class Launch
{
    public const string ScenePackage = "scenes";

    /// <summary>Makes the content known and loads the first scene, which leads on by itself.</summary>
    /// <param name="scene">Where to begin; builds with an expansion file begin before the splash pictures.</param>
    public static void Begin(LaunchSettings settings, string scene = "Splash")
    {
        var runtime = Runtime.Current;
        runtime.Provide(settings);
        runtime.Single<GameProcess>().IsHurried = true;
        GameContent.Open(Utils.GetDocumentPath() + "Raw", settings.ContentFolder);
        Go(scene);
    }

    /// <summary>Leads to another scene of the start.</summary>
    internal static void Go(string scene) => Runtime.Current.Single<SceneLoader>().Load(ScenePackage, scene);
}
