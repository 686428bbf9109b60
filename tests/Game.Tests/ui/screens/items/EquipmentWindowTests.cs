/*
 * Drives the equipment windows with clicks, presses and awaited texts, and compares what they show
 * with the state of the world behind them. Tests change that world through Tell, Ask or
 * game.Change, while the client keeps its own copy in ClientData; OpenTeam and OpenForge therefore
 * call Refresh before they open a page. Static fields such as mCurrentCardIndex, currentSelectItem
 * and defaultSubIndex say which hero, piece and tab are in view. Some tests call a page's handler
 * directly, to hand it an answer made up for the case.
 */
using ClientCore;
using Engine;
using Engine.Tests;
using World;
using static ClientCore.Item.Type;

namespace Game.Tests;

/// <summary>How equipment is put on, taken off and worked on, against the world.</summary>
public sealed class EquipmentWindowTests : WindowTests
{
    private const int Grand = 1001004;

    /// <summary>
    /// Level 30 for player and heroes is the ground the tests stand on: it decides which pieces can
    /// be worn and which forge pages are open. A test that needs another level sets it afterwards.
    /// </summary>
    public EquipmentWindowTests()
    {
        Tell("level 30", "grant 0,500000");
        game.Change("Ann", static state => state.Cards.ForEach(static c => c.Level = 30));
    }

    /// <summary>
    /// Looked up anew at each use, so it follows a window that was closed and opened again. The
    /// window must be open: Pages and Refining build on this and fail on null otherwise.
    /// </summary>
    private static UGUI_HeroEquipBagUI Forge => UIManager.Instance.getUI<UGUI_HeroEquipBagUI>("HeroEquipBagUI")!;

    private static GrowthPages Pages => Forge.Get<GrowthPages>()!;

    private static UGUI_NormalRefine Refining => Pages.Page<UGUI_NormalRefine>();

    /// <summary>The stones on their way to the piece.</summary>
    private static IEnumerable<Image> Flying => Refining.Object.GetInChildren<Image>().Where(static image => image.Object.Name == "fed");

    private static UGUI_ItemBagUI Choice => UIManager.Instance.getUI<UGUI_ItemBagUI>("ItemBagUI")!;

    /// <summary>
    /// What the hero in view wears in slot 0 according to the world, not to the client's copy; null
    /// means the slot is empty. It needs a hero in view, because an index that no card has makes
    /// the lookup fail.
    /// </summary>
    private Item? Worn
    {
        get
        {
            var hero = UGUI_FormationMainUI.mCurrentCardIndex;
            return Ask(me => me.State.Cards.Find(c => c.Index == hero)!.Equipments[0].item);
        }
    }

