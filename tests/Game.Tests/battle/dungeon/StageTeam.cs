using ClientCore;
using World;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

/// <summary>The heroes with whom a player of some level meets a stage.</summary>
internal static class StageTeam
{
    /// <summary>What those have who were left alone since the second chapter.</summary>
    private const int NeglectedGear = 14;
    private const int NeglectedEvolutions = 5;

    /// <summary>Those with whom everybody begins, and who is drawn first.</summary>
    public static readonly int[] First = [100021, 100061, 100024];

    /// <summary>As gifted as the first ones, and there is one for each job in every camp.</summary>
    private const int Grade = 2;

    /// <summary>Brannock Ember lets his friends live on their blows, and Spring Elsobe heals though that isn't her job.</summary>
    private static readonly int[] menders = [100021, 100007];

    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    /// <summary>Those whom somebody takes along who has read what the stage's stars ask for; as many of the first ones as may come.</summary>
    public static IReadOnlyList<int> SuitedTo(int stage)
    {
        var stars = content.Find<DungeonScript>($"dungeons/{stage}")!.Stars.ConvertAll(static star => star.Type);
        var all = content.Fighters.Where(static hero => First.Contains(hero.ID) || Card.GetCardAptitudeInt(hero.Qualifications) == Grade)
            .OrderByDescending(static hero => First.Contains(hero.ID)).ToList();
        var fitting = all.FindAll(hero => stars.TrueForAll(star => MayCome(hero, star)));
        if (fitting.Count < all.Count)
            return [.. fitting.DistinctBy(static hero => hero.SubType).Union(fitting).Take(First.Length).Select(static hero => hero.ID)];
        var missing = all.Find(hero => stars.Exists(star => IsWanted(hero, star)));
        return missing is null || First.Contains(missing.ID) ? First : [.. First.SkipLast(1), missing.ID];
    }

    /// <summary>Evolved as their level allows, in the gear of their level, enhanced to it.</summary>
    public static IReadOnlyList<Card> Grown(int level, params IEnumerable<int> heroes) =>
        Make(heroes, level, level, int.MaxValue, level < 30 ? 1 : level < 50 ? 2 : 3);

    public static IReadOnlyList<Card> Neglected(int level, params IEnumerable<int> heroes) =>
        Make(heroes, level, Math.Min(level, NeglectedGear), NeglectedEvolutions, 1);

    private static bool MayCome(CardTemplate hero, Dungeon.StarConditionType star) => star switch
    {
        SCT_StrengthOnly => hero.SubType == Card.SubType.ST_Attack,
        SCT_AgilityOnly => hero.SubType == Card.SubType.ST_Defense,
        SCT_IntellectOnly => hero.SubType == Card.SubType.ST_Support,
        >= SCT_Camp0Only and <= SCT_Camp4Only => (int)hero.CampType == star - SCT_Camp0Only,
        >= SCT_NoCamp0 and <= SCT_NoCamp4 => (int)hero.CampType != star - SCT_NoCamp0,
        SCT_NoHeal => hero.SubType != Card.SubType.ST_Support && !menders.Contains(hero.ID),
        _ => true,
    };

    private static bool IsWanted(CardTemplate hero, Dungeon.StarConditionType star) => star switch
    {
        SCT_AtLeastOneStrength => hero.SubType == Card.SubType.ST_Attack,
        SCT_AtLeastOneAgility => hero.SubType == Card.SubType.ST_Defense,
        SCT_AtLeastOneIntellect => hero.SubType == Card.SubType.ST_Support,
        _ => false,
    };

    private static IReadOnlyList<Card> Make(IEnumerable<int> heroes, int level, int gear, int evolutions, int star)
    {
        using var tables = TestTables.All.Lend();
        var strength = StrengthOf(gear);
        return [.. heroes.DefaultIfEmpty().SelectMany(static hero => hero == 0 ? First : [hero]).Select(Grow)];

        Card Grow(int id, int index)
        {
            var hero = HeroBook.Make(id, level);
            hero.Index = index + 1;
            hero.Star = Math.Max(star, hero.Star);
            hero.Quality += Math.Min(evolutions, content.Get<GrowthTable>("growth").Evolutions.Count(step => step.Level <= level - 2));
            // Skills are learned a little later than the gear is enhanced.
            hero.Skills = [.. hero.Skills.Select(skill => skill + Math.Max(0, gear * 2 / 3 - 1))];
            HeroBook.Refresh(hero, strength);
            return hero;
        }
    }

    /// <summary>What a piece in each of the four slots gives.</summary>
    private static Strength StrengthOf(int level)
    {
        var quality = level switch { < 5 => 1, < 15 => 2, < 30 => 3, < 45 => 4, _ => 5 };
        Strength strength = new();
        for (var slot = 0; slot < 4; slot++)
        {
            var piece = ItemTemplateSet.Instance.getItemTemplate((Item.Type)slot, (slot + 1) * 1_000_000 + 1000 + quality);
            foreach (var (kind, value) in content.Get<ForgeRules>("forge").AttributesOf(piece, level, 0, 0))
                strength.Points[kind] = strength.Points.GetValueOrDefault(kind) + value;
        }
        return strength;
    }
}
