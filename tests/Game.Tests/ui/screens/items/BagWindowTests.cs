/*
 * Plays the bag window against a running world: listing, selling, opening gifts and chests, and
 * combining shards. The constructor empties the bag, Open grants the things a test needs and waits
 * for the client's data, and the test then clicks its way through. Listed turns the visible cells
 * into one line of text, so that order, amounts and marks are checked together. Gold and gems are
 * read from the world through Ask, not from the window.
 */
using World;
using static ClientCore.Item.Type;

namespace Game.Tests;

/// <summary>What a player does in the bag, against the world.</summary>
public sealed class BagWindowTests : WindowTests
{
    public BagWindowTests() : base("ItemMaterialUI", "ChangeNameUI")
    {
        // The exact lists expected below hold only if nothing but the granted things is in the
        // bag.
        game.Change("Ann", static state => state.Items.Clear());
    }

    private static UGUI_BagUI Bag => UIManager.Instance.getUI<UGUI_BagUI>("BagUI")!;

    private int Gold => Ask(static me => me.State.Player.Gold);

    /// <summary>
    /// Cells are sorted by index because their order in the collection need not be that on screen.
    /// One cell reads like Sturdy Sword Shard:12/10!, where the mark means mStartTemplete is
    /// active.
    /// </summary>
    private string Listed => string.Join(' ', Bag.mScrollRect.Cells.Where(static c => c.Object.IsActive).OrderBy(static c => c.Index)
        .Select(static c => c.Object.Get<UGUI_ItemTipsGrid>()!).Select(static c => $"{c.mItem!.Name}:{c.mNumber!.Text}{(c.mStartTemplete!.IsActive ? "!" : "")}"));

    [Fact]
    public void EachCategoryBeginsWithWhatIsReady()
    {
        // Twelve grants give eight entries, so some kinds are kept out of the bag. Shards at 12/10
        // are ready and lead, while those at 9/10 carry no mark and come near the end.
        Open("8,5,30001,4;8,5,10010020,12;8,5,10010010,9;8,6,1001002,3;8,10,1,2;8,13,1,1;8,9,2001004,1;8,4,6001002,1;8,4,8001009,5;8,4,6001000,1;8,0,1001003,1;8,7,1001008,5");
        Assert.Equal("Sturdy Sword Shard:12/10! Welcome Gift:2! Monthly Card:1 Iron Key:1 Heavy Splinter:1 Potion:3 Worn Sword Shard:9/10 Ember Leaf:4", Listed);
        game.Click("materialTip");
        Assert.Equal("Ember Leaf:4", Listed);
        game.Click("fragmentTip");
        Assert.Equal("Sturdy Sword Shard:12/10! Heavy Splinter:1 Worn Sword Shard:9/10", Listed);
        game.Click("useItemTip");
        // The Monthly Card stands before the marked gift, so the mark alone does not decide the
        // order on this page.
        Assert.Equal("Monthly Card:1 Welcome Gift:2! Potion:3 Iron Key:1", Listed);
        Assert.Equal("Monthly Card", Bag.mItemName.Text);
    }

    [Fact]
    public void TheChosenNumberIsSold()
    {
        Open("8,5,30001,3;8,5,30002,1");
        Choose("Ember Leaf");
        var gold = Gold;
        game.Click("sellBtn");
        game.UntilText("1/3");
        game.Click("less");
        game.UntilText("0/3");
        // Selling none must leave the choice open, since the clicks below go on from 0.
        game.Click("sell");
        // Four clicks from 0 stop at the 3 owned. One less makes 2, sold for 20 each, which gives
        // the 40 gold and leaves one.
        foreach (var _ in (int[])[1, 2, 3, 4])
            game.Click("more");
        game.UntilText("3/3");
        game.Click("less");
        game.Click("sell");
        game.UntilText("Claimed");
        Assert.Equal(gold + 40, Gold);
        game.UntilText("Amount: 1");
        Assert.Equal("Ember Leaf", Bag.mItemName.Text);
    }

    [Fact]
    public void TreasuresAreOfferedOnceAndSoldTogether()
    {
        Open("8,5,600101,2;8,5,600103,1;8,5,30001,1");
        game.UntilText("3,000");
        var gold = Gold;
        game.Click("agree");
        game.Until(() => Gold == gold + 3000);
        game.Until(() => Listed == "Ember Leaf:1");

        // One box tells the sum, and no second one follows.
        game.UntilText("Claimed");
        Assert.Contains("3000", game.Texts);
        game.Click("OK-Button");
        // Gives a second box time to appear before its absence is checked.
        game.Runtime.Advance(1);
        Assert.DoesNotContain("Claimed", game.Texts);
        // A treasure that comes after the sale is simply listed, and the offer stays away.
        Tell("grant 8,5,600102,1");
        game.Until(() => Listed.Contains("Cracked Cup"));
        Assert.False(Bag.mAutoSell.Object.IsActive);
    }

