/*
 * Takes equipment, shards and heroes through the recycling window and checks the result in the
 * world's state. The constructor gives Ann an empty bag and fixed sums, so the tests can name
 * exact amounts afterwards. Open then renews the client's bag and cards and picks the panel by its
 * index. Several tests click twice, delay an answer or send one that belongs to something else,
 * because items must be used up once and only for what was confirmed.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>What is taken apart or begins anew, against the world.</summary>
public sealed class RecycleWindowTests : WindowTests
{
    /// <summary>
    /// This piece brings up the question about epic equipment; PlainSword is its counterpart that
    /// does not count as epic.
    /// </summary>
    private const int Sword = 1001003;
    private const int PlainSword = 1001001;

    public RecycleWindowTests()
    {
        Tell("level 60");
        // Clearing the items makes later counts exact, and the sums are where the results start
        // from: 1,000,000 gold and 30 gems.
        game.Change("Ann", static state =>
        {
            state.Items.Clear();
            (state.Player.Gold, state.Player.Gems) = (1_000_000, 30);
        });
    }

    private static ResetPage Page => (ResetPage)Window.typePanels[1];

    private static UGUI_EquipRecycleUI Window => UIManager.Instance.getUI<UGUI_EquipRecycleUI>("EquipRecycleUI")!;

    [Fact]
    public void EquipmentIsTakenApartOnce()
    {
        Open(0);
        game.Click("auto");
        game.UntilText("No idle equipment");
        Tell($"grant 8,0,{Sword},6");
        // The grant reaches the client later. All six must be there before "auto", or it would
        // fill fewer places than the result below expects.
        game.Until(static () => ClientData.BagData.equipList.Count == 6);
        game.Click("auto");
        game.Click("split");
        game.UntilText("It includes epic");
        game.Click("okBtn");
        game.UntilText("Split Equipment");
        // The second click comes before the answer to the first. It must not take anything apart
        // or pay again.
        game.DoubleClick("confirm");
        game.UntilOpen("GetRewardPromptBoxUI");
        // Five of the six swords are gone and have brought 4,000 gold together; one is left.
        Assert.Equal((1, 1_004_000), (Ask(static me => me.State.Items.Count(static item => item.ID == Sword)), Ask(static me => me.State.Player.Gold)));
        Assert.All(((UGUI_EquipResolve)Window.typePanels[0]).additionEquips, static slot => Assert.Equal(-1, slot.EquipIndex));
    }

    [Fact]
    public void OneEpicPieceAmongPlainOnesIsAskedAbout()
    {
        // The plain piece is there to show that a single epic one among the chosen is enough for
        // the question.
        Tell($"grant 8,0,{Sword},1", $"grant 8,0,{PlainSword},1");
        Open(0);
        game.Until(static () => ClientData.BagData.equipList.Count == 2);
        game.Click("auto");
        game.Click("split");
        game.UntilText("It includes epic");
    }

    [Fact]
    public void PiecesThatGoOneAfterAnotherAreToldTogether()
    {
        Tell($"grant 8,0,{Sword},2");
        Open(0);
        game.Click("auto");
        var slots = ((UGUI_EquipResolve)Window.typePanels[0]).additionEquips;
        foreach (var slot in slots.Take(2))
        {
            // The answers are raised by hand, one for each chosen piece and with time between
            // them. The slot still holds its index when the answer is built, and afterwards it has
            // to be -1.
            GameUpdate.Instance.Client!.Raise(new S2C_EquipDeconstruct { ItemIndex = slot.EquipIndex, Result = SysError.E_Ok, Rewards = [new NReward { Value = 100 }] });
            game.Runtime.Advance(1);
        }

        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.All(slots, static slot => Assert.Equal(-1, slot.EquipIndex));
    }

    [Fact]
    public void NothingIsTakenApartThatWasChosenAfterTheQuestion()
    {
        Tell($"grant 8,0,{Sword},2");
        Open(0);
        game.Click("auto");
        game.Click("take");
        // From here on answers take half a second. The slots can thus be filled anew after the
        // player has agreed but before the answer arrives, and the confirmation for the old choice
        // must then not appear.
        game.Order("delay 0.5");
        game.HasPromptAnswers = false;
        game.Click("split");
        game.Click("okBtn");
        game.Click("auto");
        game.Runtime.Advance(0.5);
        game.HasPromptAnswers = true;
        game.Runtime.Advance(0.5);
        Assert.DoesNotContain("Split Equipment", game.Texts);
    }

    [Fact]
    public void APieceIsResetForDiamonds()
    {
        Tell($"grant 8,0,{Sword},2");
        game.Change("Ann", static state => state.Items.ForEach(static item => item.EnchantLevel = 9));
        Open(1);
        // The first round resets a piece. The second gets only as far as the click, since the gems
        // no longer suffice: the first round took 20 of the 30, and 10 cannot pay another 20.
        for (var time = 0; time < 2; time++)
        {
            game.Click("add");
            game.UntilText("Equipment Selection");
            game.Click("thing");
            game.Runtime.Advance(0.5);
            // Index 9999 belongs to no chosen piece, so this answer must not open the
            // confirmation.
            game.Hear("""S2C_GetEquipResetInfo {"ItemIndex":9999}""");
            Assert.DoesNotContain("Equipment Reset", game.Texts);
            game.Click("reset");
            if (time == 1)
                break;
            game.UntilText("epic or above");
            game.Click("okBtn");
            game.UntilText("Equipment Reset");
            game.DoubleClick("confirm");
            game.UntilOpen("GetRewardPromptBoxUI");
            game.Click("OK-Button");
        }

        // Leaves time for whatever the second click might have set off, so that the checks below
        // would notice a reset that was not paid for.
        game.Runtime.Advance(0.5);
        Assert.Equal(10, Ask(static me => me.State.Player.Gems));
        // Sorted, because it does not matter which of the two pieces was reset, only that it was
        // exactly one.
        Assert.Equal([1, 9], Ask(static me => me.State.Items.Select(static item => item.EnchantLevel).Order().ToArray()));
        Assert.True(Ask(static me => me.State.Player.Gold) > 1_000_000);
    }

    [Fact]
    public void TheNextPieceIsChosenWhileTheFirstStillShines()
    {
        Tell($"grant 8,0,{Sword},2");
        game.Change("Ann", static state => state.Items.ForEach(static item => item.EnchantLevel = 9));
        Open(1);
        Choose();
        game.Click("reset");
        game.Click("okBtn");
        game.UntilText("Equipment Reset");
        game.Click("confirm");
        game.Until(static () => Page.effect.IsActive);
        // The second piece is chosen while the effect of the first is still running. When that
        // effect ends and the reward appears, the clearing of the first piece must not take the
        // new choice with it, so the name must not be empty.
        Choose();
        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.NotEqual("", Page.itemName.Text);

        void Choose()
        {
            game.Click("add");
            game.UntilText("Equipment Selection");
            game.Click("thing");
            game.Runtime.Advance(0.5);
        }
    }

    [Fact]
    public void ShardsAreTradedByNumber()
    {
        var shard = Resident.ShardsOf(100021, 7);
        Tell($"grant 8,7,{shard.ItemID},7");
        Open(3);
        game.UntilText("0/7");
        game.Click("fragment");
        game.UntilText("7/7");
        game.Runtime.Advance(0.4);
        game.Click("less");
        game.UntilText("6/7");
        game.Click("recycle");
        game.UntilText("Recycle hero Shard");
        game.DoubleClick("confirm");
        game.UntilOpen("GetRewardPromptBoxUI");
        // Seven shards were chosen and one taken back, so six are traded and one stays. The window
        // then starts again at none of one.
        Assert.Equal(1, Ask(me => me.Has(shard)));
        game.UntilText("0/1");
    }

    [Fact]
    public void AHeroIsChosenAndBeginsAnew()
    {
        Tell("grant 1,100");
        Open(4);
        // No hero has been chosen yet, so this click may only ask for one.
        game.Click("reset");
        game.UntilText("Please select the hero");
        game.Click("add");
        game.UntilOpen("HeroSetFormationUI");
        game.Runtime.Advance(0.5);
        game.Click($"{ClientData.CardsData.Cards[0].ID}");
        game.Until(static () => !Window.blackMask.IsSwitchedOn);
        // Price 7 belongs to an answer for card 1, not to the hero just chosen. Had it been
        // accepted, the question below would name 7 instead of 50 diamonds.
        game.Hear("""S2C_GetCardRecycleInfo {"CardID":1,"Price":7,"Rewards":"0,5"}""");
        game.Runtime.Advance(0.5);
        Assert.DoesNotContain("costs 7", string.Join(' ', game.Texts));
        game.Click("reset");
        game.UntilText("This costs 50 diamonds");
        game.DoubleClick("confirm");
        game.UntilOpen("GetRewardPromptBoxUI");
        // 30 from the constructor and 100 granted, less 50 for one reset, make 80. Had the double
        // click counted twice, 30 would be left.
        Assert.Equal(80, Ask(static me => me.State.Player.Gems));
        Assert.Contains(Ask(static me => me.State.Cards.Select(static card => card.Level).ToArray()), static level => level == 1);
    }

    /// <summary>
    /// The page is the index into the window's panels: 0 takes equipment apart, 1 resets it, 3
    /// trades shards and 4 resets heroes. Both lists are asked for and awaited first, because
    /// changes made directly in the world would otherwise be missing from the client's copy.
    /// </summary>
    private void Open(int page)
    {
        ClientData.BagData.UpdateAllItems();
        ClientData.CardsData.getCards(true);
        game.Until(static () => ClientData.BagData.IsAllDataUpdated() && !ClientData.CardsData.IsLoading());
        UIManager.Instance.Open(new UGUI_EquipRecycleUI.Arguments { currentOperationIndex = page });
        game.UntilOpen("EquipRecycleUI");
        game.Runtime.Advance(0.5);
    }
}
