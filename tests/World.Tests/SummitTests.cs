/*
 * Fights in the summit arena through real client calls and checks places, points, pay, letters and
 * locks. A match takes two requests: Attack returns the battle data, and Finish reports the
 * outcome with the IDs from that reply. A player has to look at the arena before attacking, which
 * is why tests read Now even where they drop the result. Where chance would decide who meets whom,
 * tests write the rivals or the order of places straight into the world's state.
 */
using ClientCore;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>The summit arena as clients meet it: three teams against three others, for a place that pays by the hour.</summary>
public sealed class SummitTests : PlayerTests
{
    private static readonly List<bool> won = [true, true, true];
    /// <summary>
    /// One round of three is won, which is too few for a victory, so this list goes only with isWon
    /// false.
    /// </summary>
    private static readonly List<bool> lost = [false, true, false];

    /// <summary>
    /// xUnit builds a new instance for each test, so every test starts from this full state, one
    /// day on.
    /// </summary>
    public SummitTests()
    {
        run.World.Commands.Run("state full");
        run.World.Commands.Run("next-day");
    }

    /// <summary>
    /// Asks the world anew at each use, so two reads may differ. The first read also makes attacks
    /// possible.
    /// </summary>
    private SummitArena.Info Now => Look(client);

    /// <summary>
    /// The first nine heroes in three teams of three, so no hero stands in two teams.
    /// </summary>
    private List<List<int>> Teams => [.. me.State.Cards.Take(9).Select(static hero => hero.ID).Chunk(3).Select(static team => team.ToList())];

    [Fact]
    public void AVictoryGivesTheRivalsPlaceAndCountsOnce()
    {
        var before = Now;
        Assert.Equal((true, 5, 5, 3), (before.Opened, before.Point, before.MaxPoint, before.Challengers.Count));
        Assert.All(before.Challengers, static rival => Assert.All(rival.mTeams, static team => Assert.True(team.Cards is [{ BattlePoint: > 0 }, ..])));
        // A smaller rank is a better place, so at least one rival offers something to win.
        Assert.Contains(before.Challengers, rival => rival.Rank < before.Rank);
        var rival = before.Challengers[0];
        var attack = Attack(0, Teams);
        Assert.Equal((E_Ok, rival.UUID, 3), (attack.Result, attack.ChallengerUUID, attack.BattleData!.TeamPairs.Count));
        // The third pair is compared because it shows that teams keep their order and that the
        // last one is not lost.
        Assert.Equal(rival.mTeams[2].Cards.Select(static hero => hero.ID), attack.BattleData.TeamPairs[2].Defender.Select(static hero => hero.ID));
        // Each skill a fighter carries needs its data in the reply; IDs of 0 or less are empty
        // slots.
        Assert.All(attack.BattleData.TeamPairs.SelectMany(static pair => pair.Attacker.Concat(pair.Defender)).SelectMany(static unit => unit.Skills).Where(static id => id > 0),
            id => Assert.True(attack.BattleData.Skills.ContainsKey(id)));

        var gems = me.State.Player.Gems;
        var result = Finish(attack, isWon: true, won);
        Assert.Equal((E_Ok, true, rival.Rank, before.Rank), (result.Result, result.Win, result.NewRank, result.OldRank));
        // A new best rank pays at once, and the reply must name exactly the sum that was booked.
        Assert.Equal(me.State.Player.Gems - gems, Assert.IsType<NReward>(Assert.Single(result.MaxRankRewards)).Value);
        gems = me.State.Player.Gems;
        // Reporting the same match again, even as a defeat, gets the first answer back. The gems
        // and counters checked below show that nothing is booked twice.
        Assert.Equal((result.NewRank, true), (Finish(attack, isWon: false, lost).NewRank, Finish(attack, isWon: false, lost).Win));

        var after = Now;
        Assert.Equal((rival.Rank, rival.Rank, 4, 1, gems), (after.Rank, after.MaxRank, after.Point, after.WinCount, me.State.Player.Gems));
        Assert.Equal((1, 1), (me.Done(Deed.SummitFights), me.Done(Deed.SummitVictories)));
        var log = Assert.Single(after.Records);
        // Three rounds were reported as won, but two decide the match, so the log stops after the
        // second.
        Assert.Equal((true, true, rival.Name, 2), (log.Win, log.Attack, log.Name, log.Matches.Count));
        Assert.Equal(Teams[1], log.Matches[1].AttackerCards.Select(static hero => hero.ID));
        var top = Ask<S2C_GetSummitArenaRankingInfo>(client.getSummitArenaRankingInfo).Rankings;
        Assert.Equal(Enumerable.Range(0, 50), top.Select(static place => place.Rank));
        Assert.All(top, static place => Assert.True(place is { Name: not "", Level: > 0 } && place.BattlePoint[2] > 0 && place.TeamCards[2].ID > 0));
    }

