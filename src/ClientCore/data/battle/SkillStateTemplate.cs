namespace ClientCore;

/// <summary>The texts of the states that a skill brings to friends and enemies.</summary>
public sealed class SkillStateTemplate
{
    public SkillStateTemplate()
    {
    }

    public SkillStateTemplate(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        BuffDesc = table.getString(row, 1);
        DebuffDesc = table.getString(row, 2);
    }

    public int ID { get; } = -1;
    public string BuffDesc { get; } = "";
    public string DebuffDesc { get; } = "";
}
