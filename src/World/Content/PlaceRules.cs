namespace World;

/// <summary>How often players fight where places are won, and how often others fight for theirs.</summary>
public abstract class PlaceRules
{
    /// <summary>What everybody has again each day.</summary>
    public int Attempts;

    /// <summary>The minutes without a fight that may follow one, and the price to end them.</summary>
    public int Pause;
    public int PausePrice;

    /// <summary>The minutes between two fights of neighbours, and how often players are attacked by them in a day.</summary>
    public int Unrest;
    public int Attacks;
}
