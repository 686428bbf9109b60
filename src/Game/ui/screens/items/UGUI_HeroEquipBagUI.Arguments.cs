using Engine;

namespace Game;

public partial class UGUI_HeroEquipBagUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The page that the window opens with.</summary>
        public int defaultSubIndex;
    }
}
