/*
 * Checks letters and chat through one player's client, with time moved by hand. Requests go
 * through Ask and read the reply, while chat comes back through OnChat, so those tests collect
 * lines in a list and wait with run.Until for an exact count. These counts add up within a test,
 * so each wait depends on the messages sent before it.
 */
using ClientCore;

namespace World.Tests;

public sealed class MailAndChatTests : PlayerTests
{
    [Fact]
    public void ThePresentsOfALetterAreThereOnce()
    {
        // The second claim on the same letter is answered with MR_Unkown and adds no gems.
        var letter = Ask<S2C_GetMailList>(client.getMailList).InfoList[0].UUID;
        Assert.Equal(
            [Mail.MailResult.MR_Ok, Mail.MailResult.MR_Unkown], Enumerable.Range(0, 2).Select(_ => Ask<S2C_GetRewardByMail>(() => client.getRewardByMail(letter)).Result));
        Assert.Equal(600, me.State.Player.Gems);
    }

    [Fact]
    public void ALetterIsKeptForThirtyDaysOnceItWasSeen()
    {
        // The UUID comes from the state and not from getMailList, because the first listing starts
        // the thirty days.
        var first = me.State.Mails.Single().UUID;
        // Forty days pass unseen, yet the full thirty are left.
        Assert.Equal([30 * 86_400], After(40));

        // Earlier worlds did not keep when that was.
        me.State.MailsSeen = default;
        // With the moment of seeing wiped, the count starts again at this listing; ten days later
        // 20 are left, and after 20 more the letter is gone.
        Assert.Equal([30 * 86_400], After(40));
        Assert.Equal([20 * 86_400], After(10));
        Assert.Equal([], After(20));

        IEnumerable<int> After(int days)
        {
            run.World.Commands.Run($"later {days * 86_400}");
            return Ask<S2C_GetMailList>(client.getMailList).InfoList.Where(mail => mail.UUID == first).Select(static mail => mail.ValidTime);
        }
    }

    [Fact]
    public void WordsReachThoseWhomTheyConcern()
    {
        List<string> heard = [];
        var you = run.SignIn("you");
        Listen(client, "me");
        Listen(you, "you");
        // Only the slash after the name divides, so the text that arrives is "a/b". Both sides
        // hear it, which makes two lines.
        client.chat((int)ChatTypes.Channel.C_Private, "/you/a/b");
        run.Until(() => heard.Count == 2);
        client.chat((int)ChatTypes.Channel.C_Private, "/nobody/hello");
        run.Until(() => heard.Count == 3);
        client.chat((int)ChatTypes.Channel.C_World, "hello");
        run.Until(() => heard.Count == 5);
        // Three messages were sent by now, but the private ones do not count for this deed.
        Assert.Equal(1, run.World.ResidentOf("me").Done(Deed.WorldMessages));
        run.Time.Advance(20);
        run.Until(() => heard.Count == 7);

        Assert.Equal(["me: 0 me hello", "me: 1 you a/b", "me: 2 nobody hello", "you: 0 me a/b", "you: 0 me hello"], heard.Take(5).Order());
        // Who answers and with what words varies, so each line is cut after its type: "me: 0 Name
        // text" becomes "me: 0 ".
        Assert.Equal(["me: 0 ", "you: 0 "], heard.Skip(5).Select(line => line[..(line.IndexOf('0') + 2)]).Order());

        you.close();
        // The world notices the closed connection only after a while, and the next message must
        // find the player gone to be answered with type 2.
        run.Until(() => !run.World.ResidentOf("you").IsPresent);
        client.chat((int)ChatTypes.Channel.C_Private, "/you/still there?");
        run.Until(() => heard.Count == 8);
        Assert.Equal("me: 2 you still there?", heard[7]);

        // Neighbours who are here have an answer for those who speak to them.
        var neighbour = run.World.Neighbours.All.First(who => run.World.AwayOf(who) == TimeSpan.Zero).Name;
        client.chat((int)ChatTypes.Channel.C_Private, $"/{neighbour}/Hello!");
        run.Until(() => heard.Count == 9);
        run.Time.Advance(20);
        run.Until(() => heard.Count == 10);
        Assert.Equal([$"me: 1 {neighbour} Hello!", $"me: 0 {neighbour} "], [heard[8], heard[9][..(7 + neighbour.Length)]]);

        void Listen(Client one, string listener) => one.OnChat += (_, _, _, _, _, type, _, _, name, _, text) =>
            heard.Add($"{listener}: {type} {name} {text}");
    }

    [Fact]
    public void NobodyRepeatsAnAnswerBeforeAllHaveBeenHeard()
    {
        List<string> heard = [];
        client.OnChat += (_, _, _, _, _, _, _, _, _, _, text) => heard.Add(text);
        var sayings = run.World.Content.Get<Sayings>("sayings").Private;
        for (var i = 0; i < sayings.Count; i++)
        {
            // The neighbour is picked anew in each round, because time moves on and an earlier one
            // may have left.
            client.chat((int)ChatTypes.Channel.C_Private, $"/{run.World.Neighbours.All.First(who => run.World.AwayOf(who) == TimeSpan.Zero).Name}/Hello!");
            // Each round adds two lines, the echo and then the answer: round 0 waits for 1 and 2,
            // round 1 for 3 and 4.
            run.Until(() => heard.Count == 2 * i + 1);
            run.Time.Advance(20);
            run.Until(() => heard.Count == 2 * i + 2);
        }

        Assert.Equal(sayings.Order(), heard.Where(static text => text != "Hello!").Order());
    }
}
