using Engine;

namespace Game;

// What others tell the city's screen.
public partial class UGUI_MainUI
{
    /// <summary>There is a private message that the player has not read.</summary>
    public static bool isChatHintEnable { get => Now.HasMessage; set => Now.HasMessage = value; }

    /// <summary>The offer for the player's level may show itself.</summary>
    public static bool mShowedLevelTimeLimit { get => Now.MayOfferForLevel; set => Now.MayOfferForLevel = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool HasMessage;
        public bool MayOfferForLevel = true;
    }
}
