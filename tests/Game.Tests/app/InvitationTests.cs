/*
 * Follows invitations to teams and guilds from the message that brings them to the player's
 * answer. The constructor signs in a player of level 9 in the city and sets the levels that unlock
 * the modes, which the later cases count on. Receive plays the server and Click the player. A
 * friend's call to a team arrives as private chat and is only offered once the server has told how
 * that team stands; a friend's guild invitation comes as a notice of its own.
 */
using ClientCore;
using static ClientCore.ChatTypes;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

public sealed class InvitationTests : IDisposable
{
    /// <summary>
    /// Sent to a friend who is declined, and recognised when it comes in as chat, so the tests for
    /// both sides share one wording.
    /// </summary>
    private const string Refusal = "I can't join your team now.";

    private readonly SessionStage game = new();

    public InvitationTests()
    {
        game.SignIn();
        game.Receive(new S2C_GetPlayer { Player = new Player { Index = 42, Name = "Me", UUID = "me-1", Level = 9 } });
        Global.isInCityMap = true;
        // Team battles open at level 5, with 8 and 12 for two of their modes. The player's level 9
        // lies between these on purpose of the cases below.
        game.Receive(new S2C_SystemOnOffInfo
        {
            Infos =
            [
                new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_PVP, OpenLevel = 5 }, new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_PVP_Nomal, OpenLevel = 8 },
                new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_PVP_Siege, OpenLevel = 12 }, new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_Guild, OpenLevel = 9 },
            ],
        });
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Type 1, index 42, game 101, and the 3 that the answers below carry as TeamIndex.
    /// </summary>
    private void Call() => game.Receive(new S2C_Chat { Channel = (int)Channel.C_Private, PlayerIndex = 42, Name = "Ann", Message = "1|42:101|3" });

    /// <summary>
    /// A text reads type|index:content. Content with the wrong number of parts, or a type that is
    /// no number, gives type 0 and the content as it stands: x|42:a:b is cut at its first colon and
    /// leaves a:b. The unknown type 7 is kept, with an empty text. The index is compared as
    /// written, so 042 is not 42; this, a missing text and one without a proper head give -1.
    /// </summary>
    [Theory]
    [InlineData("1|42:77|3", 1, "Ann invites you to join the Team Battle")]
    [InlineData("1|42:603|3", 1, "Ann invites you to join the Group Fight, difficulty 3")]
    [InlineData("1|42:101|3", 1, "Ann invites you to join the Tower Battle")]
    [InlineData("2|42:guild-1|Dawn", 2, "Dawn invites you to join the organization")]
    [InlineData("2|42:guild-1|Dawn|x", 0, "guild-1|Dawn|x")]
    [InlineData("1|42:77", 0, "77")]
    [InlineData("x|42:a:b", 0, "a:b")]
    [InlineData("7|42:77|3", 7, "")]
    [InlineData("1|41:77|3", -1, "")]
    [InlineData("1|042:77|3", -1, "")]
    [InlineData("hello", -1, "")]
    [InlineData("1:2", -1, "")]
    [InlineData(null, -1, "")]
    public void InvitationsAreReadFromTheChatOfTheirSender(string? package, int type, string text)
    {
        Assert.Equal((WorldTypeNormalMsgType)type, game.Root.UnPackageWorkChannelNormalMsg("Ann", 42, package, out var content, out var info));
        // Details come only with an invitation that was understood, type 1 or 2.
        Assert.Equal((text, type is 1 or 2), (content, info is not null));
    }

    /// <summary>
    /// The level for all team battles is checked first, then that of the mode. Level 4 misses the
    /// 5; level 7 passes it but misses the 8 of game 77; level 9 passes both but misses the 12 of
    /// game 603.
    /// </summary>
    [Theory]
    [InlineData(9, 77, "joins")]
    [InlineData(4, 77, "Unlocks at Lv.5.")]
    [InlineData(7, 77, "Team Battle unlocks at Lv.8.")]
    [InlineData(9, 603, "Group Fight unlocks at Lv.12.")]
    [InlineData(9, 300, "joins")]
    public void ATeamTakesOnlyThoseWhoHaveUnlockedItsMode(int level, int gameID, string result)
    {
        game.Player.Level = level;
        game.Root.HandleAcceptInvitationToPvPBattle(new WorldTypeNormalMsgPvPInvitation(gameID, 3));
        if (result != "joins")
            game.UntilText(result);
        // No answer of the server is received here: the player counts as in the room from the
        // request on.
        Assert.Equal(result == "joins", LobbyStay.Instance.Where == LobbyStay.Place.InRoom);
    }

    [Fact]
    public void AnAcceptedTeamLeadsToTheLobbyUnlessItIsFull()
    {
        // Above the 12 that game 603 needs, so only the server's answer decides.
        game.Player.Level = 20;
        game.Root.HandleAcceptInvitationToPvPBattle(new WorldTypeNormalMsgPvPInvitation(603, 3));
        game.Receive(new S2C_FG_JoinTeam { Result = SysError.E_MaxNum });
        game.UntilText("This room is full.");
        Assert.Null(UIManager.Instance.getUI("PvPBattleUI"));

        // The same invitation works again: a full room must leave nothing behind that blocks the
        // next try.
        game.Root.HandleAcceptInvitationToPvPBattle(new WorldTypeNormalMsgPvPInvitation(603, 3));
        game.Receive(new S2C_FG_JoinTeam { Result = SysError.E_Ok, TeamIndex = 3 });
        game.UntilOpen("PvPBattleUI");
    }

    /// <param name="host">Where the team fights by then; none for a team that is gone.</param>
    [Theory]
    [InlineData("", true)]
    [InlineData("127.0.0.1", false)]
    [InlineData(null, false)]
    public void AFriendsTeamIsOnePressAwayInTheCityWhileItWaits(string? host, bool isAsked)
    {
        // The call comes while the player is away from the city, and has to be kept until
        // OfferTeam.
        Global.isInCityMap = false;
        Call();
        Global.isInCityMap = true;
        LobbyStay.Instance.OfferTeam();
        // Nothing is asked before the server has told of the team, which may be gone or fighting
        // by now.
        Assert.Null(Message.Instance.Shown);
        game.Receive(new S2C_FG_GetTeam { Team = host is null ? null : new FightGame.TeamInfo { TeamIndex = 3, Hostname = host } });
        Assert.Equal(isAsked ? "Ann invites you to join the Tower Battle. Do you want to accept?" : null, Message.Instance.Shown?.Box.szContent);
        if (!isAsked)
            return;
        game.Click("okBtn");
        Assert.Equal(LobbyStay.Place.InRoom, LobbyStay.Instance.Where);
    }

    [Fact]
    public void WhoeverDeclinesTellsTheFriendAndIsAskedAgainWhenHeCallsAgain()
    {
        var said = "";
        // Keeps the last chat message sent; other requests leave it as it is.
        game.Client.OnAsked += request => said = request is C2S_Chat chat ? chat.Message : said;
        Call();
        game.Receive(new S2C_FG_GetTeam { Team = new FightGame.TeamInfo { TeamIndex = 3 } });
        game.Click("cancelBtn");
        Assert.Equal($"/Ann/{Refusal}", said);

        // Who has called twice by then still asks only once.
        for (var i = 0; i < 2; i++)
        {
            Call();
            game.Receive(new S2C_FG_GetTeam { Team = new FightGame.TeamInfo { TeamIndex = 3 } });
        }

        // One press closes the only question; had the two calls made two, the second would still
        // be shown.
        game.Click("cancelBtn");
        Assert.Null(Message.Instance.Shown);
    }

    [Fact]
    public void WhoeverIsDeclinedMayCallAgainAtOnce()
    {
        var calls = 0;
        game.Client.OnAsked += request => calls += request is C2S_Chat ? 1 : 0;
        var stay = LobbyStay.Instance;
        stay.Join(5);
        // The player's own UUID is both the master's and that of the only fighter: she leads this
        // team and is alone in it.
        game.Receive(new S2C_FG_GetCurTeam { Team = new FightGame.TeamInfo { TeamIndex = 5, GameID = 101, MasterUUID = "me-1", Fighters = [new() { UUID = "me-1", Cards = [new()] }] } });
        stay.CallFriends();
        // Sends nothing, since the first call is still open.
        stay.CallFriends();
        Assert.Equal((1, true), (calls, stay.IsCalling));
        // The refusal is shown as a notice and ends the open call, so the next one goes out
        // without a wait.
        game.Receive(new S2C_Chat { Channel = (int)Channel.C_Private, PlayerIndex = 42, Name = "Ann", Message = Refusal });
        game.UntilText("Ann can't join your team now.");
        Assert.False(stay.IsCalling);
        stay.CallFriends();
        Assert.Equal(2, calls);
    }

    [Fact]
    public void FriendsInvitationsAreOfferedOneAfterTheOther()
    {
        // Five notices from three friends must make three questions, in the order in which the
        // friends first came.
        foreach (var friend in (ReadOnlySpan<string>)["Ann", "Ann", "Ben", "Ben", "Cid"])
            game.Receive(new S2C_NotifyHasGuildInvitation { FriendName = friend, GuildName = "Dawn", GuildUUID = "of " + friend });
        var asked = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            // Cuts out the three letters behind the opening words. This needs names of just three
            // letters and the question as the first text on the screen.
            asked.Add(string.Join(' ', game.Texts)["Your friend ".Length..][..3]);
            game.Click("cancelBtn");
        }

        Assert.Equal(["Ann", "Ben", "Cid"], asked);
        Assert.False(Global.mCurShowFriendInvitationJionToGuild);
    }

    /// <summary>
    /// 90061 s are 25 h, 1 min and 1 s, and the hours are not turned into days: 25:01:01. Only R_Ok
    /// gives the player the guild and opens its window.
    /// </summary>
    [Theory]
    [InlineData(GuildSystem.Result.R_Ok, "Joined Dawn successfully.", "GuildUI")]
    [InlineData(GuildSystem.Result.R_JoinTimeLimit, "Countdown: 25:01:01", null)]
    [InlineData(GuildSystem.Result.R_GuildIsFull, "The organization is full.", null)]
    [InlineData(GuildSystem.Result.R_NoPrivilege, "You can still apply.", null)]
    public void TheAnswerOfAGuildIsTold(GuildSystem.Result result, string text, string? window)
    {
        game.Receive(new S2C_JoinGuildFromInvitation { Result = result, Timediff = 90061, GuildName = "Dawn", GuildUUID = "guild-1" });
        game.UntilText(text);
        Assert.Equal((window is null ? "" : "guild-1", window is not null), (game.Player.GuildUUID, UIManager.Instance.getUI("GuildUI") is not null));
    }
}
