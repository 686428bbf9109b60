namespace ClientCore;

/// <summary>The stamina that comes back when the player reaches a level.</summary>
public sealed class TeamUpgradeSet()
    : TableSet<TeamUpgradeSet, int>((table, row) => table.getInteger(row, 1), streaming: true)
{
    private IReadOnlyList<int>? recoverVitalityWhenLevelUp;

    public int getRestoreVitalityByLevel(int level) => recoverVitalityWhenLevelUp?.ElementAtOrDefault(level - 1) ?? 0;

    /// <summary>All the stamina that came back on the way from one level to another.</summary>
    public int calcLevelUpFinalVality(int beginLevel, int currentLevel)
    {
        var sum = 0;
        for (var level = beginLevel; level < currentLevel; level++)
            sum += getRestoreVitalityByLevel(level);
        return sum;
    }

    /// <summary>Only the first table counts.</summary>
    protected override void Index(IReadOnlyList<int> rows) => recoverVitalityWhenLevelUp ??= rows;
}
