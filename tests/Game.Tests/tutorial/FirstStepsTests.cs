/*
 * Leads a new player through the tutorial in a headless client and checks which button is lit,
 * what stays open to them and which number Global.GuideStep has reached. Some tests play from the
 * sign-in. Others jump: they end the running part, change the player in the world, set or save a
 * step, and let setGuideData or a restart find out where to go on. Listen, Reach, Press and Click
 * carry them from button to button, and IsLit compares the words of the tip with the button. The
 * world outlives a client, so what was saved there is met again after a restart.
 */
using System.Text.RegularExpressions;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>A new player is led from the first words to battles, against the world.</summary>
public sealed class FirstStepsTests : IDisposable
{
    private readonly WorldHost world = TestWorld.Begin();
    /// <summary>
    /// Tests that restart dispose this one first and then put a new one here, while the world runs
    /// on and keeps the player.
    /// </summary>
    private HeadlessGame game;

    public FirstStepsTests()
    {
        // The world answers with the value it has stored. Waiting for that answer puts the setting
        // before the first sign-in, which Start does.
        Assert.Equal("new", world.Ask(static w => w.StartState = "new").Result);
        game = Start();
    }

    /// <summary>Gloves, leaves and shards, which are won on the way.</summary>
    private const string Finds = "8,0,1001021,1;8,5,30001,3;8,7,1001008,20";

    /// <summary>
    /// Empty when nothing is lit, so that a test can compare it with "" and needs no check for
    /// null.
    /// </summary>
    private static string Lit => GuideManager.Instance.GetMaskPanelButtons()?.Name ?? "";

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void EachStepLeadsToTheNextOne()
    {
        Listen("cardDrawBtn");
        Press("cardDrawBtn", "OnceJuniorButton");
        Click("OnceJuniorButton");
        game.UntilText("Winter Nessaro");
        game.Until(() => game.Texts.Contains("Press to go on"));
        Click("anywhere");
        Reach("closeBtn");
        Press("closeBtn", "Back-Button");

        // Another draw is the player's own wish, and so is one more.
        Click("OnceJuniorButton");
        // The second draw may end in a page that waits for a press, or go straight to its result.
        // Only the first case needs the extra click, so both are waited for.
        game.Until(() => Lit == "closeBtn" || game.Texts.Contains("Press to go on"));
        if (Lit != "closeBtn")
            Click("anywhere");
        Reach("closeBtn");
        // The button is lit, but the rest of the screen isn't covered, which is why the player
        // could draw again above.
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        Press("closeBtn", "Back-Button");
        Click("Back-Button");

        Listen("06_HeroFormation_Btn");
        Click("06_HeroFormation_Btn");
        Listen("1");
        Press("1", "100061");

        // Whoever only sends the first one to another place is still alone.
        Click("inUse");
        // Taking the only hero out of their place is confirmed with "okBtn". The guide then goes
        // back to the empty place "0" and to the same hero, instead of counting this as done.
        Press("okBtn", "0");
        Press("0", "100061");
        Press("100061", "closeButton");
        Click("closeButton");
        Assert.Equal(2, Global.GuideStep);

        Listen("StoryBtn");
        Press("StoryBtn", "1001001");

        // The way to the next stage stays below that one's portrait.
        Assert.Null(GuideManager.Instance.GetMaskPanelButtons()!.Parent!.Get<Canvas>());
        Press("1001001", "challengeBtn");
        Win();
        Assert.Equal(3, Global.GuideStep);

        Listen("1001002");
        Press("1001002", "challengeBtn");
        Win();
        Assert.Equal(4, Global.GuideStep);

        CloseLevelUp();
        Click("Back-Button");
        Listen("06_HeroFormation_Btn");
        Click("06_HeroFormation_Btn");
        Listen("equip0");
        Press("equip0", "ButtonPanel");
        Click("ButtonPanel");
        Listen("equip0");
        Press("equip0", "onceIntensify");
        Press("onceIntensify", "closeButton");
        // Two steps lie between this check and the one before: 4 is done when the gloves are put
        // on, and 5 when they are made stronger.
        Assert.Equal(6, Global.GuideStep);
        Press("closeButton", "closeButton");
        Click("closeButton");
        Listen("StoryBtn");
        Press("StoryBtn", "1001003");
        Press("1001003", "challengeBtn");
        Win();
        Assert.Equal(7, Global.GuideStep);

        Reach("Back-Button");
        Click("Back-Button");
        Listen("06_HeroFormation_Btn");
        Click("06_HeroFormation_Btn");
        Listen("infoBtn");
        Press("infoBtn", "evolution");
        Press("evolution", "materialBtn");
        Click("materialBtn");
        game.UntilText("Evolved");
        Press("ok", "closeButton");
        Assert.Equal(8, Global.GuideStep);
        // Closing the hero's page leads to the team, whose own button has the same name. The first
        // press leaves the page, and the next one leaves the team for the city.
        Press("closeButton", "closeButton");
        Press("closeButton", "StoryBtn");
        Press("StoryBtn", "1001004");
        Press("1001004", "challengeBtn");
        Win();

        CloseLevelUp();
        Listen("starReward0");
        Press("starReward0", "OK-Button");
        Assert.Equal(10, Global.GuideStep);
        Press("OK-Button", "Back-Button");
        Click("Back-Button");
        Listen("05_Hero_Btn");
        Press("05_Hero_Btn", "Hero_0");
        Click("Hero_0");
        game.UntilOpen("ContinuePage");
        Assert.Equal(11, Global.GuideStep);

        // He comes through the gate in no more time than his picture takes elsewhere.
        var page = UIManager.Instance.getUI<UGUI_ContinuePage>("ContinuePage")!;
        // After 3.1 seconds the hero's model, the scene behind it and the button to go on must all
        // be there at once.
        game.Runtime.Advance(3.1);
        Assert.Equal((true, true, true), (page.heroModleInUI.HeroObj.Exists(), Global.mMainCityDrawScene!.IsActive, page.mBtn.IsActive));
        Click("go");
        game.Until(static () => !Global.mMainCityDrawScene!.IsActive);

        Listen("100008");
        Press("100008", "ExpAddButton");
        Press("ExpAddButton", "smallBottle");
        Press("smallBottle", "source");
        Press("source", "risesAstral");
        Click("risesAstral");
        Assert.Equal(13, Global.GuideStep);
        game.UntilText("New star");
        Click("ok");
        Reach("closeButton");
        Press("closeButton", "closeButton");
        Click("closeButton");

        Listen("06_HeroFormation_Btn");
        Click("06_HeroFormation_Btn");
        Listen("2");
        Press("2", "100008");
        Press("100008", "closeButton");
        Press("closeButton", "StoryBtn");
        Click("StoryBtn");
        // 14 is the end of these steps: no part runs any more, and the darkness goes away shortly
        // after.
        Assert.Equal((14, null), (Global.GuideStep, GameUpdate.Instance.Get<GuideStepBase>()));
        game.Until(static () => !GuideUI.Instance!.mMaskPanel.Object.IsActive);
    }

