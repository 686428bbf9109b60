/*
 * Extends the game's real tables by rows whose ids the tests know, so that they need not depend on
 * the content. Load runs once, when the class is first used, and the result is shared by the whole
 * run, so tests should treat it as fixed. Begin makes these tables current and then starts a game
 * on them.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The game's own tables with a few rows more.</summary>
internal static class TestTables
{
    public const int Sword = 1009003;
    public const int HeroShard = 1001021;
    public const int Artifact = 6001001;
    public const int HeadIcon = 3001;
    public const int SelectionGift = 1;
    public const int Hero = 190021;
    public const int StrongHero = 190024;
    public const int Stage = 9301001;
    /// <summary>
    /// Differs from Stage by the 2 in its second column, which makes a jump open another window.
    /// </summary>
    public const int ActivityStage = 9401001;
    public const int Frost = 98765401;

    /// <summary>Has the picture of <see cref="Frost"/>.</summary>
    public const int Sleet = 98765601;
    public const int Kiss = 98765501;

    public static Tables All { get; } = Load();

    /// <summary>A game without content that knows these tables.</summary>
    public static Runtime Begin(RuntimeOptions options)
    {
        // Set before the game is made, so that whatever it reads while starting comes from these
        // tables.
        Tables.Current = All;
        return new Runtime(options);
    }

    private static Tables Load()
    {
        // Kind, id, name, quality, icon, description.
        var items = Rows(
            Item(0, Sword, "Iron Sword", 3, "sword", "Cuts."),
            Item(7, HeroShard, "Anna", 4, "1021", "Ten of them call her."),
            Item(4, Artifact, "Old Ring", 2, "ring", "A piece of a ring."),
            Item(4, 6001000, "Whole Ring", 2, "ring", "A ring."),
            Item(4, 8001008, "Dust", 2, "dust", "Feeds rings."),
            Item(5, 10000000, "Iron", 1, "iron", "Heavy."),
            Item(5, 10000001, "Iron Dust", 1, "iron", "Light."),
            Item(11, HeadIcon, "Crown", 5, "crown", "Shows who you are."),
            Item(12, SelectionGift, "Choice", 5, "gift", "Take one."));
        var cards = Rows(Card(Hero, "Anna", 1021, 14.5f, 2), Card(StrongHero, "Bor", 1024, 16, 3));
        var dungeons = Rows(Row(29, (0, Stage), (1, 0)), Row(29, (0, ActivityStage), (1, 2)));
        var skills = Rows(Skill(Frost, "frost"), Skill(Sleet, "frost"), Skill(Kiss, "kiss"));

        // The file's trailing blanks and line breaks are cut off, because the added rows bring
        // their own leading break. An empty row would stand between them otherwise. Tables without
        // additions pass with just the cut.
        return Tables.Load(name => WorldContent.TableOf(ContentFiles.Folder, name).TrimEnd() + name switch
        {
            "itemmonthcard" => items,
            "cards" => cards,
            "dungeons" => dungeons,
            "skills_modified" => skills,
            _ => "",
        });
    }

    private static string Item(int kind, int id, string name, int quality, string icon, string description) =>
        Row(30, (0, kind), (1, id), (2, name), (7, quality), (12, "Life"), (13, 10), (28, icon), (29, description));

    private static string Card(int id, string name, int head, float aptitude, int star) =>
        Row(43, (0, id), (1, name), (5, star), (6, 1), (35, head), (40, aptitude));

    private static string Skill(int id, string icon) => Row(18, (0, id), (17, icon));

    /// <summary>
    /// Builds one line with tabs between the cells; cells that are not given stay empty. The number
    /// of columns must be greater than the highest index used. Values are written independently of
    /// the machine's language, so 14.5 keeps its point.
    /// </summary>
    private static string Row(int columns, params (int Column, object Value)[] cells)
    {
        var row = Enumerable.Repeat("", columns).ToArray();
        foreach (var (column, value) in cells)
            row[column] = FormattableString.Invariant($"{value}");
        return string.Join('\t', row);
    }

    private static string Rows(params string[] rows) => "\n" + string.Join('\n', rows);
}
