/*
 * Plays four games of the fair as a client does: actions go out as JSON through Do and Refusal,
 * and Look reads back what the game then shows. GoTo first lets days pass until the game is
 * listed; after that a test sets gems, gold or items by hand so that prices and refusals come out
 * exactly. An Error of 0 means that the action was done. Where a round has to end, the test runs
 * further days and then reads the mails.
 */
using System.Text.Json;
using ClientCore;

namespace World.Tests;

/// <summary>The games of the fair, each on a day on which it is open.</summary>
public sealed class FairTests : EventTests
{
    private const int Cards = 57;
    private const int Wheel = 27;
    private const int Slots = 61;
    private const int Hunt = 64;

    [Fact]
    public void EveryDayHasTwoOfThem()
    {
        for (var day = 0; day < 28; day++)
        {
            var open = Events.FindAll(static game => game.ID is Cards or Wheel or Slots or Hunt);
            Assert.Equal(2, open.Count);
            // A closed game answers with an empty object, so an open one must show at least one
            // property besides its status.
            Assert.All(open, game => Assert.Equal((Activity.Status.S_Open, true), (game.CurStatus, Look(game.ID).EnumerateObject().Any())));
            run.World.Commands.Run("next-day");
        }
    }

    [Fact]
    public void TheWheelPaysWhatItPointsAt()
    {
        GoTo(Wheel);
        me.State.Player.Gems = 190;
        var info = Look(Wheel);
        var jackpot = info.At("Rewards").Elements().Single(static sector => sector.At("isPrizepool").Int() == 1).At("Rewards").At(0).At(1).Int();
        var turn = Do(Wheel, """{"type":1,"param":1}""");
        Assert.Equal((0, 1), (turn.At("Error").Int(), turn.At("Index").GetArrayLength()));
        // Index counts from one and the list of sectors from zero: an Index of 3 means element 2.
        Assert.Equal(info.At("Rewards").At(turn.At("Index").At(0).Int() - 1).At("Rewards").ToString(), turn.At("Rewards").ToString());
        Assert.Equal((0, 10), (Look(Wheel).At("FreeNum").Int(), Look(Wheel).At("Integral").Int()));
        Assert.InRange(Look(Wheel).At("Rank").Int(), 1, 100);
        Assert.InRange(JackpotNow, jackpot + 1, jackpot + 100);

        // One gem too few and then just enough: together they pin the price of ten turns at 180.
        me.State.Player.Gems = 179;
        Assert.Equal("Not enough Diamonds", Do(Wheel, """{"type":1,"param":10}""").At("ErrorMsg").Text());
        me.State.Player.Gems = 180;
        Assert.Equal(10, Do(Wheel, """{"type":1,"param":10}""").At("Index").GetArrayLength());
        Assert.Contains(Look(Wheel).At("Records").Elements(), record => record.Text().StartsWith(me.State.Player.Name, StringComparison.Ordinal));
    }

    /// <summary>
    /// Asks anew at each use, so two readings around a turn can be compared. Single fails unless
    /// exactly one sector is marked as the prize pool.
    /// </summary>
    private int JackpotNow => Look(Wheel).At("Rewards").Elements().Single(static sector => sector.At("isPrizepool").Int() == 1).At("Rewards").At(0).At(1).Int();

    [Fact]
    public void TheJackpotIsWonWholeAndBeginsAnew()
    {
        GoTo(Wheel);
        var (jackpot, rules) = (JackpotNow, run.World.Content.Get<WheelRules>("fair/wheel"));
        // The weights before the jackpot add up to the first number that falls into its share.
        // With weights 5 and 3 before it, 0 to 4 and 5 to 7 belong to those sectors and 8 wins the
        // jackpot.
        run.World.Random = new Always(rules.Sectors.TakeWhile(static sector => !sector.IsJackpot).Sum(static sector => sector.Weight));
        // The winning turn first adds its own part to the pool, so it pays more than was shown
        // before it.
        Assert.Equal(jackpot + rules.JackpotATurn, Do(Wheel, """{"type":1,"param":1}""").At("Rewards").At(0).At(1).Int());
        Assert.Equal(rules.LeastJackpot, JackpotNow);
    }

