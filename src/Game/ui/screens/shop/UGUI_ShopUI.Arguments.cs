namespace Game;

public partial class UGUI_ShopUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The way out leads back to the window below, such as the one where things are recycled.</summary>
        public bool isFromEquipRecycleUI;
    }
}
