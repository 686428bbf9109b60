using ClientCore;

namespace World.Tests;

public sealed class MailAndChatTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ThePresentsOfALetterAreThereOnce()
    {
        var client = run.SignIn();
        List<Mail> mails = [];
        client.OnGetMailList += (_, list) => mails = list;
        client.getMailList();
        run.Until(() => mails.Count > 0);
        List<Mail.MailResult> results = [];
        client.OnGetRewardByMail += results.Add;
        client.getRewardByMail(mails[0].UUID);
        client.getRewardByMail(mails[0].UUID);
        run.Until(() => results.Count == 2);
        Assert.Equal([Mail.MailResult.MR_Ok, Mail.MailResult.MR_Unkown], results);
        Assert.Equal(600, run.World.ResidentOf("me").State.Player.Gems);
    }

    [Fact]
    public void ALetterIsKeptForThirtyDays()
    {
        var client = run.SignIn();
        List<int>? left = null;
        var first = run.World.ResidentOf("me").State.Mails.Single().UUID;
        client.OnGetMailList += (_, list) => left = [.. list.Where(mail => mail.UUID == first).Select(static mail => mail.ValidTime)];
        Assert.Equal([20 * 86_400], After(10));
        Assert.Equal([], After(20));

        List<int>? After(int days)
        {
            run.World.Commands.Run($"later {days * 86_400}");
            left = null;
            client.getMailList();
            run.Until(() => left is not null);
            return left;
        }
    }

    [Fact]
    public void WordsReachThoseWhomTheyConcern()
    {
        List<string> heard = [];
        var me = run.SignIn("me", c => Listen(c, "me"));
        var you = run.SignIn("you", c => Listen(c, "you"));
        me.chat((int)ChatTypes.Channel.C_Private, "/you/a/b");
        run.Until(() => heard.Count == 2);
        me.chat((int)ChatTypes.Channel.C_Private, "/nobody/hello");
        run.Until(() => heard.Count == 3);
        me.chat((int)ChatTypes.Channel.C_World, "hello");
        run.Until(() => heard.Count == 5);
        run.Time.Advance(20);
        run.Until(() => heard.Count == 7);

        Assert.Equal(["me: 0 me hello", "me: 1 you a/b", "me: 2 nobody hello", "you: 0 me a/b", "you: 0 me hello"], heard.Take(5).Order());
        Assert.Equal(["me: 0 ", "you: 0 "], heard.Skip(5).Select(line => line[..(line.IndexOf('0') + 2)]).Order());

        you.close();
        run.Until(() => !run.World.ResidentOf("you").IsPresent);
        me.chat((int)ChatTypes.Channel.C_Private, "/you/still there?");
        run.Until(() => heard.Count == 8);
        Assert.Equal("me: 2 you still there?", heard[7]);

        // Neighbours who are here have an answer for those who speak to them.
        var neighbour = run.World.Neighbours.All.First(who => run.World.AwayOf(who) == TimeSpan.Zero).Name;
        me.chat((int)ChatTypes.Channel.C_Private, $"/{neighbour}/Hello!");
        run.Until(() => heard.Count == 9);
        run.Time.Advance(20);
        run.Until(() => heard.Count == 10);
        Assert.Equal([$"me: 1 {neighbour} Hello!", $"me: 0 {neighbour} "], [heard[8], heard[9][..(7 + neighbour.Length)]]);

        void Listen(Client client, string listener) => client.OnChat += (_, _, _, _, _, type, _, _, name, _, text) =>
            heard.Add($"{listener}: {type} {name} {text}");
    }
}
