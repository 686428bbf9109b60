/*
 * Carries the conditions tied to one mine: a player level, a VIP level and a price in gems. The id
 * goes through the byte call, the rest through Int32.
 */
namespace ClientCore;

public static partial class MineSystem
{
    /// <summary>What opens a mine.</summary>
    public sealed class MineSlotInfo : IRecord
    {
        public int ID;
        public int LevelLimitation;
        public int VipLevelLimitation;
        public int Gems;

        public void Sync(Wire w)
        {
            w.Byte(ref ID);
            w.Int32(ref LevelLimitation);
            w.Int32(ref VipLevelLimitation);
            w.Int32(ref Gems);
        }
    }
}
