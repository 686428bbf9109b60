/*
 * Signs in on the month's calendar against the world: once for today, once for a missed day at a
 * price, and once across midnight. The clock is moved in the world, and the counter in the window
 * shows how many sign-ins went through.
 */
namespace Game.Tests;

/// <summary>The calendar of the month, against the world.</summary>
public sealed class SignWindowTests : WindowTests
{
    [Fact]
    public void TodayIsClaimedOnceAndAMissedDayIsBought()
    {
        Ask(static me =>
        {
            var now = me.World.Clock.Now.DateTime;
            // Moves the clock to the start of the 3rd of next month, so that two days are missed
            // whatever today is. From the 20th of May at 10:00 that is 13 days and 14 hours ahead.
            return me.World.Clock.Ahead += new DateTime(now.Year, now.Month, 3).AddMonths(1) - now;
        });
        UIManager.Instance.OpenUIAsync("SignUI");
        game.UntilText("0/3");
        game.DoubleClick("sign");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        // The double click counts once, or this would be 2/3.
        game.UntilText("1/3");
        Assert.False(Window.signBtn.IsInteractable);
        Assert.True(UGUI_SignUI.IsSignedToday);

        // Exactly the price of one missed day, so that 0 must be left afterwards.
        game.Change("Ann", static state => state.Player.Gems = 20);
        game.Click("makeUp");
        game.UntilText("Do you want to spend 20 Diamonds for retroactive sign in? Day 1 brings Gold x5,000.");
        game.Click("okBtn");
        game.UntilText("2/3");
        Assert.Equal(0, Ask(static me => me.State.Player.Gems));
    }

    [Fact]
    public void WhoeverSleepsOverMidnightSignsInForTheNewDay()
    {
        UIManager.Instance.OpenUIAsync("SignUI");
        game.UntilText("0/3");

        // A ping would tell the game of the new day before the press.
        Tell("pings off", "next-day");
        game.Click("sign");
        game.UntilText("A new day has begun.");
        var today = Ask(static me => $"{me.World.Clock.Now.Day}");
        // The refused press makes the calendar move its mark to the world's day. Pressing again
        // before that would still mean the old day.
        game.Until(() => Window.selectEffect.GetInParents<UGUI_SignRewardItem>()?.day.Text == today);
        game.Runtime.Advance(0.5);
        game.Click("sign");
        game.UntilOpen("GetRewardPromptBoxUI");
        // One and not two: the press for the old day claimed nothing.
        game.UntilText("1/3");
    }

    private static UGUI_SignUI Window => UIManager.Instance.getUI<UGUI_SignUI>("SignUI")!;
}
