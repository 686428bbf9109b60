/*
 * Plays the city search window with the test in the part of the server: it waits for a request
 * with UntilAsked, answers with Send, or hands over a message with Receive. Most tests begin with
 * Tell(Day()), which describes two stages and two bases, and then change single values of it.
 * Tickets and the like that the server would keep are set directly on Global.player. The static
 * helpers at the end build the messages, and their numbers are the ones the expected texts are
 * calculated from.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game.Tests;

/// <summary>The search of the city, where the test is the game server.</summary>
public sealed class SearchWindowTests : IDisposable
{
    private const int First = 9001001;
    private const int Second = 9001002;

    private readonly SessionStage game = new();

    /// <summary>
    /// Signing in comes first, then the player the window will read. The flag says that the rules
    /// have been seen; without it their page would open over the window in each test.
    /// </summary>
    public SearchWindowTests()
    {
        game.SignIn();
        Global.player = new Player { Name = "Anna", Level = 30, VesmarSearchTicket = 3, VesmarSearchTechnologyPoint = 5 };
        Global.GuideVesmarSearch = true;
        game.Open<UGUI_VesmarSearchUI>("VesmarSearchUI");
    }

    public void Dispose() => game.Dispose();

    private static UGUI_VesmarSearchUI Window => UIManager.Instance.getUI<UGUI_VesmarSearchUI>("VesmarSearchUI")!;

    [Fact]
    public void TheMapTurnsToTheNextStageOnceAndKeepsItsMarkers()
    {
        var info = Tell(Day());
        // The first and the last day both count: from the 1st to the 7th is 7 - 1 + 1 = 7 days.
        Assert.Contains("7 days</color> in total", Window.mActivityRuleDesc.Text);
        // On the first telling the map moves by itself to the stage that comes next, which is
        // Second: it is not passed but can be challenged.
        Assert.Equal(new Vector2(461, 400), Window.mMapRect.Position);
        Assert.Equal((true, false), (Marker(First).mLine.Look is null, Marker(Second).mLine.Object.IsActive));
        // The effect marks the next stage. The count makes sure that the map holds one marker for
        // each of the two stages, whose names both begin with 900.
        Assert.Equal((Marker(Second).Object, 2), (Window.mDungeonEffect.Parent, Window.mMapRect.Object.Children.Count(static cell => cell.Name.StartsWith("900", StringComparison.Ordinal))));

        // The map is put elsewhere by hand, as if the player had dragged it. A later telling must
        // leave it there and update only the markers.
        Window.mMapRect.Position = Vector2.Zero;
        // The object told before is changed and told again. With Second locked its icon turns grey
        // and the effect moves to First, the only stage still open; unlocking it takes the grey
        // away again.
        info.Dungeons[1].CanChallenge = false;
        Tell(info);
        Assert.Equal((Vector2.Zero, Looks.Grey, Marker(First).Object), (Window.mMapRect.Position, Marker(Second).mIcon.Look, Window.mDungeonEffect.Parent));
        info.Dungeons[1].CanChallenge = true;
        Tell(info);
        Assert.Null(Marker(Second).mIcon.Look);
    }

    [Fact]
    public void TheRulesShowThemselvesOnTheFirstVisitOnly()
    {
        Assert.False(Window.mRulePage.IsActive);
        Window.onClickExit();
        // Undoes what the constructor set, so this opening counts as the first visit. The window
        // must show the rules and set the flag itself.
        Global.GuideVesmarSearch = false;
        game.Open<UGUI_VesmarSearchUI>("VesmarSearchUI");
        Assert.Equal((true, true), (Window.mRulePage.IsActive, Global.GuideVesmarSearch));
        // Turning back on the first page stays there. Four turns forward from page 1 reach 2 and 3
        // and then stay at 3, so the pages do not go round. The description of the event belongs
        // to the first page and is hidden on the last.
        Window.onClickRulePageUp();
        Assert.Equal(("1/3", true), (Window.mRuleText.Text, Window.mActivityRuleDesc.Object.IsActive));
        for (var turns = 0; turns < 4; turns++)
            Window.onClickRulePageDown();
        Assert.Equal(("3/3", false), (Window.mRuleText.Text, Window.mActivityRuleDesc.Object.IsActive));
    }

    [Fact]
    public void StagesAreEnteredWithATicketAndOneIsOfferedToWhoeverHasNone()
    {
        var info = Day();
        info.Dungeons[1].CanChallenge = false;
        Tell(info);
        // The client's own count decides whether a ticket is offered. With none left, the click on
        // the stage asks for the price instead of opening the stage.
        Global.player!.VesmarSearchTicket = 0;
        game.Click($"{First}");
        game.UntilAsked<C2S_GetVesmarSearchTicketPrice>();
        game.Send(new S2C_GetVesmarSearchTicketPrice { Price = 20, CurBuyNum = 1, MaxBuyNum = 6 });
        game.UntilText("Not enough Search Tokens! Would you like to use 20 Diamonds");
        game.Click("okBtn");
        game.UntilAsked<C2S_BuyVesmarSearchTicket>();
        game.Send(new S2C_BuyVesmarSearchTicket { Result = SysError.E_Ok, CurTickets = 1 });
        game.Until(() => game.Texts.Contains("Success"));

        // Set by hand, so that the following clicks do not depend on the purchase above. With a
        // ticket in hand, Second must still be refused because it is locked.
        Global.player.VesmarSearchTicket = 1;
        // Names the hero with a bonus. The check at the end relies on it: 100021 has one and
        // 100022 has none.
        game.Receive(new S2C_GetVesmarSearchLevelInfo { MvpCardIDs = [100021], MvpRate = 1.5f });
        game.Click($"{Second}");
        game.UntilText("This stage is locked. Please clear the previous stage first.");
        game.Click($"{First}");
        game.UntilOpen("DungeonInfoUI");
        Assert.Equal((First, DungeonInfoType.T_VesmarSearch), (UGUI_DungeonInfoUI.mDungeonID, UGUI_DungeonInfoUI.mDgnInfoType));

        // It takes a ticket, and no stamina.
        game.Receive(new S2C_GetDungeonInfo { Detail = new() { ID = First } });
        var cost = UIManager.Instance.getUI<UGUI_DungeonInfoUI>("DungeonInfoUI")!.mCostVitality;
        // The field that shows the cost must hold the one ticket and be visible.
        Assert.Equal(("1", true), (cost.Text, cost.Object.IsActive));

        // Before the battle one sees who brings more.
        Assert.Equal([true, false], new[] { 100021, 100022 }.Select(UGUI_DungeonInfoUI.Errand.HasBonus));
    }

    [Fact]
    public void AClosedBaseNamesItsGuardAndAFinishedOneIsClaimedAtOnce()
    {
        Tell(Day());
        // Base 2 belongs to Second, which has not been passed, so its name appears in the notice.
        // Base 1 belongs to First, which has been passed, so that click goes on to ask the server.
        game.Click("2");
        Assert.Contains("Please pass the stage Second to enter the stronghold", game.Texts);
        game.Click("1");
        game.UntilAsked<C2S_GetVesmarSearchBaseInfo>(static request => request.BaseID == 1);
        game.Send(Base(SearchBaseStatus.SBS_Finished));
        game.UntilAsked<C2S_ObtainVesmarSearchBaseRewards>(static request => request.BaseID == 1);
        // A finished base is claimed as soon as its state is known; its page must not open on the
        // way.
        Assert.False(Window.mBasePage.IsActive);
    }

    [Fact]
    public void QuickSelectFillsOnlyWhatIsEmptyWithWhoeverAddsMost()
    {
        Tell(Day());
        game.Click("1");
        game.UntilAsked<C2S_GetVesmarSearchBaseInfo>();
        // The last number is the stars, on which the addition depends. The hero with five stars
        // would add most, but 100024 is not among the ValidCardIDs of the base and so must not be
        // picked.
        game.Receive(new S2C_GetCards { Cards = [Hero(1, 100021, 2), Hero(2, 100001, 4), Hero(3, 100011, 3), Hero(4, 100016, 1), Hero(5, 100024, 5)] });
        game.Receive(new S2C_GetCards { Cards = null });
        game.Send(Base(SearchBaseStatus.SBS_Idel));
        game.Until(() => Window.mBasePage.IsActive);
        Assert.Contains("Back after 01:00:00", game.Texts);
        // The middle place is filled by hand with card 1, a hero of two stars. Quick select has to
        // leave him there, although others add more.
        Window.onClickAddCards(Window.mBaseHeroes[1]);
        Window.updateSelectHero(1);
        Window.onClickQuickSelectCard();
        // The free places are filled from the greatest addition down: four stars give 300 for the
        // first place and three stars 200 for the last. A value of 100 reads as 1.00%, so the sum
        // is 3 + 1 + 2 = 6.00%.
        Assert.Equal([100001, 100021, 100011], UGUI_VesmarSearchUI.curSupportingHeroList);
        Assert.Equal(["+3.00%", "+1.00%", "+2.00%"], Window.mBaseHeroes.Select(static slot => slot.mAddText.Text));
        Assert.Contains("+6.00%", game.Texts);

        Window.onClickStartSearchBase();
        game.UntilAsked<C2S_PutCardInVesmarSearchBase>(static request => request.CardIDs is [100001, 100021, 100011]);
        game.Send(new S2C_PutCardInVesmarSearchBase { Result = SysError.E_Cannot });
        game.Until(() => game.Texts.Contains("Please dispatch 3 heroes to search and support."));
    }

    [Fact]
    public void ARefinedHeroKeepsHisGradeOnTheWay()
    {
        var (slot, hero) = (Window.mBaseHeroes[0], Hero(1, 100021, 2));
        hero.Qualifications = 17;
        slot.Show(hero);
        var grade = slot.mCard.mQualification!.OverridePicture;
        // The slot can be given a whole card or only its MetaData. The grade has to come out the
        // same both ways, so the picture from the first is compared with that from the second.
        slot.Show(Card.MetaData.Of(hero));
        Assert.Equal(grade, slot.mCard.mQualification.OverridePicture);
    }

    [Fact]
    public void HeroesWhoComeBackAreSeenOnTheMap()
    {
        var info = Day();
        (info.Bases[0].Status, info.Bases[0].EndTime) = (SearchBaseStatus.SBS_Searching, 2);
        Tell(info);
        var place = Base(SearchBaseStatus.SBS_Searching);
        // The base on the map and the one on the open page are told separately, so both need the
        // same end of 2 seconds.
        place.SearchBase!.EndTime = 2;
        game.Receive(place);
        Assert.Contains("Next Reward: 00:00:02", game.Texts);
        Assert.Equal((false, false), (Marker(1).mComplete!.IsActive, Window.mBaseSearchBtn.IsActive));
        // Just past the end, and without another message from the server. The marker must turn to
        // complete by the client's own clock, and the page of the base must close.
        game.Runtime.Advance(2.1);
        Assert.Equal((true, false), (Marker(1).mComplete!.IsActive, Window.mBasePage.IsActive));
    }

    [Fact]
    public void ATicketThatCameBackAsksWhenTheNextOneComes()
    {
        Tell(Day());

        // Asked last when the window opens.
        game.UntilAsked<C2S_GetVesmarSearchLevelInfo>();
        // Counted only after the last request of the opening, so a further request for the event
        // can come only from the ticket notice.
        var asked = game.Requests.OfType<C2S_GetVesmarSearchInfo>().Count();
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_VesmarSearchTicket, Value = 1, AbsValue = 4 });
        game.Until(() => game.Requests.OfType<C2S_GetVesmarSearchInfo>().Count() > asked);
        // The 4 is the absolute value from the notice and the 10 is the maximum from Day. The
        // window shows it at once, without waiting for the answer to its new request.
        Assert.Equal("4/10", Window.mTicketText.Text);
    }

    [Fact]
    public void WhatCanBeClaimedComesFirst()
    {
        Tell(Day());
        game.Click("tasks");
        game.Receive(new S2C_GetVesmarSearchTaskInfo { Tasks = [Task(1, 0), Task(2, 1), Task(3, 0), Task(4, 1)] });
        // Tasks 2 and 4 can be claimed and come first, the higher ID ahead. The other two follow
        // in rising order.
        Assert.Equal(["4", "2", "1", "3"], Window.mTaskScroll.Cells.OrderBy(static cell => cell.Index).Select(static cell => cell.Object.Name));
        Assert.True(Window.mTaskHint.IsActive);
        // An answer without tasks must also put out the hint that the previous one lit.
        game.Receive(new S2C_GetVesmarSearchTaskInfo());
        Assert.Equal((false, true), (Window.mTaskHint.IsActive, Window.mNoTasks.IsActive));
        Window.onClickCloseTask();

        game.Click("level");
        game.Receive(new S2C_GetVesmarSearchLevelInfo
        {
            Level = 5, Experience = 50, MaxExperience = 200, MvpRate = 1.5f, MvpCardIDs = [100024],
            LevelRewards = [new() { Level = 3, Obtained = true }, new() { Level = 5 }, new() { Level = 8 }],
        });
        // At level 5 the reward of that level can be claimed, so it leads; 8 is not reached yet,
        // and 3 has been claimed and goes to the end.
        Assert.Equal([("5", true, false), ("8", false, false), ("3", false, true)], Window.mLevelScroll.Cells.OrderBy(static cell => cell.Index)
            .Select(static cell => cell.Object.Get<UGUI_VesmarSearchLevelElement>()!).Select(static row => (row.Object.Name, row.mClaimBtn.IsActive, row.mClaimed.IsActive)));
        // 50 of 200 experience fill a quarter of the bar. The hint is lit because the reward for
        // level 5 is waiting.
        Assert.Equal(("50/200", 0.25f, true), (Window.mEpNumberText.Text, Window.mEpProcess.FillAmount, Window.mLevelHint.IsActive));
        Assert.Contains(game.Texts, static text => text.Contains("1.5x"));
    }

    [Fact]
    public void TheChosenTechnologyGrowsWithItsLevels()
    {
        Tell(Day());
        // Fills the table of technologies with IDs 11 and 12. Their values 125 and 250 are what
        // the window shows as 1.25% and 2.50%.
        for (var level = 1; level <= 2; level++)
            Global.vesmarSearchTechnologies[10 + level] = new Technology { ID = 10 + level, Level = level, Value = 125 * level, Name = "Weak Spots" };
        game.Click("technologies");
        game.Receive(Mine(new PlayerTechnologyInfo { ID = 11, MaxLevel = 2, NextID = 12, TechnologyPoint = 3 }));
        // Nothing has been learned yet, so the level is 0, there is no current value, and the next
        // value is that of ID 11 itself.
        Assert.Equal(("Tech Lv.0/2", "", "Next Crit: 1.25%", "Active", "x3"),
            (Window.mTechLevel.Text, Window.mCurAttri.Text, Window.mNextAttri.Text, Window.mUpgradeText.Text, Window.mTechCost.Text));

        game.Click("learn");
        game.UntilAsked<C2S_UpgradeVesmarSearchTechnology>(static request => request.TechID == 11);
        game.Send(new S2C_UpgradeVesmarSearchTechnology { Result = SysError.E_Ok, TechID = 12 });
        // The first request came with the page. The second must follow the upgrade, as the window
        // takes the new state from the server's answer.
        game.Until(() => game.Requests.OfType<C2S_GetPlayerVesmarSearchTechnologies>().Count() == 2);
        game.Receive(Mine(new PlayerTechnologyInfo { ID = 12, Learned = true, CurLevel = 2, MaxLevel = 2, IsMaxLevel = true }));
        // At the greatest level there is no next value, and the part for upgrading is hidden.
        Assert.Equal(("Tech Lv.2/2", "Crit: 2.50%", "", false), (Window.mTechLevel.Text, Window.mCurAttri.Text, Window.mNextAttri.Text, Window.mUpgradeObject.IsActive));

        static S2C_GetPlayerVesmarSearchTechnologies Mine(PlayerTechnologyInfo technology) => new() { Technologies = [technology] };
    }

    [Fact]
    public void TheLevelOfTheSearchOpensTheShopsArticlesHoweverManyPointsThereAre()
    {
        Tell(Day());
        game.Click("shop");
        game.UntilAsked<C2S_GetCommodities>(static request => request.ShopType == Shop.Type.T_VesmarSearch);
        // The level of the search is told before the goods. At level 3 the article for 3 is free
        // and the one for 4 is locked, although 500 points would pay the price of 100.
        game.Receive(new S2C_GetVesmarSearchLevelInfo { Level = 3 });
        game.Receive(new S2C_GetCommodities { Info = new() { Type = Shop.Type.T_VesmarSearch, OwnValue = 500, Commodities = [Article(3), Article(4)] } });
        Assert.Equal(["", "Search Lv.4 to unlock"],
            Window.mShopPage.Object.GetInChildren<UGUI_Arena_ShopArticleTipsGrid>().Select(static article => article.mLevelLimit.Text));

        static Shop.Commodity Article(int level) =>
            new() { LimitLevel = level, Price = new NReward(AttributeType.AT_VesmarSearchPoint, 100), Reward = new NReward(AttributeType.AT_Gold, 100) };
    }

    [Fact]
    public void WhenTheEventEndsTheWindowAsksAndCloses()
    {
        var info = Day();
        info.LeftTime = 2;
        Tell(info);
        var asked = game.Requests.OfType<C2S_GetVesmarSearchInfo>().Count();
        // Nothing is sent in the meantime: the window's own countdown of 2 seconds must lead to
        // the new request.
        game.Until(() => game.Requests.OfType<C2S_GetVesmarSearchInfo>().Count() > asked);
        // An answer without Info says that there is no event any more. That, and not the countdown
        // alone, is what closes the window.
        game.Send(new S2C_GetVesmarSearchInfo());
        game.Until(() => UIManager.Instance.getUI("VesmarSearchUI") is null);
        Assert.Contains("The Vesmar Search event has ended.", game.Texts);
    }

    /// <summary>
    /// Stages and bases are both children of the map named by their ID, so this finds either kind.
    /// It may be used only after Tell has put the markers there.
    /// </summary>
    private static UGUI_VesmarSearchDungeon Marker(int id) => Window.mMapRect.Object.Child($"{id}")!.Get<UGUI_VesmarSearchDungeon>()!;

    /// <summary>
    /// Builds a new object on each call, so a test may change its copy freely. First has been
    /// passed and Second can be challenged, and each has one base, which gives the tests an open
    /// and a closed base side by side.
    /// </summary>
    private static Info Day() => new()
    {
        Opened = true, BeginYear = 2027, BeginMonth = 3, BeginDay = 1, EndYear = 2027, EndMonth = 3, EndDay = 7, LeftTime = 99_999, SearchTicket = 3, MaxSearchTicket = 10,
        Dungeons =
        [
            new() { ID = First, Name = "First", Icon = 2012, IconPosX = -900, IconPosY = -500, IsPassed = true, CanChallenge = true, Star = 2 },
            new() { ID = Second, Name = "Second", Icon = 2012, IconPosX = -500, IconPosY = -400, CanChallenge = true },
        ],
        Bases = [new() { BaseID = 1, DungeonID = First, IconPosX = -700, IconPosY = -300 }, new() { BaseID = 2, DungeonID = Second, IconPosX = -400, IconPosY = -200 }],
    };

    /// <summary>
    /// Additions are keyed by stars, and ValidCardIDs names who may be sent at all. The NeedTime of
    /// 3,600 seconds is what the page shows as 01:00:00.
    /// </summary>
    private static S2C_GetVesmarSearchBaseInfo Base(SearchBaseStatus status) => new()
    {
        Valid = true, SearchBase = new() { BaseID = 1, DungeonID = First, Status = status, NeedTime = 3_600, SearchPoint = 40, LimitCardCampTypes = [Card.CampType.CT_1] },
        CardStartAdditions = new() { [2] = 100, [3] = 200, [4] = 300, [5] = 900 }, ValidCardIDs = [100021, 100001, 100011, 100016],
    };

    /// <summary>
    /// The camp is looked up by ID among the card templates, so only IDs that exist there can be
    /// used.
    /// </summary>
    private static Card Hero(int index, int id, int star) =>
        new(new Card.MetaData { Index = index, ID = id, Star = star, Level = 10 }) { CardCampType = CardTemplateSet.Instance.getCardTemplate(id).CampType };

    /// <summary>
    /// A task can be claimed as soon as done is above zero.
    /// </summary>
    private static VesmarSearch.Task Task(int id, int done) => new() { ID = id, Values = [1, 0, 0], CurValue = done, CanFinish = done > 0 };

    /// <summary>
    /// Hands the description to the client and lets the runtime take a step, so a test can check
    /// the window right away. It returns the object it was given, which the tests change and tell
    /// again.
    /// </summary>
    private Info Tell(Info info)
    {
        game.Receive(new S2C_GetVesmarSearchInfo { Info = info });
        game.Runtime.Advance();
        return info;
    }
}
