namespace Bench;

/// <summary>How a fight between two teams went.</summary>
/// <param name="Heroes">The rows of those who fought, the first half against the second.</param>
/// <param name="Deeds">What each of them did.</param>
/// <param name="Winner">0 for the first team, 1 for the second; none when nobody won.</param>
/// <param name="Failure">What went wrong: "comes to no end".</param>
public sealed record HeroFight(IList<int> Heroes, IReadOnlyList<HeroDeeds> Deeds, int? Winner, double Seconds, string? Failure)
{
    /// <param name="place">Of a hero in the list.</param>
    public bool IsWonBy(int place) => Winner == place * 2 / Heroes.Count;
}
