namespace Game;

/// <summary>What the player has set.</summary>
public static partial class Global
{
    private sealed partial class RunValues
    {
        public bool isMusicOpen = true;
        public bool isAudioOpen = true;
        public GameQuality gameQuality = GameQuality.GQ_High;

        /// <summary>Shows the damage of the steered hero alone, not of the whole team.</summary>
        public bool isDamageShowOnlyCurrent = true;
    }
}
