using ClientCore;

namespace World;

/// <summary>A game of the fair: a try costs diamonds and always wins something.</summary>
public abstract class FairRules : ContestEvent
{
    /// <summary>The diamonds for one try, and for ten at once.</summary>
    public int Price;
    public int TenPrice;
    public int FreeADay;

    /// <summary>What lies in the chests that open with so many tries.</summary>
    public List<Prize> Boxes = [];

    /// <summary>Something that can be won.</summary>
    public class Chance
    {
        /// <summary>Beside those of the others.</summary>
        public int Weight;
        public List<Reward> Rewards = [];
    }
}
