using Engine;

namespace Game;

public partial class UGUI_SpecialItemUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The piece that the window opens with.</summary>
        public int curSelectItemID;
    }
}
