/*
 * Checks the bytes of mail and chat requests, and the callback name and arguments that each reply
 * leads to. Golden.Request takes a client call with the expected message id and body, Golden.Reply
 * a message id and body with the expected callback. The last test reads a mail list directly, to
 * see what happens to damaged entries.
 */
namespace ClientCore.Tests;

public class MailAndChatTests
{
    [Fact]
    public void Requests()
    {
        Golden.Request(c => c.getMailList(), C2SProtocol.C2S_GetMailList, "");
        Golden.Request(c => c.removeMail("ab"), C2SProtocol.C2S_RemoveMail, "02000000 'ab'");
        Golden.Request(c => c.getRewardByMail("ab"), C2SProtocol.C2S_GetRewardByMail, "02000000 'ab'");
        // The receiver is a field of 64 bytes padded with zeros, 2 + 62, while head and text have
        // their lengths in front.
        Golden.Request(c => c.sendMail("Bo", "h", "text"), C2SProtocol.C2S_SendMail,
            "'Bo' 00*62 01000000 04000000 'h' 'text'");
        // The text length counts UTF-8 bytes, not characters: one "é" gives 0200.
        Golden.Request(c => c.chat(2, "é"), C2SProtocol.C2S_Chat, "02 0200 c3a9");
        // The channel is cut to its low byte, so 257 travels as 01.
        Golden.Request(c => c.chat(257, ""), C2SProtocol.C2S_Chat, "01 0000");
    }

    [Fact]
    public void Replies()
    {
        // The unread number comes first, then the number of mails.
        Golden.Reply(S2CProtocol.S2C_GetMailList, "02000000 00000000", "OnGetMailList", 2, new List<Mail>());
        Golden.Reply(S2CProtocol.S2C_RemoveMail, "01", "OnRemoveMail", Mail.MailResult.MR_Ok);
        Golden.Reply(S2CProtocol.S2C_GetRewardByMail, "02", "OnGetRewardByMail", Mail.MailResult.MR_NotEnoughSpace);
        Golden.Reply(S2CProtocol.S2C_SendMail, "03", "OnSendMail", Mail.MailResult.MR_NoPayer);
        Golden.Reply(S2CProtocol.S2C_NewMailTip, "", "OnNewMailTip");
        Golden.Reply(S2CProtocol.S2C_Chat,
            "01000000 02000000 03000000 04000000 05000000 06 07 01 02 03 0400 'u' 'me' 'the' 'text'",
            "OnChat", 1, 2, 3, 4, 5, 6, 7, "u", "me", "the", "text");
    }

    [Fact]
    public void ABadMailDoesNotHideTheOthers()
    {
        // The fixed part of a mail up to the length of its rewards JSON, with a UUID of one
        // character and no head or body.
        const string head = "00000000 e107 01 01 00 00 00 00000000 01000000 00000000 00000000";
        S2C_GetMailList list = new();
        // Mail b has JSON without Rewards and is left out, but its bytes are consumed, so c is
        // read from the right place. The fourth mail breaks off before its JSON length.
        list.Sync(new Wire(Golden.Bytes(
            $$"""
              04000000 04000000
              {{head}} 00000000 'a'
              {{head}} 02000000 'b' '{}'
              {{head}} 0e000000 'c' '{"Rewards":[]}'
              {{head}}
              """)));

        Assert.Equal(["a", "c"], list.InfoList.Select(mail => mail.UUID));
        // The unread number is taken from the message and not corrected for dropped mails.
        Assert.Equal(4, list.UnreadNum);
    }
}