    [Fact]
    public void TenGiftsOpenAtOnceAsFarAsThereAreAny()
    {
        Open("8,10,1,4");
        var gold = Gold;
        // With four gifts the button for ten offers 4, and opening them brings 5,000 gold each.
        Assert.Contains("Use 4", game.Texts);
        game.Click("useTen");
        game.UntilText("20000");
        Assert.Equal(gold + 20000, Gold);
        game.Click("OK-Button");
        game.UntilText("Potion");
    }

    /// <summary>What opens on a page of its own is chosen there, by one or by ten.</summary>
    [Theory]
    [InlineData("8,10,1,2", true)]
    [InlineData("8,10,1,1", false)]
    [InlineData("8,8,2001004,5", false)]
    public void SeveralAreOfferedWhereThatOpensMoreThanOne(string rewards, bool isOffered)
    {
        Open(rewards);
        Assert.Equal(isOffered, Bag.mUseTenBtn.IsActive);
    }

    [Fact]
    public void AGiftOfChoiceShowsTheGiftsInIt()
    {
        Open("8,12,1,3");
        game.Click("use");
        game.UntilText("Choose one");
        game.Click("add1");
        game.Click("addMax");
        game.UntilText("That Is The Max");
        // Takes away more than the three gifts there are, so the count has to stop at its lower
        // end instead of going below it.
        game.Click("sub10");
        game.Click("toggle_4");
        var inner = Bag.mSelectRewardGrid.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().Last();
        // Calls the action of the last grid found, the one nested inside the chosen gift, directly
        // with the index 2.
        inner.sendAction!(2);
        game.UntilOpen("selectBoxPeiviewUI");
        game.Click("confirm");
        var gems = Ask(static me => me.State.Player.Gems);
        game.Click("open");
        game.UntilText("Claimed");
        Assert.Equal(gems + 200, Ask(static me => me.State.Player.Gems));
    }

    [Fact]
    public void ShardsBecomeEquipmentOrSayWhatIsMissing()
    {
        Tell("level 10");
        Open("8,5,10010020,12");
        game.Until(static () => Bag.mCombineBtn.IsActive);
        Assert.Contains("2,000", game.Texts);
        game.Click("combineBtn");
        game.UntilText("Combined");
        game.Click("OK-Button");
        // Combining took 10 of the 12 shards, so the next try falls short and opens ItemMaterialUI
        // for the item still needed.
        game.UntilText("2/10");
        game.Click("combineBtn");
        game.UntilText("Not enough materials.");
        Assert.NotNull(UIManager.Instance.getUI("ItemMaterialUI"));
        Assert.Equal(1001002, UGUI_ItemMaterialUI.mCurrentItem?.ID);
    }

    [Fact]
    public void ARedRecipeTellsAllThatItTakes()
    {
        Open("8,5,10010050,4");
        game.UntilText("It takes");
        Assert.False(Bag.mRedCombineBtn.IsInteractable);
        // Six more make ten, and the button that was dead at four comes alive.
        Tell("grant 8,5,10010050,6");
        game.Until(static () => Bag.mRedCombineBtn.IsInteractable);
    }

    [Fact]
    public void AChestTakesItsKeyAndTurnsItsPrizeOver()
    {
        Open("8,8,2001004,3;8,9,2001004,1");
        Choose("Iron Chest");
        game.Click("use");
        game.UntilText("Open a Chest");
        // Asking for ten with three chests and one key opens just one: two chests and no key
        // remain, so a further try is refused.
        game.Click("ten");
        game.UntilText("Claimed");
        Assert.Equal((2, 0), (ClientData.BagData.GetStuffNumInBag(T_Lottery, 2001004), ClientData.BagData.GetStuffNumInBag(T_LotteryKey, 2001004)));
        game.Click("OK-Button");
        game.Click("one");
        game.UntilText("You do not have enough keys to open the chests.");
    }

    private void Open(string things)
    {
        Tell("grant " + things);
        ClientData.BagData.UpdateAllItems();
        // The window is opened only after the bag data has arrived, so its first list already
        // holds the grant.
        game.Until(static () => ClientData.BagData.IsAllDataUpdated());
        UIManager.Instance.OpenUIAsync("BagUI");
        game.Runtime.Advance(0.5);
    }

    /// <summary>
    /// Goes by the displayed name through the window's own handler. First throws if no cell
    /// matches, and the short advance lets the window take up the choice.
    /// </summary>
    private void Choose(string name)
    {
        Bag.OnClickItem(Bag.mScrollRect.Cells.Select(static c => c.Object.Get<UGUI_ItemTipsGrid>()!).First(c => c.mItem?.Name == name));
        game.Runtime.Advance(0.1);
    }
}
