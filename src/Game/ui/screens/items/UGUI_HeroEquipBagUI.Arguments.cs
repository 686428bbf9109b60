using ClientCore;

namespace Game;

public partial class UGUI_HeroEquipBagUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The page that the window opens with.</summary>
        public int defaultSubIndex;

        /// <summary>The piece that is worked on; none for the first one.</summary>
        public Item? currentSelectItem;
    }
}
