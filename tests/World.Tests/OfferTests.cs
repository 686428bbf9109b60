/*
 * Checks the offers on the event board, each known by its number. Look reads what an offer shows,
 * and Refusal tries to take it and returns the reason against it, where an empty text means that
 * it was granted. Some offers remember when or in which form they were last seen, so the order of
 * Look, purchases and time commands matters in these tests.
 */
using ClientCore;

namespace World.Tests;

/// <summary>Packs for diamonds, and what buying diamonds brings.</summary>
public sealed class OfferTests : EventTests
{
    public OfferTests()
    {
        // A Tuesday, on which all of them run.
        GoTo(DayOfWeek.Tuesday);
        // GoTo moves on at least one day, so each turn of this loop is a full week.
        while (!IsListed(65))
            GoTo(DayOfWeek.Tuesday);
        me.State.Player.Gems = 1000;
    }

    [Fact]
    public void TheSaleSellsEachPackAsOftenAsItSays()
    {
        GoTo("Harbour Sale");
        // A row of the sale is a pair: first the key that a purchase names, then the details of
        // the pack.
        var (key, pack) = (Look(21).At("Rewards").At(1).At(0).Text(), Look(21).At("Rewards").At(1).At(1));
        var (price, most) = (pack.At("Discount").Int(), pack.At("BuyMax").Int());
        // The spare diamond proves that the stock ends and not the money: at 50 each and at most
        // 3, the player starts with 151 and keeps 1.
        me.State.Player.Gems = price * most + 1;
        for (var left = most; left > 0; left--)
        {
            // Total is what is left for this player and falls by one with each purchase.
            Assert.Equal(left, Look(21).At("Rewards").At(1).At(1).At("Total").Int());
            Assert.Equal("", Refusal(21, $$"""{"Index":{{key}}}"""));
        }
        Assert.Equal("There is no more of this for you.", Refusal(21, $$"""{"Index":{{key}}}"""));
        Assert.Equal(1, me.State.Player.Gems);

        // Another sale has others, and the next one of the same name sells this anew.
        GoTo("Market Sale");
        Assert.Equal("Unknown error", Refusal(21, $$"""{"Index":{{key}}}"""));
        GoTo("Harbour Sale");
        // With one diamond the refusal is now about money and no longer about the stock, so the
        // count has started anew.
        Assert.Equal("Not enough Diamonds", Refusal(21, $$"""{"Index":{{key}}}"""));
    }

    [Fact]
    public void NobodyPaysForAPackThatIsAnotherSinceMidnight()
    {
        Assert.True(IsListed(35));
        // The world has to have shown today's pack, or there would be nothing for tomorrow's to
        // differ from.
        _ = Look(35);
        run.World.Commands.Run("next-day");
        Assert.Equal("There is another offer now.", Refusal(35, ""));
        Assert.Equal(1000, me.State.Player.Gems);
        // This look accepts the new pack; without it the purchase would be refused again.
        var price = Look(35).At("Price").Int();
        Assert.Equal("", Refusal(35, ""));
        Assert.Equal(1000 - price, me.State.Player.Gems);
        Assert.False(IsListed(35));
        Assert.Equal("{}", Look(35).GetRawText());
    }

    [Fact]
    public void ThePackOfTheWeekIsForThoseWhoHaveToppedUp()
    {
        // The offer ends at a midnight, three days after Tuesday began. At 10:00, 36,000 of the
        // 259,200 seconds are gone and EndTime says 223,200.
        Assert.Equal(3 * 86_400, Look(41).At("EndTime").Int() + (int)run.World.Clock.Now.TimeOfDay.TotalSeconds);
        Assert.Equal("You have to buy 60 more diamonds for this.", Refusal(41, ""));
        TopUp(60);
        Assert.Equal("", Refusal(41, ""));
        Assert.False(IsListed(41));
        GoTo(DayOfWeek.Friday);
        Assert.Equal("This offer is over.", Refusal(41, ""));
    }

    [Fact]
    public void ALevelBringsAnOfferWhoseTimeBeginsWhenItIsSeen()
    {
        Assert.False(Look(55).At("IsValid").GetBoolean());
        me.State.Player.Level = 16;
        run.World.Commands.Run("next-day");
        // The 48 hours start with this first look, not with the level.
        Assert.Equal(48 * 3600, Look(55).At("LeftTime").Int());
        run.World.Commands.Run("later 3600");
        me.State.Player.Level = 33;
        // Level 33 earns a second offer, but the first stays in front and keeps its time.
        Assert.Equal(47 * 3600, Look(55).At("LeftTime").Int());
        Assert.Equal("You have to buy 60 more diamonds for this.", Refusal(55, "{}"));
        TopUp(60);
        Assert.Equal("", Refusal(55, "{}"));

        // The next one waited, and counts for itself.
        Assert.Equal((48 * 3600, 0, 300), (Look(55).At("LeftTime").Int(), Look(55).At("CurGems").Int(), Look(55).At("Gems").Int()));
        run.World.Commands.Run($"later {49 * 3600}");
        Assert.Equal("This offer is over.", Refusal(55, "{}"));
        Assert.False(Look(55).At("IsValid").GetBoolean());
    }

