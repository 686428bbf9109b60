/*
 * Names the places that a row can show instead of a stage; the row looks up window and opening
 * level by these values, and None stands for a stage.
 */
namespace Game;

public partial class UGUI_HeroFragmentSourceGridInfo
{
    /// <summary>Places other than stages where something is to be had.</summary>
    public enum OtherType
    {
        None = -1,
        OT_LootCardDraw = 0,
        OT_LootEquipDraw = 1,
        OT_LootPillage = 2,
        OT_LootMine = 3,
        OT_Arena = 4,
        OT_Endless = 5,
        OT_Guild = 6,
        OT_NormalShop = 7,
        OT_OstrevandCrudateShop = 8,
        OT_Privilege = 9,
        OT_LimitDraw = 10,
        OT_HolloksExpulsion = 11,
        OT_SummitArena = 12,
    }
}
