/*
 * Records which guild cleared a dungeon group and when. Sync passes three numbers, then the
 * lengths of the president, guild and group names, then those names in the same order; the locals
 * hold the lengths until the text calls need them.
 */
namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>A guild that has cleared a group.</summary>
    public sealed class GroupPassInfo : IRecord
    {
        public int HeadIcon;
        public int GuildLevel;

        /// <summary>Seconds since 1970.</summary>
        public int PassTime;
        public string PresidentName = "";
        public string GuildName = "";
        public string GroupName = "";

        public void Sync(Wire w)
        {
            w.Int32(ref HeadIcon);
            w.Int32(ref GuildLevel);
            w.Int32(ref PassTime);
            var presidentName = w.Length8(PresidentName);
            var guildName = w.Length8(GuildName);
            var groupName = w.Length8(GroupName);
            w.Text(ref PresidentName, presidentName);
            w.Text(ref GuildName, guildName);
            w.Text(ref GroupName, groupName);
        }
    }
}
