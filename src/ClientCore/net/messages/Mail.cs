/*
 * Lists, sends, removes and empties mails, and tells when a new one has come. The client methods
 * wrap their arguments in a request, and the server's answer comes back as the reply of the same
 * name, whose handler raises the event. Sync describes both directions, except for the mail list:
 * it is written in one go but read mail by mail, so that a damaged entry costs as little of the
 * list as possible.
 */
using System.Diagnostics;

namespace ClientCore;

public sealed class C2S_GetMailList : Inquiry;

public sealed class C2S_RemoveMail : Request
{
    public string MailUUID = "";

    public override void Sync(Wire w) => w.Text32(ref MailUUID);
}

public sealed class C2S_GetRewardByMail : Request
{
    public string MailUUID = "";

    public override void Sync(Wire w) => w.Text32(ref MailUUID);
}

public sealed class C2S_SendMail : Request
{
    public string RecverName = "";
    public string Head = "";
    public string Body = "";

    public override void Sync(Wire w)
    {
        // The name takes no separate length here, whereas head and body have both their lengths
        // ahead of both texts. A reader has to follow the same order.
        w.FixedText(ref RecverName);
        var head = w.Length32(Head);
        var body = w.Length32(Body);
        w.Text(ref Head, head);
        w.Text(ref Body, body);
    }
}

public sealed class S2C_GetMailList : Reply
{
    /// <summary>
    /// Taken as sent. It is not lowered when ReadMails leaves a mail out, so it can disagree with
    /// InfoList.
    /// </summary>
    public int UnreadNum;
    public List<Mail> InfoList = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref UnreadNum);
        var count = w.Count32(InfoList);
        if (w.Reading)
            ReadMails(w, count);
        else
            w.List(InfoList, count);
    }

    /// <summary>One bad mail must not hide the others.</summary>
    private void ReadMails(Wire w, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Created outside the try, so that the catch below can still name the mail by whatever
            // UUID had been read.
            Mail mail = new();
            try
            {
                // Add runs after Sync has succeeded, so a half-read mail does not get into the
                // list.
                mail.Sync(w);
                InfoList.Add(mail);
            }
            catch (FormatException e)
            {
                // The loop goes on, and the next mail is read from where this one left the wire.
                Trace.TraceError($"Mail {mail.UUID} is left out: {e.Message}");
            }
            catch (WireException e)
            {
                // With i = 2 and count = 5, two mails were tried before this one. Those left out
                // for their format count among them, so InfoList may hold fewer than i.
                Trace.TraceError($"The mail list is cut off after {i} of {count} mails: {e.Message}");
                // Once the wire itself fails, the start of the next mail is unknown. The mails
                // read so far are kept and still reach the subscribers.
                return;
            }
        }
    }
}

public sealed class S2C_RemoveMail : Reply
{
    /// <summary>
    /// Has no E_Unknown to start from as the SysError results do: before Sync it is the
    /// enumeration's zero value.
    /// </summary>
    public Mail.MailResult Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetRewardByMail : Reply
{
    public Mail.MailResult Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_SendMail : Reply
{
    public Mail.MailResult Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

/// <summary>
/// Has no fields; its arrival is the whole message, so a client that wants the mails must call
/// getMailList.
/// </summary>
public sealed class S2C_NewMailTip : Reply;

public partial class Client
{
    public delegate void PGetMailList(int unreadNum, List<Mail> infoList);
    public delegate void PRemoveMail(Mail.MailResult result);
    public delegate void PGetRewardByMail(Mail.MailResult result);
    public delegate void PSendMail(Mail.MailResult result);
    public delegate void PNewMailTip();

    public event PGetMailList? OnGetMailList;
    public event PRemoveMail? OnRemoveMail;
    public event PGetRewardByMail? OnGetRewardByMail;
    public event PSendMail? OnSendMail;
    public event PNewMailTip? OnNewMailTip;

    public bool getMailList() => Send(new C2S_GetMailList());
    public bool removeMail(string mailUUID) => Send(new C2S_RemoveMail { MailUUID = mailUUID });
    public bool getRewardByMail(string mailUUID) => Send(new C2S_GetRewardByMail { MailUUID = mailUUID });
    public bool sendMail(string recverName, string head, string body) =>
        Send(new C2S_SendMail { RecverName = recverName, Head = head, Body = body });

    private void onGetMailList(S2C_GetMailList m) => Tell(OnGetMailList, on => on(m.UnreadNum, m.InfoList));
    private void onRemoveMail(S2C_RemoveMail m) => Tell(OnRemoveMail, on => on(m.Result));
    private void onGetRewardByMail(S2C_GetRewardByMail m) => Tell(OnGetRewardByMail, on => on(m.Result));
    private void onSendMail(S2C_SendMail m) => Tell(OnSendMail, on => on(m.Result));
    private void onNewMailTip(S2C_NewMailTip m) => Tell(OnNewMailTip, on => on());
}
