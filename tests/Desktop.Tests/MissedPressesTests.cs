/*
 * Feeds MissedPresses a row of looks, one letter each, and counts the looks that report a press
 * that the window never showed.
 */
namespace Desktop.Tests;

public sealed class MissedPressesTests
{
    [Theory]
    [InlineData("h....s.........", 0)] // held back by the window manager
    [InlineData("s.h............", 0)] // shown before the screen tells
    [InlineData("h..............", 1)]
    [InlineData("hh.............", 2)]
    [InlineData("h....s....h....s.........h..............", 1)]
    [InlineData("o..h...........", 1)]
    [InlineData("oh.............", 0)] // closed another window
    [InlineData("x..............", 0)]
    [InlineData("hhf............", 0)] // forgotten
    [InlineData("hfh............", 1)]
    public void APressCountsOnce(string looks, int missed)
    {
        var presses = new MissedPresses();
        // Looks are 15 ms apart: in "h....s" the press at 0 is shown after 75 ms and so is not
        // missed.
        Assert.Equal(missed, looks.Select((look, i) =>
        {
            if (look == 'f')
                presses.Forget();
            // Both 'h' and 'x' carry one press, but 'x' and 'o' pass false as the second argument;
            // only 's' says that something was shown.
            return presses.Look(look is 'h' or 'x' ? 1 : 0, look is not ('o' or 'x'), look == 's', i * 0.015);
        }).Count(static m => m));
    }
}
