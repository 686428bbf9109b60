using Engine;

namespace Game;

/// <summary>Packages that stay open, and icons.</summary>
public static partial class Global
{
    /// <summary>None until it is loaded, like the other two.</summary>
    public static Package? settingBundles { get => OfRun.settingBundles; set => OfRun.settingBundles = value; }

    public static Package? effectBundle { get => OfRun.effectBundle; set => OfRun.effectBundle = value; }
    public static Package? halfBodyBundle { get => OfRun.halfBodyBundle; set => OfRun.halfBodyBundle = value; }

    /// <summary>All tables and packages that the game starts with are there.</summary>
    public static bool settingsLoaded { get => OfRun.settingsLoaded; set => OfRun.settingsLoaded = value; }

    public static Dictionary<string, int> iconPaths { get => OfRun.iconPaths; set => OfRun.iconPaths = value; }

    /// <summary>Icons that were loaded, by path.</summary>
    public static Dictionary<string, Picture> icons { get => OfRun.icons; set => OfRun.icons = value; }

    public const string HeroIconResourceDirectoryPrefix = "HeadIcon";
    public const string ItemIconResourceDirectoryPrefix = "Icon";
    public const string QualityBorderResourceDirectoryPrefix = "Icon/QualityBorderPrefabs";
    public const string DungeonGroupIconResourceDirectoryPrefix = "Icon/DungeonGroupIcon";

    /// <summary>Icons that no table names.</summary>
    public static IReadOnlyList<string> extraIconPaths { get; } =
    [
        "Icon/HeroType/agility", "Icon/HeroType/intellect", "Icon/HeroType/strength",
        .. Seven("Icon/QualityBorderPrefabs/box_Quality_RoundBorder0"), .. Seven("Icon/QualityBorderPrefabs/Common_"), .. Seven("Icon/box_quality_"),
    ];

    private static IEnumerable<string> Seven(string prefix) => Enumerable.Range(0, 7).Select(i => prefix + i);

    private sealed partial class RunValues
    {
        public Package? settingBundles;
        public Package? effectBundle;
        public Package? halfBodyBundle;
        public bool settingsLoaded;
        public Dictionary<string, int> iconPaths = [];
        public Dictionary<string, Picture> icons = [];
    }
}
