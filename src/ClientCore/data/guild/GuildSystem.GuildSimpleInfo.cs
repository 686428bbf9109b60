/*
 * Describes a guild as an entry in a list: its join rule, levels, member numbers and whether the
 * player has applied. Sync passes these first, then the lengths of name and id, then the two
 * texts.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>A guild in a list.</summary>
    public sealed class GuildSimpleInfo : IRecord
    {
        public GuildJoinType GuildType;
        public int GuildHeadID;
        public int GuildLevel;

        /// <summary>The level that a player needs to join.</summary>
        public int GuildLimitLevel;
        public int GuildMemNum;
        public int GuildMemMaxNum;

        /// <summary>Whether the player has applied.</summary>
        public bool IsApply;
        public string GuildName = "";
        public string GuildUUID = "";

        public void Sync(Wire w)
        {
            w.Enum8(ref GuildType);
            w.Int32(ref GuildHeadID);
            // The two levels and the two member numbers are int fields that go as 16-bit values.
            w.Int16(ref GuildLevel);
            w.Int16(ref GuildLimitLevel);
            w.Int16(ref GuildMemNum);
            w.Int16(ref GuildMemMaxNum);
            w.BoolNonZero(ref IsApply);
            var guildName = w.Length8(GuildName);
            var guildUUID = w.Length8(GuildUUID);
            w.Text(ref GuildName, guildName);
            w.Text(ref GuildUUID, guildUUID);
        }
    }
}