    [Theory]
    [InlineData(0, "cardDrawBtn", "")]
    [InlineData(1, "06_HeroFormation_Btn", "9,100061")]
    [InlineData(1, "06_HeroFormation_Btn", "9,100061;9,100024")]
    public void WhoeverSkipsTheTeamHasOneAllTheSame(int step, string lit, string drawn)
    {
        // A player with progress needs a client that begins with it. So the heroes are granted and
        // the step is saved in the world first, and then the client is started again.
        if (step > 0)
        {
            game.Tell($"grant {drawn}");
            Save(step);
            game.Dispose();
            game = Start();
        }

        PassTalk(lit);

        // The world may tell the team later than the heroes.
        game.Until(static () => HeadlessGame.HasAllData && UGUI_FormationMainUI.mInfos is not null);
        UGUI_FormationMainUI.mInfos = null;

        // Whoever has skipped the first battle is asked all the same.
        game.Runtime.Single<Preferences>().Set("SkipKnown", 1);
        Click("skip");
        game.Click("okBtn");
        game.Runtime.Advance(1);
        // Asks the world for the team. The field was emptied above, so what is checked next
        // doesn't rest on what the client knew before the skip.
        GameUpdate.Instance.Client!.getMainTeam();
        game.Until(static () => UGUI_FormationMainUI.mInfos is [{ CardIndex: not -1 }, { CardIndex: not -1 }, ..]);
        // Everybody whom the player owns has a place. With "9,100061;9,100024" that makes three,
        // counting the hero they began with.
        Assert.Equal(ClientData.CardsData.Cards.Count, UGUI_FormationMainUI.mInfos!.Count(static slot => slot.CardIndex != -1));
        Assert.Equal((14, null), (Global.GuideStep, GameUpdate.Instance.Get<GuideStepBase>()));
        Assert.True(City.mCardDrawBtnHide.Object.IsActive && City.mHeroFormationBtnHide.Object.IsActive);

        // Nobody is led anywhere again.
        City.setGuideData();
        game.Runtime.Advance(1);
        Assert.Null(GameUpdate.Instance.Get<GuideStepBase>());

        // Whoever plays next has the same hands, and means the next "Skip".
        GameUpdate.Instance.DealLogout();
        game.EnterCity("Bob");
        PassTalk("cardDrawBtn");
        // No "okBtn" follows here: the question was answered before, so one press is enough to end
        // the part.
        game.Click("skip");
        Assert.False(GuideStepBase.Runs("GuideStep1"));
    }

    [Fact]
    public void ARestartGoesOnWithTheStepThatWasReached()
    {
        game.Tell("grant 9,100061");
        Save(1);
        game.Dispose();
        game = Start();
        // At the beginning the number counts the steps that are done, while the names of the parts
        // start at 1, so a saved 1 runs GuideStep2. Don't rely on that later on: at 13 it is
        // GuideStep13 that runs.
        Assert.Equal((true, false), (GuideStepBase.Runs("GuideStep2"), GuideStepBase.Runs("GuideStep1")));
        Listen("06_HeroFormation_Btn");

        // Another player has tutorials of their own.
        GameUpdate.Instance.DealLogout();
        Assert.False(GuideStepBase.Runs("GuideStep2"));
        game.EnterCity("Bob");
        Assert.True(GuideStepBase.Runs("GuideStep1"));
    }

    /// <summary>Only a talk that was cut off begins once more.</summary>
    [Fact]
    public void WhatWasReadIsNotSaidAgainInAnotherVisit()
    {
        game.Tell("grant 9,100061");
        game.Change("Ann", static state => state.Stars[1001001] = 7);
        Save(3);
        // The first visit only sees the talk begin and is then cut off by the next sign-out. The
        // second must therefore hear it again, and reads it to the end.
        foreach (var isRead in (ReadOnlySpan<bool>)[false, true])
        {
            Return();
            game.Until(static () => GuideUI.Instance!.mTalkPanel.IsActive);
            if (isRead)
                Listen("1001002");
        }

        // The third visit has to come to the stage without anybody reading for it, so Reach is
        // used here and not Listen.
        Return();
        Reach("1001002");

        // Whoever begins anew has read nothing, nor has another player of the same account, who comes from another world.
        foreach (var change in (ReadOnlySpan<Action>)[() => game.Tell("guide 3"), static () => PlayerFile.Write("_GuideRole.txt", "another")])
        {
            // The first change goes through the world, the second only through a file on this
            // machine. After either one the talk must come back. It is read to its end each time,
            // so the second change starts from a talk that was read.
            change();
            Return();
            game.Until(static () => GuideUI.Instance!.mTalkPanel.IsActive);
            Listen("1001002");
        }

        void Return()
        {
            ComeBack();
            Reach("StoryBtn");
            Click("StoryBtn");
        }
    }

    /// <summary>It may be before she calls, when she does, or when the player needs nobody to.</summary>
    [Theory]
    [InlineData(8, 7, true)]
    [InlineData(8, 8, false)]
    [InlineData(13, 7, false)]
    public void SkipSaysWhetherTamsinCallsOnceMore(int step, int level, bool calls)
    {
        End();
        game.Tell("grant 9,100061;9,100024");
        // Puts the second hero into the second place of the first formation. The third one,
        // 100024, is owned but has no place, which is the state that the skip question has to
        // speak about.
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        (Global.GuideStep, Global.player!.Level) = (step, level);
        City.setGuideData();
        // The window about the new level lies over the city and has to be gone before the lesson
        // can be read.
        CloseLevelUp();
        Listen(step == 13 ? "06_HeroFormation_Btn" : "StoryBtn");
        game.Click("skip");
        game.UntilText("You lose nothing by it.");
        Assert.Equal(calls, string.Join(' ', game.Texts).Contains("calls you once more", StringComparison.Ordinal));
    }

