/*
 * Reports what one attack changed: the winning streak, and the points and titles before and after.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>What an attack achieved.</summary>
    public sealed class GuildBattleFightResult : IRecord
    {
        public int WinningStreak;
        public int OldPoint;
        public int NewPoint;
        public int ExtraPoint;
        public int OldTitle;
        public int NewTitle;
        public int NextTitle;
        public int OffsetCount;

        public void Sync(Wire w)
        {
            w.Int32(ref WinningStreak);
            w.Int32(ref OldPoint);
            w.Int32(ref NewPoint);
            // This and the three titles take one unsigned byte each, so only 0 to 255 fits.
            w.Byte(ref ExtraPoint);
            w.Byte(ref OldTitle);
            w.Byte(ref NewTitle);
            w.Byte(ref NextTitle);
            // A signed byte, unlike the titles, so negative values fit.
            w.SByte(ref OffsetCount);
        }
    }
}
