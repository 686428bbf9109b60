/*
 * Checks events whose rewards are claimed by JSON requests. Look returns an event's data as JSON,
 * and Refusal sends a claim and returns the reason against it, or an empty text when it succeeded.
 * The tests set levels, deeds, purchases or the clock first and then claim, often twice in one
 * tuple: its parts run from left to right, so the second claim meets the state that the first has
 * left. What was not fetched from the first week or the purses comes by letter, once.
 */
using System.Text.Json;
using ClientCore;

namespace World.Tests;

/// <summary>What the first week, the time spent here and the packs of the day bring.</summary>
public sealed class DailyGoalTests : EventTests
{
    private const int FirstDays = 22;
    private const int OnlineTime = 33;
    private const int TwoPurses = 58;
    private const int Bargains = 70;
    private const int GrandPacks = 71;

    [Fact]
    public void GoalsOfTheFirstWeekAreClaimedOnceAndNoneBeforeItsDay()
    {
        // A status of 2 means not yet reached, 1 waiting to be claimed and 0 claimed; goal 100
        // goes through the three in this order. CurDay counts from 0.
        Assert.Equal((0, 2), (Look(FirstDays).At("CurDay").Int(), StatusOf(100)));
        Assert.Equal("You haven't reached this goal yet.", Refusal(FirstDays, """{"TaskID":100}"""));
        me.State.Player.Level = 10;
        Assert.Equal((1, true), (StatusOf(100), EntryOf(FirstDays).HasReward));
        foreach (var goal in new[] { 100, 101, 102 })
            Assert.Equal("", Refusal(FirstDays, $$"""{"TaskID":{{goal}}}"""));
        Assert.Equal((0, "You have claimed this already."), (StatusOf(100), Refusal(FirstDays, """{"TaskID":100}""")));
        Assert.False(EntryOf(FirstDays).HasReward);
        Assert.Equal("Open on Day 6", Refusal(FirstDays, """{"TaskID":600}"""));
        // TaskID -1 is the prize for a number of goals: 3 are reached and 6 are needed.
        Assert.Equal(("Reach 3 more goals for this.", 3, 6), (Refusal(FirstDays, """{"TaskID":-1}"""), Look(FirstDays).At("AllFinishedNum").Int(), Look(FirstDays).At("AllNum").Int()));
        Assert.Equal(["Draw once for gold", "Draw 3 times for gold"], new[] { 0, 1 }.Select(goal => Look(FirstDays).At("Rewards").At("0").At("16").At(goal).At(1).Text()));
        me.Count(Deed.GoldHeroDraws, 5);
        // The draws reach further goals, and these count for the prize although nobody has claimed
        // them. The next prize needs 15.
        Assert.Equal("", Refusal(FirstDays, """{"TaskID":-1}"""));
        Assert.Equal(15, Look(FirstDays).At("AllNum").Int());

        // What was left comes by letter when the week is over: twelve goals, and the prize for fifteen, but not the one for six again.
        me.Count(Deed.EquipmentEnhanced, 30);
        me.Count(Deed.Purchases, 6);
        me.Count(Deed.SkillLessons, 10);
        run.World.Clock.Ahead += TimeSpan.FromDays(70);
        // Looking twice must not bring a second letter, which Assert.Single below would notice.
        for (var times = 0; times < 2; times++)
            Assert.False(IsListed(FirstDays));
        Assert.Equal("{}", Look(FirstDays).GetRawText());
        var letter = Assert.Single(me.State.Mails, static letter => letter.Head == "Seven days");
        Assert.Equivalent(Reward.ParseList("0,50000;1,70;8,6,1001001,10;15,2"), letter.Rewards, strict: true);

        // Valid for the goals of the first day: 100 is the first in the list, 101 the second. The
        // status is the third part of an entry.
        int StatusOf(int task) => Look(FirstDays).At("Rewards").At("0").At("25").At(task - 100).At(2).Int();
    }

    [Fact]
    public void ChestsOpenWithTheTimeSpentHereAndAgainTomorrow()
    {
        run.World.Commands.Run("next-day");
        var before = Look(OnlineTime).At("Online").Int();
        run.World.Commands.Run("later 1000");
        var info = Look(OnlineTime);
        // Up to 10 seconds more are allowed for the time that the test itself takes.
        Assert.InRange(info.At("Online").Int() - before, 1000, 1010);
        Assert.Equal(("", "You have claimed this already."), (Refusal(OnlineTime, """{"Time":600}"""), Refusal(OnlineTime, """{"Time":600}""")));
        // 601 belongs to no chest; a claim has to name the time exactly.
        Assert.Equal("Unknown error", Refusal(OnlineTime, """{"Time":601}"""));
        run.World.Commands.Run("later 7200");
        foreach (var time in new[] { 1800, 3600, 5400, 7200 })
            Assert.Equal("", Refusal(OnlineTime, $$"""{"Time":{{time}}}"""));
        Assert.Equal((true, false), (Look(OnlineTime).At("AllGot").GetBoolean(), EntryOf(OnlineTime).HasReward));
        run.World.Commands.Run("next-day");
        Assert.False(Look(OnlineTime).At("AllGot").GetBoolean());
    }

