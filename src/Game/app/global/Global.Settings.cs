namespace Game;

/// <summary>What the player has set.</summary>
public static partial class Global
{
    public static bool isMusicOpen { get => OfRun.isMusicOpen; set => OfRun.isMusicOpen = value; }
    public static bool isAudioOpen { get => OfRun.isAudioOpen; set => OfRun.isAudioOpen = value; }
    public static GameQuality gameQuality { get => OfRun.gameQuality; set => OfRun.gameQuality = value; }

    /// <summary>Shows the damage of the steered hero alone, not of the whole team.</summary>
    public static bool isDamageShowOnlyCurrent { get => OfRun.isDamageShowOnlyCurrent; set => OfRun.isDamageShowOnlyCurrent = value; }

    private sealed partial class RunValues
    {
        public bool isMusicOpen = true;
        public bool isAudioOpen = true;
        public GameQuality gameQuality = GameQuality.GQ_High;
        public bool isDamageShowOnlyCurrent = true;
    }
}
