/*
 * Turns one row of the hero table into a read-only object, reading columns by fixed position, so a
 * column moved in the table must move here too. CardTemplateSet builds one object a row under its
 * ID and keeps one made without a row for ids it can't find. Rows that players can own are picked
 * by flags and id range, 100001 to 100999, and ShardOf reaches the matching item by a fixed
 * offset: hero 100001 has item 1001001. SortCardTemplate has the shape of a comparison delegate,
 * so it can be handed to a list's sort.
 */
namespace ClientCore;

/// <summary>One hero of the hero table.</summary>
public sealed class CardTemplate
{
    /// <summary>
    /// Leaves every property at its initial value: id -1, empty texts and no skills, so code that
    /// gets this row can read it without null checks.
    /// </summary>
    public CardTemplate()
    {
    }

    public CardTemplate(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        Name = table.getString(row, 1);
        // The casts check nothing: a number without a named enum member is kept as it is.
        Type = (Card.Type)table.getInteger(row, 2, -1);
        SubType = (Card.SubType)table.getInteger(row, 3, -1);
        CampType = (Card.CampType)table.getInteger(row, 4, -1);
        Star = table.getInteger(row, 5, 1);
        Quality = table.getInteger(row, 6);
        Level = table.getInteger(row, 7);
        AttackRange = table.getFloat(row, 8);
        ViewRange = table.getFloat(row, 9);
        // Columns 10 to 15, so a row read from the table has six entries, and entry 0 comes from
        // column 10.
        Skills = [.. Enumerable.Range(10, 6).Select(col => table.getInteger(row, col))];
        Life = table.getInteger(row, 16);
        Attack = table.getInteger(row, 17);
        PhysicsDefense = table.getInteger(row, 18);
        MagicDefense = table.getInteger(row, 19);
        Critical = table.getInteger(row, 20);
        CriticalEffect = table.getInteger(row, 21);
        Hit = table.getInteger(row, 22);
        Dodge = table.getInteger(row, 23);
        LifeRecovery = table.getInteger(row, 24);
        AttackSpeed = table.getFloat(row, 25);
        MoveSpeed = table.getFloat(row, 26);
        // The column jumps from 26 to 31 here; 27 to 30 are not read.
        DamageAmplify = table.getInteger(row, 31);
        DamageResist = table.getInteger(row, 32);
        ModelUrl = table.getString(row, 33);
        ModelScale = table.getFloat(row, 34);
        HeadUrl = table.getString(row, 35);
        Description = table.getString(row, 36);
        // Only exactly 1 sets the flag; any other number leaves it false.
        IsBoss = table.getInteger(row, 37) == 1;
        IsHero = table.getInteger(row, 38) == 1;
        AIPath = table.getString(row, 39);
        Qualifications = table.getFloat(row, 40);
        RefiningLevel = table.getInteger(row, 41, 1);
        LifeBarCount = table.getInteger(row, 42, 4);
    }

    public int ID { get; } = -1;
    public string Name { get; } = "";
    public Card.Type Type { get; } = Card.Type.T_Unknown;
    public Card.SubType SubType { get; } = Card.SubType.ST_Unknown;
    public Card.CampType CampType { get; } = Card.CampType.CT_Unknown;
    public int Star { get; }
    public int Quality { get; }
    public int Level { get; }
    public float AttackRange { get; }
    public float ViewRange { get; }
    public IReadOnlyList<int> Skills { get; } = [];
    public int Life { get; }
    public int Attack { get; }
    public int PhysicsDefense { get; }
    public int MagicDefense { get; }
    public int Critical { get; }
    public int CriticalEffect { get; }
    public int Hit { get; }
    public int Dodge { get; }
    public int LifeRecovery { get; }
    public float AttackSpeed { get; }
    public float MoveSpeed { get; }
    public int DamageAmplify { get; }
    public int DamageResist { get; }
    public string ModelUrl { get; } = "";
    public float ModelScale { get; }
    public string HeadUrl { get; } = "";
    public string Description { get; } = "";
    public bool IsBoss { get; }
    public bool IsHero { get; }
    public string AIPath { get; } = "";
    public float Qualifications { get; }
    public int RefiningLevel { get; }
    public int LifeBarCount { get; }

    /// <summary>Whether players can have this hero. Others only fight in the battles that tell the story.</summary>
    public bool IsForPlayers => IsHero && !IsBoss && ID is > 100_000 and < 101_000;

    /// <summary>The item of which so many make this hero.</summary>
    public static int ShardOf(int hero) => hero + 901_000;

    /// <summary>The order of hero lists: aptitude, stars and quality from high to low, then names.</summary>
    public static int SortCardTemplate(CardTemplate left, CardTemplate right)
    {
        // Comparing right with left puts high values first: with 12 on the left and 10 on the
        // right the result is negative, so the left hero leads.
        var order = right.Qualifications.CompareTo(left.Qualifications);
        if (order == 0)
            order = right.Star.CompareTo(left.Star);
        if (order == 0)
            order = right.Quality.CompareTo(left.Quality);
        // Ordinal comparison keeps the order the same under every system language. Heroes equal in
        // all four values give 0.
        return order != 0 ? order : string.CompareOrdinal(left.Name, right.Name);
    }
}
