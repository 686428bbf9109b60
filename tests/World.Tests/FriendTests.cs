/*
 * Lets two signed-in players, and the neighbours that the world itself plays, become friends,
 * exchange stamina, chat and invite each other to a guild. Requests go through run.Ask, mostly by
 * way of Add and Give, and return a result code at once. What the other side learns arrives as an
 * event, so handlers are attached before the action and run.Until waits for their effect. Some
 * tests write friendships straight into the state to reach a limit quickly.
 */
using ClientCore;
using static ClientCore.Friend.addFrom;
using static ClientCore.Friend.Result;

namespace World.Tests;

/// <summary>Players who know each other, and the neighbours whom they know.</summary>
public sealed class FriendTests : IDisposable
{
    private readonly WorldRun run = new();
    private readonly Client ann;
    private readonly Client ben;

    /// <summary>
    /// Both players are raised to level 25 because those of level 1 are refused as friends,
    /// whichever side asks.
    /// </summary>
    public FriendTests()
    {
        ann = run.SignIn("Ann");
        ben = run.SignIn("Ben");
        run.World.Commands.Run("as Ann level 25");
        run.World.Commands.Run("as Ben level 25");
    }

    private Resident Ann => run.World.ResidentOf("Ann");

    private Resident Ben => run.World.ResidentOf("Ben");

    public void Dispose() => run.Dispose();

    [Fact]
    public void TwoPlayersFindEachOtherAndEachSeesAtOnceWhatTheOtherDoes()
    {
        List<Friend.FriendApply> waiting = [];
        List<Friend.FriendDetail> friendsOfBen = [];
        List<Friend.FriendDetail> friendsOfAnn = [];
        // The handlers replace the whole list at each event, so the conditions below look at the
        // newest one.
        ben.OnGetApplyFriends += (_, _, _, people) => waiting = people;
        ben.OnGetFriendsInfo += (_, _, _, friends, _, _, _, _) => friendsOfBen = friends;
        ann.OnGetFriendsInfo += (_, _, _, friends, _, _, _, _) => friendsOfAnn = friends;

        // The odd capitals show that the search doesn't mind upper and lower case.
        var found = run.Ask<S2C_GetFriendsByKeyword>(ann, () => ann.getFriendsByKeyword("bEn")).FindFriends[0];
        Assert.Equal(("Ben", true, false), (found.Name, found.IsOnline, found.IsFriend));
        Assert.Equal([R_Ok, R_FriendAlreadyApply], [Add(ann, found.Index), Add(ann, found.Index)]);
        run.Until(() => waiting.Exists(person => person.Name == "Ann"));

        // Ben agrees with the index from the application that he received, not with one that he
        // looked up.
        Assert.Equal(R_Ok, Add(ben, waiting.Find(person => person.Name == "Ann")!.Index, AF_AgreeAdd));
        run.Until(() => friendsOfAnn.Exists(friend => friend.Name == "Ben"));
        Assert.Equal(R_FriendAlreadyExist, Add(ann, found.Index));

        Assert.Equal([R_Ok, R_HaveBeenGaveSomeoneVatality], [Give(ann, found.Index), Give(ann, found.Index)]);
        Assert.Equal(1, Ann.Done(Deed.StaminaGifts));
        run.Until(() => friendsOfBen.Exists(friend => friend is { Name: "Ann", GiveMeVitalityNum: 1 }));
        // Taken just before the gift is received: one gift is worth 2 points of stamina.
        var before = Ben.State.Player.Vitality;
        var me = Ann.State.Player.Index;
        Assert.Equal(R_Ok, run.Ask<S2C_ReceiveVitality>(ben, () => ben.receiveVitality(me)).Result);
        Assert.Equal(before + 2, Ben.State.Player.Vitality);
        Assert.Equal(R_ReceiveVatalityFailed, run.Ask<S2C_ReceiveVitality>(ben, () => ben.receiveVitality(me)).Result);

        // Ben gives first and then ends the friendship. The gift outlives it, so Ann can still
        // collect 2 points below although giving is refused by then.
        Assert.Equal(R_Ok, Give(ben, me));
        Assert.Equal(R_Ok, run.Ask<S2C_DelFriend>(ben, () => ben.delFriend(me)).Result);
        run.Until(() => !friendsOfAnn.Exists(friend => friend.Name == "Ben"));
        Assert.Equal(2, ((NReward)run.Ask<S2C_BatchReceiveVitality>(ann, ann.batchReceiveVitality).Reward).Value);
        Assert.Equal(R_NotFriends, Give(ann, found.Index));

        // Whoever asks back has found a friend, not asked for one.
        friendsOfBen = [];
        // Both send a plain application. The list was emptied first, so that an older one with Ann
        // in it can't satisfy the wait.
        Assert.Equal([R_Ok, R_Ok], [Add(ann, found.Index), Add(ben, me)]);
        run.Until(() => friendsOfBen.Exists(friend => friend.Name == "Ann"));
    }

