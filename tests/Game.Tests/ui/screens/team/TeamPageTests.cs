/*
 * Drives the window in which a team is put together for many kinds of battle, with SessionStage in
 * the place of the server. The tests open it through Open, press heroes with Choose, send the team
 * off with Confirm, and then compare the string Team, the requests and the remembered files. Make
 * picks the errand that tells the window what the team is for. Hero n has ID 100000 + n, Index 49
 * + n and Level 24 - n, so hero 4 is "4" in Team but 53 in a request. Heroes are sent once the
 * window is open, and Choose can press nobody before that.
 */
using ClientCore;
using static ClientCore.ActivityDungeon.Type;
using static Game.DungeonArrayType;

namespace Game.Tests;

/// <summary>The team of one kind of battle, where the test is the game server.</summary>
public sealed class TeamPageTests : IDisposable
{
    /// <summary>
    /// The filter test depends on this number: for i from 0 to 22, seven values leave 2 when
    /// divided by 3, and the other 16 heroes are locked there.
    /// </summary>
    private const int Heroes = 23;
    private const int Stage = 1001005;

    private readonly SessionStage game = new();

    /// <summary>
    /// CardSubType runs through 0, 1 and 2, so heroes 3, 6, 9 and so on share the role that
    /// T_AgilityOnly admits. The test of wounds also counts on heroes 1, 2 and 3 being the first in
    /// the list.
    /// </summary>
    private readonly List<Card> heroes =
    [
        .. Enumerable.Range(0, Heroes).Select(static i => new Card
            { Index = 50 + i, ID = 100001 + i, CardSubType = (Card.SubType)(i % 3), BattlePoint = 10, Level = Heroes - i, CurLife = 1 }),
    ];

    public TeamPageTests()
    {
        game.SignIn();
        Global.GuideKey = "me_Dawn&7_vo2";
    }

    /// <summary>
    /// Looked up at each use, because a test may close the window and open another, and a stored
    /// page would belong to the old one. It throws while the window is closed.
    /// </summary>
    private static UGUI_DungeonArray_MainPage Page => UIManager.Instance.getUI<UGUI_DungeonArrayUI>("DungeonArrayUI")!.mUGUI_DungeonArray_MainPage;

    /// <summary>
    /// Tells the places in their order, with 0 for an empty one: "4,0,3" is hero 4 in the first
    /// place, nobody in the second and hero 3 in the third.
    /// </summary>
    private static string Team => string.Join(',', Page.mTeamCheckMemebers.Select(static p => p.MyCard is { } c ? c.ID - 100000 : 0));

    public void Dispose() => game.Dispose();

    [Fact]
    public void HeroesJoinAndLeave()
    {
        Open(DAT_Normal);
        // There are three places, so the press on hero 4 changes nothing.
        Choose(1, 2, 3, 4);
        Assert.Equal("1,2,3", Team);
        // Three heroes with a BattlePoint of 10 each make 30.
        Assert.Contains("30", game.Texts);
        // The icons need time to arrive. After two seconds each one must hang under the parent
        // that belongs to its own place.
        game.Runtime.Advance(2);
        Assert.All(Page.mTeamCheckMemebers, static p => Assert.Equal(p.mHeroIconParentTransform, p.mHeroIconInfoObj!.Parent));
        game.Click("three0");
        Assert.Equal("0,2,3", Team);
        // Two heroes are left, yet the team is refused, because it is the first place that is
        // empty.
        Confirm();
        Assert.Contains("The team is controlled by players and must be selected.", game.Texts);
        // Hero 2 is in the team already, so the press takes it out, and hero 4 then goes to the
        // first free place: "0,2,3" becomes "0,0,3" and then "4,0,3".
        Choose(2, 4);
        Assert.Equal("4,0,3", Team);
        // When the list of heroes arrives again, the choice made so far has to survive.
        Page.onGetCards([.. heroes]);
        Assert.Equal("4,0,3", Team);
        Confirm();
        game.UntilAsked<C2S_StartDungeon>();
        // The empty place is left out of both the request and the file. Heroes 4 and 3 have the
        // indexes 49 + 4 = 53 and 49 + 3 = 52.
        Assert.Equal([53, 52], game.Requests.OfType<C2S_StartDungeon>().Single().CardIndex);
        Assert.Equal("|100004|100003", PlayerFile.Read("_LocalTeam_T_Normal.txt"));
    }

