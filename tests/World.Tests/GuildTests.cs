/*
 * Checks the life of a guild through the requests of signed-in clients: founding, applying,
 * inviting, ranks, throwing out and dismissing. Most steps send a request with run.Ask and compare
 * the result code in the answer. What the world pushes unasked is caught by event handlers, and
 * run.Until waits for it. The order of steps matters, since a guild's join type and a member's
 * position decide what the next request may do. Where a state would be slow to reach, such as a
 * full guild or a poor player, the test writes it straight into the world.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World.Tests;

/// <summary>Two players found a guild, live in it and leave it; where nobody else is, neighbours come.</summary>
public sealed class GuildTests : MemberTests
{
    [Fact]
    public void TwoPlayersLiveThroughAGuildTogether()
    {
        var (anna, ben) = (SignIn("anna"), SignIn("ben"));
        var (annaID, benID) = (IdOf("anna"), IdOf("ben"));
        GuildInfo? seenByBen = null;
        ben.OnGetMyGuildInfo += (_, guild) => seenByBen = guild;
        var approved = "";
        ben.OnNotifyUserHaveGuild += (name, _) => approved = name;
        var isThrownOut = false;
        ben.OnNotifyUserGuildKicked += () => isThrownOut = true;

        var gems = Of("anna").State.Player.Gems;
        var guild = Found(anna, "Two Friends");
        Assert.Equal(gems - 200, Of("anna").State.Player.Gems);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_GuildSet>(anna, () => anna.guildSetup(GuildJoinType.GT_Apply, 23)).Result);

        Assert.Equal(guild, Assert.Single(run.Ask<S2C_SearchGuild>(ben, () => ben.searchGuild("friend")).Guilds).GuildUUID);
        // With GT_Apply, R_Ok means that the request is noted, not that ben is in. A second
        // request is refused while the first one waits.
        Assert.Equal((Result.R_Ok, GuildJoinType.GT_Apply), Join(ben, guild));
        Assert.Equal(Result.R_UserInGuildReqList, Join(ben, guild).Result);
        Assert.Equal(benID, Assert.Single(run.Ask<S2C_GetGuildAllReqList>(anna, anna.getGuildAllReqList).Requests).UUID);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_ApprovalJoin>(anna, () => anna.approvalJoin(ReplyJoinType.GRJT_Agree, benID)).Result);
        // These notices reach ben apart from the answers to his own requests, so the test waits
        // for both: the approval and a guild info that already has two members.
        run.Until(() => approved == "Two Friends" && seenByBen?.Members.Count == 2);
        Assert.All(seenByBen!.Members, static member => Assert.True(member.IsOnline));
        Assert.Equal(Result.R_UserHasGuild, Join(ben, run.World.Guilds.Ranked.First(static other => other.JoinType == GuildJoinType.GT_Nomal).UUID).Result);

        // Rights follow the position: a plain member may not change the notice or throw the
        // president out, the president cannot throw herself out, and a vice president may not
        // change the portrait.
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_ChangeNotice>(ben, () => ben.changeNotice("Mine!")).Result);
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_KickMember>(ben, () => ben.kickMember(annaID)).Result);
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_KickMember>(anna, () => anna.kickMember(annaID)).Result);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_ChangePosition>(anna, () => anna.changePosition(GuildPosition.G_Posi_VicePresident, benID)).Result);
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_ChangeHeadPortrait>(ben, () => ben.changeHeadPortrait(Icon)).Result);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_ChangeNotice>(anna, () => anna.changeNotice("Welcome, Ben")).Result);
        run.Until(() => seenByBen?.GuildNotice == "Welcome, Ben");

        // A president can neither leave nor dismiss the guild while ben is in it. The office goes
        // to ben and back to anna, so that she has the right to throw him out and, alone again, to
        // dismiss the guild.
        Assert.Equal(Result.R_GuildPresidentCantLeave, run.Ask<S2C_LeaveGuild>(anna, anna.leaveGuild).Result);
        Assert.Equal(Result.R_GuildDismissHasMember, run.Ask<S2C_DisMissGuild>(anna, anna.dismissGuild).Result);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_AssignPresident>(anna, () => anna.assignPresident(benID)).Result);
        run.Until(() => seenByBen!.Members.Single(member => member.UUID == benID).Postion == GuildPosition.G_Posi_President);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_AssignPresident>(ben, () => ben.assignPresident(annaID)).Result);
        Assert.Equal(Result.R_Ok, run.Ask<S2C_KickMember>(anna, () => anna.kickMember(benID)).Result);
        run.Until(() => isThrownOut);
        Assert.Equal("", Of("ben").Seen.Player.GuildUUID);

        Assert.Equal(Result.R_Ok, run.Ask<S2C_DisMissGuild>(anna, anna.dismissGuild).Result);
        Assert.Empty(run.Ask<S2C_SearchGuild>(ben, () => ben.searchGuild("Two Friends")).Guilds);
        var again = run.Ask<S2C_CreateGuild>(anna, () => anna.createGuild(Icon, Icon, GuildJoinType.GT_Nomal, "Anew"));
        // Having dismissed her guild, anna has to wait a whole day, 86400 seconds, before she can
        // found another.
        Assert.Equal((Result.R_JoinTimeLimit, 24 * 3600), (again.Result, again.Timediff));
    }

    [Fact]
    public void OnlyThoseWhoMayDecideTakeAnApplicantAndOnlyOnce()
    {
        var (anna, ben, cid, dora) = (SignIn("anna"), SignIn("ben"), SignIn("cid"), SignIn("dora"));
        var (first, second) = (Found(anna, "First"), Found(cid, "Second"));
        // Dora joins while the guild is still open, which makes her a plain member. Ben comes
        // after the change to GT_Apply and so waits at both guilds at once.
        Assert.Equal(Result.R_Ok, Join(dora, first).Result);
        foreach (var (leader, guild) in new[] { (anna, first), (cid, second) })
        {
            run.Ask<S2C_GuildSet>(leader, () => leader.guildSetup(GuildJoinType.GT_Apply, 23));
            Assert.Equal(Result.R_Ok, Join(ben, guild).Result);
        }

        Assert.Equal(Result.R_NoPrivilege, Decide(dora, ReplyJoinType.GRJT_Deny));

        // Whoever is refused or takes it back waits no more, and may ask again.
        Assert.Equal([Result.R_Ok, Result.R_Ok], [Decide(anna, ReplyJoinType.GRJT_Deny), Join(ben, first).Result]);
        Assert.Equal([Result.R_Ok, Result.R_Ok], [run.Ask<S2C_CancelGuildApply>(ben, () => ben.cancelGuildApply(first)).Result, Join(ben, first).Result]);

        // A full guild lets him wait.
        var members = run.World.Guilds.Find(first)!.Members;
        // Anna, dora and 18 neighbours make 20, a full guild. Ben's request outlives the refusal:
        // with one neighbour removed there are 19, and it is approved without a new Join.
        var others = run.World.Neighbours.All.Take(18).Select(static neighbour => new Guild.Member { UUID = neighbour.UUID }).ToList();
        members.AddRange(others);
        Assert.Equal([Result.R_GuildIsFull, Result.R_GuildIsFull], [Decide(anna, ReplyJoinType.GRJT_Agree), Join(ben, first).Result]);
        members.Remove(others[0]);
        Assert.Equal(Result.R_Ok, Decide(anna, ReplyJoinType.GRJT_Agree));
        // Entering the first guild has ended the request at the second, so cid finds none to
        // approve.
        Assert.Equal(Result.R_UserCantFindReq, Decide(cid, ReplyJoinType.GRJT_Agree));
        Assert.Equal(first, Of("ben").Seen.Player.GuildUUID);

        Result Decide(Client client, ReplyJoinType answer) => run.Ask<S2C_ApprovalJoin>(client, () => client.approvalJoin(answer, IdOf("ben"))).Result;
    }

    [Fact]
    public void AnInvitationLetsThoseInWhoHeardItAndOnlyOnce()
    {
        var (anna, ben, cid, eve) = (SignIn("anna"), SignIn("ben"), SignIn("cid"), SignIn("eve"));
        var guild = Found(anna, "Closed");
        Assert.Equal(Result.R_Ok, Join(cid, guild).Result);
        run.Ask<S2C_GuildSet>(anna, () => anna.guildSetup(GuildJoinType.GT_Apply, 23));
        Assert.Equal(Result.R_NoPrivilege, Accept(ben));

        // Only those invite who may let somebody in.
        Invite(cid);
        Assert.Equal(Result.R_NoPrivilege, Accept(ben));
        Invite(anna);
        // The calls run in the order written: ben gets in, ben is in already, and late signs in
        // after the invitation was sent and so has not heard it.
        Assert.Equal([Result.R_Ok, Result.R_UserHasGuild, Result.R_NoPrivilege], [Accept(ben), Accept(ben), Accept(SignIn("late"))]);

        // Whoever was thrown out stays outside, also when he was a member already at that time.
        foreach (var (client, name) in new[] { (ben, "ben"), (cid, "cid") })
        {
            Assert.Equal(Result.R_Ok, run.Ask<S2C_KickMember>(anna, () => anna.kickMember(IdOf(name))).Result);
            Assert.Equal(Result.R_NoPrivilege, Accept(client));
        }

        Assert.Equal(Result.R_Ok, run.Ask<S2C_DisMissGuild>(anna, anna.dismissGuild).Result);
        // Eve heard the invitation and has not used it, so the reason she gets is the missing
        // guild and not a missing right.
        Assert.Equal(Result.R_GuildsHaveNotGuild, Accept(eve));

        Result Accept(Client client) => run.Ask<S2C_JoinGuildFromInvitation>(client, () => client.joinGuildFromInvitation(guild)).Result;

        void Invite(Client member)
        {
            // No answer to the chat call is awaited. The request after it makes a round trip, so
            // that the message is handled before the next Accept.
            member.chat((int)ChatTypes.Channel.C_World, $"2|1:{guild}|Closed");
            run.Ask<S2C_GetMyGuildInfo>(member, member.getMyGuildInfo);
        }
    }

    /// <summary>
    /// The names Young and Poor also choose the setup below: level 22, or 199 gems where founding
    /// costs 200. "Thirteen char" is 13 characters long, and the last row casts a bare 9 to a join
    /// type.
    /// </summary>
    [Theory]
    [InlineData("", Result.R_GuildNameInvalid)]
    [InlineData("Thirteen char", Result.R_GuildNameInvalid)]
    [InlineData("Free Oars", Result.R_NameRepeat)]
    [InlineData("Poor", Result.R_GemsLack)]
    [InlineData("Young", Result.R_LevelLack)]
    [InlineData("Odd", Result.R_Failed, (GuildJoinType)9)]
    public void AGuildThatCannotBeFoundedSaysWhy(string name, Result reason, GuildJoinType joinType = GuildJoinType.GT_Nomal)
    {
        var client = SignIn("me");
        if (name == "Young")
            Of("me").State.Player.Level = 22;
        if (name == "Poor")
            Of("me").State.Player.Gems = 199;
        Assert.Equal(reason, run.Ask<S2C_CreateGuild>(client, () => client.createGuild(Icon, Icon, joinType, name)).Result);
        Assert.Equal("", Of("me").Seen.Player.GuildUUID);
    }

    [Fact]
    public void NeighboursFillTheGuildOfALonelyPlayer()
    {
        var client = SignIn("me");
        Found(client, "Alone");
        for (var day = 0; day < 7; day++)
        {
            run.World.Commands.Run("next-day");
            run.Time.Advance(120);
            run.Once();
        }

        var guild = run.Ask<S2C_GetMyGuildInfo>(client, client.getMyGuildInfo).Guild!;
        // Twenty is a full guild, so the neighbours have to stop there however many days pass.
        Assert.InRange(guild.Members.Count, 8, 20);
        Assert.Contains(guild.Members, static member => !member.IsOnline);
        var friend = guild.Members[1];
        Assert.Equal("Alone", run.World.Neighbours.Find(friend.UUID)!.Guild);
        // The first entry is passed over, as the neighbours are expected after it. Two of them
        // become vice president, and the third finds no place left.
        Assert.Equal([Result.R_Ok, Result.R_Ok, Result.R_NoQuota], guild.Members.Skip(1).Take(3).Select(member =>
            run.Ask<S2C_ChangePosition>(client, () => client.changePosition(GuildPosition.G_Posi_VicePresident, member.UUID)).Result));

        Assert.Equal(Result.R_Ok, run.Ask<S2C_KickMember>(client, () => client.kickMember(friend.UUID)).Result);
        Assert.Equal("", run.World.Neighbours.Find(friend.UUID)!.Guild);
        // At least 7 of the 8 or more members remain after the kick, and still the guild can be
        // dismissed: neighbours do not hold that up, while a second player does.
        Assert.Equal(Result.R_Ok, run.Ask<S2C_DisMissGuild>(client, client.dismissGuild).Result);
        Assert.DoesNotContain(run.World.Neighbours.All, static neighbour => neighbour.Guild == "Alone");
    }

    [Fact]
    public void GuildsOfTheCityLetPlayersIn()
    {
        var client = SignIn("me");
        var list = run.Ask<S2C_GetGuildList>(client, () => client.getGuildList(1, 1));
        // Ten guilds fill a page, so the 11 in the list leave one for page 2.
        Assert.Equal((10, 11), (list.Guilds.Count, list.TotalSize));
        Assert.Single(run.Ask<S2C_GetGuildList>(client, () => client.getGuildList(2, 1)).Guilds);
        var isIn = false;
        client.OnNotifyUserHaveGuild += (_, _) => isIn = true;

        Assert.Equal(Result.R_LevelLack, Join(client, list.Guilds.First(static guild => guild.GuildLimitLevel > 23).GuildUUID).Result);
        Assert.Equal(Result.R_Ok, Join(client, list.Guilds.First(static guild => guild is { GuildLimitLevel: <= 23, GuildType: GuildJoinType.GT_Apply }).GuildUUID).Result);
        // The R_Ok above was for a request at a GT_Apply guild. Time has to pass before it is
        // accepted, and the notice tells when the player is in.
        run.Time.Advance(120);
        run.Until(() => isIn);
        Assert.Contains(run.Ask<S2C_GetMyGuildInfo>(client, client.getMyGuildInfo).Guild!.Members, static member => member.Name == "me");
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_DisMissGuild>(client, client.dismissGuild).Result);
    }

    private string IdOf(string name) => Of(name).Seen.Player.UUID;
}
