namespace World;

/// <summary>An order that was paid and delivered.</summary>
public sealed class TopUp
{
    public DateTimeOffset Time;
    public string ProductID = "";

    /// <summary>The diamonds that were bought, without what came on top.</summary>
    public int Gems;

    /// <summary>In hundredths of the currency.</summary>
    public int Price;
}
