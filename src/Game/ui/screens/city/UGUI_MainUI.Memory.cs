namespace Game;

// What others tell the city's screen, and what it remembers while it is closed.
public partial class UGUI_MainUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>There is a private message that the player has not read.</summary>
        public bool isChatHintEnable;

        /// <summary>A gift of the player's VIP level can be claimed.</summary>
        public bool showVipRewardNotice;

        /// <summary>The player has opened the activities today.</summary>
        public bool HaveOpenedActivityUIToday;

        /// <summary>The player has not been led to the arena yet.</summary>
        public bool noChallenge = true;

        /// <summary>The next offer for the player's level opens by itself.</summary>
        public bool mShowedLevelTimeLimit = true;

        /// <summary>The index of the hero whom a lost battle leads to; -1 for the first one.</summary>
        public int heroToGrow = -1;

        /// <summary>When the offer for the player's level ends, by the game's clock.</summary>
        public double levelOfferEnd;
    }
}
