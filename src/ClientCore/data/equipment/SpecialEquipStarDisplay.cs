namespace ClientCore;

/// <summary>What a piece of special equipment brings, star by star.</summary>
public sealed class SpecialEquipStarDisplay
{
    private const int MaxStar = 5;

    public SpecialEquipStarDisplay()
    {
    }

    public SpecialEquipStarDisplay(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        DescByStarDict = Enumerable.Range(1, MaxStar).ToDictionary(star => star, star => table.getString(row, star));
    }

    public int ID { get; } = -1;
    public IReadOnlyDictionary<int, string> DescByStarDict { get; } = new Dictionary<int, string>();
}
