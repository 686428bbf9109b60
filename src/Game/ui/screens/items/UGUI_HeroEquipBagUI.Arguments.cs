using Engine;

namespace Game;

public partial class UGUI_HeroEquipBagUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The page that the window opens with.</summary>
        public int defaultSubIndex;
    }
}
