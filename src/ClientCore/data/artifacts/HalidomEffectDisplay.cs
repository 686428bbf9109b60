namespace ClientCore;

/// <summary>An effect that an artifact has from a certain refining level on.</summary>
public sealed class HalidomEffectDisplay(TabFile table, int row)
{
    public int ID { get; } = table.getInteger(row, 0, -1);
    public string Name { get; } = table.getString(row, 1);
    public int Level { get; } = table.getInteger(row, 2);
    public int Quality { get; } = table.getInteger(row, 3);
    public string Desc { get; } = table.getString(row, 4);
    public string Effect { get; } = table.getString(row, 5);
    public string Icon { get; } = table.getString(row, 6);
}
