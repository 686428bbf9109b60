/*
 * Checks when a lucky card may turn its face up and that shuffling keeps the cards. The card
 * stands in a small test window, and its callback and the connection decide whether a click turns
 * it. A turned card must also show its reward and send its index to the server.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class FlipCardTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(true, false, false)]
    public void ACardTurnsUpOnceTheServerIsAsked(bool mayTurn, bool isOnline, bool turns)
    {
        game.SignIn();
        game.Add("GuildUI", "window GuildUI\n  TestWindow\n  use ui/cells/flipcard lucky");
        var card = game.Open<TestWindow>("GuildUI").Object.GetInChildren<LuckFilpCardElement>().Single();
        card.setCarsIndex(4);
        card.SetReward(new NReward(AttributeType.AT_Gems, 50));
        // No callback is set yet, so this click must leave the card face down.
        game.Click("back");
        Assert.True(card.cardBack.IsActive);
        card.mCallBack = () => mayTurn;
        if (!isOnline)
            game.Root.StopNetwork();
        game.Click("back");
        Assert.Equal((turns, !turns), (card.card.IsActive, card.cardBack.IsActive));
        Assert.Equal(turns ? ["50"] : [], game.Texts.Where(static t => t == "50"));
        if (turns)
            game.UntilAsked<C2S_DoActivityAction>(static r => r is { ActID: 57, Action: """{"Type":"Flip","Index":4}""" });
    }

    [Fact]
    public void ACardStaysDownWhileTheConnectionIsLost()
    {
        game.SignIn();
        game.Add("GuildUI", "window GuildUI\n  TestWindow\n  use ui/cells/flipcard lucky");
        var card = game.Open<TestWindow>("GuildUI").Object.GetInChildren<LuckFilpCardElement>().Single();
        card.mCallBack = static () => true;
        // Here the connection breaks after sign-in, and the test waits until the client has
        // noticed before it turns the card.
        game.Cut();
        game.Until(game.Client.isOffline);
        card.OnClickFilpCard();
        Assert.True(card.cardBack.IsActive);
    }

    [Fact]
    public void CardsAreShuffledWithoutLosingOne()
    {
        int[] cards = [.. Enumerable.Range(0, 20)];
        var mixed = UGUI_LuckyFlipCard.RandomSortList(cards);
        // A shuffle of 20 cards practically never gives the same order. The input must also keep
        // its own order, or both arrays would be equal.
        Assert.NotEqual(cards, mixed);
        Assert.Equal(cards, mixed.Order());
    }
}