    [Fact]
    public void MatchesNeedTimeAttemptsAndTeams()
    {
        // Refused because the player has not looked at the arena yet; the same call is accepted
        // once Now has been read.
        Assert.Equal(E_Unknown, Attack(0, Teams).Result);
        _ = Now;
        List<List<int>> twice = [Teams[0], Teams[0], Teams[1]];
        // Three refusals: index 3 is past the three rivals, a hero may not fight in two teams, and
        // two teams are too few.
        Assert.Equal((E_Unknown, E_Unknown, E_Unknown), (Attack(3, Teams).Result, Attack(0, twice).Result, Attack(0, [Teams[0], Teams[1]]).Result));
        var match = Attack(2, Teams);
        // A victory needs two rounds won and the list has one. The refusal leaves the match open,
        // so the honest report after it still counts.
        Assert.Equal(E_Unknown, Finish(match, isWon: true, lost).Result);
        Assert.Equal(E_Ok, Finish(match, isWon: false, lost).Result);
        // Lost, won, lost: the decision falls in the third round, so all three are logged.
        Assert.Equal(3, Now.Records[0].Matches.Count);
        // The wait is 300 seconds; the range allows for time that passes during the test.
        Assert.InRange(Now.Colddown, 290, 300);
        Assert.Equal(E_Cooldown, Attack(0, Teams).Result);
        var gems = me.State.Player.Gems;
        // The first call pays 20 gems and the second finds no wait to clear. Tuple elements are
        // evaluated in order, so the gems are read after both calls.
        Assert.Equal((E_Ok, E_Cannot, gems - 20), (Clear(), Clear(), me.State.Player.Gems));

        for (var left = Now.Point; left > 0; left--)
        {
            Assert.Equal(E_Ok, Finish(Attack(0, Teams), isWon: false, lost).Result);
            // Without this the next attack would fail with E_Cooldown before the points run out.
            Clear();
        }

        Assert.Equal(E_NoEnoughSummitArenaPoint, Attack(0, Teams).Result);
        var offer = Ask<S2C_GetBuySummitArenaPointPrice>(client.getBuySummitArenaPointPrice);
        var bought = Ask<S2C_BuySummitArenaPoint>(client.buySummitArenaPoint);
        // None of the day's eight purchases is used yet, and the one made here brings a single
        // point for 20 gems.
        Assert.Equal((0, 8, 20, E_Ok, 1), (offer.CurNum, offer.MaxNum, offer.Price, bought.Result, bought.CurPoint));
        Assert.Equal(1, Ask<S2C_GetBuySummitArenaPointPrice>(client.getBuySummitArenaPointPrice).CurNum);
        me.State.Player.Gems = 0;
        Assert.Equal(E_NoEnoughGems, Ask<S2C_BuySummitArenaPoint>(client.buySummitArenaPoint).Result);

        SysError Clear() => Ask<S2C_SummitArenaClearColddown>(client.summitArenaClearColddown).Result;
    }

