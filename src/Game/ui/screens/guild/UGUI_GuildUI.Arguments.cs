using Engine;

namespace Game;

public partial class UGUI_GuildUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The window begins with the shop of the guild.</summary>
        public bool isOpenShopDirect;
    }
}