    [Fact]
    public void PointsOpenTheWheelsShopOnceARoundAndTheFirstGetALetter()
    {
        GoTo(Wheel);
        me.State.Player.Gold = 100_000;
        Assert.Equal("This opens with 30 points.", Do(Wheel, """{"type":2,"param":1}""").At("ErrorMsg").Text());
        // Pays for fifteen times ten turns, which at ten points a turn make the 1,500 points of
        // the letter below.
        me.State.Player.Gems = 180 * 15;
        for (var tens = 0; tens < 15; tens++)
            Do(Wheel, """{"type":1,"param":10}""");
        // Read after the turns, so that gold won on the wheel doesn't blur the price of the
        // article.
        var gold = me.State.Player.Gold;
        Assert.Equal((0, 0), (Do(Wheel, """{"type":2,"param":1}""").At("Error").Int(), Look(Wheel).At("Shop").At("Rewards").At(0).At("Status").Int()));
        Assert.Equal(gold - 10_000, me.State.Player.Gold);
        Assert.Equal("You have bought this already.", Do(Wheel, """{"type":2,"param":1}""").At("ErrorMsg").Text());

        // Neighbours don't come so far.
        var rules = run.World.Content.Get<WheelRules>("fair/wheel");
        run.SignIn("second");
        // Writes 140 turns straight into the count for the current round. The key depends on the
        // round, so this must happen before the days pass.
        run.World.ResidentOf("second").State.Counts[Contest.KeyOf(rules, rules.RoundAt(run.World.Clock.Now.DateTime))] = 140;
        for (var day = 0; day < 7; day++)
            run.World.Commands.Run("next-day");
        run.Until(() => me.State.Mails.Exists(static mail => mail.Body.Contains("at place 1 with 1,500 points")));
        var letter = Assert.Single(run.World.ResidentOf("second").State.Mails, static mail => mail.Body.Contains("at place 2 with 1,400 points"));
        Assert.Equivalent(Reward.ParseList("1,500;15,4"), letter.Rewards, strict: true);
        Assert.Equal("{}", $"{Look(Wheel)}");
    }

    [Fact]
    public void TheSlotMachineKeepsWhatItShowsUntilItIsClaimed()
    {
        GoTo(Slots);
        me.State.Player.Gems = 10_000;
        Assert.Equal("Choose a grand reward first.", Do(Slots, """{"type":"start","param":0}""").At("ErrorMsg").Text());
        Do(Slots, """{"type":"select","param":1}""");
        var grand = Look(Slots).At("BigRewards").At(1).At(1).At(0).ToString();
        var images = Do(Slots, """{"type":"start","param":0}""").At("Images");
        Assert.Equal((6, 10_000), (images.GetArrayLength(), me.State.Player.Gems));
        // What the reels show has to be claimed before the machine can be started again.
        Assert.NotEqual(0, Do(Slots, """{"type":"start","param":0}""").At("Error").Int());

        // Essences stay, so it comes to six of them in the end.
        for (var changes = 0; changes < 300 && !IsGrand(images); changes++)
        {
            var changed = Do(Slots, """{"type":"modify","param":0}""").At("Images");
            // A reel that shows an essence must still show one after the change; the other reels
            // may change freely.
            Assert.All(images.Elements().Zip(changed.Elements()), static reel =>
                Assert.True(reel.First.At(1).Text() != "Icon_JewelFragment" || reel.Second.At(1).Text() == "Icon_JewelFragment"));
            images = changed;
        }
        Assert.Equal("There is nothing to change.", Do(Slots, """{"type":"modify","param":0}""").At("ErrorMsg").Text());
        Assert.Equal(images.ToString(), Look(Slots).At("CurImages").ToString());
        Assert.Contains(grand, Do(Slots, """{"type":"get","param":0}""").At("Rewards").Elements().Select(static reward => reward.ToString()));
        Assert.NotEqual(0, Do(Slots, """{"type":"get","param":0}""").At("Error").Int());
        // Claiming also clears the choice, so a grand reward must be selected again before the
        // next start.
        Assert.Equal((-1, 0), (Look(Slots).At("CurSelected").Int(), Look(Slots).At("CurImages").GetArrayLength()));

        static bool IsGrand(JsonElement images) => images.Elements().All(static reel => reel.At(1).Text() == "Icon_JewelFragment");
    }

    [Fact]
    public void TheSlotMachineCostsWhatItSays()
    {
        GoTo(Slots);
        me.State.Player.Gems = 1000;
        // The order matters, as each action builds on the one before: the first start and the
        // first change are free, the second change costs 30.
        Assert.Equal([20, 0, 0, 0, 30], new[] { "refresh", "select", "start", "modify", "modify" }.Select(Pay));
        // Its result is dropped because the claimed reward may itself hold gems.
        Pay("get");
        Assert.Equal([0, 30], new[] { "select", "start" }.Select(Pay));

        int Pay(string action)
        {
            var gems = me.State.Player.Gems;
            Assert.Equal(0, Do(Slots, $$"""{"type":"{{action}}","param":0}""").At("Error").Int());
            return gems - me.State.Player.Gems;
        }
    }

