/*
 * Gives each filter of the bag's list a fixed number, 0 to 5.
 */
namespace Game;

public partial class UGUI_BagUI
{
    /// <summary>What the list shows.</summary>
    public enum TipsType
    {
        TT_All = 0,
        TT_Material = 1,
        TT_Equip = 2,
        TT_Fragment = 3,
        TT_Use = 4,
        TT_Halidom = 5,
    }
}
