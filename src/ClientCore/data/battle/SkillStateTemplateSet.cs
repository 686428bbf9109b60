namespace ClientCore;

public sealed class SkillStateTemplateSet() : TableMap<SkillStateTemplateSet, int, SkillStateTemplate>(
    (table, row) => new SkillStateTemplate(table, row), state => state.ID)
{
    private static readonly SkillStateTemplate mNull = new();

    /// <summary>The skill's row, or an empty one with the id -1.</summary>
    public SkillStateTemplate getSystemExplain(int skillid) => Find(skillid) ?? mNull;
}
