/*
 * Checks how CentreOrder.Arrange sorts running events: "!" marks one with a reward, "+" one that
 * is a second short of a full day.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The order of the events in the activity centre.</summary>
public sealed class CentreOrderTests
{
    /// <summary>
    /// Events 5, 13, 47 and 301 are left out altogether; rewards go before new events.
    /// </summary>
    [Theory]
    [InlineData("5 13 47 301", "")]
    [InlineData("52 3 9 44 15", "44 9 15 3 52")]
    [InlineData("6 7! 44 45! 8!", "45 8 7 44 6")]
    [InlineData("70! 71! 26 58!", "58 70 71 26")]
    [InlineData("7 8+ 9+ 31+ 52!", "52 9 8 7 31")]
    public void WhatBringsSomethingStandsAboveWhatIsNew(string running, string expected)
    {
        List<Activity> activities =
        [
            .. running.Split(' ').Select(static word => new Activity
            {
                ID = int.Parse(word.TrimEnd('!', '+')), HasReward = word.EndsWith('!'), PassedTime = word.EndsWith('+') ? 86_399 : 86_400,
            })
        ];
        Assert.Equal(expected, string.Join(' ', CentreOrder.Arrange(activities).Select(static activity => activity.ID)));
    }
}
