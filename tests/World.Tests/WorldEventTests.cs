/*
 * Lives through the events that are written as scripts in the content, and checks the scripts
 * themselves for gaps and mistakes. A test usually goes to a day of an event by its name, changes
 * what the player has spent, bought or done, and then reads or claims by the event's number. Look
 * gives the event's answer as JSON, and Refusal gives the message of a claim, which is empty when
 * the claim went through. The day changes by the next-day command, which is when counters begin
 * anew, events end and letters for unclaimed rewards are due.
 */
using ClientCore;

namespace World.Tests;

/// <summary>The events that stand in files, as a player lives them.</summary>
public sealed class WorldEventTests : EventTests
{
    /// <summary>The days after which all events come again.</summary>
    private const int Programme = 56;

    /// <summary>
    /// These are the numbers by which a client asks for an event. One number can serve several
    /// events in turn, so the name decides which of them is running: "The Notice Board" and "The
    /// Smith's Slate" both answer to EveryWeek.
    /// </summary>
    private const int Level = 3;
    private const int Spending = 8;
    private const int DaysInARow = 9;
    private const int GoldRush = 11;
    private const int SpentToday = 23;
    private const int Exchanges = 28;
    private const int BehindTheCounter = 32;
    private const int EveryWeek = 42;
    private const int Points = 45;
    private const int ToldInTheStore = 47;
    private const int Overseas = 67;
    private const int Presents = 102;
    private const int Bargains = 103;
    private const int Crown = 109;

    /// <summary>Those with a window of their own. All others share the list of the activity centre, which should stay short enough to read.</summary>
    private static readonly int[] own = [5, 12, 13, 22, 27, 33, 35, 41, 47, 55, 56, 61, 64, 65];

    /// <summary>Somebody for whom all events are.</summary>
    public WorldEventTests() => me.State.Player.Level = 60;

    /// <summary>
    /// The day on the world's clock, which the tests move, not that of the machine.
    /// </summary>
    private DateTime Today => run.World.Clock.Now.Date;

    private IReadOnlyList<EventScript> Scripts => run.World.Content.All<EventScript>("events");

    [Fact]
    public void EveryDaySomethingEndsSomethingBeginsTomorrowAndAllIsThere()
    {
        HashSet<string> seen = [];
        for (var day = 0; day < Programme; day++)
        {
            var events = Events;
            // Requests name an event by its number alone, so two events with the same number must
            // not be listed on one day.
            Assert.Equal(events.Count, events.DistinctBy(static known => known.ID).Count());
            // Times are in seconds, and 86,400 make a day. An event that hasn't begun has a
            // negative PassedTime, which counts up towards its beginning.
            Assert.Contains(events, static known => known is { CurStatus: Activity.Status.S_Open, LeftTime: <= 86_400, ID: < 300 });
            Assert.Contains(events, static known => known is { CurStatus: Activity.Status.S_Incomming, PassedTime: < 0 and >= -86_400, HasReward: false });
            // Add is true only for a name not seen before, so the text is asked for once, on the
            // first day the event is listed. "{}" is the answer of an event that has nothing to
            // show.
            Assert.All(events.FindAll(known => seen.Add(known.Name)), known => Assert.NotEqual("{}", Text(known.ID)));
            // "and" binds more strongly than "or": counted are numbers below 100 and those from
            // 201 to 299, less those with a window of their own.
            Assert.InRange(events.Count(static known => known.ID is < 100 or > 200 and < 300 && !own.Contains(known.ID)), 10, 20);
            run.World.Commands.Run("next-day");
        }
        // After a whole programme no script may be left that was not listed on some day.
        Assert.Empty(Scripts.Select(static script => script.Name).Except(seen));
    }

