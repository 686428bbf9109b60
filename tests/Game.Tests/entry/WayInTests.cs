/*
 * Takes a headless game from sign-in into the city against a running world, and through sign-outs,
 * lost connections and damaged or stale data. Start builds the game, EnterAsGuest walks from the
 * sign-in screen to the city, and Fill and Answer work the fields and dialogs. Command and
 * game.Ask change the world from outside, after which the game has to be stepped until the effect
 * shows. Global, GameUpdate.Instance and the players' files outlive a sign-out, and several tests
 * check what of them the next player may see.
 */
using Engine;
using World;

namespace Game.Tests;

/// <summary>From the first start into the city, against the world.</summary>
public sealed class WayInTests : IDisposable
{
    private readonly WorldHost world = TestWorld.Begin();
    private HeadlessGame game = null!;

    /// <summary>
    /// The client goes first, while the world it is connected to still stands.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void ANewPlayerGetsIntoTheCityWithTheMouseAlone()
    {
        Start(isFirstStart: true);
        var (packages, folder) = (game.Runtime.Single<Packages>(), game.Runtime.Single<DataFolder>());
        // An empty file is enough: the loader added below makes the clip from the name alone, so
        // this just gives the packages a path to find.
        folder.Write($"music/{UGUI_LoginUI.Music}/{UGUI_LoginUI.Music}.x", "");
        packages.AddFolder(folder.Root);
        packages.AddAsset(static (_, name) => new AudioClip(name, 100));
        game.UntilText("Welcome to Vesmar");
        game.Until(static () => AudioManager.Instance.mAudioSource.IsPlaying);
        game.Click("accept");
        game.UntilText("Play now");
        // A count of one shows that moving from the welcome to the sign-in screen did not start
        // the music over.
        Assert.Equal(1, AudioManager.Instance.mAudioSource.PlayCount);
        EnterAsGuest();
        Assert.StartsWith("guest", Global.GuideKey);
        Assert.Null(UIManager.Instance.getUI("LoginUI"));
    }

    [Fact]
    public void AnAccountIsMadeAndAsksForItsPassword()
    {
        Start();
        game.UntilText("Play now");
        game.Click("registerBtn");
        // A guest's saved sign-in joins name and password with a bar, so a password holding one
        // tests that ReadSavedAccount returns it uncut.
        Fill(("name", "Ann"), ("password", "sec|ret"), ("again", "sceret"));
        game.Click("create");
        Answer("The two passwords are not the same.");
        Fill(("again", "sec|ret"));
        game.Click("create");
        game.UntilText("001-Vesmar Harbour");

        game.Click("backBtn");
        game.UntilText("Sign in");
        Fill(("password", "wrong"));
        game.Click("loginBtn");
        Answer("Signing in failed. Please check the name, the password and your connection.");
        Fill(("password", ""));
        game.Click("loginBtn");
        Answer("Account and passwords cannot be empty.");
        Fill(("password", "sec|ret"));
        game.Runtime.Single<Input>().Press(Key.Enter, shift: false, command: false);
        game.UntilText("001-Vesmar Harbour");
        Assert.Equal(("Ann", "sec|ret"), SignIn.ReadSavedAccount());

        // A name that is taken makes no account, and a slip neither.
        game.Click("backBtn");
        game.UntilText("Sign in");
        // One letter off "Ann", so the game must ask before it takes this for a new player.
        Fill(("name", "Anm"));
        game.Click("loginBtn");
        game.UntilText("Nobody plays as Anm yet. Begin as a new player?");
        game.Click("cancelBtn");
        Fill(("name", new string('W', 17)));
        game.Click("loginBtn");
        Answer("Nobody has this name yet, and a new one has at most 16 letters.");
        game.Click("registerBtn");
        Fill(("name", "Ann"), ("password", "other"), ("again", "other"));
        game.Click("create");
        Answer("Somebody has this name already.");
    }

    [Fact]
    public void ASignOutLeavesNothingToTheNextPlayer()
    {
        Start();
        EnterAsGuest();
        var first = Global.player!;
        PlayerFile.Write("_AutoFight.txt", "1");
        Command("open SystemUI");
        game.UntilOpen("SystemUI");
        game.Click("LogoutBtn");
        Answer("Are you sure you want to return to the login interface?");
        game.UntilText("Play now");
        Assert.Equal((null, "", null), (Global.player, Global.sessionID, GameUpdate.Instance.Client));
        game.UntilText($"Welcome back, {first.Name}! Your heroes are waiting.");

        game.Click("haveAccount");
        Fill(("name", "Ben"));
        // Tab has to move from the name to the password field, since the text is typed without a
        // click.
        game.Runtime.Single<Input>().Press(Key.Tab);
        game.Runtime.Single<Input>().Type("secret");
        game.Runtime.Single<Input>().Press(Key.Enter);
        Answer("Nobody plays as Ben yet. Begin as a new player?");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        game.Until(static () => Global.player is not null);
        Assert.NotEqual(first.UUID, Global.player!.UUID);
        // The first player had turned this on in a file; Ben must find it off.
        Assert.Equal(("Ben", false), (Global.Account, Global.isAutoFight));

        // Ben arrives as if he were the first, with what his level opens.
        game.UntilOpen("SystemNoticeUI");
        game.Click("close");
        game.UntilOpen("MainUI");
        Assert.Contains("Rankings", game.Texts);
        Assert.Contains("Lv.25", game.Texts);
    }

