namespace Game;

public partial class UGUI_GuildUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The window begins with the shop of the guild.</summary>
        public bool isOpenShopDirect;
    }
}
