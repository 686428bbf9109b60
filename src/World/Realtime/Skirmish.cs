using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>
/// Heroes come back after each death. Whoever razes the other base wins; without bases, whoever fells enough heroes. When
/// the time is up, the one who has come farther does.
/// </summary>
internal sealed class Skirmish(Match match) : GameRules(match)
{
    private const int KillsToWin = 5;

    private int[] Kills => [.. Enumerable.Range(0, Match.Field.Starts.Count).Select(side => Match.Fighters.Where(fighter => fighter.Side == side).Sum(static fighter => fighter.Kills))];

    public override double Length => Match.Field.Towers.Count > 0 ? 300 : 180;

    public override int? Winner
    {
        get
        {
            if (Match.Field.Towers.Count > 0)
            {
                if (Match.Units.Find(static unit => unit is { Tower.ID: 0, IsAlive: false }) is { } razed)
                    return 1 - razed.Side;
            }
            else if (Array.FindIndex(Kills, static kills => kills >= KillsToWin) is >= 0 and var first)
            {
                return first;
            }
            if (Match.Fought < Length)
                return null;
            return Enumerable.Range(0, Kills.Length).MaxBy(side => (TowersOf(side), Kills[side], Match.Fighters.Where(fighter => fighter.Side == side).Sum(static fighter => (long)fighter.Damage)));
        }
    }

    public override void Prepare()
    {
        foreach (var tower in Match.Field.Towers)
            Match.AddUnit(Match.AddKind(HeroBook.Make(tower.Unit, 1)), tower.Side, new(tower.X, tower.Z), tower);
    }

    public override void AddStanding(List<CampInfo> standing)
    {
        var kills = Kills;
        for (var side = 0; side < kills.Length; side++)
            standing.Add(new CampInfo_Tower { CampID = side, Kills = kills[side] });
    }

    private int TowersOf(int side) => Match.Units.Where(unit => unit.Side == side && unit.Tower is not null).Sum(static unit => unit.Life);
}