    [Fact]
    public void WhoeverWantsNoThirdHeroIsNotCalledInAnotherVisitEither()
    {
        End();
        Global.GuideKey = "Ann";
        game.Tell("grant 9,100061;9,100024");
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        Save(14);
        // Though 14 was saved, a hero without a place in the team leads back to 13.
        Assert.Equal(13, Reached());
        GuideUI.Instance!.AskForSkip(true, false);
        // The skip is remembered across the sign-out, so the same hero no longer calls the player
        // back.
        Assert.Equal(14, Reached());
        game.Tell("guide 14");
        // Setting the step through the world wipes out that refusal, even though the number is the
        // same 14. The hero without a place counts again.
        Assert.Equal(13, Reached());

        int Reached()
        {
            ComeBack();
            game.Until(static () => HeadlessGame.HasAllData && UGUI_FormationMainUI.mInfos is not null);
            City.setGuideData();
            return Global.GuideStep;
        }
    }

    /// <summary>The first hero is too young for it, or the second one is, too.</summary>
    [Theory]
    [InlineData(2, "1 infoBtn evolution materialBtn")]
    [InlineData(1, "closeButton StoryBtn")]
    public void OnlyHeroesWhoCanEvolveAreToldTo(int level, string lit)
    {
        End();
        game.Tell($"grant 9,100061;{Finds}");
        // The first hero keeps their level, and only the second one's differs. At 2 the way leads
        // to that hero, in place "1"; at 1 nobody can evolve, and it leads out of the team and on
        // to the battles.
        game.Change("Ann", state => (state.Formations[0][1], state.Cards[1].Level) = (state.Cards[1].Index, level));
        Save(7);
        City.setGuideData();
        foreach (var button in lit.Split(' ').Prepend("06_HeroFormation_Btn"))
        {
            Listen(button);
            Click(button);
        }
    }

    [Fact]
    public void WhoeverSkipsOneStepIsSparedAllOthers()
    {
        game.Tell($"grant 9,100061;9,100008;{Finds}");
        ClientData.CardsData.getCards(getServerData: true);
        // The hero from the beginning and the two granted ones. The client has to know all three
        // before the parts are begun, since setGuideData chooses by what the player owns.
        game.Until(static () => ClientData.CardsData.Cards.Count == 3);

        // The last one first: whoever skips the first ones has a whole team, and nobody to put into it.
        End();
        for (var step = 13; step >= 0; step--)
        {
            Global.GuideStep = step;
            City.setGuideData();
            Assert.NotNull(GameUpdate.Instance.Get<GuideStepBase>());
            // Each step that is skipped must be told exactly once, so the index of the queue goes
            // up by one, from whichever step the skip jumps to 14.
            var told = Events();
            GuideUI.Instance!.AskForSkip(true, false);
            Assert.Equal(told + 1, Events());
            game.Until(static () => !GuideStepBase.Runs("GuidePartner"));
            Assert.Equal((14, null, false), (Global.GuideStep, GameUpdate.Instance.Get<GuideStepBase>(), GuideUI.Instance!.mMaskPanel.Object.IsActive));
        }

        // What was reached is told already, and the next step hasn't begun.
        Global.GuideStep = 0;
        City.setGuideData();
        // Completing the step tells of it before the skip comes. The skip must then leave the
        // index where it is, or the same step would be counted twice.
        GuideStepBase.TryComplete("GuideStep1.setStep");
        var reached = Events();
        GuideUI.Instance!.AskForSkip(true, false);
        Assert.Equal(reached, Events());
        game.Until(static () => !GuideStepBase.Runs("GuidePartner"));

        // On the map, "Skip" stands beside what later lessons invite to as well.
        Global.GuideStep = 18;
        // 18 is beyond the end of these steps. Finishing them must not pull the number back to 14.
        FirstSteps.Finish();
        Assert.Equal(18, Global.GuideStep);

        // Only differences between two readings are used, so it doesn't matter what has been told
        // before.
        int Events() => game.Runtime.Single<Preferences>().Int("Analytics_Queue_Index");
    }

    [Fact]
    public void ALostConnectionInterruptsNothing()
    {
        Listen("cardDrawBtn");
        Press("cardDrawBtn", "OnceJuniorButton");
        game.Order("drop");
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        // The page was already open when the connection broke. The same button must still draw a
        // hero afterwards, without a way back through the city.
        Click("OnceJuniorButton");
        game.UntilText("Winter Nessaro");
    }

    [Theory]
    [InlineData(1, 2, false, true)]
    [InlineData(3, 2, true, true)]
    [InlineData(1000, 1, false, true)]
    [InlineData(0, 1, true, false)]
    public void WhoeverKnowsTheGameIsNotTaught(int step, int level, bool isTaught, bool canDraw)
    {
        End();
        (Global.GuideStep, Global.player!.Level) = (step, level);
        // Level and step decide together. At level 2 somebody at step 1 is left alone while
        // somebody at step 3 is taught, and only the newcomer at step 0 doesn't see the button for
        // drawing yet.
        City.setGuideData();
        Assert.Equal((isTaught, canDraw), (GameUpdate.Instance.Get<GuideStepBase>() is not null, City.mCardDrawBtnHide.Object.IsActive));
        End();
        // With the guide switched off, each row must end the same way: nobody is taught, and the
        // button for drawing is there even for the newcomer.
        Global.OpenGuide = false;
        City.setGuideData();
        Assert.Equal((false, true), (GameUpdate.Instance.Get<GuideStepBase>() is not null, City.mCardDrawBtnHide.Object.IsActive));
    }

