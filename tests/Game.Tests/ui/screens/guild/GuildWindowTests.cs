/*
 * Plays the guild window from three sides: founding, leading and dismissing a guild, joining one
 * from the list, and the order of its members. The constructor opens the window for a player
 * without a guild, so each test starts from the list of guilds. Most steps press buttons and wait
 * for text, while a few call the window's own methods to bring about an answer or a scroll
 * position directly. Window fetches the open window anew at each use.
 */
using ClientCore;
using static ClientCore.GuildSystem.GuildPosition;

namespace Game.Tests;

/// <summary>How a player comes to a guild and leads it, against the world.</summary>
public sealed class GuildWindowTests : WindowTests
{
    public GuildWindowTests()
    {
        // The world and the client each hold their own copy of the player. Both get the same level
        // and gems before the window opens, so neither side refuses what the other allows.
        game.Change("Ann", static state => (state.Player.Level, state.Player.Gems) = (23, 500));
        (Global.player!.Level, Global.player.Gems) = (23, 500);
        UGUI_Utility.GotoDungeonByName("GuildUI", BulidNameType.none, true);
        game.UntilOpen("GuildUI");
    }

    private static UGUI_GuildUI Window => UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI")!;

    [Fact]
    public void AGuildIsFoundedLedAndDismissed()
    {
        game.Click("create");
        game.UntilText("x200");
        // The blanks around the name are there to be cut off: the title awaited below has none,
        // while the "&" has to come through unchanged.
        Window.mMainPage.mNewGuildNameInputField.Text = " Lamps & Co ";
        game.Click("found");
        game.UntilText("You have created an organization!");
        game.Click("okBtn");
        game.UntilText("Organization: Lamps & Co");
        Assert.Equal("Manage", Window.mMainPage.mGuildManagerButtonLabel.Text);

        game.Click("manage");
        game.Click("notice");
        // The tags are expected back as plain characters, so a notice must not be read as markup.
        Window.mEditorNoticePage.mNoticeInputField.Text = "<b>Bring oil</b>";
        game.Click("save");
        game.UntilText("Notice: <b>Bring oil</b>");

        // Somebody comes to the door while the player looks at it.
        game.Click("settings");
        game.Click("more1");
        game.Click("save");
        game.UntilText("Organization set successfully.");
        Tell("later 100");
        game.Until(static () => Window.mMainPage.mManagerGuildNoticeIconObj.IsSwitchedOn);
        game.Click("applicants");
        game.Click("yes");
        game.UntilText("Members: 2/20");

        game.Click("done");
        // Set by hand so that the last check means something: leaving the guild has to clear it.
        Global.mIsCanClaimDonationReward = true;
        game.Click("leave");
        game.UntilText("Are you sure you want to dismiss the organization?");
        game.Click("okBtn");
        game.UntilText("The organization has been dismissed successfully.");
        // An empty guild ID is expected on both sides, in the client's player and in what the
        // world keeps under Seen.
        Assert.Equal(("", ""), (Global.player!.GuildUUID, Ask(static me => me.Seen.Player.GuildUUID)));
        Assert.False(Global.mIsCanClaimDonationReward);
    }

    [Fact]
    public void TheListGrowsWhileThePlayerReadsIt()
    {
        game.Until(static () => Window.mMainPage.mGuildListGuildGroup.Count == 10);
        // Row 9 is the last of the ten loaded rows (0 to 9). Reaching it makes the list fetch
        // more, here an eleventh guild; Refill(0) then goes back to the top before "join" is
        // pressed.
        Window.mMainPage.mGuildListGuildGroup.Refill(9);
        game.Until(static () => Window.mMainPage.mGuildListGuildGroup.Count == 11);
        Window.mMainPage.mGuildListGuildGroup.Refill(0);
        game.Click("join");
        game.UntilText("You are now a member of");
        game.Click("okBtn");
        game.Until(static () => Window.mMainPage.GuildMember?.UUID == Global.player!.UUID);
        Assert.Equal("Quit", Window.mMainPage.mGuildManagerButtonLabel.Text);
    }

    [Fact]
    public void AGuildThatHasClosedItsDoorMeanwhileIsShownSo()
    {
        game.Until(static () => Window.mMainPage.mGuildListGuildGroup.Count == 10);
        var row = Window.Object.GetInChildren<UGUI_Guild_GuildSimpleInfoTipsGrid>().First(static row => row.mOperationBtnLabel.Text == "Join");
        // The answer is handed in directly: the row still offers "Join", but the answer says
        // GT_Apply, so both of its labels must change.
        Window.mMainPage.OnJoinGuild(GuildSystem.Result.R_Ok, GuildSystem.GuildJoinType.GT_Apply, 0, row.MyGuildSimpleInfo!.GuildUUID);
        Assert.Equal(("Apply to join.", "Cancel Application"), (row.mJoinTypeLabel.Text, row.mOperationBtnLabel.Text));
    }

    [Fact]
    public void MembersAreListedByRankAndPresence()
    {
        // Rank decides first, then presence. The vice presidents come as 25 (here) before 20
        // (away), the plain members as 30 (here) before 40 (away). The higher level leads in one
        // pair and the lower in the other, so sorting by level could not give this result.
        GuildSystem.GuildMember[] members =
        [
            Member(30, G_Posi_Member, true), Member(20, G_Posi_VicePresident, false), Member(50, G_Posi_Officer, true),
            Member(10, G_Posi_President, true), Member(40, G_Posi_Member, false), Member(25, G_Posi_VicePresident, true),
        ];
        Assert.Equal([10, 25, 20, 50, 30, 40], UGUI_Guild_MainPage.SortGuildMember(members).Select(static member => member.Level));

        static GuildSystem.GuildMember Member(int level, GuildSystem.GuildPosition position, bool isHere) => new() { Level = level, Postion = position, IsOnline = isHere };
    }
}
