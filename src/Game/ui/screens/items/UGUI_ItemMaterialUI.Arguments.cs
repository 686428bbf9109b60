using ClientCore;

namespace Game;

public partial class UGUI_ItemMaterialUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The item whose sources are shown; none for special equipment.</summary>
        public ItemTemplate? mCurrentItem;

        public int mCurrentSpecialEquipID;

        /// <summary>The hero whose awakening is asked for anew when the window closes, or -1.</summary>
        public int getCardRefineID = -1;
    }
}
