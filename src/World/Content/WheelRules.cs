namespace World;

/// <summary>The wheel of fortune.</summary>
public sealed class WheelRules : FairRules
{
    /// <summary>In their order around the wheel.</summary>
    public List<Sector> Sectors = [];

    /// <summary>What points open, once a round.</summary>
    public List<OneTimeArticle> Articles = [];

    /// <summary>The diamonds in the jackpot when somebody has just won it, and what each turn adds.</summary>
    public int LeastJackpot;
    public int JackpotATurn;

    public sealed class Sector : Chance
    {
        public bool IsJackpot;
    }
}
