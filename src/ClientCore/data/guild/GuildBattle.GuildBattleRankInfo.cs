/*
 * Carries one row of the guild battle ranking: four numbers, then the lengths of four strings,
 * then the strings in the same order.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>A guild's place in the ranking.</summary>
    public sealed class GuildBattleRankInfo : IRecord
    {
        public int Rank;
        public int GuildPoint;
        public int GuildLevel;
        public int GuildHeadID;
        public string UUID = "";
        public string GuildName = "";
        public string ServerName = "";
        public string PresidentName = "";

        public void Sync(Wire w)
        {
            w.Int32(ref Rank);
            w.Int32(ref GuildPoint);
            w.Int32(ref GuildLevel);
            w.Int32(ref GuildHeadID);
            // The four lengths stand together ahead of the first text, so a new string needs its
            // length added here and its text added below in the matching place.
            var uuid = w.Length8(UUID);
            var guildName = w.Length8(GuildName);
            var serverName = w.Length8(ServerName);
            var presidentName = w.Length8(PresidentName);
            w.Text(ref UUID, uuid);
            w.Text(ref GuildName, guildName);
            w.Text(ref ServerName, serverName);
            w.Text(ref PresidentName, presidentName);
        }
    }
}
