using ClientCore;
using Engine;

namespace Game;

public partial class UGUI_ItemMaterialUI
{
    /// <summary>The item whose sources are shown; none for special equipment.</summary>
    public static ItemTemplate? mCurrentItem { get => Now.Item; set => Now.Item = value; }

    public static int mCurrentSpecialEquipID { get => Now.SpecialEquip; set => Now.SpecialEquip = value; }

    /// <summary>The window leads back to the one that it was opened from.</summary>
    public static bool needOpenOther { get => Now.LeadsBack; set => Now.LeadsBack = value; }

    /// <summary>The window leads back to the bag.</summary>
    public static bool isBagToThis { get => Now.LeadsToBag; set => Now.LeadsToBag = value; }

    /// <summary>The window leads back to the equipment that belongs to one hero alone.</summary>
    public static bool isSpecialEquipToThis { get => Now.LeadsToSpecialBag; set => Now.LeadsToSpecialBag = value; }

    /// <summary>The page of the hero's details to go back to, or -1.</summary>
    public static int HeroDetailIndex { get => Now.HeroPage; set => Now.HeroPage = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ItemTemplate? Item;
        public int SpecialEquip;
        public bool LeadsBack = true;
        public bool LeadsToBag;
        public bool LeadsToSpecialBag;
        public int HeroPage = -1;
    }
}
