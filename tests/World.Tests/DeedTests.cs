/*
 * Spends diamonds and moves the clock to check what me.Done sums up: since a day if one is given,
 * otherwise since the beginning.
 */
using ClientCore;

namespace World.Tests;

/// <summary>What players do is counted by days.</summary>
public sealed class DeedTests : PlayerTests
{
    [Fact]
    public void DeedsAreKnownSinceEveryDayAndForever()
    {
        me.Change(AttributeType.AT_Gems, -30);
        me.Change(AttributeType.AT_Gems, 30);
        run.World.Commands.Run("next-day");
        var today = run.World.Clock.Now.Date;
        me.Spend(AttributeType.AT_Gems, 5);
        // Getting 30 back takes nothing off: 30 and 5 make 35, and only 5 fall on today.
        Assert.Equal((35, 5, 35, 0), (me.Done(Deed.DiamondsSpent), me.Done(Deed.DiamondsSpent, today), me.Done(Deed.DiamondsSpent, today.AddDays(-1)), me.Done(Deed.GoldSpent)));

        run.Time.Advance(120);
        run.Until(() => me.Done(Deed.Days) == 2);

        // What lies long back is still part of the sum.
        run.World.Clock.Ahead += TimeSpan.FromDays(200);
        me.Spend(AttributeType.AT_Gems, 1);
        Assert.Equal(36, me.Done(Deed.DiamondsSpent));
        // Only the latest day keeps its own entry.
        Assert.Single(me.State.Deeds[Deed.DiamondsSpent].Days);
    }
}
