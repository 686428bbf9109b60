/*
 * Closes the generic MasterInfo over this system's own MasterType, adding no members.
 */
namespace ClientCore;

public static partial class HalidomSystem
{
    public sealed class MasterInfo : MasterInfo<MasterType>;
}