    [Fact]
    public void NobodyIsPaidForTheHoursBeforeTheirFirst()
    {
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("later 7200");
        run.World.Commands.Run("state campaign");
        Assert.InRange(Look(OnlineTime).At("Online").Int(), 0, 60);
    }

    [Fact]
    public void NobodyIsPaidForTheTimeAway()
    {
        var before = me.Done(Deed.SecondsHere);
        client.close();
        // The clock may move only after the world has noticed the parting; before that, the 3000
        // seconds would count as time spent here.
        run.Until(() => !me.IsPresent);
        run.World.Commands.Run("later 3000");
        run.SignIn();
        Assert.InRange(me.Done(Deed.SecondsHere) - before, 0, 60);
    }

    [Fact]
    public void ADayCountsForEveryPurseThatItFills()
    {
        me.State.Player.Level = 12;
        GoTo("Two Purses");
        TopUp(60);
        Assert.Equal((60, 1, 2), (Look(TwoPurses).At("CurGems").Int(), StatusOf(0, 0), StatusOf(1, 0)));
        run.World.Commands.Run("next-day");
        TopUp(300);
        // A purse counts the days that filled it, not those of the calendar. The 300 of the second
        // day make the second day of the purse for 50 but the first of the purse for 250, whose
        // second stays at 2.
        Assert.Equal((1, 1, 2), (StatusOf(0, 1), StatusOf(1, 0), StatusOf(1, 1)));
        Assert.Equal(("", "You have claimed this already."), (Refusal(TwoPurses, """{"Gems":50,"Day":1}"""), Refusal(TwoPurses, """{"Gems":50,"Day":1}""")));
        Assert.Equal("You haven't reached this goal yet.", Refusal(TwoPurses, """{"Gems":250,"Day":2}"""));
        run.World.Clock.Ahead += TimeSpan.FromDays(7);
        for (var times = 0; times < 2; times++)
            IsListed(TwoPurses);
        Assert.Single(me.State.Mails, static letter => letter.Head == "Two Purses");

        int StatusOf(int tier, int day) => Look(TwoPurses).At("Rewards").At(tier).At(2).At(day).At("Status").Int();
    }

    [Fact]
    public void BargainsAreSoldAsOftenAsTheySayUntilTheyAreRenewed()
    {
        while (run.World.Clock.Now is not { DayOfWeek: DayOfWeek.Monday, Day: > 1 and < 24 })
            run.World.Commands.Run("next-day");
        me.State.Player.Gems = 1000;
        Assert.Equal("VIP 2 can buy", Buy(7004));
        Assert.Equal(("", "There is no more of this for you."), (Buy(7002), Buy(7002)));
        Assert.Equal(("", "", "", "There is no more of this for you."), (Buy(7003), Buy(7003), Buy(7003), Buy(7003)));
        run.World.Commands.Run("next-day");
        // A day renews 7002, which sells once, but not 7003, which sells three times until Monday.
        Assert.Equal(("", "There is no more of this for you."), (Buy(7002), Buy(7003)));
        while (run.World.Clock.Now.DayOfWeek != DayOfWeek.Monday)
            run.World.Commands.Run("next-day");
        Assert.Equal("", Buy(7003));
        me.State.Player.Gems = 19;
        Assert.Equal("Not enough Diamonds", Buy(7001));

        string Buy(int pack) => Refusal(Bargains, $$"""{"GiftId":{{pack}}}""");
    }

    [Fact]
    public void TheStoreSellsAPackOnlyUntilItIsSoldOut()
    {
        Assert.Equal(("vesmar.pack.day", 0), (Pack().At("ProductId").Text(), Pack().At("GiftNum").Int()));
        var order = Order();
        Ask<S2C_IAPPayForProduct>(() => client.iapPayForProduct(0, "vesmar.pack.day", order));
        // Paid for once, the pack is sold out, and an empty serial says that no order can be made
        // until the next day.
        Assert.Equal((1, ""), (Pack().At("GiftNum").Int(), Order()));
        run.World.Commands.Run("next-day");
        Assert.NotEqual("", Order());

        JsonElement Pack() => Look(GrandPacks).At("Rewards").At(0);

        string Order() => Ask<S2C_IAPGetOrderSerial>(() => client.iapGetOrderSerial(0, "vesmar.pack.day")).OrderSerial;
    }

    private Activity EntryOf(int id) => Events.Find(known => known.ID == id)!;
}
