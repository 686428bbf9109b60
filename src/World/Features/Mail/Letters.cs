using ClientCore;

namespace World;

/// <summary>Letters, some of them with presents.</summary>
public sealed class Letters(Resident player) : Feature(player)
{
    /// <summary>A letter goes so many seconds after the player has first seen it.</summary>
    private const int Kept = 30 * 24 * 60 * 60;

    /// <summary>A name as it will read in a letter, where tags change how words look.</summary>
    public static string Plain(string name) => name.Replace("<", "<<b></b>");

    /// <summary>Puts a letter into the player's box.</summary>
    /// <param name="body">May have tags; what players have written goes through <see cref="Plain"/> first.</param>
    public void Deliver(string head, string body, List<Reward> rewards)
    {
        var now = World.Clock.Now;
        State.Mails.Insert(0, new Mail
        {
            Flag = rewards.Count > 0 ? 1 : 0,
            CreateTimeYear = now.Year,
            CreateTimeMonth = now.Month,
            CreateTimeDay = now.Day,
            CreateTimeHour = now.Hour,
            CreateTimeMinute = now.Minute,
            CreateTimeSecond = now.Second,
            UUID = World.NewUUID("mail"),
            Head = head,
            Body = body,
            Rewards = rewards
        });
        Player.Push(new S2C_NewMailTip());
    }

    private S2C_GetMailList List(C2S_GetMailList request)
    {
        var now = World.Clock.Now;
        var passed = State.MailsSeen == default ? 0 : (int)Math.Min(Kept, (now - State.MailsSeen).TotalSeconds);
        State.MailsSeen = now;
        foreach (var mail in State.Mails)
            mail.ValidTime = mail.ValidTime == 0 ? Kept : mail.ValidTime - passed;
        State.Mails.RemoveAll(static mail => mail.ValidTime <= 0);
        return new S2C_GetMailList { UnreadNum = State.Mails.Count(mail => mail.Flag == 1), InfoList = State.Mails };
    }

    private S2C_RemoveMail Remove(C2S_RemoveMail request) =>
        new() { Result = State.Mails.RemoveAll(mail => mail.UUID == request.MailUUID) > 0 ? Mail.MailResult.MR_Ok : Mail.MailResult.MR_Unkown };

    private S2C_GetRewardByMail Take(C2S_GetRewardByMail request)
    {
        if (State.Mails.Find(mail => mail.UUID == request.MailUUID) is not { Flag: 1 } mail)
            return new S2C_GetRewardByMail();
        mail.Flag = 2;
        mail.Rewards = Player.Grant(mail.Rewards);
        return new S2C_GetRewardByMail { Result = Mail.MailResult.MR_Ok };
    }
}
