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

    /// <summary>The page of the piece's details to go back to: its stars, or its refining.</summary>
    public static bool needSetItemDetailIndextToUpstar { get => Now.LeadsToStars; set => Now.LeadsToStars = value; }

    public static bool needSetItemDetailIndextToRefine { get => Now.LeadsToRefining; set => Now.LeadsToRefining = value; }

    /// <summary>The hero whose awakening is asked for anew when the window closes, or -1.</summary>
    public static int getCardRefineID { get => Now.Awakening; set => Now.Awakening = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ItemTemplate? Item;
        public int SpecialEquip;
        public bool LeadsBack = true;
        public bool LeadsToBag;
        public bool LeadsToStars;
        public bool LeadsToRefining;
        public int Awakening = -1;
        public bool LeadsToSpecialBag;
        public int HeroPage = -1;
    }
}
