/*
 * Covers a hero's window from the list onwards: potions, skills, evolution, stars, fame, aptitude,
 * and the ways out and back. Open goes through the list as a player would, and Press and Release
 * stand for a finger that may rest on a cell. Tell and Change set up the world, after which the
 * tests wait for texts and compare the window with Hero. Many hold answers back with a delay and
 * HasPromptAnswers = false, to see what the window does before they come. Questions are counted
 * through the client's OnAsked to show that nothing is paid twice.
 */
using System.Globalization;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>From the list to a hero, and what the player does for them there, against the world.</summary>
public sealed class HeroGrowthTests : WindowTests
{
    private const int Doom = 100021;
    private const int Omniknight = 100008;
    private const int Refinable = 100012;
    private const int Shard = 1001009;
    private const string Waits = "No hero rises above your own level";

    private static UGUI_HeroDetailInfoUI Window => UIManager.Instance.getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")!;

    private static UGUI_HeroMaterialUI Materials => UIManager.Instance.getUI<UGUI_HeroMaterialUI>("HeroMaterialsUI")!;

    private Card Hero => CardOf(Doom);

    [Fact]
    public void AHeldPotionFeedsUntilTheHeroIsFull()
    {
        Tell("level 9", "grant 8,6,1001001,90");
        game.Change("Ann", static state => state.Cards.Find(static card => card.ID == Doom)!.Quality = 18);
        Open(Doom);
        Assert.DoesNotContain(Waits, game.Texts);
        var power = Hero.BattlePoint;
        game.Click("ExpAddButton");
        // The finger stays down until Release below, so one press feeds potion after potion.
        Press(Window.expBottles[0]);
        game.UntilText("Hero experience is full");
        // Counting starts once the hero is full, so it covers just the second in which the finger
        // still rests on the potion. Nothing may be asked then.
        var asked = 0;
        GameUpdate.Instance.Client!.OnAsked += question => asked += question is C2S_UseExpBottle ? 1 : 0;
        game.Runtime.Advance(1);
        Assert.Equal(0, asked);
        Release();

        var hero = Hero;
        // The hero stops at the player's level, 9, with a full bar instead of rising to 10.
        Assert.Equal((9, hero.MaxExperience), (hero.Level, hero.Experience));
        game.UntilText($"Lv.9 Experience {hero.MaxExperience}/{hero.MaxExperience}");
        game.UntilText(Waits);
        game.Until(() => Window.cardBattlePoint.Text == $"{hero.BattlePoint:N0}");
        Assert.True(hero.BattlePoint > power);
        Assert.Equal(1, Window.expBar.progressBar.FillAmount);

        Press(Window.expBottles[4]);
        game.UntilText("You have none of these. Use another EXP Potion.");

        // As soon as the player has risen, the next potion raises the hero.
        Tell("level 10");
        game.Click("ExpAddButton");
        game.Click("closeButton");
        // Open presses a cell of the list, so the hero's window has to be gone from above it
        // first.
        game.Until(static () => UIManager.Instance.getUI("HeroDetailInfoUI") is null);
        Open(Doom);
        Assert.DoesNotContain(Waits, game.Texts);
    }

    /// <summary>A potion that only fills the bar is given knowingly.</summary>
    [Fact]
    public void WhoeverCannotRiseSaysSoBeforeAPotionIsGiven()
    {
        // Puts the player level with the hero, who therefore can't rise although the bar still has
        // room.
        Tell($"level {Hero.Level}");
        Open(Doom);
        game.UntilText(Waits);
        Assert.True(Hero.Experience < Hero.MaxExperience);
    }

    [Fact]
    public void ShardsTellHowManyCallAHero()
    {
        Tell($"grant 8,7,{Shard},9");
        Open(Doom);
        // The tip is sent directly, for a single shard; the nine in the text must come from what
        // the player owns, not from the amount passed here.
        Message.Instance.SendItemTipsBox(Window, new IReward(AttributeType.AT_Item, Item.Type.T_Fragment, Shard, 1), default);
        game.UntilText("You have 9 of 30.");
    }

    [Fact]
    public void ATapGivesOnePotion()
    {
        Tell("grant 8,6,1001002,30");
        Open(Doom);
        game.Click("ExpAddButton");
        var portions = new List<int>();
        // Each answer adds its experience to the list, so the list's length is the number of
        // potions used.
        GameUpdate.Instance.Client!.OnUseExpBottle += (_, _, experience, _, _, _) => portions.Add(experience);
        Press(Window.expBottles[1]);
        // A tenth of a second makes a tap and not a hold. The full second after the release leaves
        // time for an unwanted second potion to show up.
        game.Runtime.Advance(0.1);
        Release();
        game.Until(() => portions.Count > 0);
        game.Runtime.Advance(1);
        Assert.Equal([500], portions);

        // More of them may come while they are looked at.
        Tell("grant 8,6,1001002,5");
        // Thirty less the one used, plus five, makes 34, shown without opening the potions again.
        Assert.Equal("34", Window.expBottles[1].mNumber!.Text);
    }