    /// <summary>It happens, and nothing is dark any more when the way goes on.</summary>
    [Theory]
    [InlineData(2, "StoryBtn", "05_Hero_Btn", "HeroListingUI", "StoryBtn")]
    [InlineData(2, "StoryBtn 1001001 challengeBtn", "formationBtn", "FormationFightUI", "challengeBtn")]
    [InlineData(4, "06_HeroFormation_Btn", "StoryBtn", "DungeonSceneUI", "06_HeroFormation_Btn")]
    [InlineData(4, "06_HeroFormation_Btn equip0", "2", "HeroSetFormationUI", "06_HeroFormation_Btn")]
    [InlineData(5, "06_HeroFormation_Btn equip0", "closeButton", "MainUI", "06_HeroFormation_Btn")]
    [InlineData(5, "06_HeroFormation_Btn", "07_EquipBag_Btn", "HeroEquipBagUI", "06_HeroFormation_Btn")]
    [InlineData(7, "06_HeroFormation_Btn infoBtn evolution", "closeButton", "FormationMainUI", "infoBtn")]
    [InlineData(7, "06_HeroFormation_Btn infoBtn", "closeButton", "MainUI", "06_HeroFormation_Btn")]
    [InlineData(7, "06_HeroFormation_Btn infoBtn evolution", "skill", "HeroDetailInfoUI", "evolution")]
    [InlineData(11, "05_Hero_Btn 100008 ExpAddButton", "closeButton", "HeroListingUI", "100008")]
    [InlineData(12, "05_Hero_Btn 100008 source", "closeButton", "HeroListingUI", "100008")]
    [InlineData(13, "06_HeroFormation_Btn 2", "closeButton", "MainUI", "06_HeroFormation_Btn")]
    public void WhoeverHasAPartnerMayPressAnythingElse(int step, string lit, string pressed, string window, string next)
    {
        game.Tell($"grant 9,100061;9,100008;{Finds}");
        // The second hero gets a place, so the player has a partner, and the first one gets a
        // level at which they can evolve, which the rows for step 7 need.
        game.Change("Ann", static state => (state.Formations[0][1], state.Cards[0].Level) = (state.Cards[1].Index, 2));
        Save(step);
        game.Dispose();
        game = Start();
        var way = lit.Split(' ');
        // All buttons but the last one are pressed as the guide wants it. The last is only waited
        // for, and something else is pressed in its stead.
        foreach (var button in way[..^1])
        {
            Listen(button);
            Click(button);
        }

        Listen(way[^1]);
        PressInTheDark(pressed);
        game.UntilOpen(window);

        // They go back to the city, if nothing is lit before.
        var input = game.Runtime.Single<Input>();
        // Up to four rounds. Each one waits until the right button is lit or more than 400 checks
        // have passed, and then goes one window back with Escape. In the city there is nowhere
        // further back, so such a round only waits.
        for (var ways = 4; Lit != next && ways > 0; ways--)
        {
            var frames = 0;
            game.Until(() => Lit == next || ++frames > 400);
            if (Lit == next || UIManager.Instance.getUI("MainUI") is not null)
                continue;
            input.Press(Key.Escape);
            game.Runtime.Advance(0.2);
            input.Release(Key.Escape);
        }

        // The way is shown again, but this time the screen stays bright: somebody who went
        // elsewhere once is not held a second time.
        Assert.Equal((next, false), (Lit, GuideUI.Instance!.mMaskPanel.Object.IsActive));
    }

    /// <summary>They look around in the city between two steps.</summary>
    [Fact]
    public void WhoeverLeavesTheirHeroesIsLedToTheSameOneAgain()
    {
        game.Tell($"grant 9,100061;9,100008;{Finds}");
        Save(12);
        game.Dispose();
        game = Start();
        Listen("05_Hero_Btn");
        Press("05_Hero_Btn", "100008");
        // Leaves the list through the window's own method instead of through a lit button, as a
        // player does who turns back on their own.
        UIManager.Instance.getUI<UGUI_HeroListingUI>("HeroListingUI")!.Back();
        Reach("05_Hero_Btn");
        Press("05_Hero_Btn", "100008");
    }

    [Fact]
    public void WhatPlayersHaveDoneByThemselvesIsBehindThem()
    {
        End();
        game.Tell($"grant 9,100061;9,100008;{Finds}");
        (int Step, Action<PlayerState> Deed)[] deeds =
        [
            (4, static state => (state.Cards[0].Equipments[0].Equiped, state.Cards[0].Equipments[0].item) = (true, state.Cards[0].Equipments[1].item)),
            (5, static state => state.Cards[0].Equipments[1].item!.EnchantLevel++),
            (7, static state => state.Cards[0].Quality++),
            (11, static state => state.Cards[2].Level++),
            (12, static state => state.Cards[2].Star++),
        ];
        // The steps below are judged by what the client knows of heroes, items and the collection,
        // so all of that has to have arrived.
        game.Until(static () => HeadlessGame.HasAllData && ClientData.handbookData.GetHandbook() is not null);
        foreach (var (step, deed) in deeds)
        {
            // Before the deed the step stays, and after it the same call goes one further. For
            // example, 7 remains 7 until the first hero's quality rises, and then becomes 8. The
            // deeds add up, as nothing is taken back between the rounds.
            Assert.Equal(step, Reached());
            game.Change("Ann", deed);
            Assert.Equal(step + 1, Reached());

            // Sets the number anew each time, so the result depends only on what the player has
            // and has done. The part that began is ended before the number is read, and so can't
            // disturb the next round.
            int Reached()
            {
                Global.GuideStep = step;
                City.setGuideData();
                game.Runtime.Advance(0.1);

                // Nobody is waiting to be called.
                Assert.DoesNotContain(game.Texts, static text => text.Contains("combine"));
                End();
                return Global.GuideStep;
            }
        }

        // Nor does a part lead there that has nothing to show itself.
        Global.GuideStep = 10;
        // From 10 the call runs on past 11 and 12, whose deeds were done in the loop, and stops at
        // 13, where the third hero still has to join the team.
        City.setGuideData();
        Assert.Equal((13, true), (Global.GuideStep, GuideStepBase.Runs("GuideStep13")));
    }

