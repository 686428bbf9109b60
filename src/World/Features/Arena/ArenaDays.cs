/*
 * Ties the arena into the daily course of PlaceDays: it supplies the arena's rules, gives the
 * summed battle points of a defence as the measure of strength, and answers the calls for attacks
 * and rewards. The static CatchUp is the way in from the world, while ArenaFights makes instances
 * of its own for the standing and the fight log. Places count from 0 here, and only the text of
 * the letter adds 1.
 */
using ClientCore;

namespace World;

/// <summary>The arena while players are away.</summary>
public sealed class ArenaDays(World world)
    : PlaceDays(world, "arena", RulesOf(world)!, static who => who.Defence.Sum(static hero => hero.BattlePoint), start: 0.7)
{
    private const int Remembered = 20;

    /// <summary>None in a world without an arena.</summary>
    public static ArenaRules? RulesOf(World world) => world.Content.Find<ArenaRules>("arena");

    /// <summary>Lets the days go on, whoever is there.</summary>
    public static void CatchUp(World world)
    {
        // The constructor takes the rules as not null, so this has to be asked first.
        if (RulesOf(world) is not null)
            new ArenaDays(world).CatchUp();
    }

    /// <summary>What a place brings each morning.</summary>
    public static List<Reward> RewardsOf(int place)
    {
        // Takes the last band, in the table's order, that begins at or before the place, so the
        // table must run from the best places down. A place before all bands brings nothing.
        var band = ArenaRankDisplaySet.Instance.GetArenaRankDisplay().Values.LastOrDefault(band => FirstOf(band.RankDesc) <= place);
        return band is null ? [] :
        [
            new NReward(AttributeType.AT_Gems, band.Diamond), new NReward(AttributeType.AT_Gold, band.Gold), new NReward(AttributeType.AT_ArenaCoin, band.ArenaPoint)
        ];
    }

    /// <summary>Writes a fight into a player's log.</summary>
    /// <param name="place">The player's, after the fight.</param>
    public void Note(PlayerState player, Neighbour foe, bool isWon, bool isAttacker, int place, int placeBefore)
    {
        player.Arena.Fights.Add(new ArenaLife.Fight
        {
            Time = World.Clock.Now,
            Record = new Arena.RecordInfo
            {
                Win = isWon,
                Attacker = isAttacker,
                Rank = place,
                LastRank = placeBefore,
                CardID = foe.Defence.FirstOrDefault()?.ID ?? 0,
                Level = foe.Level,
                WinCount = foe.Victories,
                HeadIconID = player.Player.HeadIconID,
                Name = foe.Name
            }
        });
        // Each call adds one fight, so dropping the oldest one is enough to keep the log at 20.
        if (player.Arena.Fights.Count > Remembered)
            player.Arena.Fights.RemoveAt(0);
    }

    /// <summary>
    /// A lost defence is logged as one place down: from place 4, that is 5 after and 4 before.
    /// </summary>
    protected override void OnAttack(Resident player, Neighbour attacker, bool isHeld, int place) =>
        Note(player.State, attacker, isHeld, isAttacker: false, isHeld ? place : place + 1, place);

    protected override void Reward(Resident player, int place) => player.Feature<Letters>().Deliver(
        "From the arena", $"You ended the day at place {place + 1}. This is your share of the gate money.", RewardsOf(place));
}
