using Engine;

namespace Game;

// What others tell the city's screen, and what it remembers while it is closed.
public partial class UGUI_MainUI
{
    /// <summary>There is a private message that the player has not read.</summary>
    public static bool isChatHintEnable { get => Now.HasMessage; set => Now.HasMessage = value; }

    /// <summary>A gift of the player's VIP level can be claimed.</summary>
    public static bool showVipRewardNotice { get => Now.HasVipGift; set => Now.HasVipGift = value; }

    /// <summary>The player has not been led to the arena yet.</summary>
    public static bool noChallenge { get => Now.IsArenaUnseen; set => Now.IsArenaUnseen = value; }

    /// <summary>The next offer for the player's level opens by itself.</summary>
    public static bool mShowedLevelTimeLimit { get => Now.OpensOffer; set => Now.OpensOffer = value; }

    /// <summary>The seconds that the offer for the player's level is still open; −1 before the first.</summary>
    public static int mLevelTimeLimitTime { get => Now.OfferTime; set => Now.OfferTime = value; }

    private static Arguments Now => Runtime.Current.Single<Memory>().Now;

    private sealed class Memory
    {
        public Arguments Now = new();

        public Memory() => GameUpdate.Instance.SignedOut += () => Now = new Arguments();
    }

    private sealed class Arguments
    {
        public bool HasMessage;
        public bool HasVipGift;
        public bool IsArenaUnseen = true;
        public bool OpensOffer = true;
        public int OfferTime = -1;
    }
}