    [Fact]
    public void PlacesPayByTheHourAndEveryMorning()
    {
        var hourly = Assert.IsType<NReward>(Assert.Single(Now.HourlyRewards)).Value;
        Assert.Equal(E_Cannot, Collect().Result);
        run.World.Commands.Run("later 9000");
        var coins = me.State.Player.SummitArenaCoin;
        // 9,000 seconds are two and a half hours, and only full hours pay.
        Assert.Equal(2 * hourly, Assert.IsType<NReward>(Assert.Single(Now.HourlyRewardsToObtain)).Value);
        Assert.Equal((E_Ok, coins + 2 * hourly), (Collect().Result, me.State.Player.SummitArenaCoin));
        Assert.Equal(E_Cannot, Collect().Result);
        run.World.Commands.Run("later 1900");
        // The half hour left over from before still counts: 1,800 + 1,900 seconds make one more
        // full hour.
        Assert.Single(Now.HourlyRewardsToObtain);

        var standing = new SummitDays(run.World).Standing;
        // Puts the player in the place of whoever stands first, so that the morning's letter must
        // speak of place 1.
        standing.Lift(me.State.Player.UUID, standing.State.Order[0]);
        run.World.Commands.Run("next-day");
        _ = Now;
        Assert.Contains(me.State.Mails, static letter => letter.Head == "From Vivovuz Iverir Aduvoz" && letter.Body.Contains("place 1.") && letter.Rewards.Count == 2);

        S2C_ObtainSummitArenaHourlyRewards Collect() => Ask<S2C_ObtainSummitArenaHourlyRewards>(client.obtainSummitArenaHourlyRewards);
    }

    [Fact]
    public void TheDefenceKeepsThePlaceAgainstOthers()
    {
        var anna = run.SignIn("anna");
        var other = run.World.ResidentOf("anna");
        // The arena opens by level, and a new player would not be let in.
        other.State.Player.Level = 60;
        // Both have to look once before one can meet the other.
        _ = (Now, Look(anna));
        Assert.Empty(Ask<S2C_GetSummitArenaTeam>(client.getSummitArenaTeam).Team);
        Assert.True(Ask<S2C_SetSummitArenaTeam>(() => client.setSummitArenaTeam(Teams)).Ok);
        // Heroes the player does not own are refused, and the check that follows shows that the
        // team set before is kept.
        Assert.False(Ask<S2C_SetSummitArenaTeam>(() => client.setSummitArenaTeam([[1], [2], [3]])).Ok);
        Assert.Equal(Teams, Ask<S2C_GetSummitArenaTeam>(client.getSummitArenaTeam).Team.Select(static team => team.Cards.ConvertAll(static hero => hero.ID)));

        // Makes the player Anna's only rival, so index 0 is certain to hit the defence under test.
        other.State.Summit.Rivals = [me.State.Player.UUID];
        other.State.Player.Name = "<size=99>Anna";
        // Three teams of one hero each are enough to attack; teams need not be full.
        List<List<int>> hers = [.. other.State.Cards.Take(3).Select(static hero => new List<int> { hero.ID })];
        var attack = run.Ask<S2C_SummitArenaAttack>(anna, () => anna.summitArenaAttack(0, hers));
        Assert.Equal(Teams[2], attack.BattleData!.TeamPairs[2].Defender.Select(static hero => hero.ID));
        Assert.Equal(E_Ok, run.Ask<S2C_SummitArenaFinishAttack>(anna, () => anna.summitArenaFinishAttack(false, lost, 0, attack.BattleData.UUID, attack.ChallengerUUID, [])).Result);
        var log = Now.Records[0];
        // The log is seen from the defender's side: Anna's defeat is a win here, and not an
        // attack. It keeps her name as it is, while the letter must not carry the markup.
        Assert.Equal((true, false, "<size=99>Anna"), (log.Win, log.Attack, log.Name));
        Assert.Contains(me.State.Mails, static letter => letter.Head == "Your place was held" && letter.Rewards.Count == 2 && !letter.Body.Contains("<size"));

        // Only the first few of a day bring something.
        var most = SummitDays.RulesOf(run.World)!.Defences;
        // Runs one time more than the limit, on top of the match fought above, so the count can
        // only fit if the limit holds.
        for (var more = 0; more <= most; more++)
            new SummitDays(run.World).RewardDefence(me, "Anna");
        Assert.Equal(most, me.State.Mails.Count(static letter => letter.Head == "Your place was held"));
    }

    [Fact]
    public void NeighboursComeForThePlaceToo()
    {
        _ = Now;
        var standing = new SummitDays(run.World).Standing;
        // From the first place nobody is left to climb past, so changes come from neighbours
        // below.
        standing.Lift(me.State.Player.UUID, standing.State.Order[0]);
        for (var days = 0; days < 10; days++)
        {
            run.World.Commands.Run("next-day");
            run.World.Commands.Run("later 36000");
            _ = Now;
        }
        Assert.NotEmpty(Now.Records);
        // Every match logged is a defence. A win keeps the rank and a defeat costs exactly one
        // place, so rank 0 becomes 1.
        Assert.All(Now.Records, static match => Assert.Equal((false, match.LastRank + (match.Win ? 0 : 1)), (match.Attack, match.Rank)));
    }

