using Engine;

namespace Game;

public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>The window shows a hero that the player owns.</summary>
    public static bool mIsHaveCard { get => Now.IsHaveCard; set => Now.IsHaveCard = value; }

    /// <summary>The window opens with the hero as it was known, without asking again.</summary>
    public static bool useOldCardData { get => Now.UsesOldCard; set => Now.UsesOldCard = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool UsesOldCard;
        public bool IsHaveCard;
    }
}
