namespace Game;

// What is known of the festival's goals before the window opens.
public partial class UGUI_FestivalUI
{
    public static void setFestivalTargetData(string jsonString) => TargetJson = jsonString;

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The server's last answer about them.</summary>
        public string TargetJson = "{}";
    }
}
