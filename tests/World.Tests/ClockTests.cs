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
        AssertNothingWaits(later);
    }

    [Fact]
    public void NoDayEndsTwiceWhenTheClockIsPutBackALittle()
    {
        using WorldRun run = new();
        run.World.StartState = "full";
        var client = run.SignIn();
        run.Time.Advance((run.World.Clock.Now.Date.AddDays(1) - run.World.Clock.Now.DateTime).TotalSeconds - 30);
        run.Ask<S2C_GetArenaInfo>(client, client.getArenaInfo);
        List<int> letters = [];
        foreach (var minutes in new[] { 1, -5, 5, -5, 5 })
        {
            run.Time.Put(TimeSpan.FromMinutes(minutes));
            run.Ask<S2C_GetArenaInfo>(client, client.getArenaInfo);
            letters.Add(run.World.ResidentOf("me").State.Mails.Count);
        }
        Assert.Equal([letters[0]], letters.Distinct());
        Assert.Contains(run.World.ResidentOf("me").State.Mails, static mail => mail.Head == "From the arena");
    }

    [Fact]
    public void AClockThatWasYearsBehindMakesNobodyOlderThanASeason()
    {
        using (WorldRun run = new(file))
        {
            run.Time.Put(TimeSpan.FromDays(-4000));
            run.SignIn();
            Assert.Equal(0, run.World.Neighbours.Age);
        }
        using WorldRun later = new(file);
        later.SignIn();
        Assert.Equal(World.Season, later.World.Neighbours.Age);
        Assert.Equal(later.World.Clock.Today, later.World.State.Get<WorldState>().EventDay);
    }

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

    [GeneratedRegex(@"(?<="")\d{4}-\d\d-\d\d(T[^""]+)?(?="")")]
    private static partial Regex Time();
}
