using Engine;

namespace Game;

public partial class UGUI_HeroDetailInfoUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The window opens with the hero as it was known, without asking again.</summary>
        public bool useOldCardData;

        /// <summary>The window shows a hero that the player owns.</summary>
        public bool mIsHaveCard = true;

        /// <summary>Where the window was opened from.</summary>
        public HeroDetailCloseType isFromFormationUI = HeroDetailCloseType.HDCT_HeroListing;

        /// <summary>The page that is shown first.</summary>
        public int defaultIndexSubSelect;

        /// <summary>The window shows a hero whom the player doesn't have.</summary>
        public bool mIsHandBookWindow;

        /// <summary>The indexes of the main team's heroes by their places, -1 for an empty one.</summary>
        public readonly int[] mFormationHerosIndex = new int[6];
    }
}
