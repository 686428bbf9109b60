/*
 * Follows a member's daily business in a guild: giving gold and opening a box, refreshing the
 * shop, and looking at other members. The constructor founds the guild in the world itself, copies
 * its ID to the client and opens the window, so each test begins inside "Givers". What other
 * members do is brought about through Ask, which runs code on the world's side, and the tests then
 * wait until the client shows it.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What a member does for the guild and gets from it, against the world.</summary>
public sealed class GuildWorkWindowTests : WindowTests
{
    public GuildWorkWindowTests()
    {
        game.Change("Ann", static state => (state.Player.Level, state.Player.Gold) = (23, 6000));
        (Global.player!.Level, Global.player.Gold) = (23, 6000);
        // Founding returns the new guild, and its UUID must reach the client's player before the
        // window opens, or the window would show a player without a guild.
        Global.player.GuildUUID = Ask(static me => me.World.Guilds.Found("Givers", 100021, me.State.Player.UUID).UUID);
        UGUI_Utility.GotoDungeonByName("GuildUI", BulidNameType.none, true);
        game.UntilText("Organization: Givers");
    }

    [Fact]
    public void AGiftIsAskedForAndABoxIsEmptied()
    {
        game.Click("donate");
        game.UntilText("Today's Organization Contribution: 0");
        game.Click("give");
        // The 6,000 gold from the constructor covers this gift of 5,000.
        game.UntilText("Do you want to spend 5,000 Gold to redeem 10 Organization Contribution and 100 Individual Contribution?");
        game.Click("okBtn");
        game.UntilText("Today's Organization Contribution: 10");
        var page = UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI")!.mGuildDonatedPage;
        // Just the first of the three gifts is marked as given.
        Assert.Equal([true, false, false], page.mGuildDonatedTypeTipsGrids.Select(static gift => gift.mDonatedStateObj.IsSwitchedOn));
        // A different gift is tried here and refused as well, so one gift of any kind uses up the
        // day.
        page.mGuildDonatedTypeTipsGrids[1].OnDonatedButtonClick();
        game.UntilText("Only once per day");

        // What somebody else gives opens a box while the player looks on.
        Ask(static me =>
        {
            // The giver is a new Member, not the player, so the guild's total rises from 10 to 40
            // without a press in this window.
            me.World.Guilds.Contribute(me.World.Guilds.Of(me.State.Player.UUID)!, new World.Guild.Member(), 30);
            return true;
        });
        game.UntilText("Today's Organization Contribution: 40");
        Assert.True(Global.mIsCanClaimDonationReward);
        game.Click("box1");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Until(static () => !Global.mIsCanClaimDonationReward);
    }

    [Fact]
    public void GoodsChangeOnceWithoutAQuestion()
    {
        game.Click("shop");
        game.UntilText("Free Attempts: 1");
        game.Click("refresh");
        game.UntilText("Reset!");
        // The texts are joined because Contains on the list itself would look for an entry that
        // equals "Free Attempts", not one that has it inside. Once it is gone, the next refresh
        // has to be paid for.
        game.Until(() => !string.Join(' ', game.Texts).Contains("Free Attempts", StringComparison.Ordinal));
        game.Click("refresh");
        game.UntilText("Each refresh costs 20 Diamonds. Are you sure you want to continue? (Refreshes used: 1)");
    }

    [Fact]
    public void OnlyStrangersAmongTheMembersAreAskedToBeFriends()
    {
        var members = Ask(static me => me.World.Neighbours.All.Take(2).Select(static who => who.UUID).ToArray());
        // The first neighbour becomes a friend in the world's state, the second stays a stranger.
        Ask(me =>
        {
            me.State.Friendship.Friends.Add(members[0]);
            return true;
        });
        var page = UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI")!.mGuildMemberDetailInfoPage;
        // The same page shows stranger, friend and stranger again, so anything left over from the
        // member before would be noticed in either direction.
        foreach (var isFriend in (ReadOnlySpan<bool>)[false, true, false])
        {
            page.ShowDetailInfoPage(new GuildSystem.GuildMember { UUID = members[isFriend ? 0 : 1] }, GuildSystem.GuildPosition.G_Posi_Member);
            game.Until(() => isFriend ? page.mFriendText.IsSwitchedOn : page.mAddFriendButtons.All(static button => button.IsSwitchedOn));
            // Exactly one of the two may be on: the note that they are friends, or a button to
            // ask.
            Assert.NotEqual(page.mFriendText.IsSwitchedOn, page.mAddFriendButtons.Any(static button => button.IsSwitchedOn));
        }
    }
}
