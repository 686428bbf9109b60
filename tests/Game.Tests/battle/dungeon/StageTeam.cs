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

    /// <summary>Who stays at home, in the order in which their places open.</summary>
    private static readonly int[] supporters = [100025, 100022, 100023, 100001, 100011, 100002];

    /// <summary>Those with whom everybody begins, and who is drawn first.</summary>
    public static readonly int[] First = [100021, 100061, 100024];

    /// <summary>Some stars are for other heroes than those with whom everybody begins.</summary>
    private static readonly Dictionary<Dungeon.StarConditionType, int[]> wanted = new()
    {
        [SCT_AtLeastOneIntellect] = [100021, 100061, 100062],
        [SCT_StrengthOnly] = [100061, 100025, 100022],
        [SCT_AgilityOnly] = [100021, 100024, 100066],
        [SCT_Camp0Only] = [100065, 100090, 100080],
        [SCT_Camp1Only] = [100021, 100061, 100066],
        [SCT_Camp2Only] = [100062, 100087, 100077],
        [SCT_Camp3Only] = [100063, 100093, 100068],
        [SCT_Camp4Only] = [100024, 100064, 100089],
        [SCT_NoCamp1] = [100024, 100063, 100093],
        [SCT_NoCamp4] = [100021, 100061, 100063],
        // Who lives on his blows heals, too.
        [SCT_NoHeal] = [100061, 100024, 100066],
    };

    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    /// <summary>Those with whom all stars of a stage can be had.</summary>
    public static int[] SuitedTo(int stage) =>
        content.Find<DungeonScript>($"dungeons/{stage}")!.Stars.Select(static star => wanted.GetValueOrDefault(star.Type)).FirstOrDefault(static team => team is not null) ?? First;

    /// <summary>Evolved as their level allows, in the gear of their level, enhanced to it.</summary>
    public static List<Card> Grown(int level, params IEnumerable<int> heroes) =>
        Supported(Make(heroes, level, level, int.MaxValue, level < 30 ? 1 : level < 50 ? 2 : 3), level);

    /// <summary>Who stays at home learns nothing by himself, so their supporters are as old as their gear.</summary>
    public static List<Card> Neglected(int level, params IEnumerable<int> heroes) =>
        Supported(Make(heroes, level, Math.Min(level, NeglectedGear), NeglectedEvolutions, 1), level, Math.Min(level, NeglectedGear));

    /// <summary>Fighters with the supporters whom a player of that level has: as old as they are, but without gear. Where more than three are sent, nobody stays at home.</summary>
    public static List<Card> Supported(List<Card> fighters, int level, int? supportersLevel = null)
    {
        var places = fighters.Count > PlayerState.Fighters ? 0 : content.Get<Unlocks>("unlocks").TeamSlots.Skip(PlayerState.Fighters).Count(open => open <= level);
        var others = supporters.Except(fighters.Select(static hero => hero.ID)).Take(places).ToList();
        return others.Count == 0 ? fighters : BattleSetup.Support(fighters, Make(others, supportersLevel ?? level, 0, NeglectedEvolutions, 1));
    }

    private static List<Card> Make(IEnumerable<int> heroes, int level, int gear, int evolutions, int star)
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
        for (var slot = 0; level > 0 && slot < 4; slot++)
        {
            var piece = ItemTemplateSet.Instance.getItemTemplate((Item.Type)slot, (slot + 1) * 1_000_000 + 1000 + quality);
            foreach (var (kind, value) in content.Get<ForgeRules>("forge").AttributesOf(piece, level, 0, 0))
                strength.Points[kind] = strength.Points.GetValueOrDefault(kind) + value;
        }
        return strength;
    }
}
