/*
 * Runs a match in one of two shapes, depending on whether the field has towers: with them footmen
 * march in waves and a razed base decides, without them kills do. Prepare must come before Step,
 * because it fills the footmen that the waves look up by side. Step drives runes and waves, while
 * Winner is worked out anew from units and fighters at each read.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>
/// Heroes come back after each death. Whoever razes the other base wins; without bases, whoever fells enough heroes. When
/// the time is up, the side that has come farther does, and nobody where neither has.
/// </summary>
internal class Skirmish(Match match) : GameRules(match)
{
    private const int KillsToWin = 3;
    private const double WaveTime = 25;

    /// <summary>Who marches from each base, by the number of the side.</summary>
    private static readonly int[][] Footmen = [[200111, 200111, 200112], [200113, 200113, 200114]];

    private readonly List<List<int>> footmen = [];
    private readonly RuneLayer runes = new(match);
    private double nextWave;

    public override double Length => HasTowers ? 300 : 180;

    public override int? Winner
    {
        get
        {
            // Tower ID 0 marks a base, and 1 - Side names the opponent only for sides 0 and 1. It
            // is checked before the clock, so a razed base decides even when time is up.
            if (Match.Units.Find(static unit => unit is { Tower.ID: 0, IsAlive: false }) is { } razed)
                return 1 - razed.Side;
            // The default is -1 because 0 is a real side.
            if (!HasTowers && Sides.FirstOrDefault(side => KillsOf(side) >= KillsToWin, -1) is >= 0 and var first)
                return first;
            if (Match.Fought < Length)
                return null;
            // Tuples compare from the left: life of the towers, then kills, then damage. So (500,
            // 2, 900) beats (500, 2, 800), while equal sides share one group, whose count of 2
            // gives -1.
            var ahead = Sides.GroupBy(side => (TowersOf(side), KillsOf(side), DamageOf(side))).MaxBy(static equals => equals.Key)!;
            return ahead.Count() == 1 ? ahead.First() : -1;
        }
    }

    /// <summary>How many times its usual life a base has.</summary>
    protected virtual int BaseLives => 1;

    private bool HasTowers => Match.Field.Towers.Count > 0;

    private IEnumerable<int> Sides => Enumerable.Range(0, Match.Field.Starts.Count);

    public override void Prepare()
    {
        Match.Field.Towers.ForEach(tower => Match.Build(tower, tower.ID == 0 ? BaseLives : 1));
        if (HasTowers)
            footmen.AddRange(Footmen.Select(wave => wave.Select(unit => Match.AddKind(HeroBook.Make(unit, 1))).ToList()));
    }

    public override void AddStanding(List<CampInfo> standing) =>
        standing.AddRange(Sides.Select(side => new CampInfo_Tower { CampID = side, Kills = KillsOf(side) }));

    public override void Greet(Fighter fighter) => runes.Greet(fighter);

    public override void Step()
    {
        runes.Step();
        if (!HasTowers || Match.Fought < nextWave)
            return;
        // Adding to the old value keeps waves due at 0, 25, 50, however late a step comes.
        nextWave += WaveTime;
        foreach (var tower in Match.Field.Towers.Where(static tower => tower.ID == 0))
        {
            Vector2 place = new(tower.X, tower.Z);
            var ahead = Vector2.Normalize(Match.Field.Middle.ToVector() - place) * (tower.Radius + 1.5f);
            // Three footmen stand side by side, at -1.6, 0 and 1.6.
            for (var i = 0; i < footmen[tower.Side].Count; i++)
                Match.Send(footmen[tower.Side][i], tower.Side, place + ahead + new Vector2(0, (i - 1) * 1.6f), countsHits: true);
        }
    }

    private int KillsOf(int side) => Match.Fighters.Where(fighter => fighter.Side == side).Sum(static fighter => fighter.Kills);

    /// <summary>
    /// Widened before adding, as Sum over int throws on overflow.
    /// </summary>
    private long DamageOf(int side) => Match.Fighters.Where(fighter => fighter.Side == side).Sum(static fighter => (long)fighter.Damage);

    private int TowersOf(int side) => Match.Units.Where(unit => unit.Side == side && unit.Tower is not null).Sum(static unit => unit.Life);
}
