/*
 * Gathers the world boss's state and the player's own: life, waiting times, attempts, three
 * statuses, the damage ranking and the inspire bonuses. Sync sends the scalars first, then the
 * ranking with its count, and last the nested inspire record.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>The boss, and how the player stands against it.</summary>
    public sealed class WorldBossInfo : IRecord
    {
        public int BossID;
        public int BossLevel;
        public int Integral;
        public int CurHP;
        public int MaxHP;

        /// <summary>Seconds until the player may fight again.</summary>
        public int ColddownTime;
        public int NextCountdown;

        /// <summary>Attempts left.</summary>
        public int ChallengeNum;

        /// <summary>How often the wait was cleared.</summary>
        public int ClearCount;
        public int ClearPrice;
        public hurtRewardStatus HurtRewardStatus;
        public bossStatus BossStatus;
        public activityStatus ActivityStatus;
        public List<HurtRankPlayerInfo> HurtRank = [];
        /// <summary>
        /// Created with the object, so Sync has an instance to pass even before anything was
        /// received.
        /// </summary>
        public WorldBossInspireInfo InspireInfo = new();

        public void Sync(Wire w)
        {
            w.Int32(ref BossID);
            w.Int32(ref BossLevel);
            w.Int32(ref Integral);
            w.Int32(ref CurHP);
            w.Int32(ref MaxHP);
            w.Int32(ref ColddownTime);
            w.Int32(ref NextCountdown);
            w.Int32(ref ChallengeNum);
            w.Int32(ref ClearCount);
            w.Int32(ref ClearPrice);
            // The three statuses go through Enum8, after a run of Int32 fields.
            w.Enum8(ref HurtRewardStatus);
            w.Enum8(ref BossStatus);
            w.Enum8(ref ActivityStatus);
            w.List(HurtRank, w.Count8(HurtRank));
            // The inspire record follows a list of variable length, so it can only be found once
            // all ranking rows have been read.
            w.Record(ref InspireInfo);
        }
    }
}