    /// <summary>Whoever has sold the gloves has none to put on, and none to make stronger. Without potions and shards, the last hero goes straight into the team.</summary>
    [Theory]
    [InlineData(4, 6)]
    [InlineData(7, 8)]
    [InlineData(11, 13)]
    public void WhatAPartIsAboutMayBeGone(int step, int next)
    {
        End();
        game.Tell("grant 9,100061;9,100008;8,5,30001,2");
        // Takes the potions away. The grant above has no gloves and no shards either, and only two
        // leaves where Finds has three.
        game.Change("Ann", static state => state.Items.RemoveAll(static item => item.ItemType == Item.Type.T_Experience));
        Global.GuideStep = step;
        City.setGuideData();
        // A single call may pass over several parts: without gloves it goes from 4 past 5 to 6,
        // and without potions and shards from 11 past 12 to 13.
        Assert.Equal(next, Global.GuideStep);
    }

    /// <summary>That is known only after a part has begun.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void WhoeverHasSoldTheGlovesIsLedPastTheirSlot(int step)
    {
        game.Tell("grant 9,100061");
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        Save(step);
        game.Dispose();
        game = Start();
        // The part has already begun and sends the player to the team. Only there does it turn out
        // that there is nothing to put on, so the way out is lit instead of the slot.
        Listen("06_HeroFormation_Btn");
        Click("06_HeroFormation_Btn");
        Listen("closeButton");
        Click("closeButton");
        Listen("StoryBtn");
        Assert.Equal(6, Global.GuideStep);
    }

    /// <summary>That, too, is known only after the part has begun.</summary>
    [Fact]
    public void WhoeverHasFilledTheTeamIsNotSentThereInAnotherVisit()
    {
        End();
        game.Tell("grant 9,100061;9,100008");
        game.Change("Ann", static state => (state.Formations[0][1], state.Formations[0][2]) = (state.Cards[1].Index, state.Cards[2].Index));
        Save(13);
        game.Dispose();
        game = Start();
        // Whether the third place is taken is known only once the team has come from the world.
        // The second that follows gives the part time to find out and to end itself.
        game.Until(static () => UGUI_FormationMainUI.mInfos is not null);
        game.Runtime.Advance(1);
        Assert.Equal((14, ""), (Global.GuideStep, Lit));
    }

    /// <summary>If they can pay for it.</summary>
    [Theory]
    [InlineData(40, "onceIntensify")]
    [InlineData(39, "closeButton")]
    public void WhoeverWearsTheGlovesHasThemMadeStronger(int gold, string lit)
    {
        GiveGlovesToTheSecond(isInTeam: true);
        Press("06_HeroFormation_Btn", "1");
        Press("1", "equip0");
        // The price is 40, so 39 is one short. The gold is set just before the piece is pressed,
        // and the guide then points at the way out instead of at a button that the player can't
        // pay for.
        Global.player!.Gold = gold;
        Press("equip0", lit);
    }

    /// <summary>They are handed over first.</summary>
    [Fact]
    public void WhoeverWearsTheGlovesMayHaveLeftTheTeam()
    {
        // The gloves sit on a hero outside the team, so the slot of the one inside is empty. The
        // first press asks whether to hand them over, and only the second one opens the page where
        // they are made stronger.
        GiveGlovesToTheSecond(isInTeam: false);
        Press("06_HeroFormation_Btn", "equip0");
        game.UntilText("Press this slot to put on those gloves.");
        Click("equip0");
        game.UntilText("Hand it over");
        game.Click("okBtn");
        game.UntilText("Press this piece again.");
        Press("equip0", "onceIntensify");
    }

    /// <summary>What a new level brings to the city waits there, while the player stays where they are.</summary>
    [Fact]
    public void ANewLevelInvitesToTheCity()
    {
        End();
        GuideUI.Instance!.ClearAll();
        // At 14 the first steps are over, so whatever is marked from here on comes from the new
        // level.
        Save(14);
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.UntilOpen("DungeonSceneUI");
        game.Tell("level 8");
        CloseLevelUp();
        game.Until(static () => IsLessonMarked);
        game.Runtime.Advance(1);
        // The map only marks the way. No button is lit there, so nobody is pulled out of what they
        // are doing, and the lesson itself begins in the city.
        Assert.Equal("", Lit);
        Click("Back-Button");
        Listen("DailyAchieve_Btn");
    }

    /// <summary>Two heroes lose in the middle of the first chapter. The map points at the way to a third one, and holds nobody.</summary>
    [Theory]
    [InlineData("8,7,1001008,30", 10, "05_Hero_Btn")]
    [InlineData("9,100024", 13, "06_HeroFormation_Btn")]
    public void WhoeverHasSkippedTheStepsStillFindsAThirdHero(string rewards, int step, string lit)
    {
        End();
        game.Tell("grant 9,100061");
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        GuideUI.Instance!.ClearAll();
        Global.GuideStep = 14;
        GameUpdate.Instance.Client!.getMainTeam();
        // The pattern asks for a hero in the second place and leaves the rest of the list open.
        // The map is opened only after the client knows that two have a place.
        game.Until(static () => UGUI_FormationMainUI.mInfos is [_, { CardIndex: not -1 }, ..]);
        UIManager.Instance.CloseAllUI();
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.UntilText("The Broken Gate");
        game.Runtime.Advance(1);
        // Two heroes, and nothing yet that would bring a third: the map lights nothing and the
        // step stays at the end.
        Assert.Equal((14, ""), (Global.GuideStep, Lit));

        game.Tell($"grant {rewards}");
        game.Change("Ann", static _ => { });
        OpenMap(isAfterBattle: true);
        Reach("Back-Button");
        // The step goes back to where the third hero is won or gets a place: 10 for shards, 13 for
        // a hero who is there already. The mask stays off, so the player may battle on.
        Assert.Equal((step, false), (Global.GuideStep, GuideUI.Instance!.mMaskPanel.Object.IsActive));
        Click("Back-Button");
        Listen(lit);
    }

