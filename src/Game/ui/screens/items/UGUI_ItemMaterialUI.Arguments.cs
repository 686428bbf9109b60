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

        /// <summary>The window leads back to the one that it was opened from.</summary>
        public bool needOpenOther = true;

        /// <summary>The window leads back to the bag.</summary>
        public bool isBagToThis;

        /// <summary>The page of the piece's details to go back to: its stars, or its refining.</summary>
        public bool needSetItemDetailIndextToUpstar;

        public bool needSetItemDetailIndextToRefine;

        /// <summary>The hero whose awakening is asked for anew when the window closes, or -1.</summary>
        public int getCardRefineID = -1;

        /// <summary>The window leads back to the equipment that belongs to one hero alone.</summary>
        public bool isSpecialEquipToThis;

        /// <summary>The page of the hero's details to go back to, or -1.</summary>
        public int HeroDetailIndex = -1;
    }
}
