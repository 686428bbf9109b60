/*
 * Describes one player who asks to join, by head, level, id and name. Sync passes both lengths
 * before the first text, so their order must hold.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>Somebody who wants to join.</summary>
    public sealed class GuildRequestInfo : IRecord
    {
        public int HeadID;
        public int Level;
        public string UUID = "";
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref HeadID);
            w.Int16(ref Level);
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
        }
    }
}
