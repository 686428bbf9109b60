/*
 * Holds one table row, the id from column 0 and the text from column 1; without a row the id is
 * -1.
 */
namespace ClientCore;

/// <summary>The explanation behind a help button.</summary>
public sealed class SystemExplain
{
    public SystemExplain()
    {
    }

    public SystemExplain(TabFile table, int row)
    {
        SystemId = table.getInteger(row, 0);
        // A backslash followed by an n in the table becomes a real line break.
        RuleContent = table.getString(row, 1).Replace(@"\n", "\n");
    }

    public int SystemId { get; } = -1;
    public string RuleContent { get; } = "";
}
