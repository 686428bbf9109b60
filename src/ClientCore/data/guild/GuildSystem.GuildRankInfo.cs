/*
 * Carries one row of the guild ranking: place, level, contribution, head and two names. Sync
 * passes the place and the level as bytes, then two larger numbers, then both lengths ahead of the
 * names.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>A guild's place in the ranking.</summary>
    public sealed class GuildRankInfo : IRecord
    {
        public int Rank;
        public int GuildLevel;
        public int GuildContribution;
        public int GuildHeadID;
        public string GuildName = "";
        public string PresidentName = "";

        public void Sync(Wire w)
        {
            w.Byte(ref Rank);
            w.Byte(ref GuildLevel);
            w.Int32(ref GuildContribution);
            w.Int32(ref GuildHeadID);
            var guildName = w.Length8(GuildName);
            var presidentName = w.Length8(PresidentName);
            w.Text(ref GuildName, guildName);
            w.Text(ref PresidentName, presidentName);
        }
    }
}
