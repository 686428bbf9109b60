/*
 * Gives the world commands as text, such as grant, level, fail or delay, and checks what then
 * reaches a signed-in client or stands in a resident's state. Commands.Run answers at once with ok
 * or an explanation, while the client hears of the effects only as the run goes on. The tests
 * therefore collect events in a list or a counter and let Until run the world until enough have
 * come. Where the greeting could add messages of its own, a test waits for it before it listens.
 */
using ClientCore;

namespace World.Tests;

public sealed class CommandTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void CommandsBringAboutWhatTakesAnEvening()
    {
        var isGreeted = false;
        var client = run.SignIn(listen: c => c.OnGetPlayer += _ => isGreeted = true);
        run.Until(() => isGreeted);
        List<string> told = [];
        client.OnNotifyModified += (kind, _, now) => told.Add($"{kind} {now}");
        client.OnNotifyAddItem += info => told.Add($"{info.ItemID} x{info.ItemNum}");
        client.OnChat += (_, _, _, _, _, _, _, _, name, _, message) => told.Add($"{name}: {message}");
        client.registerTextProtocol("S2C_OpenUI", (_, data) => told.Add($"open {data[0].mValue}"));
        client.OnStartDungeon += (result, _, _, _, _) => told.Add($"{result}");

        Assert.Equal("ok", run.World.Commands.Run("grant 0,5;8,5,30010,2"));
        Assert.Equal("ok", run.World.Commands.Run("level 20"));
        Assert.Equal("ok", run.World.Commands.Run("""push S2C_Chat { "Name": "Axe", "Message": "Good." }"""));
        Assert.Equal("ok", run.World.Commands.Run("open BagUI"));
        // The plus signs stand for spaces, as in a web form, so this is the command fail
        // C2S_StartDungeon 8. It spoils one request only: the first start below is answered with
        // SR_Colddown, the second with SR_Ok.
        Assert.Equal("ok", run.Web.Answer("debug", "c=fail+C2S_StartDungeon+8").Text);
        client.startDungeon(1001001, [1], "");
        client.startDungeon(1001001, [1], "");
        run.Until(() => told.Count >= 8);
        Assert.Equal(["MAT_Gold 20005", "30010 x2", "MAT_Experience 0", "MAT_Level 20", "Axe: Good.", "open BagUI",
            "SR_Colddown", "SR_Ok"], told);

        Assert.Contains("no list of rewards", run.World.Commands.Run("grant everything"));
        Assert.Contains("next-day", run.World.Commands.Run("what"));
        Assert.Equal("ok", run.World.Commands.Run("drop"));
        run.Until(client.isOffline);
    }

    [Theory]
    [InlineData("grant 8,5,99999999,1")]
    [InlineData("fail C2S_StartDungeon")]
    [InlineData("later 3e11")]
    [InlineData("state nowhere")]
    public void WhatCannotBeDoneIsExplained(string command)
    {
        run.SignIn();
        // The explanation must have a line that begins with the command's own word. The sign-in
        // afterwards shows that the world still runs.
        Assert.Contains('\n' + command.Split(' ')[0], run.World.Commands.Run(command));
        run.SignIn("you");
    }

    [Fact]
    public void CommandsConcernWhoeverIsThere()
    {
        var me = run.SignIn("me");
        run.SignIn("you");
        me.close();
        run.Until(() => !run.World.ResidentOf("me").IsPresent);
        // Opening a window needs a client, but a state can be changed in its owner's absence. The
        // prefix holds for one command: the grant that follows goes to you, who is still there.
        Assert.Contains("me is away", run.World.Commands.Run("as me open BagUI"));
        run.World.Commands.Run("as me state full");
        run.World.Commands.Run("grant 0,5");
        Assert.Equal(20_005, run.World.ResidentOf("you").State.Player.Gold);
        Assert.NotEqual(run.World.ResidentOf("me").State.Player.Index, run.World.ResidentOf("you").State.Player.Index);
    }

    [Fact]
    public void ADelayKeepsTheOrderOfAnswers()
    {
        var isGreeted = false;
        var client = run.SignIn(listen: c => c.OnGetPlayer += _ => isGreeted = true);
        run.Until(() => isGreeted);
        List<string> told = [];
        client.OnGetMailList += (_, _) => told.Add("mail");
        client.OnGetPlayer += _ => told.Add("player");
        run.World.Commands.Run("delay 2");
        client.getMailList();
        client.getPlayer();
        client.getMailList();
        // These steps carry the requests over while the clock stands still, so no answer may be
        // due yet. Below, the clock moves by half a second a step.
        for (var i = 0; i < 50; i++)
            run.Once();
        Assert.Empty(told);
        run.Until(() =>
        {
            run.Time.Advance(0.5);
            return told.Count == 3;
        });
        Assert.Equal(["mail", "player", "mail"], told);
    }

    [Theory]
    [InlineData("campaign")]
    [InlineData("full")]
    public void EveryLifeCanBeLived(string life)
    {
        run.SignIn();
        Assert.Equal("ok", run.World.Commands.Run($"state {life}"));
        // An ok says only that the command ran; the state it left must have a team that can fight.
        var me = run.World.ResidentOf("me");
        Assert.NotEmpty(me.Team);
        Assert.True(me.State.Player.BattlePoint > 0);
        Assert.DoesNotContain(me.State.Features, feature => feature is GameFeature.GF_OffTeam or GameFeature.GF_HolloksExplusion);
    }

    [Fact]
    public void WhoBeginsAnewIsTaughtAnew()
    {
        var forgotten = 0;
        var client = run.SignIn();
        client.registerTextProtocol("S2C_ForgetGuide", (_, _) => forgotten++);
        foreach (var command in new[] { "state campaign", "state new", "guide 0", "guide 5", "letters" })
            Assert.Equal("ok", run.World.Commands.Run(command));
        run.Until(() => forgotten == 3);
        // A 2 stands for two rewards or more: the third of the four letters has none.
        Assert.Equal([2, 2, 0, 2], run.World.ResidentOf("me").State.Mails.Select(mail => Math.Min(2, mail.Rewards.Count)));
        Assert.Contains("\"Mails\"", run.World.Commands.Run("show"));
    }
}
