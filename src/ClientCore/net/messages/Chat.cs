/*
 * Sends chat lines to the server and passes incoming ones to OnChat subscribers. chat wraps its
 * arguments in a request for Send; an arriving S2C_Chat goes through onChat and Tell to the event.
 * The order of calls in each Sync is the wire layout, so reordering them changes the protocol.
 */
namespace ClientCore;

public sealed class C2S_Chat : Request
{
    public ChatTypes.Channel Channel;
    public string Message = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref Channel);
        w.Text16(ref Message);
    }
}

public sealed class S2C_Chat : Reply
{
    public int PlayerIndex;
    public int Level;
    public int VipLevel;
    public int HeadIconID;
    public int BattlePoint;
    public int Type;
    public int Channel;
    public string UUID = "";
    public string Name = "";
    public string GuildName = "";
    public string Message = "";

    public override void Sync(Wire w)
    {
        w.Int32(ref PlayerIndex);
        w.Int32(ref Level);
        w.Int32(ref VipLevel);
        w.Int32(ref HeadIconID);
        w.Int32(ref BattlePoint);
        w.Byte(ref Type);
        w.Byte(ref Channel);
        // All four lengths come first, then the four texts in the same order. Only Message has a
        // 16-bit length; the others must fit 8 bits.
        var uuid = w.Length8(UUID);
        var name = w.Length8(Name);
        var guildName = w.Length8(GuildName);
        var message = w.Length16(Message);
        w.Text(ref UUID, uuid);
        w.Text(ref Name, name);
        w.Text(ref GuildName, guildName);
        w.Text(ref Message, message);
    }
}

public partial class Client
{
    public delegate void PChat(int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type,
        int channel, string uuid, string name, string guildName, string message);

    public event PChat? OnChat;

    /// <summary>
    /// The cast does not check that the number names a defined channel.
    /// </summary>
    public bool chat(int channel, string message) =>
        Send(new C2S_Chat { Channel = (ChatTypes.Channel)channel, Message = message });

    private void onChat(S2C_Chat m) => Tell(OnChat, on => on(m.PlayerIndex, m.Level, m.VipLevel, m.HeadIconID, m.BattlePoint,
        m.Type, m.Channel, m.UUID, m.Name, m.GuildName, m.Message));
}
