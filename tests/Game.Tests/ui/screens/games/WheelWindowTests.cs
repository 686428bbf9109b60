/*
 * Plays the wheel window through the headless game: one turn to its end, one left while it runs,
 * and one tried after the event is over. Each test waits for "Total Points: 0" before it presses
 * "once", then lets game time run until the expected text or window appears. The window is looked
 * up anew at each use, so no test holds on to one that has closed.
 */
namespace Game.Tests;

/// <summary>The wheel of fortune, against the world.</summary>
public sealed class WheelWindowTests() : FairWindowTests<World.Wheel>("WheelOfFortuneUI")
{
    [Fact]
    public void ATurnShowsWhatItHasWonWhenThePointerRests()
    {
        game.UntilText("Total Points: 0");
        game.Click("once");
        // Short enough that the wheel still turns: the second button must be locked now and free
        // again once the prize is accepted.
        game.Runtime.Advance(0.4);
        Assert.False(Window.mSpinButtons[1].IsInteractable);
        game.UntilText("Total Points: 10");
        Assert.True(Window.mRewardsPanel.IsActive);
        game.Until(() => Window.mOnceItem.Object.IsActive);
        game.Click("accept");
        Assert.True(Window.mSpinButtons[1].IsInteractable);

        // The second one costs what it says.
        Tell($"grant 1,-{Global.player!.Gems}");
        // The negative grant has taken away exactly the gems the player had, so this turn can't be
        // paid for and the question about the store must follow.
        game.Click("once");
        game.UntilText("You don't have enough Diamonds to proceed, do you want to purchase from the store?");
    }

    [Fact]
    public void WhoeverLeavesWhileItTurnsStillHearsWhatItHasWon()
    {
        game.UntilText("Total Points: 0");
        game.Click("once");
        game.Until(() => Window.mSpinEffect.IsActive);
        game.Click("back");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.UntilOpen("MainUI");
    }

    [Fact]
    public void ItLeadsToTheCityWhenTheEventIsOver()
    {
        game.UntilText("Total Points: 0");

        // Whoever hears of the new day first is in the city before he can press anything.
        Tell("pings off");
        for (var day = 0; day < 7; day++)
            Tell("next-day");
        game.Click("once");
        game.UntilText("This event is over.");
        game.UntilOpen("MainUI");
    }

    private static UGUI_WheelOfFortuneUI Window => UIManager.Instance.getUI<UGUI_WheelOfFortuneUI>("WheelOfFortuneUI")!;
}
