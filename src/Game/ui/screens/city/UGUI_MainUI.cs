using Engine;

namespace Game;

/// <summary>The city's screen.</summary>
public sealed partial class UGUI_MainUI
{
    /// <summary>There is a private message that the player has not read.</summary>
    public static bool isChatHintEnable { get => Now.HasMessage; set => Now.HasMessage = value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    private sealed class Shared
    {
        public bool HasMessage;
    }
}