    [Fact]
    public void WhoeverBeginsMeetsAnotherEventOnEachOfHisFirstFiftyDays()
    {
        const int first = 50;
        var today = run.World.Clock.Today.DayNumber;
        // Takes each day of the programme as somebody's fiftieth and removes all events that were
        // open on the 49 days before it. Something must remain. This covers the earlier days too,
        // because a shorter past removes fewer events. The programme repeats, so 56 days in a row
        // are enough, whichever day comes first.
        var empty = Enumerable.Range(today, Programme).Where(day => !OpenOn(day).Except(Enumerable.Range(1, first - 1).SelectMany(ago => OpenOn(day - ago))).Any());
        Assert.Empty(empty.Select(static day => $"Nothing new begins on day {day % Programme} of the programme."));

        // Events that are for good are left out, since they are no news on any day. A round that
        // begins only after the day isn't open yet.
        IEnumerable<string> OpenOn(int day) =>
            Scripts.Where(script => !script.IsForGood && script.BeginOf(script.RoundAt(day)) <= day).Select(static script => script.Name);
    }

    [Fact]
    public void EveryEventGivesThingsThatExistAndSaysItsRules() => Assert.All(Scripts, static script =>
    {
        // The rules may stand in the script or in the client's table, where an ActivityID of -1
        // means that there is no entry. The event told in the store is exempt.
        Assert.True(script.ID == ToldInTheStore || script.Text.Length > 0 || ActivityRuleSet.Instance.GetActivityRule(script.ID).ActivityID != -1, $"{script.Name} has no rules.");
        // A claim must lead to one row, so key and product together may occur only once in a
        // script.
        Assert.Equal(script.Rows.Count, script.Rows.DistinctBy(static row => (row.Key, row.Product)).Count());
        // Prices are checked like rewards. Kinds that name no item are passed over, and a template
        // ID of -1 means that the item doesn't exist.
        Assert.All(script.Rows.SelectMany(static row => row.Rewards.Concat(row.Price)).OfType<IReward>(),
            static item => Assert.NotEqual(-1, ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).ID));
    });

    [Fact]
    public void GoalsPayOnceAndWhatWasNotClaimedComesByMail()
    {
        GoTo("Open Hands", day: 6);
        me.State.Player.Gems = 1000;
        Assert.Equal("You haven't reached this goal yet.", Refusal(Spending, """{"Gems":50}"""));
        me.Spend(AttributeType.AT_Gems, 200);
        // A status of "1" can be claimed, "2" isn't reached yet and "0" has been claimed. 200
        // spent reach the first two goals, for 50 and 200, but not the third.
        Assert.Equal(("200", "1", "1", "2"), (Look(Spending).At("Consumed").Text(), Status(0), Status(1), Status(2)));
        Assert.Equal("", Refusal(Spending, """{"Gems":50}"""));
        Assert.Equal("You have claimed this already.", Refusal(Spending, """{"Gems":50}"""));
        Assert.Equal("0", Status(0));
        run.World.Commands.Run("next-day");
        // Here a claim outlasts midnight, because this event counts over all its days and not for
        // one.
        Assert.Equal("You have claimed this already.", Refusal(Spending, """{"Gems":50}"""));

        run.World.Commands.Run("next-day");
        Assert.Equal("{}", Text(Spending));
        Assert.Equal("This event is over.", Refusal(Spending, """{"Gems":200}"""));
        var letter = Assert.Single(me.State.Mails, static mail => mail.Head == "Open Hands");
        // The letter holds the rewards of the goal for 200 only. That for 50 was claimed and must
        // not come twice.
        Assert.Equal(["1,40", "8,6,1001002,4"], letter.Rewards.Select(static reward => string.Join(',', reward.ToJson())));

        // Its next round begins with nothing.
        GoTo("Open Hands", day: 1);
        Assert.Equal(("0", "2"), (Look(Spending).At("Consumed").Text(), Status(0)));

        // Rewards is a list of pairs: the first element is the key and the second, At(1), the row
        // with its status.
        string Status(int row) => Look(Spending).At("Rewards").At(row).At(1).At("Status").Text();
    }

    [Fact]
    public void WhatCountsTodayBeginsAnewAtMidnight()
    {
        GoTo("Market Days", day: 1);
        me.Spend(AttributeType.AT_Gems, 30);
        Assert.Equal("", Refusal(SpentToday, """{"Gems":30}"""));
        // This makes 100 for the day and reaches a goal that is left unclaimed, so that midnight
        // has something to send.
        me.Spend(AttributeType.AT_Gems, 70);
        run.World.Commands.Run("next-day");
        // The 100 of yesterday no longer count. Once 30 are spent again, the same goal can be
        // claimed a second time.
        Assert.Equal("You haven't reached this goal yet.", Refusal(SpentToday, """{"Gems":30}"""));
        Assert.Single(me.State.Mails, static mail => mail.Head == "Market Days");
        me.Spend(AttributeType.AT_Gems, 30);
        Assert.Equal("", Refusal(SpentToday, """{"Gems":30}"""));
    }

    [Fact]
    public void LevelsHaveAnswersOfTheirOwn()
    {
        me.State.Player.Level = 6;
        // This event answers with a code instead of a message: "1" gives the gift, "2" means that
        // the level isn't reached and "3" that the gift was taken before.
        Assert.Equal("2", Do(Level, "10").At("Result").Text());
        var gift = Do(Level, "6");
        Assert.Equal(("1", 2), (gift.At("Result").Text(), gift.At("Rewards").GetArrayLength()));
        gift = Do(Level, "6");
        Assert.Equal(("3", 0), (gift.At("Result").Text(), gift.At("Rewards").GetArrayLength()));
    }

    [Fact]
    public void DaysInARowAreCountedFromWhatWasPaidFor()
    {
        GoTo("Five Good Days", day: 1);
        BuyDiamonds(300);
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("next-day");
        BuyDiamonds(60);
        run.World.Commands.Run("next-day");
        BuyDiamonds(300);

        // 4.99 counts as 5; 0.99 is too little for the day, but it is a day with a purchase.
        Assert.Equal("2", Look(DaysInARow).At("TotalPayDay").Text());
        // It is the fourth day: 300 were bought on the first and the fourth, nothing on the second
        // and 60 on the third. Only the two purchases of 300 count as paid days, and only their
        // days can be claimed.
        Assert.Equal("4", Look(DaysInARow).At("CurDay").Text());
        Assert.Equal(["", "You haven't reached this goal yet.", "You haven't reached this goal yet.", "", "You haven't reached this goal yet."],
            Enumerable.Range(1, 5).Select(day => Refusal(DaysInARow, $$"""{"Day":{{day}}}""")));
        run.World.Commands.Run("next-day");
        BuyDiamonds(60);
        Assert.Equal("", Refusal(DaysInARow, """{"Day":103}"""));
    }

    [Fact]
    public void ExchangesTakeTheirPriceAndAreLimited()
    {
        GoTo("The Travelling Merchant", day: 1);
        me.Grant(Reward.ParseList("8,5,30010,97"));
        Assert.Equal("", Refusal(Exchanges, """{"Index":3,"Num":19}"""));
        // 19 exchanges at 5 each take 95 of the 97 things, so 2 are left.
        Assert.Equal(2, me.Has(Reward.ParseList("8,5,30010,1")[0]));
        Assert.Equal("You don't have enough for this.", Refusal(Exchanges, """{"Index":3}"""));
        // The limit is 20 and is checked before the price: 19 + 2 is too many, whereas a single
        // one more fails only for want of things to pay with.
        Assert.Equal("There is no more of this for you.", Refusal(Exchanges, """{"Index":3,"Num":2}"""));
        Assert.Equal("Unknown error", Refusal(Exchanges, """{"Index":3,"Num":-5}"""));
        Assert.Equal("Unknown error", Refusal(Exchanges, """{"Index":3,"Num":99999999999}"""));
        // Index counts from 1 and the list from 0, so index 3 is At(2). The refused wishes, among
        // them a negative number and one too large for an int, have left the count at 19.
        Assert.Equal("19", Look(Exchanges).At("Rewards").At(2).At(1).At("Bought").Text());
    }

    [Fact]
    public void SomeThingsWaitForAVipLevelOrADay()
    {
        GoTo("Behind the Counter", day: 1);
        Assert.Equal("VIP 1 can buy", Refusal(BehindTheCounter, """{"Index":1}"""));
        me.State.Player.VipLevel = 1;
        // 30 diamonds pay for one purchase but not for a second.
        me.State.Player.Gems = 30;
        Assert.Equal("", Refusal(BehindTheCounter, """{"Index":1}"""));
        Assert.Equal("Not enough Diamonds", Refusal(BehindTheCounter, """{"Index":1}"""));

        GoTo("Seven Lanterns", day: 2);
        // On the second day the gift of the first can still be taken, but that of the third has to
        // wait. The bargains below go by the same days with a message of their own.
        Assert.Equal(["", "", "You haven't reached this goal yet."], Enumerable.Range(1, 3).Select(day => Refusal(Presents, $$"""{"Day":{{day}}}""")));
        GoTo("Festival Bargains", day: 2);
        me.State.Player.Gems = 200;
        Assert.Equal(["", "", "This is sold on another day."], Enumerable.Range(1, 3).Select(day => Refusal(Bargains, $$"""{"Day":{{day}}}""")));
        Assert.Equal("4", Look(Crown).At("GoalNum").Text());
    }

    [Fact]
    public void PointsComeWithDiamondsAndAreSpentOnce()
    {
        GoTo("Letters of Credit", day: 1);
        Assert.Equal("You need more points.", Refusal(Points, """{"Integral":60}"""));
        BuyDiamonds(300);
        Assert.Equal("", Refusal(Points, """{"Integral":200}"""));
        // The purchase of 300 brought 300 points, and the claim has used up 200 of them.
        Assert.Equal("100", Look(Points).At("Integral").Text());
        Assert.Equal("You need more points.", Refusal(Points, """{"Integral":200}"""));
        BuyDiamonds(300);
        BuyDiamonds(60);
        // 100 + 300 + 60 = 460 points. Two claims of 200 leave 60; the next meets the limit of
        // three, counting the one above, before the points are looked at. The 60 then pay for one
        // small claim and leave nothing.
        Assert.Equal(["", "", "There is no more of this for you.", "", "You need more points."],
            new[] { 200, 200, 200, 60, 60 }.Select(points => Refusal(Points, $$"""{"Integral":{{points}}}""")));
    }

    [Fact]
    public void SomePurchasesPayForThemselves()
    {
        // Bought before the event begins, so it must not count for it. Nor does the larger
        // purchase stand in for the smaller: only the goal for 300 is reached.
        BuyDiamonds(60);
        GoTo("Chests from Overseas", day: 1);
        BuyDiamonds(300);
        Assert.Equal(["You haven't reached this goal yet.", ""], new[] { 60, 300 }.Select(gems => Refusal(Overseas, $$"""{"Gems":{{gems}}}""")));
    }

    [Fact]
    public void TheFirstOfARankingGetALetterAndARushLastsAsLongAsItSays()
    {
        GoTo("Parade of Arms", day: 7);
        // No neighbour can have more, so the first place is certain.
        me.State.Player.BattlePoint = int.MaxValue;
        run.World.Commands.Run("next-day");
        _ = Events;
        var prize = Assert.Single(me.State.Mails, static mail => mail.Head == "Parade of Arms" && mail.Body.Contains("place 1.")).Rewards;
        Assert.Equivalent(Reward.ParseList("1,2000;8,5,30012,20"), prize, strict: true);

        var events = me.Feature<WorldEvents>();
        GoTo("Gold Rush", day: 5);
        // The fifth day of the rush still doubles the 100, and the day after leaves them as they
        // are.
        Assert.Equal(200, events.Raise(GoldRush, 100));
        run.World.Commands.Run("next-day");
        Assert.Equal(100, events.Raise(GoldRush, 100));
    }

    [Fact]
    public void EventsThatTakeTurnsUnderOneNumberAreClaimedEachForItself()
    {
        const string task = "1";
        GoTo("The Notice Board", day: 1);
        me.Count(Deed.Stages, 20);
        Assert.Equal("", Refusal(EveryWeek, task));
        GoTo("The Smith's Slate", day: 1);
        me.Count(Deed.EquipmentEnhanced, 40);
        // The task bears the same number as the one claimed on "The Notice Board". That claim must
        // not block this one, but a second claim within the same event is refused.
        Assert.Equal(["", "You have claimed this already."], new[] { task, task }.Select(wish => Refusal(EveryWeek, wish)));
    }

    [Fact]
    public void AnEventWaitsForTheLevelOfWhatItIsAbout()
    {
        GoTo("Double Glory", day: 1);
        me.State.Player.Level = 17;
        // Below the level the event is not only hidden: it doesn't raise anything either, so 1
        // stays 1.
        Assert.Equal((false, 1), (IsListed(EventID.DoubleRewards), me.Feature<WorldEvents>().Raise(EventID.DoubleRewards, 1)));
        me.State.Player.Level = 18;
        Assert.Equal((true, 2), (IsListed(EventID.DoubleRewards), me.Feature<WorldEvents>().Raise(EventID.DoubleRewards, 1)));

        // Nor does a letter tell of what nobody has seen.
        GoTo("Chests from Overseas", day: 7);
        // At level 11 the event is hidden. The purchase would otherwise reach the goal for 300 and
        // bring a letter for leaving it unclaimed.
        me.State.Player.Level = 11;
        Assert.False(IsListed(Overseas));
        BuyDiamonds(300);
        run.World.Commands.Run("next-day");
        _ = Events;
        Assert.DoesNotContain(me.State.Mails, static mail => mail.Head == "Chests from Overseas");
    }

    [Fact]
    public void AGoalWaitsForTheLevelThatOpensItsPlace()
    {
        GoTo("Marching Orders");
        me.State.Player.Level = 27;
        Assert.Equal(4, Look(EveryWeek).At("Info").GetArrayLength());
        me.State.Player.Level = 28;
        Assert.Equal(5, Look(EveryWeek).At("Info").GetArrayLength());
    }

    [Fact]
    public void WhoeverSeesAnEventFindsAGoalThere() => Assert.All(Scripts.Where(static script => script.Rows.Count > 0), script =>
    {
        // The player gets the lowest level at which the script is for him, and at least 1. A row
        // that counts no deed is enough; otherwise one of the deeds must be possible for him at
        // that level.
        me.State.Player.Level = Math.Max(1, script.Level);
        Assert.Contains(script.Rows, row => row.Counts is not { } deed || Progress.IsPossible(me, deed));
    });

    [Theory]
    [InlineData(2, "PST")]
    [InlineData(7, "PDT")]
    public void APeriodIsToldInTheZoneOfItsDays(int month, string zone)
    {
        // Goes to the middle of the month in the next year, so that the clock moves forward
        // whatever today is. February has winter time and July summer time.
        run.World.Clock.Ahead += new DateTime(Today.Year + 1, month, 15) - run.World.Clock.Now.DateTime;
        var week = Events.Find(static known => known.ID == EveryWeek)!.getFormatedTimeString(true);
        // Doubled braces stand for single ones in an interpolated string, so .{10} matches a date
        // of ten characters. Both ends must name the same zone.
        Assert.Matches($"^.{{10}} 12:00 AM, {zone} - .{{10}} 11:59 PM, {zone}$", week);
    }

    private void BuyDiamonds(int number)
    {
        // The order goes straight to the store, without serial or payment notice. The number must
        // be part of an existing product's name, such as 60 or 300.
        Order order = new() { Account = me.Account, ProductID = $"vesmar.gems.{number}" };
        me.Feature<Store>().Deliver(order);
    }

    private string Text(int id) => Look(id).GetRawText();
}
