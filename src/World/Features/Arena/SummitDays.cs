/*
 * Plays the summit arena's part in the contest for places that PlaceDays runs: how strong
 * somebody's defence is, what a place earns by the morning, and what an attack on a player leaves
 * in the log. CatchUp starts the base class's loop, which calls back into Reward and OnAttack.
 * TeamsOf supplies the teams for strength and logs here, and for battles in SummitFights. Places
 * count from 0 throughout, and fights are logged in the player's Summit state, which SummitFights
 * shows.
 */
using ClientCore;

namespace World;

/// <summary>The summit arena while players are away.</summary>
public sealed class SummitDays(World world) : PlaceDays(world, "summit", RulesOf(world)!, who => StrengthOf(world, who), start: 0.94)
{
    /// <summary>
    /// Note adds one fight and then drops at most one, so a log that starts empty never outgrows
    /// this.
    /// </summary>
    private const int Remembered = 20;
    private const int MostHeroes = 6;

    /// <summary>How a match may go that the first side wins.</summary>
    private static readonly bool[][] courses = [[true, true], [false, true, true], [true, false, true]];

    private static IReadOnlyList<SummitArenaDailyRankDisplay> Bands => SummitArenaDisplaySet.Instance.GetSummitArenaDailyRankDisplay();

    /// <summary>None in a world without a summit arena.</summary>
    public static SummitRules? RulesOf(World world) => world.Content.Find<SummitRules>("summit");

    /// <summary>Lets the days go on, whoever is there.</summary>
    public static void CatchUp(World world)
    {
        // The constructor passes the rules on as if they were there, and the base CatchUp reads
        // them, so a world without them has to stop here.
        if (RulesOf(world) is not null)
            new SummitDays(world).CatchUp();
    }

    /// <summary>The three teams that keep somebody's place.</summary>
    public static List<List<Card>> TeamsOf(World world, Neighbour who)
    {
        // Somebody who is no player has no saved teams, so the neighbour supplies them.
        if (world.FindPlayer(who.UUID)?.Seen is not { } player)
            return [.. who.TeamsOf(MostHeroes, SummitArena.MAX_TEAM_NUM)];
        List<List<Card>> teams = [.. player.Summit.Teams.Select(team => HeroesOf(player, team))];
        // With no hero left in any saved team, the strongest are dealt out in turn to keep the
        // teams close: the first, fourth and seventh go to one team, the second, fifth and eighth
        // to the next. A player with one or two heroes gets fewer than three lists, so callers
        // must allow for missing teams.
        return teams.Exists(static team => team.Count > 0) ? teams
            : [.. player.Cards.OrderByDescending(static hero => hero.BattlePoint).Take(MostHeroes * SummitArena.MAX_TEAM_NUM)
                .Select(static (hero, i) => (hero, Team: i % SummitArena.MAX_TEAM_NUM)).GroupBy(static entry => entry.Team, static entry => entry.hero).Select(static team => team.ToList())];
    }

    /// <summary>The player's heroes by their ids; whoever has left is left out.</summary>
    public static List<Card> HeroesOf(PlayerState player, List<int> ids) => [.. ids.Select(player.FindHero).OfType<Card>()];

    /// <summary>What all places are worth that a player has climbed over for the first time.</summary>
    public static List<Reward> WorthOf(int newBest, int oldBest) =>
    [
        .. Enumerable.Range(newBest, Math.Max(0, oldBest - newBest)).SelectMany(place => At(SummitArenaDisplaySet.Instance.GetSummitArenaHighestRankDisplay(), place))
            .OfType<NReward>().GroupBy(static gain => gain.Type, static gain => gain.Value).Select(static gains => new NReward(gains.Key, gains.Sum()))
    ];

    /// <summary>Writes a match into a player's log.</summary>
    /// <param name="place">The player's, after the match.</param>
    public void Note(PlayerState player, Neighbour foe, bool isWon, bool isAttacker, int place, int placeBefore, List<SummitArena.BattleOneMatch> rounds)
    {
        // The moment is kept beside the record, because its age is worked out each time the log is
        // shown.
        player.Summit.Fights.Add(new SummitLife.Fight
        {
            Time = World.Clock.Now,
            Record = new SummitArena.BattleRecord
            {
                Win = isWon,
                Attack = isAttacker,
                Rank = place,
                LastRank = placeBefore,
                Level = foe.Level,
                HeadIconID = foe.HeadIcon,
                ServerID = WebInterface.ServerID,
                Name = foe.Name,
                UUID = foe.UUID,
                Matches = rounds
            }
        });
        // New fights go to the end, so the first is the oldest.
        if (player.Summit.Fights.Count > Remembered)
            player.Summit.Fights.RemoveAt(0);
    }