    /// <summary>Whoever comes from there wants a battle.</summary>
    [Fact]
    public void TheWayBackSaysWhatForAfterEachBattle()
    {
        End();
        game.Tell($"grant 9,100061;{Finds}");
        game.Change("Ann", static state => state.Stars[1001001] = state.Stars[1001002] = 7);
        GuideUI.Instance!.ClearAll();
        Save(4);
        OpenMap(isAfterBattle: false);
        game.Runtime.Advance(1);
        // Without a battle before it, the map lights no button and only lets the way back shine.
        Assert.Equal(("", true), (Lit, Shines()));
        foreach (var isAgain in (ReadOnlySpan<bool>)[true, false])
        {
            UIManager.Instance.CloseAllUI();
            // With true the next try is offered at once and has to be closed before the map can be
            // seen. With false the map comes straight away. The way back must say the same after
            // both.
            new StageErrand { Stage = 1001002 }.Return(isAgain);
            if (isAgain)
                Click("closeBtn");
            Reach("Back-Button");
            Assert.Equal(("You have won a pair of gloves to put on.\nBack to city", false), (GuideUI.Instance!.mTipsText.Text, Shines()));
        }

        // Whoever has only looked at the shop is told again.
        Click("starShopBtn");
        game.UntilOpen("StarOrLevelShop");
        UIManager.Instance.getUI<StarOrLevelShopAndRankUI>("StarOrLevelShop")!.onClickExcitUI();
        Reach("Back-Button");

        static bool Shines() => UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")!.mShine.IsActive;
    }

    /// <summary>They evolve a hero later than others, who go on to that stage then.</summary>
    [Fact]
    public void NobodyIsLedToAStageThatTheyHaveWon()
    {
        End();
        game.Tell("grant 9,100061");
        game.Change("Ann", static state => state.Stars[1001001] = state.Stars[1001002] = state.Stars[1001003] = state.Stars[1001004] = 7);
        Save(8);
        // The name holds a part and a point within it, so the test enters the part there and needs
        // none of the steps before.
        GuideStepBase.Begin("GuideStep8.TryCompleteStep1");
        Reach("StoryBtn");
        Click("StoryBtn");
        // The part would lead to stage 1001004, but its stars are there already. So the reward for
        // the stars is lit, which comes after that battle.
        Listen("starReward0");
    }

    /// <summary>The map isn't there while the shop tells of the new level.</summary>
    [Fact]
    public void ANewLevelInTheStarShopInvitesToTheCityToo()
    {
        End();
        GuideUI.Instance!.ClearAll();
        Save(14);
        game.Tell("level 3");
        CloseLevelUp();
        OpenMap(isAfterBattle: false);
        game.Runtime.Advance(1);
        // Level 3 brings no lesson, so the mark seen at the end must come from level 8, which is
        // reached while the shop is open.
        Assert.False(IsLessonMarked);
        Click("starShopBtn");
        game.UntilOpen("StarOrLevelShop");
        game.Tell("level 8");
        CloseLevelUp();
        UIManager.Instance.getUI<StarOrLevelShopAndRankUI>("StarOrLevelShop")!.onClickExcitUI();
        game.Until(static () => IsLessonMarked);
    }

    /// <summary>What a hero gained lies above the way back that a lesson lights, and takes the keys.</summary>
    [Fact]
    public void EscapeReadsWhatAHeroGainedBeforeItLeavesThem()
    {
        End();
        Save(8);
        City.LeadTo(new ShownHero(ClientData.CardsData.Cards[0]));
        game.UntilOpen("HeroDetailInfoUI");
        GuideStepBase.Begin("GuideStep7.ShowWayBack");
        Reach("closeButton");
        var window = UIManager.Instance.getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")!;
        // Called directly, so that the result lies over the page while the button below it is
        // already lit. The numbers on it don't matter here.
        window.heroGrowNormal.HeroEvolution(new Card.AttrChangeInfo());
        game.Runtime.Advance(1);
        var input = game.Runtime.Single<Input>();
        input.Press(Key.Escape);
        game.Runtime.Advance(0.1);
        input.Release(Key.Escape);
        Reach("closeButton");
        // Escape has closed only what lay on top. The hero's page is still open, and its way back
        // is lit again.
        Assert.Equal((false, true), (window.heroGrowNormal.Object.IsActive, window.Object.IsActive));
    }

    /// <summary>Those parts wait until somebody has joined the first two.</summary>
    [Theory]
    [InlineData("9,100061", 14, "")]
    [InlineData("9,100061;9,100024", 11, "100024")]
    public void NobodyIsTaughtAboutAHeroWhomTheyDoNotHave(string heroes, int step, string lit)
    {
        game.Tell($"grant {heroes};8,6,1001001,1");
        Save(11);
        game.Dispose();
        game = Start();
        game.Until(static () => HeadlessGame.HasAllData && UGUI_FormationMainUI.mInfos is not null);
        City.setGuideData();
        Assert.Equal(step, Global.GuideStep);
        // The row with only two heroes ends here: the saved 11 has become 14, and no part runs.
        if (lit.Length == 0)
        {
            Assert.Equal(("", null), (Lit, GameUpdate.Instance.Get<GuideStepBase>()));
            return;
        }

        Listen("05_Hero_Btn");
        Press("05_Hero_Btn", lit);

        // Only one who came for shards has some left for a star.
        Press(lit, "ExpAddButton");
        Press("ExpAddButton", "smallBottle");
        // One potion was granted and no shards. So after the potion the way out is lit, where
        // somebody with shards would be led to "source".
        Press("smallBottle", "closeButton");
        Click("closeButton");
        game.Until(static () => UIManager.Instance.getUI("HeroDetailInfoUI") is null);
        game.Runtime.Advance(1);
        Assert.Equal("closeButton", Lit);
    }

    /// <summary>A press that is refused there has taught them nothing.</summary>
    [Fact]
    public void WhoeverLooksAtAnotherHeroIsLedBackToTheNewcomer()
    {
        LookAtAnother(isFull: true);
        Assert.EndsWith("can drink a potion and catch up.", GuideUI.Instance!.mTipsText.Text);
        Click("ExpAddButton");
        Click("smallBottle");
        game.UntilText("Hero experience is full until your own level rises");
        // The potion was refused, so the step stays at 11 and the light stays on the way out.
        // Turning the page to the newcomer brings the lesson back.
        Assert.Equal((11, "closeButton"), (Global.GuideStep, Lit));
        Press("before", "ExpAddButton");
        Press("next", "closeButton");

        // Nobody is pointed at potions that are out of sight.
        Click("ExpAddButton");
        // The second press hides the potions again. Back at the newcomer, the guide must therefore
        // start with the button that shows them, not with "smallBottle".
        Click("ExpAddButton");
        Press("before", "ExpAddButton");
        Press("next", "closeButton");
        Press("closeButton", "100008");
        Press("100008", "ExpAddButton");
        Press("ExpAddButton", "smallBottle");
        Press("smallBottle", "source");

        // The page turns to somebody else, and back.
        Press("next", "closeButton");
        Press("before", "source");
        Press("next", "closeButton");
        Click("source");
        Click("risesAstral");
        game.UntilText("Not enough hero shards");
        // As with the potion, a star that is refused for want of shards leaves the step at 12.
        Assert.Equal((12, "closeButton"), (Global.GuideStep, Lit));
        Press("closeButton", "100008");

        // The collection has nothing for them either.
        Press("Hero_0", "closeButton");
        Press("closeButton", "100008");
        Press("100008", "source");
    }

