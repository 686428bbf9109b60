/*
 * Pins the byte layout of signing in, choosing and creating roles, and the text protocol, with the
 * Golden helpers comparing bytes with calls and handlers. The last test goes around Golden: it
 * reads a text message from a Wire itself and raises it on a Client, to see which registered
 * handler gets it.
 */
namespace ClientCore.Tests;

public class SessionMessagesTests
{
    [Fact]
    public void Requests()
    {
        // The name fills a field of 64 bytes without a length: 2 letters and 62 zeros.
        Golden.Request(c => c.selectRole("Bo"), C2SProtocol.C2S_SelectRole, "'Bo' 00*62");
        Golden.Request(c => c.create("Bo", 21), C2SProtocol.C2S_Create, "'Bo' 00*62 15");
        // Only the first 2 of the 3 bytes are sent, as the second argument says.
        Golden.Request(c => c.sendDataTypeEncode([1, 2, 3], 2), C2SProtocol.C2S_DataTypeEncodeMsg, "0200 01 02");
        Golden.Request(c =>
        {
            TextProtocol invitation = new("C2S_InviteFBUsers");
            invitation.push("a");
            // The length 1c is 28: type and length of the name (1 + 4), its 17 letters, type and
            // length of the text (1 + 4) and its 1 letter.
            return c.sendTextProtocol(invitation);
        }, C2SProtocol.C2S_TextProtocol, "1c00 02 11000000 'C2S_InviteFBUsers' 02 01000000 'a'");
    }

    [Fact]
    public void NothingIsSentWithoutAName()
    {
        Golden.Refused(c => c.selectRole(""));
        Golden.Refused(c => c.create("", 1));
    }

    [Fact]
    public void Replies()
    {
        Golden.Reply(S2CProtocol.S2C_Login, "01 01 05 02", "OnLogin", LoginResult.LR_Ok, true, 5, 2);
        Golden.Reply(S2CProtocol.S2C_SelectRole, "02000000 01000000 'a' 02000000 'bc'", "OnSelectRole",
            new List<string> { "a", "bc" });
        Golden.Reply(S2CProtocol.S2C_Create, "03", "OnCreate", 3);
        Golden.Reply(S2CProtocol.S2C_Kick, "01", "OnKick", KickReason.KR_KickByOtherUser);
        Golden.Reply(S2CProtocol.S2C_DataTypeEncodeMsg, "0200 07 08", "OnDataTypeEncodeReveiced", new byte[] { 7, 8 }, 2);
    }

    [Fact]
    public void TextMessagesReachTheHandlerOfTheirName()
    {
        Client client = new();
        List<object> received = [];
        client.registerTextProtocol("Hi", (_, _) => received.Add("replaced"));
        // A second registration under the same name takes the place of the first, so "replaced"
        // must not turn up.
        client.registerTextProtocol("Hi", (_, dataList) => received.AddRange(dataList.Select(data => data.mValue)));

        S2C_TextProtocol message = new();
        // The first two bytes, where the request above has its length, are 0, and the values are
        // read all the same. 0000c03f is 1.5 as a float.
        message.Sync(new Wire(Golden.Bytes(
            "0000 02 02000000 'Hi' 00 ffffffff 03 01 0000c03f 02 02000000 'ab'")));
        client.Raise(message);
        client.unregisterTextProtocol("Hi");
        // Raised again after the handler is gone, the message must add nothing, so the list still
        // has the values of one call.
        client.Raise(message);

        Assert.Equal([-1, 1.5f, "ab"], received);
    }
}
