/*
 * Plays the page of lucky cards inside the activity window, with tickets and tries set in the
 * world. The constructor moves on day by day until the game runs, opens the window at activity 57
 * and waits for the page. The helpers below look the page up at each use.
 */
using Engine;

namespace Game.Tests;

/// <summary>The lucky cards in the activity centre, against the world.</summary>
public sealed class LuckyCardsPageTests : WindowTests
{
    public LuckyCardsPageTests()
    {
        while (!Ask(static me => me.Feature<World.LuckyCards>().Running.Any()))
            Tell("next-day");
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 57 });
        game.Until(() => Page is { IsActive: true });
    }

    [Fact]
    public void AllAreSeenThenOneIsTurned()
    {
        Assert.All(Cards, static card => Assert.True(card.card.IsActive));
        // The first click only turns all cards down. The next ones count as real turns, so the
        // test waits until the backs show and the effect has ended.
        Cards[2].OnClickFilpCard();
        game.Until(() => Cards.All(static card => card.cardBack.IsActive) && !Effect.IsActive);
        Cards[2].OnClickFilpCard();
        game.UntilText("You don't have enough tickets.");

        Tell("grant 8,5,30071,1");
        Cards[2].OnClickFilpCard();
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(() => Page!.Get<UGUI_LuckyFlipCard>()!.curCumulativeValue.Text == "1");
        // The card turns up at the place that was clicked, index 2, and no other does.
        Assert.Equal([false, false, true, false, false, false, false, false], Cards.Select(static card => card.card.IsActive));
        Assert.Equal(1, Ask(static me => me.State.Fair.Cards.Turned.Count));
    }

    [Fact]
    public void AChestIsClaimedOnce()
    {
        Ask(static me => me.State.Fair.Cards.Tries = 4);
        UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!.ResetUpdatedActivities();
        game.Until(static () => Chests is [{ mStatus: 1 }, ..]);
        game.Runtime.Advance(0.5);
        var rect = Chests[0].Get<Rect>()!;
        var middle = rect.PointToCanvas(rect.Area.Center);
        game.Click(middle.X, middle.Y);
        // The second click hits the same chest at once and must not bring up the hint for a chest
        // that can't be opened.
        game.Click(middle.X, middle.Y);
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Runtime.Advance(0.5);
        Assert.DoesNotContain("Turn more cards to open this.", game.Texts);
    }

    private static UGUI_LuckFlipBoxItem[] Chests => [.. Page!.GetInChildren<UGUI_LuckFlipBoxItem>()];

    /// <summary>
    /// Gives null while the window or its page is missing, so the constructor can wait on it.
    /// </summary>
    private static SceneObject? Page => UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")?.luckyFlipCard?.Object;

    private static LuckFilpCardElement[] Cards => Page!.Get<UGUI_LuckyFlipCard>()!.mCardTemplates;

    private static SceneObject Effect => Page!.Get<UGUI_LuckyFlipCard>()!.effect;
}
