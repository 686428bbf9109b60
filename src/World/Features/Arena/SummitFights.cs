/*
 * Answers a player's requests in the summit arena: seeing the ladder, setting teams, fighting,
 * buying attempts and collecting coins. A fight takes two calls: Attack checks teams and rival,
 * holds the rival in the Standing and opens a battle; Finish spends the attempt, moves the places,
 * writes the logs and starts the pause. Get comes first, because it fills the rivals that Attack
 * picks by index and starts the hourly pay that Collect hands out. Lasting state is kept in Life,
 * and ladder and log work goes through SummitDays.
 */
using ClientCore;
using static ClientCore.SummitArena;

namespace World;

/// <summary>The summit arena: three teams against three others, for places, and for coins that places bring by the hour.</summary>
public sealed class SummitFights(Resident player)
    : PlaceFights(player, "summit", SystemOnOffManager.ESystemOnOffType.SOFT_SummitArena, AttributeType.AT_SummitArenaPoint, offered: 3)
{
    private const int RoundsToWin = 2;
    private const int TopPlaces = 50;
    /// <summary>
    /// Key of a daily counter that is also the index of the next price.
    /// </summary>
    private const string Bought = "summit attempts bought";

    /// <summary>
    /// IsOpen is false when this is null, so test that before relying on the rules.
    /// </summary>
    protected override SummitRules? Rules => SummitDays.RulesOf(World);

    protected override SummitLife Life => State.Summit;

    /// <summary>
    /// Each reading builds a new SummitDays, so methods that need it repeatedly keep it in a local.
    /// </summary>
    private SummitDays Days => new(World);

    /// <summary>
    /// Whole hours up to the cap: 2 hours 50 minutes make 2. PaidUntil must have been set, or the
    /// time since year 1 would fill the cap at once.
    /// </summary>
    private int HoursDue => Math.Min(Rules!.MostHours, (int)(World.Clock.Now - Life.PaidUntil).TotalHours);

    private S2C_GetSummitArenaInfo Get(C2S_GetSummitArenaInfo request)
    {
        // A closed arena is no error: the reply is E_Ok with -1 for both places.
        if (!IsOpen)
            return new S2C_GetSummitArenaInfo { Result = SysError.E_Ok, Info = new Info { Rank = -1, MaxRank = -1 } };
        var days = Days;
        // Due fights and morning rewards come first, so that the place and rivals below are
        // current.
        days.CatchUp();
        RenewAttempts();

        // Whoever looks again sees others.
        Life.Rivals.Clear();
        // Refills the emptied rivals and updates Life.Best, so the reply must be built after it.
        var place = Enter(days.Standing);
        // The first visit starts the clock for hourly coins, with nothing due yet.
        if (Life.PaidUntil == default)
            Life.PaidUntil = World.Clock.Now;
        // The present place sets the rate for all waiting hours: at 10 an hour with 3 hours due,
        // 30 are shown, whatever place was held meanwhile.
        var hourly = Rules!.HourlyAt(place);
        return new S2C_GetSummitArenaInfo
        {
            Result = SysError.E_Ok,
            Info = new Info
            {
                Opened = true,
                Point = Player.Has(Attempt),
                MaxPoint = Rules.Attempts,
                Rank = place,
                MaxRank = Life.Best,
                Colddown = Pause,
                ClearColddownPrice = Rules.PausePrice,
                WinCount = Life.Victories,
                Challengers = [.. Life.Rivals.Select(days.Standing.PlaceOf).Select(rival => Describe(days.Standing, rival))],
                HourlyRewards = Coins(hourly),
                HourlyRewardsToObtain = Coins(hourly * HoursDue),
                Records = [.. Enumerable.Reverse(Life.Fights).Select(Tell)]
            }
        };
    }

    private S2C_GetSummitArenaTeam GetTeams(C2S_GetSummitArenaTeam request) => new()
    {
        Team = [.. Life.Teams.Select(team => SummitDays.HeroesOf(State, team)).Select(heroes => new Team
        {
            BattlePoint = heroes.Sum(static hero => hero.BattlePoint), Level = State.Player.Level, Name = State.Player.Name, Cards = heroes
        })]
    };

    private S2C_SetSummitArenaTeam SetTeams(C2S_SetSummitArenaTeam request)
    {
        if (!IsOpen || TeamsOf(request.Teams) is not { } teams)
            return new S2C_SetSummitArenaTeam();
        // Ids are kept instead of heroes, so each later use looks them up afresh. Ids without a
        // hero are dropped here.
        Life.Teams = [.. teams.Select(static team => team.ConvertAll(static hero => hero.ID))];
        return new S2C_SetSummitArenaTeam { Ok = true };
    }

    private S2C_GetSummitArenaRankingInfo GetTop(C2S_GetSummitArenaRankingInfo request)
    {
        if (!IsOpen)
            return new S2C_GetSummitArenaRankingInfo();
        var standing = Days.Standing;
        return new S2C_GetSummitArenaRankingInfo { Rankings = [.. Enumerable.Range(0, Math.Min(TopPlaces, standing.Count)).Select(Tell)] };

        RankingInfo Tell(int place)
        {
            var who = standing.At(place);
            var teams = SummitDays.TeamsOf(World, who);
            // Both lists get an entry for each team number; 0 points and a blank card stand in for
            // a missing or empty team.
            return new RankingInfo
            {
                Rank = place,
                Level = who.Level,
                VipLevel = who.VipLevel,
                HeadIconID = who.HeadIcon,
                ServerID = WebInterface.ServerID,
                UUID = who.UUID,
                Name = who.Name,
                BattlePoint = [.. Enumerable.Range(0, MAX_TEAM_NUM).Select(team => teams.ElementAtOrDefault(team)?.Sum(static hero => hero.BattlePoint) ?? 0)],
                TeamCards = [.. Enumerable.Range(0, MAX_TEAM_NUM).Select(team => teams.ElementAtOrDefault(team) is [var leader, ..] ? SummitDays.Describe(leader) : new CardInfo())]
            };
        }
    }

    private S2C_SummitArenaClearColddown ClearPause(C2S_SummitArenaClearColddown request)
    {
        // Spend comes last because it takes the gems: without a pause nothing is charged.
        var result = !IsOpen || Pause == 0 ? SysError.E_Cannot
            : !Player.Spend(AttributeType.AT_Gems, Rules!.PausePrice) ? SysError.E_NoEnoughGems
            : SysError.E_Ok;
        if (result == SysError.E_Ok)
            EndRest();
        return new S2C_SummitArenaClearColddown { Result = result };
    }

    private S2C_GetBuySummitArenaPointPrice GetPrice(C2S_GetBuySummitArenaPointPrice request) => new()
    {
        CurNum = Player.Today(Bought), MaxNum = Rules?.AttemptPrices.Count ?? 0, Price = Rules?.AttemptPrices.ElementAtOrDefault(Player.Today(Bought)) ?? 0
    };

    private S2C_BuySummitArenaPoint Buy(C2S_BuySummitArenaPoint request)
    {
        // A price of 0 means nothing more can be bought. With prices 50 and 100, the third
        // purchase finds no entry at index 2 and gets 0.
        var price = IsOpen ? Rules!.AttemptPrices.ElementAtOrDefault(Player.Today(Bought)) : 0;
        S2C_BuySummitArenaPoint reply = new()
        {
            Result = price == 0 ? SysError.E_NoEnoughNum : Player.Spend(AttributeType.AT_Gems, price) ? SysError.E_Ok : SysError.E_NoEnoughGems
        };
        if (reply.Result == SysError.E_Ok)
        {
            Player.CountToday(Bought);
            Player.Grant(Attempt);
        }

        reply.CurPoint = Player.Has(Attempt);
        return reply;
    }

    /// <summary>
    /// Pays at most MostHours but moves PaidUntil on by every whole hour gone by. With a cap of 24
    /// and 30.5 hours passed, 24 are paid, 30 are settled and the half hour keeps counting.
    /// </summary>
    private S2C_ObtainSummitArenaHourlyRewards Collect(C2S_ObtainSummitArenaHourlyRewards request)
    {
        if (!IsOpen || Life.PaidUntil == default || Coins(Rules!.HourlyAt(Enter(Days.Standing)) * HoursDue) is not { Count: > 0 } coins)
            return new S2C_ObtainSummitArenaHourlyRewards { Result = SysError.E_Cannot };

        // The hour that runs is not lost.
        Life.PaidUntil += TimeSpan.FromHours((int)(World.Clock.Now - Life.PaidUntil).TotalHours);
        return new S2C_ObtainSummitArenaHourlyRewards { Result = SysError.E_Ok, Rewards = Player.Grant(coins) };
    }

    private S2C_SummitArenaAttack Attack(C2S_SummitArenaAttack request)
    {
        // Today's attempts must arrive before the check below, or the first fight of a day could
        // be turned away.
        RenewAttempts();
        var standing = IsOpen ? Days.Standing : null;
        var teams = TeamsOf(request.Teams);
        var rival = Life.Rivals.ElementAtOrDefault(request.Index);
        // standing.Attack is asked last because it holds the rival until Finish calls EndAttack,
        // so no other refusal may follow it. The attempt is only checked here and spent in Finish.
        S2C_SummitArenaAttack reply = new()
        {
            Index = request.Index,
            Result = standing is null || teams is null || rival is null || standing.PlaceOf(rival) < 0 ? SysError.E_Unknown
                : Pause > 0 ? SysError.E_Cooldown
                : Player.Has(Attempt) == 0 ? SysError.E_NoEnoughSummitArenaPoint
                : !standing.Attack(UUID, rival, MAX_TEAM_NUM) ? SysError.E_Locked
                : SysError.E_Ok
        };
        if (reply.Result != SysError.E_Ok)
            return reply;

        var battle = Player.Feature<Battles>().Open("summit", rival: rival!);
        // Finish looks these ids up again to describe the attackers in the logs.
        battle.Teams = request.Teams;
        reply.ChallengerUUID = rival!;
        reply.BattleData = BattleSetup.MakeMatch(battle.UUID, teams!, SummitDays.TeamsOf(World, standing!.At(standing.PlaceOf(rival!))));
        return reply;
    }

    private Reply Finish(C2S_SummitArenaFinishAttack request)
    {
        S2C_SummitArenaFinishAttack refusal = new() { BattleUUID = request.BattleUUID, Win = request.Win };
        // The rounds must bear out the claimed outcome: true, false, true has 2 wins and fits a
        // win, while true, false, false doesn't.
        if (request.MatchResults.Count != MAX_TEAM_NUM || request.MatchResults.Count(static won => won) >= RoundsToWin != request.Win)
            return refusal;
        return Player.Feature<Battles>().Settle("summit", request.BattleUUID, battle =>
        {
            var days = Days;
            var standing = days.Standing;
            // Comes before the first way out, so the rival is released even when the attempt can't
            // be paid.
            standing.EndAttack(UUID, battle.Rival);
            if (!Player.Spend(Attempt))
                return refusal;
            Player.Count(Deed.SummitFights);
            // Must run before Lift. Enter may first improve Life.Best to the present place, and
            // only then is best read, so the rewards at the end cover just what this fight gained.
            var (before, best) = (Enter(standing), Life.Best);
            // Also taken before Lift, since the defender's log needs the place held until now.
            var rival = standing.PlaceOf(battle.Rival);
            var foe = rival < 0 ? new Neighbour() : standing.At(rival);
            if (request.Win)
            {
                standing.Lift(UUID, battle.Rival);
                Life.Victories++;
                Player.Count(Deed.SummitVictories);
            }

            Rest();
            // Reads the place after Lift and takes it into Life.Best.
            var now = Enter(standing);

            // The third round is only fought when each side has won one.
            var rounds = SummitDays.Describe(battle.Teams.ConvertAll(team => SummitDays.HeroesOf(State, team)), SummitDays.TeamsOf(World, foe),
                request.MatchResults.Take(request.MatchResults.Contains(!request.Win) ? MAX_TEAM_NUM : RoundsToWin));
            days.Note(State, foe, request.Win, isAttacker: true, now, before, rounds);
            if (World.FindPlayer(battle.Rival) is { } defender)
            {
                // The outcome is turned round for the defender, but the rounds stay in the
                // attackers' view, as in OnAttack.
                days.Note(defender.State, Ladder.Describe(Player), !request.Win, isAttacker: false, standing.PlaceOf(battle.Rival), rival, rounds);
                if (!request.Win)
                    days.RewardDefence(defender, State.Player.Name);
            }

            // A best place that goes from 120 to 117 pays for places 117, 118 and 119; an
            // unchanged one pays nothing.
            return new S2C_SummitArenaFinishAttack
            {
                Result = SysError.E_Ok,
                Win = request.Win,
                BattleUUID = request.BattleUUID,
                NewRank = now,
                OldRank = before,
                NewMaxRank = Life.Best,
                OldMaxRank = best,
                MaxRankRewards = Player.Grant(SummitDays.WorthOf(Life.Best, best))
            };
        }) ?? refusal;
    }

    /// <summary>
    /// Three lost rounds with Win left at false pass the check in Finish, so giving up counts as a
    /// defeat: it costs an attempt and starts the pause.
    /// </summary>
    protected override void GiveUp(string battle) =>
        Finish(new C2S_SummitArenaFinishAttack { BattleUUID = battle, MatchResults = [.. Enumerable.Repeat(false, MAX_TEAM_NUM)] });

    /// <summary>The heroes behind the ids; none when that is no way to fill three teams. Heroes who have left are left out.</summary>
    private List<List<Card>>? TeamsOf(List<List<int>> ids)
    {
        var all = ids.SelectMany(static team => team).ToList();
        var teams = ids.ConvertAll(team => SummitDays.HeroesOf(State, team));
        // Repeats are sought across all teams, since a hero can stand in only one: [1, 2], [3], []
        // passes, [1, 2], [2], [] doesn't. Single teams may be empty, but not all.
        return ids.Count == MAX_TEAM_NUM && ids.TrueForAll(static team => team.Count <= MostHeroes) && all.Distinct().Count() == all.Count
            && teams.Exists(static team => team.Count > 0) ? teams : null;
    }

    private PlayerInfo Describe(Standing standing, int place)
    {
        var who = standing.At(place);
        var teams = SummitDays.TeamsOf(World, who);
        return new PlayerInfo
        {
            Name = who.Name,
            UUID = who.UUID,
            ServerID = WebInterface.ServerID,
            Level = who.Level,
            VipLevel = who.VipLevel,
            HeadIconID = who.HeadIcon,
            Rank = place,
            mTeams = [.. Enumerable.Range(0, MAX_TEAM_NUM).Select(team => new Team { Name = who.Name, Level = who.Level, Cards = teams.ElementAtOrDefault(team) ?? [] })]
        };
    }

    /// <summary>
    /// The age in seconds goes stale, so it is worked out anew at each telling and written into the
    /// stored record.
    /// </summary>
    private SummitArena.BattleRecord Tell(SummitLife.Fight fight)
    {
        fight.Record.BattleTime = (int)(World.Clock.Now - fight.Time).TotalSeconds;
        return fight.Record;
    }

    /// <summary>
    /// An empty list, not a reward of 0, tells Collect that nothing is due.
    /// </summary>
    private static List<Reward> Coins(int count) => count > 0 ? [new NReward(AttributeType.AT_SummitArenaCoin, count)] : [];
}
