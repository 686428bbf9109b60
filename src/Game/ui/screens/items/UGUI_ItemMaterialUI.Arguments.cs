using ClientCore;
using Engine;

namespace Game;

// What the window of a material begins with.
public partial class UGUI_ItemMaterialUI
{
    public static ItemTemplate? mCurrentItem { get => Now.Item; set => Now.Item = value; }

    /// <summary>Another window opens when this one closes.</summary>
    public static bool needOpenOther { get => Now.LeadsOn; set => Now.LeadsOn = value; }

    /// <summary>The bag led here.</summary>
    public static bool isBagToThis { get => Now.IsFromBag; set => Now.IsFromBag = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ItemTemplate? Item;
        public bool LeadsOn;
        public bool IsFromBag;
    }
}
