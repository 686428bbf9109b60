namespace ClientCore;

/// <summary>Where a hero can be obtained, and how it stands in hero views.</summary>
public sealed class CardsOutput
{
    public CardsOutput()
    {
    }

    public CardsOutput(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        AcquiringWay = table.getString(row, 1);
        Qualifications = table.getFloat(row, 2);
        ActorHeightOffset = table.getFloat(row, 3, 2);
    }

    public int ID { get; } = -1;
    public string AcquiringWay { get; } = "";
    public float Qualifications { get; }
    public float ActorHeightOffset { get; }
}
