using Engine;

namespace Game;

public partial class UGUI_GuildUI
{
    /// <summary>The window begins with the shop of the guild.</summary>
    public static bool isOpenShopDirect { get => Now.BeginsWithShop; set => Now.BeginsWithShop = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool BeginsWithShop;
    }
}
