namespace Game;

public sealed partial class UGUI_LoginUI
{
    /// <summary>How far the player is on the way into the game, and so what the screen shows.</summary>
    public enum LoginStatus
    {
        LS_ShowCurServer = 0,
        LS_ChooseServer = 1,
        LS_ShowLogin = 2,

        /// <summary>The game server is called.</summary>
        LS_Connecting = 3,

        /// <summary>The game server has been told who comes in, and has not answered yet.</summary>
        LS_Logining = 4,
        LS_Create = 5,
        LS_Creating = 6,
        LS_Finished = 7,

        /// <summary>An account service is asked.</summary>
        LS_LoginNtModule = 8,
        LS_CheckPermission = 9,
        LS_RegisterAccount = 10,
        LS_Registering = 11,
        LS_ZandoroLogin = 12,
        LS_SamsungLogin = 13,
    }
}