    /// <summary>The account is all that every version of the game has kept of its guest.</summary>
    [Fact]
    public void AGuestOfAnEarlierVersionIsGreeted()
    {
        Start();
        game.UntilText("as a guest, no account needed");
        // Account and password are joined by a bar, with no hero's name. Anna can therefore be
        // known from the world alone, where the next step creates her.
        Secrets.Set("Guest", "guest-1|secret");
        game.Ask(static w =>
        {
            w.Begin(w.ResidentOf("guest-1"), "Anna", "campaign");
            return true;
        });
        GameUpdate.Instance.DealLogout();
        game.UntilText("Welcome back, Anna!");
    }

    /// <summary>The password stands nowhere else: with another one in its place, nobody ever gets back to the heroes.</summary>
    [Fact]
    public void AGuestWhoseSignInIsDamagedReadsWhereItIsAndKeepsIt()
    {
        // Cut off inside a string, so it cannot be parsed as JSON, though part of the account is
        // still readable.
        const string damaged = "{\"Guest\":\"guest-1|sec";
        Start();
        game.UntilText("Play now");
        var folder = game.Runtime.Single<DataFolder>();
        folder.Write("credentials.json", damaged);
        game.Click("guestLogin");
        Answer(folder.PathOf("credentials.json"));
        // Unchanged to the letter: a new guest is made once the file is gone, not while it is
        // damaged.
        Assert.Equal(damaged, folder.ReadText("credentials.json"));

        folder.Delete("credentials.json");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
    }

    /// <summary>The one before was moved away, or is a friend's. What was kept on this machine is still there.</summary>
    [Fact]
    public void ANewWorldGreetsNobodyByNameAndTeachesFromTheFirstStepOn()
    {
        Start();
        EnterAsGuest();
        // Without this wait the guide's server data could still arrive after the values below are
        // set.
        game.Until(static () => GuideData.Instance.isGetServerData);
        Command("reset");
        game.Ask(static w => w.StartState = null);
        (Global.GuideStep, GuideData.Instance.isGetServerData) = (9, false);
        // Step 9 and the "1" below are the leftovers; the new player must end with step 0 and
        // auto-fight off.
        GuideData.Instance.SaveGuideData();
        PlayerFile.Write("_AutoFight.txt", "1");
        GameUpdate.Instance.DealLogout();
        game.UntilText("as a guest, no account needed");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        // A beginner is led into GuideFight, so the test waits for that and not, as EnterAsGuest
        // does, for the city.
        game.Until(static () => GuideStepBase.Runs("GuideFight"));
        Assert.Equal((0, false), (Global.GuideStep, Global.isAutoFight));
    }

    [Fact]
    public void WhoeverLetTheHeroesFightFindsItSoAgain()
    {
        Start();
        EnterAsGuest();
        PlayerFile.Write("_AutoFight.txt", "1");
        GameUpdate.Instance.DealLogout();
        EnterAsGuest();
        game.Until(static () => Global.player is not null);
        Assert.True(Global.isAutoFight);
    }

    [Fact]
    public void ALostConnectionIsMendedWithoutAWord()
    {
        Start();
        EnterAsGuest();
        var session = Global.sessionID;
        Command("drop");
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        // An unchanged id shows that the old session was resumed and no new sign-in took place.
        Assert.Equal(session, Global.sessionID);
        Assert.False(GameUpdate.Instance.Client!.isOffline());
    }

    [Fact]
    public void ASecondSignInIsToldAndLeadsBack()
    {
        Start();
        EnterAsGuest();
        Command("push S2C_Kick {\"Reason\":1}");
        game.UntilText("Your account is logged in on another device.");
        game.Click("okBtn");
        game.UntilText("Play now");
    }

    [Fact]
    public void AServerThatForgotThePlayerAsksThemToSignInAgain()
    {
        Start();
        EnterAsGuest();
        // Set before the drop, so that the reconnect presents an id the world does not know.
        Global.sessionID = "long ago";
        Command("drop");
        Answer("The server did not take you back. Please sign in again.");
        game.UntilText("Play now");
        Assert.Null(GameUpdate.Instance.Client);
    }

    private void Start(bool isFirstStart = false) =>
        game = new HeadlessGame(world, host: static () => new StandInHost(), isFirstStart: isFirstStart);

    /// <summary>Brings something about in the world.</summary>
    private void Command(string command)
    {
        var done = world.Ask(w => w.Commands.Run(command));
        game.Until(() => done.IsCompleted);
    }

    private void EnterAsGuest()
    {
        game.UntilText("Play now");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        game.Until(static () => Global.isInCityMap);
    }

    /// <summary>Types into fields, in place of what stands there.</summary>
    private void Fill(params ReadOnlySpan<(string Field, string Text)> fields)
    {
        var input = game.Runtime.Single<Input>();
        foreach (var (field, text) in fields)
        {
            game.Click(field);
            input.Press(Key.A, shift: false, command: true);
            // Deleting the selection matters for an empty text: typing nothing would leave the old
            // one standing.
            input.Press(Key.Delete, shift: false, command: false);
            input.Type(text);
            game.Runtime.Advance();
        }
    }

    /// <summary>Waits for a question and accepts.</summary>
    private void Answer(string question)
    {
        game.UntilText(question);
        game.Click("okBtn");
        // Gives the dialog time to close before the caller clicks on.
        game.Runtime.Advance(0.5);
    }
}
