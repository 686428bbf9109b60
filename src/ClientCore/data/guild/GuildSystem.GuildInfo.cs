/*
 * Holds the player's guild: its join rule, level and experience, dungeon reset time, texts and
 * members. Sync is one fixed sequence in which sizes come before the contents they belong to, with
 * other numbers in between.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>The player's guild with all its members.</summary>
    public sealed class GuildInfo : IRecord
    {
        public GuildJoinType GuildType;
        public int GuildHeadID;
        public int GuildLevel;

        /// <summary>The level that a player needs to join.</summary>
        public int GuildLimitLevel;
        public int GuildTodayExp;
        public int GuildExp;

        /// <summary>What completes the level; below 1 at the highest.</summary>
        public int GuildMaxExp;

        /// <summary>Whether somebody waits to be let in.</summary>
        public bool NeedNotifyApply;
        public int GuildMemMaxNum;
        public int GuildDungeonResetHour;
        public int GuildDungeonResetMinute;
        public string GuildName = "";
        public string GuildUUID = "";
        public string GuildNotice = "";
        public List<GuildMember> Members = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref GuildType);
            w.Int32(ref GuildHeadID);
            // Both levels are int fields that go as 16-bit values, while the experience below goes
            // as 32-bit ones.
            w.Int16(ref GuildLevel);
            w.Int16(ref GuildLimitLevel);
            w.Int32(ref GuildTodayExp);
            w.Int32(ref GuildExp);
            w.Int32(ref GuildMaxExp);
            w.BoolNonZero(ref NeedNotifyApply);
            // The three text lengths are taken here, but the texts follow only after the member
            // limit, the member count and the reset time.
            var guildName = w.Length8(GuildName);
            var guildUUID = w.Length8(GuildUUID);
            var guildNotice = w.Length8(GuildNotice);
            w.Int16(ref GuildMemMaxNum);
            // The members are counted with Count16, and the list itself comes last, after the
            // texts.
            var members = w.Count16(Members);
            w.Byte(ref GuildDungeonResetHour);
            w.Byte(ref GuildDungeonResetMinute);
            w.Text(ref GuildName, guildName);
            w.Text(ref GuildUUID, guildUUID);
            w.Text(ref GuildNotice, guildNotice);
            w.List(Members, members);
        }
    }
}
