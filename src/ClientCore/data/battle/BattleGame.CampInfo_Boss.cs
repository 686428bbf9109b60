/*
 * Syncs each player's name and damage, and after reading derives what the wire doesn't carry: the
 * common total and the order. Damages of 10 and 30 give a total of 40, shares of 0.25 and 0.75,
 * and the second player first.
 */
namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>How much each player has hurt the boss.</summary>
    public sealed class CampInfo_Boss : CampInfo
    {
        /// <summary>The strongest comes first.</summary>
        public List<PlayerInfo> AllPlayerInfo = [];

        public override void Sync(Wire w)
        {
            w.List(AllPlayerInfo, w.Count32(AllPlayerInfo));
            if (!w.Reading)
                return;
            // Summed as long because LINQ's Sum over int throws once the total passes
            // 2,147,483,647.
            var total = AllPlayerInfo.Sum(player => (long)player.mDamage);
            foreach (var player in AllPlayerInfo)
                player.mTotalDamage = total;
            AllPlayerInfo = [.. AllPlayerInfo.OrderByDescending(player => player.mDamage)];
        }

        public sealed class PlayerInfo : IRecord
        {
            public string mName = "";
            public int mDamage;

            /// <summary>What all players together have done.</summary>
            public long mTotalDamage;

            /// <summary>The player's share, from 0 to 1.</summary>
            public float DamagePer => mTotalDamage == 0 ? 0 : (float)mDamage / mTotalDamage;

            public void Sync(Wire w)
            {
                // The name's length goes ahead of the damage and its text behind it, so the length
                // has to be kept in between.
                var name = w.Length32(mName);
                w.Int32(ref mDamage);
                w.Text(ref mName, name);
            }
        }
    }
}
