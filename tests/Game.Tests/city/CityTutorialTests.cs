/*
 * Checks which buttons and events the city shows at a given level and guide step, and when a
 * lesson starts. Tests set the player's level and the static Global state first, then call
 * setGuideData or UpdateMainZoneButton on the main screen, since changing the level alone redraws
 * nothing. Lessons start only as the runtime advances, so tests about them advance it before
 * reading the running GuideStepBase from GameUpdate. The city is built anew for every test case
 * and disposed after it.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game.Tests;

/// <summary>Which buttons a player finds in the city, and how new ones come.</summary>
public sealed class CityTutorialTests : IDisposable
{
    private readonly CityScreen city = new("TrainingUI", "ActiveDungeonUI", "WayOfTower", "PvPBattleUI", "ArenaSelectUI", "ArenaUI", "MailUI", "FriendUI");

    /// <summary>Whatever heroes can learn, they can learn now.</summary>
    public CityTutorialTests() => Global.mWCDType = -1;

    public void Dispose() => city.Dispose();

    /// <summary>
    /// At level 1 the draw button depends on the guide step: step 0 leaves it out and step 1 brings
    /// it. From level 2 it is there even at step 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "halloffame jewel training special")]
    [InlineData(1, 1, "cardDraw halloffame jewel training special")]
    [InlineData(2, 0, "cardDraw HeroFormation halloffame jewel training special")]
    [InlineData(12, 18, "cardDraw HeroFormation DailyAchieve Arena Friend halloffame jewel training special")]
    [InlineData(61, 0, "cardDraw HeroFormation Halidon Recycle DailyAchieve Arena Activity Ranking Guild Achieve Friend halloffame jewel training special")]
    public void ButtonsAppearAsThePlayerGetsOn(int level, int step, string seen)
    {
        (CityScreen.Player.Level, Global.GuideStep) = (level, step);
        city.Main.setGuideData();

        // News of the player changes nothing about it.
        city.Main.onGetPlayer(CityScreen.Player);
        UGUI_MainUIIconHide[] buttons = [.. city.Main.Object.GetInChildren<UGUI_MainUIIconHide>()];
        // The count is needed beside the name check, because names match by substring: "Achieve"
        // is also found in "DailyAchieve_Btn", so a missing achievement button would only show in
        // the count.
        Assert.Equal(seen.Split(' ').Length, buttons.Length);
        Assert.All(seen.Split(' '), name => Assert.Contains(buttons, b => b.Object.Name.Contains(name, StringComparison.Ordinal)));
        // Each hidden button on the list takes 92 off the full width of 1140, so two hidden ones
        // leave 1140 - 184 = 956.
        Assert.Equal(1140 - 92 * city.Main.rightBottomHideBtnList.Count(static b => !b.IsActive), city.Main.mRightBottomImageRect.Width);
    }

    [Theory]
    [InlineData(2, "")]
    [InlineData(3, "Sign SevenDaysGoal")]
    [InlineData(10, "Sign SevenDaysGoal InitialRecharge")]
    [InlineData(14, "Sign SevenDaysGoal Festival InitialRecharge monthCard")]
    public void BeginnersFindFewEvents(int level, string seen)
    {
        CityScreen.Player.Level = 1;
        // The list arrives while the player is at level 1 and the level changes afterwards, so the
        // expected events must come from UpdateMainZoneButton looking at the level again.
        city.Main.onGetActivityList([.. new[] { 5, 13, 22, 101 }.Select(static id => new Activity { ID = id, HasReward = true })]);
        CityScreen.Player.Level = level;
        city.Main.UpdateMainZoneButton();
        // The joined names also fix the order of the events, not just which ones are on.
        Assert.Equal(seen, string.Join(' ', city.Find("events").Children.Where(static c => c.IsSwitchedOn).Select(static c => c.Name)));

        // Whoever isn't taught knows such games.
        Global.OpenGuide = false;
        // At levels 2 and 3 the first check found no InitialRecharge, so there it is the cleared
        // OpenGuide that brings it.
        city.Main.UpdateMainZoneButton();
        Assert.True(city.Find("InitialRecharge").IsActive);
    }

    [Fact]
    public void EventsComeOneAfterTheOther()
    {
        Global.features.Add(GameFeature.GF_VipUI);
        city.Main.onGetActivityInfo(33, """{"Online":0,"Rewards":[]}""");
        city.Main.onGetActivityList([.. new[] { 5, 6, 12, 13, 22, 27, 33, 35, 41, 48, 56, 61, 64, 65, 101, 301 }.Select(static id => new Activity { ID = id, HasReward = true })]);
        List<int> seen = [];
        for (CityScreen.Player.Level = 1; CityScreen.Player.Level <= 25; CityScreen.Player.Level++)
        {
            city.Main.UpdateMainZoneButton();
            // Index i holds the count for level i + 1, so seen[11] belongs to level 12 and
            // seen[24] to level 25.
            seen.Add(city.Find("events").Children.Count(static c => c.IsSwitchedOn));
        }

        // Pairs each level with the next: the number of events may never fall, and at most two may
        // come with one level.
        Assert.All(seen.Zip(seen.Skip(1)), static levels => Assert.InRange(levels.Second - levels.First, 0, 2));

        // The offer that comes with a level is the eighth.
        Assert.Equal((7, 18), (seen[11], seen[24]));
    }

    [Fact]
    public void RankingsNeedAServerThatHasThem()
    {
        CityScreen.Player.Level = 61;
        // Level 61 is high enough for the ranking button in the first test, so here the empty
        // feature list is what keeps it away.
        Global.features = [];
        city.Main.setGuideData();
        Assert.DoesNotContain("Rankings", city.Texts);
    }

    /// <summary>
    /// Levels 4 and 5 at step 14 lie on both sides of the skill gate at 5. At level 20 the PVP gate
    /// is open, yet steps 12 and 17 still bring their own lessons; step 18 lets GuidePVP come.
    /// </summary>
    [Theory]
    [InlineData(8, 17, "GuideStepSkill")]
    [InlineData(9, 17, "GuideStepArena")]
    [InlineData(20, 17, "GuideStepArena")]
    [InlineData(4, 14, null)]
    [InlineData(5, 14, "GuideStepSkill")]
    [InlineData(20, 18, "GuidePVP")]
    [InlineData(20, 12, "GuideStep12")]
    [InlineData(26, 18, "GuidePVP")]
    [InlineData(61, 17, null)]
    public void ALessonComesWhenItsFeatureIsOpen(int level, int step, string? lesson)
    {
        GameStage.OpenAt((SOFT_Skill, 5), (SOFT_PVP, 20));
        (CityScreen.Player.Level, Global.GuideStep) = (level, step);
        city.Main.setGuideData();
        city.Runtime.Advance(1);
        Assert.Equal(lesson, GameUpdate.Instance.Get<GuideStepBase>()?.GetType().Name);
    }

    /// <summary>All points may be spent, and they come back.</summary>
    [Theory]
    [InlineData(WhatCanDoType.WCDT_CardUpgrade, false)]
    [InlineData(WhatCanDoType.WCDT_CardUpgradeSkill, true)]
    public void NobodyIsToldToLearnWhatTheyCannotLearnNow(WhatCanDoType possible, bool isTaught)
    {
        // Level 5 at step 14 brings GuideStepSkill in the test above, so only mWCDType decides
        // here. It has to be set after the constructor, which puts -1 there.
        GameStage.OpenAt((SOFT_Skill, 5));
        (CityScreen.Player.Level, Global.GuideStep, Global.mWCDType) = (5, 14, (int)possible);
        city.Main.setGuideData();
        city.Runtime.Advance(1);
        Assert.Equal(isTaught, GuideStepBase.Runs("GuideStepSkill"));
    }

    /// <summary>What opened last comes first. The others wait for the next level or the next visit.</summary>
    [Fact]
    public void NobodyGetsAllLessonsAtOnce()
    {
        Global.GuideStep = 18;
        GameStage.OpenAt((SOFT_Mine, 18), (SOFT_PVP, 20));
        Assert.Equal("GuidePVP", LessonAt(20));
        // The mine has been open since 18 and its lesson is still due, but a second visit at the
        // same level brings nothing. Level 21 then brings it, though no gate opens there.
        Assert.Null(LessonAt(20));
        Assert.Equal("GuideHunt", LessonAt(21));

        string? LessonAt(int level)
        {
            CityScreen.Player.Level = level;
            city.Main.setGuideData();
            city.Runtime.Advance(1);
            var lesson = GameUpdate.Instance.Get<GuideStepBase>();
            // Ends the lesson so that it can't be taken for the next one. Its name comes from the
            // reference held here, not from a new lookup.
            lesson?.onSkipGuide();
            return lesson?.GetType().Name;
        }
    }

    [Fact]
    public void WhoeverFoundAFeatureNeedsNoLessonAboutIt()
    {
        GuideData.Instance.isGetServerData = true;
        GameStage.OpenAt((SOFT_Friend, 12), (SOFT_PVP, 20));
        // At 11 the friend gate is shut and pressing the button must not count as knowing the
        // feature; at 12 it does. PVP opens at 20, so completing its step leaves GuidePvP false
        // both times.
        foreach (var (level, isKnown) in new[] { (11, false), (12, true) })
        {
            CityScreen.Player.Level = level;
            city.Press("07_Friend_Btn");
            GuideStepBase.TryComplete("GuidePVP.TryCompleteStep4");
            Assert.Equal((isKnown, false), (Global.GuideAddFriend, Global.GuidePvP));
        }
    }

    [Fact]
    public void ALessonComesOnceAndInPeace()
    {
        GuideManager.Instance.InitManager();
        (CityScreen.Player.Level, Global.GuideStep) = (10, 17);
        GameStage.OpenAt((SOFT_Arena, 11));
        Assert.False(Begins());

        CityScreen.Player.Level = 11;
        // The arena is open from here on, and only the mail window over the city holds the lesson
        // back.
        city.Open<TestWindow>("MailUI");
        Assert.False(Begins());
        UIManager.Instance.CloseUI("MailUI");
        // The lesson now starts without the test calling setGuideData again.
        city.Runtime.Advance(4);
        Assert.Equal("btn_Arena", GuideManager.Instance.GetMaskPanelButtons()?.Name);

        // Skipping has to be confirmed with okBtn. After that the same level must not start the
        // lesson a second time.
        city.Click("skip");
        city.Click("okBtn");
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        Assert.False(Begins());

        bool Begins()
        {
            city.Main.setGuideData();
            city.Runtime.Advance(2);
            return GameUpdate.Instance.Get<GuideStepBase>() is not null;
        }
    }

    /// <summary>With the levels of the world, each lesson begins with a button that the player can press.</summary>
    [Fact]
    public void LessonsLeadNowhereElseThanToOpenDoors()
    {
        SystemsOnOff.Instance.OnGetInfos(TestWorld.Content.Get<World.Unlocks>("unlocks").ToReply().Infos, [], []);
        GuideManager.Instance.InitManager();
        Global.GuideStep = 18;
        city.Main.onGetActivityList([new Activity { ID = 13 }]);
        List<string> lessons = [];
        for (CityScreen.Player.Level = 1; CityScreen.Player.Level <= 60; CityScreen.Player.Level++)
        {
            // One level may bring several lessons, so this goes on until none begins. It ends only
            // because each lesson is skipped below and doesn't return.
            while (Begin() is { } lesson)
            {
                lessons.Add(lesson.GetType().Name);
                // Clicks through whatever comes before the first button. The limit of ten makes a
                // lesson without a button fail the check below, with its name and level, instead
                // of looping forever.
                for (var i = 0; GuideManager.Instance.GetMaskPanelButtons() is null && i < 10; i++)
                {
                    GuideUI.Instance!.OnClickMask();
                    city.Runtime.Advance(0.5);
                }

                var button = GuideManager.Instance.GetMaskPanelButtons();
                // A Look of null means the button isn't greyed out; a closed one carries
                // Looks.Grey.
                Assert.True(button is not null && button.Get<Image>()?.Look is null, $"{lessons[^1]} at level {CityScreen.Player.Level}");
                lesson.onSkipGuide();
                city.Runtime.Advance();
            }
        }

        // Three more wait until somebody sits at home, until there is a cell, and until there is a whetstone.
        Assert.Equal(23, lessons.Distinct().Count());

        GuideStepBase? Begin()
        {
            // Clears the level of the last lesson, so that the next one needn't wait for a new
            // level as it does in NobodyGetsAllLessonsAtOnce.
            Global.LessonLevel = 0;
            city.Main.setGuideData();
            city.Runtime.Advance(1);
            return GameUpdate.Instance.Get<GuideStepBase>();
        }
    }

    [Fact]
    public void ANewButtonComesIntoItsColours()
    {
        (CityScreen.Player.Level, Global.GuideStep) = (1, 0);
        city.Main.setGuideData();
        // At level 1 and step 0 the draw button isn't shown yet, so the effect itself has to bring
        // it.
        city.Main.Run(city.Main.showUnlockEffect(MainUIIconHideType.MUIHT_CardDrawBtnHide));
        city.Runtime.Advance(1);
        Assert.DoesNotContain("Draw", city.Texts);
        Assert.Equal(Looks.Grey, city.Find("cardDrawBtn").Get<Image>()!.Look);
        // By now 2.2 have passed since the effect began: at 1 the button was still grey and
        // without its text.
        city.Runtime.Advance(1.2);
        Assert.Contains("Draw", city.Texts);
        Assert.Null(city.Find("cardDrawBtn").Get<Image>()!.Look);
        // News of the player must not take the button away again before it is clicked.
        city.Main.onGetPlayer(CityScreen.Player);
        city.Click("cardDrawBtn");
    }
}
