using ClientCore;
using Engine;

namespace Game;

public partial class UGUI_ItemDetailUI
{
    /// <summary>The page that the window opens with.</summary>
    public static int defaultSubIndex { get => Now.SubIndex; set => Now.SubIndex = value; }

    /// <summary>The slot of the hero in which the item is worn.</summary>
    public static int curSelItemIndex { get => Now.Slot; set => Now.Slot = value; }

    /// <summary>The item that the window shows.</summary>
    public static Item? mCurrentEquipInfo { get => Now.Item; set => Now.Item = value; }

    /// <summary>The name of the hero who wears it; empty for none.</summary>
    public static string mItemOwner { get => Now.Owner; set => Now.Owner = value; }

    /// <summary>The hero whose slots the window shows.</summary>
    public static Card? curSelectCard { get => Now.Hero; set => Now.Hero = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int SubIndex;
        public int Slot;
        public Item? Item;
        public Card? Hero;
        public string Owner = "";
    }
}
