namespace ClientCore;

public sealed class SystemExplainSet() : TableMap<SystemExplainSet, int, SystemExplain>(
    (table, row) => new SystemExplain(table, row), explain => explain.SystemId)
{
    private static readonly SystemExplain mRetNull = new();

    /// <summary>The explanation, or an empty row with the id -1.</summary>
    public SystemExplain getSystemExplain(int systemId) => Find(systemId) ?? mRetNull;
}
