using ClientCore;

namespace Game;

/// <summary>How this build starts, and what the web interface says of it.</summary>
public static partial class Global
{
    public static StartupConfig startupConfig { get => OfRun.startupConfig; set => OfRun.startupConfig = value; }

    /// <summary>The base address of the web interface, which ends with a slash.</summary>
    public static string webApiUrl { get => OfRun.webApiUrl; set => OfRun.webApiUrl = value; }

    public static string version { get => OfRun.version; set => OfRun.version = value; }
    public static string packageName { get => OfRun.packageName; set => OfRun.packageName = value; }
    public static string productName { get => OfRun.productName; set => OfRun.productName = value; }

    /// <summary>Where a newer client can be had.</summary>
    public static string updateUrl { get => OfRun.updateUrl; set => OfRun.updateUrl = value; }

    /// <summary>This client is newer than the published one.</summary>
    public static bool admob { get => OfRun.admob; set => OfRun.admob = value; }

    public static bool afInitialized { get => OfRun.afInitialized; set => OfRun.afInitialized = value; }
    public static bool crashReporterInitialized { get => OfRun.crashReporterInitialized; set => OfRun.crashReporterInitialized = value; }
    public static bool afNormalTrackEnabled { get => OfRun.afNormalTrackEnabled; set => OfRun.afNormalTrackEnabled = value; }

    /// <summary>Runs the patch script; none before start-up and after the end.</summary>
    public static LuaEnv? luaEnv { get => OfRun.luaEnv; set => OfRun.luaEnv = value; }

    /// <summary>Takes all patches out again.</summary>
    public static Action? luaUnFix { get => OfRun.luaUnFix; set => OfRun.luaUnFix = value; }

    private sealed partial class RunValues
    {
        public StartupConfig startupConfig = new();
        public string webApiUrl = "";
        public string version = "";
        public string packageName = "";
        public string productName = "Vesmar";
        public string updateUrl = "";
        public bool admob;
        public bool afInitialized;
        public bool crashReporterInitialized;
        public bool afNormalTrackEnabled;
        public LuaEnv? luaEnv;
        public Action? luaUnFix;
    }
}
