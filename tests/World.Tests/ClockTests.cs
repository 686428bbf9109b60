/*
 * Moves a world's clock ahead or back, while it runs or between two runs, and checks that waits,
 * ages, rounds and records stay right. Put shifts the clock at one stroke, whereas Advance lets
 * time pass, and several tests depend on that difference. Tests of a restart open one WorldRun
 * after another on the same database, so a run finds what the one before it has kept. Start wraps
 * such a run for one day, and AssertNothingWaits searches the kept text for times too far in the
 * future.
 */
using System.Text.RegularExpressions;
using ClientCore;
using Microsoft.Data.Sqlite;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>The machine's clock is wrong, and is put right.</summary>
public sealed partial class ClockTests : IDisposable
{
    private readonly string file = Path.Combine(Directory.CreateTempSubdirectory("vesmar-clock").FullName, "world.db");

    public void Dispose() => Directory.GetParent(file)!.Delete(recursive: true);

    /// <summary>Whatever a player does on such an evening, nothing waits for longer than it does by itself.</summary>
    [Theory]
    [InlineData(8, false)]
    [InlineData(8, true)]
    [InlineData(365 * 24 + 8, false)]
    [InlineData(365 * 24 + 8, true)]
    public void AClockThatWasAheadHoldsNobodyBack(int hours, bool isPutRightWhileTheWorldSleeps)
    {
        using (WorldRun run = new(file))
        {
            run.World.StartState = "full";
            run.Time.Put(TimeSpan.FromHours(hours));
            var client = run.SignIn();
            var me = run.World.ResidentOf("me");
            me.Grant(Reward.ParseList("1,50000"));
            Assert.Equal(E_Ok, run.Ask<S2C_StartMining>(client, () => client.startMining(0, 0, [.. me.State.Cards.Take(3).Select(static hero => hero.Index)])).Result);
            run.Ask<S2C_CardDraw>(client, () => client.cardDraw(CardDraw.Option.O_Gold));
            run.Ask<S2C_GetArenaInfo>(client, client.getArenaInfo);
            run.Ask<S2C_ArenaAttack>(client, () => client.arenaAttack(0, [me.State.Cards[0].Index]));
            run.Ask<S2C_CreateGuild>(client, () => client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Nomal, "Ahead"));
            run.Ask<S2C_GetActivityList>(client, client.getActivityList);
            if (!isPutRightWhileTheWorldSleeps)
            {
                run.Time.Put(TimeSpan.FromHours(-hours));
                AssertNothingWaits(run);
            }
        }

