namespace Game;

// What the server said last of the rewards for coming back.
public sealed partial class UGUI_SignUI
{
    private const string RecordFile = "_LocalRecordSignUI.txt";

    /// <summary>Looks up whether the player who signed in has been here today.</summary>
    public static void CheckIfHaveSignedToday() => IsSignedToday = DayRecord.IsToday(RecordFile);

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The server's last answer about them.</summary>
        public string mJsonString = "";

        /// <summary>The window was open in this visit: it doesn't come by itself any more.</summary>
        public bool WasOpen;

        /// <summary>The player has seen today's rewards for coming back.</summary>
        public bool IsSignedToday;
    }
}
