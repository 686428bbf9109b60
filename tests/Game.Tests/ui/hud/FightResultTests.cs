/*
 * Takes the battle screen through the end of a fight and checks the pages that follow, from
 * victory and defeat to guild boss, world boss and arena rank. A test begins a battle on its
 * FightStage, hands the screen a result through FightEnd or a similar call, moves the clock with
 * Runtime.Advance, and then reads texts, visibility and places by object name. The pages unfold
 * over time, so how far the clock has moved decides what an assertion may expect. Much of the
 * input lies in static state such as Global, ClientData and the managers, which a case fills
 * before the call that ends the fight.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;
using World;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

/// <summary>What follows a battle: the pages of its end and the ways on.</summary>
public sealed class FightResultTests : IDisposable
{
    /// <summary>
    /// The settlement lists its loot as Iron, Dust, Herb, and the cells are expected in that order
    /// unless Dust becomes a trophy and moves behind Herb.
    /// </summary>
    private const int Iron = 10000000;
    private const int Dust = 10000001;
    private const int Herb = 30001;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case begins with its own
    /// stage and Dispose ends it.
    /// </summary>
    private readonly FightStage stage = new();

    /// <summary>
    /// Field initialisers run before this body, so the stage exists already when the player is set.
    /// Level 12 is what the victory page shows as "Lv.12".
    /// </summary>
    public FightResultTests() => Global.player = new Player { Level = 12, UUID = "me" };

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Follows one victory along the clock: at 1 second the numbers stand and the rewards wait
    /// beyond x = 600, at 2.75 at most one has come in, at 3.75 all are there and the buttons with
    /// them.
    /// </summary>
    [Fact]
    public void AVictoryUnfoldsStepByStep()
    {
        stage.Begin().FightEnd(true, Gains());
        stage.Runtime.Advance(1);
        Assert.Equal(("Lv.12", "300", "+50"), (stage.Words("grade"), stage.Words("gold"), stage.Words("exp")));
        Assert.Equal([$"{TestTables.Hero}", $"{TestTables.StrongHero}"], Cells("heroes"));
        Assert.All(Rewards(), cell => Assert.True(cell.LocalPosition.X > 600));

        // The bars grow first; then the rewards come in, one after the other.
        stage.Runtime.Advance(1.75);
        // One cell may be on its way already, hence a range from 0 to 1 and not an exact count.
        Assert.InRange(Rewards().Count(static cell => cell.LocalPosition.X < 600), 0, 1);
        Assert.False(stage.IsSeen("winContinueBtn"));
        stage.Runtime.Advance(1);
        Assert.All(Rewards(), cell => Assert.True(cell.LocalPosition.X < 600));
        Assert.Equal((true, true), (stage.IsSeen("winContinueBtn"), stage.IsSeen("winCycleBtn")));
        // Continue stands at x = 135 because Cycle is seen beside it.
        Assert.Equal(new Vector3(135, 0, 0), stage.Find("winContinueBtn").LocalPosition);

        // The statistics take the place of the page, and give it back.
        stage.Click("winRecordBtn");
        Assert.Equal((true, false), (stage.IsSeen("record"), stage.IsSeen("winContinueBtn")));
        stage.Click("closeBtn");
        Assert.Equal((false, true), (stage.IsSeen("record"), stage.IsSeen("winContinueBtn")));

        // Looks the cells up anew at each call, so that each assertion sees which are active and
        // where they are at that moment.
        List<SceneObject> Rewards() => [.. Children("rewards").Where(static c => c.IsActive)];
    }

    /// <summary>
    /// A battle on lanes puts the news of the fallen base before the page: at 1.5 seconds only the
    /// news is seen, at 3.5 only the page.
    /// </summary>
    [Theory]
    [InlineData(true, "The enemy base has fallen!", "win", "Victory!")]
    [InlineData(false, "Your base has fallen", "lose", "Defeat")]
    public void OnLanesTheFallOfABaseIsSeenBeforeThePage(bool isWin, string news, string page, string headline)
    {
        stage.Begin(lanes: 1).FightEnd(isWin, Gains());
        stage.Runtime.Advance(1.5);
        Assert.Equal((true, false), (stage.Texts.Contains(news), stage.IsSeen(page)));
        // Measured now, because the news is gone from the screen by the time the headline can be
        // compared with it.
        var height = HeightOf(news);
        stage.Runtime.Advance(2);
        Assert.Equal((false, true), (stage.Texts.Contains(news), stage.IsSeen(page)));

        // The heroes are seen below both.
        Assert.Equal(HeightOf(headline), height, 1f);

        // Finds a label by its exact text and turns its centre into canvas coordinates. Only so
        // can two labels with different parents be compared; First throws if no label has the
        // text.
        float HeightOf(string words)
        {
            var line = stage.Screen.Object.GetInChildren<Label>().First(label => label.Text == words).Rect;
            return line.PointToCanvas(line.Area.Center).Y;
        }
    }

    /// <summary>The fullest pages: a first victory with all the luck, without and with something found on the way.</summary>
    [Theory]
    [InlineData(2001004, 0)]
    [InlineData(1003005, 40)]
    [InlineData(1008008, 40)]
    public void AllThatWasWonIsSeen(int id, int foundGold)
    {
        // Takes the rewards from the dungeon's own script, so the page is filled with as many
        // different things as that content can give.
        var script = TestWorld.Content.Get<DungeonScript>($"dungeons/{id}");
        // Every item of every drop is won at once, and the rewards of a first victory are added.
        // Experience is left out, as the sum below counts only what lies in the reward cells.
        var won = new Dungeon.Settlement
        {
            Items = [.. script.Drops.SelectMany(static drop => drop.Rewards).OfType<IReward>().Select(static r => new Item(r.ItemType, r.ItemID, r.ItemNum, 0, 0, 0, 0, 0, 0, false))],
            Rewards = [.. script.First.Where(static reward => reward.Type != AttributeType.AT_Experience)],
            GoldBySceneObj = foundGold,
        };
        stage.Begin().FightEnd(true, won);
        stage.Runtime.Advance(10);
        var cells = Children("rewards").Where(static c => c.IsActive).ToList();
        // Compares sums and not cells, since the same item from two sources may share one cell.
        // The last entry of a reward's ToJson is taken as its amount.
        Assert.Equal(
            won.Items.Sum(static item => item.Num) + won.Rewards.Sum(static reward => reward.ToJson()[^1]),
            cells.Sum(static cell => int.Parse(cell.Find("count")!.Get<Label>()!.Text, CultureInfo.InvariantCulture)));
        // Both areas are read in canvas coordinates, like the cells, so that they can be compared
        // although their parents differ.
        var (room, found) = (stage.Find("gains").Get<Rect>()!.OnCanvas, stage.Find("gains").Find("found")!.Get<Rect>()!.OnCanvas);
        // No cell may reach past the right edge of the area. With 40 gold found on the way, the
        // cells must also keep clear of the line that tells of it; without, the area's own Y is
        // the limit.
        Assert.All(cells.Select(static cell => cell.Get<Rect>()!.OnCanvas), cell =>
            Assert.True(cell.Right <= room.Right && cell.Y >= (foundGold > 0 ? found.Top : room.Y)));
    }

    /// <summary>What the first victory over a boss brings comes last, and so once.</summary>
    [Theory]
    [InlineData(1, false, "2 5 4 7")]
    [InlineData(1, true, "2 4 5 7")]
    [InlineData(0, false, "2 4 5 7")]
    public void TheFirstVictoryOverABossBringsTrophies(int boss, bool isPassed, string order)
    {
        // Tells the client whether stage 1001001 was passed before. This has to be known before
        // the fight ends, as it decides whether the victory is a first one.
        ClientData.DungeonData.OnGetDungeonsByGroupID(1, [new() { ID = 1001001, IsPassed = isPassed }]);
        // Dust comes both as loot and as a reward, 3 + 1, and is expected in one cell that reads
        // 4. On a first victory over a boss that cell goes behind Herb, giving "2 5 4 7";
        // otherwise it keeps its place in the loot, giving "2 4 5 7".
        stage.Begin(boss: boss).FightEnd(true, new()
        {
            Items = [Loot(Iron, 2), Loot(Dust, 3), Loot(Herb, 5)],
            Rewards = [new IReward(AttributeType.AT_Item, Item.Type.T_Material, Dust, 1), new NReward(AttributeType.AT_Gems, 7)],
        });
        stage.Runtime.Advance(10);
        var cells = Children("rewards").Where(static cell => cell.IsActive).ToList();
        Assert.Equal(order, string.Join(' ', cells.Select(static cell => cell.Find("count")!.Get<Label>()!.Text)));
        // Rays mark the trophies: the Dust and the gems, so two cells, and none when there is no
        // boss or he was beaten before.
        Assert.Equal(boss == 1 && !isPassed ? 2 : 0, cells.Count(static cell => cell.Find("rays") is not null));

        static Item Loot(int id, int count) => new(Item.Type.T_Material, id, count, 0, 0, 0, 0, 0, 0, false);
    }

    /// <summary>
    /// Half a second in, the page is still unfolding. The first press at the place of the Continue
    /// button completes the page, and only the second at the same point leaves the dungeon.
    /// </summary>
    [Fact]
    public void APressBringsTheWholeVictoryAtOnceAndTheNextLeadsOn()
    {
        stage.Begin().FightEnd(true, Gains());
        stage.Runtime.Advance(0.5);
        // The point is worked out once, before the page is complete, so both presses hit exactly
        // the same place.
        var place = stage.Find("winContinueBtn").Get<Rect>()!;
        var point = place.PointToCanvas(place.Area.Center);
        stage.Click(point.X, point.Y);
        stage.Runtime.Advance(0.4);
        // The time scale must be back at 1 once the page is complete, or whatever comes next would
        // run at the wrong pace.
        Assert.Equal(("300", "+50", 1), (stage.Words("gold"), stage.Words("exp"), stage.Runtime.Clock.TimeScale));
        Assert.All(Children("rewards").Where(static c => c.IsActive), static cell => Assert.True(cell.LocalPosition.X < 600));
        stage.Click(point.X, point.Y);
        Assert.Null(DungeonManager.Instance.CurDungeon);
    }

    /// <summary>
    /// The clock outlives the page. Closing FightUI right after the press, with no time passing
    /// between, must therefore leave the time scale at 1.
    /// </summary>
    [Fact]
    public void WhoeverLeavesInAHurryFindsTheCityAtItsOwnPace()
    {
        stage.Begin().FightEnd(true, Gains());
        stage.Runtime.Advance(0.5);
        stage.Click("unfolding");
        UIManager.Instance.CloseUI("FightUI");
        Assert.Equal(1, stage.Runtime.Clock.TimeScale);
    }

    [Fact]
    public void AHeroWhoJoinsAfterTheVictoryWillBePresented()
    {
        // The value of a card reward is the hero's ID. The errand knows the newcomer as soon as
        // FightEnd returns; the clock isn't moved here.
        stage.Begin().FightEnd(true, new() { Rewards = [new NReward(AttributeType.AT_Card, TestTables.Hero)] });
        Assert.Equal(TestTables.Hero, DungeonManager.Instance.Errand.Newcomer?.ID);
    }

    /// <summary>
    /// Percentages are cut off, not rounded: 0.123456 reads 12.34% and 0.00009 reads 0.00%. In the
    /// second case the boss's life also reads 0.00%, yet 0.00001 is left, so the headline doesn't
    /// call him fallen; only an exact 0 does.
    /// </summary>
    [Theory]
    [InlineData(0.123456f, 0.5f, "The dust settles", "Stage Progress: +12.34%", "50.00%")]
    [InlineData(0.00009f, 0.00001f, "The dust settles", "Stage Progress: +0.00%", "0.00%")]
    [InlineData(1f, 0f, "The boss has fallen!", "Stage Progress: +100.00%", "0.00%")]
    public void AGuildReadsHowFarItsBossIs(float hurt, float left, string headline, string progress, string life)
    {
        stage.Begin(new GuildBossErrand()).GuildDungeonFinish(Fought(3, hurt, left));
        // The result comes a second time with two heroes in place of three. There must still be a
        // single page, and the third fighter of the first call must be hidden again.
        stage.Screen.GuildDungeonFinish(Fought(2, hurt, left));
        var page = stage.Screen.Object.GetInChildren<UGUI_GuildDungeon_GuildDungeonFinishPage>().Single();
        Assert.Equal((headline, progress, life, left), (page.mHeadline.Text, page.mDungeonScheduleLabel!.Text, page.mDungeonTotalScheduleLabel!.Text, page.mDungeonScheduleSlider!.FillAmount));
        Assert.Equal(["Fighter00", "Fighter01"], page.mBattleHeroGroup.Object.Children.Where(static c => c.IsActive).Select(static c => c.Name));
        Assert.Equal((true, false, false), (page.mGuildContinueBtn.IsActive, page.mHolloksContinueBtn.IsActive, page.mVesmarPage.IsActive));
        stage.Click("guildContinue");
        // The way back still holds the guild boss errand, and the city is told which building to
        // open.
        Assert.Equal((true, "Tong"), (WayBack.Current.Errand is GuildBossErrand, SceneManager.Instance.OpenClickUIBuidingNameAfterLoadMainCity));

        // All the cards are the same hero, so the names Fighter00 and Fighter01 can only come from
        // their places in the row.
        static GuildDungeon.GuildDungeonSettlement Fought(int heroes, float hurt, float left) => new()
        {
            BossHurtRatio = hurt, BossHPRatio = left,
            CardSimpleInfo = [.. Enumerable.Range(0, heroes).Select(static _ => new Card.MetaData { ID = TestTables.Hero })],
        };
    }

    /// <summary>
    /// Damage in the millions is shortened and cut off, 12,345,678 to 12M, while 10,000 is written
    /// out. The bonus adds up what each hero of the team brings, 0.05 + 0.1 = 15.00%, and a sum of
    /// zero leaves the label empty.
    /// </summary>
    [Theory]
    [InlineData(12_345_678, 0.05f, 0.1f, true, "The Hollok has fallen!", "Damage: 12M", "Hero bonus: +15.00%")]
    [InlineData(10_000, 0f, 0f, false, "The dust settles", "Damage: 10000", "")]
    public void AWorldBossIsWorthWhatWasTakenOffHim(int damage, float first, float second, bool hasFallen, string headline, string text, string bonus)
    {
        Global.battleData = new BattleData { Team = [new Card { ID = TestTables.Hero }, new Card { ID = TestTables.StrongHero }] };
        UGUI_HolloksExpulsionUI.mInfo = new() { RecommendCards = new() { [TestTables.Hero] = first, [TestTables.StrongHero] = second } };
        var screen = stage.Begin(new WorldBossErrand());
        // Emptied after Begin, so that the damage entered next is the only one on the page.
        GameManager.Instance.DungeonFight.Clear();
        GameManager.Instance.DungeonFight.Add(TestTables.Hero, damage, 0, 0, 0);
        screen.HolloksExpulsionFightEnd(hasFallen, 30, 90);
        var page = screen.Object.GetInChildren<UGUI_GuildDungeon_GuildDungeonFinishPage>().Single();
        // The 30 handed to HolloksExpulsionFightEnd comes back as the value of the reward.
        Assert.Equal((text, bonus, 30), (page.mHolloksDamageLabel.Text, page.mHolloksScoreObj.mRecommondAddLabel!.Text, ((NReward)page.mHolloksScoreObj.MyReward!).Value));
        Assert.Equal(headline, page.mHeadline.Text);
        stage.Click("togetherRecordBtn");
        Assert.Equal((true, false), (stage.IsSeen("record"), stage.IsSeen("bossContinue")));
        stage.Click("closeBtn");
        Assert.Equal((false, true), (stage.IsSeen("record"), stage.IsSeen("bossContinue")));
        stage.Click("bossContinue");
        Assert.Null(DungeonManager.Instance.CurDungeon);
    }

    /// <summary>Whoever knows the city brings more of its points, and of nothing else.</summary>
    [Theory]
    [InlineData(TestTables.Hero, "+50%")]
    [InlineData(TestTables.StrongHero, "")]
    public void TheSearchSaysWhatItsGuideHasAdded(int fighter, string bonus)
    {
        Global.battleData = new BattleData { Team = [new Card { ID = fighter }] };
        // A factor of 1.5 for the guides reads as +50%. Only the search points carry it: the gold
        // stays without a bonus, and so do the points when the fighter isn't among the guides.
        stage.Begin(new CitySearchErrand { Guides = ([TestTables.Hero], 1.5f) })
            .FightEnd(true, new() { Rewards = [new NReward(AttributeType.AT_VesmarSearchPoint, 30), new NReward(AttributeType.AT_Gold, 500)] });
        var cells = stage.Find("rewards").GetInChildren<UGUI_BaseRewardTipsGrid>();
        Assert.Equal([bonus, ""], cells.Select(static cell => cell.mRecommondAddLabel!.Text));
    }

    /// <summary>
    /// The hero is now at level 9 and rose by 2, so the page must begin at 9 - 2 = 7 and count up
    /// to 9 while the clock runs.
    /// </summary>
    [Fact]
    public void AHeroGrowsFromWhereItWas()
    {
        var won = Gains();
        won.CardExpInfo[0].CurLevel = 9;
        won.CardExpInfo[0].LevelUpNum = 2;
        // A bar that was full at the beginning reads "EXP full" in place of the 20 points gained.
        won.CardExpInfo[1].BeginExpPercent = 1;
        ClientData.CardsData.Cards.Add(new Card { ID = TestTables.Hero, Level = 9 });
        stage.Begin().FightEnd(true, won);
        stage.Runtime.Advance(1);
        var hero = stage.Find($"{TestTables.Hero}").Get<UGUI_DungeonWinHeroGradeUpEffect>()!;
        Assert.Equal("Lv.7", hero.mLevelTextLabel!.Text);
        var grown = stage.Find($"{TestTables.StrongHero}").Get<UGUI_DungeonWinHeroGradeUpEffect>()!;
        Assert.Equal(("EXP+20", "EXP full"), (hero.expValueAdded!.Text, grown.expValueAdded!.Text));
        stage.Runtime.Advance(4);
        Assert.Equal("Lv.9", hero.mLevelTextLabel.Text);
    }

    /// <summary>
    /// From 0.5 to 0.1 with one level gained, the bar has to rise to 1 first and then start again
    /// from 0. At half a second it must stand above 0.6, which a bar simply sinking to 0.1 would
    /// never do.
    /// </summary>
    [Fact]
    public void ANewLevelFillsThePlayersBarBeforeItBeginsAnew()
    {
        stage.Begin().FightEnd(true, new() { PlayerBeginExpPercent = 0.5f, PlayerEndExpPercent = 0.1f, PlayerLevelUpNum = 1 });
        var bar = stage.Find("grade").Parent!.GetInChildren<UGUI_ProgressBar>().Single();
        stage.Runtime.Advance(0.5);
        Assert.InRange(bar.FillAmount, 0.6, 1);
        stage.Runtime.Advance(1.5);
        Assert.Equal(0.1f, bar.FillAmount, 3);
    }

    /// <summary>
    /// In the second case three conditions are set and only the first is met: one star lands and
    /// two are named as missed. With no conditions there is nothing to land or to name.
    /// </summary>
    [Theory]
    [InlineData("star1 star2", 0, SCT_FinishDungeon, SCT_NoDeath)]
    [InlineData("star1", 2, SCT_FinishDungeon, SCT_Aced, SCT_DoubleKill)]
    [InlineData("", 0)]
    public void OnlyTheStarsThatWereEarnedLandAndTheOthersAreNamed(string seen, int missed, params Dungeon.StarConditionType[] conditions)
    {
        Global.conditions = [.. conditions.Select(static type => new Dungeon.StarCondition { Type = type })];
        stage.Begin().FightEnd(true, new());
        stage.Runtime.Advance(0.5);
        // All three stars are asked for, so one that lands without being earned fails the case as
        // well.
        Assert.Equal(seen, string.Join(' ', new[] { "star1", "star2", "star3" }.Where(name => stage.Find("stars").Child(name)!.IsActive)));
        stage.Runtime.Advance(5);
        // Splitting by the prefix gives one piece more than there are prefixes: two missed stars
        // make three pieces, and 3 - 1 = 2.
        Assert.Equal(missed, stage.Words("missed").Split("Star missed: ").Length - 1);
    }

    /// <summary>
    /// Only the stage errand offers a restart here. Continue then moves aside to x = 134; alone, it
    /// stands at 0. The errand comes as a type because an attribute can't hold an instance.
    /// </summary>
    [Theory]
    [InlineData(typeof(StageErrand), true, 134)]
    [InlineData(typeof(CrusadeErrand), false, 0)]
    [InlineData(typeof(CitySearchErrand), false, 0)]
    [InlineData(typeof(CavernsErrand), false, 0)]
    public void ADefeatOffersAnotherTryWhereThereIsOne(Type errand, bool canRestart, float place)
    {
        // The guide is set up afresh and put at a step and level where it points to Restart. The
        // hint may appear only where that button does.
        GuideManager.Instance.InitManager();
        (Global.GuideStep, Global.player!.Level) = (3, 4);
        stage.Begin((Errand)Activator.CreateInstance(errand)!).FightEnd(false, new());
        Assert.Equal(canRestart, stage.IsSeen("fightLoseCycleBtn"));
        Assert.Equal(new Vector3(place, -328, 0), stage.Find("loseContinueBtn").LocalPosition);

        // What lies in front is known once the page was drawn.
        stage.Runtime.Advance(0.05);
        Assert.Equal(canRestart, stage.Texts.Contains("Press Restart"));
    }

    /// <summary>
    /// The player is at level 5 and the fourth place is the one for support. An empty place is
    /// named only if it is open and a hero is left to fill it: with 2 fighters of 2 heroes nobody
    /// is left, and a fourth place that opens at 6 is still shut. The last two rows are events,
    /// which have no Restart to speak of; the one with the restricted type gets the general advice.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 6, null, "Your team has an empty place. Press Restart, then Team, to fill it!")]
    [InlineData(2, 2, 5, null, "One of these will turn the tide:")]
    [InlineData(3, 4, 5, null, "A place for support is empty. Press Restart, then Team, to fill it!")]
    [InlineData(3, 4, 6, null, "One of these will turn the tide:")]
    [InlineData(3, 4, 5, ActivityDungeon.Type.T_Normal, "A place for support is empty. Fill it before the next fight!")]
    [InlineData(3, 4, 5, ActivityDungeon.Type.T_IntellectOnly, "One of these will turn the tide:")]
    public void ADefeatNamesTheEmptyPlacesFirst(int fighters, int heroes, int levelOfSupporters, ActivityDungeon.Type? admitted, string help)
    {
        // ID and Index are both counted from 1, so that a place's CardIndex below points to the
        // hero with the same number.
        List<Card> all = [.. Enumerable.Range(1, heroes).Select(static id => new Card { ID = id, Index = id })];
        ClientData.CardsData.Cards.AddRange(all);
        Global.battleData = new BattleData { Team = all[..fighters] };
        Global.player!.Level = 5;
        // Places 1 to 3 are open from level 1, the fourth from the level under test; -1 marks a
        // place nobody holds.
        UGUI_FormationMainUI.mInfos =
            [.. Enumerable.Range(1, 4).Select(place => new Player.MainTeamSlotInfo { CardIndex = place <= fighters ? place : -1, OpenLevel = place > 3 ? levelOfSupporters : 1 })];
        stage.Begin(admitted is { } type ? new CavernsErrand { Event = new() { Type = type } } : null).FightEnd(false, new());
        Assert.Equal(help, stage.Words("help"));
    }

    /// <summary>
    /// One attempt left isn't enough to offer the event again, two are.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void AnEventIsWonAgainWhileAttemptsAreLeft(int attempts, bool canRepeat)
    {
        UGUI_ActiveDungeonUI.attemptsLeft = attempts;
        stage.Begin(new CavernsErrand()).FightEnd(true, new());
        stage.Runtime.Advance(8);
        Assert.Equal((true, canRepeat), (stage.IsSeen("winContinueBtn"), stage.IsSeen("winCycleBtn")));
    }

    /// <summary>
    /// With one attempt left, another try is offered only if more can be bought. A count of -1
    /// allows it with nothing for sale.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(2, 0, true)]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, false)]
    public void AStageIsWonAgainWhileAttemptsAreLeftOrSold(int attempts, int forSale, bool canRepeat)
    {
        UGUI_DungeonInfoUI.mDungeonDetailInfo = new() { ChallengeNum = attempts };
        UGUI_DungeonInfoUI.mBuyChallengeCurNum = forSale;
        stage.Begin().FightEnd(true, new());
        stage.Runtime.Advance(8);
        Assert.Equal((true, canRepeat), (stage.IsSeen("winContinueBtn"), stage.IsSeen("winCycleBtn")));
    }

    /// <summary>
    /// The battle screen is closed while the story is told and would be opened again only by the
    /// story's callback. A defeat in the meantime must bring its page at once and put the story
    /// away.
    /// </summary>
    [Fact]
    public void ABattleEndsAlsoWhileAStoryIsTold()
    {
        var screen = stage.Begin();
        StoryDialogUI.mDialogues[1] = [new("Anna", "Listen!", "", 0, false, 0, 0, 0)];
        UIManager.Instance.CloseUI("FightUI");
        StoryDialogUI.ShowDialog(1, static () => UIManager.Instance.OpenUIAsync("FightUI"));
        screen.FightEnd(false, new());
        Assert.Equal((true, null), (stage.IsSeen("lose"), UIManager.Instance.getUI("StoryDialogUI")));
    }

    /// <summary>
    /// Both buttons lead to the city and end the dungeon; they differ only in what is noted for
    /// afterwards, Continue or Cycle. The errand must still be the same then, since it says what is
    /// to be continued.
    /// </summary>
    [Theory]
    [InlineData("winContinueBtn", typeof(StageErrand), NextNormalDungeonOver.Continue)]
    [InlineData("winCycleBtn", typeof(StageErrand), NextNormalDungeonOver.Cycle)]
    [InlineData("winCycleBtn", typeof(WayOfTowerErrand), NextNormalDungeonOver.Cycle)]
    [InlineData("winContinueBtn", typeof(CitySearchErrand), NextNormalDungeonOver.Continue)]
    public void AVictoryLeadsOnOrAgain(string button, Type errand, NextNormalDungeonOver next)
    {
        stage.Begin((Errand)Activator.CreateInstance(errand)!).FightEnd(true, new());
        stage.Runtime.Advance(5);
        stage.Click(button);
        Assert.Equal((next, errand), (SceneManager.Instance.nextNormalDungeonOver, DungeonManager.Instance.Errand.GetType()));
        Assert.Equal((MapType.MT_City, null), (SceneManager.Instance.mMapType, DungeonManager.Instance.CurDungeon));
    }

    [Fact]
    public void NothingOverTheUnitsIsSeenThroughADefeat()
    {
        var screen = stage.Begin();
        var numbers = stage.Open<UIBase>("FightFontUI").Object;
        // Makes sure that the numbers were on the interface layer before, or the last assertion
        // would prove nothing.
        Assert.Equal(Canvas.InterfaceLayer, numbers.Layer);
        screen.FightEnd(false, new());
        Assert.NotEqual(Canvas.InterfaceLayer, numbers.Layer);
    }

    /// <summary>
    /// Refining opens at level 99, far above the player's 12, and still the gear button has to lead
    /// to the equipment of the team's first hero, index 17.
    /// </summary>
    [Fact]
    public void ADefeatLeadsToWhatMakesStronger()
    {
        // Equipment can be enhanced long before it can be refined.
        GameStage.OpenAt((SystemOnOffManager.ESystemOnOffType.SOFT_EquipRefining, 99));
        Global.battleData = new BattleData { Team = [new Card { Index = 17 }] };
        stage.Begin().FightEnd(false, new());
        stage.Click("gear");
        Assert.Equal(("GotoEquipUp", 17), (SceneManager.Instance.ResultGotoCitySelectType, UGUI_MainUI.heroToGrow));
    }

    /// <summary>
    /// Ranks count from 0 and are shown from 1, so 99 reads 100. A former rank of -1 is reckoned as
    /// 15000, which makes a rise of 15000 - 99 = 14901. Falling from 10 to 12 reads 0 and no
    /// negative number. After a loss no rank is seen, but both rounds are.
    /// </summary>
    [Theory]
    [InlineData(99, -1, true, "100", "14901")]
    [InlineData(12, 10, true, "13", "0")]
    [InlineData(12, 10, false, "", "")]
    public void TheSummitTellsTheNewRank(int newRank, int oldRank, bool isWon, string rank, string rise)
    {
        stage.Begin(new SummitArenaErrand()).showSummitArenaResultPage(isWon, [isWon, false], newRank, oldRank);
        Assert.Equal(isWon, stage.IsSeen("rank"));
        if (isWon)
            Assert.Equal((rank, rise), (stage.Words("now"), stage.Words("rise")));
        Assert.Equal(2, Cells("rounds").Count);
    }

    /// <summary>
    /// Makes a new settlement at each call, so a test may change its heroes without touching
    /// another's.
    /// </summary>
    private static Dungeon.Settlement Gains() => new()
    {
        Gold = 300, Experience = 50, CardExperience = 20,
        Rewards = [new NReward(AttributeType.AT_Gems, 5), new NReward(AttributeType.AT_Gold, 5)],
        CardExpInfo =
        [
            new() { CardID = TestTables.Hero, CurLevel = 3, EndExpPercent = 0.5f },
            new() { CardID = TestTables.StrongHero, CurLevel = 3, BeginExpPercent = 0.2f, EndExpPercent = 0.3f },
        ],
    };

    /// <summary>
    /// Copies the children into a list, so that the result stays the same while the scene moves on.
    /// </summary>
    private IEnumerable<SceneObject> Children(string name) => [.. stage.Find(name).Children];

    private List<string> Cells(string name) => [.. Children(name).Where(static c => c.IsActive).Select(static c => c.Name)];
}
