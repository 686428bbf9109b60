/*
 * Plays whole sessions against a stage with a server of its own and checks what a sign-in starts,
 * what a lost connection or a kick leads to, and what a sign-out leaves behind. SignIn, SignInAnew
 * and Cut go through the connection, while Receive raises a message on the client directly, so its
 * handlers have run when it returns. Effects that take frames are seen only after Advance or one
 * of the Until helpers, which makes the order of calls matter. Much of the checked state lies in
 * statics such as Global and UIManager, and every test sets what it needs on a fresh stage.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class SessionTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ThePlayersRecordStartsEverythingThatIsTheirs()
    {
        game.SignIn();
        // What the sign-in itself asked for is dropped here, so the 16 requests awaited below can
        // only come after it.
        game.Requests.Clear();
        var player = new Player { UUID = "me-1", Name = "Me", Level = 5, VipLevel = 1 };
        game.Receive(new S2C_GetPlayer { Player = player });
        // The same record comes twice on purpose. Requests go on to 16, of which the first eight
        // are checked in order, but the host hears of PlayerCreated and PlayerLogin just once
        // each.
        game.Receive(new S2C_GetPlayer { Player = player });
        game.Until(() => game.Requests.Count == 16);

        Assert.Equal(
            [
                nameof(C2S_GetCards), nameof(C2S_GetDungeonGroups), nameof(C2S_GetBag), nameof(C2S_GetHandbook), nameof(C2S_GetMailList),
                nameof(C2S_GetActivityInfo), nameof(C2S_GetVesmarSearchTechnologies), nameof(C2S_GetSpecialEquipmentHandbook),
            ], game.Requests.Take(8).Select(static r => r.GetType().Name));
        Assert.Equal(
            [
                """infoUpdate({"Type":"PlayerCreated","ServerName":"Dawn","ServerID":"7","Account":"","UUID":"me-1","Name":"Me","Level":"5","VipLevel":"1"})""",
                """infoUpdate({"Type":"PlayerLogin","ServerName":"Dawn","ServerID":"7","Account":"","UUID":"me-1","Name":"Me","Level":"5","VipLevel":"1"})""",
            ], game.Host.Calls);
        Assert.Equal(Global.GameDefaultPlayerHeadIconID, game.Root.getCurRoleInLocal());
    }

    [Fact]
    public void AHandlerThatFailsIsHeardOfAndLeavesOthersTheirNews()
    {
        game.Join();
        var heard = 0;
        // The failing handler is added before the counting one, so the count reaches 1 only if
        // raising the event goes on past the exception.
        game.Client.OnKick += static _ => throw new InvalidOperationException("This window is broken.");
        game.Client.OnKick += _ => heard++;
        game.Receive(new S2C_Kick());

        Assert.Equal(1, heard);
        // The exception doesn't come out of Receive but is kept until the next frame, where
        // Advance throws it.
        var failure = Assert.Throws<InvalidOperationException>(game.Runtime.Advance);
        Assert.Contains("This window is broken.", failure.Message);
    }

    [Fact]
    public void ThePlayerWaitsForWhatTheyAskedFor()
    {
        // The box has to be in place before anything is sent, because the handler below reads its
        // label at the moment of each sending.
        var box = UIManager.Instance.mWaitingUI = UIManager.Instance.MakeStanding<UGUI_WaitingUI>("WaitingUI");
        game.HasPromptAnswers = false;
        game.SignIn();
        Assert.Empty(game.Texts);
        List<string> shown = [];
        // An inactive box is written as an empty text, so "CC2S_Proxy " with nothing after it
        // means that the chat message was sent without a waiting notice. Signing in and creating
        // must show theirs by the time they are sent.
        game.Client.OnSendProtocol += (kind, _, _) => shown.Add($"{kind} {(box!.Object.IsActive ? box.label.Text : "")}");
        game.Client.chat(0, "hello");
        game.SignInAnew();
        game.Client.create("Me", 0);
        Assert.Equal(["CC2S_Proxy ", "CC2S_Login Logging in...", "CC2S_Proxy Creating..."], shown.Where(static line => !line.StartsWith("CC2S_Ping", StringComparison.Ordinal)));
        game.Until(() => game.Texts.Count == 0);
    }

    [Theory]
    [InlineData(true, "ReconnectUI")]
    [InlineData(false, "LoginUI")]
    public void ALostConnectionLeadsOn(bool isSignedIn, string window)
    {
        game.SignIn();
        // Without a session ID there is nothing to resume: the same cut then leads to LoginUI, and
        // the root gives up its client instead of reconnecting.
        if (!isSignedIn)
            Global.sessionID = "";
        game.Cut();
        game.UntilOpen(window);
        Assert.Equal(isSignedIn, game.Root.Reconnecting);
        Assert.Equal(isSignedIn, game.Root.Client is not null);
    }

    [Fact]
    public void ASilentServerIsNoticedSoonerAfterAPause()
    {
        game.SignIn();
        // A silence of 8 alone changes nothing. After the pause another 4.1, so 12.1 in all, is
        // enough to open the reconnect window.
        game.Network.Advance(8);
        game.Runtime.Advance();
        Assert.False(game.Root.Reconnecting);
        game.Runtime.Single<GameProcess>().SetPaused(true);
        game.Network.Advance(4.1);
        game.UntilOpen("ReconnectUI");
        Assert.True(Global.needShowReconnectBox);
    }

    [Theory]
    [InlineData(KickReason.KR_KickByOtherUser, AuthType.AT_Internal, "LoginUI")]
    [InlineData(KickReason.KR_KickByOtherUser, AuthType.AT_Ossmere, "quits")]
    [InlineData(KickReason.KR_Forbidden, AuthType.AT_Internal, "quits")]
    [InlineData((KickReason)9, AuthType.AT_Internal, "quits")]
    public void AKickIsToldAndLeadsOn(KickReason reason, AuthType channel, string end)
    {
        Global.authType = channel;
        game.SignIn();
        game.Receive(new S2C_Kick { Reason = reason });
        // The connection ends right after the kick, yet the message box must be the window on top
        // a second later, and only its button leads on.
        game.Cut();
        game.Runtime.Advance(1);
        Assert.Equal("MessageBoxUI", game.OpenWindow);

        game.Click("okBtn");
        Assert.Equal(end, game.Runtime.Single<GameProcess>().IsQuitting ? "quits" : game.OpenWindow);
    }

    [Fact]
    public void ASignOutLeavesNothingOfThePlayer()
    {
        game.SignIn();
        // The initializer without "new" sets Level on the Player that the message already holds,
        // so this relies on the message creating one.
        game.Receive(new S2C_GetPlayer { Player = { Level = 30 } });
        game.Receive(new S2C_NotifyFeatureOpened { Features = [GameFeature.GF_NoGuide] });
        game.Receive(new S2C_Chat { Channel = (int)ChatTypes.Channel.C_Private, Message = "Secret" });
        // These values all differ from what is expected after the sign-out, so a field that is not
        // reset shows up below. The dungeon, for one, goes from 12 to -1.
        Global.battleData = new BattleData();
        Global.mCurrentMainUI = "BattleSelectUI";
        Global.isAutoFight = true;
        Global.curDungeonID = 12;
        var forgotten = 0;
        game.Root.SignedOut += () => forgotten++;
        // The window is only asked for here, and no frame passes before the sign-out. The Advance
        // near the end gives it time to arrive, and LoginUI must still be on top then.
        UIManager.Instance.OpenUIAsync("FriendUI");

        game.Root.NtModule!._OnLogout("""{"SessionID":"next"}""");

        Assert.Equal(("next", "", "MainUI", false, -1), (Global.identifyCode, Global.sessionID, Global.mCurrentMainUI, Global.isAutoFight, Global.curDungeonID));
        Assert.Equal((null, null, null), (Global.player, Global.battleData, game.Root.Client));
        Assert.Equal((0, 0, true, 1), (Global.features.Count, Global.chatPrivateInfoList.Count, Global.OpenGuide, forgotten));
        Assert.Equal("LoginUI", game.OpenWindow);
        // The report carries 12, so it has to be made before curDungeonID is set back to -1.
        Assert.Contains("infoDungeonFinish(12, 2)", game.Host.Calls);
        game.Runtime.Advance(1);
        Assert.Equal("LoginUI", game.OpenWindow);
    }

    [Fact]
    public void LeavingIsAskedForUnlessThePlayerAgreedAlready()
    {
        // Escape only asks the host to show its exit dialog. The answer comes back through
        // _OnNeedQuit: an empty one brings up a prompt that can be cancelled, "yes" quits without
        // asking.
        game.Runtime.Single<Input>().Press(Key.Escape);
        game.Runtime.Advance();
        Assert.Equal(["appShowExit()"], game.Host.Calls);

        game.Root.NtModule!._OnNeedQuit("");
        game.Click("cancelBtn");
        Assert.False(game.Runtime.Single<GameProcess>().IsQuitting);
        game.Root.NtModule!._OnNeedQuit("yes");
        Assert.True(game.Runtime.Single<GameProcess>().IsQuitting);
    }
}