    [Fact]
    public void EscapePutsThePotionsAwayBeforeItLeavesTheHero()
    {
        Open(Doom);
        game.Click("ExpAddButton");
        Assert.True(Window.expBottlePanel.IsSwitchedOn);
        var input = game.Runtime.Single<Input>();
        input.Press(Key.Escape);
        // The key is held over some frames so that the game gets to see it; after its release
        // there is time for the panel to close.
        game.Runtime.Advance(0.1);
        input.Release(Key.Escape);
        game.Runtime.Advance(0.5);
        Assert.False(Window.expBottlePanel.IsSwitchedOn);
        Assert.True(Window.Object.IsActive);
    }

    [Fact]
    public void APassiveSkillTellsWhatEachOfItsNumbersIs()
    {
        Open(Doom);
        game.Click("skills");
        game.UntilText("Skill points 10/10");
        // The upgrade is handed in directly, from one skill ID to the next, so the text doesn't
        // depend on the hero's real progress.
        Window.Object.GetInChildren<UGUI_HeroSkill>().First().GetCardSkillUpgradeInfo(
            Doom, 10, 10, 0, [new() { SrcSkillID = Hero.Skills[3], DstSkillID = Hero.Skills[3] + 1, Actived = true }]);
        Assert.Contains("He and his friends heal when they strike: they gain 10%\u00a0→\u00a010.1% lifesteal, plus 10%\u00a0→\u00a010.1% of his own lifesteal.", string.Join(' ', game.Texts));
    }

    [Fact]
    public void ASkillAtItsHighestLevelPromisesNoNextOne()
    {
        Open(Doom);
        game.Click("skills");
        game.UntilText("Skill points 10/10");
        var page = Window.Object.GetInChildren<UGUI_HeroSkill>().First();
        // A next skill of -1 means that there is none, so the description must give the plain 10%
        // without an arrow and a second value.
        page.GetCardSkillUpgradeInfo(Doom, 10, 10, 0, [new() { SrcSkillID = Hero.Skills[3], DstSkillID = -1, Actived = true }]);
        Press(page.Object.GetInChildren<UGUI_SkillLevelUpTipsGrid>().First());
        Assert.EndsWith("lifesteal, plus 10% of his own lifesteal.", page.Object.GetInChildren<UGUI_SkillLevelUpTipsGrid>().First().skillTips!.mDesc!.Text);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(39)]
    public void WhatALevelBringsFitsTheRowOfEverySkill(int level)
    {
        Open(Doom);
        game.Click("skills");
        game.UntilText("Skill points 10/10");
        var page = Window.Object.GetInChildren<UGUI_HeroSkill>().First();
        List<string> cut = [];
        foreach (var hero in CardTemplateSet.Instance.Cards.Values.Where(static card => card.IsHero))
        {
            // The levels of a skill have consecutive IDs: level 1 is the skill's own ID, level 4
            // is that ID plus 3.
            page.GetCardSkillUpgradeInfo(
                hero.ID, 10, 10, 0, [.. hero.Skills.Select(skill => new SkillUpgrade.CardSkillInfo { SrcSkillID = skill + level - 1, Actived = true })]);
            // A text that needs more height than its row has would be cut off. They are gathered
            // over all heroes, so that a failure lists each of them at once.
            cut.AddRange(page.Object.GetInChildren<UGUI_SkillLevelUpTipsGrid>().Select(static row => row.mGain)
                .Where(static gain => gain.ShownSize.Y > gain.Rect.Height).Select(static gain => gain.Text));
        }

        Assert.Empty(cut);
    }

    [Fact]
    public void SkillsLearnUpToTheHerosLevel()
    {
        Open(Doom);
        game.Click("skills");
        game.UntilText("Skill points 10/10");
        var strike = SkillTemplateSet.Instance.getSkillTemplate(Hero.Skills[0]);
        game.UntilText($"Damage {strike.CurrentHurtValue} (+{strike.NextHurtValue})");
        // Each step costs one of ten points: level 2 leaves 9, level 5 leaves 6, hence 11 - level.
        // The world's answer is awaited before the next press.
        for (var level = 2; level <= 5; level++)
        {
            game.Click("add");
            game.Until(() => SkillTemplateSet.Instance.getSkillTemplate(Hero.Skills[0]).Level == level);
            game.UntilText($"{11 - level}/10 next in 00:");
        }

        // Points are left, so it is the hero's level that stops the sixth level.
        game.Click("add");
        game.UntilText("Skill level cannot exceed the hero level.");
    }