    [Fact]
    public void WhoeverCannotBeAFriendIsRefusedWithAReason()
    {
        // In turn: one's own index, an index that belongs to nobody, and agreeing with someone who
        // has not applied.
        Assert.Equal([R_FriendMyIndexError, R_FriendSomeOneIndexError, R_FriendObjectNotExist],
            [Add(ann, Ann.State.Player.Index), Add(ann, 4711), Add(ann, Ben.State.Player.Index, AF_AgreeAdd)]);
        run.World.Commands.Run("as Ben level 1");
        // The code tells whose level is too low: Ann hears that it is the other's, Ben that it is
        // his own.
        Assert.Equal([R_SomeoneLevelLack, R_MyLevelLack], [Add(ann, Ben.State.Player.Index), Add(ben, Ann.State.Player.Index)]);
        run.World.Commands.Run("as Ben level 25");
        // Fills Ben's list to its capacity of 50. Ann's own list stays empty, so the two codes
        // again tell whose side is full.
        Ben.State.Friendship.Friends.AddRange(run.World.Neighbours.All.Take(50).Select(neighbour => neighbour.UUID));
        Assert.Equal([R_FriendSomeoneCapacityFull, R_FriendMyCapacityFull], [Add(ann, Ben.State.Player.Index), Add(ben, Ann.State.Player.Index)]);
        Assert.Equal(R_NotFriends, run.Ask<S2C_FriendsInviteJoinGuild>(ann, () => ann.friendsInviteJoinGuild(Ben.State.Player.Index)).Result);
    }

    [Fact]
    public void WhatIsDoneForAllIsDoneOnce()
    {
        string[] people = [.. run.World.Neighbours.All.Take(35).Select(static neighbour => neighbour.UUID)];
        Ann.State.Friendship.Friends.AddRange(people[..30]);
        Ann.State.Friendship.Applicants.AddRange(people[30..]);
        // An index of -1 stands for all friends. Thirty are there, yet the deed counts 20, which
        // is the limit of gifts.
        Assert.Equal(R_Ok, Give(ann, -1));
        Assert.Equal(20, Ann.Done(Deed.StaminaGifts));

        Ann.State.Friendship.Gifts = new() { [people[0]] = 1, [people[1]] = 2 };
        // The numbers are gifts by giver: 1 + 2 make 3 gifts of 2 points, hence 6. Receiving
        // empties them, so the second try brings 0.
        Assert.Equal([6, 0], new[] { 1, 2 }.Select(_ => ((NReward)run.Ask<S2C_BatchReceiveVitality>(ann, ann.batchReceiveVitality).Reward).Value));

        Assert.Equal(R_Ok, run.Ask<S2C_BatchDenyApply>(ann, ann.batchDenyApply).Result);
        Assert.Empty(Ann.State.Friendship.Applicants);
    }