    /// <summary>The rounds of a match as the log tells them.</summary>
    /// <param name="results">True where the attackers won.</param>
    public static List<SummitArena.BattleOneMatch> Describe(List<List<Card>> attackers, List<List<Card>> defenders, IEnumerable<bool> results) =>
    [
        .. results.Select((isWon, round) => new SummitArena.BattleOneMatch
        {
            Win = isWon,
            AttackerBattlePoint = TeamAt(attackers, round).Sum(static hero => hero.BattlePoint),
            DefenderBattlePoint = TeamAt(defenders, round).Sum(static hero => hero.BattlePoint),
            AttackerCards = [.. TeamAt(attackers, round).Select(Describe)],
            DefenderCards = [.. TeamAt(defenders, round).Select(Describe)]
        })
    ];

    public static SummitArena.CardInfo Describe(Card hero) =>
        new() { ID = hero.ID, Level = hero.Level, Star = hero.Star, Quality = hero.Quality, Qualifications = hero.Qualifications };

    /// <summary>
    /// The base class calls this before it lifts the attacker, so place is still the one fought
    /// for, and a player who lost is noted one lower.
    /// </summary>
    protected override void OnAttack(Resident player, Neighbour attacker, bool isHeld, int place)
    {
        // Courses are told from the winner's side, but Describe wants the attackers' results, so a
        // held place turns them round. Place 4 takes the course false, true, true; if the player
        // held, the attackers' rounds are true, false, false.
        var course = courses[place % courses.Length].Select(won => won != isHeld);
        Note(player.State, attacker, isHeld, isAttacker: false, isHeld ? place : place + 1, place,
            Describe(TeamsOf(World, attacker), TeamsOf(World, Ladder.Describe(player)), course));
        if (isHeld)
            RewardDefence(player, attacker.Name);
    }

    /// <summary>The first defences of a day that hold bring something.</summary>
    public void RewardDefence(Resident player, string attacker)
    {
        // Attacks by neighbours and by other players share this count. With Defences at 5, the
        // sixth held defence of a day brings no letter.
        if (player.Today("summit defences") >= RulesOf(World)!.Defences)
            return;
        player.CountToday("summit defences");
        player.Feature<Letters>().Deliver("Your place was held", $"{Letters.Plain(attacker)} came for your place in Vivovuz Iverir Aduvoz, and left without it.",
            [.. SummitArenaDisplaySet.Instance.mSummitArenaDefenseRewards]);
    }

    /// <summary>
    /// Places are told from 1, so place 0 reads as 1.
    /// </summary>
    protected override void Reward(Resident player, int place) => player.Feature<Letters>().Deliver(
        "From Vivovuz Iverir Aduvoz", $"You ended the day at place {place + 1}. This is what it has earned.", [.. At(Bands, place)]);

    /// <summary>
    /// Looks only at where a band begins, so the list must run from the top places down. With bands
    /// 1-10 and 11-50, place 9 gets the first and place 10 the second, because FirstOf turns 11
    /// into 10.
    /// </summary>
    private static IReadOnlyList<Reward> At(IReadOnlyList<SummitArenaDailyRankDisplay> bands, int place) =>
        bands.LastOrDefault(band => FirstOf(band.RankDesc) <= place)?.Rewards ?? [];

    /// <summary>
    /// A side may have fewer teams than rounds; a missing one counts as empty, with 0 battle
    /// points.
    /// </summary>
    private static List<Card> TeamAt(List<List<Card>> teams, int round) => teams.ElementAtOrDefault(round) ?? [];

    /// <summary>
    /// PlaceDays raises this to the fourth power, so twice the strength means odds of 16 to 1.
    /// </summary>
    private static int StrengthOf(World world, Neighbour who) => TeamsOf(world, who).Sum(static team => team.Sum(static hero => hero.BattlePoint));
}
