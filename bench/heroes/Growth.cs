using ClientCore;
using World;

namespace Bench;

/// <summary>How far all heroes of a fight have grown.</summary>
public sealed record Growth(int Level, int Quality, int Star, int SkillLevel)
{
    /// <summary>A few evenings after the first draw.</summary>
    public static readonly Growth Early = new(10, 5, 1, 8);

    /// <summary>After months.</summary>
    public static readonly Growth Late = new(60, 20, 3, 50);

    public Card Make(int hero)
    {
        var card = HeroBook.Make(hero, Level);
        card.Quality = Quality;
        card.Star = Star;
        card.Skills = [.. card.Skills.Select(skill => skill + SkillLevel - 1)];
        HeroBook.Refresh(card);
        return card;
    }
}
