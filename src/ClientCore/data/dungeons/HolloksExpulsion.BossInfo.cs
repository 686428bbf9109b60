/*
 * Describes the daily boss with its opening window, identity, life and base score, all in fields
 * of fixed size.
 */
namespace ClientCore;

public static partial class HolloksExpulsion
{
    /// <summary>The boss of the day.</summary>
    public sealed class BossInfo : IRecord
    {
        public bool Opened;

        /// <summary>Minutes after midnight.</summary>
        public int BeginMinute;

        /// <summary>Minutes after midnight.</summary>
        public int EndMinute;
        public int BossID;
        public int CardID;
        public int Level;
        public int CurLife;
        public int MaxLife;
        public int BaseScore;

        public void Sync(Wire w)
        {
            w.Bool(ref Opened);
            // Minutes of the day go as Int32, so 18:30 is 1110. HolloksExpulsion.Info sends its
            // own boss times as Int16, so the two layouts are not interchangeable.
            w.Int32(ref BeginMinute);
            w.Int32(ref EndMinute);
            w.Int32(ref BossID);
            w.Int32(ref CardID);
            w.Int32(ref Level);
            w.Int32(ref CurLife);
            w.Int32(ref MaxLife);
            w.Int32(ref BaseScore);
        }
    }
}