    /// <summary>It brings that hero no level, but fills their bar.</summary>
    [Fact]
    public void WhoeverGivesAnotherHeroAPotionHasLearntIt()
    {
        LookAtAnother(isFull: false);
        Click("ExpAddButton");
        Click("smallBottle");
        // The step counts although the potion went to somebody else, since this hero's bar had
        // room for it. The next lesson is then about the newcomer's star.
        game.Until(static () => Global.GuideStep == 12);
        Reach("closeButton");
        Assert.EndsWith("can earn another star.", GuideUI.Instance!.mTipsText.Text);
    }

    [Fact]
    public void WhoeverLosesWithAnEmptyPlaceFillsItBeforeTheNextTry()
    {
        End();
        game.Tell("grant 9,100061;9,100024");
        // The second hero has a place, while 100024 is owned and has none. So one place in the
        // team is empty that could be filled.
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        GameUpdate.Instance.Client!.getMainTeam();
        GuideUI.Instance!.ClearAll();
        Save(2);
        OpenMap(isAfterBattle: false);
        Reach("1001001");
        Press("1001001", "challengeBtn");
        Click("challengeBtn");
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        // The condition does the work as well: each time it is asked, it kills those of the
        // player's side who are still alive, until the button of the lost battle is lit. The copy
        // lets them fall while the loop goes on.
        game.Until(static () =>
        {
            foreach (var hero in ActorManager.Instance.GetAllActors().Values.Where(static unit => unit is { mIsAlive: true, mType: ActorType.AT_Self or ActorType.AT_Friend }).ToArray())
                DungeonStage.Kill(hero);
            return Lit == "fightLoseCycleBtn";
        });
        game.Click("fightLoseCycleBtn");
        // Instead of "challengeBtn", the button for the team is lit, because somebody without a
        // place could help.
        Reach("formationBtn");
        Click("formationBtn");
        game.UntilOpen("FormationFightUI");
    }

    [Fact]
    public void WhoeverFillsTheTeamJustBeforeABattleIsLeftAlone()
    {
        End();
        game.Tell("grant 9,100061;9,100024");
        game.Change("Ann", static state => state.Formations[0][1] = state.Cards[1].Index);
        Save(13);
        GuideStepBase.Begin("GuideStep13.TryCompleteStep1");
        UIManager.Instance.CloseAllUI();
        UIManager.Instance.Open(new UGUI_FormationFightUI.Arguments());
        game.UntilOpen("FormationFightUI");
        var places = UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI")!.mheros;
        game.Until(() => places[1].MyCard is not null);
        // Clicks a place on the canvas, as the empty place is not found by a name here. It must be
        // the third one, which the wait for places[2] confirms.
        game.Click(-110, 40);
        Reach("100024");
        Click("100024");
        game.Until(() => places[2].MyCard is not null);
        // The part had begun in the usual way but was completed in this window. It has to end
        // there and light nothing in front of the battle.
        Assert.Equal(("", null), (Lit, GameUpdate.Instance.Get<GuideStepBase>()));
    }

    /// <summary>The first steps wait meanwhile. Nobody is sent to the shop afterwards, or told once more what stages are.</summary>
    [Fact]
    public void WhatPlayersFindOrReadOnTheirOwnWayIsKnownToThem()
    {
        End();
        game.Tell("grant 9,100061");
        GuideUI.Instance!.ClearAll();
        Save(2);
        OpenMap(isAfterBattle: false);
        Reach("1001001");
        Assert.StartsWith("You can battle with your team in stages", GuideUI.Instance!.mTipsText.Text);
        Assert.False(Global.GuideStarShop);
        PressInTheDark("starShopBtn");
        game.UntilOpen("StarOrLevelShop");
        // Opening the shop is enough to set this, though the guide pointed elsewhere and the
        // player came through the dark.
        Assert.True(Global.GuideStarShop);
        UIManager.Instance.getUI<StarOrLevelShopAndRankUI>("StarOrLevelShop")!.onClickExcitUI();
        Reach("1001001");
        Press("1001001", "challengeBtn");
        // The tip about the aims comes next. What was said about stages before the visit to the
        // shop isn't said again.
        Assert.Equal("Each of the three aims on the left earns a star.", GuideUI.Instance!.mTipsText.Text);
    }

    /// <summary>On the way from the map to the city.</summary>
    private static bool IsLessonMarked => UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI") is { mLessonDot.Object.IsActive: true };

    /// <summary>
    /// To be used only while the city is open, since the window is fetched anew each time and would
    /// be null elsewhere.
    /// </summary>
    private static UGUI_MainUI City => UIManager.Instance.getUI<UGUI_MainUI>("MainUI")!;

    /// <summary>
    /// Moves the gloves out of the bag onto the second hero, so they don't exist twice. Without a
    /// place in the team that hero still wears them, which is what one of the tests needs. Ends in
    /// the city with the way to the team lit.
    /// </summary>
    private void GiveGlovesToTheSecond(bool isInTeam)
    {
        End();
        game.Tell($"grant 9,100061;{Finds}");
        game.Change("Ann", state =>
        {
            if (isInTeam)
                state.Formations[0][1] = state.Cards[1].Index;
            var gloves = state.Items.Find(static item => item.ItemType == Item.Type.T_MainWeapon)!;
            state.Items.Remove(gloves);
            (state.Cards[1].Equipments[0].Equiped, state.Cards[1].Equipments[0].item) = (true, gloves);
        });
        Save(5);
        City.setGuideData();
        Reach("06_HeroFormation_Btn");
    }

