/*
 * Describes the opposing guild by two numbers, an id, a name and a server name. Sync passes the
 * three lengths before the first text, and the texts follow in the same order as their lengths.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>The guild to be fought.</summary>
    public sealed class HostileGuildBaseInfo : IRecord
    {
        public int ServerID;
        public int GuildBattlePoint;
        public string UUID = "";
        public string Name = "";
        public string ServerName = "";

        public void Sync(Wire w)
        {
            w.Int32(ref ServerID);
            w.Int32(ref GuildBattlePoint);
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            var serverName = w.Length8(ServerName);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.Text(ref ServerName, serverName);
        }
    }
}
