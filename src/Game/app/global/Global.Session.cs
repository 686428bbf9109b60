using ClientCore;

namespace Game;

/// <summary>The session and the account.</summary>
public static partial class Global
{
    /// <summary>What the account service gave the player to sign in to game servers with.</summary>
    public static string identifyCode { get => Now.identifyCode; set => Now.identifyCode = value; }

    /// <summary>Of the running session on the game server; empty without one.</summary>
    public static string sessionID { get => Now.sessionID; set => Now.sessionID = value; }

    public static AuthType authType { get => Now.authType; set => Now.authType = value; }
    public static string Account { get => Now.Account; set => Now.Account = value; }
    public static string fbUserId { get => Now.fbUserId; set => Now.fbUserId = value; }

    /// <summary>The way of signing in, as the host knows it.</summary>
    public static string platform { get => Now.platform; set => Now.platform = value; }

    public static string deviceID { get => Now.deviceID; set => Now.deviceID = value; }

    public static bool autoLogin { get => Now.autoLogin; set => Now.autoLogin = value; }

    /// <summary>From a sign-in until the first map has loaded.</summary>
    public static bool isLogining { get => Now.isLogining; set => Now.isLogining = value; }

    public static bool isLogoutState { get => Now.isLogoutState; set => Now.isLogoutState = value; }

    public static bool isPlayerCreated { get => Now.isPlayerCreated; set => Now.isPlayerCreated = value; }

    /// <summary>The host was told of this sign-in.</summary>
    public static bool sendInfoToNtModule { get => Now.sendInfoToNtModule; set => Now.sendInfoToNtModule = value; }

    /// <summary>A lost connection is to be mended; not so after a kick.</summary>
    public static bool needReconnect { get => Now.needReconnect; set => Now.needReconnect = value; }

    public static bool needShowReconnectBox { get => Now.needShowReconnectBox; set => Now.needShowReconnectBox = value; }

    /// <summary>The sign-in screen shows its scene.</summary>
    public static bool showLoginScene { get => Now.showLoginScene; set => Now.showLoginScene = value; }

    private sealed partial class Values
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
