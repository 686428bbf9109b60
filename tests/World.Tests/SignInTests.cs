/*
 * Follows players from the password to the first messages after sign-in, against a world that runs
 * inside the test. Listeners are attached while signing in and collect what is told as text, and
 * run.Until waits for a message known to come last before the list is compared. Accounts are
 * tested apart from that, through run.Web, whose answer holds a code that Accounts.AccountOf turns
 * into an account name or null.
 */
using System.Text;
using System.Text.Json;
using ClientCore;

namespace World.Tests;

/// <summary>
/// xUnit makes a new instance for each test case, so each has its own world, which Dispose ends.
/// </summary>
public sealed class SignInTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewPlayerIsToldWhatAllWindowsStartFrom()
    {
        List<string> told = [];
        Player? player = null;
        // The listeners are handed over with the sign-in, because these messages come without
        // being asked for and could be missed later.
        run.SignIn(listen: client =>
        {
            client.OnLogin += (_, created, level, _) => told.Add($"login {created} {level}");
            client.OnGetSystemOnOffInfo += (levels, vip, dungeons) => told.Add($"{levels.Count} {vip.Count} {dungeons.Count}");
            client.OnNotifyFeatureOpened += features => told.Add(string.Join(' ', features));
            client.OnSystemPrices += prices => told.Add($"{prices.Count} prices");
            client.OnSendExtraHeadIconInfo += icons => told.Add($"{icons.ExtraHeadIcons.Count} icons");
            client.OnNotifyWhatCanDo += what => told.Add($"can {what}");
            client.OnGetCompleteGuideID += guide => told.Add($"guide {guide.Count}");
            client.OnGetPlayer += p => player = p;
        });
        // The player comes after the other messages, so the list is complete by then. Its order is
        // checked too.
        run.Until(() => player is not null);

        Assert.Equal(["login True 5", "52 14 6", "GF_VipUI GF_ActiveKey GF_Ranking GF_MineText GF_CloseAutoFightLimit GF_HalidomEffect GF_NoGuide", "4 prices", "0 icons",
            "can 52", "guide 36"], told);
        Assert.Equal(("me", 5, 20_000, 500), (player!.Name, player.Level, player.Gold, player.Gems));
    }

    [Fact]
    public void PlayersOfEarlierDaysHaveWhatNewOnesHave()
    {
        run.SignIn("me");
        // Leaves the account without features, like one stored before they existed; the second
        // sign-in must fill them in.
        run.World.ResidentOf("me").State.Features.Clear();
        List<GameFeature> features = [];
        run.SignIn("me", client => client.OnNotifyFeatureOpened += told => features = told);
        run.Until(() => features.Count > 0);
        Assert.Contains(GameFeature.GF_MineText, features);
    }

    [Fact]
    public void WhoComesBackHearsWhatWasMissed()
    {
        var session = "";
        List<string> told = [];
        var client = run.SignIn("me", c =>
        {
            c.OnLoginToConnector += (_, _, id) => session = id;
            c.OnNotifyModified += (kind, _, now) => told.Add($"{kind} {now}");
            c.OnNotifyWhatCanDo += _ => told.Add("can do");
        });
        var me = run.World.ResidentOf("me");
        client.close();
        // Waits until the world has noticed the absence. Otherwise the gifts could still be told
        // over the old connection.
        run.Until(() => !me.IsPresent);
        me.Grant(Reward.ParseList("0,5"));
        me.Feature<Vip>().Credit(1000);
        // Removes what the first sign-in told, which would otherwise count as heard after the
        // return.
        told.Clear();
        client.reconnect();
        run.Until(client.isOk);
        // Uses the session of the first login instead of signing in again.
        client.relogin(session, 1, "");
        run.Until(() => told.Contains("can do"));
        // Only messages that are lacking fail the test, further ones are allowed. The level is
        // expected although it hasn't changed. Five gold on 20,000 give 20005, and the credit of
        // 1000 gives VIP level 3.
        Assert.Empty(new[] { "MAT_Gold 20005", "MAT_GemsPurchased 1000", "MAT_VipLevel 3", "MAT_Level 5", $"MAT_BattlePoint {me.State.Player.BattlePoint}" }.Except(told));
    }

    [Fact]
    public void WhereTheStoryBeginsPlayersNameThemselves()
    {
        run.SignIn("Axe");
        // Without a start state a new account has no player yet, so the login tells False and
        // create has to follow. Axe signed in before this and has a player whose name is taken.
        run.World.StartState = null;
        List<string> told = [];
        var client = run.SignIn("somebody", c =>
        {
            c.OnLogin += (_, created, _, _) => told.Add($"created {created}");
            c.OnCreate += result => told.Add($"{result}");
            c.OnGetPlayer += player => told.Add($"{player.Name} {player.Level}");
        });
        // The answers come in the order of the requests: 3 for a blank name, 2 for one taken in
        // other letter case, 1 for success, and 0 for a second name once the player exists.
        // Success also sends the player, which makes eight entries for five requests and the
        // login.
        client.create(" ", 0);
        client.create("axe", 0);
        client.create("Wuddle", 0);
        client.create("Twice", 0);

        // As after a lost answer.
        client.create("Wuddle", 0);
        // Asking again for one's own name counts as success and sends the player again.
        run.Until(() => told.Count == 8);
        Assert.Equal(["created False", "3", "2", "1", "Wuddle 1", "0", "1", "Wuddle 1"], told);
    }

    [Theory]
    [InlineData("me", "secret", true)]
    [InlineData("me", "wrong", false)]
    [InlineData("me", "", false)]
    [InlineData("somebody new", "wrong", true)]
    [InlineData("", "secret", false)]
    public void OnlyTheRightPasswordOpensAnAccount(string name, string password, bool isLetIn)
    {
        // The first login with an unknown name creates the account with that password, which is
        // why "somebody new" gets in with whatever is given. An empty name creates nothing.
        run.Web.Answer("loginex", "username=me&password=secret");
        var code = run.Web.Answer($"loginex?username={name}&password={password}").Text;
        Assert.Equal(isLetIn, run.World.Accounts.AccountOf(code) is not null);
    }

    [Fact]
    public void TheDevelopersAccountsOpenTheSameWorld()
    {
        var guest = Ask("User/quickReg?app_id=1&channel_id=2&uuid=3");
        var name = guest.GetProperty("uname").GetString()!;
        var entry = Ask($"User/login?uname={name}&password={guest.GetProperty("password")}");
        Assert.Equal(guest.GetProperty("uid").GetInt32(), entry.GetProperty("uid").GetInt32());
        // This way of login returns uid and token separately, and the client joins them into the
        // code itself. AccountOf must lead it to the same name.
        var code = Convert.ToBase64String(Encoding.UTF8.GetBytes($"kestlin:{entry.GetProperty("uid")}:{entry.GetProperty("token")}:app:channel:device"));
        Assert.Equal(name, run.World.Accounts.AccountOf(code));

        // Refusals are read directly, since Ask demands status 1. An unknown name and a wrong
        // password get the same word.
        Assert.Contains("wrong", run.Web.Answer("User/login?uname=nobody&password=x").Text);
        Assert.Contains("wrong", run.Web.Answer($"User/login?uname={name}&password=x").Text);
        Assert.Contains("already", run.Web.Answer($"User/reg?uname={name}&password=x").Text);
        Ask("User/reg?uname=somebody&password=x");
        Ask("User/login?uname=somebody&password=x");

        // Fails the test unless the status is 1, so the two calls above check success without an
        // assertion of their own.
        JsonElement Ask(string address)
        {
            var answer = JsonDocument.Parse(run.Web.Answer(address).Text).RootElement;
            Assert.Equal(1, answer.GetProperty("status").GetInt32());
            return answer.GetProperty("content");
        }
    }
}