    /// <summary>Somebody who is as old as the player, while a potion is to be given to the newcomer.</summary>
    private void LookAtAnother(bool isFull)
    {
        End();
        game.Tell("level 2", "grant 9,100061;9,100008;8,7,1001008,20;8,6,1001001,5");
        game.Change("Ann", state =>
        {
            // The first two heroes reach level 2, like the player, and the newcomer stays behind.
            // A full bar makes a potion useless to those two, while 0 leaves room for one.
            foreach (var grown in state.Cards.Take(2))
                (grown.Level, grown.Experience) = (2, isFull ? grown.MaxExperience : 0);
        });
        // The new level opens a window of its own, which has to be gone before the list of heroes
        // is opened.
        CloseLevelUp();
        Save(11);
        UIManager.Instance.CloseAllUI();
        UIManager.Instance.OpenUIAsync("HeroListingUI");
        game.UntilOpen("HeroListingUI");
        GuideStepBase.Begin("GuideStep11.TryCompleteStep1");
        Reach("100008");
        PressInTheDark("100061");
        Reach("closeButton");
    }

    private void OpenMap(bool isAfterBattle)
    {
        UIManager.Instance.CloseAllUI();
        // The flag is static and must be set before the window opens. It is set on each call, so
        // no value is left over from an earlier map.
        UGUI_DungeonSceneUI.isAfterBattle = isAfterBattle;
        UIManager.Instance.Open(new UGUI_DungeonSceneUI.Arguments());
        game.UntilText("The Broken Gate");
    }

    private static void End() => GameUpdate.Instance.clearGuide();

    /// <summary>Signs out, and in again as somebody for whom this machine keeps files.</summary>
    private void ComeBack()
    {
        GameUpdate.Instance.DealLogout();
        Global.GuideKey = "Ann";
        game.EnterCity();
    }

    private void Save(int step)
    {
        Global.GuideStep = step;
        GuideData.Instance.SaveGuideData();
        // Saving only sends the step. Without waiting until a resident of the world has it, a test
        // that disposes the client next could lose it. An empty list counts as 0 here, so for step
        // 0 this wait would prove nothing.
        game.Until(() => world.Ask(w => w.Residents.Any(player => player.State.Guide.FirstOrDefault() == step)).Result);
    }

    /// <summary>
    /// The client before it must be disposed first. The field is set here as well as returned, so
    /// the constructor and the tests that restart can both assign the result.
    /// </summary>
    private HeadlessGame Start()
    {
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI");
        game.EnterCity();
        return game;
    }

    /// <summary>Skips what is said. Nobody asks, and there is no other talk before something is to be pressed.</summary>
    private void PassTalk(string button)
    {
        game.Until(static () => GuideUI.Instance?.mTalkPanel.IsActive == true);
        game.Click("skip");
        Reach(button);
    }

    /// <summary>Reads all that is said until a button is lit.</summary>
    private void Listen(string button)
    {
        game.Listen(() => IsLit(button));
        LitPlace.Check(game.Runtime);
    }

    /// <summary>
    /// Only waits and doesn't read on, unlike Listen. Use it where no talk is expected before the
    /// button.
    /// </summary>
    private void Reach(string button)
    {
        game.Until(() => IsLit(button));
        LitPlace.Check(game.Runtime);
    }

    /// <summary>What the tutorial tells the player to tap is what the button says.</summary>
    private static bool IsLit(string button)
    {
        if (Lit != button)
            return false;
        // Tap "Battle" at the start of a tip yields Battle, which must then be one of the captions
        // inside the lit button. A tip that begins otherwise yields an empty name and passes, as
        // it names no button.
        var name = Regex.Match(GuideUI.Instance!.mTipsText.Text, "^Tap \"?(Team|Draw|Battle|Forge|Upgrade)\\b").Groups[1].Value;
        var captions = GuideManager.Instance.GetMaskPanelButtons()!.GetInChildren<Label>().Select(static l => l.Text);
        Assert.True(name.Length == 0 || captions.Contains(name), $"{button} says {string.Join(' ', captions)}, not {name}");
        return true;
    }

    /// <summary>Presses a lit button, which leads to the next one.</summary>
    private void Press(string button, string next)
    {
        Click(button);
        Reach(next);
    }

    /// <summary>Presses something else than what is lit.</summary>
    private void PressInTheDark(string button)
    {
        var rect = CanvasRoot.Current.Object.GetInChildren<Button>().First(b => b.Object.Name == button).Get<Rect>()!;
        var place = rect.PointToCanvas(rect.Area.Center);
        // Waits until the mask is what a press at this place would meet, so the test really
        // presses through the dark. That is also why it clicks by place and not by name.
        game.Until(() => CanvasRoot.Current.HitAt(place) == GuideUI.Instance!.mMaskPanel.Object);
        game.Runtime.Advance(0.5);
        game.Click(place.X, place.Y);
    }

    /// <summary>Clicks once nothing is waited for any more, such as the heroes of the team.</summary>
    private void Click(string button)
    {
        // Both patterns are also met when there is no such window. Only a waiting sign that is
        // active, or a team whose board is not shown yet, holds the click back.
        game.Until(static () => UIManager.Instance.mWaitingUI is not { Object.IsActive: true }
            && UIManager.Instance.getUI<UGUI_FormationMainUI>("FormationMainUI") is not { mSelectBoard.IsActive: false });
        game.Click(button);
    }

    private void CloseLevelUp()
    {
        game.UntilOpen("TeamUpgradeUI");
        // The window gets three seconds to finish what it shows before the press beside it is to
        // close it.
        game.Runtime.Advance(3);
        Click("backdrop");
        game.Until(static () => UIManager.Instance.getUI("TeamUpgradeUI") is null);
    }

    private void Win()
    {
        Click("challengeBtn");
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        // The condition plays the battle: it confirms a hint if one is shown and kills whoever is
        // there, again and again, so monsters that come later fall as well. The copy is needed
        // because the dictionary may change while they die.
        game.Until(() =>
        {
            if (game.Texts.Contains("Got it"))
                game.Click("okBtn");
            foreach (var unit in DungeonManager.Instance.mMonstersDict.Values.ToArray())
                DungeonStage.Kill(unit);
            return Lit == "winContinueBtn";
        });
        LitPlace.Check(game.Runtime);

        // Nothing is dark while the player looks at what was won.
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        game.Click("winContinueBtn");
        game.UntilOpen("DungeonSceneUI");
    }
}
