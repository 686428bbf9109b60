namespace Game;

public partial class UGUI_OstrevandCrusadeUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The window begins with the shop of the crusade.</summary>
        public bool isOpenShopDirect;
    }
}