        using WorldRun later = new(file);
        // The shift belonged to the first run's clock, so this run starts at the right time, with
        // whatever the first one kept.
        AssertNothingWaits(later);
    }

    [Fact]
    public void NoDayEndsTwiceWhenTheClockIsPutBackALittle()
    {
        using WorldRun run = new();
        run.World.StartState = "full";
        var client = run.SignIn();
        // Stops 30 seconds before midnight. The steps then lead to 00:00:30, 23:55:30, 00:00:30,
        // 23:55:30 and 00:00:30, so the same midnight is crossed forwards three times.
        run.Time.Advance((run.World.Clock.Now.Date.AddDays(1) - run.World.Clock.Now.DateTime).TotalSeconds - 30);
        run.Ask<S2C_GetArenaInfo>(client, client.getArenaInfo);
        List<int> letters = [];
        foreach (var minutes in new[] { 1, -5, 5, -5, 5 })
        {
            run.Time.Put(TimeSpan.FromMinutes(minutes));
            run.Ask<S2C_GetArenaInfo>(client, client.getArenaInfo);
            letters.Add(run.World.ResidentOf("me").State.Mails.Count);
        }
        // The first count is taken just after the first crossing, and the others must equal it.
        // The next check rules out that they agree only because no letter came.
        Assert.Equal([letters[0]], letters.Distinct());
        Assert.Contains(run.World.ResidentOf("me").State.Mails, static mail => mail.Head == "From the arena");
    }

    [Fact]
    public void AClockThatWasYearsBehindMakesNobodyOlder()
    {
        using (WorldRun run = new(file))
        {
            // The world begins 4000 days in the past. Its first day must move along once the clock
            // is right, or the next run would find an age of 4000.
            run.Time.Put(TimeSpan.FromDays(-4000));
            run.SignIn();
            Assert.Equal(0, run.World.Neighbours.Age);
        }
        using WorldRun later = new(file);
        later.SignIn();
        Assert.Equal(0, later.World.Neighbours.Age);
        Assert.Equal(later.World.Clock.Today, later.World.State.Get<WorldState>().EventDay);
    }

    /// <param name="away">The days between the last two evenings.</param>
    /// <param name="wrong">By how many days the clock is wrong, start after start.</param>
    [Theory]
    [InlineData(1, -365)]
    [InlineData(1, -3)]
    [InlineData(3, -3)]
    [InlineData(5, -3)]
    [InlineData(1, -365, -365)]
    [InlineData(1, -3, -365)]
    [InlineData(1, -365, -3)]
    [InlineData(1, -365, 0, -365)]
    [InlineData(1, 3, 0, -3)]
    [InlineData(1, 3, 0, 3)]
    public void AClockThatWasWrongForAStartLeavesThePastAsItWas(int away, params int[] wrong)
    {
        const int evenings = 5;
        // Four evenings fall on days 0 to 3 and the last on 3 + away: with away 5, on day 8.
        var today = evenings - 2 + away;
        foreach (var day in Enumerable.Range(0, evenings - 1).Append(today))
        {
            Start(day, (run, client, me) =>
            {
                // Each day gets a number of its own, 1 on day 0 up to 4 on day 3, so days that
                // were shifted or merged show in Deeds.
                me.Count(Deed.Trials, day + 1);
                me.Feature<Store>().Deliver(new Order { ProductID = "vesmar.month" });
                me.Feature<Letters>().Deliver("Unclaimed", "", [.. Reward.ParseList("1,10")]);
                run.Ask<S2C_GetMailList>(client, client.getMailList);
            });
        }

        var before = Past(today);
        foreach (var days in wrong)
            Past(today + days);
        var after = Past(today);

        // A step as long as the absence before it looks like a clock that was ahead, and joins the two evenings.
        var isInDoubt = away == -wrong[0];
        // Only away 3 with -3 is in doubt: the last evenings are on days 3 and 6, and the wrong
        // start is on day 3 again. Deeds is then left out of the comparison, while all else must
        // still match.
        Assert.Equal(isInDoubt ? before with { Deeds = after.Deeds } : before, after);

        // Start calls the lambda before it returns, so past is set by then. The deeds are sorted
        // by day, so that their order in the collection cannot make two equal pasts differ.
        Remembered Past(int day)
        {
            Remembered past = null!;
            Start(day, (run, client, me) => past = new(
                run.World.Neighbours.Age,
                run.Ask<S2C_GetMailList>(client, client.getMailList).InfoList.Count(static mail => mail.Head == "Unclaimed"),
                run.Ask<S2C_GetMonthCardValidDays>(client, client.getMonthCardValidDays).Days,
                me.State.Deeds[Deed.Days].First,
                string.Join(' ', me.State.Deeds[Deed.Trials].Days.OrderBy(static done => done.Key)),
                me.State.TopUps[^1].Time));
            return past;
        }
    }

    [Fact]
    public void WhatWasDoneWhileTheClockWasBehindComesAlong()
    {
        Start(0, static (_, _, me) => me.Count(Deed.Trials));
        // The clock is a year behind on days 1 to 3, which makes them -364 to -362. Moved by 365
        // they follow day 0 again, which gives the age 3 and the 1 + 3 = 4 trials expected below.
        for (var day = 1; day <= 3; day++)
            Start(day - 365, static (_, _, me) => me.Count(Deed.Trials));
        Start(-362, static (_, _, me) => me.Feature<Store>().Deliver(new Order { ProductID = "vesmar.month" }));
        Start(3, static (run, client, me) =>
        {
            Assert.Equal((3, 4), (run.World.Neighbours.Age, me.Done(Deed.Trials, run.World.Clock.Now.Date.AddDays(-3))));
            Assert.Equal(29, run.Ask<S2C_GetMonthCardValidDays>(client, client.getMonthCardValidDays).Days);
        });
    }

    [Fact]
    public void AClockThatIsBehindEndsNoRound()
    {
        using WorldRun run = new();
        run.World.StartState = "full";
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        Visit();
        var (search, wheel) = (me.State.Search, me.State.Fair.Wheel);
        var month = me.State.Counts.Single(static count => count.Key.StartsWith("sign-in ", StringComparison.Ordinal));
        // Set by hand, since the end of a season would show as 0.
        me.State.Player.PvPSeasonPoint = 100;
        foreach (var days in new[] { -365, 365 })
        {
            run.Time.Put(TimeSpan.FromDays(days));
            Visit();
        }
        Assert.Equal((search, wheel, 100), (me.State.Search, me.State.Fair.Wheel, me.State.Player.PvPSeasonPoint));
        Assert.Contains(month, me.State.Counts);

        // It may as well have been ahead, and then nobody waits a year for the next round.
        run.Time.Put(TimeSpan.FromDays(-365));
        Visit();
        // Longer than any month, so the rounds must be over, though the calendar is still short of
        // the day they began.
        run.Time.Advance(40 * 24 * 3600);
        Visit();
        Assert.Equal((false, false, 0), (search == me.State.Search, wheel == me.State.Fair.Wheel, me.State.Player.PvPSeasonPoint));

        void Visit()
        {
            run.Ask<S2C_GetActivityList>(client, client.getActivityList);
            run.Ask<S2C_GetVesmarSearchInfo>(client, client.getVesmarSearchInfo);
            run.Ask<S2C_DoActivityAction>(client, () => client.doActivityAction(EventID.SignIn, $$"""{"Action":"reward","Day":{{run.World.Clock.Now.Day}}}"""));
            run.Ask<S2C_FG_GetGames>(client, client.fgGetGames);
        }
    }

    [Theory]
    [InlineData(4, 365, -365)]
    [InlineData(400, 365, -365)]
    [InlineData(400, -365, 365)]
    [InlineData(400, 61, -59)]
    public void AClockThatWasWrongMakesNobodyOlderOrYounger(int age, params int[] jumps)
    {
        using WorldRun run = new();
        run.World.State.Get<WorldState>().FirstDay = run.World.Clock.Today.AddDays(-age);
        run.Once();
        // The age must hold even where the jumps do not cancel out: after 61 and -59 the clock is
        // 2 days ahead, and the age is still 400.
        foreach (var days in jumps)
        {
            run.Time.Put(TimeSpan.FromDays(days));
            run.Once();
            Assert.Equal(age, run.World.Neighbours.Age);
        }
    }

    /// <summary>The absence is as long as the clock was wrong, and looks like the same mistake again.</summary>
    [Fact]
    public void AClockThatWasAheadOnTheFirstDayMakesNobodyYoungerLater()
    {
        // The start on day 3 counts as three days gone by. Back on day 0 the age is 0 again, and
        // the four days until day 4 then count in full.
        foreach (var day in new[] { 0, 3, 0, 4 })
            Start(day, (run, _, _) => Assert.Equal(day, run.World.Neighbours.Age));
    }

    [Fact]
    public void DaysThatPassTakeNoStepBack()
    {
        using WorldRun run = new();
        run.SignIn();
        foreach (var days in new[] { 3, -3 })
        {
            run.Time.Put(TimeSpan.FromDays(days));
            run.Once();
        }
        var end = run.World.ResidentOf("me").State.EndTimes["test"] = run.World.Clock.Now.AddHours(8);
        // As many days pass as the clock had jumped before. They must not be taken for that jump,
        // or the end would be moved with it.
        run.Time.Advance(3 * 24 * 3600);
        run.Once();
        Assert.Equal(end, run.World.ResidentOf("me").State.EndTimes["test"]);
    }

    /// <summary>As it is in a time zone further west.</summary>
    [Fact]
    public void TheFirstDayMayNotHaveComeYet()
    {
        using WorldRun run = new();
        // Today less the first day would be -1 here.
        run.World.State.Get<WorldState>().FirstDay = run.World.Clock.Today.AddDays(1);
        Assert.Equal(0, run.World.Neighbours.Age);
    }

    /// <summary>The world runs once, with a clock that is so many days further.</summary>
    private void Start(int day, Action<WorldRun, Client, Resident> play)
    {
        using WorldRun run = new(file);
        // The shift counts from the clock of a fresh run, so the days of several starts do not add
        // up.
        run.Time.Put(TimeSpan.FromDays(day));
        play(run, run.SignIn(), run.World.ResidentOf("me"));
    }

    /// <summary>
    /// Works only for a run on this file. Any quoted time more than 13 hours ahead is a failure:
    /// after a clock that was 8 hours ahead, an end left as it was stands out if it lay more than 5
    /// hours after its start.
    /// </summary>
    private void AssertNothingWaits(WorldRun run)
    {
        run.Once();
        using SqliteConnection kept = new($"Data Source={file};Pooling=False");
        kept.Open();
        using var command = kept.CreateCommand();
        command.CommandText = "SELECT group_concat(text) FROM kept";
        var latest = run.World.Clock.Now.AddHours(13);
        Assert.DoesNotContain(Time().Matches((string)command.ExecuteScalar()!), time => DateTimeOffset.Parse(time.Value, null) > latest);
        Assert.True(run.World.State.Get<Places>("arena").Day <= run.World.Clock.Today);
    }

    /// <summary>
    /// Matches whole quoted values, a day alone or with a time, and leaves out the quotes, so that
    /// DateTimeOffset can parse the match.
    /// </summary>
    [GeneratedRegex(@"(?<="")\d{4}-\d\d-\d\d(T[^""]+)?(?="")")]
    private static partial Regex Time();

    private sealed record Remembered(int Age, int Letters, int DaysOfCard, DateOnly? FirstDay, string Deeds, DateTimeOffset LastPurchase);
}
