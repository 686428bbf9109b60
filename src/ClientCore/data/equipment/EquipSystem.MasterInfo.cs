/*
 * Closes the generic MasterInfo record over the enchant and refining types.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    public sealed class MasterInfo : MasterInfo<MasterType>;
}