    [Fact]
    public void NobodyElseAttacksWhileAMatchMayLast()
    {
        var anna = run.SignIn("anna");
        var other = run.World.ResidentOf("anna");
        other.State.Player.Level = 60;
        _ = (Now, Look(anna));
        // Anna must not be the shared rival, since she would then be attacking herself.
        var rival = me.State.Summit.Rivals.First(uuid => uuid != other.State.Player.UUID);
        me.State.Summit.Rivals = other.State.Summit.Rivals = [rival];
        // This match is never finished, so only time can release the rival.
        Assert.Equal(E_Ok, Attack(0, Teams).Result);
        run.World.Commands.Run("later 570");
        Assert.Equal(E_Locked, AttackOfAnna().Result);
        // 570 seconds after the attack the rival was still locked; at 1,170 the lock has run out.
        run.World.Commands.Run("later 600");
        var hers = AttackOfAnna();
        // The lock works both ways: now Anna's match keeps the player out.
        Assert.Equal((E_Ok, E_Locked), (hers.Result, Attack(0, Teams).Result));
        // Finishing frees the rival at once, without waiting for the time to pass.
        run.Ask<S2C_SummitArenaFinishAttack>(anna, () => anna.summitArenaFinishAttack(false, lost, 0, hers.BattleData!.UUID, rival, []));
        Assert.Equal(E_Ok, Attack(0, Teams).Result);

        S2C_SummitArenaAttack AttackOfAnna() => run.Ask<S2C_SummitArenaAttack>(anna,
            () => anna.summitArenaAttack(0, [.. other.State.Cards.Take(3).Select(static hero => new List<int> { hero.ID })]));
    }

    [Fact]
    public void WhoHasTooFewHeroesLosesTheOtherRounds()
    {
        run.SignIn("anna");
        var other = run.World.ResidentOf("anna");
        other.State.Cards = [.. other.State.Cards.Take(1)];
        _ = Now;
        // Anna never looks at the arena in this test, so she is entered by hand before being made
        // the rival.
        new SummitDays(run.World).Standing.Enter(other);
        me.State.Summit.Rivals = [other.State.Player.UUID];
        // Her only hero stands in the first team; the other two pairs are still sent, with no
        // defenders.
        Assert.Equal([1, 0, 0], Attack(0, Teams).BattleData!.TeamPairs.Select(static pair => pair.Defender.Count));
    }

    [Fact]
    public void ItOpensAtItsLevel()
    {
        run.World.Commands.Run("level 41");
        // Below the level the request itself still succeeds, with Opened false and -1 for both
        // ranks, since 0 would be the first place.
        Assert.Equal((false, -1, -1), (Now.Opened, Now.Rank, Now.MaxRank));
        Assert.Equal(E_Unknown, Attack(0, Teams).Result);
    }

    /// <summary>
    /// Checks the result here, so every use of Now also asserts that the request succeeded.
    /// </summary>
    private SummitArena.Info Look(Client who)
    {
        var reply = run.Ask<S2C_GetSummitArenaInfo>(who, who.getSummitArenaInfo);
        Assert.Equal(E_Ok, reply.Result);
        return reply.Info;
    }

    /// <summary>
    /// Leaves the result unchecked because many tests expect a refusal.
    /// </summary>
    private S2C_SummitArenaAttack Attack(int index, List<List<int>> teams) => Ask<S2C_SummitArenaAttack>(() => client.summitArenaAttack(index, teams));

    /// <summary>
    /// Needs the reply of an attack that was accepted, since the battle's UUID is taken from its
    /// data.
    /// </summary>
    private S2C_SummitArenaFinishAttack Finish(S2C_SummitArenaAttack attack, bool isWon, List<bool> rounds) => run.Ask<S2C_SummitArenaFinishAttack>(client,
        () => client.summitArenaFinishAttack(isWon, rounds, attack.Index, attack.BattleData!.UUID, attack.ChallengerUUID, []));
}
