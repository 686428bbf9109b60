/*
 * Claims the days of a monthly calendar through event 13 and checks what they pay. Each test
 * starts at noon on the third of the coming month, set by the constructor, and moves on with GoTo
 * or the next-day command. Do sends an action as JSON and returns its error, 0 for taken and 1 for
 * refused, while Info asks for the present state on each reading.
 */
using ClientCore;

namespace World.Tests;

/// <summary>The calendar of a month, as a client fills it.</summary>
public sealed class SignInCalendarTests : EventTests
{
    private const int ID = 13;

    public SignInCalendarTests()
    {
        GoTo(3);
    }

    [Fact]
    public void EachDayPaysOnceAndManyDaysPayMore()
    {
        Assert.Equal(0, Do("""{"Day":3,"Action":"reward"}"""));
        Assert.Equal(1, Do("""{"Day":3,"Action":"reward"}"""));
        me.State.Player.Gems = 25;
        Assert.Equal(1, Do("""{"Day":4,"Action":"reward"}"""));
        // A day still to come can't be claimed, nor made up for.
        Assert.Equal(1, Do("""{"Day":4,"Action":"reactive"}"""));
        // Only one day is claimed so far, and the first extra reward needs three.
        Assert.Equal(1, Do("""{"Action":"accreward","Day":3}"""));
        // Making up for a missed day takes 20 of the 25 gems, so the next attempt fails with 5
        // left.
        Assert.Equal(0, Do("""{"Day":1,"Action":"reactive"}"""));
        Assert.Equal(1, Do("""{"Day":2,"Action":"reactive"}"""));
        Assert.Equal(5, me.State.Player.Gems);

        run.World.Commands.Run("next-day");
        Assert.Equal(0, Do("""{"Day":4,"Action":"reward"}"""));
        // Days 3, 1 and 4 are claimed now. They needn't follow each other, and the made-up day
        // counts.
        Assert.Equal(0, Do("""{"Action":"accreward","Day":3}"""));
        Assert.Equal(1, Do("""{"Action":"accreward","Day":3}"""));
        Assert.Equal((3, 7), (Info.At("AccRewards").At("Day").Int(), Info.At("AccRewards").At("NextDay").Int()));

        // The next month begins anew.
        GoTo(1);
        Assert.Equal((0, 3), (Info.At("AccRewards").At("Day").Int(), Info.At("AccRewards").At("NextDay").Int()));
        Assert.Equal(0, Do("""{"Day":1,"Action":"reward"}"""));
        // The first claim of the new month leaves a single counter, so those of past months don't
        // pile up.
        Assert.Single(me.State.Counts.Keys, static key => key.StartsWith("sign-in", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(3, 0, 10)]
    [InlineData(3, 1, 20)]
    [InlineData(11, 1, 10)]
    public void SomeDaysPayVipPlayersTwice(int day, int level, int diamonds)
    {
        // Goes on from the month that the constructor chose, so the day there is still unclaimed.
        GoTo(day);
        (me.State.Player.VipLevel, me.State.Player.Gems) = (level, 0);
        Assert.Equal(0, Do($$"""{"Day":{{day}},"Action":"reward"}"""));
        Assert.Equal(diamonds, me.State.Player.Gems);
    }

    [Fact]
    public void WhatWasEarnedAndNotClaimedComesByLetter()
    {
        for (var day = 3; day <= 5; day++)
        {
            Assert.Equal(0, Do($$"""{"Day":{{day}},"Action":"reward"}"""));
            run.World.Commands.Run("next-day");
        }
        // Must be read before the month changes, since Info then shows the new one.
        var left = Info.At("AccRewards").At("Rewards").ToString();
        GoTo(1);
        Assert.Equal(0, Do("""{"Day":1,"Action":"reward"}"""));
        var letter = Assert.Single(me.State.Mails, static mail => mail.Body.Contains("left this behind"));
        Assert.Equal(left, System.Text.Json.JsonSerializer.Serialize(letter.Rewards.Select(static reward => reward.ToJson())));
    }

    /// <summary>To a day of the next month.</summary>
    private void GoTo(int day)
    {
        // Counts from the first of the month, so that a long month can't spoil the step: from 31
        // January, GoTo(3) goes to 1 February and then to the 3rd.
        var now = run.World.Clock.Now.DateTime;
        run.World.Clock.Ahead += new DateTime(now.Year, now.Month, 1, 12, 0, 0).AddMonths(1).AddDays(day - 1) - now;
    }

    private System.Text.Json.JsonElement Info => Look(ID);

    private int Do(string action) => Do(ID, action).At("Error").Int();
}
