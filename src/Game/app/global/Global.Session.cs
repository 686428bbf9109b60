using ClientCore;

namespace Game;

/// <summary>The session and the account.</summary>
public static partial class Global
{
    /// <summary>What the account service gave the player to sign in to game servers with.</summary>
    public static string identifyCode { get => OfRun.identifyCode; set => OfRun.identifyCode = value; }

    /// <summary>Of the running session on the game server; empty without one.</summary>
    public static string sessionID { get => OfRun.sessionID; set => OfRun.sessionID = value; }

    public static AuthType authType { get => OfRun.authType; set => OfRun.authType = value; }
    public static string Account { get => OfRun.Account; set => OfRun.Account = value; }
    public static string fbUserId { get => OfRun.fbUserId; set => OfRun.fbUserId = value; }

    /// <summary>The way of signing in, as the host knows it.</summary>
    public static string platform { get => OfRun.platform; set => OfRun.platform = value; }

    public static string deviceID { get => OfRun.deviceID; set => OfRun.deviceID = value; }

    public static bool autoLogin { get => OfRun.autoLogin; set => OfRun.autoLogin = value; }

    /// <summary>From a sign-in until the first map has loaded.</summary>
    public static bool isLogining { get => OfRun.isLogining; set => OfRun.isLogining = value; }

    public static bool isLogoutState { get => OfRun.isLogoutState; set => OfRun.isLogoutState = value; }

    public static bool isPlayerCreated { get => OfRun.isPlayerCreated; set => OfRun.isPlayerCreated = value; }

    /// <summary>The host was told of this sign-in.</summary>
    public static bool sendInfoToNtModule { get => OfRun.sendInfoToNtModule; set => OfRun.sendInfoToNtModule = value; }

    /// <summary>A lost connection is to be mended; not so after a kick.</summary>
    public static bool needReconnect { get => OfRun.needReconnect; set => OfRun.needReconnect = value; }

    public static bool needShowReconnectBox { get => OfRun.needShowReconnectBox; set => OfRun.needShowReconnectBox = value; }

    /// <summary>The sign-in screen shows its scene.</summary>
    public static bool showLoginScene { get => OfRun.showLoginScene; set => OfRun.showLoginScene = value; }

    private sealed partial class RunValues
    {
        public string identifyCode = "";
        public string sessionID = "";
        public AuthType authType;
        public string Account = "";
        public string fbUserId = "";
        public string platform = "";
        public string deviceID = "";
        public bool autoLogin = true;
        public bool isLogining;
        public bool isLogoutState;
        public bool isPlayerCreated;
        public bool sendInfoToNtModule;
        public bool needReconnect = true;
        public bool needShowReconnectBox;
        public bool showLoginScene = true;
    }
}
