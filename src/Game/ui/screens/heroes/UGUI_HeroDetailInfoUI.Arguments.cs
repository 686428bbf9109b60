using Engine;

namespace Game;

public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>The window shows a hero that the player owns.</summary>
    public static bool mIsHaveCard { get => Now.IsHaveCard; set => Now.IsHaveCard = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsHaveCard;
    }
}
