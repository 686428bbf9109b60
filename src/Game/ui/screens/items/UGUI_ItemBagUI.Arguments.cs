namespace Game;

public partial class UGUI_ItemBagUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The window leads back to the main team, otherwise to the details of a piece.</summary>
        public bool isOpenFromFormation = true;
    }
}