    [Fact]
    public void WhatTheHuntSellsOnceIsSoldOnce()
    {
        const int dearest = 8;
        GoTo(Hunt);
        var crystals = Reward.ParseList("8,5,30070,180");
        me.Grant(crystals);
        // Of 180 crystals the first purchase takes 90. Enough remain for a second, so it is the
        // daily limit that refuses it.
        Assert.Equal(["", "Sold out for today."], new[] { dearest, dearest }.Select(article => Refusal(Hunt, $$"""{"type":"Buy","param":{{article}}}""")));
        Assert.Equal(90, me.Has(crystals[0]));
    }

    [Fact]
    public void WhatIsLeftBehindComesByLetter()
    {
        GoTo(Hunt);
        me.State.Player.Gems = 180;
        var found = Do(Hunt, """{"type":"Lottery","param":10}""");
        Assert.Equal((10, 0), (found.At("Positions").GetArrayLength(), me.State.Player.Gems % 10));
        Assert.Equal(0, Do(Hunt, """{"type":"Buy","param":1}""").At("Error").Int());
        Assert.NotEqual(0, Do(Hunt, """{"type":"CountReward","param":15}""").At("Error").Int());
        // Ten finds reach the first box and not the one at 15. No box is claimed here, so that
        // something is left behind for the letter.
        Assert.Equal([1, 2, 2, 2], Look(Hunt).At("CountRewards").Elements().Select(static box => box.At(1).At("Status").Int()));

        for (var day = 0; day < 4; day++)
            run.World.Commands.Run("next-day");
        // The answer isn't needed, but the request is made before the mails are read, after the
        // days have passed.
        _ = Events;
        Assert.Equal("0,15000;8,5,30070,3", string.Join(';', me.State.Mails[0].Rewards.Select(static reward => string.Join(',', reward.ToJson()))));
    }

    [Fact]
    public void EachCardIsTurnedOnceAndNewOnesAreFreeWhenAllAre()
    {
        GoTo(Cards);
        me.State.Player.Gems = 8 * 20;
        Assert.Equal("You don't have enough tickets.", Do(Cards, """{"Type":"Flip","Index":0}""").At("ErrorMsg").Text());
        Assert.Equal(0, Do(Cards, """{"Type":"BuyFlipItem","Count":8}""").At("Error").Int());
        for (var place = 0; place < 8; place++)
        {
            Assert.Equal(30, Look(Cards).At("ResetPrice").Int());
            // The face is known before the card is turned, so the reward can be compared with it.
            var face = Look(Cards).At("RandomRewards").At(place).At(1).ToString();
            Assert.Equal(face, Do(Cards, $$"""{"Type":"Flip","Index":{{place}}}""").At("Rewards").ToString());
            // On the first card seven tickets are left at this point, so the refusal comes from
            // the card and not from a lack of tickets.
            Assert.NotEqual(0, Do(Cards, $$"""{"Type":"Flip","Index":{{place}}}""").At("Error").Int());
        }
        Assert.Equal((0, 8), (Look(Cards).At("ResetPrice").Int(), Look(Cards).At("FlipCount").Int()));
        Assert.Equal(0, Do(Cards, """{"Type":"AccReward","Count":8}""").At("Error").Int());
        Assert.NotEqual(0, Do(Cards, """{"Type":"AccReward","Count":8}""").At("Error").Int());
        Assert.Equal(0, Do(Cards, """{"Type":"Reset"}""").At("Error").Int());
        Assert.DoesNotContain(Look(Cards).At("RandomRewards").Elements(), static card => card.At(0).GetBoolean());
        // The new cards are all unturned, so a reset costs 30 again: the first takes the last gems
        // and the second is refused.
        me.State.Player.Gems = 30;
        Assert.Equal(["", "Not enough Diamonds"], Enumerable.Range(0, 2).Select(_ => Refusal(Cards, """{"Type":"Reset"}""")));
    }

    /// <summary>
    /// Passes no day when the game is listed already; otherwise it goes on day by day until the
    /// list has it.
    /// </summary>
    private void GoTo(int game)
    {
        while (!IsListed(game))
            run.World.Commands.Run("next-day");
    }
}