    /// <summary>
    /// The offer lasts 48 hours: a purchase after 47 still earns it, one after 49 does not.
    /// </summary>
    [Theory]
    [InlineData(47, 1)]
    [InlineData(49, 0)]
    public void AFreeOfferThatWasEarnedInTimeComesAsALetter(int hours, int letters)
    {
        me.State.Player.Level = 16;
        Assert.True(Look(55).At("IsValid").GetBoolean());
        run.World.Commands.Run($"later {hours * 3600}");
        TopUp(60);
        // Two more hours end the offer in both cases, since 47 + 2 is 49. What was earned but not
        // taken can then only come by letter.
        run.World.Commands.Run("later 7200");
        // Looking twice shows that a second look sends no second letter.
        for (var times = 0; times < 2; times++)
            Assert.False(Look(55).At("IsValid").GetBoolean());
        Assert.Equal(letters, me.State.Mails.Count(static letter => letter.Head == "An offer for you"));
    }

    [Fact]
    public void TheFirstDiamondsBringGiftsOnce()
    {
        Assert.NotEqual("", Refusal(5, """{"Gems":60}"""));
        TopUp(60);
        Assert.Equal("", Refusal(5, """{"Gems":60}"""));
        Assert.NotEqual("", Refusal(5, """{"Gems":60}"""));
        Assert.True(Look(5).At("AllRewards").At(0).At(3).GetBoolean());
        // Together with the first 60 this makes 11 * 300 + 60 = 3360, enough for the goals of 980
        // and 3280.
        for (var i = 0; i < 11; i++)
            TopUp(300);
        Assert.Equal(("", ""), (Refusal(5, """{"Gems":980}"""), Refusal(5, """{"Gems":3280}""")));
        Assert.False(IsListed(5));
    }

    [Fact]
    public void WhoHasTheHeroOfAGiftIsToldOfTheShards()
    {
        const int latecomer = 100008;
        // The hero must be there before the gift is claimed, as the claim then pays shards in his
        // place.
        me.AddCard(latecomer);
        TopUp(60);
        Assert.Equal(EventBoard.Form([IReward.InPlaceOf(latecomer)])[0], Do(5, """{"Gems":60}""").At("Rewards").At(0).Elements().Select(static value => value.Int()));
    }

    [Fact]
    public void DaysWithATopUpCountAndWhatWasLeftComesAsALetter()
    {
        TopUp(60);
        TopUp(60);
        // Two purchases on one day count as one day. A status of 0 is out of reach, 1 can be taken
        // and 2 has been taken.
        Assert.Equal((1, 1, 0), (Look(65).At("Days").Int(), StatusOf(0), StatusOf(1)));
        run.World.Commands.Run("next-day");
        TopUp(60);
        Assert.Equal(("", 2, 1), (Refusal(65, """{"Day":1}"""), StatusOf(0), StatusOf(1)));
        // The second goal is reached but left untaken, so its gift is what the letter brings once
        // the event is over.
        run.World.Clock.Ahead += TimeSpan.FromDays(10);
        for (var times = 0; times < 2; times++)
            IsListed(65);
        Assert.Single(me.State.Mails, static letter => letter.Head == "Faithful Friends");

        int StatusOf(int goal) => Look(65).At("Rewards").At(goal).At(1).At("Status").Int();
    }

    [Fact]
    public void SomeWeekendsBringMoreOfEachProduct()
    {
        // The event shows an empty object on days without it, so this walks on until it runs.
        while (Look(47).GetRawText() == "{}")
            run.World.Commands.Run("next-day");
        TopUp(60);
        // Emptied after the first purchase, so that only the order below is measured: 60 and a
        // fifth more are 72.
        me.State.Player.Gems = 0;
        Order order = new() { ProductID = "vesmar.gems.60" };
        me.Feature<Store>().Deliver(order);
        Assert.Equal((72, 72), (me.State.Player.Gems, order.Gems));
    }

    [Fact]
    public void EachOfTheFirstDaysHasAPack()
    {
        // Packs are numbered from 0, so the number of days so far is also the number of the first
        // pack still closed.
        var days = me.Done(Deed.Days);
        Assert.Equal("", Refusal(12, """{"Day":0}"""));
        Assert.NotEqual("", Refusal(12, """{"Day":0}"""));
        Assert.NotEqual("", Refusal(12, $$"""{"Day":{{days}}}"""));
        me.Count(Deed.Days, 7);
        for (var day = 1; day < 7; day++)
            Assert.Equal("", Refusal(12, $$"""{"Day":{{day}}}"""));
        Assert.False(IsListed(12));
        // Once all seven are bought the event leaves the list, but its page still shows them.
        Assert.Equal(7, Look(12).At("Rewards").GetArrayLength());
    }

    /// <summary>To the next such day.</summary>
    private void GoTo(DayOfWeek day)
    {
        // Moves before it checks, so on a Tuesday it goes to the next one and does not stay.
        do
            run.World.Commands.Run("next-day");
        while (run.World.Clock.Now.DayOfWeek != day);
    }
}
