/*
 * Holds the guild, gold and gem damage bonuses, with the number of inspirations, their maximum,
 * and the percent and cost for gold and gems. The layout has a fixed size: seven Int32 fields and
 * four bytes.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>Damage bonuses, those bought with gold and gems among them.</summary>
    public sealed class WorldBossInspireInfo : IRecord
    {
        public int GuildPromotePercent;
        public int GoldInspireTotalPercent;
        public int GemInspireTotalPercent;
        public int GoldInspireNum;
        public int GoldInspireMaxNum;
        public int GemInspireNum;
        public int GemInspireMaxNum;
        public int GoldInspirePercent;
        public int GoldInspireCost;
        public int GemInspirePercent;
        public int GemInspireCost;

        public void Sync(Wire w)
        {
            w.Int32(ref GuildPromotePercent);
            w.Int32(ref GoldInspireTotalPercent);
            w.Int32(ref GemInspireTotalPercent);
            // The four inspire counts are ints in memory but go as one byte each, so they must
            // stay within 0 to 255; the percents and costs around them keep Int32.
            w.Byte(ref GoldInspireNum);
            w.Byte(ref GoldInspireMaxNum);
            w.Byte(ref GemInspireNum);
            w.Byte(ref GemInspireMaxNum);
            w.Int32(ref GoldInspirePercent);
            w.Int32(ref GoldInspireCost);
            w.Int32(ref GemInspirePercent);
            w.Int32(ref GemInspireCost);
        }
    }
}
