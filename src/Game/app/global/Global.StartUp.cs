using ClientCore;

namespace Game;

/// <summary>How this build starts, and what the web interface says of it.</summary>
public static partial class Global
{
    public static StartupConfig startupConfig { get => Now.startupConfig; set => Now.startupConfig = value; }

    /// <summary>The base address of the web interface, which ends with a slash.</summary>
    public static string webApiUrl { get => Now.webApiUrl; set => Now.webApiUrl = value; }

    public static string version { get => Now.version; set => Now.version = value; }
    public static string packageName { get => Now.packageName; set => Now.packageName = value; }
    public static string productName { get => Now.productName; set => Now.productName = value; }

    /// <summary>Where a newer client can be had.</summary>
    public static string updateUrl { get => Now.updateUrl; set => Now.updateUrl = value; }

    /// <summary>This client is newer than the published one.</summary>
    public static bool admob { get => Now.admob; set => Now.admob = value; }

    public static bool afInitialized { get => Now.afInitialized; set => Now.afInitialized = value; }
    public static bool crashReporterInitialized { get => Now.crashReporterInitialized; set => Now.crashReporterInitialized = value; }
    public static bool afNormalTrackEnabled { get => Now.afNormalTrackEnabled; set => Now.afNormalTrackEnabled = value; }

    /// <summary>Runs the patch script; none before start-up and after the end.</summary>
    public static ILuaEnv? luaEnv { get => Now.luaEnv; set => Now.luaEnv = value; }

    /// <summary>Takes all patches out again.</summary>
    public static Action? luaUnFix { get => Now.luaUnFix; set => Now.luaUnFix = value; }

    private sealed partial class Values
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
        public ILuaEnv? luaEnv;
        public Action? luaUnFix;
    }
}
