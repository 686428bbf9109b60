/*
 * Reads the first column of its table as hero ids and publishes them without repeats.
 */
namespace ClientCore;

/// <summary>The heroes that can be refined.</summary>
public sealed class CardsRefineSet() : TableSet<CardsRefineSet, int>((table, row) => table.getInteger(row, 0))
{
    public IReadOnlyList<int> CardsCanRefineList { get; private set; } = [];

    /// <summary>
    /// Each call replaces the list.
    /// </summary>
    protected override void Index(IReadOnlyList<int> rows) => CardsCanRefineList = [.. rows.Distinct()];
}
