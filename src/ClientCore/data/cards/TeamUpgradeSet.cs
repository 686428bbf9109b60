namespace ClientCore;

/// <summary>The stamina that comes back when the player reaches a level, and how much there can be from then on.</summary>
public sealed class TeamUpgradeSet()
    : TableSet<TeamUpgradeSet, (int Restored, int Most)>((table, row) => (table.getInteger(row, 1), table.getInteger(row, 2)), streaming: true)
{
    private IReadOnlyList<(int Restored, int Most)>? levels;

    public int getRestoreVitalityByLevel(int level) => Of(level).Restored;

    /// <summary>0 when the table doesn't tell.</summary>
    public int MostVitalityAt(int level) => Of(level).Most;

    /// <summary>All the stamina that came back on the way from one level to another.</summary>
    public int calcLevelUpFinalVality(int beginLevel, int currentLevel)
    {
        var sum = 0;
        for (var level = beginLevel; level < currentLevel; level++)
            sum += getRestoreVitalityByLevel(level);
        return sum;
    }

    /// <summary>Only the first table counts.</summary>
    protected override void Index(IReadOnlyList<(int Restored, int Most)> rows) => levels ??= rows;

    private (int Restored, int Most) Of(int level) => levels?.ElementAtOrDefault(level - 1) ?? default;
}
