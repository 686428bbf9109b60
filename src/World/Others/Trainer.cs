using ClientCore;
using static ClientCore.Item.Type;

namespace World;

/// <summary>Makes heroes as people have them who have come so far: by the rules that players grow by, without paying for it.</summary>
public sealed class Trainer(WorldContent content)
{
    private const int Trio = 3;

    /// <summary>Whoever has played for long has drawn more often, and leads the best of them.</summary>
    private const int LevelsADraw = 20;
    private const int MostDraws = 6;

    /// <summary>What each three are behind the three before them, of their level.</summary>
    private const double Neglect = 0.04;

    private const int LevelsAStar = 30;
    private const double SkillLevels = 0.8;

    /// <summary>Artifacts count as half as old as equipment, because they are fed slowly.</summary>
    private const int ArtifactAge = 2;

    private static readonly Item.Type[] worn = [T_MainWeapon, T_SubWeapon, T_Armor, T_Shoe];

    /// <summary>For attack and for defence, each from the level on at which people have it.</summary>
    private static readonly SortedDictionary<int, int>[] artifacts =
        [new() { [0] = 6004000, [40] = 6001000, [60] = 6002000, [80] = 6003000 }, new() { [0] = 7004000, [40] = 7001000, [60] = 7002000, [80] = 7003000 }];

    private readonly GrowthTable growth = content.Get<GrowthTable>("growth");
    private readonly ForgeRules forge = content.Get<ForgeRules>("forge");
    private readonly int artifactLevel = content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(SystemOnOffManager.ESystemOnOffType.SOFT_Halidom);
    private readonly Dictionary<Card.SubType, CardTemplate[]> heroes = HeroBook.Heroes.GroupBy(static hero => hero.SubType).ToDictionary(static role => role.Key, static role => role.ToArray());
    private readonly ItemTemplate[][] equipment =
        [.. worn.Select(static kind => ItemTemplateSet.Instance.Items[kind].Values.OrderByDescending(static piece => piece.LevelLimitation).ToArray())];
    private readonly Dictionary<(int ID, int Enhanced), Item> gear = [];

    /// <param name="who">The same number has the same heroes every day, only grown.</param>
    /// <param name="level">How far they have come; a part of a level counts.</param>
    /// <param name="count">Of more heroes, the first ones are the same.</param>
    public List<Card> HeroesOf(int who, double level, Temper temper, int count)
    {
        Random random = new(who);
        List<Card> all = [];
        HashSet<int> known = [];
        var draws = 1 + (int)(level / LevelsADraw);
        for (var i = 0; i < count; i++)
        {
            var fitting = heroes[temper.Trio[i % Trio]];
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
        for (var slot = 0; slot < worn.Length + (level < artifactLevel ? 0 : artifacts.Length); slot++)
            (hero.Equipments[slot].item, hero.Equipments[slot].Equiped) = (PieceFor(slot, (int)level, Math.Max(1, (int)(level * care))), true);
        HeroBook.Refresh(hero);
        return hero;
    }

    /// <summary>The best that can be worn at a level. Nobody changes it, so all who have come as far share it.</summary>
    private Item PieceFor(int slot, int level, int enhanced)
    {
        var id = slot < worn.Length ? Array.Find(equipment[slot], piece => piece.LevelLimitation <= level)!.ID : artifacts[slot - worn.Length].Last(kind => kind.Key <= level).Value;
        if (!gear.TryGetValue((id, enhanced), out var known))
            gear[(id, enhanced)] = known = slot < worn.Length ? EquipmentFor(worn[slot], id, enhanced) : ArtifactFor(id, Math.Max(1, enhanced / ArtifactAge));
        return known;
    }

    private Item EquipmentFor(Item.Type kind, int id, int enhanced)
    {
        var stars = Math.Min(enhanced / LevelsAStar, forge.Stars.Count);
        Item piece = new(kind, id, 1, 0, stars, enhanced, 0, 0, 0, false);
        piece.Attributes = forge.AttributesOf(piece.Template, enhanced, 0, stars);
        return piece;
    }

    private static Item ArtifactFor(int id, int enhanced)
    {
        Item artifact = new(T_Halidom, id, 1, 0, 0, enhanced, 0, 0, 0, false);
        artifact.Attributes = ArtifactRules.AttributesOf(artifact);
        return artifact;
    }
}
