using Engine;

namespace Game;

public partial class UGUI_OstrevandCrusadeUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The window begins with the shop of the crusade.</summary>
        public bool isOpenShopDirect;
    }
}
