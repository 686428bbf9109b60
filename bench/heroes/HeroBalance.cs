using ClientCore;
using World;

namespace Bench;

/// <summary>
/// Whether nobody is a wasted draw: all heroes fight by themselves in mixed teams of three, equally grown, against others of
/// their own grade of aptitude and against the grade below. The rows are read anew each time, without a build.
/// </summary>
internal static class HeroBalance
{
    /// <summary>For each hero against his own grade.</summary>
    private static readonly int FightsOfHero = Extent.Of(400);

    /// <summary>For each grade against the one below.</summary>
    private static readonly int FightsOfGrade = Extent.Of(500);

    /// <summary>New ground from time to time lets several cores share the fights.</summary>
    private const int FightsOnOneGround = 250;

    /// <summary>How much a hero's life and attack should change for each share of fights that he wins too often.</summary>
    private const double Correction = 0.4;

    private static readonly (string Name, Growth Growth)[] stages = [("early", Growth.Early), ("late", Growth.Late)];

    public static void Run()
    {
        var content = WorldContent.FromFolder(BuiltContent.Source);
        CardTemplate[][] grades =
        [
            .. content.Fighters.GroupBy(static hero => Card.GetCardAptitudeInt(hero.Qualifications)).OrderBy(static grade => grade.Key).Take(Extent.Of(int.MaxValue, 2))
                .Select(static grade => grade.OrderBy(static hero => hero.ID).ToArray()),
        ];
        var records = stages.Select(_ => content.Fighters.ToDictionary(static hero => hero.ID, static _ => new HeroRecord())).ToArray();
        foreach (var (i, (name, growth)) in stages.Index())
        {
            var fights = Hold([.. grades.SelectMany(static (grade, seed) => MixedTeams.Among(IdsOf(grade), FightsOfHero, seed))], growth, content.Tables);
            foreach (var fight in fights)
            {
                for (var place = 0; place < fight.Heroes.Count; place++)
                    records[i][fight.Heroes[place]].Add(fight, place);
            }

            Console.WriteLine($"  {name}: {fights.Length:N0} fights of {fights.Average(static fight => fight.Seconds):0} seconds");
            for (var grade = 1; grade < grades.Length; grade++)
            {
                var wins = Hold([.. MixedTeams.Between(IdsOf(grades[grade]), IdsOf(grades[grade - 1]), FightsOfGrade, grade)], growth, content.Tables)
                    .Average(static fight => fight.Winner == 0 ? 100 : 0);
                Console.WriteLine($"  {name}: grade {grade} wins {wins:0}% against grade {grade - 1}");
            }
        }

        foreach (var (index, grade) in grades.Index())
        {
            Console.WriteLine($"  grade {index}                 wins early  late   late: blows  casts   damage  healing   life and attack");
            foreach (var hero in grade.OrderByDescending(Wins))
            {
                var late = records[^1][hero.ID];
                Console.WriteLine(
                    $"  {hero.ID} {hero.Name,-22}{records[0][hero.ID].Wins,5:0}% {late.Wins,5:0}% {late.Blows,12:0.0} {late.Casts,6:0.0} "
                    + $"{late.Damage,8:0} {late.Healing,8:0} {Math.Exp(Correction * (0.5 - Wins(hero) / 100)),13:×0.00}");
            }
        }

        static int[] IdsOf(CardTemplate[] grade) => [.. grade.Select(static hero => hero.ID)];

        double Wins(CardTemplate hero) => records.Average(stage => stage[hero.ID].Wins);
    }

    /// <summary>Holds the fights on several cores. Who fights where doesn't depend on how busy they are.</summary>
    private static HeroFight[] Hold(List<int[]> teams, Growth growth, Tables tables)
    {
        var fights = new HeroFight[teams.Count];
        ParallelOptions cores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        Parallel.ForEach(teams.Index().Chunk(FightsOnOneGround), cores, part =>
        {
            var ground = new FightingGround(BuiltContent.Source, tables);
            foreach (var (index, heroes) in part)
            {
                fights[index] = ground.Fight(heroes, growth, index);
                if (fights[index].Failure is not { } failure)
                    continue;
                var names = string.Join(", ", heroes.Select(hero => tables.Of<CardTemplateSet>().getCardTemplate(hero).Name));
                Console.WriteLine($"  A fight of {names} {failure}");
                ground.Dispose();
                ground = new FightingGround(BuiltContent.Source, tables);
            }

            ground.Dispose();
        });
        return fights;
    }
}