    [Fact]
    public void NeighboursAcceptGiveBackAndComeByThemselves()
    {
        List<string> heard = [];
        ann.OnChat += (_, _, _, _, _, _, channel, _, name, _, _) => heard.Add($"{channel} {name}");
        var callers = run.Ask<S2C_GetApplyListInfos>(ann, () => ann.getApplyFriends(1)).ApplyFriends;
        Assert.InRange(callers.Count, 1, 2);
        var suggested = run.Ask<S2C_GetRecommendFriends>(ann, ann.getRecommendFriends).RecommendFriends;
        // Whoever has applied already must not be suggested as well.
        Assert.Empty(suggested.Select(static person => person.Index).Intersect(callers.Select(static caller => caller.Index)));
        // Ben is left out because he is a player: nobody would answer for him while the days pass.
        foreach (var person in suggested.Where(person => person.Name != "Ben"))
            Assert.Equal(R_Ok, Add(ann, person.Index));
        Assert.Empty(Ann.State.Friendship.Friends);
        Pass(days: 1);
        var friends = Ann.State.Friendship.Friends.Count;
        Assert.InRange(friends, 5, 12);
        // This query runs anew at each look, and writes the channel as a number to match the form
        // in which heard keeps it.
        var others = Ann.State.Friendship.Friends.Select(uuid => $"{(int)ChatTypes.Channel.C_Private} {run.World.Neighbours.Find(uuid)!.Name}");
        run.Until(() => others.All(heard.Contains));

        Assert.Equal(R_Ok, Give(ann, -1));
        Assert.Equal(R_HaveBeenGaveSomeoneVatality, Give(ann, -1));
        Pass(days: 1);
        var gifts = Ann.State.Friendship.Gifts.Values.Sum();
        // The bounds follow from the number of friends: with 7 of them, 3 to 21 gifts may have
        // come.
        Assert.InRange(gifts, friends / 2, 3 * friends);
        Assert.Equal(2 * gifts, ((NReward)run.Ask<S2C_BatchReceiveVitality>(ann, ann.batchReceiveVitality).Reward).Value);
        Pass(days: 5);
        Assert.InRange(run.Ask<S2C_GetApplyListInfos>(ann, () => ann.getApplyFriends(1)).ApplyCnt, 1, 14);
    }

    [Fact]
    public void AFriendIsInvitedToTheGuild()
    {
        // A friendship is kept on both sides, so both lists need the other's UUID.
        Ann.State.Friendship.Friends.Add(Ben.State.Player.UUID);
        Ben.State.Friendship.Friends.Add(Ann.State.Player.UUID);
        // Ann has no guild yet and so has no right to invite; the same call succeeds once the
        // guild is founded.
        Assert.Equal(R_NoPrivilege, Invite());
        var guild = run.World.Guilds.Found("Lanterns", 100021, Ann.State.Player.UUID).UUID;
        string? invited = null;
        ben.OnNotifyhasGuildInvitation += (friend, _, uuid) => invited = $"{friend} {uuid}";
        Assert.Equal(R_Ok, Invite());
        run.Until(() => invited == $"Ann {guild}");
        Assert.Equal(GuildSystem.Result.R_Ok, run.Ask<S2C_JoinGuildFromInvitation>(ben, () => ben.joinGuildFromInvitation(guild)).Result);
        Assert.Equal(R_FriendsHasGuild, Invite());

        List<string> heard = [];
        ben.OnChat += (_, _, _, _, _, _, channel, _, name, _, words) => heard.Add($"{channel} {name} {words}");
        ann.chat((int)ChatTypes.Channel.C_Guild, "Well met");
        run.Until(() => heard.Contains("2 Ann Well met"));

        Friend.Result Invite() => run.Ask<S2C_FriendsInviteJoinGuild>(ann, () => ann.friendsInviteJoinGuild(Ben.State.Player.Index)).Result;
    }

    private Friend.Result Add(Client client, int index, Friend.addFrom kind = AF_ApplyAdd) =>
        run.Ask<S2C_AddFriendByIndex>(client, () => client.addFriendByIndex(kind, index)).Result;

    private Friend.Result Give(Client client, int index) => run.Ask<S2C_GiveSomeoneVitality>(client, () => client.giveSomeoneVitality(index)).Result;

    /// <summary>Lets the neighbours have time for what they mean to do.</summary>
    private void Pass(int days)
    {
        // Goes by single hours and lets the world run after each, so that neighbours can act in
        // between. Five days make 120 rounds; one leap would give them a single chance.
        for (var hour = 0; hour < 24 * days; hour++)
        {
            run.World.Commands.Run("later 3600");
            run.Once();
        }
    }
}
