namespace World;

/// <summary>What all who turn the wheel of fortune share.</summary>
public sealed class WheelLife
{
    private const int Kept = 50;

    /// <summary>In diamonds.</summary>
    public int Jackpot;

    /// <summary>Who has won what, the newest first.</summary>
    public List<string> Winners = [];

    public string Tell(string news)
    {
        Winners.Insert(0, news);
        if (Winners.Count > Kept)
            Winners.RemoveAt(Kept);
        return news;
    }
}
