/*
 * Plays the lobby window by clicking objects by name, and checks both what the client shows and
 * what the world holds. Tell sends the world commands that change the player or move its time on,
 * Ask runs code on the world's side for the player and hands back the result, and the game.Until
 * calls let the client catch up in between. Most tests go through Open, which waits for the list
 * of battles, and then choose a mode, a battle and heroes. Battles are not fought here: a test
 * waits for a server or ends the battle through the Battleground.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The lobby against the world: from the choice of a battle to its server, alone and in a team.</summary>
public sealed class LobbyWindowTests : WindowTests
{
    /// <summary>
    /// The level changes in the world first and reaches the client later, so the constructor waits
    /// for the client's copy. Tests that need a lower level tell it again and wait in the same way.
    /// </summary>
    public LobbyWindowTests()
    {
        Tell("level 60");
        game.Until(static () => Global.player!.Level == 60);
    }

    /// <summary>
    /// Brings the player to a team of their own that is calling for others. Heroes are set directly
    /// through setFightHero, so no selection window takes part. "Captain" must be on screen before
    /// the invitation, and the last wait asks the world itself, because a click only sends the
    /// request and the room learns of it later.
    /// </summary>
    private void LeadATeamThatCalls()
    {
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        game.Click("teams");
        game.Click("PvPBGT_TeamDestoryTower");
        game.UntilText("Guard the base and prevent it from being attacked.");
        Lobby.setFightHero([2], [5]);
        game.UntilText("Join");
        game.Click("create");
        game.UntilText("Captain");
        game.Click("invite");
        game.Until(() => Ask(static me => me.World.Lobby.RoomOf(me)!.IsCalling));
    }

    /// <summary>
    /// Looked up anew on each use, so it yields the current window after one was closed and opened
    /// again. It may be used only while the window exists.
    /// </summary>
    private static UGUI_PvPBattleUI Lobby => UIManager.Instance.getUI<UGUI_PvPBattleUI>("PvPBattleUI")!;

    /// <summary>
    /// The port is above zero once the client has been given a battle server, which is as far as
    /// these tests follow a battle of their own.
    /// </summary>
    private static bool IsFighting => Global.svrBattleHostport > 0;

    [Fact]
    public void AloneAPlayerIsOnTheWayToABattleWithinTenSeconds()
    {
        Open(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
        game.Click("pairs");
        // Choosing "pairs" only shows this notice; the main page stays, so "duels" can be clicked
        // right after it.
        game.UntilText("2v2 coming soon.");
        game.Click("duels");
        game.Click("PvPBGT_SoloBattle");
        game.UntilText("Remaining attempts: 10");
        Lobby.setFightHero([1], [5]);
        game.UntilText("Matching…");
        game.Click("leave");
        // Leaving has two effects, the search page disappears and the client is out of its team.
        // Both must have happened, or the second search below would begin while the first still
        // holds the player.
        game.Until(static () => !Lobby.mUGUI_PvPBattle_SearchPlayerPage.Object.IsActive && !Lobby.DetectionIsInTeam());

        Lobby.setFightHero([1], [5]);
        game.UntilText("Matching…");
        // Nothing but the world's time moves here; the player does not act again. If the lobby
        // needed more than these ten to find an opponent, the wait for a server would fail.
        Tell("later 10");
        game.Until(static () => IsFighting);
        Assert.Equal((201, 13), (Global.mBattleGameID, Global.mBattleGameMapID));
    }

    /// <summary>
    /// The cut must clear both sides. The wait covers the client, the Assert.Null covers the world,
    /// and a second search at the end shows that nothing left over from the first one blocks it.
    /// </summary>
    [Fact]
    public void WhoeverIsCutOffWhileSearchingIsOutsideAgain()
    {
        Open(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
        game.Click("duels");
        game.Click("PvPBGT_SoloBattle");
        Lobby.setFightHero([1], [5]);
        game.UntilText("Matching…");
        Tell("drop");
        game.Until(static () => !Lobby.DetectionIsInTeam());
        Assert.Null(Ask(static me => me.World.Lobby.RoomOf(me)));
        Lobby.setFightHero([1], [5]);
        game.UntilText("Matching…");
    }

    /// <summary>Friends invite there before one may go by oneself.</summary>
    [Fact]
    public void WhoeverIsTooYoungForTeamsReadsWhenTheyOpen()
    {
        Tell("level 27");
        // The constructor has already waited for level 60, so without this wait the window could
        // open with the old level and the notice about Lv.30 would not appear.
        game.Until(static () => Global.player!.Level == 27);
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        game.UntilText("Lv.30");
    }

    /// <summary>
    /// Follows one player through three teams in a row: an own team that is filled, thinned out and
    /// left, one opened for a fight at once, and one of somebody else. The order matters, since
    /// each part begins from the list of teams to which the part before it returned.
    /// </summary>
    [Fact]
    public void ATeamIsOpenedFilledAndLeft()
    {
        LeadATeamThatCalls();
        game.Click("start");
        game.UntilText("The team has fewer than 3 heroes. Others will take the free places.");
        // Ten steps of 5 move the world on by 50. That is the time others get to take the two free
        // places, and only then is the client's copy of the team expected to count three fighters.
        for (var i = 0; i < 10; i++)
            Tell("later 5");
        game.Until(static () => Lobby.mUGUI_PvPBattle_TeamPage.MyTeamInfo?.Fighters.Count == 3);
        // The message box has to be gone before the next click, which is meant for the team page.
        game.Until(static () => UIManager.Instance.getUI("MessageBoxUI") is null);
        game.Click("kick");
        game.UntilText("Kicked out");
        game.Until(static () => Lobby.mUGUI_PvPBattle_TeamPage.MyTeamInfo?.Fighters.Count == 2);

        // A fellow whose other heroes have grown looks the same, but is stronger.
        var team = Lobby.mUGUI_PvPBattle_TeamPage.MyTeamInfo!;
        team.Fighters[0].BattlePoint = 12345;
        // The same object is shown again with a single number changed. A page that skipped drawing
        // because the team or its heroes are the same would keep the old figure.
        Lobby.mUGUI_PvPBattle_TeamPage.ShowTeam(team);
        game.UntilText("Team Vemt: 12,345");
        game.Click("back");
        game.UntilText("Open a team");
        // Going back does more than change the page: the world must have let the player out of the
        // room as well.
        Assert.Null(Ask(static me => me.World.Lobby.RoomOf(me)));

        // One that was opened for a fight at once is given up with the search.
        game.Click("alone");
        game.UntilText("Matching…");
        game.Click("leave");
        game.Until(static () => !Lobby.mUGUI_PvPBattle_SearchPlayerPage.Object.IsActive && !Lobby.DetectionIsInTeam());

        // Another one's team, which starts once all are there.
        game.Click("join");
        game.UntilText("The captain starts the battle.");
        // Exactly one cell bears a name at this moment; the labels of the other cells are still
        // empty.
        Assert.Single(Lobby.mUGUI_PvPBattle_TeamPage.mTeamPageTeamMemberTipsGrids, static cell => cell.mFighterNameLabel.Text != "");
        // Twenty steps of 5 give the team 100 to fill up and set out. The player does not click
        // "start", so a server that arrives here was brought about by the team's captain.
        for (var i = 0; i < 20; i++)
            Tell("later 5");
        game.Until(static () => IsFighting);
    }

    [Fact]
    public void AGroupFightIsOpenedInTheDifficultyThatWasChosen()
    {
        // Level 45 is chosen to lie below the Lv.48 of difficulty 4 while difficulties 2 and 3 are
        // open, so one visit shows both a refusal and a free choice.
        Tell("level 45");
        game.Until(static () => Global.player!.Level == 45);
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        game.Click("boss");
        game.UntilText("Lv.48");

        // Whoever came for it alone sees no other battles on the way back.
        Lobby.playerVsRobotTypePage.onClickCloseSelectLevel();
        Assert.True(Lobby.mUGUI_PvPBattle_MainPage.Object.IsActive);
        game.Click("boss");
        game.Click("4");
        game.UntilText("Difficulty 4 opens at Lv.48.");
        game.Click("3");
        game.UntilText("Group Fight, difficulty 3");

        // The way back leads to the other difficulties.
        game.Click("back");
        game.Click("2");
        game.UntilText("Group Fight, difficulty 2");
        Lobby.setFightHero([2], [5]);
        game.Click("create");
        game.UntilText("Captain");
        // Difficulty 3 was looked at first and 2 was chosen last, so the room must be for game
        // 602. Any other ID would mean that an earlier choice had stuck.
        Assert.Equal(602, Ask(static me => me.World.Lobby.RoomOf(me)!.Game.ID));
    }

    [Fact]
    public void WhatTheServerDoesNotOfferIsSaidToComeLater()
    {
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        var page = Lobby.mUGUI_PvPBattle_MainPage;
        // The page's handler is called directly with empty lists, which replaces what the world
        // offered when the window opened. No request is sent, so the world cannot put its own list
        // back in between.
        page.onFGGetGames(true, new FightGame.PersonInfo(), [], []);
        game.Click("boss");
        game.UntilText("Group Fight coming soon.");
        page.OnPlayerVsElectronButtonClick();
        game.UntilText("Not open yet.");

        // A server may have some difficulties only; none stands in for another.
        page.onFGGetGames(true, new FightGame.PersonInfo(), [], [new() { GameID = 301, GameType = BattleGame.GameType.GT_Defense }, new() { GameID = 602, GameType = BattleGame.GameType.GT_Boss }]);
        game.Click("boss");
        game.Click("1");
        // The list holds 602 but no game for difficulty 1. The choice must therefore stay empty
        // instead of falling to the one group fight there is.
        Assert.Equal(PvPBattleGameType.PvPBGT_None, page.CurrentPvPBattleGameType);
        // The same call said "Not open yet." above. It leads to a battle now because the list
        // contains a defense game, 301.
        page.OnPlayerVsElectronButtonClick();
        game.UntilText("Jungle Blood");
    }

    [Fact]
    public void TheListOfTeamsLooksAgainButHoldsNobodyWhoLeavesIt()
    {
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        game.Click("teams");
        game.Click("PvPBGT_TeamDestoryTower");
        game.UntilText("Guard the base and prevent it from being attacked.");
        Lobby.setFightHero([2], [5]);
        game.UntilText("Join");
        var list = Lobby.mUGUI_PvPBattle_TeamRoomsPage;
        var first = Listed();
        Tell("later 120");
        // Enough time for the page to ask for the teams again by itself; nobody clicks to refresh
        // it.
        game.Runtime.Advance(6);
        // Without this check an empty list would pass the next line too, since nothing intersects
        // with anything. Together they demand a list that is filled and wholly new.
        Assert.NotEmpty(Listed());
        Assert.Empty(Listed().Intersect(first));

        // The player goes back while the answer is on its way.
        GameUpdate.Instance.Client!.OnAsked += question =>
        {
            if (question is C2S_FG_GetTeams)
                list.OnClickExit();
        };
        game.Runtime.Advance(6);
        Assert.False(list.Object.IsActive);

        List<int> Listed() => [.. list.Object.GetInChildren<UGUI_PvPBattle_TeamRoomsTipsGrid>().Select(static row => row.MyTeamInfo!.TeamIndex)];
    }

    [Fact]
    public void WhoeverHasLedATeamFindsItOpenAfterTheBattleAndItsFriendsCalled()
    {
        LeadATeamThatCalls();
        // The search is started on the client directly, as the captain's start would first ask
        // about the free places.
        GameUpdate.Instance.Client!.fgStartQueuing();
        game.UntilText("Matching…");
        Tell("later 60");
        game.Until(static () => BattleManager.Instance.AllActors.Count > 1);
        // The battle is ended from the world's side. The index of the room is kept, so that the
        // room found afterwards can be told from this one.
        var first = Ask(static me =>
        {
            var room = me.World.Lobby.RoomOf(me)!;
            me.World.Battleground.End(room.Battle, 0);
            return room.Index;
        });
        game.Until(static () => LobbyStay.Instance.Where == LobbyStay.Place.Outside);
        // Called by hand once the client knows that it is outside, because no battle has been
        // played to its end here. This call is what brings the lobby window back.
        BattleManager.Instance.onBattleEnd();
        game.UntilOpen("PvPBattleUI");
        game.UntilText("Captain");
        // Nobody clicked "create" or "invite" after the battle. A room with another index that is
        // already calling shows that a new team was opened and the friends were asked once more.
        game.Until(() => Ask(me => me.World.Lobby.RoomOf(me) is { IsCalling: true } room && room.Index != first));
    }

    [Fact]
    public void TheNextDeathMatchBeginsWithTheFiveWhoFought()
    {
        // The sign-in page would have said whose files these are.
        Global.GuideKey = "Ann";
        Tell("grant 9,100001;9,100002;9,100003;9,100004;9,100005");
        // The five heroes were granted in the world, so the client's cards have to be renewed
        // before the selection shows them.
        ClientData.CardsData.CardsDataChange();
        Open(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
        ChooseHeroes();
        game.Click("fightImgBtn");
        game.UntilText("You need at least 5 heroes");
        // The query is lazy and each click changes the very state it filters by. ToList settles
        // which cells to click before the first click is made.
        foreach (var cell in Page().mOwnCardGroup.Object.GetInChildren<UGUI_DungeonArray_HeroTipsGrid>().Where(static cell => !cell.GetCheckState()).ToList())
            game.Click(cell.mButtonObj!.Name);
        var five = Team();
        Assert.Equal(5, five.Count);
        game.Click("fightImgBtn");
        game.UntilText("Matching…");
        Tell("later 60");
        game.UntilText("Your team");
        Ask(static me =>
        {
            me.World.Battleground.End(me.World.Lobby.RoomOf(me)!.Battle, 0);
            return true;
        });
        game.Until(static () => LobbyStay.Instance.Where == LobbyStay.Place.Outside);
        BattleManager.Instance.onBattleEnd();
        game.UntilOpen("PvPBattleUI");
        game.UntilOpen("TeamUpgradeUI");
        // This window opens over the lobby after the battle and would be in the way of the clicks
        // that follow.
        UIManager.Instance.CloseUI("TeamUpgradeUI");
        ChooseHeroes();
        // No hero is clicked after the battle. The five must come from what was remembered, and in
        // the same places, because the comparison minds the order.
        Assert.Equal(five, Team());
        game.Click("fightImgBtn");
        game.UntilText("Matching…");

        static UGUI_DungeonArray_MainPage Page() => UIManager.Instance.getUI<UGUI_DungeonArrayUI>("DungeonArrayUI")!.mUGUI_DungeonArray_MainPage;
        // An empty place gives a null ID, and OfType drops it: places holding 7, nothing and 9
        // give the list 7, 9. The count is therefore the number of heroes that were placed.
        static List<int> Team() => [.. Page().mTeamCheckMemebers.Select(static place => place.MyCard?.ID).OfType<int>()];
        void ChooseHeroes()
        {
            game.Click("duels");
            game.Click("PvPBGT_DeathMatch");
            game.UntilText("Be the last survivor to win!");
            Lobby.mUGUI_PvPBattle_BattleInfoPage.OnGotoBattleButtonClick();
            game.UntilOpen("DungeonArrayUI");
            game.Runtime.Advance(1);
        }
    }

    [Fact]
    public void AnInvitationLeadsIntoTheTeamWithTheBestHero()
    {
        // Makes sure that somebody else's room is open before the invitation names it. The index
        // must come from the world, as an invitation to a room that does not exist would lead
        // nowhere.
        var room = Ask(static me =>
        {
            me.World.Lobby.Welcome(me.World.Lobby.Rules!.Games[0], 1000);
            return me.World.Lobby.OpenRooms(101).First().Index;
        });
        Global.isInCityMap = true;
        GameUpdate.Instance.HandleAcceptInvitationToPvPBattle(new ChatTypes.WorldTypeNormalMsgPvPInvitation(101, room));
        game.UntilOpen("PvPBattleUI");
        game.UntilText("Captain");
        // No hero was chosen on the way, so the one in the first place of the player's entry is
        // compared with the highest BattlePoint among the player's own cards.
        Assert.Equal(Ask(static me => me.State.Cards.Max(static card => card.BattlePoint)), Ask(static me => me.World.Lobby.RoomOf(me)!.Find(me.State.Player.UUID)!.Heroes[0]!.BattlePoint));
        UIManager.Instance.CloseUI("PvPBattleUI");
        game.Until(() => Ask(static me => me.World.Lobby.RoomOf(me)) is null);
    }

    [Fact]
    public void MidnightBringsNewAttemptsToWhoeverReadsOfABattle()
    {
        Ask(static me =>
        {
            // Five attempts are counted in the world, and the page shows 5 - 5 = 0 of them left.
            me.CountToday("lobby 401", 5);
            return true;
        });
        Open(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
        game.Click("duels");
        game.Click("PvPBGT_DeathMatch");
        game.UntilText("Remaining attempts: 0");
        Tell("next-day");
        // The day must turn on both sides: the command resets the world's count, and this call
        // lets the open window ask for it. The text of the battle is checked last, as the page
        // must still show the same one.
        UIManager.Instance.OnNewDay();
        game.UntilText("Remaining attempts: 5");
        Assert.Contains("Be the last survivor to win!", game.Texts);
    }

    [Fact]
    public void MoreAttemptsAreForAllDifficulties()
    {
        Tell("level 45");
        Tell("grant 1,1000");
        Ask(static me =>
        {
            // Only game 601, difficulty 1, has used up its attempts. More are bought there as
            // well, yet the test ends by reading the 2 that remain under difficulty 2.
            me.CountToday("lobby 601", 5);
            return me.State.Player.VipLevel = 15;
        });
        game.Until(static () => Global.player!.Level == 45);
        // The level arrives from the world by itself, but the VIP level was set inside Ask, so the
        // client's copy is set by hand to the same 15.
        Global.player!.VipLevel = 15;
        Open(UGUI_PvPBattleUI.TypeEnter.PvEEnter);
        game.Click("boss");
        game.Click("1");
        game.UntilText("Remaining attempts: 0");
        game.Click("more");
        game.UntilText("Not enough challenge attempts.");
        game.Click("okBtn");
        game.UntilText("Purchased!");
        game.Click("back");
        game.Click("2");
        game.UntilText("Remaining attempts: 2");
    }

    [Fact]
    public void HonourBuysWhatTheSeasonHasOpened()
    {
        Tell("grant 5,1000");
        Open(UGUI_PvPBattleUI.TypeEnter.PvPEnter);
        game.Click("shop");
        game.UntilText("Battle Points: 0");
        game.UntilText("Items reset at");
        game.Click("goods_4");
        game.UntilText("100 points to unlock");
        game.Click("goods_2");
        game.Click("14");
        // Going to the greatest number makes the price exceed the 1000 that were granted, so one
        // test sees both the limit on the quantity and the refusal to buy.
        game.Click("most");
        game.Click("more");
        game.UntilText("That is the maximum purchase quantity.");
        game.Click("buy");
        game.UntilText("Not enough resources, cannot buy.");
        game.Click("exit");
        game.Click("14");
        game.Click("more");
        game.Click("buy");
        game.UntilText("Purchased!");
        // The article was opened afresh, so the large number is forgotten and a single "more"
        // makes it two. They cost 100 together: 1000 - 100 = 900.
        game.UntilText("900");
        Assert.Equal(2, Ask(static me => me.State.Items.Where(static item => item.ID == 10010030).Sum(static item => item.Num)));
        game.Click("back");
        game.UntilText("Against Players");
    }

    /// <summary>
    /// Opens the window and waits for the list of battles, which comes as an answer from the world.
    /// A click made before that would find no battles to choose from.
    /// </summary>
    private void Open(UGUI_PvPBattleUI.TypeEnter enter)
    {
        UIManager.Instance.Open(new UGUI_PvPBattleUI.Arguments { mEnterType = enter });
        game.Until(static () => Lobby.mUGUI_PvPBattle_MainPage.PvPBattleGames is not null);
    }
}
