using Engine;

namespace Game;

// What the server said last of the rewards for coming back.
public partial class UGUI_SignUI
{
    /// <summary>The server's last answer about them.</summary>
    public static string mJsonString { get => Now.Json; set => Now.Json = value; }

    /// <summary>The player has seen today's rewards for coming back.</summary>
    public static bool IsSignedToday { get => Now.IsSignedToday; set => Now.IsSignedToday = value; }

    /// <summary>Looks up whether the player who signed in has been here today.</summary>
    public static void CheckIfHaveSignedToday() => IsSignedToday = DayRecord.IsToday("_LocalRecordSignUI.txt");

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public string Json = "";
        public bool IsSignedToday;
    }
}