    /// <summary>
    /// A remembered text is read with patience. In the second row the empty piece, the "x" and the
    /// unowned 100099 are passed over, 5 and 6 move up, and 7 finds no place left. In the third row
    /// hero 1 is dropped because the stage doesn't admit its role.
    /// </summary>
    [Theory]
    [InlineData(DAT_Normal, T_Normal, "_LocalTeam_T_Normal.txt", "|100001|100005\r\n", "1,5,0")]
    [InlineData(DAT_Normal, T_Normal, "_LocalTeam_T_Normal.txt", "100001||x|100099|100005|100006|100007|", "1,5,6")]
    [InlineData(DAT_Normal, T_AgilityOnly, "_LocalTeam_T_AgilityOnly.txt", "|100001|100003|100006", "3,6,0")]
    [InlineData(DAT_ArenaAttack, T_Normal, "_LocalArenaTeam.txt", "|100002", "2,0,0")]
    [InlineData(DAT_PvPBattleDeathMatch, T_Normal, "_LocalDeathMatchTeam.txt", "|100002|100004|100005|100006|100007", "2,4,5,6,7")]
    public void TheLastTeamComesBack(DungeonArrayType mode, ActivityDungeon.Type admitted, string file, string text, string team)
    {
        PlayerFile.Write(file, text);
        Open(mode, admitted);
        Assert.Equal(team, Team);
    }

    [Fact]
    public void FiltersShowOneRoleAndLockWhoIsNotAdmitted()
    {
        PlayerFile.Write("_LocalTeam_T_AgilityOnly.txt", "");
        Open(DAT_Normal, T_AgilityOnly);
        // A stage for one role opens with the tab of that role switched on, so the list begins
        // with its seven heroes and none of them is locked.
        Assert.Equal("AssistTypeHeroButton-Toggle", Assert.Single(Page.mTipsToggle, static tab => tab.IsOn).Object.Name);
        Assert.Equal((7, 0), (Listed().Length, Listed().Count(static c => c.GetLockState())));
        game.Click("AllOwnedHeroButton-Toggle");
        game.Runtime.Advance(0.5);
        Assert.Equal((Heroes, 16), (Listed().Length, Listed().Count(static c => c.GetLockState())));
        // Hero 1 is listed now but locked, so pressing it leaves the team empty, while hero 3 has
        // the admitted role and joins.
        Choose(1);
        Assert.Equal("0,0,0", Team);
        Choose(3);
        Assert.Equal("3,0,0", Team);
    }

    /// <summary>The page of the stage, to which the way back leads, shows and sends them. Nobody at all is no team.</summary>
    [Fact]
    public void WhoeverWasChosenForAStageGoesAlsoAfterAStepBack()
    {
        PlayerFile.Write("_LocalTeam_T_AgilityOnly.txt", "");
        Open(DAT_Normal, T_AgilityOnly);
        // The second round begins with 6 and 3 already in their places, so the same presses take
        // them out and leave "0,0,0". Leaving with nobody doesn't replace what was kept, and
        // "6,3,0" is there again after the next opening.
        foreach (var team in new[] { "6,3,0", "0,0,0" })
        {
            Choose(6, 3);
            Assert.Equal(team, Team);
            UIManager.Instance.getUI<UGUI_DungeonArrayUI>("DungeonArrayUI")!.onClickExit();
            Open(DAT_Normal, T_AgilityOnly);
            Assert.Equal("6,3,0", Team);
        }
    }

