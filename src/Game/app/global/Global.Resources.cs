using Engine;

namespace Game;

/// <summary>Packages that stay open, and icons.</summary>
public static partial class Global
{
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
        /// <summary>None until it is loaded, like the other two.</summary>
        public Package? settingBundles;

        public Package? effectBundle;
        public Package? halfBodyBundle;

        /// <summary>All tables and packages that the game starts with are there.</summary>
        public bool settingsLoaded;

        public Dictionary<string, int> iconPaths = [];

        /// <summary>Icons that were loaded, by path.</summary>
        public Dictionary<string, Picture> icons = [];
    }
}
