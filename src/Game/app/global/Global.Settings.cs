namespace Game;

/// <summary>What the player has set.</summary>
public static partial class Global
{
    public static bool isMusicOpen { get => Now.isMusicOpen; set => Now.isMusicOpen = value; }
    public static bool isAudioOpen { get => Now.isAudioOpen; set => Now.isAudioOpen = value; }
    public static GameQuality gameQuality { get => Now.gameQuality; set => Now.gameQuality = value; }

    /// <summary>Shows the damage of the steered hero alone, not of the whole team.</summary>
    public static bool isDamageShowOnlyCurrent { get => Now.isDamageShowOnlyCurrent; set => Now.isDamageShowOnlyCurrent = value; }

    private sealed partial class Values
    {
        public bool isMusicOpen = true;
        public bool isAudioOpen = true;
        public GameQuality gameQuality = GameQuality.GQ_High;
        public bool isDamageShowOnlyCurrent = true;
    }
}
