namespace Game;

public partial class UGUI_SpecialItemUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The piece that the window opens with.</summary>
        public int curSelectItemID;

        /// <summary>The page that is shown, also on the way back: 0 for the quality, 1 for the stars.</summary>
        public int shownPage;
    }
}
