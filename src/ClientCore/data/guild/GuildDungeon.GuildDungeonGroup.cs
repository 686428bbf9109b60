/*
 * Describes one group of guild dungeons by id, guild level limit, name and icon. Sync passes both
 * string lengths before either text, so the calls must keep their order.
 */
namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>Dungeons that a guild may choose together.</summary>
    public sealed class GuildDungeonGroup : IRecord
    {
        public int GroupID;
        public int LimitGuildLevel;
        public string GroupName = "";
        public string Icon = "";

        public void Sync(Wire w)
        {
            w.Int32(ref GroupID);
            w.Int32(ref LimitGuildLevel);
            var groupName = w.Length8(GroupName);
            var icon = w.Length8(Icon);
            w.Text(ref GroupName, groupName);
            w.Text(ref Icon, icon);
        }
    }
}
