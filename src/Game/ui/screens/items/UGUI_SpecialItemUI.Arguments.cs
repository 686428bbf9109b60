namespace Game;

public partial class UGUI_SpecialItemUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The piece that the window opens with.</summary>
        public int curSelectItemID;
    }
}
