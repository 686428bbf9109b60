using ClientCore;

namespace Game;

/// <summary>The session and the account.</summary>
public static partial class Global
{
    private sealed partial class RunValues
    {
        /// <summary>What the account service gave the player to sign in to game servers with.</summary>
        public string identifyCode = "";

        /// <summary>Of the running session on the game server; empty without one.</summary>
        public string sessionID = "";

        public AuthType authType;
        public string Account = "";
        public string fbUserId = "";

        /// <summary>The way of signing in, as the host knows it.</summary>
        public string platform = "";

        /// <summary>The player has no account but that of this machine.</summary>
        public bool isGuest;

        public string deviceID = "";
        public bool autoLogin = true;

        /// <summary>From a sign-in until the first map has loaded.</summary>
        public bool isLogining;

        public bool isLogoutState;
        public bool isPlayerCreated;

        /// <summary>The host was told of this sign-in.</summary>
        public bool sendInfoToNtModule;

        /// <summary>A lost connection is to be mended; not so after a kick.</summary>
        public bool needReconnect = true;

        public bool needShowReconnectBox;

        /// <summary>The sign-in screen shows its scene.</summary>
        public bool showLoginScene = true;
    }
}
