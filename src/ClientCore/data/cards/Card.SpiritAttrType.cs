/*
 * Numbers the spirit attributes as SpiritAttrInfo sends them; SAT_Count equals their number.
 */
namespace ClientCore;

public partial class Card
{
    public enum SpiritAttrType
    {
        SAT_Attack = 0,
        SAT_Life = 1,
        SAT_PhysicsDefense = 2,
        SAT_MagicDefense = 3,
        SAT_Count = 4,
    }
}
