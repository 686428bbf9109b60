/*
 * Tests the friend window from Ann's side: searching, asking, answering, gifts, removal and
 * invitations. What Ben or a neighbour does is played by writing to their state in the world
 * through Ask, and the window is then made to load it or watched until it does. Waits therefore
 * stand between a change and its check. The order of friends is tested apart, on plain data
 * through the static Sort.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Friends of the player Ann, who lives in a world with Ben.</summary>
public sealed class FriendWindowTests : WindowTests
{
    /// <summary>
    /// Prepares the world before the window opens, and waits for the text of the empty list, so
    /// each test starts with a window that has been filled once.
    /// </summary>
    public FriendWindowTests()
    {
        Tell("as Ann level 25");
        Ask(static me => Settle(me.World).State.Player.Level = 20);
        UIManager.Instance.OpenUIAsync("FriendUI");
        game.UntilText("No friends yet");
    }

    private static UGUI_FriendUI Window => UIManager.Instance.getUI<UGUI_FriendUI>("FriendUI")!;

    [Fact]
    public void SomebodyIsFoundAskedAndHelpedOut()
    {
        game.Click("request");
        game.Click("search");
        Window.searchFriends.Text = "nobody at all";
        game.Click("go");
        game.UntilText("The entered user's name is not valid");
        // Blanks around the name and small letters must not matter: " ben " finds Ben.
        Window.searchFriends.Text = " ben ";
        game.Click("go");
        game.Until(static () => Window.mSearchFriendElement.Person?.Name == "Ben");
        Window.ClickRequestFriend(Window.mSearchFriendElement);
        game.UntilText("Friend request sent to Ben.");
        game.Until(static () => Window.mSearchFriendElement.requested.IsSwitchedOn);

        // Ben has asked too, so the two are friends at once.
        Ask(static me => Befriend(me.World.ResidentOf("Ben"), me));
        // The friendship was written straight into the world, so the client has to ask for its
        // friends again before the mark of the sent request can go.
        GameUpdate.Instance.Client!.getFriendsInfo(0);
        game.Until(static () => !Window.mSearchFriendElement.requested.IsSwitchedOn);
        Window.clickCloseSearchPage();
        game.Click("friends");
        game.UntilText("Ben");
        game.Click("give");
        // One of twenty gifts for the day is used up, and the next line checks that it lies with
        // Ben.
        game.UntilText("Send: 19/20");
        Assert.Equal(1, Ask(static me => me.World.ResidentOf("Ben").State.Friendship.Gifts.Count));
        game.Click("takeAll");
        game.UntilText("No Stamina can be claimed now.");

        // Puts a gift from Ben into Ann's state, under his UUID. He is removed as a friend before
        // it is taken, and it must still give its 2 Stamina.
        Ask(static me => me.State.Friendship.Gifts[me.World.ResidentOf("Ben").State.Player.UUID] = 1);
        game.Click("more");
        game.Click("remove");
        game.Click("okBtn");
        game.UntilText("No friends yet");
        Assert.Contains("Number: 0/50", game.Texts);
        game.Click("takeAll");
        game.UntilText("Obtained 2 Stamina.");
    }

    [Fact]
    public void WhoeverHasAskedTooIsAFriendAtOnce()
    {
        game.Click("request");
        game.Until(static () => Window.mRecommendList.Count > 0);

        // He asks while he is suggested to her.
        Ask(static me =>
        {
            // The list is already on the screen, so the shown item knows nothing of Ben's request,
            // and the world has to settle it when Ann asks him.
            me.State.Friendship.Applicants.Add(me.World.ResidentOf("Ben").State.Player.UUID);
            return true;
        });
        var ben = Window.mRecommendList.Cells.Select(static cell => cell.Object.GetInChildren<UGUI_FriendRequestItem>().First()).First(static cell => cell.Person?.Name == "Ben");
        Window.ClickRequestFriend(ben);
        game.UntilText("Added Ben as friend.");
        Assert.False(ben.requested.IsSwitchedOn);
    }

    /// <param name="agrees">Ben refuses, a neighbour agrees.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARequestIsShownAsSentUntilItIsAnswered(bool agrees)
    {
        game.Click("request");
        // The list fills after the click, so the test waits until there is somebody to ask.
        game.Until(() => Find() is not null);
        Window.ClickRequestFriend(Find()!);
        game.Until(() => Find()!.requested.IsSwitchedOn);
        if (agrees)
        {
            // Passing time is enough for the neighbour to answer, so the list is not asked for by
            // hand in this case.
            Tell("later 60");
        }
        else
        {
            // Ben refuses by dropping Ann from his applicants. The recommendations are then loaded
            // again to show it.
            Ask(static me => me.World.ResidentOf("Ben").State.Friendship.Applicants.Remove(me.State.Player.UUID));
            Window.ClickRecommendFriends();
        }

        game.Until(() => Find() is { requested.IsSwitchedOn: false });
        // An agreement leaves a friend and no request button, while a refusal leaves a stranger
        // who can be asked again.
        Assert.Equal((agrees, !agrees), (Find()!.Person!.IsFriend, Find()!.requestButton.IsSwitchedOn));

        // Searches the cells anew at each call, so every check sees what the list shows at that
        // moment.
        UGUI_FriendRequestItem? Find() => Window.mRecommendList.Cells.Select(static cell => cell.Object.GetInChildren<UGUI_FriendRequestItem>().First())
            .FirstOrDefault(cell => agrees ? cell.Person is { IsOnline: true } : cell.Person?.Name == "Ben");
    }

    [Fact]
    public void WhoeverWaitsIsReadPageByPage()
    {
        Ask(static me =>
        {
            // Takes up to 30 neighbours of level 20 or more. The wait below needs all 30, or it
            // would not end well.
            me.State.Friendship.Applicants.AddRange(me.World.Neighbours.All.Where(static who => who.Level >= 20).Take(30).Select(static who => who.UUID));
            return true;
        });
        game.Click("requests");
        game.Until(static () => Window.mApplicantList.Count >= 30);
        var count = Window.mApplicantList.Count;
        // Goes to the end of the list and waits until each visible cell has its person, which
        // shows that later pages are loaded too. The list then returns to its start before anyone
        // is accepted.
        Window.mApplicantList.Refill(count - 1);
        game.Until(() => Window.mApplicantList.Cells.Where(static cell => cell.Object.IsActive)
            .All(static cell => cell.Object.GetInChildren<UGUI_FriendReplyItem>().First().Person is not null));
        Window.mApplicantList.Refill(0);
        game.Click("accept");
        game.UntilText("as friend.");
        // Only the accepted one leaves the list: of 30 applicants 29 remain. Refusing them all
        // must leave that one friend alone.
        Assert.Equal(count - 1, Window.mApplicantList.Count);
        game.Click("refuseAll");
        game.UntilText("Nobody is waiting for your answer.");
        Assert.Equal((1, 0), Ask(static me => (me.State.Friendship.Friends.Count, me.State.Friendship.Applicants.Count)));
    }

    [Fact]
    public void OnlyWhoeverHasNoOrganizationIsInvited()
    {
        // Ben joins the guild founded with Ann's UUID, and the second friend is the first
        // neighbour for whom no guild is found. Ben's UUID is returned to tell the two apart, as
        // their order in the list is not fixed here.
        var fellow = Ask(static me =>
        {
            var guild = me.World.Guilds.Found("Givers", 100021, me.State.Player.UUID);
            var ben = me.World.ResidentOf("Ben").State.Player.UUID;
            me.World.Guilds.Join(guild, ben);
            me.State.Friendship.Friends.AddRange([ben, me.World.Neighbours.All.First(who => me.World.Guilds.Seen(who.UUID) is null).UUID]);
            return ben;
        });
        game.Click("request");
        game.Click("friends");
        game.Until(static () => Window.mFriendList.Count == 2);
        for (var place = 0; place < 2; place++)
        {
            var cell = Window.mFriendList.Cells[place].Object.GetInChildren<UGUI_FriendListItem>().First();
            Window.ClickOpenFriendsInteractionPanel(cell);
            Assert.Equal(cell.mFriendDetail!.UUID != fellow, Window.guildInvation.IsSwitchedOn);
        }
    }

    [Fact]
    public void FriendsWhoAreHereComeFirstAndThenThoseWithGifts()
    {
        Friend.FriendDetail[] friends =
        [
            new() { Name = "A", IsOnline = true }, new() { Name = "B", GiveMeVitalityNum = 1, VIPLevel = 9 },
            new() { Name = "C", IsOnline = true, GiveMeVitalityNum = 1, VIPLevel = 1 },
        ];
        // C and A are online and C also has a gift, so C leads. B has a gift and the highest VIP
        // level but is away, and comes last.
        Assert.Equal(["C", "A", "B"], UGUI_FriendUI.Sort(friends).Select(static friend => friend.Name));
    }

    /// <summary>
    /// Writes the friendship on both sides, since each resident keeps a list of their own, and
    /// empties the applicants of the first one. The result only gives Ask something to return.
    /// </summary>
    private static bool Befriend(Resident one, Resident other)
    {
        other.State.Friendship.Friends.Add(one.State.Player.UUID);
        one.State.Friendship.Friends.Add(other.State.Player.UUID);
        one.State.Friendship.Applicants.Clear();
        return true;
    }
}
