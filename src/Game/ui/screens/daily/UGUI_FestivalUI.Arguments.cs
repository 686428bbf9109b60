using Engine;

namespace Game;

// What is known of the festival's goals before the window opens.
public partial class UGUI_FestivalUI
{
    /// <summary>The server's last answer about them.</summary>
    public static string TargetJson => Now.Json;

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    public static void setFestivalTargetData(string jsonString) => Now.Json = jsonString;

    private sealed class Arguments
    {
        public string Json = "{}";

        public Arguments() => GameUpdate.Instance.SignedOut += () => Json = "{}";
    }
}
