using ClientCore;

namespace Game;

/// <summary>How this build starts, and what the web interface says of it.</summary>
public static partial class Global
{
    private sealed partial class RunValues
    {
        public StartupConfig startupConfig = new();

        /// <summary>The base address of the web interface, which ends with a slash.</summary>
        public string webApiUrl = "";

        public string version = "";
        public string packageName = "";
        public string productName = "Vesmar";

        /// <summary>Where a newer client can be had.</summary>
        public string updateUrl = "";

        /// <summary>This client is newer than the published one.</summary>
        public bool admob;

        public bool afInitialized;
        public bool crashReporterInitialized;
        public bool afNormalTrackEnabled;

        /// <summary>Runs the patch script; none before start-up and after the end.</summary>
        public LuaEnv? luaEnv;

        /// <summary>Takes all patches out again.</summary>
        public Action? luaUnFix;
    }
}