    [Fact]
    public void EvolutionAndStarsTakeWhatTheyAskFor()
    {
        Open(Doom);
        game.Click("evolution");
        game.UntilText("0/3");
        game.Click("materialBtn");
        game.UntilText("Not enough materials");
        game.Click("stars");
        game.UntilText("0/20");
        // Grey shows that the shards are missing, yet the button still takes a press and says why.
        Assert.Equal(Looks.Grey, Upgrade().Look);
        game.Click("risesAstral");
        game.UntilText("Not enough hero shards");

        // Nine pieces pay for exactly two evolutions, 3 and then 6. Of the 25 shards the second
        // star takes 20, which leaves the "5/40" seen at the end.
        Tell("grant 8,5,30001,9;8,7,1001021,25");
        game.Click("closeButton");
        Open(Doom);
        game.Click("evolution");
        game.UntilText("9/3");
        game.Click("materialBtn");
        game.Until(() => Hero.Quality == 1);
        game.Until(static () => Window.heroGrowNormal.Object.IsActive);
        game.UntilText($"{CardTemplateSet.Instance.getCardTemplate(Hero.ID).Name}+1");
        Assert.True(int.Parse(Window.heroGrowNormal.attackPlus.Text, CultureInfo.InvariantCulture) > 0);
        game.Until(static () => Window.heroGrowNormal.mAgain!.IsActive);
        var needs = Window.heroGrowNormal.mMaterialGrid!.Object.GetInChildren<UGUI_HeroMaterialGridInfo>().Select(static cell => cell.materialInfo!.ItemNum);
        // The offer to go on must name the price of the next evolution, not of the one just made:
        // 600 gold and the six pieces that remain.
        Assert.Equal(("600", 6), (Window.heroGrowNormal.mCostText!.Text, needs.Single()));
        game.Click("again");
        game.Until(() => Hero.Quality == 2);
        game.UntilText($"{CardTemplateSet.Instance.getCardTemplate(Hero.ID).Name}+2");
        // Nothing is left for a third, so it isn't offered.
        Assert.False(Window.heroGrowNormal.mAgain!.IsActive);
        game.Click("ok");
        game.Click("stars");
        game.UntilText("25/20");
        Assert.Null(Upgrade().Look);
        game.Click("risesAstral");
        game.Until(() => Hero.Star == 2);
        game.Until(static () => Window.heroRiseStarPanel.Object.IsActive);
        // The panel opens with the old number of stars; the new one lights up a moment later,
        // which the next line waits for.
        Assert.Equal([true, false, false, false, false, false], Lit());
        game.Until(() => Lit()[1]);
        game.Click("ok");
        game.UntilText("5/40");
        Assert.Equal(2, Window.mStars.Count(static s => s.OverridePicture is not null));

        static Image Upgrade() => Window.heroFragmentSource.risesAstralButton.Get<Image>()!;
        static bool[] Lit() => [.. Window.heroRiseStarPanel.mStars.Select(static s => s.Look is null)];
    }

    [Fact]
    public void EvolutionAndStarsKnowWhatHasChangedOnOtherPages()
    {
        Tell($"grant 0,90000;8,7,{CardTemplate.ShardOf(Doom)},20");
        Open(Doom);
        // These five come while the window is already open, so 25 shows that the page counts what
        // arrived since.
        Tell($"grant 8,7,{CardTemplate.ShardOf(Doom)},5");
        game.Click("stars");
        game.UntilText("25/20");
        game.Click("risesAstral");
        game.Until(static () => Window.heroRiseStarPanel.Object.IsActive);
        game.Click("ok");
        game.Click("evolution");
        // A star changes the hero's values, so the evolution page has to show the life of now and
        // not the one from when the window opened.
        game.UntilText($"HP: {Hero.Life}");
    }

    /// <summary>What it took is gone before its stars have flown.</summary>
    [Fact]
    public void ANewStarTellsWhichSkillHasGrownWithIt()
    {
        // Exactly the forty shards that the third star costs, so none are left while it is
        // celebrated.
        Tell($"grant 0,90000;8,7,{CardTemplate.ShardOf(Doom)},40");
        game.Change("Ann", static state => state.Cards.Find(static c => c.ID == Doom)!.Star = 2);
        Open(Doom);
        game.Click("stars");
        game.UntilText("40/40");
        game.Click("risesAstral");
        game.Until(static () => Window.heroRiseStarPanel.Object.IsActive);
        Assert.True(Window.heroRiseStarPanel.skillInfo.Object.IsActive);
    }

