using ClientCore;

namespace Game;

public partial class UGUI_ItemDetailUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The page that the window opens with.</summary>
        public int defaultSubIndex;

        /// <summary>The slot of the hero in which the item is worn.</summary>
        public int curSelItemIndex;

        /// <summary>The item that the window shows.</summary>
        public Item? mCurrentEquipInfo;

        /// <summary>The hero whose slots the window shows.</summary>
        public Card? curSelectCard;

        /// <summary>The name of the hero who wears it; empty for none.</summary>
        public string mItemOwner = "";
    }
}
