/*
 * Runs a timed fight that side 0 wins when the clock runs out, however many enemies still stand.
 * Prepare registers the monster kinds before the first step, Step sends a wave whenever the fight
 * reaches the next multiple of WaveTime, and Fell adds up points. The wave counter drives the
 * timing, size and make-up of each wave.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>All players together against wave after wave. Whoever they fell brings points.</summary>
internal sealed class PointsBattle(Match match) : GameRules(match)
{
    private const int Waves = 12;
    private const double WaveTime = 15;
    private const int Enemies = 1;
    private const int MonstersAtOnce = 14;

    /// <summary>Who comes, with the points they are worth. Every fourth wave one of the last kind leads.</summary>
    private static readonly (int Unit, int Points)[] Monsters = [(200011, 10), (200012, 10), (200013, 12), (200015, 12), (200014, 20), (200017, 50)];

    /// <summary>
    /// Keyed by the match's own kind index, as Fell sees it, not by the numbers in Monsters.
    /// </summary>
    private readonly Dictionary<int, int> worth = [];
    private readonly List<int> kinds = [];
    private int wave;
    private int points;

    public override double Length => Waves * WaveTime;

    public override double ReadyTime => 3;

    /// <summary>All who wait for him strike at once.</summary>
    public override double ShelterTime => 3;

    public override int Points => (int)(points * Match.Rate);

    public override int? Winner => Match.Fought >= Length ? 0 : null;

    public override void Prepare()
    {
        foreach (var (unit, value) in Monsters)
        {
            // Some weaker than the players, as they are many.
            kinds.Add(Match.AddKind(MakeFoe(unit, share: 0.8)));
            worth[kinds[^1]] = value;
        }
    }

    public override void AddStanding(List<CampInfo> standing) => standing.Add(new CampInfo_Siege
    {
        CurPoint = Points, CurRound = wave, MaxRound = Waves, NextWaveTime = (int)Math.Max(0, wave * WaveTime - Match.Fought), SiegeRate = Match.Rate
    });

    public override void Step()
    {
        // Fought is negative during the countdown, so the first wave comes at 0 and the twelfth at
        // 165 seconds.
        if (Match.Fought < wave * WaveTime || wave == Waves)
            return;
        wave++;
        var standing = Match.Units.Count(static unit => unit is { Side: Enemies, IsAlive: true });
        // Wave 6 with 3 fighters wants 7, but only 4 come if 10 still stand; at 14 none do, yet
        // the wave counts.
        var coming = Math.Min(MonstersAtOnce - standing, 2 + wave / 3 + Match.Fighters.Count);
        for (var i = 0; i < coming; i++)
        {
            var isLeader = i == 0 && wave % 4 == 0;
            var lair = Match.Field.Lairs[(wave + i) % Match.Field.Lairs.Count];
            // Wave 1 draws only the first kind, wave 8 any but the leader's.
            Match.Send(isLeader ? kinds[^1] : kinds[Match.Random.Next(Math.Min(kinds.Count - 1, 1 + wave / 2))], Enemies,
                lair.ToVector() + new Vector2(Match.Random.NextSingle() - 0.5f, Match.Random.NextSingle() - 0.5f) * 2);
        }
    }

    /// <summary>
    /// Kinds not listed, such as heroes, add 0.
    /// </summary>
    public override void Fell(Unit unit) => points += worth.GetValueOrDefault(unit.Kind);
}