    [Theory]
    [InlineData(Doom, 1, "materialBtn")]
    [InlineData(Doom, 4, "rise")]
    [InlineData(Refinable, 5, "refine")]
    public void ADoubleClickPaysOnce(int hero, int page, string button)
    {
        Ask(static me => me.AddCard(Refinable));
        game.Change("Ann", static state => state.Cards.Find(static c => c.ID == Doom)!.Star = 5);
        // There is enough for more than one step on each page, or a lack of material would hide a
        // second payment. For fame and aptitude, three stones cover the first step (1) and the
        // second (2).
        Tell("level 30", "grant 0,90000;8,5,30001,50;8,5,103064,3");
        var paid = 0;
        // Each case sends a different question, so any of the three is counted.
        GameUpdate.Instance.Client!.OnAsked += question => paid += question is C2S_CardUpgrade or C2S_CardHallOfFameLevelUpgrade or C2S_CardRefining ? 1 : 0;
        Open(hero);
        // Opening from the list has set currentCard to the wanted hero; the window is then opened
        // again straight at the page to be tested.
        UIManager.Instance.CloseUI("HeroDetailInfoUI");
        UIManager.Instance.Open(new ShownHero(UGUI_HeroUIBase.currentCard!) { defaultIndexSubSelect = page });
        game.Runtime.Advance(0.5);
        game.DoubleClick(button);
        game.Runtime.Advance(0.5);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void WhatWasPressedWaitsForItsAnswerAndIsAskedAgainWhenThatIsLost()
    {
        var (client, asked) = (GameUpdate.Instance.Client!, 0);
        client.OnAsked += question => asked += question is C2S_CardWaken ? 1 : 0;
        Open(Doom);
        game.Click("stars");
        game.UntilText("0/20");
        game.HasPromptAnswers = false;
        Tell("delay 60");
        // The second press comes a whole second later, while the answer is still held back, and
        // must not send another question.
        game.DoubleClick("risesAstral", pause: 1);
        Assert.Equal(1, asked);

        // No frame passes meanwhile, or the game might have connected anew already.
        Assert.Equal(["ok", "ok"], Ask(static me => new[] { me.World.Commands.Run("delay 0"), me.World.Commands.Run("drop") }));
        // Waits by the real clock, for at most ten seconds, until the client has noticed the loss.
        Assert.True(SpinWait.SpinUntil(client.isOffline, TimeSpan.FromSeconds(10)));
        client.reconnect();
        game.Until(client.isOk);
        // Logging in again is what sends the open question a second time, which makes the count
        // two.
        client.relogin(Global.sessionID, 1, "");
        game.UntilText("Not enough hero shards");
        Assert.Equal(2, asked);
    }

    [Fact]
    public void AStarWhoseAnswerWasLostIsShownOnce()
    {
        Tell($"grant 0,90000;8,7,{CardTemplate.ShardOf(Doom)},25");
        Open(Doom);
        game.Click("stars");
        game.UntilText("25/20");
        // The world carries out the request but its answer gets lost, so the client has to find
        // out in another way that the star is there.
        game.Order("lose C2S_CardWaken");
        game.Click("risesAstral");
        game.Until(static () => Window.heroRiseStarPanel.Object.IsActive);
        // Leaves time for a second celebration, which would light a third star.
        game.Runtime.Advance(2);
        Assert.Equal(2, Window.heroRiseStarPanel.mStars.Count(static s => s.Look is null));
    }

    /// <summary>The hero has grown all the same.</summary>
    [Fact]
    public void AStarThatIsAnsweredLateIsNotCelebratedOnTheNextHero()
    {
        Tell($"grant 0,90000;8,7,{CardTemplate.ShardOf(Doom)},20");
        Open(Doom);
        game.Click("stars");
        game.UntilText("20/20");
        var isAnswered = false;
        GameUpdate.Instance.Client!.OnAnswered += question => isAnswered |= question is C2S_CardWaken;
        game.Order("delay 1");
        game.HasPromptAnswers = false;
        game.Click("risesAstral");
        // The window holds its other buttons for about a second after a request, so "next" would
        // do nothing before that.
        game.Runtime.Advance(1.1);
        game.Click("next");
        game.Until(() => isAnswered);
        game.Order("delay 0");
        game.HasPromptAnswers = true;
        // Time enough for a late celebration to open above the wrong hero.
        game.Runtime.Advance(2);
        Assert.NotEqual(Doom, UGUI_HeroUIBase.currentCard!.ID);
        Assert.False(Window.heroRiseStarPanel.Object.IsActive);
        // The star itself must not be lost with its celebration.
        Assert.Equal(2, Hero.Star);
    }

    /// <summary>No other button stands below a finger that presses it again.</summary>
    [Fact]
    public void AnEvolutionIsToldTogetherWithTheNextOne()
    {
        Tell("grant 0,90000;8,5,30001,9");
        Open(Doom);
        game.Click("evolution");
        game.UntilText("9/3");
        // The delay leaves a gap in which the panel could open without the offer of the next
        // evolution. Nine pieces pay for both, so the offer has to be there as soon as the panel
        // is.
        game.Order("delay 0.3");
        game.HasPromptAnswers = false;
        game.Click("materialBtn");
        game.Until(static () => Window.heroGrowNormal.Object.IsActive);
        Assert.True(Window.heroGrowNormal.mAgain!.IsActive);
    }

    [Fact]
    public void AWindowWaitsForWhatIsDoneInItButNotForLong()
    {
        Open(Doom);
        game.Click("stars");
        game.UntilText("0/20");
        game.HasPromptAnswers = false;
        Tell("delay 60");
        game.Click("risesAstral");
        Assert.True(IsHeld("closeButton"));
        game.Runtime.Advance(1.1);
        // After a good second the way out is free again, while the button whose answer is still
        // missing stays held and can't ask twice.
        Assert.Equal((false, true), (IsHeld("closeButton"), IsHeld("risesAstral")));

        static bool IsHeld(string button) => CanvasRoot.Current.Pointers.IsHeld!(Window.Object.Find(button)!);
    }

    [Fact]
    public void FindLeadsToAStageThatGivesTheShardAndBackToTheHero()
    {
        const int StageBefore = 1002006;
        const int HardStage = 2001001;
        // Having passed the stage before opens the hard one, which must then stand first in the
        // list, ahead of those still locked.
        game.Change("Ann", static state => state.Stars[StageBefore] = 7);
        Open(Doom);
        game.Click("stars");
        game.Click("find");
        game.UntilText("This dungeon is locked");
        // A late answer lists them anew, so whoever presses one looks for it then.
        List<UGUI_HeroFragmentSourceGridInfo> Stages() =>
            [.. Window.mSourcePage.Object.GetInChildren<UGUI_HeroFragmentSourceGridInfo>().Where(static r => r is { isSpecialLoot: false, dungeonID: > 0 })];
        var stages = Stages();
        Assert.Equal(HardStage, stages[0].dungeonID);
        Assert.All(stages, static s => Assert.Equal(s.dungeonIsOpen, s.gotoDungeon!.IsInteractable));
        Assert.False(stages[^1].dungeonIsOpen);
        // Passes a function instead of the row itself, because Press waits half a second before it
        // looks and the rows may have been replaced by then.
        Press(() => Stages()[0].gotoDungeon!, isClick: true);
        game.UntilOpen("DungeonInfoUI");
        Assert.Equal(HardStage, UGUI_DungeonInfoUI.mDungeonID);

        game.Click("closeBtn");
        game.UntilOpen("HeroDetailInfoUI");
        game.UntilText("0/20");
        Assert.Equal(Doom, UGUI_HeroUIBase.currentCard!.ID);
    }

    [Fact]
    public void APageChosenBeforeTheHeroHasComeIsShownWithHim()
    {
        game.HasPromptAnswers = false;
        Tell("delay 1");
        // The cards are marked as changed while answers take a second, so the window opens before
        // it has a hero. The page is chosen in that gap and must still be shown when the hero
        // comes.
        ClientData.CardsData.CardsDataChange();
        UIManager.Instance.Open(new ShownHero { enterWithoutSpecifyCard = true });
        game.Runtime.Advance();
        Window.ClickFragmentSource();
        game.Until(static () => Window.heroFragmentSource.Object.IsActive);
    }

    [Fact]
    public void AHeroStillToBeWonIsThereAgainAfterAStage()
    {
        OpenList();
        UntilListed();
        // Hero_0 is the first of the heroes still to be won, not one of the player's own.
        game.Click("Hero_0");
        game.UntilOpen("HeroDetailInfoUI");
        var name = Window.cardName.Text;
        UIManager.Instance.JumpToDungeonByID(1001001);
        game.UntilOpen("DungeonInfoUI");
        game.Click("closeBtn");
        game.UntilOpen("HeroDetailInfoUI");
        // The same hero has to be back, and still as one not owned, which is why there is no
        // battle power.
        Assert.Equal((name, false), (Window.cardName.Text, Window.mBattlePoint.IsActive));
    }

    [Fact]
    public void ThePlacesOfAMaterialAreLeftWithTheHero()
    {
        Open(Doom);
        game.Click("evolution");
        game.Until(static () => Window.Object.GetInChildren<UGUI_ClickItem>().Any(static c => c.mItem is not null));
        Window.onClickItem(Window.Object.GetInChildren<UGUI_ClickItem>().First(static c => c.mItem is not null).Object);
        game.UntilOpen("ItemMaterialUI");
        UIManager.Instance.JumpToDungeonByID(1001001);
        game.UntilOpen("DungeonInfoUI");
        game.Click("closeBtn");
        game.UntilOpen("HeroDetailInfoUI");
        // The window with the places lay above the hero when the stage was opened, and must not
        // come back with the hero.
        Assert.Null(UIManager.Instance.getUI("ItemMaterialUI"));
    }

    [Fact]
    public void PlacesFollowTheHeroAndLeadBackToTheStars()
    {
        Open(Doom);
        game.Click("stars");
        game.Click("find");
        game.UntilText("Draw card");
        var first = Window.mSourcePage.mSources.mIconName.Text;
        game.Click("next");
        // The open list of places has to change over to the next hero by itself, without "find"
        // being pressed again.
        game.Until(() => Window.mSourcePage.mSources.mIconName.Text != first);
        Assert.Contains(UGUI_HeroUIBase.currentCard!.Name, Window.mSourcePage.mSources.mIconName.Text);
        // Goes back one step, from the places to the stars, and not out of the hero's window.
        game.Click("back");
        Assert.True(Window.heroFragmentSource.Object.IsActive);
        Assert.False(Window.mSourcePage.Object.IsActive);
    }

    [Fact]
    public void TheMaterialsOfHeroesAreLookedAtOneByOne()
    {
        Tell("grant 8,5,30001,2");
        Open(Doom);
        game.Click("evolution");
        game.UntilText("2/3");
        game.Click("all");
        game.UntilOpen("HeroMaterialsUI");
        // The materials take the place of the hero's window, so the way back has to open it anew
        // with the right hero and page.
        Assert.Null(UIManager.Instance.getUI("HeroDetailInfoUI"));
        game.UntilText("2/3");
        // Two of three pieces are not enough, so evolving isn't offered here.
        Assert.False(Materials.evolve!.Object.IsActive);
        game.Click("next");
        game.Until(static () => UGUI_HeroUIBase.currentCard!.ID != Doom);
        var shown = UGUI_HeroUIBase.currentCard!.ID;
        game.Click("closeBtn");
        game.UntilOpen("HeroDetailInfoUI");
        // The hero who was turned to among the materials is the one to return to, not the one who
        // was left.
        Assert.Equal(shown, UGUI_HeroUIBase.currentCard!.ID);
        Assert.True(Window.heroMaterials.Object.IsActive);
    }

    [Fact]
    public void NobodyEvolvesByWhatTheHeroBeforeNeeded()
    {
        Tell("grant 8,5,30001,3");
        Open(Doom);
        game.Click("evolution");
        game.Until(static () => Window.heroMaterials.mButton.IsSwitchedOn);
        // With answers held back, the next hero's needs are unknown right after the press. The
        // button must go off at once and not stay lit for the needs of the hero before.
        game.Order("delay 1");
        game.HasPromptAnswers = false;
        game.Click("next");
        Assert.False(Window.heroMaterials.mButton.IsSwitchedOn);
    }

    [Fact]
    public void EvolvingFromTheMaterialsIsConfirmedFirst()
    {
        Tell("grant 8,5,30001,3");
        Open(Doom);
        game.Click("evolution");
        game.UntilText("3/3");
        game.Click("all");
        game.UntilOpen("HeroMaterialsUI");
        game.Click("evolve");
        game.Click("cancel");
        // Cancelling closes just the question; the same button can then open it again.
        Assert.False(Materials.mEvolutionTips!.Object.IsActive);
        game.Click("evolve");
        game.Click("confirm");
        game.UntilOpen("HeroDetailInfoUI");
        game.Until(() => Hero.Quality == 1);
        game.Until(static () => Window.heroGrowNormal.Object.IsActive);
        game.Until(static () => Window.mHalo.Color == ColorOf(quality: 1));
        // Were both colours the same, the wait for the halo above would prove nothing.
        Assert.NotEqual(ColorOf(quality: 0), ColorOf(quality: 1));

        static Color ColorOf(int quality)
        {
            var (r, g, b) = Card.GetQualityColor(quality);
            return new Color(r, g, b);
        }
    }

    [Fact]
    public void ACardTurnsOverToAHigherAptitude()
    {
        Open(Doom);
        game.Runtime.Advance(0.5);
        // The turn is started by hand, from aptitude 13 to 17, with an attack that falls from 9 to
        // 7.
        Window.heroAwaken.HeroQualification(new Card.AttrChangeInfo { SrcAttack = 9, DstAttack = 7 }, 13, 17);
        var card = Window.heroAwaken.mHeroCard!;
        // The plus stands before the difference whatever its sign: 7 - 9 gives "+-2".
        Assert.Equal("+-2", Window.heroAwaken.attackPlus.Text);
        // The card starts with the old aptitude's picture and shows the new one after it has
        // turned: 13 belongs to picture 1, and 17 to picture 5.
        Assert.Equal(Window.mQualificationSprs[1], card.mQualification!.OverridePicture);
        game.Runtime.Advance(2);
        Assert.Equal(Window.mQualificationSprs[5], card.mQualification!.OverridePicture);
    }

    [Fact]
    public void AptitudeIsAPageOfHeroesWhoCanBeRefined()
    {
        const int Stone = 103064;
        Tell("level 24", $"grant 0,90000;8,5,{Stone},3");
        Open(Doom);
        Assert.False(Window.imaEquipRefine.Object.IsActive);
        game.Click("closeButton");

        // Makes Doom refinable, first in the client's table and then in the world's. Both must
        // agree, or one would offer what the other refuses.
        CardsRefineSet.Instance.loadConfig($"hero\n{Doom}");
        Ask(static me =>
        {
            me.World.Content.Tables.Of<CardsRefineSet>().loadConfig($"hero\n{Doom}");
            return true;
        });
        Open(Doom);
        game.Click("refining");
        game.UntilText("Refining unlocks at Lv.25.");
        // Below level 25 the press brings a message and leaves the page where it was.
        Assert.True(Window.heroAttributes.Object.IsActive);
        Tell("level 25");
        game.Until(static () => Global.player!.Level == 25);
        game.Click("stars");
        game.Click("find");
        game.Click("refining");
        // The list of places lies over the pages, so choosing another page has to put it away.
        Assert.False(Window.mSourcePage.Object.IsActive);
        game.UntilText("3/1");

        var cell = Window.heroQualification.mMaterialGrid.Object.GetInChildren<UGUI_HeroQualificationClick>().Single();
        Assert.Equal($"5_{Stone}", cell.Object.Name);
        Press(cell);
        game.UntilText("Awakens what sleeps in a hero.");
        Release();
        game.Click("refine");
        game.Until(static () => Window.heroAwaken.Object.IsActive);
        game.Click("ok");
        // One of the three stones is spent, and the next step asks for two.
        game.UntilText("2/2");
        game.Click("next");
        game.Until(static () => UGUI_HeroUIBase.currentCard!.ID != Doom);
        // The next hero can't be refined, so the window falls back to the attributes and the tab
        // goes away.
        Assert.True(Window.heroAttributes.Object.IsActive);
        Assert.False(Window.imaEquipRefine.Object.IsActive);
    }

    [Fact]
    public void AHeroOfTheHighestFameHasNoAbilityOfAnother()
    {
        Open(Doom);
        Window.heroFame.setMax(new HallOfFame.CardLevelInfo { CurLevel = 9, CurSkills = [902201] });
        Assert.NotEqual("", Window.heroFame.mCurSkill.Text);
        // The same page is filled a second time, now without a skill, and must not keep the text
        // of the first.
        Window.heroFame.setMax(new HallOfFame.CardLevelInfo { CurLevel = 9 });
        Assert.Equal("", Window.heroFame.mCurSkill.Text);
    }

    [Fact]
    public void FameIsAPageOfHeroesWithFiveStars()
    {
        Tell("level 40", "grant 0,50000;8,5,103064,1");
        game.Change("Ann", static state =>
        {
            var hero = state.Cards.Find(static c => c.ID == Doom)!;
            (hero.Star, hero.Level) = (5, 40);
        });
        Open(Doom);
        game.Click("fame");
        game.UntilText("Level 3 unlocks ability: Steady Hand");
        game.Click("rise");
        // The single stone paid for the first step; the second asks for two, and none are left.
        game.UntilText("0/2");
        Assert.Equal("x1", Window.heroFame.mFameLevelBefore.Text);
        game.Click("rise");
        game.UntilText("Not enough material.");
        game.Click("next");
        game.Until(static () => UGUI_HeroUIBase.currentCard!.ID != Doom);
        // The next hero lacks the five stars, so the fame page can't stay.
        Assert.True(Window.heroAttributes.Object.IsActive);
    }

    [Fact]
    public void TheNextFamousHeroHasAFameOfTheirOwn()
    {
        Tell("level 40", "grant 0,50000;8,5,103064,4");
        // All of Ann's heroes get five stars, so the fame page stays when the next one is turned
        // to.
        game.Change("Ann", static state => state.Cards.ForEach(static hero => (hero.Star, hero.Level) = (5, 40)));
        Open(Doom);
        game.Click("fame");
        game.Click("rise");
        game.UntilText("3/2");
        game.Click("next");
        // Three of the four stones are left. Doom's second step asks for two, but the next hero is
        // still before the first and needs one.
        game.UntilText("3/1");
    }

    [Fact]
    public void GoldBoughtAboveTheStarsIsThereForTheNextOne()
    {
        Tell($"grant 1,500;8,7,{CardTemplate.ShardOf(Doom)},20");
        // Gold is now the one thing missing for the star, since the twenty shards are there.
        game.Change("Ann", static state => state.Player.Gold = 0);
        Open(Doom);
        game.Click("stars");
        game.UntilText("20/20");
        Assert.Equal((Looks.Grey, false), Now());
        game.Click("goldAddBtn");
        game.Click("okBtn");
        // No page is pressed in between: the button and its dot have to notice the new gold by
        // themselves.
        game.Until(static () => Now() == (null, true));

        static (string? Button, bool HasDot) Now() => (Window.heroFragmentSource.risesAstralButton.Get<Image>()!.Look, Window.mWakeUpHint.IsSwitchedOn);
    }

    [Fact]
    public void GoldOfAPackIsThereForTheNextStar()
    {
        Tell($"grant 1,5000;8,7,{CardTemplate.ShardOf(Doom)},20");
        game.Change("Ann", static state => (state.Player.Gold, state.Player.VipLevel) = (0, 1));
        Open(Doom);
        game.Click("stars");
        game.UntilText("20/20");
        UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 1 });
        game.UntilOpen("VIPUI");
        // The pack is claimed directly through the client while its window covers the hero's,
        // whose button and dot must still follow the gold.
        GameUpdate.Instance.Client!.getVipReward(1);
        game.Until(static () => (Window.heroFragmentSource.risesAstralButton.Get<Image>()!.Look, Window.mWakeUpHint.IsSwitchedOn) == (null, true));
    }

    /// <summary>The store lies above the page that asks for them.</summary>
    [Fact]
    public void BloodStonesOfTheStoreAreThereOnTheWayBack()
    {
        Tell("level 40");
        game.Change("Ann", static state => state.Cards.Find(static c => c.ID == Doom)!.Star = 5);

        // Here from elsewhere, without a press on the tab.
        UIManager.Instance.Open(new ShownHero(ClientData.CardsData.GetCardByID(Doom)!) { defaultIndexSubSelect = 4 });
        game.UntilText("0/1");
        game.Click("goldGemBtn");
        game.UntilOpen("VIPUI");
        // The stones arrive while the store covers the page; the count has to be right when it
        // closes.
        Tell("grant 8,5,103064,10");
        UIManager.Instance.CloseUI("VIPUI");
        game.UntilText("10/1");
    }

    [Fact]
    public void PagesTurnInTheOrderOfTheListAndOldAnswersAreLeftOut()
    {
        Open(Doom);
        game.Runtime.Advance(0.5);
        var first = UGUI_HeroUIBase.currentCard!.Index;
        game.Click("next");
        // Asks for the first hero again just after turning to the next, so that an answer for a
        // hero no longer shown comes in.
        ClientData.CardsData.getCard(first, true);
        game.Until(() => UGUI_HeroUIBase.currentCard!.Index != first);
        // A second is enough for that answer to arrive; it must not turn the page back.
        game.Runtime.Advance(1);
        Assert.NotEqual(first, UGUI_HeroUIBase.currentCard!.Index);
        game.Click("before");
        game.Until(() => UGUI_HeroUIBase.currentCard!.Index == first);
    }

    [Fact]
    public void ShardsCallAHeroAndTheOthersCanBeLookedAt()
    {
        // One more than the thirty that call this hero, so the cell can be pressed to win him.
        Tell("grant 8,7,1001008,31");
        OpenList();
        game.UntilText("31/30");
        game.Click("Hero_0");
        game.UntilOpen("ContinuePage");
        // The press on a hero with enough shards calls him instead of showing him, and the world
        // must already own him.
        Assert.Contains(Omniknight, Ask(static me => me.State.Cards.Select(static c => c.ID).ToList()));
        UIManager.Instance.getUI<UGUI_ContinuePage>("ContinuePage")!.OnClickContinue();
        // The list is built anew with the hero among the player's own. Hero_0 afterwards means
        // another one still to be won, so it can't be pressed before that is done.
        game.Until(() => UGUI_HeroUIBase.allCards.Exists(static c => c.ID == Omniknight));
        game.Until(static () => !UGUI_HeroListingUI.isDefiningCards);

        game.Click("Hero_0");
        game.UntilOpen("HeroDetailInfoUI");
        var shown = UGUI_HandBookDetailInfo.mHandBookInfo;
        Assert.False(Window.mBattlePoint.IsActive);
        game.Click("before");
        // Going back from the first hero leads round to the last, and one step forward returns to
        // the first.
        Assert.Equal(UGUI_HandBook.mAllHeroList[^1], UGUI_HandBookDetailInfo.mHandBookInfo);
        game.Click("next");
        Assert.Equal(shown, UGUI_HandBookDetailInfo.mHandBookInfo);
        game.Click("skills");
        game.UntilText("Passive Skill");
        game.Click("closeButton");
        game.UntilOpen("HeroListingUI");
    }

    [Fact]
    public void TheListFollowsItsTabsAndItsOrder()
    {
        game.Change("Ann", static state => (state.Cards[0].Level, state.Cards[1].Level, state.Cards[2].Level) = (20, 3, 7));
        OpenList();
        // Without a choice the list runs from the highest level to the lowest.
        Assert.Equal([20, 7, 3], Levels());
        // The list of indexes, by which the hero's window turns its pages, has to follow the order
        // of the cells.
        Assert.Equal(Cells().Select(static c => c.CardInfo!.Index), UGUI_HeroUIBase.allCardsIndex);
        game.Click("sort");
        game.Click("quality");
        // By quality the hero of level 20 comes last, so the new order can't be mistaken for the
        // old one.
        game.Until(() => Levels()[2] == 20);
        game.Click("support");
        game.Runtime.Advance(0.2);
        Assert.Equal(UGUI_HeroUIBase.supportTypeCards.Count, Levels().Count);

        IEnumerable<UGUI_HeroCard> Cells() => UIManager.Instance.getUI<UGUI_HeroListingUI>("HeroListingUI")!.heroGrid.Object.GetInChildren<UGUI_HeroCard>();
        List<int> Levels() => [.. Cells().Select(static c => c.CardInfo!.Level)];
    }

    private void OpenList()
    {
        // The heroes still to be won come from the handbook, so its data must be there before the
        // list opens.
        game.Until(static () => ClientData.handbookData.GetHandbook() is not null);
        UIManager.Instance.OpenUIAsync("HeroListingUI");
        UntilListed();
    }

    private void UntilListed()
    {
        // The heading alone isn't enough: the cells are ready to be pressed when isDefiningCards
        // is off as well.
        game.UntilText("Still to be won");
        game.Until(static () => !UGUI_HeroListingUI.isDefiningCards);
    }

    private void Open(int hero)
    {
        // After a hero's window has closed the list may still be open, and it is then used as it
        // stands.
        if (UIManager.Instance.getUI("HeroListingUI") is null)
            OpenList();
        UntilListed();
        // The cells of owned heroes are named after their card ID.
        game.Click($"{hero}");
        game.UntilOpen("HeroDetailInfoUI");
    }

    private void Press(Component cell) => Press(() => cell);

    /// <summary>
    /// Lets half a second pass and looks for the cell only then, so one that has been replaced or
    /// moved meanwhile is still hit. Without isClick the finger stays down until Release is called.
    /// </summary>
    private void Press(Func<Component> find, bool isClick = false)
    {
        game.Runtime.Advance(0.5);
        var rect = find().Get<Rect>()!;
        var middle = rect.PointToCanvas(rect.Area.Center);
        game.Press(middle.X, middle.Y);
        if (isClick)
            game.Release(middle.X, middle.Y);
    }

    /// <summary>
    /// Lifts the finger at a fixed point of the canvas, not above the cell it pressed.
    /// </summary>
    private void Release() => game.Release(640, 360);
}
