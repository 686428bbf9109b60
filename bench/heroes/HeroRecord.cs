namespace Bench;

/// <summary>How a hero fares on average over many fights.</summary>
internal sealed class HeroRecord
{
    private readonly List<(HeroDeeds Deeds, bool HasWon)> fights = [];

    /// <summary>Of a hundred fights.</summary>
    public double Wins => fights.Average(static fight => fight.HasWon ? 100 : 0);

    public double Blows => fights.Average(static fight => fight.Deeds.Blows);

    public double Casts => fights.Average(static fight => fight.Deeds.Casts);

    public double Damage => fights.Average(static fight => fight.Deeds.Damage);

    public double Healing => fights.Average(static fight => fight.Deeds.Healing);

    /// <param name="place">His own in the fight.</param>
    public void Add(HeroFight fight, int place) => fights.Add((fight.Deeds[place], fight.IsWonBy(place)));
}
