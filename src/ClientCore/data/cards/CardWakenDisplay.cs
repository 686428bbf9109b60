/*
 * Holds one text for each star of a hero, read from the table column with the star's number.
 */
namespace ClientCore;

/// <summary>What awakening a hero brings, star by star.</summary>
public sealed class CardWakenDisplay
{
    private const int MaxStar = 6;

    public CardWakenDisplay()
    {
    }

    public CardWakenDisplay(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        // Keys run from 1 to 6; indexing with star 0 or 7 throws.
        DescByStarDict = Enumerable.Range(1, MaxStar).ToDictionary(star => star, star => table.getString(row, star));
    }

    public int ID { get; } = -1;
    public IReadOnlyDictionary<int, string> DescByStarDict { get; } = new Dictionary<int, string>();
}