    /// <summary>They do so for all who fight in the place of the main team.</summary>
    [Theory]
    [InlineData(T_AgilityOnly, 53, true)]
    [InlineData(T_AgilityOnly, -1, false)]
    [InlineData(T_Normal, 53, false)]
    public void SupportersHelpWhereTheMainTeamStaysAtHome(ActivityDungeon.Type admitted, int supporter, bool isSaid)
    {
        // The slots are static and have to be set before the window opens. The first three hold
        // the main team and the fourth the supporter, where -1 means nobody; the hint needs a
        // supporter as well as a stage for one role.
        UGUI_FormationMainUI.mInfos = [.. new[] { 50, 51, 52, supporter, -1, -1 }.Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = card })];
        Open(DAT_Normal, admitted);
        Assert.Equal(isSaid, Page.mSupportHint.IsActive);
    }

    /// <summary>
    /// The first three rows are one hero short of the required number, which is the nearest case
    /// that must still be refused. The last row sends nobody at all.
    /// </summary>
    [Theory]
    [InlineData(DAT_MineExploit, 2, "The Feeding Ground requires a team of 3 heroes.")]
    [InlineData(DAT_PvPBattleDeathMatch, 4, "You need at least 5 heroes in your team to participate. Please add more heroes to continue.")]
    [InlineData(DAT_HeroCraft_PVAI, 5, "A Defensive Lineup must consist of 6 heroes.")]
    [InlineData(DAT_ArenaDefence, 0, "Please select battle heroes!")]
    public void ATeamThatIsTooSmallIsRefused(DungeonArrayType mode, int members, string notice)
    {
        Open(mode);
        Choose([.. Enumerable.Range(1, members)]);
        Confirm();
        Assert.Contains(notice, game.Texts);
    }

    /// <summary>What the page of each mode says, and whether somebody must stand in the first place.</summary>
    [Theory]
    [InlineData(DAT_Normal, 3, "", "|The first one is yours to steer|||", true)]
    [InlineData(DAT_GuildDungeon, 3, "", "|The first one is yours to steer|||", true)]
    [InlineData(DAT_PvPBattle, 1, "", "||||", false)]
    [InlineData(DAT_PvPBattleDeathMatch, 5, "", "||||Choose your hero", true)]
    [InlineData(DAT_ArenaDefence, 6, "Save", "||||", false)]
    [InlineData(DAT_ArenaAttack, 3, "", "||||", false)]
    [InlineData(DAT_EndlessTower, 3, "", "|The first one is yours to steer|||", true)]
    [InlineData(DAT_EndlessTower_Continue, 3, "", "|The first one is yours to steer|||", true)]
    [InlineData(DAT_MineExploit, 3, "Hunt", "Hunt||||", false)]
    [InlineData(DAt_MineRobDefense, 3, "Save", "||||", false)]
    [InlineData(DAT_MineRobFight, 3, "", "|The first one is yours to steer|||", true)]
    [InlineData(DAT_FriendFight, 3, "", "||||", false)]
    [InlineData(DAT_HeroCraft_PVAI, 6, "", "||||", false)]
    public void EachModeHasItsPage(DungeonArrayType mode, int places, string button, string captions, bool needsLeader)
    {
        // The errands of the tower are built on this shared data, so it is filled before the
        // window opens. The other modes in the table get it too, which spares a special case.
        EndlessTowerData.Instance.onGetEndlessTowerCards([.. heroes]);
        Open(mode);
        Assert.Equal(mode, UGUI_DungeonArrayUI.dungeonArrayType);
        string[] shown = [.. new[] { Page.mTextFront, Page.mTextMid, Page.mTextBack, Page.mSmallTextFront, Page.mSmallTextMid }.Select(static label => label.Text)];
        Assert.Equal(
            (places, button, captions),
            (Page.mTeamCheckMemebers.Count(static p => p.Object.IsActive), Page.mFightTextBtn.Object.IsActive ? Page.mFightTextBtnText.Text : "", string.Join('|', shown)));
        // Leaves the first place empty whatever the mode: hero 5 takes it and is then sent away,
        // while hero 6 stands in the second place if there is one.
        Choose(5, 6);
        Page.TeamCheckMemeberClick(Page.mTeamCheckMemebers[0].Object);
        Confirm();
        Assert.Equal(needsLeader, game.Texts.Contains("The team is controlled by players and must be selected."));
    }

    /// <summary>
    /// An arenaIndex of 4 and a targetIndex of 2 come back in "ArenaAttack 4" and "StartPillage 2".
    /// The two requests of the tower name heroes by ID, the others by Index.
    /// </summary>
    [Theory]
    [InlineData(DAT_Normal, 3, "StartDungeon 1001005 50,51,52", "_LocalTeam_T_Normal.txt")]
    [InlineData(DAT_GuildDungeon, 3, "StartGuildDungeon 1001005 50,51,52", "_LocalTeam_T_Normal.txt")]
    [InlineData(DAT_ArenaDefence, 6, "SetArenaTeam 50,51,52,53,54,55")]
    [InlineData(DAT_ArenaAttack, 3, "ArenaAttack 4 50,51,52", "_LocalArenaTeam.txt")]
    [InlineData(DAT_EndlessTower, 3, "StartEndlessTowerDungeon 100001,100002,100003")]
    [InlineData(DAT_EndlessTower_Continue, 3, "EndlessTowerChangeMember  100001,100002,100003")]
    [InlineData(DAt_MineRobDefense, 3, "SetPillageDefenseCards 50,51,52")]
    [InlineData(DAT_MineRobFight, 3, "StartPillage 2 50,51,52", "_LocalMineRobFightTeam.txt")]
    [InlineData(DAT_FriendFight, 3, "ArenaAttack 4 50,51,52", "_LocalArenaTeam.txt")]
    [InlineData(DAT_HeroCraft_PVAI, 6, "SetHerocraftDefenseTeam 50,51,52,53,54,55")]
    public void EachModeSendsItsTeam(DungeonArrayType mode, int places, string request, string? file = null)
    {
        (Global.arenaIndex, UGUI_HuntingUI.targetIndex) = (4, 2);
        EndlessTowerData.Instance.onGetEndlessTowerCards([.. heroes]);
        Open(mode);
        // One hero more than there are places is pressed, so the count below also proves that the
        // last one is turned away.
        Choose([.. Enumerable.Range(1, places + 1)]);
        Assert.Equal(places, Page.mTeamCheckMemebers.Count(static p => p.GetAttachState()));
        Confirm();
        game.Until(() => game.Requests.Exists(r => RequestText.Of(r) == request));
        if (file is not null)
            Assert.Equal("|100001|100002|100003", PlayerFile.Read(file));
    }

    [Theory]
    [InlineData(DAT_PvPBattle, "2", "PvPBattleUI gets 51 of levels 22")]
    [InlineData(DAT_PvPBattleDeathMatch, "2,4,5,6,7", "PvPBattleUI gets 51,53,54,55,56 of levels 22,20,19,18,17")]
    public void TheLobbyGetsTheMainTeamUnlessThePlayerChangesIt(DungeonArrayType mode, string team, string handedOver)
    {
        // This window is a TestWindow, which writes down what it is handed, so Story can be
        // compared at the end.
        game.Open<TestWindow>("PvPBattleUI");
        game.Open<UGUI_DungeonArrayUI>("DungeonArrayUI", new UGUI_DungeonArrayUI.Arguments { Errand = Make(mode) });
        // The main team is told before the heroes themselves, so the page has to remember the
        // indexes until the cards arrive. They are heroes 2, 4, 5, 6, 7 and 8, of whom as many are
        // taken as the mode has places.
        SendMainTeam(51, 53, 54, 55, 56, 57);
        SendHeroes();
        game.Runtime.Advance(0.5);
        Assert.Equal(team, Team);
        Assert.Equal(team.Split(',').Length, Listed().Count(static c => c.GetCheckState()));
        // A main team that is told later must not replace the one that already stands there.
        SendMainTeam(60, 61, 62, 63, 64, 65);
        Assert.Equal(team, Team);
        Confirm();
        Assert.Contains(handedOver, TestWindow.Story);
    }

    [Fact]
    public void TheDefenceOfTheMineComesFromTheServer()
    {
        Open(DAt_MineRobDefense);
        Assert.Equal("0,0,0", Team);
        // The answer arrives after the window is open and fills the places in the order of its
        // cards: heroes[4] is hero 5 and heroes[1] is hero 2.
        game.Receive(new S2C_GetPillageDefenseCards { Cards = [heroes[4], heroes[1]] });
        Assert.Equal("5,2,0", Team);
        Assert.Equal(2, Listed().Count(static c => c.GetCheckState()));
        // Once the player has taken hero 5 out, the same answer must not bring it back.
        game.Click("three0");
        game.Receive(new S2C_GetPillageDefenseCards { Cards = [heroes[4], heroes[1]] });
        Assert.Equal("0,2,0", Team);
    }

    [Fact]
    public void HeroesOfTheTowerKeepTheirWounds()
    {
        foreach (var hero in heroes)
            hero.Life = hero.CurLife = 100;
        (heroes[0].CurLife, heroes[1].CurLife) = (0, 25);
        EndlessTowerData.Instance.onGetEndlessTowerCards([.. heroes]);
        Open(DAT_EndlessTower_Continue);
        // A life bar is shown for whoever has lost life: hero 1 has 0 of 100, hero 2 has 25 of 100
        // and hero 3 is whole.
        Assert.Equal([true, true, false], Listed().Take(3).Select(static c => c.mLifeBar!.Object.Parent!.IsActive));
        Assert.Equal(0.25f, Listed()[1].mLifeBar!.FillAmount);
        Assert.Equal([true, false, false], Listed().Take(3).Select(static c => c.mDeathState!.IsActive));
        // Hero 1 has no life left and can't be chosen, so hero 2 gets the first place.
        Choose(1, 2);
        Assert.Equal("2,0,0", Team);
    }

    [Fact]
    public void AnIncompleteTeamAttacksTheArenaOnlyWhenThePlayerSaysSo()
    {
        Open(DAT_ArenaAttack);
        Choose(1, 2);
        Confirm();
        var question = Message.Instance.Shown!.Box;
        Assert.Equal("Your battle formation has fewer than 3 heroes. Are you sure you want to continue?", question.szContent);
        question.callback!(false, false);
        // A "no" must leave nothing behind. The file is written when the question is answered with
        // "yes", together with the request.
        Assert.Null(PlayerFile.Read("_LocalArenaTeam.txt"));
        question.callback(true, false);
        game.UntilAsked<C2S_ArenaAttack>();
        Assert.Equal("|100001|100002", PlayerFile.Read("_LocalArenaTeam.txt"));
    }

    [Fact]
    public void WhoIsInAMineCannotHunt()
    {
        Open(DAT_MineExploit);
        // The answer names those who are free, not those at work: these four go without the mining
        // mark and the other heroes carry it. It replaces the full list that Open has given.
        game.Receive(new S2C_GetMineCards { Cards = [.. heroes.Take(4)] });
        game.Runtime.Advance(0.5);
        Assert.Equal(4, Listed().Count(static c => !c.mIsInTheMiningStateObj!.IsActive));
        Choose(2, 3, 4);
        Confirm();
        // No request is checked here, as the team is handed over through a static list of the
        // mine's window, and this window closes.
        Assert.Equal([51, 52, 53], UGUI_MineMainUI.curSelectCards.Select(static c => c.Index));
        Assert.Null(UIManager.Instance.getUI("DungeonArrayUI"));
    }

    private static UGUI_DungeonArray_HeroTipsGrid[] Listed() => [.. Page.mOwnCardGroup.Object.GetInChildren<UGUI_DungeonArray_HeroTipsGrid>()];

    /// <summary>
    /// The role in admitted matters to DAT_Normal alone. Both tower modes share one errand and
    /// differ in GoesOn, and the last arm takes whatever isn't named above it, here
    /// DAT_HeroCraft_PVAI.
    /// </summary>
    private static Errand Make(DungeonArrayType mode, ActivityDungeon.Type admitted = T_Normal) => mode switch
    {
        DAT_Normal => new CavernsErrand { Stage = Stage, Event = new() { Type = admitted } },
        DAT_GuildDungeon => new GuildBossErrand { Stage = Stage },
        DAT_PvPBattle => new LobbyErrand(),
        DAT_PvPBattleDeathMatch => new DeathMatchErrand(),
        DAT_ArenaDefence => new ArenaDefenceErrand(),
        DAT_ArenaAttack => new ArenaErrand(),
        DAT_EndlessTower or DAT_EndlessTower_Continue => new EndlessTowerErrand(EndlessTowerData.Instance) { GoesOn = mode == DAT_EndlessTower_Continue },
        DAT_MineExploit => new MineErrand(),
        DAt_MineRobDefense => new MineDefenceErrand(),
        DAT_MineRobFight => new PillageErrand(),
        DAT_FriendFight => new FriendFightErrand(),
        _ => new TournamentErrand(),
    };

    /// <summary>
    /// Brings the window to the state in which heroes can be pressed. The half second lets the list
    /// be built, so tests that need another order of messages open the window themselves.
    /// </summary>
    private void Open(DungeonArrayType mode, ActivityDungeon.Type admitted = T_Normal)
    {
        game.Open<UGUI_DungeonArrayUI>("DungeonArrayUI", new UGUI_DungeonArrayUI.Arguments { Errand = Make(mode, admitted) });
        SendHeroes();
        // Reports all heroes as free to hunt; a test that wants some of them at work sends its own
        // answer afterwards.
        if (mode == DAT_MineExploit)
            Page.onGetMineCards([.. heroes]);
        game.Runtime.Advance(0.5);
    }

    private void SendHeroes()
    {
        // The list goes out first and then a message with null in its place; the two are kept
        // together so that tests send both in this order.
        game.Receive(new S2C_GetCards { Cards = heroes });
        game.Receive(new S2C_GetCards { Cards = null });
    }

    private void SendMainTeam(params int[] cards) => game.Receive(new S2C_GetMainTeam
    {
        Infos = [.. cards.Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = card })],
    });

    /// <summary>
    /// Presses heroes by their number, one after another. A second press on the same hero takes it
    /// out again, and a hero whom the filter hides is passed over in silence, so a test has to show
    /// the right tab first.
    /// </summary>
    private void Choose(params int[] heroes)
    {
        foreach (var hero in heroes)
            Listed().SingleOrDefault(c => c.MyCard!.ID == 100000 + hero)?.mButtonObj!.Get<Engine.Button>()!.Press();
        game.Runtime.Advance();
    }

    /// <summary>
    /// The page has a button with a picture and one with text, and the mode decides which is
    /// active; the active one is pressed.
    /// </summary>
    private void Confirm()
    {
        (Page.mFightImgBtn.Object.IsActive ? Page.mFightImgBtn : Page.mFightTextBtn).Press();
        game.Runtime.Advance();
    }
}
