using Engine;

namespace Game;

// The offer that the player's level brought.
public partial class UGUI_LevelTimeLimitUI
{
    /// <summary>The server's last answer about it.</summary>
    public static string mJsonString { get => Now.Json; set => Now.Json = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public string Json = "{}";

        public Arguments() => GameUpdate.Instance.SignedOut += () => Json = "{}";
    }
}
