using Engine;

namespace Game;

public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>The window shows a hero that the player owns.</summary>
    public static bool mIsHaveCard { get => Now.IsHaveCard; set => Now.IsHaveCard = value; }

    /// <summary>The window opens with the hero as it was known, without asking again.</summary>
    public static bool useOldCardData { get => Now.UsesOldCard; set => Now.UsesOldCard = value; }

    /// <summary>Where the window was opened from.</summary>
    public static HeroDetailCloseType isFromFormationUI { get => Now.Origin; set => Now.Origin = value; }

    /// <summary>The indexes of the main team's heroes by their places, -1 for an empty one.</summary>
    public static int[] mFormationHerosIndex => Now.Team;

    /// <summary>The page that is shown first.</summary>
    public static int defaultIndexSubSelect { get => Now.FirstPage; set => Now.FirstPage = value; }

    /// <summary>The window shows a hero whom the player doesn't have.</summary>
    public static bool mIsHandBookWindow { get => Now.ShowsCollection; private set => Now.ShowsCollection = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool UsesOldCard;
        public bool IsHaveCard = true;
        public HeroDetailCloseType Origin = HeroDetailCloseType.HDCT_HeroListing;
        public int FirstPage;
        public bool ShowsCollection;
        public readonly int[] Team = new int[6];
    }
}
