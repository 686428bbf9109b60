using System.Globalization;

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

    /// <summary>What each star brings: a text, and behind "|" the ids of two skills that come with it.</summary>
    public IReadOnlyDictionary<int, string> DescByStarDict { get; } = new Dictionary<int, string>();

    /// <summary>The skills that come with a star; none for most.</summary>
    public int[] SkillsOf(int star) => DescByStarDict.GetValueOrDefault(star, "").Split('|') is [_, var first, var second]
        && int.TryParse(first, NumberStyles.None, CultureInfo.InvariantCulture, out var one)
        && int.TryParse(second, NumberStyles.None, CultureInfo.InvariantCulture, out var other) ? [one, other] : [];
}
