using ClientCore;
using static ClientCore.Item.Type;

namespace World;

/// <summary>Makes heroes as people have them who have come so far: by the rules that players grow by, without paying for it.</summary>
internal sealed class Training(WorldContent content)
{
    private const int HeroesOfEach = 18;
    private const int Trio = 3;

    /// <summary>Whoever has played for long has drawn more often, and leads the best of them.</summary>
    private const int LevelsADraw = 20;
    private const int MostDraws = 6;

    /// <summary>What each three are behind the three before them, of their level.</summary>
    private const double Neglect = 0.04;

    private const int LevelsAStar = 30;
    private const double SkillLevels = 0.8;

    private static readonly Item.Type[] worn = [T_MainWeapon, T_SubWeapon, T_Armor, T_Shoe];

    private readonly GrowthTable growth = content.Get<GrowthTable>("growth");
    private readonly ForgeRules forge = content.Get<ForgeRules>("forge");
    private readonly ILookup<Card.SubType, CardTemplate> heroes = HeroBook.Heroes.ToLookup(static hero => hero.SubType);
    private readonly Dictionary<(int Slot, int Level, int Enhanced), Item> gear = [];

    /// <param name="who">The same number has the same heroes every day, only grown.</param>
    /// <param name="level">How far they have come; a part of a level counts.</param>
    public List<Card> HeroesOf(int who, double level, Temper temper)
    {
        Random random = new(who);
        List<Card> all = [];
        HashSet<int> known = [];
        var draws = 1 + (int)(level / LevelsADraw);
        for (var i = 0; i < HeroesOfEach; i++)
        {
            CardTemplate[] fitting = [.. heroes[temper.Trio[i % Trio]]];
            var row = random.GetItems(fitting, MostDraws).Take(draws).Where(hero => !known.Contains(hero.ID)).MaxBy(static hero => hero.Qualifications)
                ?? fitting.First(hero => !known.Contains(hero.ID));
            known.Add(row.ID);
            all.Add(Train(row, Math.Max(1, level * (1 - Neglect * (i / Trio))), temper.Care));
        }
        return all;
    }

    private Card Train(CardTemplate row, double level, double care)
    {
        var hero = HeroBook.Make(row.ID, (int)level);
        hero.Quality = Math.Max(row.Quality, growth.Evolutions.Count(step => step.Level <= level * care));
        hero.Star = Math.Min(row.Star + (int)(level * care / LevelsAStar), row.Star + growth.Stars.Count);
        var skills = Math.Clamp((int)(level * care * SkillLevels), 1, growth.Skills.MaxLevel);
        hero.Skills = [.. hero.Skills.Select(skill => skill + skills - 1)];
        HeroBook.AddSlots(hero);
        for (var slot = 0; slot < worn.Length; slot++)
            (hero.Equipments[slot].item, hero.Equipments[slot].Equiped) = (PieceFor(slot, (int)level, Math.Max(1, (int)(level * care))), true);
        HeroBook.Refresh(hero);
        return hero;
    }

    /// <summary>The best that can be worn at a level. Nobody changes it, so all who have come as far share it.</summary>
    private Item PieceFor(int slot, int level, int enhanced)
    {
        if (gear.TryGetValue((slot, level, enhanced), out var known))
            return known;
        var row = ItemTemplateSet.Instance.Items[worn[slot]].Values.Where(piece => piece.LevelLimitation <= level).MaxBy(static piece => piece.LevelLimitation)!;
        return gear[(slot, level, enhanced)] = new Item(row.ItemType, row.ID, 1, 0, row.Star, enhanced, row.RefiningLevel, 0, 0, false)
        {
            Attributes = forge.AttributesOf(row, enhanced, row.RefiningLevel, row.Star)
        };
    }
}