    [Fact]
    public void ABetterPieceIsPutOnAndTakenOffAgain()
    {
        Tell($"grant 8,0,{Grand},1;8,0,1001001,1");
        // The grant reaches the client's bag with a delay, so the test waits for it before it goes
        // on.
        game.Until(static () => ClientData.BagData.equipList.Exists(static i => i.ID == Grand));
        OpenTeam();
        Assert.NotEqual(Grand, Worn!.ID);
        game.Click("equip0");
        game.UntilOpen("ItemDetailUI");
        game.UntilText("Equipped by");
        game.Click("change");
        game.UntilOpen("ItemBagUI");
        Assert.StartsWith($"Worn now: {Worn.Name} Lv.1", Choice.mWorn.Text);
        PutOnFirst();
        game.UntilOpen("ItemDetailUI");
        game.UntilText("Grand Sword");
        // Both sides must agree before the next click: the world has to hold the new piece, and
        // the detail window has to have switched to it, since the forge is opened from there.
        game.Until(() => Worn?.ID == Grand && UGUI_ItemDetailUI.mCurrentEquipInfo?.ID == Grand);
        game.Click("pack");
        game.UntilOpen("HeroEquipBagUI");
        Assert.Equal(Grand, UGUI_HeroEquipBagUI.currentSelectItem!.ID);
        game.Click("closeButton");
        game.UntilOpen("ItemDetailUI");

        game.Click("unequip");
        game.UntilOpen("FormationMainUI");
        // Taking off is followed in order: first the world empties the slot, then the client's
        // card does, and last the piece is back in the client's bag. The click on the slot has to
        // come after that, because an empty slot opens the bag where a filled one opens the
        // details.
        game.Until(() => Worn is null);
        game.Until(static () => ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mCurrentCardIndex)?.Equipments[0].item is null);
        game.Runtime.Advance(1);
        game.Until(static () => HeadlessGame.HasAllData && ClientData.BagData.equipList.Exists(static i => i.ID == Grand));
        game.Click("equip0");
        game.UntilOpen("ItemBagUI");
        game.Click("closeBtn");
        game.UntilOpen("FormationMainUI");
    }

    /// <summary>Half of the page was empty for as long as the answers took.</summary>
    [Theory]
    [InlineData(true, "Equipment")]
    [InlineData(false, "Team 1")]
    public void WhoeverPutsSomethingOnComesBackToAWholePage(bool isReplaced, string title)
    {
        Tell($"grant 8,0,{Grand},1");
        OpenTeam();
        if (!isReplaced)
        {
            game.Click("equip0");
            game.Click("unequip");
            game.UntilOpen("FormationMainUI");
            // The slot must be empty on the client as well, or the next click would lead to the
            // piece's details instead of the bag.
            game.Until(static () => HeadlessGame.HasAllData && ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mCurrentCardIndex)?.Equipments[0].item is null);
            game.Runtime.Advance(0.5);
        }

        game.Click("equip0");
        if (isReplaced)
            game.Click("change");
        game.UntilOpen("ItemBagUI");
        CanvasRoot.Current.FadesOut = true;
        PutOnFirst();
        // Answers are held back from here on, so the page below stays in the state it has while it
        // waits for them.
        game.HasPromptAnswers = false;
        game.Until(static () => UIManager.Instance.getUI("ItemBagUI") is null);
        // The bag is already gone for the UIManager but still fading, so it is painted. The page
        // to come must not show yet, not even in part.
        RecordingPainter before = new();
        CanvasRoot.Current.Paint(before);
        Assert.DoesNotContain(title, before.Texts);
        Assert.Contains("Put it on", before.Texts);

        game.HasPromptAnswers = true;
        var first = game.Texts;
        Assert.Contains(title, first);
        game.Runtime.Advance(1);
        // Except looks one way only: texts may vanish during this second, but none may appear that
        // wasn't there at first sight, which would mean the page had been shown unfinished.
        Assert.Empty(game.Texts.Except(first));
    }

    [Fact]
    public void APageThatWaitsForItsAnswersComesBelowWhatHasOpenedSince()
    {
        CanvasRoot.Current.FadesOut = true;
        game.HasPromptAnswers = false;
        Tell("delay 9");
        UIManager.Instance.OpenUIAsync("FormationMainUI");
        var page = UIManager.Instance.getUI("FormationMainUI")!.Object;
        // With its answers held back the page exists but is marked as awaited. The mark must be
        // gone a second later even though no prompt answers were allowed.
        Assert.True(page.Get<Canvas>()!.IsAwaited);
        game.Runtime.Advance();

        // Whoever presses Escape now doesn't want to quit the game.
        Assert.True(UIManager.Instance.HasWayBack);
        UIManager.Instance.OpenUIAsync("MailUI");
        game.Runtime.Advance(1);
        Assert.False(page.Get<Canvas>()!.IsAwaited);
        // A lower sibling index means further down, so the page that was asked for first doesn't
        // cover the mail opened while it waited.
        Assert.True(page.SiblingIndex < UIManager.Instance.getUI("MailUI")!.Object.SiblingIndex);
    }

    [Fact]
    public void ForThosePiecesAHeroIsTooYoung()
    {
        // This piece asks for more than the level 30 that the constructor gave each hero, so the
        // attempt to wear it is refused.
        Tell($"grant 8,0,1001005,1");
        OpenTeam();
        game.Click("equip0");
        game.UntilOpen("ItemDetailUI");
        game.Click("change");
        game.UntilOpen("ItemBagUI");
        PutOnFirst();
        game.UntilText("Level is too low, cannot equip.");
        // The refusal leaves the choice open, so another piece can be picked.
        Assert.NotNull(UIManager.Instance.getUI("ItemBagUI"));
    }

    [Fact]
    public void APieceGrowsInTheForge()
    {
        // The 30 pieces of 30011 feed the refinement, and the 4 of 30015 are exactly the price of
        // the first star, read below as 4/4.
        Tell("grant 8,5,30011,30;8,5,30015,4");
        OpenForge();
        game.UntilText("Current Level: 1/60");
        // The failure is used up by one request: the first click gets the refusal, and the same
        // click half a second later brings level 2.
        Tell($"fail C2S_EquipEnchant {(int)SysError.E_NoEnoughLevel}");
        game.Click("onceIntensify");
        game.UntilText("Your next level allows more.");
        game.Runtime.Advance(0.5);
        game.Click("onceIntensify");
        game.UntilText("Current Level: 2/60");
        var attack = Ask(static me => me.State.Cards[0].Attack);
        ClientData.CardsData.getCards(false);
        // The world's attack value is the measure. The client has to arrive at the same number
        // after it has asked for its cards again.
        game.Until(() => ClientData.CardsData.Cards.FirstOrDefault()?.Attack == attack);
        game.Click("quick");
        game.UntilText("to unlock the Quick Enhance function.");

        game.Click("refine");
        game.UntilText("0/60");
        var stone = Refining.mRefineMaterialsImage[0].Get<Rect>()!;
        game.Runtime.Advance(0.4);
        var middle = stone.PointToCanvas(stone.Area.Center);
        // The stone is held down, not tapped, so that one stone follows another until the first
        // refining level is reached.
        game.Press(middle.X, middle.Y);
        game.UntilText("Lv: 1");
        game.Release(middle.X, middle.Y);
        game.Click("bonuses");
        game.UntilText("HP +120");
        game.Click("exit");

        game.Click("starup");
        game.UntilText("4/4");
        Assert.True(Pages.mHints[2].Object.IsActive);
        game.Click("rise");
        game.Until(IsFlying);
        game.Runtime.Advance(0.3);
        // The star is already paid for but still on its way, so the head must not count it yet. It
        // appears once nothing flies any more.
        Assert.Equal(0, Stars());
        game.Until(static () => !IsFlying());
        Assert.Equal(1, Stars());
        game.UntilText("Attack +");
        game.UntilText("0/8");

        game.Click("source");
        game.UntilText("Currently owned:");
        game.Until(static () => Pages.Page<UGUI_NormalSource>().mSources.mSourceGrid.Object.GetInChildren<UGUI_HeroFragmentSourceGridInfo>().Any());

        static bool IsFlying() => Pages.Page<UGUI_NormalUpstar>().Object.Children.Any(static c => c.IsActive && c.Name.StartsWith("flying", StringComparison.Ordinal));

        static int Stars() => Pages.mHead.mStarGrid.Object.Children.Count(static c => c.Name == "star" && c.IsActive);
    }

    /// <summary>Where nothing more is allowed, the price is that of the next level.</summary>
    [Theory]
    [InlineData(58, "Upgrade x2")]
    [InlineData(60, "Upgrade x1")]
    public void SeveralLevelsAtOnceAreAsManyAsThePlayersOwnAllows(int level, string offer)
    {
        // Sets the level of every piece the first hero wears directly in the world. OpenForge
        // refreshes the client afterwards, so the page starts from these levels. From 58 there are
        // two levels left to 60, hence x2; at 60 there are none, and the offer still names one.
        game.Change("Ann", state => state.Cards[0].Equipments.Values.Select(static slot => slot.item).OfType<Item>().ToList().ForEach(piece => piece.EnchantLevel = level));
        OpenForge();
        game.UntilText($"Current Level: {level}/60");
        game.UntilText(offer);
    }

    [Fact]
    public void WhoeverLeavesTheForgeWaitsForNoAnswer()
    {
        OpenForge();
        game.UntilText("1/60");
        game.HasPromptAnswers = false;
        Tell("delay 9");
        // The request is sent while answers are held back and the window is closed at once. The
        // waiting sign must go away with the window that caused it.
        Pages.Page<UGUI_NormalStrength>().onClickStrength();
        UIManager.Instance.CloseUI("HeroEquipBagUI");
        game.Runtime.Advance(2);
        Assert.False(UIManager.Instance.mWaitingUI!.Object.IsActive);
    }

    [Fact]
    public void WhatAHeroWearsGrowsWhereItIsShown()
    {
        Tell("grant 8,0,1001003,1;8,1,2001003,1");
        OpenTeam();
        Wear(0);
        game.UntilText("2: HP +3%");
        // With one piece worn the bonus for two isn't reached. Its colour is kept to be compared
        // once the second piece is on.
        var grey = FirstBonus();
        var power = Power();
        game.DoubleClick("onceIntensify");
        game.UntilText("Current Level: 2/60");
        Assert.True(Power() > power);
        // Two quick clicks, yet the piece went from 1 to 2 and not to 3: the second click must not
        // buy another level.
        Assert.Equal(2, Worn!.EnchantLevel);

        game.Click("closeButton");
        game.UntilOpen("FormationMainUI");
        Wear(1);
        game.Until(() => FirstBonus() is { } now && now != grey);

        game.Click("starup");
        game.UntilText("0/4");
        game.Runtime.Advance(0.4);
        game.Click("rise");
        game.UntilText("Not enough materials.");
        game.Click("press");
        game.UntilOpen("ItemMaterialUI");

        // Only the piece that is looked at is taken off.
        UIManager.Instance.CloseUI("ItemMaterialUI");
        game.Click("unequip");
        game.UntilOpen("FormationMainUI");
        Assert.Equal((true, true), Ask(static me => (me.State.Cards[0].Equipments[0].item is not null, me.State.Cards[0].Equipments[1].item is null)));

        int Power() => Ask(static me => me.State.Cards[0].BattlePoint);

        // Gives null as long as the page has no label to show, which is why the caller waits for a
        // colour that is both present and different.
        static Color? FirstBonus() => UIManager.Instance.getUI("ItemDetailUI")!.Get<GrowthPages>()!.Page<UGUI_NormalStrength>()
            .mAttriGrid.Object.GetInChildren<Label>().FirstOrDefault()?.Color;

        void Wear(int slot)
        {
            // A window that doesn't take clicks yet would swallow the one on the slot, and missing
            // data would leave the slot out of date, so both are waited for.
            game.Until(static () => UIManager.Instance.getUI("FormationMainUI")?.TakesClicks == true && HeadlessGame.HasAllData);
            game.Runtime.Advance(0.3);
            game.Click($"equip{slot}");
            game.UntilOpen("ItemDetailUI");
            game.Click("change");
            game.UntilOpen("ItemBagUI");
            PutOnFirst();
            game.UntilOpen("ItemDetailUI");
        }
    }

    [Fact]
    public void AnAnswerAboutAnotherPieceIsNotShown()
    {
        OpenForge();
        game.UntilText("Current Level: 1/60");
        // Any index but that of the chosen piece will do. The handlers are called directly with
        // it, as if an answer for another piece had come in late.
        var other = UGUI_HeroEquipBagUI.currentSelectItem!.Index + 1;
        Pages.Page<UGUI_NormalStrength>().onGetEquipEnchantInfo(new EquipSystem.EnchantInfo { ItemIndex = other, Price = 77777 });
        Assert.DoesNotContain("77,777", game.Texts);
        game.Click("refine");
        game.UntilText("0/60");
        // If this answer were taken, the 60 would give way to 77777, so the text 0/60 that stays
        // proves it was dropped.
        Refining.onGetEquipRefiningInfo(new EquipSystem.RefiningInfo { ItemIndex = other, MaxExperience = 77777 });
        Assert.Contains("0/60", game.Texts);
        game.Click("starup");
        game.UntilText("0/4");
        Pages.Page<UGUI_NormalUpstar>().onGetEquipUpgradeStarInfo(new EquipSystem.UpgradeStarInfo { ItemIndex = other });
        Assert.Contains("0/4", game.Texts);
    }

    [Fact]
    public void WhoHasNoEquipmentSeesWhereTheFirstIsToBeHad()
    {
        // Emptying the bag alone isn't enough, since worn pieces are kept in the slots of the
        // cards. With both empty the forge has nothing to work on, and only the tab with the
        // sources is left.
        game.Change("Ann", static state =>
        {
            state.Items.Clear();
            foreach (var slot in state.Cards.SelectMany(static c => c.Equipments.Values))
                (slot.item, slot.Equiped) = (null, false);
        });
        OpenForge();
        game.UntilText("Currently owned: 0");
        game.Until(static () => Pages.Page<UGUI_NormalSource>().mSources.mSourceGrid.Object.GetInChildren<UGUI_HeroFragmentSourceGridInfo>().Any());
        Assert.Equal(["source"], Pages.mTabs.Where(static t => t.Object.IsActive).Select(static t => t.Object.Name));
    }

    [Fact]
    public void ATapTakesOneStoneAndAHeldOneIsFollowedByOthersUntilNoneIsLeft()
    {
        // Each of these stones is worth 10, so the one tapped makes 10/60 and the three that
        // follow under the held press make 40/60.
        Tell("grant 8,5,30011,4");
        OpenForge();
        game.Click("refine");
        game.UntilText("0/60");
        var stone = Refining.mRefineMaterialsImage[0].Get<Rect>()!;
        game.Runtime.Advance(0.4);
        var middle = stone.PointToCanvas(stone.Area.Center);
        game.Press(middle.X, middle.Y);
        game.Runtime.Advance(0.4);
        game.Release(middle.X, middle.Y);
        game.Runtime.Advance(1);
        game.UntilText("10/60");
        game.Press(middle.X, middle.Y);
        game.Until(static () => Flying.Any());
        game.UntilText("40/60");
        game.Runtime.Advance(1);
        Assert.Empty(Flying);
        // Running out during a held press doesn't open the window with the sources. Only a new
        // press on the empty stone does.
        Assert.Null(UIManager.Instance.getUI("ItemMaterialUI"));
        game.Release(middle.X, middle.Y);
        game.Press(middle.X, middle.Y);
        game.UntilOpen("ItemMaterialUI");
    }

    [Fact]
    public void EveryQuickTapTakesAStoneAndWhoeverHoldsTheLastGoesOn()
    {
        Tell("grant 8,5,30011,20");
        OpenForge();
        game.Click("refine");
        game.UntilText("0/60");
        var stone = Refining.mRefineMaterialsImage[0].Get<Rect>()!;
        game.Runtime.Advance(0.4);
        var middle = stone.PointToCanvas(stone.Area.Center);
        for (var tap = 0; tap < 4; tap++)
        {
            game.Press(middle.X, middle.Y);
            game.Runtime.Advance(0.1);
            game.Release(middle.X, middle.Y);
            game.Runtime.Advance(0.1);
        }

        // Four taps with a tenth of a second between them take exactly four of the 20, so none is
        // lost while an earlier one is still under way.
        Assert.Equal(16, Left());
        game.Press(middle.X, middle.Y);
        game.Runtime.Advance(2);
        game.Release(middle.X, middle.Y);
        // Two seconds of holding must take at least four of the 16 left. The range is wide because
        // the exact number depends on the pace.
        Assert.InRange(Left(), 0, 12);

        // Adds up all stacks of the stone in the world, so it doesn't matter how they are divided.
        int Left() => Ask(static me => me.State.Items.Where(static item => item.ID == 30011).Sum(static item => item.Num));
    }

    [Fact]
    public void FiveLevelsFollowEachOtherWhileTheButtonIsHeld()
    {
        const int teachesIt = 1001005;
        // Quick enhancing is locked at first, as another test shows. This entry in the world meets
        // the condition, so the button works here.
        Ask(static me => me.State.Stars[teachesIt] = 7);
        SystemsOnOff.Instance.OnGetInfos([], [], []);
        OpenForge();
        game.UntilText("Current Level: 1/60");
        var button = Pages.Page<UGUI_NormalStrength>().mQuickButton.Rect;
        var middle = button.PointToCanvas(button.Area.Center);
        game.Press(middle.X, middle.Y);
        game.Runtime.Advance(0.1);
        game.Release(middle.X, middle.Y);
        game.Runtime.Advance(2);
        // A short press is worth five levels, from 1 to 6.
        Assert.Contains("Current Level: 6/60", game.Texts);

        game.Press(middle.X, middle.Y);
        // The same press stays down until the limit and for two seconds beyond it. Reaching the
        // limit must end the series quietly, without a message that nothing more can be done.
        game.UntilText("Current Level: 60/60");
        game.Runtime.Advance(1);

        // What they bring is told together.
        Assert.Single(UIManager.Instance.mHighNoticeUI!.Object.GetInChildren<Label>());
        game.Runtime.Advance(1);
        Assert.DoesNotContain(game.Texts, static text => text.StartsWith("Cannot", StringComparison.Ordinal));
        game.Release(middle.X, middle.Y);
    }

    /// <summary>Whoever leaves a team keeps what he wears. What is better in the bag comes first, where the hero is old enough for it.</summary>
    [Theory]
    [InlineData("", "Cancel")]
    [InlineData("8,1,2001001,1", "Open the bag")]
    [InlineData("8,1,2001005,1", "Cancel")]
    [InlineData("8,1,2001004,1", null)]
    public void WhoIsNotInTheTeamHandsOverAllThatFits(string bag, string? refusal)
    {
        const int reserve = 100003;
        Tell($"grant 9,{reserve};8,0,1001003,1;8,1,2001003,1;8,2,3001003,1;8,3,4001003,1");
        // The order matters. All heroes are undressed and everything but quality 3 is thrown away,
        // so that the reserve hero can only put on the four granted pieces. What is left in the
        // bag goes last, and the worn pieces escape it because they lie in the slots. The
        // comparison with T_Shoe relies on the order of the types.
        Ask(static me =>
        {
            var heroes = me.State.Cards;
            foreach (var hero in heroes)
                me.Feature<Wardrobe>().Undress(hero);
            me.State.Items.RemoveAll(static item => item.ItemType <= T_Shoe && item.Quality != 3);
            var giver = heroes.Find(static hero => hero.ID == reserve)!;
            giver.Level = 30;
            me.Feature<Wardrobe>().Dress(giver);
            return me.State.Items.RemoveAll(static item => item.ItemType <= T_Shoe);
        });
        // Granted only after the bag was cleared, so this piece is the sole rival to those of the
        // reserve hero.
        if (bag.Length > 0)
            Tell($"grant {bag}");
        OpenTeam();
        var taker = UGUI_FormationMainUI.mCurrentCardIndex;
        game.Click("equip1");
        // No refusal button means no question is asked: the piece in the bag is better and can be
        // worn, so the bag opens directly.
        if (refusal is null)
        {
            game.UntilOpen("ItemBagUI");
            return;
        }

        game.UntilText(refusal);
        Assert.Contains("wears 4 pieces that fit.", Message.Instance.Shown!.Box.szContent);
        game.Click("okBtn");
        game.UntilText("Equipped   Attack +60   HP +520   Crit +1.73%   PDEF +26   MDEF +26   Dodge +1.16%");
        // The pieces are moved, not copied: the taker ends with four and the giver with none.
        Assert.Equal([4, 0], Ask(me => new[] { me.State.Cards.Find(hero => hero.Index == taker)!, me.State.Cards.Find(static hero => hero.ID == reserve)! }
            .Select(static hero => hero.Equipments.Values.Count(static slot => slot.item is not null)).ToArray()));
        // On the client an item with Index -1 stands for an empty slot, so checking for null alone
        // would count too many.
        game.Until(() => ClientData.CardsData.GetCardByIndex(taker)!.Equipments.Values.Count(static slot => slot.item is { Index: not -1 }) == 4);

        // The fates that hang on what he wears have come true, and are seen at once.
        game.Until(static () => UIManager.Instance.getUI<UGUI_FormationMainUI>("FormationMainUI")!.mCombinationGrid.Object.Children
            .Where(static line => line.Name == "erelation" && line.IsActive).Select(static line => line.Get<UGUI_HeroCombinationBrief>()!.combinatioName!.Text).ToList()
            is { Count: 2 } fates && fates.TrueForAll(static fate => !fate.StartsWith('<')));
    }

    [Fact]
    public void BothSidesOfARefinementCountTheBonuses()
    {
        OpenForge();
        game.Click("refine");
        game.UntilText("0/60");
        // The answer must carry the index of the chosen piece, because the page drops answers
        // about others. It is read from the cell that shows the selection mark.
        Refining.onGetEquipRefiningInfo(new EquipSystem.RefiningInfo
        {
            ItemIndex = Forge.equipListScroll.Cells.Select(static c => c.Object.Get<UGUI_EquipGrid>()!).First(static c => c.mSelectImg.Object.IsActive).EquipInfo!.Index,
            OldAttributes = new() { [MagicAttribute.MA_Attack] = 10 },
            NewAttributes = new() { [MagicAttribute.MA_Attack] = 20, [MagicAttribute.MA_Critical] = 50 },
            ExtraInfo =
            [
                new() { Level = 0, Attributes = new() { [MagicAttribute.MA_Attack] = 15 } },
                new() { Level = 1, Attributes = new() { [MagicAttribute.MA_Life] = 120 } },
                new() { Level = 2, Attributes = new() { [MagicAttribute.MA_Life] = 600 } },
            ],
        });
        // Before, 10 attack and the 15 of bonus level 0 make 25. After, 20 and 15 make 35, and
        // level 1 adds its 120 HP. The 600 HP of level 2 aren't reached and must not show.
        Assert.Equal(["Attack +25", ""], Refining.mBeforeRefineAttri.Select(static l => l.Text));
        Assert.Equal(["Attack +35", "Crit +0.5%   HP +120"], Refining.mAfterRefineAttri.Select(static l => l.Text));
    }

    [Fact]
    public void WhatHeroesWearLeadsTheListUntilAnotherOrderIsChosen()
    {
        Tell($"grant 8,0,{Grand},1");
        OpenForge();
        // A card id above zero marks a piece that some hero wears; one that lies in the bag has
        // -1, as the check after sorting shows.
        Assert.True(First().mCardID > 0);
        game.Click("sort");
        game.Click("quality");
        game.Runtime.Advance(0.1);
        Assert.Equal((Grand, -1), (First().EquipInfo!.ID, First().mCardID));
        Forge.ClickSelectEquip(First());
        game.UntilText("In the bag");

        static UGUI_EquipGrid First() => Forge.equipListScroll.Cells.Single(static c => c.Index == 0 && c.Object.IsActive).Object.Get<UGUI_EquipGrid>()!;
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void ThePlacesOfAShardTellHowManyMakeAPiece(int owned, bool isEnough)
    {
        const int Shard = 10010030;
        Tell($"grant 8,5,{Shard},{owned}");
        // A piece takes ten shards. The client must know that number before the window opens,
        // since both the text and the hint compare the owned shards with it.
        game.Until(static () => ClientData.BagData.GetEquipFragmentCombineNumber(Shard) == 10);
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(T_Material, Shard) });
        game.UntilText($"Currently owned: {owned}/10");
        Assert.Equal(isEnough, UIManager.Instance.getUI<UGUI_ItemMaterialUI>("ItemMaterialUI")!.mSources.Get<UGUI_FragmentGrid>()!.hintIcon!.Object.IsActive);
    }

    [Fact]
    public void EnoughShardsAmongThePlacesLeadToWhereTheyBecomeAPiece()
    {
        const int Shard = 10010030;
        Tell($"grant 8,5,{Shard},10;8,5,30010,3");
        // The tenth shard makes the button available here, but the piece itself is made on the bag
        // page it leads to.
        game.Until(static () => ClientData.BagData.GetEquipFragmentCombineNumber(Shard) == 10);
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(T_Material, Shard) });
        game.UntilText("Currently owned: 10/10");
        game.Click("combine");
        game.UntilOpen("BagUI");
        game.Click("combineBtn");
        game.UntilOpen("GetRewardPromptBoxUI");
    }

    [Fact]
    public void ClosedPagesSayWhenTheyOpen()
    {
        // Lowers the player from the level 30 of the constructor to below the 24 that the star
        // page asks for.
        Tell("level 10");
        OpenForge();
        game.Click("starup");
        game.UntilText("Star Upgrade unlocks at Lv.24.");
        // A locked page must not become the chosen one: the first tab stays on, and so does the
        // remembered index.
        Assert.True(Pages.mTabs[0].IsOn);
        Assert.Equal(0, UGUI_HeroEquipBagUI.defaultSubIndex);
    }

    [Fact]
    public void AStageThatGivesThePieceLeadsBackToItsSources()
    {
        OpenForge();
        // The second cell is chosen on purpose over the first, so that coming back to this piece
        // can't be mistaken for a fresh start of the window.
        Forge.ClickSelectEquip(Forge.equipListScroll.Cells.Single(static c => c.Index == 1).Object.Get<UGUI_EquipGrid>()!);
        game.Click("source");
        game.Until(static () => UGUI_HeroEquipBagUI.defaultSubIndex == 3);
        var piece = UGUI_HeroEquipBagUI.currentSelectItem!.Index;
        UIManager.Instance.JumpToDungeonByID(1001001);
        game.UntilOpen("DungeonInfoUI");
        game.Click("closeBtn");
        game.UntilOpen("HeroEquipBagUI");
        Assert.Equal((3, piece), (UGUI_HeroEquipBagUI.defaultSubIndex, UGUI_HeroEquipBagUI.currentSelectItem?.Index));
    }

    /// <summary>
    /// Waits until a hero is in view, because the tests read that index right afterwards and -1
    /// belongs to no card.
    /// </summary>
    private void OpenTeam()
    {
        Refresh();
        UIManager.Instance.OpenUIAsync("FormationMainUI");
        game.Until(static () => UGUI_FormationMainUI.mCurrentCardIndex != -1);
        game.Runtime.Advance(0.5);
    }

    private void PutOnFirst()
    {
        game.Runtime.Advance(0.4);
        // Calls the handler of the bag directly with the cell at index 0, so it puts on whatever
        // the list sorts first. Tests must grant their pieces with that in mind.
        Choice.onClickEquipItem(Choice.mScrollRect.Cells.Single(static c => c.Index == 0).Object.Get<UGUI_ItemGridInfo>()!);
    }

    private void OpenForge()
    {
        Refresh();
        UIManager.Instance.OpenUIAsync("HeroEquipBagUI");
        game.Runtime.Advance(0.2);
    }

    /// <summary>Lets the game know what the test has changed in the world.</summary>
    private void Refresh()
    {
        ClientData.BagData.UpdateAllItems();
        ClientData.CardsData.getCards(true);
        // Both copies are loaded in the background. A page opened before they are complete would
        // show the state from before the change.
        game.Until(static () => ClientData.BagData.IsAllDataUpdated() && !ClientData.CardsData.IsLoading());
    }
}
