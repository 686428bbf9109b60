/*
 * Builds table text from sparse cells and holds one set of loaded tables for the tests that need
 * rows. Of writes the text, Load feeds it to the template sets, and All keeps the result, which
 * WithTablesAttribute makes current before a test.
 */
namespace ClientCore.Tests;

/// <summary>The few rows that records look up in tables.</summary>
internal static class TestTables
{
    public const int Hero = 9001;
    public const int Sword = 9101;
    public const int Halidom = 9102;

    /// <summary>A table text with a header and these rows; cells in between are empty.</summary>
    public static string Of(params (int Column, object Value)[][] rows) => "header\n" + string.Join('\n', rows.Select(
        row => string.Join('\t', Enumerable.Range(0, row.Max(cell => cell.Column) + 1)
            .Select(column => row.FirstOrDefault(cell => cell.Column == column).Value))));

    /// <summary>
    /// Loaded once and shared by the tests that use it, so a test that changes a row changes it for
    /// the others.
    /// </summary>
    public static Tables All { get; } = Load();

    private static Tables Load()
    {
        Tables tables = new();
        // The loan has to come first: each Instance below resolves to the tables that are current,
        // and these are the ones returned.
        using var loan = tables.Lend();
        CardTemplateSet.Instance.loadConfig(Of(
            [(0, Hero), (1, "Anna"), (2, 1), (3, 2), (4, 3), (8, 1.5), (16, 700), (17, 50), (40, 13.5), (41, 2)]));
        ItemTemplateSet.Instance.loadConfig(Of(
            [(0, 0), (1, Sword), (2, "sword"), (7, 3), (12, "Attack"), (13, 5)],
            [(0, 4), (1, Halidom), (2, "crown"), (7, 3)]));
        Card.LevelParamSet.Instance.loadConfig("param\n0\n1\n1.5\n");
        HalidomSystem.EnchantBaseExp.Instance.loadConfig("quality\n3\t100\n");
        HalidomSystem.EnchantExpParams.Instance.loadConfig("quality\n3\t0.5\n");
        HalidomSystem.EnchantExp.Instance.loadConfig("quality\n3\t10\n3\t21\n4\t9\n3\t40\n3\t0\n");
        // Works on the rows loaded just above, so it must follow loadConfig.
        HalidomSystem.EnchantExp.Instance.buildWorthExp();
        HalidomEffectDisplaySet.Instance.loadConfig(
            "id\n1\tglow\t1\t3\t\tglow.1\n2\thalo\t2\t3\t\thalo.2\n3\tstorm\t9\t3\t\tstorm.9\n");
        return tables;
    }
}
