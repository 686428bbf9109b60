/*
 * Plays the weekly hero draw through a signed-in client and checks replies, player state and mail
 * against each other. Each test moves the world along with console commands such as "next-day" and
 * "grant". Look reads the event's current data and Act sends it a request, so a test usually acts
 * first and then looks again to see what was stored.
 */
using System.Text.Json;
using ClientCore;

namespace World.Tests;

public sealed class StarDrawTests : EventTests
{
    /// <summary>
    /// ID of the event that is open on all the days tested; events with higher IDs may still be
    /// waiting to open.
    /// </summary>
    private const int Weekly = 301;

    [Fact]
    public void OneIsAlwaysOpenAndEachWeekHasAHeroOfItsOwn()
    {
        HashSet<int> heroes = [];
        for (var day = 0; day < 28; day++)
        {
            var open = Events.FindAll(static star => star.ID >= Weekly);
            Assert.Equal(Activity.Status.S_Open, open.Find(star => star.ID == Weekly)?.CurStatus);
            // Time left is given just for events yet to open, so an open one must report none.
            Assert.All(open, star => Assert.Equal(star.CurStatus == Activity.Status.S_Incomming, Look(star.ID).At("LeftTime").Int() > 0));
            heroes.Add(Look().At("TargetCard").Int());
            run.World.Commands.Run("next-day");
        }
        // 28 days touch four weeks when they begin on a week's first day, otherwise five.
        Assert.InRange(heroes.Count, 4, 5);
    }

    [Fact]
    public void TheFirstOfADayIsFreeAndTheFiftiethBringsTheStar()
    {
        var star = Look().At("TargetCard").Int();
        Assert.True(HasDot);
        var free = Act(1, 1);
        Assert.False(HasDot);
        // The free draw leaves the 500 gems alone; the next one costs 200, which leaves 300, too
        // little for ten.
        Assert.Equal((0, 1, 500), (free.At("Error").Int(), free.At("Rewards").GetArrayLength(), me.State.Player.Gems));
        Assert.Equal((0, 1, 10), (Look().At("FreeNum").Int(), Look().At("CurMinRollCount").Int(), Look().At("score").Int()));
        Act(1, 1);
        Assert.Equal(300, me.State.Player.Gems);
        Assert.Equal("Not enough Diamonds", Act(1, 10).At("ErrorMsg").Text());

        run.World.Commands.Run("grant 1,10000");
        // Two draws are done, so these 47 make 49 and the one after the loop is the fiftieth.
        for (var draws = 2; draws < 49; draws++)
            Act(1, 1);
        var last = Act(1, 1);
        // The hero may be reported under CardChanged instead of Rewards, so the test accepts
        // either place.
        var hero = last.At("CardChanged").GetArrayLength() > 0 ? last.At("CardChanged").At(0).At(0) : last.At("Rewards").At(0);
        Assert.Equal((9, star), (hero.At(0).Int(), hero.At(1).Int()));
        Assert.Contains(me.State.Cards, card => card.ID == star);
        Assert.Equal(50, me.Done(Deed.HeroDraws));
        // The star sets the count back to 0 while the points stay, 50 draws at 10 each. The dot is
        // back although the free draw is spent.
        Assert.Equal((0, 500, true), (Look().At("CurMinRollCount").Int(), Look().At("score").Int(), HasDot));
    }

    [Fact]
    public void PointsAreWorthSomethingOnceAndTheBestGetALetter()
    {
        Assert.NotEqual(0, Act(2, 100).At("Error").Int());
        run.World.Commands.Run("grant 1,36000");
        for (var tens = 0; tens < 20; tens++)
            Act(1, 10);
        // Twenty tens cost 36,000, so ten together take 1,800 where single draws would take 2,000.
        Assert.Equal(0, me.State.Player.Gems - 500);
        Assert.Equal(0, Act(2, 100).At("Error").Int());
        Assert.Equal(560, me.State.Player.Gems);
        Assert.NotEqual(0, Act(2, 100).At("Error").Int());
        // Ranks count from 0 here, while the letter below calls the same rank place 1.
        Assert.Equal(("true", 0), (Look().At("ScoreRewards").At(1).At(1).Text().ToLowerInvariant(), Look().At("Rank").Int()));

        // Eight days pass the end of the week whatever day the test began on.
        for (var day = 0; day < 8; day++)
            run.World.Commands.Run("next-day");
        run.Until(() => me.State.Mails.Exists(static mail => mail.Body.Contains("at place 1 with 2,000 points", StringComparison.Ordinal)));
        var unclaimed = Assert.Single(me.State.Mails, static mail => mail.Head == "Star of the week" && !mail.Body.Contains("place", StringComparison.Ordinal));
        // The 60 gems already claimed for 100 points are missing here; the letter brings what was
        // left unclaimed.
        Assert.Equivalent(Reward.ParseList("0,10000;15,6;8,5,30006,2;1,800;8,5,30007,2"), unclaimed.Rewards, strict: true);
        Assert.Equal((0, -1), (Look().At("score").Int(), Look().At("Rank").Int()));
        Assert.DoesNotContain(me.State.Counts.Keys.Concat(me.State.Claimed), key => key.StartsWith("star"));
    }

    /// <summary>There is something to be had at once.</summary>
    private bool HasDot => Events.Find(static star => star.ID == Weekly)!.HasReward;

    private JsonElement Look() => Look(Weekly);

    /// <summary>
    /// Type 1 draws param times; type 2 claims the reward for param points.
    /// </summary>
    private JsonElement Act(int type, int param) => Do(Weekly, $$"""{"type":{{type}},"param":{{param}}}""");
}
