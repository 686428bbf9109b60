/*
 * Checks the equipment draw window by opening it, answering its request for offers through Open,
 * and reading its labels, buttons and the requests it sends. Tickets are set on Global.player
 * before Open, so that the costs are worked out with them.
 */
using ClientCore;
using static ClientCore.CardDraw.Option;

namespace Game.Tests;

/// <summary>What draws of equipment cost and promise, where the test is the game server.</summary>
public sealed class ItemDrawTests : IDisposable
{
    private readonly SessionStage game = new();

    public ItemDrawTests()
    {
        game.SignIn();
        Global.player = new Player { Gold = 500, Gems = 100 };
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Every tenth draw counts: after 23 the mark is 30, so 7 are to go, and after 29 the next draw
    /// is the sure one.
    /// </summary>
    [Theory]
    [InlineData(0, "Draw 10 times more to receive legendary equipment.")]
    [InlineData(23, "Draw 7 times more to receive legendary equipment.")]
    [InlineData(29, "Guaranteed legendary equipment this time.")]
    public void DrawsCountTowardsOneOfTheBestPieces(int drawn, string promise) =>
        Assert.Equal(promise, Open(new CardDraw.Info { Option = O_EquipTenGems, DrawNum = drawn }).mMustAchiveLabel.Text);

    /// <summary>
    /// While the wait runs, the draw costs 8,000 although three free ones are left. With none left,
    /// the label says so and shows no countdown.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, "3/5", "Free", "")]
    [InlineData(3, 120, 0, "8,000", "Single Draw", "Next Attempt is free! 00:01:59")]
    [InlineData(0, 0, 2, "x2", "Single Draw", "Today's free attempts have been used up.")]
    public void ASingleGoldDrawIsFreeOrTakesATicketOrGold(int free, int wait, int tickets, string cost, string button, string until)
    {
        Global.player!.GoldEquipDrawTicket = tickets;
        var window = Open(new CardDraw.Info { Option = O_EquipGold, FreeNum = free, Colddown = wait, Price = 8000 });
        game.Runtime.Advance(0.1);
        Assert.Equal((cost, button, until), (window.mJuniorOneCost.Text, window.mJuniorOneButtonText.Text, window.mJuniorFreeTimeLabel.mLabel.Text));
    }

    [Fact]
    public void ADrawIsAskedForOnceAndARefusalLeavesNothingLocked()
    {
        var window = Open();
        // The second press must not draw again: Single below fails if two requests have come in.
        game.DoubleClick("TenthSeniorButton");
        game.UntilAsked<C2S_CardDraw>();
        Assert.Equal(O_EquipTenGems, game.Requests.OfType<C2S_CardDraw>().Single().Option);
        game.Receive(new S2C_CardDraw { Result = SysError.E_Cooldown });
        game.UntilText("Cooling down…");
        Assert.All(window.mButtons, static button => Assert.True(button.IsInteractable));
    }

    private UGUI_ItemDrawUI Open(params List<CardDraw.Info> infos)
    {
        var window = game.Open<UGUI_ItemDrawUI>("ItemDrawUI");
        game.Receive(new S2C_GetCardDrawInfo { Infos = infos });
        return window;
    }
}
